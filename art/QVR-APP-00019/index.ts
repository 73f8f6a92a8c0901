import { type Recipes, still } from '../recipes/files'
import { numberFont } from '../recipes/number_font'
import { type Frames, sheet } from '../recipes/sheet'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { pages } from './help'
import { change, doorLeaf, letters, logo, outlineLoops, outlineOpens } from './moving'
import { checkWords, retriggerInfo, scroll, startButton, triggerInfo } from './pages'
import { court, frame, reels, tomb, ways } from './stage'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Symbols that win, by their ids; all move for 30 frames. */
const MOVING = ['wild', 'bonus', 'p1', 'p2', 'p3', 'p4', 'p5'] as const

/** Other animations with their numbers of frames. */
const CLIPS: Record<
  string,
  readonly [draw: (prefix: string, count: number) => Frames | Promise<Frames>, count: number]
> = {
  logo: [logo, 150],
  trans: [doorLeaf, 45],
  change: [change, 45],
  outline_open: [outlineOpens, 33],
  outline_loop: [outlineLoops, 16],
}

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  ...Object.fromEntries(
    MOVING.map((name, id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { theme, count: 30, room: 10 }), 76),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(CLIPS).map(([name, [draw, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(`${name}_`, count), 78),
    ]),
  ),
  'pic/bs_bg.webp': still(court, 84),
  'pic/fs_bg.webp': still(tomb, 84),
  'pic/reel_bg.webp': still(reels, 84),
  'pic/reel_frame.webp': still(frame),
  'pic/logo.webp': still(letters),
  'pic/game.webp': still(ways),
  'pic/trans_bg.webp': still(scroll),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/retrigger_info.webp': still(retriggerInfo),
  'pic/check_words.webp': still(checkWords),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  'num/check_win_number.webp': still(() => numberFont({ cell: [31, 120], size: 104, weight: 0.7 })),
  ...Object.fromEntries(pages.map((draw, i) => [`help/help_${two(i + 1)}.webp`, still(draw)])),
}
