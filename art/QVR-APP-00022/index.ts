import { type Recipes, still } from '../recipes/files'
import { reelGround } from '../recipes/frame'
import { numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { layers, skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { pages } from './help'
import {
  checkWords,
  count,
  curtain,
  logo,
  retriggerInfo,
  retriggerMax,
  startButton,
  triggerInfo,
  winBoard,
} from './pages'
import { house, show } from './stage'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Win animations: the symbol that moves, and its number of frames. */
const MOVING = {
  wild: [0, 45],
  wild5x: [12, 45],
  bonus: [1, 45],
  p1: [2, 45],
  p2: [3, 45],
  p3: [4, 30],
  p3_slow: [6, 45],
  p4: [5, 30],
} as const

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  ...Object.fromEntries(
    Object.entries(MOVING).map(([name, [id, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(name, symbols[id]!, { theme, count }), 74),
    ]),
  ),
  'anm/bs_bg.skel.json': skeleton(async () => layers({ house: await house() })),
  'anm/fs_bg.skel.json': skeleton(async () => layers({ show: await show() })),
  'anm/reel_bg.skel.json': skeleton(() => layers({ reels: reelGround(theme) })),
  'num/check_number.webp': still(() => numberFont({ cell: [56, 170] })),
  ...Object.fromEntries([10, 20, 40].map((spins) => [`pic/${spins}.webp`, still(() => count(spins))])),
  'pic/trans_early.webp': still(() => curtain('early'), 80),
  'pic/trans_late.webp': still(() => curtain('late'), 82),
  'pic/win_bg.webp': still(winBoard),
  'pic/logo.webp': still(() => logo()),
  'pic/tran_btn_up.webp': still(() => startButton('normal')),
  'pic/tran_btn_down.webp': still(() => startButton('pressed')),
  'pic/tran_check_words.webp': still(checkWords),
  'pic/tran_retrigger_info.webp': still(retriggerInfo),
  'pic/tran_retrigger_max.webp': still(retriggerMax),
  'pic/tran_trigger_info.webp': still(triggerInfo),
  ...Object.fromEntries(
    pages.map((draw, i) => [`pic/help/help${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(draw)]),
  ),
}
