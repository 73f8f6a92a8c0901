import type { GameRules } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_25 } from '../slotgame/math/pay_lines'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...onLines(LINES_25),
  id: 'QVR-APP-00022',
  pays: [
    [],
    [],
    [0, 0, 50, 100, 500],
    [0, 0, 30, 60, 300],
    [0, 0, 25, 50, 250],
    [0, 0, 20, 40, 200],
    [0, 0, 15, 30, 150],
    [0, 0, 10, 20, 100],
    [0, 0, 10, 15, 75],
    [0, 0, 5, 10, 50],
    [0, 0, 5, 10, 50],
    [0, 0, 5, 10, 50],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2, 10, 50], spins: [0, 0, 10, 20, 40] }],
  strips: {
    BS: strips({
      0: [0, 4, 4, 4, 4],
      1: [1, 2, 2, 1, 1],
      2: 4,
      3: 3,
      4: 3,
      5: 3,
      6: 4,
      7: 4,
      8: 4,
      9: 4,
      10: 4,
      11: 6,
    }),
    FS: strips({
      0: [0, 6, 19, 19, 17],
      1: 1,
      2: [5, 1, 3, 3, 3],
      3: [5, 1, 3, 3, 3],
      4: [5, 1, 3, 3, 3],
      5: [8, 1, 4, 4, 4],
      6: [8, 1, 4, 4, 4],
      7: [8, 1, 4, 4, 4],
      8: [5, 9, 3, 3, 3],
      9: [3, 10, 3, 3, 3],
      10: [3, 10, 3, 3, 3],
      11: [3, 10, 3, 3, 3],
    }),
  },
  cap: 100,
}
