import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00086'
import { rules } from '../../src/QVR-APP-00086/rules'
import { freeWin } from '../../src/slotlib/free_pages'
import { Table } from './play_game'
import { watch } from './watch'

const wait = (table: Table, seconds: number) => table.until(() => false, seconds)

test.each([
  [2, 12],
  [4, 9],
  [6, 6],
])('star %i stays on its cell from the first free game to the last', async (star, cell) => {
  const table = new Table(game, 5)
  const { controller, math, picks } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')

  // Nobody pins it for the player.
  controller.press()
  await wait(table, 30)
  expect(controller.state).toBe('F_WAIT_START')
  controller.pressPage()
  await wait(table, 0.5)
  expect([picks.pick(star), picks.pick(0)]).toEqual([true, false])
  await wait(table, 2.4)
  expect([controller.state, math.freeSpins.locked]).toEqual(['F_WAIT_START', [cell]])
  await wait(table, 0.2)
  expect(controller.state).toMatch(/^F_SPIN/)

  table.server.disconnect()
  table.leave()
  const back = await table.open()
  await watch(table, 'F_CHEKRESULT', 300)
  expect([back.math.freeSpins.played, back.math.freeSpins.locked]).toEqual([10, [cell]])
  const total = freeWin(back)
  await watch(table, 'SHOWWIN')
  // It still stands there while it fades away.
  expect(freeWin(back)).toBe(total)
  await watch(table, 'WAIT')
  expect(back.math.freeSpins.locked).toEqual([])
})

test('wilds stay wild while the symbols around them change', async () => {
  const FS = [2, 0, 3, 11, 11].map((symbol) => [symbol, symbol])
  const table = new Table(game, 5, { rules: [{ ...rules, strips: { ...rules.strips, FS } }] })
  const { math, controller } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  table.press()
  await watch(table, 'F_CHANGESYB_SHOWWIN')
  expect(math.current!.stages[1]!.window.slice(4, 8)).toEqual([0, 0, 0, 0])
})
