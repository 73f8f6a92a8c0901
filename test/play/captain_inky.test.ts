import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00035'
import { Table } from './play_game'
import { watch } from './watch'

test('the captain dives for two seconds; then chests open one a second, and no press hurries them', async () => {
  const table = new Table(game, 5)
  await table.open()
  const { controller, math } = table.game
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 1.9)
  controller.press()
  expect(controller.state).toBe('F_WAIT_START')
  await table.until(() => false, 0.2)
  controller.press()

  /** The shortest time that the reels turned, by the number of chests. */
  const turned: number[] = []
  while (math.freeSpins.played < 10) {
    await watch(table, 'F_SPINSTOPING')
    controller.press()
    const chests = math.current!.fields.wildCells?.length ?? 0
    const [[, seconds]] = (await watch(table, 'F_WAIT')) as [[string, number]]
    turned[chests] = Math.min(turned[chests] ?? 60, seconds)
  }
  const [none] = turned
  expect(none).toBeGreaterThan(0)
  expect(Object.keys(turned).length).toBeGreaterThan(2)
  turned.forEach((seconds, chests) => {
    if (chests) expect(seconds - none!).toBeCloseTo(chests + 1, 0)
  })
})

test('who comes back need not watch him dive again', async () => {
  const table = new Table(game, 5)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  table.server.disconnect()
  table.leave()
  const { controller } = await table.open()
  expect(controller.state).toBe('F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  await table.until(() => false, 0.3)
  expect(controller.state).not.toBe('F_WAIT_START')
})
