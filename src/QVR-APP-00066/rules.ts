import { byRow, code } from '../slotgame/math/cells'
import type { Chance, GameRules, Random, Spin } from '../slotgame/math/game_rules'
import { goldenWilds } from '../slotgame/math/golden_wilds'
import { onLines } from '../slotgame/math/kinds'
import { LINES_10 } from '../slotgame/math/pay_lines'
import { draw } from '../slotgame/math/pays'
import { strips } from '../slotgame/math/spread'

export const [WILD, RUBY, SAFE] = [0, 1, 6]

/** What rubies are worth in bet steps: dear ones, the usual, and cheap ones. All in a window come from one table. */
const WORTH = [200, 50, 30, 25, 20, 10, 5]
const table = (...weights: number[]): readonly Chance[] => WORTH.map((value, i) => ({ value, weight: weights[i]! }))
export const DEAR = table(10, 20, 20, 50, 0, 0, 0)
export const USUAL = table(1, 1, 5, 7, 20, 20, 46)
export const CHEAP = table(1, 1, 1, 1, 1, 15, 80)

/** Most windows have rubies of the usual worth. */
export const anyWorth = (chance: number) => (chance < 0.1 ? DEAR : chance < 0.9 ? USUAL : CHEAP)

const golden = goldenWilds({ wild: WILD, golden: 0.12, opens: 0.03 })

/** Rubies show what they are worth. What those that open the vault are worth together, every safe in it pays. */
function amend(spin: Spin, random: Random): void {
  const { module, window, fields, notes } = spin
  golden.amend(spin, random)
  const worth = anyWorth(random())
  const values: number[] = Array(20).fill(0)
  for (const [reel, column] of window.entries())
    for (const [row, symbol] of column.entries())
      if (symbol === RUBY) values[byRow(code(reel, row))] = draw(worth, random).value
  fields.payOfScatter = values
  if (module === 'BS') notes.loot = values.reduce((sum, value) => sum + value, 0)
  else {
    fields.captureAward = notes.loot
    fields.positionPay = window.flatMap((column) => column.map((symbol) => (symbol === SAFE ? notes.loot! : 0)))
  }
}

export const rules: GameRules = {
  ...onLines(LINES_10),
  ...golden,
  id: 'QVR-APP-00066',
  bets: [5, 10, 20, 40, 60, 100, 200, 400],
  pays: [
    [],
    [],
    [0, 5, 50, 100, 250],
    [0, 2, 50, 100, 200],
    [0, 1, 10, 20, 100],
    [0, 1, 10, 20, 100],
    [0, 1, 10, 20, 100],
    [0, 2, 5, 10, 50],
    [0, 0, 5, 10, 50],
    [0, 0, 5, 10, 50],
    [0, 0, 5, 10, 50],
  ],
  scatters: [{ symbol: RUBY, pays: [0, 0, 1], spins: [0, 0, 10], values: USUAL, opens: () => 'FS' }],
  strips: {
    BS: strips({
      0: [0, 2, 3, 3, 3],
      1: [0, 3, 3, 3, 0],
      2: [3, 3, 4, 4, 4],
      3: 4,
      4: 3,
      5: 4,
      6: 4,
      7: 4,
      8: 5,
      9: 5,
      10: [6, 5, 5, 5, 6],
    }),
    FS: strips({
      0: [0, 2, 3, 2, 2],
      1: [0, 1, 2, 1, 0],
      2: 5,
      3: 5,
      4: 4,
      5: 4,
      6: [1, 2, 2, 2, 1],
      7: 5,
      8: 6,
      9: 6,
      10: 6,
    }),
  },
  cap: 200,
  amend,
}
