import { expect, test } from 'vitest'
import { evaluate } from '../slotgame/math/game_math'
import { seeded } from '../slotgame/math/random'
import { rules } from './rules'

test.each<[line: string, coins: number, credit: number]>([
  ['111', 1, 7770],
  ['111', 2, 15540],
  ['111', 3, 30000],
  ['101', 3, 30000],
  ['222', 3, 15000],
  ['888', 2, 200],
  ['678', 2, 60],
  ['606', 1, 500],
  ['607', 1, 30],
  ['688', 1, 30],
  ['681', 1, 0],
  ['679', 1, 0],
  ['009', 1, 0],
])('%s on the line with %i coins of 10 pays %i', (line, coins, credit) => {
  const strips = [...line].map((symbol) => [9, Number(symbol), 9])
  const own = { ...rules, strips: { BS: strips } }
  const stake = { bet: 10, total: 10 * coins }
  const held = { multiplier: 1, locked: [], notes: {} }
  expect(evaluate(own, 'BS', [1, 1, 1], stake, seeded(1), held).total).toBe(credit)
})
