import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onWays } from '../slotgame/math/kinds'
import { stacked, strips } from '../slotgame/math/spread'

/** The nests by their cells (reel x 10 + row + 1), row by row: everywhere but on the reel where the hen sits. */
export const NESTS = [1, 2, 3].flatMap((row) => [1, 2, 3, 4].map((reel) => reel * 10 + row))

/**
 * How many more chicks come by on the other reels, by the two reels whose chicks stay. Those on reels 2 and 3 win with
 * everything, those on the last one seldom; with these numbers every choice pays about the same in the end.
 */
const VISITORS = { 11: 11, 12: 7, 13: 10, 14: 12, 22: 11, 23: 10, 24: 12, 33: 12, 34: 13, 44: 14 }
const PAIRS = Object.keys(VISITORS)
const moduleOf = (pair: string): string => `FS${PAIRS.indexOf(pair) + 1}`

/** All but chicks and baskets stand in threes. */
const inThrees = (reels: Strips): Strips => stacked(reels, (symbol) => (symbol > 1 ? 3 : 1))

const freeStrips = (pair: string, visitors: number): Strips =>
  inThrees(
    strips({
      0: [0, 1, 2, 3, 4].map((reel) => (reel && !pair.includes(String(reel)) ? visitors : 0)),
      1: [0, 6, 6, 6, 0],
      2: 1,
      3: 2,
      4: 2,
      5: 3,
      6: 3,
      7: 4,
      8: 4,
      9: 4,
      10: 4,
      11: 4,
    }),
  )

export const rules: GameRules = {
  ...onWays(30),
  id: 'QVR-APP-00044',
  pays: [
    [],
    [],
    [0, 0, 30, 100, 300],
    [0, 0, 20, 50, 150],
    [0, 0, 20, 50, 150],
    [0, 0, 10, 30, 100],
    [0, 0, 10, 30, 100],
    ...Array<number[]>(5).fill([0, 0, 5, 10, 60]),
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: {
    BS: strips({
      0: [0, 3, 3, 3, 3],
      1: [0, 3, 3, 3, 0],
      2: 2,
      3: 3,
      4: 3,
      5: 4,
      6: 4,
      7: 5,
      8: 5,
      9: 5,
      10: 5,
      11: 6,
    }),
    ...Object.fromEntries(Object.entries(VISITORS).map(([pair, count]) => [moduleOf(pair), freeStrips(pair, count)])),
  },
  cap: 300,
  picks: [1, 2].map(() => ({ mode: 'cell', count: NESTS.length, values: NESTS.map((value) => ({ value })) })),
  moduleOf: (_spin, _award, picked) =>
    moduleOf(
      picked
        .map((nest) => Math.floor(nest / 10))
        .sort()
        .join(''),
    ),
}
