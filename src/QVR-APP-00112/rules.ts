import type { GameRules } from '../slotgame/math/game_rules'
import { alongPath, worth } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...alongPath(5, 4),
  id: 'QVR-APP-00112',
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
}
