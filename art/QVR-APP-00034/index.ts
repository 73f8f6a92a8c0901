import { type Recipes, still } from '../recipes/files'
import { numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { reels, showtime, stage, sunset } from './club'
import { pages } from './help'
import { dance, opening } from './moving'
import { checkWords, logo, notWinEnd, retriggerInfo, retriggerMax, startButton, triggerInfo } from './pages'
import { DOLLY, GOLDIE, ROXY } from './singers'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Win animations by symbol id: the name of the sheet, and its number of frames. */
const MOVING = [
  ['wild', 45],
  ['bonus', 45],
  ['p1', 45],
  ['p2', 45],
  ['p3', 30],
] as const

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  ...Object.fromEntries(
    MOVING.map(([name, count], id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(name, symbols[id]!, { theme, count, room: 20 }), 74),
    ]),
  ),
  'anm/wildopen.sheet.json': sheet(() => opening('wildopen', 45), 78),
  'anm/transgirl1.sheet.json': sheet(() => dance('transgirl1_', DOLLY, 'right', 0), 74),
  'anm/transgirl2.sheet.json': sheet(() => dance('transgirl2_', ROXY, 'right', 0.8), 74),
  'anm/transgirl3.sheet.json': sheet(() => dance('transgirl3_', GOLDIE, 'left', 0.4), 74),
  'anm/bs_bg.skel.json': skeleton(sunset),
  'anm/fs_bg.skel.json': skeleton(showtime),
  'pic/reel_bg.webp': still(reels, 84),
  'pic/logo_corvela.webp': still(logo),
  'pic/trans_bg.webp': still(stage, 82),
  'pic/Transition_01.webp': still(triggerInfo),
  'pic/Transition_02.webp': still(checkWords),
  'pic/Transition_03.webp': still(notWinEnd),
  'pic/Transition_04.webp': still(retriggerInfo),
  'pic/Transition_05.webp': still(retriggerMax),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  'num/win_number.webp': still(() => numberFont({ cell: [53, 159], material: theme.letters })),
  ...Object.fromEntries(
    pages.map((page, i) => [`pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(page, 80)]),
  ),
}
