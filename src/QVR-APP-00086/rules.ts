import type { GameRules } from '../slotgame/math/game_rules'
import { onWays, PAYS_243, turnInto } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...onWays(50, 4),
  id: 'QVR-APP-00086',
  bets: [1, 2, 4, 6, 10, 20, 40],
  pays: PAYS_243,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: {
    BS: strips({
      0: [0, 1, 2, 1, 0],
      1: [0, 4, 3, 4, 0],
      2: [3, 4, 2, 2, 3],
      3: [8, 2, 5, 5, 1],
      4: [2, 8, 5, 1, 5],
      5: [9, 3, 6, 6, 2],
      6: [3, 9, 6, 2, 6],
      7: [4, 17, 14, 2, 14],
      8: [17, 4, 14, 2, 14],
      9: [4, 16, 9, 14, 3],
      10: [16, 4, 9, 14, 3],
      11: [14, 10, 4, 14, 3],
    }),
    FS: strips({
      0: [0, 1, 1, 1, 0],
      2: [1, 2, 2, 2, 1],
      3: [2, 2, 2, 2, 1],
      4: [1, 2, 2, 2, 2],
      5: [3, 3, 3, 3, 1],
      6: [2, 3, 3, 3, 2],
      7: [22, 10, 10, 11, 2],
      8: [22, 10, 10, 11, 2],
      9: [4, 14, 14, 14, 22],
      10: [4, 14, 14, 14, 22],
      11: [4, 14, 14, 14, 22],
    }),
  },
  modules: {
    FS: {
      change: turnInto([2, 3, 4, 5, 6]),
    },
  },
  cap: 250,
  // The cell that stays wild, by its reel and row.
  picks: [{ mode: 'cell', count: 9, values: [11, 21, 31, 12, 22, 32, 13, 23, 33].map((value) => ({ value })) }],
  moduleOf: () => 'FS',
}
