import { expect, test } from 'vitest'
import type { Game } from '../slotgame/game'
import type { Entry, WinData } from '../slotgame/win_data'
import { DANCERS, framesFor, lengthOf } from './wild_show'

const ROW = [4, 7, 10]
const STAGE = [3, 4, 5, 6, 7, 8, 9, 10, 11]
const [SHE, HE] = [
  [0, 1, 2],
  [12, 13, 14],
]

test.each<[what: string, wilds: number[], wins: number[], seconds: number, frames: number[][]]>([
  ['no wild', [], [0, 3, 6], 0, [[0], [3], [6]]],
  ['two wilds', [4, 7], [1, 4, 7], 2.3, [[1], [4], [7]]],
  ['the long one', ROW, [1, ...ROW], 1.5, [ROW, [1]]],
  ['the long one and another', [...ROW, 3], [1, 3, ...ROW], 2.4, [ROW, [1], [3]]],
  ['the giant', STAGE, [0, ...STAGE], 6.4, [STAGE, [0]]],
  ['the giant beside one dancer', STAGE, [...SHE, ...STAGE], 6.4, [STAGE, SHE]],
  ['the finale', STAGE, [...SHE, ...STAGE, ...HE], 6.4, []],
])('%s: how long the reels wait, and what is framed together', (_, wilds, cells, seconds, frames) => {
  const winMap: number[] = Array(15).fill(-1)
  for (const cell of cells) winMap[cell] = 2
  for (const { cells: own, first } of DANCERS)
    if (own.every((cell) => cells.includes(cell))) for (const [i, cell] of own.entries()) winMap[cell] = first + i
  const result = { fields: { wildCells: wilds }, stages: [{ winMap }] } as unknown as WinData
  expect(lengthOf(result)).toBeCloseTo(seconds)
  const shown = framesFor({ cells } as Entry, { math: { current: result } } as Game)
  expect(shown.map((frame) => frame.cells)).toEqual(frames)
})
