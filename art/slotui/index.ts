/*
 * Maps the path of each picture or animation of the slot's interface to the recipe that draws it.
 * The drawing is handed over as a function, to still for one image, to skeleton for an animation
 * and to sheet for a set of frames. Arrows and tabs are shaped here, while the jackpot and the
 * coin pick bring whole groups of entries that are spread into the same record.
 */
import { SHARED_CELLS } from '../../src/lib/number_cells'
import { digits } from '../panel/numbers'
import { roundButton } from '../panel/round_button'
import { cross } from '../panel/signs'
import { BLUE, PINK } from '../panel/surface'
import { button } from '../recipes/button'
import type { Pen } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { GOLD, lettering } from '../recipes/lettering'
import { dimmed } from '../recipes/light'
import { numberFont } from '../recipes/number_font'
import { panel } from '../recipes/panel'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { turningNote } from './banknote'
import { background } from './big_win/background'
import { burst, coins, flyingStars, lightning } from './big_win/effects'
import { TIERS } from './big_win/tiers'
import { title } from './big_win/title'
import { cellFrames } from './cell_frame'
import { coin, fallingStar, GOLD_COIN, ROSE_COIN, SILVER_COIN } from './coin'
import { coinPick } from './coin_pick'
import { jackpot } from './jackpot'

/** Points to one side. */
const arrow = (side: 1 | -1) => (pen: Pen) => {
  // The outline stays within 1 of the origin, and neither scale nor colour is set here, so the
  // caller has to prepare both on the pen.
  pen.beginPath()
  // On an empty path the first lineTo only sets the start. The side multiplies x alone: the tip at
  // 0.75 and the notch at -0.16 become -0.75 and 0.16 for side -1.
  for (const [x, y] of [
    [-0.5, -0.8],
    [0.75, 0],
    [-0.5, 0.8],
    [-0.16, 0],
  ] as const)
    pen.lineTo(x * side, y)
  pen.closePath()
  pen.fill()
}

/** A tab over the help pages: the chosen one is bright. */
const tab = (word: string, chosen: boolean) =>
  still(() => {
    // Both states start from this same button, so a change of its size or lettering reaches the
    // bright and the dimmed tab alike.
    const bright = button({ width: 586, height: 62, radius: 16, colour: '#7a35c4', word, letters: GOLD })
    return chosen ? bright : dimmed(bright, 0.6, 0.7)
  })

/**
 * Names are joined straight onto the underscore: bg gives common/bigwin/anm/an_000_bg.skel.json.
 */
const SHOW = 'common/bigwin/anm/an_000_'

/**
 * Later keys win in an object literal, so a path repeated further down silently replaces the
 * earlier entry. A tier named bg, for example, would take the place of the background's skeleton.
 */
export const pictures: Recipes = {
  'common/token_01.webp': still(() => coin(64, GOLD_COIN)),
  'common/token_02.webp': still(() => coin(64, SILVER_COIN, 0.1)),
  'common/token_03.webp': still(() => coin(64, ROSE_COIN, 0.06)),
  'common/gameframe/game_frame.skel.json': skeleton(() =>
    cellFrames(['blue_172_152', 'blue_172_126', 'yellow_172_126', 'pink_172_152']),
  ),
  'common/gameframe/game_frame_big.skel.json': skeleton(() => cellFrames(['blue_172_456'])),

  'common/info/info_bg.webp': still(() => panel(1190, 590, { radius: 44, edge: 15, lit: 0.35 }), 82),
  'common/info/next.webp': still(() => roundButton(72, BLUE, arrow(1))),
  'common/info/prev.webp': still(() => roundButton(72, BLUE, arrow(-1))),
  'common/info/close_up.webp': still(() => roundButton(72, PINK, cross)),
  'common/info/close_down.webp': still(() => roundButton(72, PINK, cross, 'down')),
  'eng/info/help_tip_yollow.webp': still(() => lettering('The pays follow your bet', { size: 24 })),
  'eng/info/bs_up_btn.webp': tab('BASE GAME', true),
  'eng/info/bs_down_btn.webp': tab('BASE GAME', false),
  'eng/info/fs_up_btn.webp': tab('FREE GAMES', true),
  'eng/info/fs_down_btn.webp': tab('FREE GAMES', false),
  'common/help_number.webp': still(
    () => digits({ cell: SHARED_CELLS.help, fill: ['#ffffff', '#ffe9a8'], edge: '#2a0d4d' }),
    92,
  ),

  [`${SHOW}bg.skel.json`]: skeleton(background),
  [`${SHOW}lightning.skel.json`]: skeleton(lightning),
  [`${SHOW}particular.skel.json`]: skeleton(flyingStars),
  [`${SHOW}bomb.skel.json`]: skeleton(burst),
  [`${SHOW}explosion.skel.json`]: skeleton(coins),
  ...Object.fromEntries(TIERS.map((tier) => [`${SHOW}${tier.name}.skel.json`, skeleton(() => title(tier))])),
  ...jackpot,
  ...coinPick,
  'common/bigwin/num/win_number.webp': still(() => numberFont({ cell: SHARED_CELLS.bigWin }), 84),
  'common/bigwin/anm/money.sheet.json': sheet(() => turningNote(17), 74),
  'common/bigwin/anm/star_01.webp': still(() => fallingStar(96, ['#fffbd0', '#ffc52b', '#ff8a12'], '#7a3300')),
  'common/bigwin/anm/star_02.webp': still(() => fallingStar(76, ['#ffffff', '#9fd8ff', '#4a8df0'], '#16306e')),
}
