/*
 * Checks that the pictures named by the game's resource lists have a recipe, and that neighbouring
 * strips of a street layer meet without a visible seam.
 */
import { describe, expect, test } from 'vitest'
import { loginRes } from '../../src/login/login_resource'
import { lobbyres, panelRes, uprightRes } from '../../src/ui/resource'
import { paths } from '../index'
import type { Picture } from '../recipes/canvas'
import { far, middle, near, WIDE } from './street/layers'
import { MOODS } from './street/mood'

// Sounds are left out, as nothing draws them. Comparing with an empty list shows the missing paths
// on failure; a recipe that nobody names does not fail.
test('everything that login, panels and streets name can be drawn', () => {
  const drawn = new Set(paths())
  const named = Object.values({ ...loginRes, ...panelRes, ...uprightRes, ...lobbyres }).filter(
    (path) => !path.endsWith('.mp3'),
  )
  expect(named.filter((path) => !drawn.has(path))).toEqual([])
})

/** One pixel wide, from the top to the bottom. */
const column = (picture: Picture, x: number) => picture.getContext('2d').getImageData(x, 0, 1, picture.height).data

describe.each([
  ['far', far],
  ['middle', middle],
  ['near', near],
])('the pieces of the %s layer', (_, layer) => {
  test.each(MOODS.map((mood) => [mood.build, mood] as const))('continue each other: %s', async (_, mood) => {
    for (const from of [WIDE, 5 * WIDE]) {
      // The picture of double width is the measure: piece must match it left of the cut, at WIDE -
      // 1, and next right of it, at WIDE.
      const [whole, piece, next] = [
        await layer(mood, from, 2 * WIDE),
        await layer(mood, from),
        await layer(mood, from + WIDE),
      ]
      for (const [part, x, at] of [
        [piece, WIDE - 1, WIDE - 1],
        [next, 0, WIDE],
      ] as const) {
        const [cut, uncut] = [column(part, x), column(whole, at)]
        // A pixel gives four values. One counts when it is off by more than 12, and up to 11 such
        // values pass.
        const apart = cut.filter((value, i) => Math.abs(value - uncut[i]!) > 12).length
        expect(apart).toBeLessThan(12)
      }
    }
  })
})
