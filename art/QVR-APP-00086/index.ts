import { type Recipes, still } from '../recipes/files'
import { numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { pages } from './help'
import {
  board,
  cellBoard,
  cellFrame,
  checkWords,
  choose,
  dark,
  dust,
  logo,
  nothingWon,
  startButton,
  triggerInfo,
} from './pages'
import { lights, night, nightReels, noon, reels } from './stage'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')
/** Win animations by the symbols' ids. */
const MOVING = ['wild', 'bonus', 'p1', 'p2', 'p3', 'p4', 'p5', 'a', 'k', 'q', 'j', '10']
const CELL = { theme, width: 172, height: 126, stored: 1 }

export const pictures: Recipes = {
  ...symbolStills(symbols, CELL),
  ...Object.fromEntries(
    MOVING.map((name, id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { ...CELL, room: 10 }), 72),
    ]),
  ),
  'anm/change_anm.sheet.json': sheet(() => dust('change_anm_', 45), 70),
  'anm/reels_xmas_light.sheet.json': sheet(() => lights('reels_xmas_light_', 55), 70),
  'num/check_win_number.webp': still(() => numberFont({ cell: [57, 196], size: 164 }), 84),

  'pic/bs_bg.webp': still(noon, 84),
  'pic/fs_bg.webp': still(night, 84),
  'pic/bs_reel_bg.webp': still(reels, 84),
  'pic/fs_reel_bg.webp': still(nightReels, 84),
  'pic/logo.webp': still(logo),
  'pic/symbol_00_1.webp': still(cellFrame),
  'pic/symbol_00_2.webp': still(cellBoard),
  'pic/choose.webp': still(choose),
  'pic/dark.webp': still(dark),
  'pic/tile.webp': still(board, 84),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/check_words.webp': still(checkWords),
  'pic/not_win_end.webp': still(nothingWon),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  ...Object.fromEntries(
    pages.map((page, i) => [`pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(page, 82)]),
  ),
}
