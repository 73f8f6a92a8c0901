import { reelOf } from '../slotgame/math/cells'
import type { GameRules, Random, Spin } from '../slotgame/math/game_rules'
import { onLines } from '../slotgame/math/kinds'
import { reelWins, scatterWins } from '../slotgame/math/pays'
import { strips } from '../slotgame/math/spread'
import { LINES } from './lines'
import { wildReels } from './wild_reels'

/** A volcano on a reel that wins grows until all of the reel is wild; what wins then may wake the next one. */
function erupt(spin: Spin, random: Random): void {
  const { window } = spin
  const grown = new Set<number>()
  for (;;) {
    const wins = [...scatterWins(rules, spin, random).wins, ...reelWins(rules, { window, spin, ofWilds: 1 })]
    const won = wins.flatMap(({ cells }) => cells.map(reelOf))
    const next = wildReels(window, rules.wild, won).filter((reel) => !grown.has(reel))
    if (!next.length) return
    for (const reel of next) {
      grown.add(reel)
      window[reel]!.fill(rules.wild)
    }
  }
}

export const rules: GameRules = {
  ...onLines(LINES, 50),
  id: 'QVR-APP-00104',
  pays: [
    [],
    [],
    [0, 2, 25, 50, 100],
    [0, 1, 10, 20, 30],
    [0, 1, 10, 20, 30],
    [0, 0, 5, 15, 25],
    [0, 0, 5, 15, 25],
    [0, 0, 2, 10, 15],
    [0, 0, 2, 10, 15],
    [0, 0, 1, 5, 10],
    [0, 0, 1, 5, 10],
  ],
  scatters: [{ symbol: 1, pays: [0, 0, 1, 10, 100], spins: [0, 0, 8, 16, 25] }],
  strips: {
    BS: strips({ 0: [0, 3, 4, 4, 3], 1: [1, 2, 1, 2, 1], 2: 4, 3: 4, 4: 4, 5: 4, 6: 4, 7: 4, 8: 4, 9: 4, 10: 4 }, 3),
    FS: strips({ 0: [0, 4, 4, 4, 4], 1: 1, 2: 4, 3: 4, 4: 4, 5: 4, 6: 4, 7: 4, 8: 4, 9: 4, 10: 4 }, 7),
  },
  modules: {
    FS: {
      multiplier: {
        values: [
          { value: 1, weight: 50 },
          { value: 2, weight: 5 },
          { value: 3, weight: 3 },
          { value: 5, weight: 16 },
          { value: 10, weight: 26 },
        ],
      },
    },
  },
  cap: 200,
  amend: erupt,
}
