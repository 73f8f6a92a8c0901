import type { Chance, GameRules } from '../slotgame/math/game_rules'
import { strips } from '../slotgame/math/spread'

const VALUES = [10, 25, 50, 100, 150, 250, 500, 1000, 2500, 5000, 50000]

/** What a sign is worth in bet steps, by how often it is. */
const worth = (...weights: number[]): readonly Chance[] =>
  VALUES.map((value, i) => ({ value, weight: weights[i] ?? 0 })).filter(({ weight }) => weight > 0)

export const rules: GameRules = {
  id: 'QVR-APP-00065',
  cols: 4,
  rows: 3,
  lineCount: 50,
  bets: [1, 2, 4, 8, 12, 20, 40, 80],
  wild: -1,
  pays: [],
  path: {
    2: worth(40000, 28000, 19000, 10000, 2000, 1000),
    3: worth(0, 0, 0, 0, 0, 8820, 100, 500, 500, 60, 20),
    4: worth(0, 0, 40000, 20000, 0, 16000, 10000, 10000, 3000, 800, 200),
  },
  scatters: [{ symbol: 1, pays: [0, 0, 3, 3], spins: [0, 0, 10, 20] }],
  strips: {
    BS: strips({ 0: [29, 28, 27, 27], 1: 2, 2: [18, 17, 17, 16], 3: [0, 0, 1, 1], 4: [0, 1, 1, 1] }),
    FS: strips({ 0: [16, 16, 15, 16], 1: 1, 2: [28, 27, 27, 27], 3: [0, 0, 1, 1], 4: 1 }),
  },
  cap: 200,
  picks: [],
}
