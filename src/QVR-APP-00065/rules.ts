import type { GameRules } from '../slotgame/math/game_rules'
import { alongPath, worth } from '../slotgame/math/kinds'
import { strips } from '../slotgame/math/spread'

export const rules: GameRules = {
  ...alongPath(4, 3),
  id: 'QVR-APP-00065',
  path: {
    2: worth(0, 40000, 28000, 19000, 10000, 2000, 1000),
    3: worth(0, 0, 0, 0, 0, 0, 8820, 100, 500, 500, 60, 20),
    4: worth(0, 0, 0, 40000, 20000, 0, 16000, 10000, 10000, 3000, 800, 200),
  },
  scatters: [{ symbol: 1, pays: [0, 0, 3, 3], spins: [0, 0, 10, 20] }],
  strips: {
    BS: strips({ 0: [29, 28, 27, 27], 1: 2, 2: [18, 17, 17, 16], 3: [0, 0, 1, 1], 4: [0, 1, 1, 1] }),
    FS: strips({ 0: [16, 16, 15, 16], 1: 1, 2: [28, 27, 27, 27], 3: [0, 0, 1, 1], 4: 1 }),
  },
}
