import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { pages } from './help'
import { added, checkWords, logo, retriggerWords, startButton, tile, triggerWords } from './pages'
import { carnival, eveningGuests, frame, nightGuests, reels, sunset } from './stage'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')
/** A little lower than a cell, so that a frame fits around it. */
const CELL = { theme, width: 172, height: 113, room: 12 }

const moving = (prefix: string, id: number) =>
  sheet(() => symbolFrames(`${prefix}_`, symbols[id]!, { ...CELL, room: 22 }), 70)

const digits = (width: number, height: number, size: number) =>
  still(() => numberFont({ cell: [width, height], size, marks: MARKS.amount, material: theme.letters }), 84)

export const pictures: Recipes = {
  'anm/symbol.sheet.json': sheet(async () =>
    Object.fromEntries(
      await Promise.all(symbols.map(async (art, id) => [`symbol_${two(id)}`, await symbolStill(art, CELL)])),
    ),
  ),
  'anm/wild.sheet.json': moving('wild', 0),
  'anm/bonus.sheet.json': moving('bonus', 1),
  'anm/p1.sheet.json': moving('p1', 2),

  'anm/guests_bs.skel.json': skeleton(eveningGuests),
  'anm/guests_fs.skel.json': skeleton(nightGuests),

  'pic/Base_BG.webp': still(sunset, 84),
  'pic/Free_BG.webp': still(carnival, 84),
  'pic/reel_bs.webp': still(() => reels(theme.main), 84),
  'pic/reel_fs.webp': still(() => reels('#54157c'), 84),
  'pic/frame_bs.webp': still(() => frame('#0b6a5a')),
  'pic/frame_fs.webp': still(() => frame('#b3176e')),
  'pic/logo.webp': still(logo),
  'pic/fs_extra_added.webp': still(added),

  'pic/transition_bg.webp': still(tile, 84),
  'pic/Transition_01.webp': still(triggerWords),
  'pic/Transition_02.webp': still(checkWords),
  'pic/Transition_04.webp': still(retriggerWords),
  'pic/transition_fsup_btn.webp': still(() => startButton('normal')),
  'pic/transition_fsdown_btn.webp': still(() => startButton('pressed')),

  'num/check_win_number.webp': digits(51, 208, 142),
  'num/UP_Number_64.webp': digits(32, 98, 88),

  ...Object.fromEntries(
    pages.map((page, i) => [`pic/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(page, 80)]),
  ),
}
