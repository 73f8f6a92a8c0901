import type { GameRules, Hidden, PickRule, Random, Spin, Strips } from '../slotgame/math/game_rules'
import { goldenWilds } from '../slotgame/math/golden_wilds'
import { onLines } from '../slotgame/math/kinds'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { draw } from '../slotgame/math/pays'
import { type Counts, stacked, strips } from '../slotgame/math/spread'

/** The four animals of a tower, the wild of the base game, and the fog that hides a symbol. */
export const [TOWER, WILD, FOG] = [0, 1, 14]
/** What only players see: the wild that is golden, and the four animals from the top. */
export const GOLDEN_WILD = 15
export const PARTS = [16, 17, 18, 19]

/** Free games by bell. The fewer there are, the more towers stand on their reels. */
export const SPINS = [25, 15, 10, 6]
export const MODULES = ['FS1', 'FS2', 'FS3', 'FS4']
/** The bell that hides its number and its reels. */
export const MYSTERY = SPINS.length

/**
 * What the mystery bell may hold, by the index that tells it: the number of games of one bell, and the reels of another.
 * 10 is left out: it would read like a bell with ten games.
 */
const spinsOf = (index: number) => SPINS[index % 4]!
const reelsOf = (index: number) => MODULES[(index + Math.floor(index / 4)) % 4]!
const MYSTERIES: readonly Hidden[] = (
  [
    [4, 8],
    [5, 10],
    [6, 9],
    [7, 8],
    [8, 6],
    [9, 5],
    [11, 13],
    [12, 3],
    [13, 15],
    [14, 16],
    [15, 15],
  ] as const
).map(([value, weight]) => ({ value, weight, spins: spinsOf(value) }))

const bells: PickRule = {
  mode: 'spins',
  count: SPINS.length,
  values: SPINS.map((value) => ({ value })),
  or: { mode: 'game', from: MYSTERY, count: 1, values: MYSTERIES },
}

const golden = goldenWilds({ wild: WILD, golden: 0.22, opens: 0.04, modules: ['BS'] })

/** Symbols stand in stacks, so that many lines win together. */
const inStacks = (table: Counts, heights: Readonly<Record<number, number>>): Strips =>
  stacked(strips(table), (symbol) => heights[symbol] ?? 1)

const HEIGHTS = {
  [TOWER]: 4,
  [WILD]: 3,
  [FOG]: 6,
  3: 4,
  4: 4,
  5: 3,
  6: 3,
  7: 3,
  8: 3,
  9: 3,
  10: 2,
  11: 2,
  12: 2,
  13: 2,
}

/** What the fog hides is the same everywhere. */
function lift({ window, fields }: Spin, random: Random): void {
  const { value } = draw(
    [3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13].map((value) => ({ value, weight: value < 8 ? 4 : 3 })),
    random,
  )
  fields.mystery = { toSymbol: value, toWildReel: 0 }
  for (const column of window) for (const [row, symbol] of column.entries()) if (symbol === FOG) column[row] = value
}

/** Of a tower that shows at all, the rest climbs into the window. */
function climb({ window }: Spin): void {
  for (const column of window) if (column.includes(TOWER)) column.fill(WILD)
}

/** One stack of every symbol that pays. */
const EACH = { 3: 1, 4: 1, 5: 1, 6: 1, 7: 1, 8: 1, 9: 1, 10: 1, 11: 1, 12: 1, 13: 1 }

const freeReels = (towers: number, fog: number): Strips =>
  inStacks({ ...EACH, [TOWER]: [0, towers, towers, towers, 0], 2: 1, [FOG]: fog }, HEIGHTS)

export const rules: GameRules = {
  ...onLines(LINES_50, 34, 4),
  id: 'QVR-APP-00080',
  wild: WILD,
  pays: [
    [],
    [],
    [],
    [0, 0, 8, 10, 15],
    [0, 0, 4, 5, 6],
    [0, 0, 4, 5, 6],
    [0, 0, 3, 4, 6],
    [0, 0, 3, 4, 5],
    [0, 0, 2, 3, 4],
    [0, 0, 1, 2, 4],
    [0, 0, 1, 2, 4],
    [0, 0, 1, 2, 4],
    [0, 0, 1, 2, 4],
    [0, 0, 1, 2, 4],
  ],
  scatters: [{ symbol: 2, pays: [0, 0, 2, 2, 2], spins: [0, 0, 1, 1, 1] }],
  strips: {
    BS: inStacks({ ...EACH, [WILD]: [0, 2, 1, 2, 0], 2: [2, 1, 2, 1, 1], [FOG]: 3 }, HEIGHTS),
    FS1: freeReels(1, 5),
    FS2: freeReels(3, 6),
    FS3: freeReels(5, 7),
    FS4: freeReels(12, 12),
  },
  cap: 200,
  picks: [bells, ...golden.picks],
  moduleOf: (_spin, award, [picked = 0]) => (picked === award ? MODULES[SPINS.indexOf(award)]! : reelsOf(picked)),
  amend: (spin, random) => {
    lift(spin, random)
    golden.amend(spin, random)
    if (spin.module !== 'BS') climb(spin)
  },
}
