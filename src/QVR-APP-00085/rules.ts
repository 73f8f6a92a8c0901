import type { Chance, GameRules, Strips } from '../slotgame/math/game_rules'
import { draw } from '../slotgame/math/pays'
import { strips } from '../slotgame/math/spread'

/** How often the northern lights bring free games without a moon, in the base game and in the free game. */
const GIFT = { BS: 1 / 700, FS: 1 / 150 } as const
const GIFTS: readonly Chance[] = [
  { value: 5, weight: 6 },
  { value: 8, weight: 3 },
  { value: 10, weight: 1 },
]

/** The wolf runs on the reels in the middle. */
const reels = (wolves: readonly number[]): Strips =>
  strips({
    0: wolves,
    1: [1, 1, 1, 1, 1],
    2: [2, 2, 2, 2, 2],
    3: [3, 3, 3, 3, 3],
    4: [3, 3, 3, 3, 3],
    5: [4, 4, 4, 4, 4],
    6: [4, 4, 4, 4, 4],
    7: [5, 5, 5, 5, 5],
    8: [5, 5, 5, 5, 5],
    9: [5, 5, 5, 5, 5],
    10: [5, 5, 5, 5, 5],
    11: [5, 5, 5, 5, 5],
    12: [5, 5, 5, 5, 5],
  })

export const rules: GameRules = {
  id: 'QVR-APP-00085',
  cols: 5,
  rows: 3,
  lineCount: 50,
  bets: [1, 2, 4, 8, 12, 20, 40, 80],
  wild: 0,
  pays: [
    [],
    [],
    [0, 5, 50, 150, 300],
    [0, 0, 20, 50, 150],
    [0, 0, 20, 50, 150],
    [0, 0, 15, 30, 100],
    [0, 0, 15, 30, 100],
    [0, 0, 10, 20, 50],
    [0, 0, 10, 20, 50],
    [0, 0, 5, 15, 50],
    [0, 0, 5, 15, 50],
    [0, 0, 5, 10, 25],
    [0, 2, 5, 10, 25],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 1, 5, 10], spins: [0, 0, 10, 20, 30] }],
  strips: { BS: reels([0, 2, 2, 2, 0]), FS: reels([0, 3, 3, 3, 0]) },
  modules: {
    FS: {
      trails: [
        { values: [1, 2, 3, 5, 8], weight: 12 },
        { values: [1, 2, 3, 5, 10], weight: 6 },
        { values: [1, 3, 5, 10, 20], weight: 2 },
      ],
    },
  },
  cascades: true,
  cap: 200,
  picks: [],
  amend: ({ module, awards, fields }, random) => {
    if (random() >= GIFT[module as keyof typeof GIFT]) return
    const times = draw(GIFTS, random).value
    fields.randomBonusTimes = times
    awards.push({ module: 'FS', times })
  },
}
