import type { GameRules } from '../slotgame/math/game_rules'
import { onWays, wildsOver } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...onWays(30),
  id: 'QVR-APP-00035',
  pays: [
    [],
    [],
    [0, 0, 30, 100, 300],
    [0, 0, 20, 50, 150],
    [0, 0, 20, 50, 150],
    [0, 0, 12, 30, 120],
    [0, 0, 12, 30, 120],
    [0, 0, 10, 20, 100],
    [0, 0, 10, 20, 100],
    [0, 0, 5, 10, 60],
    [0, 0, 5, 10, 60],
    [0, 0, 5, 10, 60],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  // Compasses stand only on the first reel, the third and the last.
  strips: {
    BS: strips({
      0: [0, 3, 3, 2, 2],
      1: [3, 0, 3, 0, 3],
      2: 3,
      3: 3,
      4: 3,
      5: 4,
      6: 4,
      7: 4,
      8: 4,
      9: 5,
      10: 5,
      11: 5,
    }),
    FS: strips({
      1: [2, 0, 2, 0, 2],
      2: [6, 5, 5, 5, 5],
      3: [6, 5, 5, 5, 5],
      4: [6, 5, 5, 5, 5],
      5: 4,
      6: 4,
      7: [2, 4, 4, 4, 4],
      8: [2, 4, 4, 4, 4],
      9: [1, 4, 4, 4, 4],
      10: [1, 4, 4, 4, 4],
      11: [1, 4, 4, 4, 4],
    }),
  },
  modules: {
    FS: {
      // The captain opens up to five chests in a free spin.
      puts: [wildsOver([45, 15, 21, 14, 4, 1])],
    },
  },
  cap: 250,
}
