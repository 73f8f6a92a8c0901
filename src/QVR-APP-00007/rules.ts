import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { strips } from '../slotgame/math/spread'

/** The modules of the free spins: each has more wilds than the one before. */
const FREE = Array.from({ length: 10 }, (_, i) => i + 1)

/** @param wilds on each of the reels 2 to 5 */
const reels = (wilds: number, scatters: number): Strips =>
  strips({
    0: [0, wilds, wilds, wilds, wilds],
    1: [scatters, scatters, scatters, 0, 0],
    2: 3,
    3: 3,
    4: 3,
    5: 3,
    6: 4,
    7: 4,
    8: 4,
    9: 4,
    10: 4,
    11: 5,
  })

export const rules: GameRules = {
  ...onLines(LINES_50, 50, 4),
  id: 'QVR-APP-00007',
  bets: [1, 2, 4, 6, 10, 20, 40],
  pays: [
    [],
    [],
    [0, 5, 20, 150, 300],
    [0, 0, 15, 100, 250],
    [0, 0, 10, 75, 200],
    [0, 0, 10, 50, 150],
    [0, 0, 5, 50, 100],
    [0, 0, 3, 30, 50],
    [0, 0, 3, 30, 50],
    [0, 0, 3, 30, 50],
    [0, 0, 3, 20, 30],
    [0, 0, 3, 20, 30],
  ],
  scatters: [{ symbol: 1, inSequence: true, pays: [0, 0, 2], spins: [0, 0, 10] }],
  strips: { BS: reels(5, 2), ...Object.fromEntries(FREE.map((k) => [`FS${k}`, reels(10 + k, 1)])) },
  cap: Infinity,
  moduleOf: (spin) => `FS${Math.min(spin, FREE.length)}`,
}
