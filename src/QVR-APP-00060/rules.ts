import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_25 } from '../slotgame/math/pay_lines'
import { strips } from '../slotgame/math/spread'

/** In the tables below, so many above a symbol's own number stands for three of it in a row. */
const STACK = 100

const stacked = (table: Parameters<typeof strips>[0]): Strips =>
  strips(table).map((strip) => strip.flatMap((one) => (one < STACK ? one : Array<number>(3).fill(one - STACK))))

/** What one to five reels full of the same picture pay. */
export const CARD_PAYS = [25, 125, 750, 3000, 12500] as const
/** What every crystal ball pays, wherever it stands. */
export const BALL_PAYS = 5

export const rules: GameRules = {
  ...onLines(LINES_25),
  id: 'QVR-APP-00060',
  pays: [
    [],
    [],
    [0, 0, 10, 25, 750],
    [0, 0, 8, 24, 80],
    [0, 0, 6, 23, 60],
    [0, 0, 5, 20, 30],
    [0, 0, 5, 20, 30],
    [0, 0, 2, 4, 10],
    [0, 0, 2, 4, 10],
    [0, 0, 1, 2, 5],
    [0, 0, 1, 2, 5],
    [0, 0, 1, 2, 5],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  cellPays: { 0: BALL_PAYS },
  stackPays: Object.fromEntries([2, 3, 4, 5, 6].map((picture) => [picture, CARD_PAYS])),
  strips: {
    BS: stacked({
      0: [0, 4, 4, 4, 0],
      1: [0, 4, 4, 4, 0],
      2: 3,
      3: [5, 4, 4, 4, 4],
      4: 5,
      5: 6,
      6: 6,
      7: [5, 4, 4, 4, 5],
      8: [5, 4, 4, 4, 5],
      9: [3, 3, 3, 3, 4],
      10: 3,
      11: [3, 4, 4, 4, 3],
      102: [1, 0, 1, 0, 1],
      103: [0, 1, 0, 1, 0],
      104: [1, 0, 1, 0, 1],
      105: [1, 1, 0, 1, 0],
      106: [0, 1, 1, 1, 1],
    }),
    FS: stacked({
      0: [0, 1, 1, 1, 0],
      1: [0, 2, 2, 2, 0],
      2: 2,
      3: [3, 1, 3, 1, 3],
      4: [1, 3, 1, 3, 1],
      5: 2,
      6: 1,
      7: [6, 0, 6, 0, 6],
      8: [0, 6, 0, 6, 0],
      9: [6, 0, 6, 0, 6],
      10: [0, 6, 0, 6, 0],
      11: 2,
      102: [0, 1, 0, 1, 0],
      103: [1, 0, 1, 0, 1],
      106: [5, 6, 6, 6, 5],
    }),
  },
  cap: 999,
}
