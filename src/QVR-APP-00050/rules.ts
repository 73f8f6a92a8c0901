import type { GameRules } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...onLines(LINES_50, 50, 4),
  id: 'QVR-APP-00050',
  bets: [1, 2, 4, 6, 10, 20, 40],
  pays: [
    [],
    [],
    [0, 0, 10, 50, 1000],
    [0, 4, 10, 25, 100],
    [0, 3, 8, 24, 80],
    [0, 2, 6, 23, 60],
    [0, 1, 5, 20, 30],
    [0, 1, 5, 20, 30],
    [0, 0, 5, 10, 15],
    [0, 0, 4, 9, 14],
    [0, 0, 3, 8, 13],
    [0, 0, 2, 7, 12],
    [0, 0, 1, 6, 11],
  ],
  totalBetPays: [2],
  scatters: [{ symbol: 1, pays: [0, 0, 2], spins: [0, 0, 10] }],
  // The first reel has three times as many of all the others, so that the best symbol seldom begins a line.
  strips: {
    BS: strips({
      0: [0, 9, 9, 9, 9],
      1: [0, 4, 4, 4, 0],
      2: 1,
      3: [24, 8, 8, 8, 8],
      4: [21, 7, 7, 7, 7],
      5: [21, 7, 7, 7, 7],
      6: [18, 6, 6, 6, 6],
      7: [18, 6, 6, 6, 6],
      8: [18, 6, 6, 6, 6],
      9: [18, 6, 6, 6, 6],
      10: [18, 6, 6, 6, 6],
      11: [18, 6, 6, 6, 6],
      12: [18, 6, 6, 6, 6],
    }),
    // By night pictures stand on the first reel and cards on the second: fewer spins win than by day, but they win more.
    FS: strips({
      0: [0, 12, 30, 30, 2],
      1: [0, 3, 3, 3, 0],
      2: [1, 0, 1, 1, 0],
      3: [20, 0, 10, 10, 20],
      4: [20, 0, 10, 10, 20],
      5: [15, 0, 10, 10, 15],
      6: [8, 0, 5, 5, 8],
      7: [8, 0, 5, 5, 8],
      8: [1, 15, 1, 1, 2],
      9: [1, 15, 1, 1, 2],
      10: [1, 15, 1, 1, 2],
      11: [1, 15, 1, 1, 2],
      12: [1, 15, 1, 1, 2],
    }),
  },
  cap: 999,
}
