import type { Picture } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { type Frames, sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { type SymbolArt, symbolFrames, symbolStill } from '../recipes/symbol'
import { BAT, BLUE, dark, GOLD, PUMPKIN, RED, SYMBOL } from './apples'
import { burst, floating, goldenLight, swirl } from './ghosts'
import { pages } from './help'
import { frame, inside, lanternGround, lanternLife, nightGround, nightLife, openReel, orchard } from './orchard'
import {
  banner,
  cancelButton,
  checkWords,
  count,
  lantern,
  lastChance,
  logo,
  news,
  nothingWon,
  offerBoard,
  prizeBoard,
  respinButton,
  retriggerInfo,
  retriggerMax,
  startButton,
  triggerInfo,
} from './pages'
import { SUGAR } from './theme'

const moving = (art: SymbolArt) => (prefix: string, frames: number) =>
  symbolFrames(prefix, art, { ...SYMBOL, count: frames })

type Animation = readonly [frames: number, draw: (prefix: string, frames: number) => Frames | Promise<Frames>]

/** The sheet of each animation. */
const animations: Readonly<Record<string, Animation>> = {
  logo: [46, logo],
  bonus: [45, moving(BAT)],
  pumpkin: [46, moving(PUMPKIN)],
  blue_apple: [45, moving(BLUE)],
  red_apple: [45, moving(RED)],
  golden_apple: [46, moving(GOLD)],
  golden_apple_start: [46, moving(GOLD)],
  golden_apple_bg: [45, goldenLight],
  ghost_start: [45, (...of) => floating(...of, 'start')],
  ghost_right: [45, (...of) => floating(...of, 'right')],
  ghost_up: [45, (...of) => floating(...of, 'up')],
  ghost_down: [45, (...of) => floating(...of, 'down')],
  swirl: [30, swirl],
  burst: [46, burst],
}

const stills = (folder: string, draw: Readonly<Record<string, () => Picture | Promise<Picture>>>): Recipes =>
  Object.fromEntries(Object.entries(draw).map(([name, one]) => [`${folder}/${name}.webp`, still(one, 86)]))

export const pictures: Recipes = {
  ...Object.fromEntries(
    Object.entries(animations).map(([name, [frames, draw]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(`${name}_`, frames), 78),
    ]),
  ),
  'anm/bs_life.skel.json': skeleton(nightLife),
  'anm/fs_life.skel.json': skeleton(lanternLife),
  ...stills('pic', {
    bs_bg: orchard,
    reel_bg: nightGround,
    reel_frame: frame,
    banner_bg: banner,
    banner_01: () => news('3 BATS: 12 FREE GAMES  ★  4 BATS: 25 FREE GAMES'),
    banner_02: () => news('A PUMPKIN ON THE REELS: ALL APPLES PAY!'),
    prize: prizeBoard,
    prize_number: () => numberFont({ cell: [18, 56], size: 46, weight: 0.6 }),
    symbol_number: () => numberFont({ cell: [23, 66], size: 56, marks: MARKS.page, material: SUGAR, weight: 0.8 }),
    respin_board: offerBoard,
    respin_last: lastChance,
    respin_frame: openReel,
    respin_up: () => respinButton('normal'),
    respin_down: () => respinButton('pressed'),
    respin_cancel_up: () => cancelButton('normal'),
    respin_cancel_down: () => cancelButton('pressed'),
    symbol_00: () => dark(0),
    symbol_01: () => symbolStill(BAT, SYMBOL),
    symbol_02: () => symbolStill(BLUE, SYMBOL),
    symbol_03: () => symbolStill(RED, SYMBOL),
    symbol_04: () => symbolStill(PUMPKIN, SYMBOL),
    symbol_05: () => symbolStill(GOLD, SYMBOL),
    symbol_06: () => dark(1),
    symbol_07: () => dark(2),
    symbol_08: () => dark(3),
  }),
  ...stills('trans', {
    fs_bg: inside,
    fs_reel_bg: lanternGround,
    lantern,
    trigger_info: triggerInfo,
    retrigger_info: retriggerInfo,
    retrigger_max: retriggerMax,
    check_words: checkWords,
    not_win_end: nothingWon,
    start_up: () => startButton('normal'),
    start_down: () => startButton('pressed'),
    spins_12: () => count(12),
    spins_25: () => count(25),
    check_number: () => numberFont({ cell: [57, 238], size: 150, weight: 0.6 }),
  }),
  ...stills('help', Object.fromEntries(pages.map((draw, i) => [`help_0${i + 1}`, draw]))),
}
