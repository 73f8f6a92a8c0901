import { expect, test } from 'vitest'
import { splitCamps } from './camps'

test.each([
  ['48.5,51.5', [48.5, 51.5]],
  ['100', [100, 0]],
  ['', [0, 0]],
  ['x,7', [0, 7]],
])('"%s" splits into both camps', (text, figures) => {
  expect(splitCamps(text)).toEqual(figures)
})
