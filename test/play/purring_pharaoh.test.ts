import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00019'
import { Table } from './play_game'
import { watch } from './watch'

test('who presses the start button while the doors still close begins as soon as they have', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_TRANSLATE')
  // The spin key does nothing there.
  controller.press()
  await table.until(() => false, 1)
  controller.pressPage()
  expect(await watch(table, 'F_SPINSTOPING')).toEqual([
    ['F_TRANSLATE', 1],
    ['F_PRE_WAIT_START', 0],
    ['F_SPINSTOPING', 0],
  ])
  table.leave()
})

test('a free game that was left before its doors waits there at the next visit', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  table.server.disconnect()
  table.leave()

  const { controller, scene, math } = await table.open()
  await watch(table, 'F_PRE_WAIT_START')
  await table.until(() => false, 5)
  expect([controller.state, scene.shown, math.freeSpins.total]).toEqual(['F_PRE_WAIT_START', 'base', 7])
  controller.press()
  expect([controller.state, scene.shown]).toEqual(['F_SPIN', 'free'])
  table.leave()
})
