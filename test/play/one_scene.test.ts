import { expect, test } from 'vitest'
import { game as def } from '../../src/QVR-APP-00025'
import type { Ly_Reels } from '../../src/slotgame/reels/ly_reels'
import { Ly_Anm0 } from '../../src/slotgame/wins/ly_anm0'
import { Table } from './play_game'
import { watch } from './watch'

test('all coins are staked, also where no panel chooses them', async () => {
  const { bets } = await new Table(def).open()
  expect(bets.cents).toBe(3 * bets.bet)
})

test('free spins turn the reels of the base game, which keep the last one in view', async () => {
  const table = new Table(def, 3)
  const game = await table.open()
  const { scene, controller, math } = game
  const reels = scene.groups.base.children.find(({ name }) => name === 'reels') as Ly_Reels
  const seen = () => Array.from({ length: game.grid.cells }, (_, cell) => reels.window.cell(cell)!.id)
  const spun = () => math.current?.stages[0]?.window

  table.server.test.results.push('feature')
  controller.press()
  await table.until(() => controller.state === 'F_WAIT_START', 60)
  expect([scene.groups.base.visible, seen()]).toEqual([true, math.result('base')!.stages[0]!.window])
  for (let spin = 0; spin < 3; spin++) {
    await table.until(() => controller.state === 'F_WAIT', 60)
    expect(seen()).toEqual(spun())
    await table.until(() => controller.state !== 'F_WAIT', 60)
  }
  await table.until(() => controller.state === 'F_CHEKRESULT', 300)
  const last = spun()
  controller.press()
  expect(controller.state).toBe('WAIT')
  await table.until(() => false, 3)
  expect([seen(), game.panel.win]).toEqual([last, math.current!.total])
  // The total is there, but the dragons that opened the free game are gone.
  const wins = scene.receivers.filter((layer) => layer instanceof Ly_Anm0)
  expect(wins.map(({ children }) => children.length)).toEqual([0, 0])
  table.leave()
})

test('no news comes over dragons that bring more free games: they move on', async () => {
  const table = new Table(def)
  const { controller, scene } = await table.open()
  table.server.test.results.push('feature', 'feature')
  controller.press()
  await watch(table, 'F_SHOW_RETIGGER')
  await table.until(() => false, 3)
  const wins = scene.receivers.filter((layer) => layer instanceof Ly_Anm0)
  expect([controller.state, wins.flatMap(({ children }) => children).length]).toEqual(['F_SHOW_RETIGGER', 3])
})
