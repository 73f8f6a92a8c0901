import { type Recipes, still } from '../recipes/files'
import { numberFont } from '../recipes/number_font'
import { type Frames, sheet } from '../recipes/sheet'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { pages } from './help'
import { croak, fog, lights, name } from './logo'
import { cellFrame, cloud, outlineLoops, outlineOpens, spell, swarm } from './magic'
import { checkWords, retriggerWords, startButton, tile, triggerWords } from './pages'
import { frame, reels, ways } from './stage'
import { midnight, moonrise } from './swamp'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Symbols that move when they win, by their ids. */
const MOVING = ['wild', 'bonus', 'p1', 'p2', 'p3'] as const

/** Other animations with their numbers of frames. */
const CLIPS: Record<
  string,
  readonly [draw: (prefix: string, count: number) => Frames | Promise<Frames>, count: number]
> = {
  logo_cloud_loop: [fog, 90],
  logo_frame: [croak, 60],
  logo: [lights, 90],
  bugfly_bs: [swarm(['#d8ff3a', '#ffd23a']), 45],
  bugfly_fs: [swarm(['#5affa8', '#ff7ae0']), 45],
  line: [cellFrame, 45],
  change: [spell, 45],
  outline_open: [outlineOpens, 33],
  outline_loop: [outlineLoops, 16],
}

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  ...Object.fromEntries(
    MOVING.map((name, id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { theme, count: 45, room: 10 }), 76),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(CLIPS).map(([name, [draw, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(`${name}_`, count), 78),
    ]),
  ),
  'anm/cloud.webp': still(cloud, 70),
  'pic/bs_bg.webp': still(moonrise, 84),
  'pic/fs_bg.webp': still(midnight, 84),
  'pic/reel_bg.webp': still(reels, 84),
  'pic/reel_frame.webp': still(frame),
  'pic/logo.webp': still(name),
  'pic/game.webp': still(ways),
  'pic/tile.webp': still(tile, 84),
  'pic/trigger_words.webp': still(triggerWords),
  'pic/retrigger_words.webp': still(retriggerWords),
  'pic/check_words.webp': still(checkWords),
  'pic/start_up.webp': still(() => startButton('normal')),
  'pic/start_down.webp': still(() => startButton('pressed')),
  'num/check_win_number.webp': still(() => numberFont({ cell: [38, 132], size: 112, weight: 0.7 })),
  ...Object.fromEntries(pages.map((draw, i) => [`help/help_${two(i + 1)}.webp`, still(draw)])),
}
