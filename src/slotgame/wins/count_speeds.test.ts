import { expect, test } from 'vitest'
import { COUNT_SPEEDS, speedAt } from './count_speeds'

test.each([
  ['begins slowly', 0, 0, 80],
  ['is faster from five total bets on', 0, 125, 150],
  ['keeps its last speed', 0, 100_000, 800],
  ['is faster for higher bets', 7, 100_000, 5000],
  ['is as fast for bets beyond the table as for its last', 12, 0, 500],
])('a count by speed %s', (_name, betIndex, credits, speed) => {
  const bet = { betIndex, lineIndex: 0, rateIndex: 0, total: 25, rate: 1 }
  expect(speedAt(COUNT_SPEEDS, credits, bet)).toBe(speed)
})
