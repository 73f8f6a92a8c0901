import { expect, test } from 'vitest'
import { around } from './around'
import type { ImageSource } from './renderer'

test.each([
  ['lying', 1280, 960, [1280, 720], [-200, -120, 1680, 960]],
  ['upright', 960, 1680, [720, 1280], [-120, -200, 960, 1680]],
])('scenery that is drawn for the widest %s screen counts as large as the frame', (_, width, height, size, drawn) => {
  const { orig, trim } = around({ width, height, style: {} } as unknown as ImageSource)
  expect([orig!.width, orig!.height]).toEqual(size)
  expect([trim!.x, trim!.y, trim!.width, trim!.height]).toEqual(drawn)
})
