import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { pages } from './help'
import { chestFrames, nameFrames } from './moving'
import { checkWords, hold, notWinEnd, retriggerInfo, retriggerMax, startButton, triggerInfo } from './pages'
import { lagoon, seaFloor, splash } from './sea'
import { abyssReels, company, depths, dive, frame, lagoonReels, ways } from './stage'
import { symbols, theme } from './theme'

/** Those that move when they win, by their symbol ids. */
const MOVING = ['wild', 'bonus', 'p1', 'p2', 'p3', 'p4']

export const pictures: Recipes = {
  ...Object.fromEntries(
    symbols.map((art, id) => [
      `pic/symbol_${String(id).padStart(2, '0')}.webp`,
      still(() => symbolStill(art, { theme })),
    ]),
  ),
  ...Object.fromEntries(
    MOVING.map((name, id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { theme, room: 20 }), 76),
    ]),
  ),
  'anm/wild2.sheet.json': sheet(chestFrames),
  'anm/company.skel.json': skeleton(company),
  'anm/depths.skel.json': skeleton(depths),
  'anm/tran.skel.json': skeleton(dive),
  'anm/Fs_bg_tran.webp': still(splash, 80),
  'pic/reel_frame.webp': still(frame),
  'pic/tile.webp': still(hold, 84),
  'num/check_win_number.webp': still(() =>
    numberFont({ cell: [50, 131], size: 124, marks: MARKS.amount, material: theme.letters }),
  ),

  'anm/logo.sheet.json': sheet(nameFrames, 78),
  'pic/bs_bg.webp': still(lagoon, 84),
  'pic/fs_bg.webp': still(seaFloor, 84),
  'pic/bs_bg_1.webp': still(lagoonReels, 84),
  'pic/fs_bg_1.webp': still(abyssReels, 84),
  'pic/game.webp': still(ways),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/retrigger_info.webp': still(retriggerInfo),
  'pic/retrigger_max.webp': still(retriggerMax),
  'pic/check_words.webp': still(checkWords),
  'pic/not_win_end.webp': still(notWinEnd),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  ...Object.fromEntries(pages.map((page, i) => [`pic/help/help_0${i + 1}.webp`, still(page, 80)])),
}
