import { expect, test } from 'vitest'
import { CutLine } from './cut_line'

type Four = [number, number, number, number]

test.each<[string, Four, Four[], Four[]]>([
  ['nothing to cut', [9, 0, 0, 0], [], [[9, 0, 0, 0]]],
  ['outside, from right to left', [9, 5, 0, 5], [[0, 0, 9, 4]], [[0, 5, 9, 5]]],
  ['inside', [1, 1, 3, 3], [[0, 0, 4, 4]], []],
  ['on the border', [1, 0, 3, 0], [[0, 0, 4, 4]], []],
  [
    'across, corners given the other way round',
    [0, 5, 20, 5],
    [[15, 10, 5, 0]],
    [
      [0, 5, 5, 5],
      [15, 5, 20, 5],
    ],
  ],
  ['one end inside', [10, 5, 0, 5], [[5, 0, 15, 10]], [[0, 5, 5, 5]]],
  [
    'upright, along a side and beyond both corners',
    [0, 9, 0, -5],
    [[0, 0, 4, 4]],
    [
      [0, -5, 0, 0],
      [0, 4, 0, 9],
    ],
  ],
  [
    'from the middle of one box to that of another',
    [5, 5, 45, 5],
    [
      [0, 0, 10, 10],
      [40, 0, 50, 10],
    ],
    [[10, 5, 40, 5]],
  ],
])('%s', (_name, [x1, y1, x2, y2], boxes, rest) => {
  const cut = new CutLine().addLine({ x: x1, y: y1 }, { x: x2, y: y2 })
  for (const [ox, oy, dx, dy] of boxes) cut.addShelter({ x: ox, y: oy }, { x: dx, y: dy })
  expect(cut.getLine().map(({ from, to }) => [from.x, from.y, to.x, to.y])).toEqual(rest)
})
