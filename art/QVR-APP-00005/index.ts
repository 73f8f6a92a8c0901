import type { Picture } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { ASH, GOLD, ICE } from '../recipes/lettering'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { layers, skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { pages } from './help'
import { crossing, meteor, moments, smoke, sparks } from './moving'
import { board, candle, diamond, message, news, notice, out, table } from './pick'
import * as reels from './reels'
import { evening, shower } from './scenery'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** One picture in the middle of the screen, or lifted or lowered from there. */
const scene = (draw: () => Picture | Promise<Picture>, { quality = 84, y = 0 } = {}) =>
  skeleton(async () => {
    const whole = layers({ picture: await draw() })
    whole.bones[1]!.y = y
    return { ...whole, quality }
  })
/** The reels' middle lies below that of the screen. */
const REELS = { y: -20 }

const digits = (width: number, height: number, material = GOLD) =>
  still(() => numberFont({ cell: [width, height], marks: MARKS.times, material }), 84)

export const pictures: Recipes = {
  'anm/bs_bg.skel.json': scene(evening),
  'anm/fs_bg.skel.json': scene(shower),
  'anm/bs_reel_bg.skel.json': scene(reels.constellations, REELS),
  'anm/fs_reel_bg.skel.json': scene(reels.warmGround, REELS),
  'anm/reel_frame.skel.json': scene(reels.frame, REELS),
  'pic/bs_bg_1.webp': still(reels.ground),
  'pic/reel_frame_1.webp': still(reels.nameplate),
  'pic/game.webp': still(reels.kind),
  'anm/logo.sheet.json': sheet(() => reels.shiningName(45), 72),

  ...symbolStills(symbols, { theme }),
  ...Object.fromEntries(
    symbols
      .slice(0, 7)
      .map((art, id) => [
        `anm/symbol_${two(id)}.sheet.json`,
        sheet(() => symbolFrames(`symbol_${two(id)}_`, art, { theme, stored: 0.9 }), 62),
      ]),
  ),

  'pic/op_bg.webp': still(table),
  'pic/op_candle_up.webp': still(candle),
  'pic/op_candle_down.webp': still(() => out(candle())),
  'pic/op_diamond_up.webp': still(diamond),
  'pic/op_diamond_down.webp': still(() => out(diamond())),
  'pic/choose_one.webp': still(() => reels.words('Choose one!', 42)),
  'pic/free_spins.webp': still(() => reels.words('free games', 34)),
  'pic/free_spins_down.webp': still(() => reels.words('free games', 34, undefined, ASH)),
  'pic/board.webp': still(board),
  'pic/freespins.webp': still(() => reels.words('Free games', 32)),
  'pic/multiplier.webp': still(() => reels.words('Multiplier', 32)),
  'pic/tile.webp': still(news),
  'pic/check_words.webp': still(() => message('The stars have paid', 'in your free games')),
  'pic/retrigger_info.webp': still(() => message('More stars to come!', 'more free games')),
  'pic/retrigger_max.webp': still(() => notice('The sky is full:', 'no more free games')),

  'num/check_win_number.webp': digits(62, 140),
  'num/op_number_1.webp': digits(30, 68),
  'num/op_number_1_1.webp': digits(30, 68, ASH),
  'num/op_number_2.webp': digits(30, 68, ICE),
  'num/op_number_2_1.webp': digits(30, 68, ASH),

  'anm/meteor.sheet.json': sheet(meteor, 70),
  'anm/par.sheet.json': sheet(sparks, 70),
  'anm/smoke.sheet.json': sheet(smoke, 60),
  'anm/trans_bg.skel.json': skeleton(moments),
  'anm/trans_reel.skel.json': skeleton(crossing),

  ...Object.fromEntries(pages.map((page, i) => [`pic/help/help_${two(i + 1)}.webp`, still(page, 80)])),
}
