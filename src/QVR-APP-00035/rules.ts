import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onWays, wildsOver } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/** Compasses stand only on the first reel, the third and the last. */
const reels = (chests: readonly number[], compasses: number): Strips =>
  strips({
    0: chests,
    1: [compasses, 0, compasses, 0, compasses],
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
  })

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
  strips: { BS: reels([0, 3, 3, 2, 2], 3), FS: reels([0, 0, 0, 0, 0], 2) },
  modules: {
    FS: {
      // The captain opens up to five chests in a free spin.
      puts: [wildsOver([25, 22, 22, 18, 10, 3])],
    },
  },
  cap: 250,
}
