import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00102'
import { Table } from './play_game'
import { seen } from './reels'
import { watch } from './watch'

test('after five free spins a fourth row opens above the symbols, and the next free game begins with three', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  table.server.test.results.push('feature', ...Array(10).fill('win'), 'feature')
  const takeOff = async () => {
    controller.press()
    await watch(table, 'F_WAIT_START')
    await table.until(() => false, 0.1)
    controller.press()
  }
  await takeOff()
  for (let spin = 1; spin <= 5; spin++) {
    await watch(table, 'F_SPINSTOPING')
    await watch(table, 'F_WAIT')
  }
  const three = seen(table.game)
  expect(three[0]).toHaveLength(3)

  await watch(table, 'F_CHANGEREEL_PLAYANM')
  const four = seen(table.game)
  expect(four[0]).toHaveLength(4)
  expect(four.map((reel) => reel.slice(1))).toEqual(three)

  await watch(table, 'WAIT', 300)
  await takeOff()
  await watch(table, 'F_SPINSTOPING')
  expect(seen(table.game)[0]).toHaveLength(3)
  table.leave()
})
