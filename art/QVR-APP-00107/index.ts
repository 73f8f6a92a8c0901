import { files } from '../../src/QVR-APP-00107/resource'
import { gameArt } from '../recipes/game'
import { MARKS } from '../recipes/number_font'
import { pathPages } from '../recipes/path_help'
import { symbolFrames } from '../recipes/symbol'
import { BAT, BLUE, CELL, dark, GOLD, PUMPKIN, RED } from './apples'
import { burst, floating, ghostAndHand, goldenLight, mist, swirl } from './ghosts'
import {
  frame,
  inside,
  lamps,
  lanternGround,
  lanternLife,
  nightGround,
  nightLife,
  openReel,
  orchard,
  stone,
} from './orchard'
import { banner, guests, lantern, lastChance, logo, news, offerBoard, prizeBoard, respin, told } from './pages'
import { GLOW, SUGAR, theme } from './theme'

/** By symbol id. */
const symbols = [dark(0), BAT, BLUE, RED, PUMPKIN, GOLD, dark(1), dark(2), dark(3)]

const golden = (prefix: string, count: number) => symbolFrames(prefix, GOLD, { theme, ...CELL, room: 10, count })

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell: CELL,
  pictures: {
    bs_bg: orchard,
    reel_bg: nightGround,
    reel_frame: frame,
    reel_led: lamps,
    stone,
    banner_bg: banner,
    banner_01: () => news('3 BATS: 12 FREE GAMES  ★  4 BATS: 25 FREE GAMES'),
    banner_02: () => news('A PUMPKIN ON THE REELS: ALL APPLES PAY!'),
    prize: prizeBoard,
    respin_board: offerBoard,
    respin_last: lastChance,
    respin_frame: openReel,
    ...respin,
    fs_bg: inside,
    fs_reel_bg: lanternGround,
    lantern,
    guests,
    ...told,
  },
  moving: {
    logo,
    golden_apple: golden,
    golden_apple_start: golden,
    golden_apple_bg: goldenLight,
    ghost_start: (...of) => floating(...of, 'start'),
    ghost_right: (...of) => floating(...of, 'right'),
    ghost_up: (...of) => floating(...of, 'up'),
    ghost_down: (...of) => floating(...of, 'down'),
    swirl,
    swirl_loop: mist,
    burst,
    ghost_and_hand: ghostAndHand,
  },
  skeletons: { bs_life: nightLife, fs_life: lanternLife },
  fonts: {
    prize_number: { size: 46, weight: 0.6 },
    symbol_number: { size: 48, marks: MARKS.page, material: SUGAR, face: 'paytone', weight: 0.5 },
    check_number: { size: 150, weight: 0.6 },
  },
  help: pathPages(files.help, {
    theme,
    symbols,
    cell: CELL,
    light: GLOW.slime,
    way: {
      title: 'Where the ghost floats',
      text: 'From the middle of the first reel to the right, up and down: every apple that it reaches pays.',
      window: [
        [0, 2, 0],
        [0, 2, 3],
        [2, 0, 3],
        [0, 0, 2],
      ],
    },
    worth: { title: 'What apples pay', symbols: [2, 3, 5] },
  }),
})
