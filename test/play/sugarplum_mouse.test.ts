import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00073'
import { rules } from '../../src/QVR-APP-00073/rules'
import { Table } from './play_game'
import { watch } from './watch'

/** Every free spin has the long sweet and one more. */
const [row, others] = rules.modules!.FS!.puts!
const always = (value: number) => [{ value, weight: 1 }]
const sweet = {
  ...rules,
  modules: {
    FS: {
      puts: [
        { ...row!, count: always(1) },
        { ...others!, count: always(1) },
      ],
    },
  },
}

test('sweets lie over the symbols of the reels, come whether these stop or not, and go before the next spin', async () => {
  const table = new Table(game, 4, { rules: [sweet] })
  const { controller, math } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  await watch(table, 'F_SPINSTOPING')
  const covered = () => table.game.covered('free').length
  expect([covered(), math.current!.stages[0]!.window.includes(0)]).toEqual([4, false])
  await watch(table, 'F_WAIT')
  expect(covered()).toBe(0)
  await watch(table, 'F_SPINSTOPING')
  const [[, waits]] = (await watch(table, 'F_SHOWWIN')) as [[string, number]]
  expect(waits, 'the long one comes for 0.9 s, the other for 1.5 s').toBeGreaterThan(2.4)
  await watch(table, 'F_SPINSTOPING')
  await table.until(() => false, 0.3)
  controller.press()
  const [[, stops]] = (await watch(table, 'F_SHOWWIN')) as [[string, number]]
  expect(stops, 'a press stops the reels').toBeLessThan(2)
})
