import { singleCells } from './cells'
import type { ChangeRule, GameRules, PutRule } from './game_rules'
import type { PayLine } from './pay_lines'

/** What games have in common that pay on ways over five reels. The stake is so many times the bet step. */
export const onWays = (lineCount: number, rows = 3) =>
  ({ cols: 5, rows, lineCount, bets: [1, 2, 4, 8, 12, 20, 40, 80], wild: 0, picks: [] }) satisfies Partial<GameRules>

/** The same with pay lines. */
export const onLines = (lines: readonly PayLine[], lineCount = lines.length, rows = 3) =>
  ({ ...onWays(lineCount, rows), lines: lines.map(({ path }) => path) }) satisfies Partial<GameRules>

/** What most games with 243 ways pay: wild, scatter, five pictures and five cards. */
export const PAYS_243: GameRules['pays'] = [
  [],
  [],
  [0, 0, 50, 200, 1000],
  [0, 0, 25, 150, 400],
  [0, 0, 25, 150, 400],
  [0, 0, 20, 75, 200],
  [0, 0, 20, 75, 200],
  [0, 0, 10, 50, 150],
  [0, 0, 10, 50, 150],
  [0, 0, 5, 20, 100],
  [0, 0, 5, 20, 100],
  [0, 0, 5, 20, 100],
]

/** Wilds come over the last four reels: how likely each number of them is, from none on. */
export const wildsOver = (weights: readonly number[]): PutRule => ({
  symbol: 0,
  places: singleCells([1, 2, 3, 4], 3),
  count: weights.map((weight, value) => ({ value, weight })),
})

/** Five symbols turn into one of them, mostly into one of the last two. */
export const turnInto = (symbols: readonly number[]): ChangeRule => ({
  symbols,
  to: symbols.map((value, i) => ({ value, weight: i < 3 ? 100 : 350 })),
})
