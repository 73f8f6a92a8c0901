/*
 * Binds the forge's pictures, films and help pages to the names under which the game asks for
 * them, and hands them to `gameArt`. Pictures are given as functions, so none is drawn while the
 * list is built. `moving` makes a film of a symbol by drawing its figure at successive moments;
 * the symbol's colour, size and cell stay as they are at rest.
 */
import { files } from '../../src/QVR-APP-00025/resource'
import type { Picture } from '../recipes/canvas'
import { frames } from '../recipes/fire'
import { gameArt } from '../recipes/game'
import type { Frames } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { board, counter, payTable } from './board'
import { burning, dying, embers, flames, flaring } from './fire'
import { forge, frame, furnaceFire, ground, inferno, LYING, UPRIGHT } from './forge'
import { help } from './pages'
import { breath, CELL, ember, type Moment, sevens, symbols } from './symbols'
import { theme } from './theme'

/** A symbol that moves. Each picture is shown for two frames. */
const moving =
  (id: number, draw: (moment: Moment) => Picture | Promise<Picture>) =>
  async (prefix: string, count: number): Promise<Frames> => {
    const pictures = await Promise.all(
      Array.from({ length: Math.ceil(count / 2) }, (_, i) => {
        // Stops short of 1: 24 frames give 12 pictures, from 0 to 11/12, so a film that repeats
        // doesn't show its start twice.
        const at = (2 * i) / count
        // 0 at the start, 1 halfway, then back towards 0, so the symbol sets out from its rest and
        // returns to it.
        const figure = () => draw({ at, life: Math.sin(Math.PI * at) ** 0.8 })
        return symbolStill({ ...symbols[id]!, figure }, { theme, ...CELL })
      }),
    )
    return frames(prefix, count, (at) => ({ picture: pictures[Math.round((at * count) / 2)]!, stored: 0.9 }))
  }

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell: CELL,
  pictures: {
    symbol_09: ember,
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
    counter,
  },
  moving: {
    p1: moving(1, sevens),
    bonus: moving(5, breath),
    furnace: furnaceFire,
    firebar_bg: embers,
    firebar_fs: flames,
    bg_fire_open: flaring,
    bg_fire_loop: burning,
    bg_fire_close: dying,
  },
  help,
})
