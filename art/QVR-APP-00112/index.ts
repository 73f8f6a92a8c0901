import type { Picture } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { type Frames, sheet } from '../recipes/sheet'
import { BLUE, ball, find, goldenBall, moving, RED, sealSymbol } from './balls'
import { pages } from './help'
import { burst, filled, firework, fountain, goldenGlow, jet, lamps, rings, runningLight, sides, strip } from './lights'
import {
  banner,
  checkWords,
  count,
  gameType,
  name,
  news,
  nothingWon,
  priceSign,
  retriggerInfo,
  retriggerMax,
  startButton,
  tile,
  triggerInfo,
} from './pages'
import { arm, artist, day, frame, ground, night, ship, spotlight, toys, uprightDay, uprightNight } from './scenery'
import { CHALK, PAINT } from './theme'

type Animation = readonly [frames: number, draw: (name: string, frames: number) => Frames | Promise<Frames>]

/** The sheet of each animation. */
const animations: Readonly<Record<string, Animation>> = {
  bonus: [45, (...of) => moving(...of, sealSymbol)],
  p1: [45, (...of) => moving(...of, (moment) => ball(BLUE, moment))],
  p2: [45, (...of) => moving(...of, (moment) => ball(RED, moment))],
  p3_begin: [40, (...of) => moving(...of, (moment) => goldenBall(moment, Math.min(1, moment.at * 1.5) ** 2))],
  p3_bg: [39, goldenGlow],
  p3_loop: [45, (...of) => moving(...of, (moment) => goldenBall(moment, 1))],
  dbg: [20, (...of) => filled(...of, 'left', '#fff3a0')],
  dlight: [30, (...of) => burst(...of, '#fff3a0', 0.8)],
  neobase: [30, (...of) => filled(...of, 'left')],
  lightrun: [26, jet],
  neobaser: [30, (...of) => filled(...of, 'below')],
  logo: [60, name],
  bonus_hit: [10, (...of) => rings(...of, '#ffffff')],
  firework_1: [100, (...of) => firework(...of, 1)],
  firework_2: [100, (...of) => firework(...of, 2)],
  firework_3: [100, (...of) => firework(...of, 3)],
  down_blue_12: [10, (...of) => lamps(...of, 'blue', 2)],
  down_red_12: [10, (...of) => lamps(...of, 'red', 2)],
  top_blue_123: [15, (...of) => lamps(...of, 'blue', 3)],
  top_red_123: [15, (...of) => lamps(...of, 'red', 3)],
  top_run_light: [35, runningLight],
  water_dance: [80, fountain],
  shine_coin: [10, (...of) => burst(...of, '#ffffff', 0.7)],
  shine_coin_big: [20, (...of) => burst(...of, '#ffffff', 1)],
  absorb: [30, (...of) => rings(...of, PAINT.foam, true)],
  exp_burst: [30, (...of) => burst(...of, PAINT.gold, 1)],
  emit_cycle: [20, (...of) => rings(...of, '#fff3a0')],
}

const stills = (folder: string, draw: Readonly<Record<string, () => Picture | Promise<Picture>>>): Recipes =>
  Object.fromEntries(Object.entries(draw).map(([name, one]) => [`${folder}/${name}.webp`, still(one, 86)]))

export const pictures: Recipes = {
  ...Object.fromEntries(
    Object.entries(animations).map(([name, [frames, draw]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(name, frames), 78),
    ]),
  ),
  ...stills('pic', {
    bs_bg: day,
    bs_bg_m: uprightDay,
    bs_reel_bg: () => ground('#1f55cf'),
    fs_reel_bg: () => ground('#6a35d8'),
    bs_frame: () => frame(PAINT.red),
    banner_bg: banner,
    banner_01: () => news('3 SEALS: 10 FREE GAMES'),
    banner_02: () => news('4 SEALS: 20 FREE GAMES'),
    price_sign: priceSign,
    game_type: gameType,
    arm,
    board_left: artist,
    board_right: toys,
    flyship_1: () => ship(1),
    flyship_2: () => ship(2),
    spotlight,
    side_light: () => sides(true),
    side_light2: () => sides(false),
    top_run_light_all: () => strip('gold', 3),
    top_red_all: () => strip('red', 5),
    down_red_all: () => strip('red', 4),
    top_blue_all: () => strip('blue', 5),
    down_blue_all: () => strip('blue', 4),
    symbol_number: () => numberFont({ cell: [20, 58], size: 52, marks: MARKS.page, material: CHALK, weight: 0.42 }),
    symbol_00: () => find(0),
    symbol_01: () => sealSymbol(),
    symbol_02: () => ball(BLUE),
    symbol_03: () => ball(RED),
    symbol_04: () => goldenBall(),
    symbol_05: () => find(1),
    symbol_06: () => find(2),
    symbol_07: () => find(3),
    symbol_08: () => find(4),
  }),
  ...stills('trans', {
    fs_bg: night,
    fs_bg_m: uprightNight,
    fs_frame: () => frame(PAINT.blue),
    trans_tile: tile,
    trigger_info: triggerInfo,
    retrigger_info: retriggerInfo,
    retrigger_max: retriggerMax,
    check_words: checkWords,
    not_win_end: nothingWon,
    start_up: () => startButton('normal'),
    start_down: () => startButton('pressed'),
    spins_10: () => count(10),
    spins_20: () => count(20),
    check_number: () => numberFont({ cell: [42, 152], size: 106, weight: 0.6 }),
  }),
  ...stills('help', Object.fromEntries(pages.map((draw, i) => [`help_0${i + 1}`, draw]))),
}
