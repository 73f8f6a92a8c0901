import type { Chance, GameRules } from '../slotgame/math/game_rules'
import { strips } from '../slotgame/math/spread'

const VALUES = [5, 10, 25, 50, 100, 150, 250, 500, 1000, 2500, 5000, 50000]

/** What a ball is worth in bet steps, by how often it is. */
const worth = (...weights: number[]): readonly Chance[] =>
  VALUES.map((value, i) => ({ value, weight: weights[i] ?? 0 })).filter(({ weight }) => weight > 0)

export const rules: GameRules = {
  id: 'QVR-APP-00112',
  cols: 5,
  rows: 4,
  lineCount: 50,
  bets: [1, 2, 4, 8, 12, 20, 40, 80],
  wild: -1,
  pays: [],
  path: {
    2: worth(28500, 34500, 23500, 11500, 1500, 500),
    3: worth(0, 0, 0, 0, 6000, 3000),
    4: worth(0, 0, 0, 0, 0, 0, 8000, 1500, 400, 80, 18, 2),
  },
  // The last reel holds no seals: four of them are the most.
  scatters: [{ symbol: 1, pays: [0, 0, 3, 3], spins: [0, 0, 10, 20] }],
  strips: {
    BS: strips({ 0: [30, 29, 28, 28, 29], 1: [2, 2, 2, 2, 0], 2: [16, 16, 16, 15, 15], 3: 2, 4: [1, 1, 1, 1, 2] }),
    FS: strips({ 0: 24, 1: [1, 1, 1, 1, 0], 2: [22, 22, 22, 21, 21], 3: 3, 4: [1, 1, 1, 1, 2] }),
  },
  cap: 200,
  picks: [],
}
