import type { GameRules, Strips } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { MIRRORED_25 } from '../slotgame/math/pay_lines'
import { strips } from '../slotgame/math/spread'

export const GUARD = 0
/** The reels on which whole rows of guards march. */
export const WATCH = [1, 3]

/** Guards come in long columns, so that they often fill a reel. */
const withColumns = (reels: Strips, guards: readonly number[]): Strips =>
  reels.map((strip, reel) => [...strip, ...Array<number>(guards[reel] ?? 0).fill(GUARD)])

const CARDS = { 6: 4, 7: 4, 8: 5, 9: 5, 10: 5 }

export const rules: GameRules = {
  ...onLines(MIRRORED_25),
  id: 'QVR-APP-00027',
  // Some pays are half a credit.
  bets: [2, 4, 8, 12, 20, 40, 80],
  pays: [
    [],
    [],
    [0, 7.5, 50, 250, 625],
    [0, 0, 25, 100, 250],
    [0, 0, 25, 100, 250],
    [0, 0, 15, 50, 150],
    [0, 0, 15, 50, 150],
    [0, 0, 7.5, 15, 125],
    [0, 0, 7.5, 15, 125],
    [0, 0, 5, 12.5, 100],
    [0, 0, 5, 12.5, 100],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 2, 5, 25], spins: [0, 0, 7, 15, 30] }],
  strips: {
    BS: strips({ 0: [0, 3, 4, 2, 0], 1: [1, 1, 1, 1, 2], 2: 2, 3: 3, 4: 3, 5: 4, ...CARDS }),
    FS: withColumns(
      strips({ 0: [0, 1, 3, 1, 0], 1: [1, 1, 1, 2, 2], 2: 2, 3: 3, 4: 3, 5: 4, ...CARDS }),
      [0, 24, 0, 24, 0],
    ),
    RS: strips({
      0: [0, 5, 3, 5, 0],
      2: [1, 0, 1, 0, 1],
      3: [1, 0, 1, 0, 1],
      4: [2, 0, 2, 0, 2],
      5: [2, 0, 2, 0, 2],
      6: [2, 0, 3, 0, 2],
      7: [3, 0, 3, 0, 3],
      8: [3, 0, 3, 0, 3],
      9: [3, 0, 3, 0, 3],
      10: [3, 0, 3, 0, 3],
    }),
  },
  counters: ['RS', 'FS'],
  cap: 100,
  // Between two reels full of guards the others turn once more.
  amend: ({ module, window, awards }) => {
    if (module === 'FS' && WATCH.every((reel) => window[reel]!.every((symbol) => symbol === GUARD)))
      awards.push({ module: 'RS', times: 1, first: true })
  },
}
