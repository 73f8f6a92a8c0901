import { expect, test } from 'vitest'
import { simulate } from '../../scripts/returns'
import { game } from '../../src/QVR-APP-00105'
import { rules } from '../../src/QVR-APP-00105/rules'
import { SpiceMenu, served, spiceOf } from '../../src/QVR-APP-00105/spice_menu'
import { Table } from './play_game'
import { seen } from './reels'
import { watch } from './watch'

test('the level that the player has chosen is played, by free game too, and comes back with them', async () => {
  const table = new Table(game)
  const first = await table.open()
  const menu = first.scene.receivers.find((one) => one instanceof SpiceMenu)!
  // The table has given some answer already, so the menu asks once more.
  menu.onNetReady()
  const before = seen(first).flat()
  menu.choose(2)
  expect(seen(first).flat()).toEqual(before.map((id) => served(id!, first)))
  table.server.test.results.push('feature')
  first.controller.press()
  await watch(table, 'F_WAIT_START')
  expect([first.math.result('base')?.fields.stripIndex, first.math.module]).toEqual([2, 'FS3'])
  const { window } = first.math.result('base')!.stages.at(-1)!
  expect(seen(first).flat()).toEqual(window.map((id, cell) => first.look(id, first.grid.reelOf(cell), 'free')))
  table.server.disconnect()
  table.leave()

  const again = await table.open()
  await watch(table, 'F_WAIT_START')
  expect([spiceOf(again), again.math.module, again.controller.held]).toEqual([2, 'FS3', false])
  table.leave()
})

test('hot wins half as often as mild, and several times as many large sums', () => {
  const [mild, hot] = [0, 2].map((level) => simulate(rules, 50_000, 1, level))
  expect(hot!.hits / mild!.hits).toBeLessThan(0.6)
  expect(hot!.every / mild!.every).toBeGreaterThan(1.3)
  expect(hot!.large[2]! / mild!.large[2]!).toBeGreaterThan(3)
})
