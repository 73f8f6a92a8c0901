import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { chance } from './chance'

test('numbers lie evenly between 0 and 1, and no two sources agree', () => {
  const [one, other] = [chance(), chance()]
  const drawn = Array.from({ length: 100_000 }, one)
  const tenths = Array.from({ length: 10 }, (_, i) => drawn.filter((value) => Math.floor(value * 10) === i).length)
  // Six standard deviations
  for (const count of tenths) expect(Math.abs(count - 10_000)).toBeLessThan(570)
  expect(new Set(drawn).size).toBe(drawn.length)
  expect(drawn).not.toContain(other())
})

test('no server draws numbers that can be foreseen', () => {
  const files = readdirSync('server', { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.ts'))
  const sources = files.filter((file) => !file.endsWith('.test.ts'))
  expect(sources.length).toBeGreaterThan(20)
  expect(sources.filter((file) => readFileSync(join('server', file), 'utf8').includes('Math.random'))).toEqual([])
})
