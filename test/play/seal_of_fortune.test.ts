import { expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00112'
import { rules } from '../../src/QVR-APP-00112/rules'
import { expectOpened } from './opened'
import { Table } from './play_game'
import { watch } from './watch'

/** A ball of this worth in the second row of the first reel, and nothing else. */
async function ball(value: number): Promise<Table> {
  const strips = { ...rules.strips, BS: [2, 0, 0, 0, 0].map((symbol) => [symbol, 0, 0, 0, 0, 0, 0]) }
  const path = { 2: [{ value, weight: 1 }] }
  const table = new Table(game, 3, { rules: [{ ...rules, strips, path }] })
  await table.open()
  table.server.test.results.push([0, 0, 0, 0, 0])
  table.game.controller.press()
  return table
}

/** Answers how long states last, and whether the ball chimes as its win begins. */
async function spin(value: number, press = false) {
  const table = await ball(value)
  await watch(table, 'SPINSTOPING')
  if (press) table.game.controller.press()
  const { SPINSTOPING: stopping } = Object.fromEntries(await watch(table, 'PRE_SHOWWIN'))
  const chimes = (table.engine.sound as SilentSound).effects.some((path) => path.endsWith('Cash.mp3'))
  const { PRE_SHOWWIN: reveal } = Object.fromEntries(await watch(table, 'SHOWWIN'))
  return { stopping: stopping!, reveal: reveal!, chimes }
}

test.each<[name: string, value: number, waits: number, reveal: number, chimes: boolean]>([
  ['of less than two stakes is not announced', 50, 0, 1.3, true],
  ['of red balls waits for its show', 150, 0.7, 1.5, true],
  ['of golden balls waits longer, and until they have opened', 250, 0.9, 2.1, false],
])('a win %s', async (_name, value, waits, reveal, chimes) => {
  const [plain, told] = [await spin(5), await spin(value)]
  expect(told.stopping - plain.stopping).toBeCloseTo(waits, 1)
  expect(told.reveal).toBeCloseTo(reveal, 1)
  expect(told.chimes).toBe(chimes)
})

test('a press stops all reels at once, but not while a ball is announced', async () => {
  expect((await spin(5, true)).stopping).toBeLessThan((await spin(5)).stopping - 0.3)
  expect((await spin(250, true)).stopping).toBeCloseTo((await spin(250)).stopping, 1)
})

test('a golden ball that has opened tells its worth until the reels turn again', async () => {
  await expectOpened(await ball(250))
})
