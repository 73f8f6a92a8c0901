import { singleCells } from '../slotgame/math/cells'
import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { strips } from '../slotgame/math/spread'

/** A mirror ball. */
const WILD = 0

/** Mirror balls and microphones stand only on the three reels in the middle. */
const reels = (wilds: readonly number[], microphones: number): Strips =>
  strips({
    0: wilds,
    1: [0, microphones, microphones, microphones, 0],
    2: [2, 2, 2, 2, 2],
    3: [3, 3, 3, 3, 3],
    4: [3, 3, 3, 3, 3],
    5: [4, 4, 4, 4, 4],
    6: [4, 4, 4, 4, 4],
    7: [5, 5, 5, 5, 5],
    8: [5, 5, 5, 5, 5],
    9: [6, 6, 6, 6, 6],
    10: [6, 6, 6, 6, 6],
    11: [6, 6, 6, 6, 6],
  })

export const rules: GameRules = {
  id: 'QVR-APP-00034',
  cols: 5,
  rows: 3,
  lineCount: 30,
  bets: [1, 2, 4, 8, 12, 20, 40, 80],
  wild: WILD,
  pays: [
    [],
    [],
    [0, 0, 50, 200, 1000],
    [0, 0, 25, 150, 400],
    [0, 0, 25, 150, 400],
    [0, 0, 20, 75, 200],
    [0, 0, 20, 75, 200],
    [0, 0, 10, 50, 150],
    [0, 0, 10, 50, 150],
    [0, 0, 5, 20, 100],
    [0, 0, 5, 20, 100],
    [0, 0, 5, 20, 100],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: { BS: reels([0, 1, 2, 2, 0], 3), FS: reels([0, 2, 2, 2, 0], 2) },
  modules: {
    FS: {
      // They are let down one by one, each with a second of its own.
      puts: [
        {
          symbol: WILD,
          places: singleCells([1, 2, 3, 4], 3),
          count: [
            { value: 0, weight: 50 },
            { value: 1, weight: 16 },
            { value: 2, weight: 16 },
            { value: 3, weight: 12 },
            { value: 4, weight: 6 },
          ],
        },
      ],
    },
  },
  cap: 300,
  picks: [],
}
