// No game has this yet.
import type { Point } from '../cut_line'

/** Rows and columns of the reel windows, by number. */
const WINDOWS: Readonly<Record<number, readonly [rows: number, columns: number]>> = { 2: [4, 5], 3: [3, 4] }

/** The shape of a reel window, and where its cells stand. An unknown number gives three rows of five. */
export class ReelPattern {
  readonly Row: number
  readonly Col: number

  constructor(kind = 1) {
    ;[this.Row, this.Col] = WINDOWS[kind] ?? [3, 5]
  }

  /** The centres of all cells, reel by reel from the top, given the upper-left corner, a cell's size and the gaps. */
  IconPos(corner: Point, width: number, height: number, gapX: number, gapY: number): Point[][] {
    return Array.from({ length: this.Col }, (_, column) =>
      Array.from({ length: this.Row }, (_, row) => ({
        x: corner.x + width / 2 + column * (width + gapX),
        y: corner.y - height / 2 - row * (height + gapY),
      })),
    )
  }
}
