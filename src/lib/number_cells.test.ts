import { expect, test } from 'vitest'
import { DIGITS, PANEL_DIGITS, SHARED_DIGITS } from './number_cells'

test.each([
  ['a game', DIGITS, '1,280/%', [2, 3, 21, 4, 5, 16, 17, 0, 1, 22, 23]],
  ['a panel', PANEL_DIGITS, ':+/%$xKMBT', Array.from({ length: 19 }, (_, i) => 22 + i)],
  ['a price', SHARED_DIGITS, '$4.99', [28, 29, 8, 9, 20, 18, 19, 18, 19]],
  ['a short amount', SHARED_DIGITS, '/xT', [25, 30, 31, 38, 39]],
])('the numbers of %s find their cells', (_where, font, text, cells) => {
  expect([...text].flatMap((character) => font[character])).toEqual(cells)
})
