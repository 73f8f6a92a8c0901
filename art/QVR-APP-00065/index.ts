import { files } from '../../src/QVR-APP-00065/resource'
import { gameArt } from '../recipes/game'
import { MARKS } from '../recipes/number_font'
import { pathPages } from '../recipes/path_help'
import { symbolFrames } from '../recipes/symbol'
import { alight, asleep, frame, ground } from './city'
import { type Burst, current, filled, fireworks, goldenGlow, switchedOn } from './lights'
import { backdrop, ball, banner, geckoAd, logoBoard, nameFace, nameShine, news, prizeFace, told } from './pages'
import { blueSign, CELL, closedSign, geckoSign, goldenSign, redSign } from './signs'
import { GAS, theme, WHITE_HOT } from './theme'
import { life, nightSigns, partySigns } from './walls'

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

const cell = { width: CELL[0], height: CELL[1] }
/** By symbol id. */
const symbols = [closedSign(0), geckoSign, blueSign, redSign, goldenSign, closedSign(1), closedSign(2), closedSign(3)]

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell,
  pictures: {
    bs_bg: asleep,
    reel_bg: ground,
    reel_frame: frame,
    banner_bg: banner,
    banner_01: () => news('3 GECKOS: 10 FREE GAMES'),
    banner_02: () => news('4 GECKOS: 20 FREE GAMES'),
    logo: logoBoard,
    logo_1: nameFace,
    logo_2: prizeFace,
    fs_bg: alight,
    trans_bg: backdrop,
    trans_neonad: geckoAd,
    trans_goldball: ball,
    ...told,
  },
  moving: {
    p3_begin: (name, count) =>
      symbolFrames(name, (moment) => goldenSign(moment, Math.min(1, moment.at * 1.5) ** 2), { ...cell, count }),
    p3_bg: goldenGlow,
    p3_loop: (name, count) => symbolFrames(name, (moment) => goldenSign(moment, 1), { ...cell, count }),
    logo_firework_l: (...of) => fireworks(...of, [320, 120], LEFT),
    logo_firework_r: (...of) => fireworks(...of, [400, 208], RIGHT),
    logo_shine: (_, count) => nameShine(count),
    '1dbg': (...of) => filled(...of, 'left', GAS.lime),
    '1dlight': switchedOn,
    lightrun1: (...of) => current(...of, 'below'),
    lightrun2: (...of) => current(...of, 'left'),
    neonbase: (...of) => filled(...of, 'below'),
    neonbaser: (...of) => filled(...of, 'left'),
  },
  skeletons: {
    bs_signs: async () => life(await nightSigns()),
    fs_signs: async () => life(await partySigns()),
  },
  fonts: {
    logo_number: { size: 46, weight: 0.6 },
    symbol_number: { size: 48, marks: MARKS.page, material: WHITE_HOT, face: 'paytone', weight: 0.5 },
    check_number: { size: 150, weight: 0.6 },
  },
  help: pathPages(files.help, {
    theme,
    symbols,
    cell,
    light: GAS.cyan,
    way: {
      title: 'How the current runs',
      text: 'From the middle of the first reel to the right, up and down: all signs that it reaches pay.',
      window: [
        [0, 2, 0],
        [0, 2, 3],
        [2, 0, 4],
        [0, 0, 2],
      ],
    },
    worth: { title: 'What signs pay', symbols: [2, 3, 4] },
  }),
})
