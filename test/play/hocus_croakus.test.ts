import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00009'
import { Table } from './play_game'
import { watch } from './watch'

test('free games start once the fog has gone, and changed symbols show their wins twice', async () => {
  const table = new Table(game)
  const { controller, math, scene } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 2.8)
  controller.press()
  expect([controller.state, scene.shown]).toEqual(['F_WAIT_START', 'free'])
  await table.until(() => false, 0.3)
  controller.press()
  expect((await watch(table, 'F_SPINSTOPING'))[0]).toEqual(['F_WAIT_START', 0.2])
  expect(math.freeSpins.total).toBe(7)

  await watch(table, 'F_CHANGESYB_SHOWWIN', 120)
  const wins = math.current!.stages[math.stage]!.entries.length
  const [[, seconds]] = (await watch(table, 'F_WAIT')) as [[string, number]]
  expect(seconds).toBeGreaterThanOrEqual(3.2 * wins)
  table.leave()
})

test('who comes back to the fog needn’t wait for it', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  table.leave()
  const { controller } = await table.open()
  expect(controller.state).toBe('F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  expect((await watch(table, 'F_SPINSTOPING'))[0]).toEqual(['F_WAIT_START', 0.2])
  table.leave()
})
