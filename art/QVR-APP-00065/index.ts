import type { Picture } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { type Frames, sequence, sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { frame, ground, night, party } from './city'
import { pages } from './help'
import { type Burst, current, filled, fireworks, goldenGlow, switchedOn } from './lights'
import {
  backdrop,
  ball,
  banner,
  checkWords,
  count,
  geckoAd,
  logoBoard,
  nameFace,
  nameShine,
  news,
  nothingWon,
  prizeFace,
  retriggerInfo,
  retriggerMax,
  startButton,
  triggerInfo,
} from './pages'
import { blueSign, closedSign, geckoSign, goldenSign, type Moment, redSign } from './signs'
import { GAS, WHITE_HOT } from './theme'
import { life, nightSigns, partySigns } from './walls'

/** The frames of a symbol. Each picture is shown for two of them. */
async function moving(
  name: string,
  count: number,
  draw: (moment: Moment) => Picture | Promise<Picture>,
): Promise<Frames> {
  const drawn = await Promise.all(
    Array.from({ length: Math.ceil(count / 2) }, (_, i) => {
      const at = (2 * i) / count
      return draw({ at, life: Math.sin(Math.PI * at) ** 0.8 })
    }),
  )
  return sequence(`${name}_`, count, (_, i) => ({ picture: drawn[Math.floor(i / 2)]!, stored: 0.8 }))
}

const LEFT: readonly Burst[] = [
  [170, 52, 0, 52, GAS.pink],
  [222, 44, 0.24, 44, GAS.cyan],
  [140, 64, 0.48, 46, GAS.lime],
]
const RIGHT: readonly Burst[] = [
  [196, 54, 0.1, 52, GAS.amber],
  [254, 60, 0.32, 50, GAS.violet],
  [168, 46, 0.5, 42, GAS.pink],
]

type Animation = readonly [frames: number, draw: (name: string, frames: number) => Frames | Promise<Frames>]

/** The sheet of each animation. */
const animations: Readonly<Record<string, Animation>> = {
  bonus: [45, (...of) => moving(...of, geckoSign)],
  p1: [45, (...of) => moving(...of, blueSign)],
  p2: [45, (...of) => moving(...of, redSign)],
  p3_begin: [40, (...of) => moving(...of, (moment) => goldenSign(moment, Math.min(1, moment.at * 1.5) ** 2))],
  p3_bg: [34, goldenGlow],
  p3_loop: [45, (...of) => moving(...of, (moment) => goldenSign(moment, 1))],
  logo_firework_l: [45, (...of) => fireworks(...of, [320, 120], LEFT)],
  logo_firework_r: [45, (...of) => fireworks(...of, [400, 208], RIGHT)],
  logo_shine: [45, (_name, frames) => nameShine(frames)],
  '1dbg': [20, (...of) => filled(...of, 'left', GAS.lime)],
  '1dlight': [30, switchedOn],
  lightrun1: [26, (...of) => current(...of, 'below')],
  lightrun2: [26, (...of) => current(...of, 'left')],
  neonbase: [30, (...of) => filled(...of, 'below')],
  neonbaser: [30, (...of) => filled(...of, 'left')],
}

const stills = (folder: string, draw: Readonly<Record<string, () => Picture | Promise<Picture>>>): Recipes =>
  Object.fromEntries(Object.entries(draw).map(([name, one]) => [`${folder}/${name}.webp`, still(one, 86)]))

export const pictures: Recipes = {
  ...Object.fromEntries(
    Object.entries(animations).map(([name, [frames, draw]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(name, frames), 76),
    ]),
  ),
  'anm/bs_signs.skel.json': skeleton(async () => life(await nightSigns())),
  'anm/fs_signs.skel.json': skeleton(async () => life(await partySigns())),
  ...stills('pic', {
    bs_bg: night,
    reel_bg: ground,
    reel_frame: frame,
    banner_bg: banner,
    banner_01: () => news('3 GECKOS: 10 FREE GAMES  ★  4 GECKOS: 20 FREE GAMES'),
    banner_02: () => news('THE CURRENT RUNS FROM THE MIDDLE OF THE FIRST REEL'),
    logo: logoBoard,
    logo_1: nameFace,
    logo_2: prizeFace,
    logo_number: () => numberFont({ cell: [18, 56], size: 46, weight: 0.6 }),
    symbol_number: () => numberFont({ cell: [23, 66], size: 56, marks: MARKS.page, material: WHITE_HOT, weight: 0.75 }),
    symbol_00: () => closedSign(0),
    symbol_01: () => geckoSign(),
    symbol_02: () => blueSign(),
    symbol_03: () => redSign(),
    symbol_04: () => goldenSign(),
    symbol_05: () => closedSign(1),
    symbol_06: () => closedSign(2),
    symbol_07: () => closedSign(3),
  }),
  ...stills('trans', {
    fs_bg: party,
    trans_bg: backdrop,
    trans_neonad: geckoAd,
    trans_goldball: ball,
    trigger_info: triggerInfo,
    retrigger_info: retriggerInfo,
    retrigger_max: retriggerMax,
    check_words: checkWords,
    not_win_end: nothingWon,
    start_up: () => startButton('normal'),
    start_down: () => startButton('pressed'),
    spins_10: () => count(10),
    spins_20: () => count(20),
    check_number: () => numberFont({ cell: [57, 238], size: 150, weight: 0.6 }),
  }),
  ...stills('help', Object.fromEntries(pages.map((draw, i) => [`help_0${i + 1}`, draw]))),
}
