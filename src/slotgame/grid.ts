export interface GridSettings {
  cols: number
  rows: number
  /** Size of a cell and the gaps between reels and between rows. */
  cell: readonly [width: number, height: number]
  gap: readonly [x: number, y: number]
  /** The middle of the reel window. */
  centre: readonly [x: number, y: number]
  /** So many rows above the window are still closed. They grow dark with it. */
  closed?: number
}

/**
 * Where the cells of the reel window stand. Cells are counted reel by reel, each from the top, which is the order of
 * every window and win map; row -1 and row `rows` are the hidden cells above and below the window.
 */
export class Grid {
  readonly cols: number
  readonly rows: number
  readonly cellWidth: number
  readonly cellHeight: number
  /** From one reel, and one row, to the next. */
  readonly stepX: number
  readonly stepY: number
  readonly centre: { x: number; y: number }
  readonly closed: number

  constructor({ cols, rows, cell, gap, centre, closed = 0 }: GridSettings) {
    this.cols = cols
    this.rows = rows
    ;[this.cellWidth, this.cellHeight] = cell
    this.stepX = cell[0] + gap[0]
    this.stepY = cell[1] + gap[1]
    this.centre = { x: centre[0], y: centre[1] }
    this.closed = closed
  }

  get cells(): number {
    return this.cols * this.rows
  }
  get width(): number {
    return this.cols * this.stepX - (this.stepX - this.cellWidth)
  }
  get height(): number {
    return this.rows * this.stepY - (this.stepY - this.cellHeight)
  }

  cellCentre(reel: number, row: number): { x: number; y: number } {
    return {
      x: this.centre.x + (reel - (this.cols - 1) / 2) * this.stepX,
      y: this.centre.y - (row - (this.rows - 1) / 2) * this.stepY,
    }
  }

  /** The centre of a cell by its number in the window. */
  centreOf(cell: number): { x: number; y: number } {
    return this.cellCentre(this.reelOf(cell), cell % this.rows)
  }

  reelOf(cell: number): number {
    return Math.floor(cell / this.rows)
  }
  /** The cells of a reel, from the top. */
  cellsOf(reel: number): number[] {
    return Array.from({ length: this.rows }, (_, row) => reel * this.rows + row)
  }

  /** The cell that a position code of the server names (reel x 10 + row + 1), or nothing outside the window. */
  fromCode(code: number): number | undefined {
    const reel = Math.floor(code / 10)
    const row = (code % 10) - 1
    return reel >= 0 && reel < this.cols && row >= 0 && row < this.rows ? reel * this.rows + row : undefined
  }
}
