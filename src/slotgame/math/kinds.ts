import { singleCells } from './cells'
import type { Chance, ChangeRule, GameRules, PutRule } from './game_rules'
import type { PayLine } from './pay_lines'
import { strips } from './spread'

/** What games have in common that pay on ways over five reels. The stake is so many times the bet step. */
export const onWays = (lineCount: number, rows = 3) =>
  ({
    cols: 5,
    rows,
    lineCount,
    bets: [1, 2, 4, 8, 12, 20, 40, 80],
    wild: 0,
    picks: [],
    tellsWays: true,
  }) satisfies Partial<GameRules>

/** The same with pay lines. */
export const onLines = (lines: readonly PayLine[], lineCount = lines.length, rows = 3) =>
  ({ ...onWays(lineCount, rows), lines: lines.map(({ path }) => path) }) satisfies Partial<GameRules>

/** What games have in common whose symbols carry values and pay along a path. */
export const alongPath = (cols: number, rows: number) =>
  ({ ...onWays(50, rows), cols, wild: -1, pays: [], cap: 200 }) satisfies Partial<GameRules>

const WORTH = [5, 10, 25, 50, 100, 150, 250, 500, 1000, 2500, 5000, 50000]
/** What such a symbol is worth in bet steps: how often each of these values comes. */
export const worth = (...weights: readonly number[]): readonly Chance[] =>
  WORTH.map((value, i) => ({ value, weight: weights[i] ?? 0 })).filter(({ weight }) => weight > 0)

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

/** The same where free games pay from both sides: the finest pictures are worth less. */
export const PAYS_BOTH_WAYS: GameRules['pays'] = [
  [],
  [],
  [0, 0, 50, 150, 400],
  [0, 0, 25, 100, 250],
  [0, 0, 25, 100, 250],
  ...PAYS_243.slice(5),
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

const PICTURES_AND_CARDS = { 2: 2, 3: 3, 4: 3, 5: 4, 6: 4, 7: 5, 8: 5, 9: 6, 10: 6, 11: 6 }

/**
 * 243 ways with scatters on the three reels in the middle. In the ten free games that they open, wilds come over the
 * turning reels.
 * @param wilds on the strips of each reel, and how likely each number of them comes over the reels of a free spin
 */
export function middleScatters(
  id: string,
  wilds: Readonly<Record<'base' | 'free' | 'over', readonly number[]>>,
): GameRules {
  const reels = (own: readonly number[], scatters: number) =>
    strips({ 0: own, 1: [0, scatters, scatters, scatters, 0], ...PICTURES_AND_CARDS })
  return {
    ...onWays(30),
    id,
    pays: PAYS_243,
    scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
    strips: { BS: reels(wilds.base, 3), FS: reels(wilds.free, 2) },
    modules: { FS: { puts: [wildsOver(wilds.over)] } },
    cap: 300,
  }
}
