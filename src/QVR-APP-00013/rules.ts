import { type Chance, type GameRules, type ModuleRules, PAY, type Random, type Spin } from '../slotgame/math/game_rules'
import { onWays } from '../slotgame/math/kinds'
import { draw } from '../slotgame/math/pays'
import { strips } from '../slotgame/math/spread'

const TEAPOT = 6

const chances = (values: readonly number[], weights: readonly number[]): readonly Chance[] =>
  values.map((value, i) => ({ value, weight: weights[i]! }))

/**
 * What the lanterns hold: free spins, what a wild may multiply in them, and what teapots at both ends may pay. Fewer
 * nines on the reels make up for weaker wilds.
 */
const LANTERNS = [
  { spins: 25, wilds: chances([2, 3, 5], [270, 1190, 1340]), teapots: [670, 50, 80, 50, 1, 20], nines: 4 },
  { spins: 20, wilds: chances([3, 5, 8], [620, 890, 680]), teapots: [340, 130, 90, 90, 10, 1], nines: 5 },
  { spins: 15, wilds: chances([5, 8, 10], [2180, 2270, 2010]), teapots: [990, 170, 140, 180, 170, 10], nines: 5 },
  { spins: 13, wilds: chances([8, 10, 15], [1410, 1000, 280]), teapots: [290, 260, 100, 50, 1, 20], nines: 6 },
  { spins: 10, wilds: chances([10, 15, 30], [2010, 480, 310]), teapots: [260, 160, 140, 60, 10, 10], nines: 7 },
]
const MODULES = LANTERNS.map((_, i) => `FS${i + 1}`)

/** In the free game teapots on the first and the last reel pay a drawn number of total bets. */
function pourTea({ module, window, wins, stake }: Spin, random: Random): void {
  const lantern = LANTERNS[MODULES.indexOf(module)]
  const cells = [0, window.length - 1].map((reel) =>
    window[reel]!.flatMap((symbol, row) => (symbol === TEAPOT ? [reel * 10 + row + 1] : [])),
  )
  if (!lantern || cells.some((found) => !found.length)) return
  const { value } = draw(chances([2, 5, 10, 15, 20, 50], lantern.teapots), random)
  const credit = value * stake.total
  wins.push({ type: PAY.totalBet, line: 0, symbol: TEAPOT, cells: cells.flat(), credit, multiplier: 1 })
}

export const rules: GameRules = {
  ...onWays(30),
  // It tells the multiplier of its lanterns.
  tellsWays: false,
  id: 'QVR-APP-00013',
  pays: [
    [],
    [],
    [0, 0, 40, 80, 400],
    [0, 0, 30, 70, 300],
    [0, 0, 30, 70, 300],
    [0, 0, 20, 50, 250],
    [0, 0, 15, 35, 250],
    [0, 0, 10, 30, 200],
    [0, 0, 10, 20, 200],
    [0, 0, 10, 15, 100],
    [0, 0, 10, 15, 100],
    [0, 0, 5, 15, 100],
    [0, 0, 5, 10, 100],
  ],
  scatters: [{ symbol: 1, inSequence: true, pays: [0, 0, 5, 10, 50], spins: [0, 0, 1, 1, 1], opens: () => 'CB' }],
  strips: {
    BS: strips({
      0: [0, 3, 2, 2, 2],
      1: [3, 3, 3, 2, 2],
      2: 3,
      3: 3,
      4: 3,
      5: 4,
      6: 4,
      7: 4,
      8: 5,
      9: 5,
      10: 5,
      11: 5,
      12: 5,
    }),
    ...Object.fromEntries(
      LANTERNS.map(({ nines }, i) => [
        MODULES[i],
        strips({
          0: [0, 2, 2, 2, 2],
          1: [3, 3, 2, 1, 1],
          2: 3,
          3: 3,
          4: 3,
          5: 4,
          6: [3, 4, 4, 4, 3],
          7: 4,
          8: 5,
          9: 5,
          10: 5,
          11: 6,
          12: Array(5).fill(nines),
        }),
      ]),
    ),
  },
  modules: Object.fromEntries(
    LANTERNS.map(({ wilds }, i): [string, ModuleRules] => [
      MODULES[i]!,
      { multiplier: { values: wilds, ofWilds: true } },
    ]),
  ),
  cap: Infinity,
  picks: [
    {
      mode: 'multiplier',
      module: 'CB',
      count: LANTERNS.length,
      // What wilds multiply is drawn for every spin.
      values: LANTERNS.map(({ spins }) => ({ value: 1, spins })),
    },
  ],
  moduleOf: (_spin, award) => MODULES[LANTERNS.findIndex(({ spins }) => spins === award)]!,
  amend: pourTea,
}
