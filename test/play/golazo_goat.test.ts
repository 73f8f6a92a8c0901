import { expect, test, vi } from 'vitest'
import { game } from '../../src/QVR-APP-00097'
import { BALL, rules } from '../../src/QVR-APP-00097/rules'
import { drawStops, windowAt } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import { Table } from './play_game'
import { watch } from './watch'

const random = seeded(97)

/** Stops of a free spin with balls on these reels and no others. */
function balls(module: string, ...reels: readonly number[]): number[] {
  const strips = rules.strips[module]!
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(strips, random)
    const window = windowAt(strips, drawn, 3)
    if (window.every((column, reel) => column.includes(BALL) === reels.includes(reel))) return drawn
  }
  throw new Error(`${module} has no such spin`)
}
const none = (module: string, spins: number) => Array.from({ length: spins }, () => balls(module))

/** No goat covers a ball. */
const calm = { ...rules, modules: {} }

/** Into the free game, with the next results decided. */
async function kickOff(...results: readonly number[][]): Promise<Table> {
  const table = new Table(game, 1, { rules: [calm] })
  await table.open()
  table.server.test.results.push('feature', ...results)
  table.game.controller.press()
  await begin(table)
  return table
}

/** Presses the button of a match's page. */
async function begin(table: Table): Promise<void> {
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.5)
  table.game.controller.press()
}

test('five goals win the semi-final, which begins when the first match is over; too few end the free game', async () => {
  const table = await kickOff(
    balls('FS1', 0, 4),
    balls('FS1', 0, 4),
    balls('FS1', 0, 4),
    ...none('FS1', 7),
    balls('FS2', 0, 4),
    ...none('FS2', 7),
  )
  const { math } = table.game
  const first = await watch(table, 'F_WAIT_START', 200)
  expect(first.filter(([state]) => state === 'F_SPINSTOPING')).toHaveLength(10)
  // Two balls, two more, and one that fills the board; the sixth isn't shot.
  expect(first.flatMap(([state, seconds]) => (state === 'F_PRE_SHOWWIN' ? seconds : []))).toEqual([4.2, 4.2, 4.3])
  expect([math.shown, math.freeSpins.total]).toEqual(['FS2', 8])
  await begin(table)
  const second = await watch(table, 'F_CHEKRESULT', 200)
  expect(second.filter(([state]) => state === 'F_SPINSTOPING')).toHaveLength(8)
})

test('a ball that is shot leaves its cell, one that brings more spins stays there', async () => {
  const table = await kickOff(balls('FS1', 0, 4), balls('FS1', 0, 2, 4))
  const ballsOnReels = () => table.game.math.current!.stages[0]!.window.filter((id) => id === BALL).length
  await watch(table, 'F_PRE_SHOWWIN')
  expect(ballsOnReels()).toBe(0)
  await watch(table, 'F_RETRIGGER')
  expect(ballsOnReels()).toBe(3)
})

test('balls on reels 1, 3 and 5 bring eight more spins, also when the connection is lost on the way', async () => {
  const table = await kickOff(balls('FS1', 0, 2, 4), ...none('FS1', 3))
  await watch(table, 'F_RETRIGGER')
  expect(table.game.math.freeSpins).toMatchObject({ played: 1, total: 18 })
  table.leave()
  const { controller, math } = await table.open()
  expect([controller.group, math.shown]).toEqual(['free', 'FS1'])
  await watch(table, 'F_SHOWWIN')
  expect(math.freeSpins).toMatchObject({ played: 1, total: 18 })
  expect(math.freeSpins.credit).toBe(math.triggerPay() + math.current!.total)
})

test("balls that bring more spins aren't shot, but may win the semi-final, too", async () => {
  const table = await kickOff(balls('FS1', 0, 4), balls('FS1', 0, 2, 4), ...none('FS1', 16))
  const play = vi.spyOn(table.game.sounds, 'play')
  const shots = () => play.mock.calls.filter(([key]) => key === 'sound_scatter').length
  await watch(table, 'F_WAIT_START', 300)
  expect([table.game.math.shown, shots()]).toEqual(['FS2', 2])
})

test('the help tells what three balls pay', async () => {
  const table = new Table(game)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_TRIGGER')
  const { stages, bet } = table.game.math.current!
  const { credit } = stages[0]!.entries.find(({ symbol }) => symbol === 1)!
  const { pays, referenceBet } = game.help
  expect(pays.map(({ pay }) => (pay * bet.total) / referenceBet)).toContain(credit)
})
