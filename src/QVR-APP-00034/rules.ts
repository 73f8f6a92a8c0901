import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onWays, PAYS_243, wildsOver } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/** Mirror balls and microphones stand only on the three reels in the middle. */
const reels = (wilds: readonly number[], microphones: number): Strips =>
  strips({
    0: wilds,
    1: [0, microphones, microphones, microphones, 0],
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
  id: 'QVR-APP-00034',
  pays: PAYS_243,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: { BS: reels([0, 1, 2, 2, 0], 3), FS: reels([0, 2, 2, 2, 0], 2) },
  modules: {
    FS: {
      // They are let down one by one, each with a second of its own.
      puts: [wildsOver([50, 16, 16, 12, 6])],
    },
  },
  cap: 300,
}
