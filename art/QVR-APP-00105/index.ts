import { type Recipes, still } from '../recipes/files'
import { logo } from '../recipes/logo'
import { numberFont } from '../recipes/number_font'
import { type Frames, sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStill } from '../recipes/symbol'
import { pages } from './help'
import { panda } from './kitchen'
import { blaze, cookAndSign, flambe, flames, flyingDishes, glowing, hotPlate } from './moving'
import { checkWords, retriggerMax, retriggerWords, spiceBadge, spiceBoard, spiceCard, startButton, tile } from './pages'
import { frame, kitchen, market, marketMoves, named, reels, ways } from './street'
import { LEVELS, symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

/** The file of a symbol: those of the menu are told by their course and their level. */
const nameOf = (id: number): string => {
  if (id < 2 || (id > 4 && id < 12)) return `symbol_${two(id)}`
  return id < 5 ? `symbol_0${id}_1` : `symbol_0${2 + (id % 3)}_${Math.floor(id / 3) - 2}`
}

/** Other animations with their numbers of frames. */
const CLIPS: Record<
  string,
  readonly [draw: (prefix: string, count: number) => Frames | Promise<Frames>, count: number]
> = {
  change01: [flambe, 51],
  change02: [hotPlate, 18],
  bg: [flames, 36],
}

export const pictures: Recipes = {
  ...Object.fromEntries(symbols.map((art, id) => [`pic/${nameOf(id)}.webp`, still(() => symbolStill(art, { theme }))])),
  ...Object.fromEntries(
    symbols.flatMap((art, id) =>
      id > 4 && id < 12
        ? []
        : [[`anm/${nameOf(id)}.sheet.json`, sheet(() => symbolFrames(`${nameOf(id)}_`, art, { theme, room: 10 }), 76)]],
    ),
  ),
  ...Object.fromEntries(
    Object.entries(CLIPS).map(([name, [draw, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(`${name}_`, count), 76),
    ]),
  ),
  'anm/anm_logo.skel.json': skeleton(async () =>
    named(logo(theme.name, theme, { width: 470, height: 120, size: 84 }), await panda(118)),
  ),
  'anm/anm_background.skel.json': skeleton(marketMoves),
  'anm/anm_trigger_a.skel.json': skeleton(cookAndSign),
  'anm/anm_trigger_b.skel.json': skeleton(glowing),
  'anm/anm_coin_a.skel.json': skeleton(flyingDishes),
  'anm/anm_coin_b.skel.json': skeleton(blaze),
  'pic/bs_bg.webp': still(market, 84),
  'pic/fs_bg.webp': still(kitchen, 84),
  'pic/reel_bg.webp': still(() => reels('#14806a', theme.deep), 84),
  'pic/fs_reel_bg.webp': still(() => reels('#7a1c1c', '#1c0408'), 84),
  'pic/reel_frame.webp': still(frame),
  'pic/gametype.webp': still(ways),
  'pic/ui_btn_volatile_bg.webp': still(spiceBoard),
  ...Object.fromEntries(
    LEVELS.flatMap(({ name }, level) => {
      // The button's name is spelled so.
      const card = `pic/ui_btn_${name === 'high' ? 'heigh' : name}`
      return [
        [`pic/level_${name}.webp`, still(() => spiceBadge(level))],
        [`${card}.webp`, still(() => spiceCard(level))],
        [`${card}_down.webp`, still(() => spiceCard(level, true))],
      ]
    }),
  ),
  'pic/tile.webp': still(tile),
  'pic/fs_checkwords.webp': still(checkWords),
  'pic/fs_retriggerwords.webp': still(retriggerWords),
  'pic/retrigger_max.webp': still(retriggerMax),
  'pic/wait_btn_up.webp': still(() => startButton('normal')),
  'pic/wait_btn_down.webp': still(() => startButton('pressed')),
  'num/fs_check_number.webp': still(() => numberFont({ cell: [39, 126], size: 108, weight: 0.7 })),
  ...Object.fromEntries(pages.map((draw, i) => [`help/help_${two(i + 1)}.webp`, still(draw, 80)])),
}
