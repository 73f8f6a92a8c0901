import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { fireColumn, waterColumn } from './columns'
import { pages } from './help'
import { movingFirebird, movingTurtle } from './heroes'
import { both, day, fire, frame, freeReels, reels, water } from './island'
import { poleFrames, poleStill } from './masks'
import {
  banner,
  checkWords,
  notWinEnd,
  retriggerInfo,
  retriggerMax,
  shade,
  sign,
  startButton,
  tile,
  triggerInfo,
  waitingIcon,
  ways,
} from './pages'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')
const CELL = { theme, width: 172, height: 126, stored: 1 }
/** Win animations by the symbol that moves. */
const MOVING = { wild: 0, scatter1: 1, scatter2: 2, p1: 3 } as const

/** What each kind of free games has for itself. */
const ofKind = (kind: number): Recipes => ({
  [`pic/fs_bg_${kind}.webp`]: still([water, fire, both][kind]!, 84),
  [`pic/fs_reel_bg_${kind}.webp`]: still(() => freeReels(kind)),
  [`pic/bonus_icon_${kind}.webp`]: still(() => waitingIcon(kind)),
  [`pic/tile_${kind}.webp`]: still(() => tile(kind)),
  [`pic/trigger_info_${kind}.webp`]: still(() => triggerInfo(kind)),
  [`pic/start_up_${kind}.webp`]: still(() => startButton(kind, 'normal')),
  [`pic/start_down_${kind}.webp`]: still(() => startButton(kind, 'pressed')),
})

export const pictures: Recipes = {
  'pic/bs_bg.webp': still(day, 86),
  'pic/bs_reel_bg.webp': still(reels),
  'pic/frame.webp': still(frame),
  'pic/logo.webp': still(sign),
  'pic/ways.webp': still(ways),
  'anm/banner.skel.json': skeleton(banner),
  'anm/turtle.skel.json': skeleton(movingTurtle),
  'anm/firebird.skel.json': skeleton(movingFirebird),

  ...symbolStills(symbols, CELL),
  'pic/symbol_14.webp': still(() => poleStill(0)),
  'pic/symbol_15.webp': still(() => poleStill(1)),
  ...Object.fromEntries(
    Object.entries(MOVING).map(([name, id]) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { ...CELL, count: 46 }), 72),
    ]),
  ),
  'anm/scatter3.sheet.json': sheet(poleFrames, 74),

  ...Object.assign({}, ...[0, 1, 2].map(ofKind)),
  'anm/column_water.sheet.json': sheet(waterColumn, 72),
  'anm/column_fire.sheet.json': sheet(fireColumn, 72),
  'pic/shade.webp': still(shade),
  'pic/retrigger_info.webp': still(retriggerInfo),
  'pic/retrigger_max.webp': still(retriggerMax),
  'pic/check_words.webp': still(checkWords),
  'pic/not_win_end.webp': still(notWinEnd),
  'num/bonus_add_number.webp': still(() => numberFont({ cell: [14, 56], marks: MARKS.times })),
  'num/check_win_number.webp': still(() => numberFont({ cell: [40, 148], marks: MARKS.amount }), 84),

  ...Object.fromEntries(
    pages.map((page, i) => [`pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(page, 82)]),
  ),
}
