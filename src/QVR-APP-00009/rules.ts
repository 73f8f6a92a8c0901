import type { GameRules } from '../slotgame/math/game_rules'
import { onWays, PAYS_BOTH_WAYS, turnInto } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...onWays(30),
  id: 'QVR-APP-00009',
  pays: PAYS_BOTH_WAYS,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 7], inSequence: true }],
  strips: {
    BS: strips({
      0: [0, 2, 3, 1, 1],
      1: [4, 4, 4, 0, 0],
      2: [3, 4, 4, 5, 6],
      3: [5, 4, 5, 4, 6],
      4: [3, 4, 6, 6, 3],
      5: [6, 4, 6, 6, 3],
      6: [6, 5, 6, 7, 2],
      7: [5, 5, 6, 7, 2],
      8: [1, 8, 5, 7, 3],
      9: [6, 8, 7, 7, 2],
      10: [8, 8, 6, 3, 7],
      11: [7, 8, 7, 3, 7],
    }),
    FS: strips({
      0: [0, 1, 1, 1, 0],
      1: [4, 5, 5, 0, 0],
      2: [5, 4, 4, 5, 4],
      3: 4,
      4: [2, 2, 4, 4, 5],
      5: [5, 5, 3, 4, 4],
      6: [5, 5, 3, 5, 4],
      7: [10, 8, 12, 9, 14],
      8: [7, 9, 12, 13, 13],
      9: [10, 11, 5, 13, 13],
      10: [10, 9, 18, 13, 13],
      11: [10, 15, 8, 13, 11],
    }),
  },
  modules: {
    FS: {
      bothWays: true,
      change: turnInto([2, 3, 4, 5, 6]),
    },
  },
  cap: 250,
}
