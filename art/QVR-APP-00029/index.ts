import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { pages } from './help'
import { checkWords, logo, notWinEnd, startButton, triggerInfo } from './pages'
import { comb, company, frame, hiveReels, meadow, meadowReels, pool, ways } from './stage'
import { symbols, theme } from './theme'

/** Those that move when they win, by their symbol ids. */
const MOVING = ['wild', 'bonus', 'p1', 'p2', 'p3', 'p4', 'p5']

export const pictures: Recipes = {
  'anm/symbol_all.sheet.json': sheet(
    async () =>
      Object.fromEntries(
        await Promise.all(
          symbols.map(async (art, id) => [`symbol_${String(id).padStart(2, '0')}`, await symbolStill(art, { theme })]),
        ),
      ),
    88,
  ),
  ...Object.fromEntries(
    MOVING.map((name, id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { theme, room: 20 }), 74),
    ]),
  ),
  'anm/bees.skel.json': skeleton(company),

  'pic/bs_bg.webp': still(meadow, 84),
  'pic/fs_bg.webp': still(comb, 84),
  'pic/bs_bg_1.webp': still(meadowReels, 84),
  'pic/fs_bg_1.webp': still(hiveReels, 84),
  'pic/trans_bg.webp': still(pool, 84),
  'pic/reel_frame.webp': still(frame),
  'pic/logo.webp': still(logo),
  'pic/game.webp': still(ways),

  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/check_words.webp': still(checkWords),
  'pic/not_win_end.webp': still(notWinEnd),
  'num/check_win_number.webp': still(() =>
    numberFont({ cell: [48, 136], size: 120, marks: MARKS.amount, material: theme.letters }),
  ),

  ...Object.fromEntries(pages.map((page, i) => [`pic/help/help_0${i + 1}.webp`, still(page, 80)])),
}
