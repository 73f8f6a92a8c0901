import { createCanvas } from '@napi-rs/canvas'
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { around } from './around'
import type { ImageSource } from './renderer'

beforeAll(() => void vi.stubGlobal('OffscreenCanvas', createCanvas(1, 1).constructor))
afterAll(() => void vi.unstubAllGlobals())

test.each([
  ['scenery runs on beyond the frame', 0, 0, true],
  ['so does scenery that is open nearly from side to side', 18, 684, true],
  ['what is clear at its sides stays as large as it is', 0, 720, false],
])('%s', (_, x, open, runsOn) => {
  const [width, height] = [720, 1280]
  const resource = createCanvas(width, height)
  const pen = resource.getContext('2d')
  pen.fillRect(0, 0, width, height)
  pen.clearRect(x, 550, open, 350)
  const { frame } = around({ width, height, resource, style: {} } as unknown as ImageSource)
  expect(frame !== undefined).toBe(runsOn)
})
