import { FRAMES } from '../../src/QVR-APP-00065/resource'
import type { Picture } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { type Frames, sequence, sheet } from '../recipes/sheet'
import { alight, frame, ground, night } from './city'
import { pages } from './help'
import { current, filled, fireworks, switchedOn } from './lights'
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
import { GAS } from './theme'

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

/** The sheet of each animation. */
const sheets: Record<keyof typeof FRAMES, (name: string, count: number) => Frames | Promise<Frames>> = {
  bonus: (name, count) => moving(name, count, geckoSign),
  p1: (name, count) => moving(name, count, blueSign),
  p2: (name, count) => moving(name, count, redSign),
  p3_begin: (name, count) =>
    moving(name, count, ({ at, life }) => goldenSign({ at, life }, Math.min(1, at * 1.5) ** 2)),
  p3_loop: (name, count) => moving(name, count, (moment) => goldenSign(moment, 1)),
  logo_firework_l: (name, count) =>
    fireworks(
      name,
      count,
      [320, 120],
      [
        [170, 52, 0, 52, GAS.pink],
        [222, 44, 0.24, 44, GAS.cyan],
        [140, 64, 0.48, 46, GAS.lime],
      ],
    ),
  logo_firework_r: (name, count) =>
    fireworks(
      name,
      count,
      [400, 208],
      [
        [196, 54, 0.1, 52, GAS.amber],
        [254, 60, 0.32, 50, GAS.violet],
        [168, 46, 0.5, 42, GAS.pink],
      ],
    ),
  logo_shine: (_name, count) => nameShine(count),
  '1dbg': (name, count) => filled(name, count, 'left', GAS.lime),
  '1dlight': switchedOn,
  lightrun1: (name, count) => current(name, count, 'below'),
  lightrun2: (name, count) => current(name, count, 'left'),
  neonbase: (name, count) => filled(name, count, 'below'),
  neonbaser: (name, count) => filled(name, count, 'left'),
}

const stills = (folder: string, draw: Readonly<Record<string, () => Picture | Promise<Picture>>>): Recipes =>
  Object.fromEntries(Object.entries(draw).map(([name, one]) => [`${folder}/${name}.webp`, still(one, 86)]))

export const pictures: Recipes = {
  ...Object.fromEntries(
    Object.entries(sheets).map(([name, draw]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(name, FRAMES[name as keyof typeof FRAMES]), 76),
    ]),
  ),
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
    symbol_number: () => numberFont({ cell: [23, 66], size: 56, marks: MARKS.page, weight: 0.6 }),
    p3_bg: async () =>
      Object.values(filled('', 2, 'left', GAS.amber)).map((one) => ('picture' in one ? one.picture : one))[1]!,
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
    fs_bg: alight,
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
