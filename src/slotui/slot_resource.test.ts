import { existsSync } from 'node:fs'
import { expect, test } from 'vitest'
import { soundsOf } from './slot_resource'

test.each(['common-4lv', 'jazz-4lv', 'chinese-4lv', 'chinese'])('all sounds of the style %s exist', (style) => {
  expect(Object.values(soundsOf(style)).filter((path) => !existsSync(`res/${path}`))).toEqual([])
})
