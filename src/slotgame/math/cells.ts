/** A cell as the protocol numbers it: reels from 0, rows from 0 at the top. */
export const code = (reel: number, row: number): number => reel * 10 + row + 1
export const reelOf = (cell: number): number => Math.floor(cell / 10)
export const rowOf = (cell: number): number => (cell % 10) - 1

/** The protocol lists twenty cells: row by row for values and locks, reel by reel for symbols. */
export const byRow = (cell: number): number => rowOf(cell) * 5 + reelOf(cell)
export const byReel = (cell: number): number => reelOf(cell) * 4 + rowOf(cell)
/** What stands there for a cell without any. */
export const NONE = 255

/** All cells of reels, one place each. */
export const singleCells = (reels: readonly number[], rows: number): number[][] =>
  wholeReels(reels, rows).flatMap((cells) => cells.map((cell) => [cell]))

/** Each reel as one place. */
export const wholeReels = (reels: readonly number[], rows: number): number[][] =>
  reels.map((reel) => Array.from({ length: rows }, (_, row) => code(reel, row)))
