import type { GameRules, ModuleRules } from '../slotgame/math/game_rules'
import { onWays, PAYS_243, turnInto } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/** The free spins that are played before the reels get a fourth row. */
const LOW_SPINS = 5

const free: ModuleRules = {
  bothWays: true,
  change: turnInto([2, 3, 4, 5, 6]),
}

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
      2: [7, 4, 5, 4, 4],
      3: [3, 4, 6, 11, 11],
      4: [2, 1, 6, 1, 1],
      5: [8, 5, 2, 8, 1],
      6: [7, 4, 5, 7, 2],
      7: [6, 10, 8, 1, 3],
      8: [2, 7, 6, 6, 6],
      9: [3, 5, 5, 12, 3],
      10: [6, 9, 8, 2, 4],
      11: [5, 9, 10, 1, 6],
    }),
    // Few wins, and large ones: each has its turn before the next spin.
    FS1: strips({
      0: [0, 1, 1, 1, 0],
      1: [4, 5, 5, 0, 0],
      2: [14, 2, 1, 15, 4],
      3: [10, 2, 1, 14, 5],
      4: [3, 1, 1, 13, 1],
      5: [6, 2, 1, 7, 2],
      6: [8, 6, 1, 9, 2],
      7: [1, 14, 11, 1, 21],
      8: [1, 1, 21, 1, 8],
      9: [4, 18, 1, 2, 18],
      10: [1, 3, 21, 1, 3],
      11: [20, 22, 13, 22, 22],
    }),
    FS2: strips({
      0: [0, 1, 1, 1, 0],
      1: [4, 5, 5, 0, 0],
      2: [2, 4, 1, 4, 2],
      3: [3, 2, 2, 1, 8],
      4: [1, 2, 4, 2, 2],
      5: [4, 4, 1, 1, 4],
      6: [6, 1, 1, 8, 8],
      7: [2, 10, 8, 20, 1],
      8: [1, 3, 22, 1, 16],
      9: [22, 22, 7, 21, 22],
      10: [5, 1, 19, 5, 1],
      11: [22, 22, 7, 22, 22],
    }),
  },
  modules: { FS1: free, FS2: { ...free, rows: 4 } },
  tellsEach: true,
  moduleOf: (spin) => (spin <= LOW_SPINS ? 'FS1' : 'FS2'),
  cap: 999,
}
