import { files } from '../../src/QVR-APP-00112/resource'
import { gameArt } from '../recipes/game'
import { MARKS } from '../recipes/number_font'
import { pathPages } from '../recipes/path_help'
import { type DrawnSymbol, symbolFrames } from '../recipes/symbol'
import { BLUE, ball, CELL, find, goldenBall, RED, sealSymbol } from './balls'
import { burst, filled, firework, fountain, goldenGlow, jet, lamps, rings, runningLight, sides, strip } from './lights'
import { banner, gameType, name, news, priceSign, tile, told } from './pages'
import { day, night, uprightDay, uprightNight } from './scenery'
import { arm, artist, frame, ground, ship, spotlight, toys } from './show'
import { CHALK, PAINT, theme } from './theme'

const cell = { width: CELL[0], height: CELL[1] }
/** By symbol id. */
const symbols: readonly DrawnSymbol[] = [
  find(0),
  sealSymbol,
  (moment) => ball(BLUE, moment),
  (moment) => ball(RED, moment),
  (moment) => goldenBall(moment),
  find(1),
  find(2),
  find(3),
  find(4),
]
/** Small letters are easier to read in another face. */
const helpTheme = { ...theme, face: 'lilita' } as const

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell,
  pictures: {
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
    fs_bg: night,
    fs_bg_m: uprightNight,
    fs_frame: () => frame(PAINT.blue),
    trans_tile: tile,
    ...told,
  },
  moving: {
    p3_begin: (prefix, count) =>
      symbolFrames(prefix, (moment) => goldenBall(moment, Math.min(1, moment.at * 1.5) ** 2), { ...cell, count }),
    p3_bg: goldenGlow,
    p3_loop: (prefix, count) => symbolFrames(prefix, (moment) => goldenBall(moment, 1), { ...cell, count }),
    dbg: (...of) => filled(...of, 'left', '#fff3a0'),
    dlight: (...of) => burst(...of, '#fff3a0', 0.8),
    neobase: (...of) => filled(...of, 'left'),
    lightrun: jet,
    neobaser: (...of) => filled(...of, 'below'),
    logo: name,
    bonus_hit: (...of) => rings(...of, '#ffffff'),
    firework_1: (...of) => firework(...of, 1),
    firework_2: (...of) => firework(...of, 2),
    firework_3: (...of) => firework(...of, 3),
    down_blue_12: (...of) => lamps(...of, 'blue', 2),
    down_red_12: (...of) => lamps(...of, 'red', 2),
    top_blue_123: (...of) => lamps(...of, 'blue', 3),
    top_red_123: (...of) => lamps(...of, 'red', 3),
    top_run_light: runningLight,
    water_dance: fountain,
    shine_coin: (...of) => burst(...of, '#ffffff', 0.7),
    shine_coin_big: (...of) => burst(...of, '#ffffff', 1),
    absorb: (...of) => rings(...of, PAINT.foam, true),
    exp_burst: (...of) => burst(...of, PAINT.gold, 1),
    emit_cycle: (...of) => rings(...of, '#fff3a0'),
  },
  fonts: {
    symbol_number: { size: 46, marks: MARKS.page, material: CHALK, face: 'paytone', weight: 0.42 },
    check_number: { size: 106, weight: 0.6 },
  },
  helpTheme,
  help: pathPages(files.help, {
    theme: helpTheme,
    symbols,
    cell,
    light: PAINT.foam,
    way: {
      title: 'How a win spreads',
      text: 'From the marked row to the right, up and down: all balls it reaches pay.',
      window: [
        [0, 2, 0, 2],
        [2, 2, 3, 0],
        [0, 0, 4, 0],
        [2, 0, 2, 2],
        [0, 3, 0, 0],
      ],
    },
    worth: { title: 'What balls pay', symbols: [2, 3, 4] },
  }),
})
