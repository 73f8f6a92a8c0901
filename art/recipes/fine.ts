import { type Pen, type Picture, paint } from './canvas'
import type { Frame } from './sheet'

/** Dots a design pixel: what turns, or is read, stays sharp on large and dense screens. */
const DOTS = 1.25

/** Like `paint`, with more dots; `shown` brings it back to its size. */
export const fine = (width: number, height: number, draw: (pen: Pen) => void): Picture =>
  paint(width * DOTS, height * DOTS, (pen) => {
    pen.scale(DOTS, DOTS)
    draw(pen)
  })

export const shown = (picture: Picture): Frame => ({ picture, zoom: 1 / DOTS })
