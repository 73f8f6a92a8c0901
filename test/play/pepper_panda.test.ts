import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00105'
import { season, spiceOf } from '../../src/QVR-APP-00105/spice'
import { Table } from './play_game'
import { watch } from './watch'

test('the level that the player has chosen is played, by free game too, and comes back with them', async () => {
  const table = new Table(game)
  const first = await table.open()
  season(first, 2)
  table.server.test.results.push('feature')
  first.controller.press()
  await watch(table, 'F_WAIT_START')
  expect([first.math.result('base')?.fields.stripIndex, first.math.module]).toEqual([2, 'FS3'])
  table.server.disconnect()
  table.leave()

  const again = await table.open()
  await watch(table, 'F_WAIT_START')
  expect([spiceOf(again), again.math.module, again.controller.held]).toEqual([2, 'FS3', false])
  table.leave()
})
