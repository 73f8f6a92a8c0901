import type { GameRules } from '../slotgame/math/game_rules'
import { onWays, PAYS_BOTH_WAYS, turnInto } from '../slotgame/math/kinds'
import { stacked, strips } from '../slotgame/math/spread'

/** What Purl knits: one pattern turns all of them into the same. */
const KNITWEAR = [2, 3, 4, 5, 6] as const

/** From this symbol on. */
const CARDS = 7

export const rules: GameRules = {
  ...onWays(30),
  id: 'QVR-APP-00110',
  pays: PAYS_BOTH_WAYS,
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 7], inSequence: true }],
  strips: {
    BS: strips({
      0: [0, 2, 2, 2, 1],
      1: [5, 5, 5, 0, 0],
      2: 3,
      3: 4,
      4: 5,
      5: 5,
      6: 5,
      7: 6,
      8: 7,
      9: 7,
      10: 7,
      11: 7,
    }),
    // Cards lie in pairs.
    FS: stacked(
      strips({
        0: [0, 1, 1, 1, 0],
        1: [4, 4, 4, 0, 0],
        2: 3,
        3: 3,
        4: 3,
        5: 3,
        6: 3,
        7: 6,
        8: 6,
        9: 6,
        10: 6,
        11: 5,
      }),
      (symbol) => (symbol < CARDS ? 1 : 2),
    ),
  },
  modules: { FS: { bothWays: true, change: turnInto(KNITWEAR) } },
  cap: 70,
}
