/*
 * Pins steps on both sides of a duration limit, and for negative and NaN wins.
 */
import { expect, test } from 'vitest'
import { scroingNum } from './scroing_num'

// 600 / 2.07 / 60 gives 4; even, so 5; divisible by five, so 6.
test.each([
  [0, 1],
  [100, 1],
  [125, 1],
  [600, 6],
  [1000, 9],
  [5000, 41],
  [100_000, 806],
  [100_001, 366],
  [-600, 1],
  [Number.NaN, 1],
])('a win of %d counts in steps of %i', (win, step) => {
  expect(scroingNum(win)).toBe(step)
})
