import { expect, test } from 'vitest'
import type { Game } from '../game'
import { PAYTYPE } from '../win_data'
import { WAY_WORDS, winLine } from './win_words'

test.each([
  [240, 4, 'Wins 60 X4'],
  [240, 0, 'Wins 240'],
  [100, 3, 'Wins 100'],
])('a win of %i that tells a multiplier of %i: %s', (credit, multiplier, text) => {
  const game = {
    def: { words: WAY_WORDS, lines: [] },
    controller: { state: 'SHOWWIN' },
    math: { cents: (credits: number) => credits },
  } as unknown as Game
  const win = { line: 0, symbol: 2, credit, multiplier, type: PAYTYPE.normal, cells: [1, 4, 7] }
  expect(winLine(game, [win])?.text).toBe(text)
})
