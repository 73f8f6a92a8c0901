import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_20 } from '../slotgame/math/pay_lines'
import { stacked, strips } from '../slotgame/math/spread'

/** Where the free games go that are won in each module: always into the next round, of which there are four. */
const NEXT_ROUND: Readonly<Record<string, string>> = { BS: 'FS1', FS1: 'FS2', FS2: 'FS3', FS3: 'FS4' }

/** Two reels hold three firecrackers when those on the second come in pairs, and many other spins none. */
const inPairs = (free: Strips): Strips => stacked(free, (symbol, reel) => (symbol === 1 && reel === 1 ? 2 : 1))

export const rules: GameRules = {
  ...onLines(LINES_20, 25),
  id: 'QVR-APP-00016',
  pays: [
    [],
    [],
    [0, 0, 50, 250, 1250],
    [0, 0, 25, 150, 500],
    [0, 0, 20, 120, 300],
    [0, 0, 20, 50, 150],
    [0, 0, 10, 40, 100],
    [0, 0, 10, 30, 100],
    [0, 0, 5, 25, 100],
    [0, 0, 5, 25, 100],
    [0, 0, 5, 20, 50],
  ],
  // There are never more than three.
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 15], opens: ({ module }) => NEXT_ROUND[module] }],
  // Each round has one more reel that is wild from top to bottom. Every third leads into the next, but few into the last.
  strips: {
    BS: strips({
      0: [0, 3, 3, 4, 3],
      1: [3, 3, 3, 0, 0],
      2: [3, 3, 3, 4, 4],
      3: 4,
      4: 4,
      5: 4,
      6: 4,
      7: 4,
      8: 5,
      9: 5,
      10: [5, 5, 6, 5, 5],
    }),
    FS1: inPairs(
      strips({
        0: [0, 2, 3, 2, 9],
        1: [0, 3, 3, 0, 0],
        2: [3, 3, 3, 3, 0],
        3: [4, 4, 4, 4, 0],
        4: [4, 4, 4, 4, 0],
        5: [4, 4, 4, 4, 0],
        6: [4, 4, 4, 4, 0],
        7: [4, 4, 4, 4, 0],
        8: [5, 5, 5, 5, 0],
        9: [5, 5, 5, 5, 0],
        10: [5, 5, 5, 5, 0],
      }),
    ),
    FS2: inPairs(
      strips({
        0: [0, 1, 1, 9, 9],
        1: [0, 3, 2, 0, 0],
        2: [1, 1, 1, 0, 0],
        3: [1, 1, 1, 0, 0],
        4: [2, 2, 2, 0, 0],
        5: [3, 3, 3, 0, 0],
        6: [5, 5, 5, 0, 0],
        7: [5, 5, 5, 0, 0],
        8: [6, 6, 6, 0, 0],
        9: [6, 6, 6, 0, 0],
        10: [10, 10, 10, 0, 0],
      }),
    ),
    // The two reels that still turn have little in common, or every line would win.
    FS3: inPairs(
      strips({
        0: [0, 0, 9, 9, 9],
        1: [1, 1, 0, 0, 0],
        2: [0, 2, 0, 0, 0],
        3: [2, 0, 0, 0, 0],
        4: [0, 5, 0, 0, 0],
        5: [4, 1, 0, 0, 0],
        6: [1, 8, 0, 0, 0],
        7: [8, 1, 0, 0, 0],
        8: [1, 8, 0, 0, 0],
        9: [8, 1, 0, 0, 0],
        10: [8, 5, 0, 0, 0],
      }),
    ),
    FS4: strips({
      0: [0, 9, 9, 9, 9],
      5: [1, 0, 0, 0, 0],
      6: [3, 0, 0, 0, 0],
      7: [3, 0, 0, 0, 0],
      8: [4, 0, 0, 0, 0],
      9: [4, 0, 0, 0, 0],
      10: [14, 0, 0, 0, 0],
    }),
  },
  cap: Infinity,
}
