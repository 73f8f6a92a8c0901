import { expect, test, vi } from 'vitest'
import { game as pharaoh } from '../../src/QVR-APP-00019'
import { game } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import { Table } from './play_game'
import { watch } from './watch'

/** Stops that show so many tickets, each on the middle row of its reel. */
function tickets(module: string, count: number): number[] {
  return rules.strips[module]!.map((strip, reel) => {
    const clear = strip.findIndex((_, i) => [-1, 0, 1].every((d) => strip.at((i + d) % strip.length) !== 1))
    return reel < count ? strip.indexOf(1) : clear
  })
}

async function sit(def = game): Promise<Table> {
  const table = new Table(def)
  await table.open()
  return table
}

test('three tickets let the curtain fall; it rises at a press, and the whole show is paid at once', async () => {
  const table = await sit()
  const { controller, math, scene, host } = table.game
  table.server.test.results.push(tickets('BS', 3))
  const before = host.wallet.balance
  controller.press()
  const way = await watch(table, 'F_WAIT_START')
  expect(way.map(([state]) => state)).toEqual([
    'SPIN',
    'SPINSTOPING',
    'F_TRIGGER',
    'F_SHOWSCATTERWIN',
    'F_TRANSLATE',
    'F_WAIT_START',
  ])
  expect(way.find(([state]) => state === 'F_TRANSLATE')![1]).toBe(1)
  expect([scene.shown, math.freeSpins.total]).toEqual(['free', 10])
  await table.until(() => false, 20)
  expect(controller.state).toBe('F_WAIT_START')

  controller.press()
  await watch(table, 'F_CHEKRESULT', 400)
  const won = math.freeSpins.credit
  await watch(table, 'SHOWWIN')
  expect([scene.shown, math.current!.total]).toEqual(['base', won])
  await watch(table, 'WAIT')
  controller.next()
  expect(host.wallet.balance).toBe(before - 25 + won)
})

test('tickets in the show bring more games, up to a hundred; then they only pay', async () => {
  const table = await sit()
  const { controller, math } = table.game
  table.server.test.results.push(tickets('BS', 5), tickets('FS', 5), tickets('FS', 5), tickets('FS', 3))
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  const totals: number[] = []
  for (let i = 0; i < 2; i++) {
    const way = await watch(table, 'F_SHOW_RETIGGER')
    totals.push(math.freeSpins.total)
    expect(way.at(-2)![0]).toBe('F_RETRIGGER')
    controller.press()
    expect(controller.state).toBe('F_SHOWWIN')
  }
  expect(totals).toEqual([80, 100])
  await watch(table, 'F_SPINSTOPING')
  const [won] = math.current!.stages[0]!.entries
  expect([won!.credit, won!.cells.length, math.current!.trigger]).toEqual([50, 3, false])
  expect((await watch(table, 'F_WAIT')).map(([state]) => state)).not.toContain('F_RETRIGGER')
})

test('who comes back before the curtain has risen finds it down', async () => {
  const table = await sit()
  table.server.test.results.push(tickets('BS', 4))
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  table.server.disconnect()
  table.leave()
  const { controller, math, scene } = await table.open()
  expect([controller.state, scene.shown, math.freeSpins.award]).toEqual(['F_WAIT_START', 'free', 20])
})

test.each([
  ['KeyA', 'SPIN'],
  ['Enter', 'SPIN'],
  ['KeyR', 'IDLE'],
  ['KeyQ', 'IDLE'],
])('the key %s leads from rest to %s', async (code, state) => {
  const { game: open } = await sit()
  open.scene.onKey!(code, true)
  expect(open.controller.state).toBe(state)
  expect(open.controller.autoplay.running).toBe(code === 'KeyA')
})

test.each(['KeyB', 'KeyH', 'KeyR', 'Enter'])('the key %s stops the turning reels', async (code) => {
  const table = await sit()
  const { controller, scene, bets } = table.game
  const tell = vi.spyOn(controller, 'tell')
  controller.press()
  await watch(table, 'SPINSTOPING')
  scene.onKey!(code, true)
  expect([tell.mock.calls.some(([event]) => event === 'onFastStop'), bets.betIndex]).toEqual([true, 0])
})

test.each([
  ['KeyB', 'IDLE', game],
  ['KeyR', 'SPINSTOPING', game],
  ['KeyB', 'SPINSTOPING', pharaoh],
])('the key %s takes a win and leads to %s', async (code, state, def) => {
  const table = await sit(def)
  table.server.test.results.push('win')
  table.game.controller.press()
  await watch(table, 'WAIT')
  table.game.scene.onKey!(code, true)
  await table.until(() => false, 0.31)
  expect(table.game.controller.state).toBe(state)
})
