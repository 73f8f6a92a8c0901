import { wholeReels } from '../slotgame/math/cells'
import type { GameRules, PutRule, Strips } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { LINES_30 } from '../slotgame/math/pay_lines'
import { strips } from '../slotgame/math/spread'

export const BALL = 1

/** A level of the free game: so many balls in its free spins open the next one. */
export interface Level {
  goals: number
  next: string
}
export const LEVELS: Readonly<Record<string, Level>> = {
  FS1: { goals: 5, next: 'FS2' },
  FS2: { goals: 8, next: 'FS3' },
}
/** Free spins of the first level, and those of the others or of a retrigger. */
export const SPINS = { first: 10, more: 8 } as const

/** The reels that the goat may take, and how likely it takes none, one, two and so on. */
const goats = (...weights: readonly number[]): PutRule => ({
  symbol: 0,
  places: wholeReels([1, 2, 3, 4], 3),
  count: weights.map((weight, value) => ({ value, weight })),
})

/** The reels of a match, with so many balls on each that has any. */
const match = (balls: number): Strips =>
  strips({
    0: [0, 3, 3, 2, 2],
    1: [balls, 0, balls, 0, balls],
    2: 5,
    3: 5,
    4: 5,
    5: 5,
    6: 5,
    7: 5,
    8: 5,
    9: 4,
    10: 4,
    11: 4,
  })

export const rules: GameRules = {
  ...onLines(LINES_30),
  id: 'QVR-APP-00097',
  pays: [
    [],
    [],
    [0, 0, 25, 120, 600],
    [0, 0, 20, 100, 400],
    [0, 0, 20, 100, 300],
    [0, 0, 15, 80, 150],
    [0, 0, 15, 80, 150],
    [0, 0, 5, 40, 100],
    [0, 0, 5, 40, 100],
    [0, 0, 5, 25, 60],
    [0, 0, 5, 25, 60],
    [0, 0, 5, 25, 60],
  ],
  // One on each of the first, third and fifth reel, so that there are never more than three.
  scatters: [
    { symbol: BALL, pays: [0, 0, 1000], inSteps: true, spins: [0, 0, SPINS.first], again: [0, 0, SPINS.more] },
  ],
  strips: {
    BS: strips({
      0: [0, 4, 4, 2, 2],
      1: [3, 0, 3, 0, 3],
      2: 3,
      3: 3,
      4: 3,
      5: 4,
      6: 4,
      7: 5,
      8: 5,
      9: 5,
      10: 6,
      11: 6,
    }),
    FS1: match(3),
    FS2: match(5),
    FS3: match(2),
  },
  modules: {
    FS1: { puts: [goats(70, 24, 6)] },
    FS2: { puts: [goats(50, 37, 13)] },
    // In the final the goat always plays.
    FS3: { puts: [goats(0, 66, 25, 7, 2)] },
  },
  tellsTotals: true,
  cap: Infinity,
  amend: ({ module, window, notes, fields, awards }) => {
    const level = LEVELS[module]
    if (!level) return
    const before = notes[module] ?? 0
    const goals = before + window.flat().filter((symbol) => symbol === BALL).length
    notes[module] = fields.iconAccumulate = goals
    if (before < level.goals && goals >= level.goals) awards.push({ module: level.next, times: SPINS.more })
  },
}
