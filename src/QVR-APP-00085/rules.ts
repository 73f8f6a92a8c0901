import type { Chance, GameRules } from '../slotgame/math/game_rules'
import { onWays } from '../slotgame/math/kinds'
import { draw } from '../slotgame/math/pays'
import { mixed } from '../slotgame/math/spread'

/** How often the northern lights bring free games without a moon, in the base game and in the free game. */
const GIFT = { BS: 1 / 700, FS: 1 / 150 } as const
const GIFTS: readonly Chance[] = [
  { value: 5, weight: 6 },
  { value: 8, weight: 3 },
  { value: 10, weight: 1 },
]

export const rules: GameRules = {
  ...onWays(50),
  // It tells the multiplier that shines.
  tellsWays: false,
  id: 'QVR-APP-00085',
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
  strips: {
    BS: mixed(
      { 0: [0, 3, 3, 3, 0], 1: [1, 1, 2, 1, 1], 2: 4, 3: 4, 4: 4, 5: 4, 6: 4, 7: 3, 8: 3, 9: 3, 10: 3, 11: 3, 12: 3 },
      1,
    ),
    FS: mixed({ 0: [0, 4, 4, 4, 0], 1: 1, 2: 6, 3: 6, 4: 5, 5: 4, 6: 4, 7: 2, 8: 2, 9: 2, 10: 2, 11: 2, 12: 2 }, 5),
  },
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
  amend: ({ module, awards, fields }, random) => {
    if (random() >= GIFT[module as keyof typeof GIFT]) return
    const times = draw(GIFTS, random).value
    fields.randomBonusTimes = times
    awards.push({ module: 'FS', times })
  },
}
