import { type Recipes, still } from '../recipes/files'
import { numberFont } from '../recipes/number_font'
import { type Frames, sheet } from '../recipes/sheet'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { shadow } from './company'
import { pages } from './help'
import {
  burningBeam,
  change,
  flame,
  lineOfLight,
  logo,
  logoShine,
  moreWays,
  searchlight,
  sparks,
  stretch,
  sunrise,
} from './moving'
import {
  checkWords,
  littlePlane,
  retriggerMax,
  retriggerWords,
  roundLight,
  startButton,
  tile,
  triggerWords,
} from './pages'
import { airfield, beam, evening, frame, highFrame, highReels, lid, lidPlane, reels, sign } from './stage'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** Animations with their numbers of frames. */
const CLIPS: Record<
  string,
  readonly [draw: (prefix: string, count: number) => Frames | Promise<Frames>, count: number]
> = {
  wild: [(prefix, count) => symbolFrames(prefix, symbols[0]!, { theme, count, room: 10 }), 46],
  bonus: [(prefix, count) => symbolFrames(prefix, symbols[1]!, { theme, count, room: 10 }), 46],
  logo: [logoShine, 31],
  change01: [change, 56],
  change02: [sunrise, 18],
  leftlight: [searchlight, 61],
  littlefire: [flame, 16],
  spark: [sparks, 16],
  rodfire_particular: [burningBeam, 35],
  fire_line: [lineOfLight, 15],
  ways_trans: [moreWays, 46],
  redline_one: [stretch(0), 36],
  redline_two: [stretch(1), 51],
  redline_three: [stretch(2), 61],
  redline_four: [stretch(3), 71],
  redline_five: [stretch(4), 82],
}

export const pictures: Recipes = {
  ...Object.fromEntries(
    symbols.flatMap((art, id) => [
      [`pic/symbol_${two(id)}.webp`, still(() => symbolStill(art, { theme }))],
      [`pic/symbol2_${two(id)}.webp`, still(() => symbolStill(art, { theme, height: 126 }))],
    ]),
  ),
  ...Object.fromEntries(
    Object.entries(CLIPS).map(([name, [draw, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(`${name}_`, count), 78),
    ]),
  ),
  'pic/bs_bg.webp': still(airfield, 84),
  'pic/fs_bg.webp': still(evening, 84),
  'pic/bs_reel_bg.webp': still(reels, 84),
  'pic/fs_reel_bg.webp': still(highReels, 84),
  'pic/bs_reel_frame.webp': still(frame),
  'pic/fs_reel_frame.webp': still(highFrame),
  'pic/logo.webp': still(logo),
  'pic/ways_243.webp': still(() => sign('243')),
  'pic/aircraft.webp': still(lidPlane),
  'pic/aircraft_background.webp': still(lid),
  'pic/aircraft_shadow.webp': still(shadow),
  'pic/rod.webp': still(beam),
  'pic/small_aircraft.webp': still(littlePlane),
  'pic/round_light.webp': still(roundLight),
  'pic/tile.webp': still(tile, 84),
  'pic/triggerwords.webp': still(triggerWords),
  'pic/retriggerwords.webp': still(retriggerWords),
  'pic/retrigger_max.webp': still(retriggerMax),
  'pic/checkwords.webp': still(checkWords),
  'pic/startbtn_00.webp': still(() => startButton('normal')),
  'pic/startbtn_01.webp': still(() => startButton('pressed')),
  'num/trigger_num.webp': still(() => numberFont({ cell: [50, 180], size: 150, weight: 0.7 })),
  ...Object.fromEntries(pages.map((draw, i) => [`help/help_${two(i + 1)}.webp`, still(draw)])),
}
