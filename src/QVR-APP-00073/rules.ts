import { code, singleCells } from '../slotgame/math/cells'
import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onWays } from '../slotgame/math/kinds'
import { stacked, strips } from '../slotgame/math/spread'

/** Peppermint. */
const WILD = 0
/** The two dancers. In the free game they fill the first and the last reel from top to bottom. */
const DANCERS = 2

/** Dancers of the outer reels stand on three cells. */
const tall = (reels: Strips): Strips =>
  stacked(reels, (symbol, reel) => (symbol === DANCERS && (reel === 0 || reel === 4) ? 3 : 1))

/** The stage between the dancers: its middle row, and the cells above and below. */
const middle = [1, 2, 3].map((reel) => code(reel, 1))
const others = singleCells([1, 2, 3], 3).filter(([cell]) => !middle.includes(cell!))

export const rules: GameRules = {
  ...onWays(50),
  id: 'QVR-APP-00073',
  pays: [
    [],
    [],
    [0, 0, 25, 80, 300],
    [0, 0, 15, 60, 250],
    [0, 0, 15, 60, 250],
    [0, 0, 10, 40, 150],
    [0, 0, 10, 20, 100],
    [0, 0, 5, 15, 60],
    [0, 0, 5, 15, 60],
    [0, 0, 3, 10, 50],
    [0, 0, 3, 10, 50],
    [0, 0, 3, 10, 50],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: {
    // Ballet shoes hang on every other reel, one in a window at most.
    BS: strips({
      0: [0, 6, 6, 5, 0],
      1: [4, 0, 4, 0, 4],
      2: 6,
      3: [6, 6, 5, 5, 5],
      4: 5,
      5: 5,
      6: 6,
      7: 6,
      8: 6,
      9: 6,
      10: 6,
      11: 6,
    }),
    FS: tall(strips({ 2: 3, 3: 3, 4: 3, 5: 3, 6: 3, 7: 4, 8: 4, 9: 4, 10: 5, 11: 5 })),
  },
  modules: {
    FS: {
      puts: [
        {
          symbol: WILD,
          places: [middle],
          count: [
            { value: 0, weight: 88 },
            { value: 1, weight: 12 },
          ],
        },
        {
          symbol: WILD,
          places: others,
          count: [
            { value: 0, weight: 64 },
            { value: 1, weight: 12 },
            { value: 2, weight: 10 },
            { value: 3, weight: 6 },
            { value: 4, weight: 3 },
            { value: 6, weight: 5 },
          ],
        },
      ],
    },
  },
  cap: 10,
}
