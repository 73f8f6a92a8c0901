import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_50 } from '../slotgame/math/pay_lines'
import { type Counts, strips } from '../slotgame/math/spread'

/** Wilds on each of the reels 2 to 5. */
const WILDS = 5
/** The modules of the free spins: each has one more on each of them than the one before. */
const FREE = Array.from({ length: 10 }, (_, i) => i + 1)

const reels = (wilds: number, scatters: readonly number[], counts: Counts): Strips =>
  strips({ 0: [0, wilds, wilds, wilds, wilds], 1: scatters, ...counts })

const BASE = { 2: 3, 3: 3, 4: 3, 5: 3, 6: 4, 7: 4, 8: 4, 9: 4, 10: 4, 11: 5 }
/** At the carnival dancers outnumber cards, and the drums call again in every eighth. */
const CARNIVAL = { 2: 5, 3: 5, 4: 4, 5: 4, 6: 3, 7: 3, 8: 3, 9: 3, 10: 3, 11: 4 }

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
  strips: {
    BS: reels(WILDS, [2, 2, 2], BASE),
    ...Object.fromEntries(FREE.map((k) => [`FS${k}`, reels(WILDS + k, [3, 2, 3], CARNIVAL)])),
  },
  cap: Infinity,
  moduleOf: (spin) => `FS${Math.min(spin, FREE.length)}`,
}
