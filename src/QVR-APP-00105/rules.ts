import type { GameRules, ModuleRules, Strips } from '../slotgame/math/game_rules'
import { onWays, PAYS_243, turnInto } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

/**
 * Symbols that are another guest, another dish and another bite for each level of spice: mild, medium and hot. Mild wins
 * often and little, hot seldom and much.
 */
export const MENU: readonly (readonly [guest: number, dish: number, bite: number])[] = [
  [2, 3, 4],
  [12, 13, 14],
  [15, 16, 17],
]

/** Free games pay from both sides, and then the level's symbols, tea and cookies turn into one of them. */
const kitchen = (level: number): ModuleRules => {
  const [guest, dish, bite] = MENU[level]!
  return {
    bothWays: true,
    change: turnInto([guest, dish, bite, 5, 6]),
  }
}

/** Mild, medium and hot. */
const base: readonly Strips[] = [
  strips({
    0: [0, 2, 2, 1, 1],
    1: [5, 4, 4, 0, 0],
    2: [1, 1, 3, 3, 3],
    3: [1, 3, 5, 1, 1],
    4: [4, 5, 7, 9, 1],
    5: [12, 4, 4, 12, 5],
    6: [4, 4, 6, 1, 7],
    7: [4, 6, 9, 4, 4],
    8: [5, 3, 10, 9, 1],
    9: [4, 10, 1, 7, 1],
    10: [3, 8, 4, 2, 11],
    11: [11, 14, 9, 4, 9],
  }),
  strips({
    0: [0, 2, 2, 1, 1],
    1: [4, 4, 4, 0, 0],
    5: [8, 1, 5, 6, 9],
    6: [4, 5, 4, 8, 1],
    7: [4, 4, 7, 12, 3],
    8: [6, 10, 3, 12, 1],
    9: [5, 7, 10, 2, 4],
    10: [8, 13, 2, 1, 5],
    11: [6, 3, 6, 3, 5],
    12: [1, 9, 5, 2, 6],
    13: [6, 5, 6, 3, 5],
    14: [1, 1, 10, 3, 4],
  }),
  strips({
    0: [0, 2, 2, 1, 1],
    1: [3, 4, 4, 0, 0],
    5: [14, 1, 2, 1, 3],
    6: [7, 1, 1, 1, 1],
    7: [6, 1, 14, 1, 14],
    8: [1, 9, 1, 14, 2],
    9: [1, 10, 13, 1, 1],
    10: [14, 14, 1, 1, 1],
    11: [1, 6, 6, 14, 1],
    15: [1, 9, 5, 5, 12],
    16: [1, 6, 7, 11, 5],
    17: [3, 1, 8, 3, 3],
  }),
]

export const rules: GameRules = {
  ...onWays(30),
  id: 'QVR-APP-00105',
  pays: [
    ...PAYS_243,
    [0, 0, 100, 350, 1500],
    [0, 0, 50, 250, 700],
    [0, 0, 50, 250, 700],
    [0, 0, 150, 500, 2000],
    [0, 0, 75, 350, 1000],
    [0, 0, 75, 350, 1000],
  ],
  scatters: [
    {
      symbol: 1,
      pays: [0, 0, 2],
      spins: [0, 0, 7],
      inSequence: true,
      opens: ({ module, set }) => (module === 'BS' ? `FS${set + 1}` : module),
    },
  ],
  strips: {
    BS: base[0]!,
    FS1: strips({
      0: [0, 1, 1, 1, 0],
      1: [4, 5, 5, 0, 0],
      2: [4, 2, 1, 1, 1],
      3: [3, 1, 3, 1, 1],
      4: 1,
      5: [8, 7, 4, 1, 1],
      6: [1, 6, 6, 1, 1],
      7: [14, 19, 16, 19, 19],
      8: [2, 5, 13, 21, 22],
      9: [8, 6, 1, 1, 3],
      10: [13, 4, 19, 22, 22],
      11: [11, 18, 6, 14, 12],
    }),
    FS2: strips({
      0: [0, 1, 1, 1, 0],
      1: [4, 5, 5, 0, 0],
      5: [1, 1, 1, 2, 1],
      6: [6, 4, 1, 10, 1],
      7: [16, 22, 13, 22, 14],
      8: [1, 12, 16, 12, 18],
      9: [11, 1, 3, 10, 15],
      10: [12, 11, 22, 13, 10],
      11: [8, 7, 7, 6, 8],
      12: [2, 4, 1, 1, 1],
      13: [4, 1, 1, 3, 1],
      14: [4, 6, 5, 3, 14],
    }),
    FS3: strips({
      0: [0, 1, 1, 1, 0],
      1: [4, 5, 5, 0, 0],
      5: [1, 1, 1, 3, 1],
      6: [12, 2, 1, 3, 1],
      7: [6, 2, 19, 10, 1],
      8: [4, 3, 17, 11, 5],
      9: [12, 16, 2, 9, 21],
      10: [2, 18, 16, 14, 8],
      11: [13, 15, 9, 17, 22],
      15: [1, 6, 1, 3, 1],
      16: [13, 2, 3, 11, 22],
      17: [1, 4, 1, 1, 1],
    }),
  },
  sets: { BS: base },
  modules: { FS1: kitchen(0), FS2: kitchen(1), FS3: kitchen(2) },
  cap: 70,
}
