import type { GameRules, Spin, Strips } from '../slotgame/math/game_rules'
import { onWays } from '../slotgame/math/kinds'
import { type Counts, strips } from '../slotgame/math/spread'

/** Totem masks of the wave and of the flame. */
const WAVE = 1
const FLAME = 2
/** A flame below a wave: both stand as one pole. */
const POLE = 14
const PAYS = [0, 0, 2, 5, 25]
const SPINS = [0, 0, 8, 8, 8]

/** Three masks of both kinds open the free games of both. */
function opens({ window }: Spin): string {
  const [waves, flames] = [WAVE, FLAME].map((mask) => window.flat().filter((symbol) => symbol === mask).length >= 3)
  return waves && flames ? 'FS3' : waves ? 'FS1' : 'FS2'
}

const totems = (table: Counts): Strips =>
  strips(table, 3).map((strip) => strip.flatMap((symbol) => (symbol === POLE ? [WAVE, FLAME] : symbol)))

export const rules: GameRules = {
  ...onWays(50, 4),
  id: 'QVR-APP-00078',
  pays: [
    [],
    [],
    [],
    [0, 50, 100, 250, 300],
    [0, 25, 80, 100, 200],
    [0, 25, 80, 100, 200],
    [0, 20, 40, 80, 150],
    [0, 20, 40, 80, 150],
    [0, 0, 20, 60, 120],
    [0, 0, 20, 60, 120],
    [0, 0, 10, 50, 100],
    [0, 0, 10, 50, 100],
    [0, 0, 10, 40, 100],
    [0, 5, 10, 40, 100],
  ],
  scatters: [WAVE, FLAME].map((symbol) => ({ symbol, pays: PAYS, spins: SPINS, opens })),
  strips: {
    BS: totems({
      0: [0, 1, 2, 2, 2],
      1: 1,
      2: 1,
      3: [1, 2, 3, 4, 4],
      4: [6, 2, 4, 5, 5],
      5: [2, 6, 4, 5, 5],
      6: [8, 2, 5, 6, 6],
      7: [2, 8, 5, 6, 6],
      8: [14, 2, 8, 9, 9],
      9: [2, 13, 8, 9, 9],
      10: [15, 2, 9, 9, 9],
      11: [2, 14, 9, 9, 9],
      12: [14, 4, 9, 9, 9],
      13: [3, 9, 11, 10, 10],
      [POLE]: [1, 0, 1, 0, 1],
    }),
    // The wave washes wilds in.
    FS1: totems({
      0: [0, 7, 12, 12, 12],
      1: [2, 1, 2, 1, 2],
      2: [2, 1, 2, 1, 2],
      3: [1, 2, 4, 5, 5],
      4: [9, 2, 8, 8, 8],
      5: [2, 9, 8, 8, 8],
      6: [11, 2, 8, 8, 8],
      7: [2, 11, 8, 8, 8],
      8: [14, 0, 8, 9, 9],
      9: [0, 14, 8, 9, 9],
      10: [15, 0, 6, 6, 6],
      11: [0, 15, 6, 6, 6],
      12: [15, 0, 6, 6, 6],
      13: [0, 15, 6, 6, 6],
    }),
    // The flame burns the low cards.
    FS2: totems({
      0: [0, 2, 2, 2, 2],
      1: [2, 1, 2, 1, 2],
      2: [2, 1, 2, 1, 2],
      3: [4, 7, 9, 9, 9],
      4: [14, 3, 12, 11, 10],
      5: [3, 14, 11, 11, 10],
      6: [13, 1, 7, 7, 8],
      7: [1, 13, 7, 7, 8],
      8: [13, 0, 2, 4, 5],
      9: [0, 13, 2, 4, 5],
    }),
    // Both at once
    FS3: totems({
      0: [0, 6, 6, 6, 6],
      3: [3, 6, 7, 7, 7],
      4: [9, 5, 7, 7, 7],
      5: [5, 9, 7, 7, 7],
      6: [10, 5, 8, 8, 8],
      7: [5, 10, 8, 8, 8],
      8: [13, 3, 8, 9, 9],
      9: [3, 13, 8, 9, 9],
      [POLE]: [2, 1, 2, 1, 2],
    }),
  },
  cap: 200,
}
