import type { CellMap } from './widgets'

/** Ten digits of two cells each, then the marks in their order, each with its number of cells. */
function cells(marks: readonly (readonly [mark: string, width: number])[]): CellMap {
  const map: Record<string, number[]> = {}
  let next = 0
  for (const [mark, width] of [...[...'0123456789'].map((digit) => [digit, 2] as const), ...marks])
    map[mark] = Array.from({ length: width }, () => next++)
  return map
}

/** Numbers of the games, without and with a multiplication sign. */
export const DIGITS = cells([
  ['.', 1],
  [',', 1],
  ['/', 1],
  ['%', 1],
])
export const DIGITS_X = cells([
  ['X', 2],
  ['.', 1],
  [',', 1],
])
/** The cells of the fonts that all games share: their pictures are drawn by them, and cut. */
export const SHARED_CELLS = {
  help: { width: 7, height: 24 },
  bigWin: { width: 40, height: 134 },
  jackpot: { width: 42, height: 134 },
  winBy: { width: 5, height: 14 },
  prizes: { width: 9, height: 36 },
  prizeWon: { width: 38, height: 120 },
} as const

/** The marks of the two fonts below, which differ in their slash alone. */
const withSlash = (width: number) =>
  cells([
    ['.', 1],
    [',', 1],
    [':', 1],
    ['+', 2],
    ['/', width],
    ['%', 2],
    ['$', 2],
    ['x', 2],
    ['K', 2],
    ['M', 2],
    ['B', 2],
    ['T', 2],
  ])
/** Numbers of the lobby and the panels. */
export const PANEL_DIGITS = withSlash(2)
/** Numbers that panels and games share: prices, jackpot meters, symbols with a value. */
export const SHARED_DIGITS = withSlash(1)
/** Prizes, shortened where they are long. */
export const PRIZE_DIGITS = cells([
  ['.', 1],
  [',', 1],
  ['K', 2],
  ['M', 2],
  ['B', 2],
  ['T', 2],
])
