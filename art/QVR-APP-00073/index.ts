import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { particles } from '../recipes/particles'
import { type Frames, sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { pages } from './help'
import {
  bigWild,
  bigWildAppears,
  danceOf,
  grandFinale,
  outlineLoops,
  outlineOpens,
  thirds,
  wideWildAppears,
  wildAppears,
  wildWins,
} from './moving'
import { checkWords, logo, notWinEnd, startButton, triggerInfo } from './pages'
import { candyland, candyReels, curtain, dancers, frame, parlour, parlourReels, snowflake, sugar, ways } from './stage'
import { reels, symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Symbols that dance when they win, by their ids. */
const MOVING = { 1: 'bonus', 2: 'p1_1x1', 3: 'p2', 4: 'p3', 5: 'p4', 6: 'p5' }

/** Animations of the free game by their files. */
const SHOWS: Record<string, () => Frames | Promise<Frames>> = {
  p1_1x3_w: () => danceOf('ballerina', 'p1_1x3_w_'),
  p1_1x3_m: () => danceOf('prince', 'p1_1x3_m_'),
  showwild1x1: wildAppears,
  showwild1x3: wideWildAppears,
  showwildbig: bigWildAppears,
  wild3x5: grandFinale,
  outline_open: outlineOpens,
  outline_loop: outlineLoops,
}

export const pictures: Recipes = {
  'anm/symbol_all.sheet.json': sheet(
    async () =>
      Object.fromEntries(
        await Promise.all(
          symbols.map(async (art, id) => [`symbol_${two(id)}`, await symbolStill(art, { theme: reels })]),
        ),
      ),
    88,
  ),
  'anm/dancers.sheet.json': sheet(
    async () =>
      Object.fromEntries(
        [...(await thirds('ballerina')), ...(await thirds('prince'))].map((third, i) => [`symbol_${12 + i}`, third]),
      ),
    88,
  ),
  'anm/wild5.sheet.json': sheet(wildWins, 76),
  ...Object.fromEntries(
    Object.entries(MOVING).map(([id, name]) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[Number(id)]!, { theme: reels, room: 20 }), 74),
    ]),
  ),
  ...Object.fromEntries(Object.entries(SHOWS).map(([name, draw]) => [`anm/${name}.sheet.json`, sheet(draw, 76)])),
  'anm/company.skel.json': skeleton(dancers),
  'anm/snow.particles.json': particles(snowflake, {
    count: 70,
    duration: -1,
    life: [11, 2],
    spreadX: 660,
    spreadY: 8,
    angle: [-90, 12],
    speed: [62, 22],
    startSize: [11, 6],
    startColor: [1, 1, 1, 0.85],
  }),
  'anm/sugar.particles.json': particles(sugar, {
    count: 46,
    duration: -1,
    life: [3, 1.5],
    spreadX: 640,
    spreadY: 300,
    angle: [-90, 30],
    speed: [22, 12],
    startSize: [6, 4],
    endSize: [26, 12],
    startSpin: [0, 90],
    endSpin: [120, 90],
    endColor: [1, 1, 1, 0],
    glow: true,
  }),

  'pic/bs_theme.webp': still(parlour, 84),
  'pic/fs_theme.webp': still(candyland, 84),
  'pic/bs_bg_1.webp': still(parlourReels, 84),
  'pic/fs_bg_1.webp': still(candyReels, 84),
  'pic/reel_frame.webp': still(frame),
  'pic/logo.webp': still(logo),
  'pic/gametype.webp': still(ways),
  'pic/sym_0_2.webp': still(bigWild, 84),

  'pic/curtain.webp': still(curtain, 82),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/check_words.webp': still(checkWords),
  'pic/bonus_complete.webp': still(notWinEnd),
  'pic/ts_button_up.webp': still(() => startButton('normal')),
  'pic/ts_button_down.webp': still(() => startButton('pressed')),
  'num/check_number.webp': still(() =>
    numberFont({ cell: [57, 244], marks: MARKS.amount, material: theme.letters, size: 134 }),
  ),

  ...Object.fromEntries(pages.map((page, i) => [`pic/help/help_${two(i + 1)}.webp`, still(page, 80)])),
}
