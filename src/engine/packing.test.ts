import { expect, test } from 'vitest'
import { pack } from './packing'

const GAP = 2

test.each([
  ['frames of an animation', Array.from({ length: 45 }, () => [170, 150] as const)],
  [
    'pictures of all sizes',
    Array.from({ length: 120 }, (_, i) => [8 + ((i * 97) % 400), 8 + ((i * 61) % 300)] as const),
  ],
  ['more than one page holds', Array.from({ length: 30 }, () => [700, 700] as const)],
])('%s lie apart, on pages that are hardly larger than they', (_, list) => {
  const sizes = list.map(([width, height]) => ({ width, height }))
  const { pages, spots } = pack(sizes, GAP)
  const areaOf = (all: typeof sizes) => all.reduce((sum, { width, height }) => sum + width * height, 0)
  expect(areaOf(pages) / areaOf(sizes)).toBeLessThan(1.2)
  for (const [i, { page, x, y }] of spots.entries()) {
    const { width, height } = sizes[i]!
    expect([x + width <= pages[page]!.width, y + height <= pages[page]!.height]).toEqual([true, true])
    const touched = spots.findIndex(
      (other, j) =>
        j > i &&
        other.page === page &&
        x < other.x + sizes[j]!.width + GAP &&
        other.x < x + width + GAP &&
        y < other.y + sizes[j]!.height + GAP &&
        other.y < y + height + GAP,
    )
    expect(touched).toBe(-1)
  }
})
