import type { GameRules, ModuleRules } from '../slotgame/math/game_rules'
import { onWays, PAYS_243, turnInto } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/** The free spins that are played before the reels get a fourth row. */
const LOW_SPINS = 5

const free: ModuleRules = {
  bothWays: true,
  change: turnInto([2, 3, 4, 5, 6]),
}
const freeStrips = strips({
  0: [0, 1, 1, 1, 0],
  1: [4, 5, 5, 0, 0],
  2: [2, 4, 1, 4, 3],
  3: [4, 1, 4, 4, 3],
  4: [2, 2, 4, 4, 5],
  5: [5, 5, 3, 4, 4],
  6: [5, 5, 3, 5, 4],
  7: [10, 8, 12, 9, 14],
  8: [7, 9, 12, 13, 13],
  9: [11, 12, 6, 14, 14],
  10: [11, 10, 18, 14, 14],
  11: [11, 15, 9, 14, 12],
})

export const rules: GameRules = {
  ...onWays(50),
  id: 'QVR-APP-00102',
  bets: [1, 2, 4, 6, 10, 20, 40],
  pays: PAYS_243,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10], again: [0, 0, 5], inSequence: true }],
  strips: {
    BS: strips({
      0: [0, 3, 2, 2, 1],
      1: [3, 4, 4, 0, 0],
      2: 4,
      3: [4, 4, 5, 4, 4],
      4: [4, 4, 5, 5, 4],
      5: [5, 4, 5, 5, 4],
      6: [5, 5, 5, 5, 4],
      7: [5, 6, 6, 6, 4],
      8: [4, 7, 6, 6, 4],
      9: [6, 7, 8, 7, 4],
      10: [6, 8, 8, 5, 5],
      11: [6, 9, 9, 6, 4],
    }),
    FS1: freeStrips,
    FS2: freeStrips,
  },
  modules: { FS1: free, FS2: { ...free, rows: 4 } },
  moduleOf: (spin) => (spin <= LOW_SPINS ? 'FS1' : 'FS2'),
  cap: 999,
}
