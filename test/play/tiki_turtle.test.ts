import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00078'
import { casts } from '../../src/QVR-APP-00078/heroes'
import { rules } from '../../src/QVR-APP-00078/rules'
import type { Ly_Reels } from '../../src/slotgame/reels/ly_reels'
import { Ly_Theme } from '../../src/slotgame/stage/ly_theme'
import { Table } from './play_game'
import { watch } from './watch'

test('masks of both kinds in one spin open the free games of both, once', async () => {
  const table = new Table(game)
  const { controller, math } = await table.open()
  table.server.test.results.push('FS3')
  controller.press()
  await watch(table, 'F_TRIGGER')
  expect(math.current!.won).toEqual([{ module: 'FS3', times: 8 }])
  expect(math.current!.stages[0]!.entries.filter(({ type }) => type === 2).map(({ symbol }) => symbol)).toEqual([1, 2])
})

test.each([
  ['the other one wins, too', [59, 64, 60, 60, 48], [1, 14, 15, 2, 14, 15]],
  ['the other one does not win', [63, 18, 55, 20, 25], [1, 1, 1]],
  ['the other one is out of sight', [62, 18, 28, 6, 49], [1, 1, 1]],
])('a winning mask on a pole moves with the pole, or by itself: %s', async (_, stops, moving) => {
  const table = new Table(game)
  const { controller, math } = await table.open()
  table.server.test.results.push(stops)
  controller.press()
  await watch(table, 'F_TRIGGER')
  expect(math.current!.stages[0]!.winMap.filter((symbol) => symbol >= 0)).toEqual(moving)
})

test('free games of another kind wait until their turn, and columns bring their reels', async () => {
  const table = new Table(game)
  const { controller, math, scene, grid } = await table.open()
  const waiting = game.stage.free.filter(({ number }) => number).map(({ number }) => number!.value)
  const counts = () => waiting.map((value) => value(table.game))
  table.server.test.results.push('FS1', 'FS2', ...Array(7).fill('nothing'))
  controller.press()
  await watch(table, 'TRANSLATE_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  await watch(table, 'F_SPINSTOPING')
  expect(counts()).toEqual([0, 0])
  await watch(table, 'F_RETRIGGER')
  expect(counts()).toEqual([0, 1])
  await watch(table, 'F_WAIT_START')
  expect(math.freeSpins).toMatchObject({ played: 0, total: 8, award: 8 })
  await table.until(() => false, 0.1)
  controller.press()
  await table.until(() => false, 3.5)
  expect(controller.state).toBe('F_PLAY_COLUMN_ANIM')
  const { window } = scene.groups.free.children.find(({ name }) => name === 'reels') as Ly_Reels
  const shown = Array.from({ length: grid.cells }, (_, cell) => window.cell(cell)!.id)
  expect(shown).toEqual(math.windowAt('FS2', [32, 31, 31, 31, 1]))
})

test('free games that are won again are not counted before the first one', async () => {
  const table = new Table(game)
  const { controller, panel } = await table.open()
  table.server.test.results.push('FS1', 'FS2', ...Array(7).fill('nothing'), 'FS1', ...Array(7).fill('nothing'))
  controller.press()
  await watch(table, 'TRANSLATE_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  const counted: unknown[] = []
  for (const _ of ['FS2', 'FS1']) {
    await watch(table, 'F_WAIT_START', 120)
    counted.push(panel.freeSpins)
    await table.until(() => false, 0.1)
    controller.press()
    await watch(table, 'F_SPINSTOPING')
    counted.push(panel.freeSpins)
  }
  expect(counted).toEqual([undefined, { current: 1, total: 8 }, undefined, { current: 9, total: 16 }])
})

test('the firebird has no part in more free games of the turtle', async () => {
  const table = new Table(game)
  const { controller, scene } = await table.open()
  table.server.test.results.push('FS1', 'FS1')
  controller.press()
  await watch(table, 'TRANSLATE_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  await watch(table, 'F_SHOW_RETIGGER')
  // Each has this place in its own free games.
  const [x, y] = casts[1]!.roles[0]!.rests.at
  const stage = scene.groups.free.children.flatMap((layer) => (layer instanceof Ly_Theme ? layer.children : []))
  const there = stage.flatMap(({ children }) => children).filter((node) => node.x === x && node.y === y)
  expect(there.map(({ visible }) => visible)).toEqual([true, false])
})

test('the help pages promise what the rules pay', () => {
  const told = game.help.pays.map(({ pay }) => pay)
  const paid = (pays: readonly number[], times = 1) => pays.flatMap((pay) => (pay ? [pay * times] : [])).reverse()
  // Two symbols that pay the same share a column.
  const columns = [3, 4, 6, 8, 10, 11, 12, 13].map((symbol) => rules.pays[symbol]!)
  expect(told).toEqual([paid(rules.scatters[0]!.pays, rules.lineCount), ...columns.map((pays) => paid(pays))].flat())
})
