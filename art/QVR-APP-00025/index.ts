import type { Picture } from '../recipes/canvas'
import { type Recipes, still } from '../recipes/files'
import { type Frames, sheet } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { board, coins, payTable } from './board'
import { burning, dying, embers, flames, flaring, frames } from './fire'
import { forge, frame, furnaceFire, ground, inferno, LYING, UPRIGHT } from './forge'
import { pages } from './help'
import { breath, CELL, ember, type Moment, sevens, symbols } from './symbols'
import { theme } from './theme'

/** A symbol that moves. Each picture is shown for two frames. */
const moving =
  (id: number, draw: (moment: Moment) => Picture | Promise<Picture>) =>
  async (name: string, count: number): Promise<Frames> => {
    const pictures = await Promise.all(
      Array.from({ length: Math.ceil(count / 2) }, (_, i) => {
        const at = (2 * i) / count
        const figure = () => draw({ at, life: Math.sin(Math.PI * at) ** 0.8 })
        return symbolStill({ ...symbols[id]!, figure }, { theme, ...CELL })
      }),
    )
    return frames(name, count, (at) => ({ picture: pictures[Math.round((at * count) / 2)]!, stored: 0.9 }))
  }

/** Frame animations: who draws them, and their number of frames. */
const MOVING: Readonly<Record<string, readonly [(name: string, count: number) => Frames | Promise<Frames>, number]>> = {
  p1: [moving(1, sevens), 45],
  bonus: [moving(5, breath), 45],
  bg_fire_open: [flaring, 30],
  bg_fire_loop: [burning, 45],
  bg_fire_close: [dying, 20],
  furnace: [furnaceFire, 45],
  firebar_bg: [embers, 88],
  firebar_fs: [flames, 88],
}

const stills: Readonly<Record<string, () => Picture | Promise<Picture>>> = {
  bs_bg: () => forge(LYING),
  bs_bg_m: () => forge(UPRIGHT),
  fs_bg: () => inferno(LYING),
  fs_bg_m: () => inferno(UPRIGHT),
  bs_reel_frame: () => frame(false),
  fs_reel_frame: () => frame(true),
  bs_paytable_bg: () => board(false),
  fs_paytable_bg: () => board(true),
  reel_bg: ground,
  paytable: payTable,
  ...Object.fromEntries([1, 2, 3].map((count) => [`coins_${count}`, () => coins(count)])),
  ...Object.fromEntries(symbols.map((art, id) => [`symbol_0${id}`, () => symbolStill(art, { theme, ...CELL })])),
  symbol_09: ember,
  ...Object.fromEntries(pages.map((draw, i) => [`help/help_0${i + 1}`, draw])),
}

export const pictures: Recipes = {
  ...Object.fromEntries(
    Object.entries(MOVING).map(([name, [draw, count]]) => [
      `anm/${name}.sheet.json`,
      sheet(() => draw(name, count), 76),
    ]),
  ),
  ...Object.fromEntries(Object.entries(stills).map(([name, draw]) => [`pic/${name}.webp`, still(draw, 86)])),
}
