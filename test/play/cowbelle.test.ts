import { expect, test, vi } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00080'
import { ORDER, runTo } from '../../src/QVR-APP-00080/lights'
import { FOG, MODULES, PARTS, rules, SPINS, TOWER, WILD } from '../../src/QVR-APP-00080/rules'
import { towersOf } from '../../src/QVR-APP-00080/towers'
import { GameSounds } from '../../src/slotgame/game_sounds'
import { drawStops, windowAt } from '../../src/slotgame/math/game_math'
import { goldenWilds } from '../../src/slotgame/math/golden_wilds'
import { seeded } from '../../src/slotgame/math/random'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import { Darkness } from '../../src/slotgame/stage/ly_theme'
import { Table, type TableOptions } from './play_game'
import { rows, seen } from './reels'
import { watch } from './watch'

async function ring(bell: number, next: readonly (string | readonly number[])[] = [], amend?: TableOptions['amend']) {
  const table = new Table(game, 1, { amend })
  await table.open()
  table.server.test.results.push('feature', ...next)
  table.game.controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  await table.until(() => false, 0.5)
  table.game.picks.pick(bell)
  return table
}

test.each([0, 1, 2, 3])('bell %i brings its free games on its own reels', async (bell) => {
  const table = await ring(bell)
  const { game } = table
  await table.until(() => false, 1)
  const first = rows(game.math.stripsOf(MODULES[bell]!), [0, 0, 0, 0, 0], 4)
  expect(seen(game)).toEqual(first.map((column, reel) => column.map((id) => game.look(id!, reel, 'free'))))
  await watch(table, 'F_SPINSTOPING')
  expect([game.math.freeSpins.total, game.math.current?.module]).toEqual([SPINS[bell], MODULES[bell]])
})

test('a bell answers the touch, whenever the game server does', async () => {
  const play = vi.spyOn(GameSounds.prototype, 'play')
  const { game } = await ring(0)
  expect(play).toHaveBeenLastCalledWith('sound_FSBtnClick')
  expect(game.math.freeSpins.total).not.toBe(SPINS[0])
  play.mockRestore()
})

test('the darkness around bells that bring more games stays below the news of them, and fades', async () => {
  const table = await ring(0, ['feature'])
  await watch(table, 'F_SHOW_RETIGGER')
  const darkness = table.game.scene.groups.free.children.find((layer) => layer instanceof Darkness)!
  const opacity = () => darkness.children[0]!.opacity
  await table.until(() => false, 0.3)
  expect(opacity()).toBeGreaterThan(200)
  await watch(table, 'F_SHOWWIN')
  await table.until(() => false, 0.3)
  expect(opacity()).toBe(0)
})

test('the mystery bell takes the number of one bell and the reels of another, and goes on after an interruption', async () => {
  const table = await ring(4)
  await watch(table, 'F_WAIT_START')
  const { math } = table.game
  const found = [math.freeSpins.total, math.module]
  expect(SPINS).toContain(found[0])
  expect(MODULES).toContain(found[1])
  expect(SPINS.indexOf(math.freeSpins.total)).not.toBe(MODULES.indexOf(math.module))
  table.leave()
  await table.open()
  expect([table.game.math.freeSpins.total, table.game.math.module]).toEqual(found)
  const seen = await watch(table, 'F_SPINSTOPING')
  const [, lights] = seen.find(([state]) => state === 'F_WAIT_START')!
  expect(lights).toBeGreaterThan(17)
  expect(lights).toBeLessThan(28)
})

test('the first bell may be behind the mystery, too', async () => {
  const table = await ring(4, [], (message) => {
    if (message.msgid === EMSGID.eOptionRecall) message.triggerIndex = 0
  })
  await watch(table, 'F_WAIT_START')
  expect(table.game.math.freeSpins.total).toBe(SPINS[0])
})

test.each([
  ['numbers', ORDER.games, 3, 2, [10, 9, 8, 11]],
  ['boards', ORDER.boards, 3, 2, [11, 8, 9, 10]],
  ['boards, with one more round', ORDER.boards, 4, 3, [15, 12, 13, 14]],
] as const)('the light over the %s never stops before its last round', (_name, order, rounds, least, steps) => {
  const runs = [0, 1, 2, 3].map((bell) => runTo(bell, order, [0.4, 0.6, 0.8, 0.9].slice(0, rounds), least))
  expect(runs.map((run) => run.length)).toEqual(steps)
  expect(runs.map((run) => run.at(-1)!.bell)).toEqual([0, 1, 2, 3])
})

/** Stops where the window fits; of a free spin at the bell with the most towers, unless other strips are named. */
function stopsWhere(fits: (window: number[][]) => boolean, strips = rules.strips.FS4!): number[] {
  const random = seeded(80)
  for (let tries = 0; tries < 1_000_000; tries++) {
    const drawn = drawStops(strips, random)
    if (fits(windowAt(strips, drawn, 4))) return drawn
  }
  throw new Error('no window fits')
}

/** Towers show so many of their animals by reel, and the first reels fog where there are none. */
const stops = (...animals: number[]) =>
  stopsWhere(
    (window) =>
      window.every((column, reel) => column.filter((one) => one === TOWER).length === animals[reel]) &&
      window.slice(0, 2).every((column, reel) => animals[reel] || column.every((one) => one === FOG)),
  )

test.each([1, 2, 3, 4])('a tower of which %i animals are seen wins as high as the reel', async (animals) => {
  const table = await ring(3, [stops(0, 0, animals, 0, 0)])
  await watch(table, 'F_PRE_SHOWWIN')
  const { current } = table.game.math
  expect(towersOf(current)).toMatchObject([{ reel: 2, wins: true }])
  expect(Math.abs(towersOf(current)[0]!.above)).toBe(4 - animals)
  // Two reels of fog and a tower: all lines win, in every row.
  expect(current!.stages[0]!.entries.filter(({ line }) => line >= 0)).toHaveLength(50)
  expect(current!.stages[0]!.winMap.slice(8, 12)).toEqual(PARTS)
})

test('a bell beside a tower rings, and brings more games', async () => {
  const bells = (symbols: readonly number[]) => symbols.filter((one) => one === 2).length
  const beside = (window: number[][]) => window.some((column) => column.includes(TOWER) && bells(column))
  const table = await ring(3, [stopsWhere((window) => bells(window.flat()) === 3 && beside(window))])
  await watch(table, 'F_RETRIGGER')
  const { current, freeSpins } = table.game.math
  expect(bells(current!.stages[0]!.winMap)).toBe(3)
  expect(freeSpins.total).toBe(2 * SPINS[3]!)
})

test('towers sing once a spin, whether they climb or stand there already', async () => {
  const table = await ring(3, [stops(0, 4, 2, 0, 0)])
  const play = vi.spyOn(table.game.sounds, 'play')
  await watch(table, 'F_WAIT')
  expect(towersOf(table.game.math.current)).toMatchObject([{ above: 0, wins: true }, { wins: true }])
  expect(play.mock.calls.filter(([key]) => key === 'sound_Wild')).toHaveLength(1)
})

test('the bells have their own music, also after a pick of coins', async () => {
  const { amend } = goldenWilds({ wild: WILD, golden: 1, opens: 1 })
  const table = new Table(game, 1, { rules: [{ ...rules, amend }] })
  const { controller } = await table.open()
  const both = (window: number[][]) => window.flat().includes(WILD) && window.flat().filter((id) => id === 2).length > 2
  table.server.test.results.push(stopsWhere(both, rules.strips.BS))
  controller.press()
  await watch(table, 'ENTERJP414')
  await table.until(() => {
    if (controller.state === 'ENTERJP414') table.press()
    return controller.state === 'F_PRE_WAIT_START'
  }, 60)
  expect((table.engine.sound as SilentSound).playing).toBe(game.res.sound_Luckydraw_background)
})
