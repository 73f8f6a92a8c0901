import { type Recipes, still } from '../recipes/files'
import { reelGround } from '../recipes/frame'
import { numberFont } from '../recipes/number_font'
import { particles } from '../recipes/particles'
import { sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { pages } from './help'
import {
  checkWords,
  dancers,
  fireworks,
  lineSign,
  logoFrames,
  nextRound,
  notWinEnd,
  retriggerInfo,
  ribbon,
  startButton,
  triggerInfo,
} from './pages'
import { frame, lanternFrames, night, partyNight, plaza } from './plaza'
import { eruptFrames, litCell, reelFrames } from './reel'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Win animations: the symbol that moves, and its number of frames. */
const MOVING = {
  symbol_00: [0, 45],
  symbol_01: [1, 45],
  symbol_01_1: [11, 45],
  symbol_02: [2, 45],
  symbol_03: [3, 45],
  symbol_04: [4, 30],
  symbol_05: [5, 30],
} as const

export const pictures: Recipes = {
  ...Object.fromEntries(
    symbols.map((art, id) => [
      `pic/symbol_${id > 10 ? '01_1' : two(id)}.webp`,
      still(() => symbolStill(art, { theme })),
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(MOVING).map(([name, [id, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => symbolFrames(`${name}_`, symbols[id]!, { theme, count }), 74),
    ]),
  ),
  'anm/symbol_00_1x3.sheet.json': sheet(reelFrames, 76),
  'anm/erupt.sheet.json': sheet(eruptFrames, 74),
  'anm/logo.sheet.json': sheet(logoFrames, 84),
  'anm/lantern.sheet.json': sheet(lanternFrames, 80),
  'anm/grifol/grifol.skel.json': skeleton(dancers),
  'anm/firework/firework.skel.json': skeleton(fireworks),
  ...Object.fromEntries(
    Array.from({ length: 8 }, (_, i) => [
      `anm/particla/emit_${i + 1}.particles.json`,
      particles(() => ribbon(i), {
        count: 9,
        duration: -1,
        life: [5, 1.5],
        spreadX: 660,
        angle: [270, 25],
        speed: [120, 50],
        gravityY: -25,
        startSize: [22, 8],
        startSpin: [0, 180],
        endSpin: [300, 300],
      }),
    ]),
  ),

  'pic/bs_bg.webp': still(() => plaza(), 84),
  'pic/fs_bg.webp': still(() => plaza(true), 84),
  'pic/bs_reel_bg.webp': still(() => reelGround(theme)),
  'pic/fs_reel_bg.webp': still(() => reelGround(night)),
  ...Object.fromEntries([0, 1, 2].map((row) => [`pic/fs_reel_bg_0${row + 1}.webp`, still(() => litCell(row))])),
  'pic/bs_reel_frame.webp': still(frame),
  'pic/game.webp': still(lineSign),

  'pic/fs_bg_1.webp': still(partyNight, 82),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/retrigger_info.webp': still(retriggerInfo),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),
  'pic/check_words.webp': still(checkWords),
  'pic/not_win_end.webp': still(notWinEnd),
  'pic/extra_spins.webp': still(nextRound),
  'pic/extra_spins_num.webp': still(() => numberFont({ cell: [16, 46], marks: '.,:++', size: 40 })),
  'pic/check_win_number.webp': still(() => numberFont({ cell: [38, 114], size: 108, material: theme.letters })),

  ...Object.fromEntries(pages.map((page, i) => [`pic/help/help_${two(i + 1)}.webp`, still(page, 80)])),
}
