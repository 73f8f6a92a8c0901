import type { GameRules } from '../slotgame/math/game_rules'
import { onWays } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

const BONUS = 2
const P1 = 3

/** Free spins that can be picked, each with strips of its own: the fewer spins, the better the strips. */
const SPINS = [8, 9, 10, 11, 12, 13, 14, 15, 16, 20]
const WEIGHTS = [7, 10, 15, 15, 15, 15, 7, 7, 5, 4]

const free = strips({
  0: [0, 2, 2, 2, 1],
  1: [1, 1, 1, 1, 1],
  2: [4, 4, 4, 0, 0],
  3: [2, 2, 2, 2, 2],
  4: [3, 3, 3, 3, 3],
  5: [4, 4, 4, 4, 4],
  6: [4, 4, 4, 4, 4],
  7: [6, 6, 6, 6, 6],
  8: [6, 6, 6, 6, 6],
  9: [7, 7, 7, 7, 7],
  10: [7, 7, 7, 7, 7],
  11: [9, 9, 9, 9, 9],
  12: [8, 8, 8, 8, 8],
})

export const rules: GameRules = {
  ...onWays(25),
  id: 'QVR-APP-00005',
  pays: [
    [],
    [],
    [],
    [0, 0, 75, 500, 5000],
    [0, 0, 50, 200, 500],
    [0, 0, 25, 75, 250],
    [0, 0, 25, 75, 250],
    [0, 0, 15, 50, 150],
    [0, 0, 15, 50, 150],
    [0, 0, 10, 25, 125],
    [0, 0, 10, 25, 125],
    [0, 0, 5, 25, 100],
    [0, 0, 5, 25, 100],
  ],
  scatters: [
    { symbol: BONUS, inSequence: true, pays: [0, 0, 2, 2, 2], spins: [0, 0, 1, 1, 1] },
    { symbol: 1, pays: [0, 0, 2, 10, 50] },
  ],
  strips: {
    BS: strips({
      0: [0, 1, 2, 1, 1],
      1: 1,
      2: [4, 4, 4, 0, 0],
      3: 2,
      4: 3,
      5: 4,
      6: 4,
      7: 6,
      8: 6,
      9: 7,
      10: 7,
      11: 9,
      12: 9,
    }),
    ...Object.fromEntries(SPINS.map((_, i) => [`FS${i + 1}`, free])),
  },
  cap: 250,
  picks: [
    {
      mode: 'multiplier',
      count: 6,
      values: [
        { value: 2, weight: 2 },
        { value: 3, weight: 2 },
        { value: 4, weight: 2 },
        { value: 5, weight: 1 },
        { value: 6, weight: 1 },
      ],
    },
    { mode: 'spins', count: 6, values: SPINS.map((value, i) => ({ value, weight: WEIGHTS[i]! })) },
  ],
  moduleOf: (_spin, award) => `FS${Math.max(0, SPINS.indexOf(award)) + 1}`,
  plain: (symbol, count) => symbol === P1 && count === 5,
}
