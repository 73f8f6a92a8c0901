import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00034'
import type { Ly_Reels } from '../../src/slotgame/reels/ly_reels'
import { Table } from './play_game'
import { watch } from './watch'

async function showtime(): Promise<Table> {
  const table = new Table(game, 3)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_WAIT_START')
  return table
}

const wait = (table: Table, seconds: number) => table.until(() => false, seconds)

test('the free games wait for the singers; who comes back has seen them come', async () => {
  const table = await showtime()
  await wait(table, 1.8)
  table.game.controller.press()
  await wait(table, 0.4)
  expect(table.game.controller.state).toBe('F_WAIT_START')

  table.server.disconnect()
  table.leave()
  const { controller } = await table.open()
  await wait(table, 0.6)
  controller.press()
  await wait(table, 0.1)
  expect(controller.state).toBe('F_WAIT_START')
  await wait(table, 0.2)
  expect(controller.state).not.toBe('F_WAIT_START')
})

test('each mirror ball gives the reels a second more, and one besides', async () => {
  const table = await showtime()
  const { controller, math } = table.game
  await wait(table, 2.1)
  controller.press()
  const shortest = new Map<number, number>()
  while (math.freeSpins.played < math.freeSpins.total) {
    await watch(table, 'F_SPINSTOPING')
    const balls = math.current!.fields.wildCells!.length
    // Nobody stops these reels.
    controller.press()
    const [[, seconds]] = (await watch(table, 'F_WAIT')) as [[string, number]]
    shortest.set(balls, Math.min(shortest.get(balls) ?? 60, seconds))
  }
  const dry = shortest.get(0)!
  shortest.delete(0)
  expect(shortest.size).toBeGreaterThan(0)
  for (const [balls, seconds] of shortest) expect(seconds - dry).toBeCloseTo(balls + 1, 0)
})

test('winners without an animation light up, but stand still where mirror balls have come down', async () => {
  const table = await showtime()
  const { controller, math, scene } = table.game
  const { window } = scene.groups.free.children.find(({ name }) => name === 'reels') as Ly_Reels
  await wait(table, 2.1)
  controller.press()
  table.server.test.results.push(...Array(12).fill('win'))
  const lit = { balls: new Set<boolean>(), none: new Set<boolean>() }
  while (math.freeSpins.played < math.freeSpins.total) {
    await watch(table, 'F_SPINSTOPING')
    const { fields } = math.current!
    await table.until(() => controller.state === 'F_SHOWWIN' || controller.state === 'F_WAIT', 60)
    if (controller.state === 'F_WAIT') continue
    const { winMap } = math.current!.stages[0]!
    const still = winMap.flatMap((symbol, cell) => (symbol >= 0 && !game.symbols[symbol]!.animation ? [cell] : []))
    if (!still.length) continue
    const shines = await table.until(() => still.some((cell) => window.cell(cell)!.scaleX > 1), 1)
    lit[fields.wildCells!.length ? 'balls' : 'none'].add(shines)
  }
  expect([[...lit.balls], [...lit.none]]).toEqual([[false], [true]])
})

test('microphones and stars pass in full light while mirror balls come down to the dark reels', async () => {
  const table = await showtime()
  const { controller, math, scene, grid } = table.game
  const { window } = scene.groups.free.children.find(({ name }) => name === 'reels') as Ly_Reels
  const lit = () =>
    Array.from({ length: grid.cells }, (_, cell) => window.cell(cell)!).filter(({ color }) => color === 0xffffff)
  await wait(table, 2.1)
  controller.press()
  await watch(table, 'F_SPINSTOPING')
  while (!math.current!.fields.wildCells!.length) {
    await watch(table, 'F_WAIT')
    await watch(table, 'F_SPINSTOPING')
  }
  await wait(table, 0.3)
  const passed = new Set<number | undefined>()
  await table.until(() => {
    for (const { id } of lit()) passed.add(id)
    return false
  }, 1)
  expect([...passed].sort()).toEqual([1, 2])
  await watch(table, 'F_SHOWWIN')
  expect(lit()).toHaveLength(grid.cells)
})
