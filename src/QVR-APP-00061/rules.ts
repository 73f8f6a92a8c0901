import { wholeReels } from '../slotgame/math/cells'
import type { GameRules, PutRule } from '../slotgame/math/game_rules'
import { onWays, PAYS_243 } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/** The bus stops on one reel in every spin. Reels that are named more often see it more often. */
const busStops = (...reels: readonly number[]): PutRule => ({
  symbol: 0,
  places: wholeReels(reels, 3),
  count: [{ value: 1, weight: 1 }],
})

export const rules: GameRules = {
  ...onWays(100),
  id: 'QVR-APP-00061',
  pays: PAYS_243,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: {
    BS: strips({
      0: [0, 0, 1, 1, 0],
      1: [0, 4, 4, 4, 0],
      2: [2, 1, 2, 2, 2],
      3: [2, 2, 2, 3, 3],
      4: [3, 2, 3, 3, 4],
      5: [2, 8, 3, 5, 6],
      6: [8, 2, 6, 4, 5],
      7: [2, 12, 3, 6, 6],
      8: [12, 2, 6, 6, 6],
      9: [3, 13, 4, 7, 7],
      10: [13, 3, 7, 7, 7],
      11: [10, 3, 8, 7, 7],
    }),
    FS: strips({
      0: [0, 2, 2, 2, 0],
      1: [0, 3, 3, 3, 0],
      2: 7,
      3: 6,
      4: 6,
      5: 6,
      6: 6,
      7: 3,
      8: 3,
      9: 3,
      10: 3,
      11: 3,
    }),
  },
  modules: {
    BS: { puts: [busStops(0, 1, 2, 3, 3, 4, 4, 4, 4)] },
    FS: { puts: [busStops(0, 0, 1, 1, 2, 2, 3, 4)] },
  },
  cap: 999,
}
