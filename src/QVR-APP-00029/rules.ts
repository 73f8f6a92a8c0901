import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onWays, PAYS_243, wildsOver } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/** Flowers stand only on the three reels in the middle. */
const reels = (wilds: readonly number[], flowers: number): Strips =>
  strips({
    0: wilds,
    1: [0, flowers, flowers, flowers, 0],
    2: 2,
    3: 3,
    4: 3,
    5: 4,
    6: 4,
    7: 5,
    8: 5,
    9: 6,
    10: 6,
    11: 6,
  })

export const rules: GameRules = {
  ...onWays(30),
  id: 'QVR-APP-00029',
  pays: PAYS_243,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: { BS: reels([0, 2, 2, 1, 1], 3), FS: reels([0, 0, 0, 0, 0], 2) },
  modules: {
    FS: {
      // Honey drips onto every second free spin.
      puts: [wildsOver([50, 10, 18, 14, 8])],
    },
  },
  cap: 300,
}
