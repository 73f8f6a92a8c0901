import { type Recipes, still } from '../recipes/files'
import { reelGround } from '../recipes/frame'
import { numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { layers, skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { cardFrames, magic } from './cards'
import { pages } from './help'
import { checkWords, logo, retriggerInfo, retriggerMax, startButton, triggerInfo } from './pages'
import { candles, insideTheBall, reading, sparks, tent, turningBall } from './tent'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** The symbols that move when they win, by id. */
const MOVING = ['wild', 'bonus', 'p1', 'p2', 'p3', 'p4', 'p5'] as const

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  ...Object.fromEntries(
    MOVING.map((name, id) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { theme }), 74),
    ]),
  ),
  ...Object.fromEntries(
    [0, 1, 2, 3, 4].map((place) => [`anm/exp${place + 1}.sheet.json`, sheet(() => cardFrames(place), 74)]),
  ),
  'anm/introwild.sheet.json': sheet(magic, 70),
  'anm/candles_r.sheet.json': sheet(candles),
  'anm/crystalball.sheet.json': sheet(turningBall, 76),
  'anm/spark.sheet.json': sheet(sparks, 70),
  'anm/bs_bg.skel.json': skeleton(async () => layers({ tent: await tent() })),
  'anm/fs_bg.skel.json': skeleton(async () => layers({ ball: await insideTheBall() })),
  'pic/reel_bg.webp': still(() => reelGround(theme)),
  'pic/logo.webp': still(logo),
  'pic/trans_bg.webp': still(reading, 82),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/retrigger_info.webp': still(retriggerInfo),
  'pic/retrigger_max.webp': still(retriggerMax),
  'pic/check_words.webp': still(checkWords),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  'num/check_win_number.webp': still(() => numberFont({ cell: [52, 178], size: 152 })),
  ...Object.fromEntries(
    pages.map((draw, i) => [`pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(draw)]),
  ),
}
