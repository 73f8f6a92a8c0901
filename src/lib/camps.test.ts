import { expect, test } from 'vitest'
import { campSkin, splitCamps } from './camps'

test('a player without a camp looks blue unless there is a neutral skin', () => {
  expect([-1, 0, 1, 2].map((camp) => campSkin(camp, 'blue', 'red'))).toEqual(['blue', 'blue', 'red', 'blue'])
  expect([-1, 0, 1, 2].map((camp) => campSkin(camp, 'blue', 'red', 'green'))).toEqual(['green', 'blue', 'red', 'green'])
})

test.each([
  ['48.5,51.5', [48.5, 51.5]],
  ['100', [100, 0]],
  ['', [0, 0]],
  ['x,7', [0, 7]],
])('"%s" splits into both camps', (text, figures) => {
  expect(splitCamps(text)).toEqual(figures)
})
