import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00019'
import { Table } from './play_game'
import { watch } from './watch'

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
