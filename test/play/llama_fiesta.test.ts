import { expect, test, vi } from 'vitest'
import { simulate } from '../../scripts/returns'
import { game } from '../../src/QVR-APP-00016'
import { LitReels } from '../../src/QVR-APP-00016/lit_reels'
import { rules } from '../../src/QVR-APP-00016/rules'
import { BEHIND } from '../../src/slotgame/reels/cell_symbol'
import { Covers } from '../../src/slotlib/covers'
import { Table } from './play_game'
import { watch } from './watch'

test('firecrackers of a free game bring the next round, which waits for a press and has one more wild reel', async () => {
  const table = new Table(game)
  const { controller, math, grid } = await table.open()
  const quiet = Array(14).fill('nothing')
  table.server.test.results.push('feature', 'feature', ...quiet, 'feature', ...quiet, 'feature', ...quiet)
  controller.press()
  for (const round of [1, 2, 3, 4]) {
    await watch(table, 'F_PRE_WAIT_START', 200)
    expect([math.freeSpins.played, math.freeSpins.total]).toEqual([0, 15])
    await table.until(() => false, 20)
    expect(controller.state).toBe('F_PRE_WAIT_START')
    controller.press()
    await watch(table, 'F_WAIT')
    const { module, stages } = math.current!
    const wildReels = Array.from({ length: grid.cols }, (_, reel) => reel).filter((reel) =>
      stages[0]!.window.slice(reel * grid.rows, (reel + 1) * grid.rows).every((id) => id === rules.wild),
    )
    expect([module, wildReels]).toEqual([`FS${round}`, [1, 2, 3, 4].slice(4 - round)])
    // Firecrackers have left the reels, too: they fly.
    const flying = stages[0]!.window.filter((id) => id === 1).length
    expect(table.game.covered('free')).toHaveLength(round * grid.rows + flying)
    expect(math.freeSpins.total).toBe(15)
  }
  expect(rules.scatters[0]!.opens!({ module: 'FS4' } as never)).toBeUndefined()
})

test.each([
  ['FS1', 1, 0],
  ['FS1', 2, 1],
  ['FS2', 1, 1],
  ['FS2', 2, 2],
])('who comes back to %s in spin %i finds %i reels wild, as before that spin', async (module, spin, wild) => {
  const table = new Table(game)
  const { controller, math, panel } = await table.open()
  table.server.test.results.push('feature', 'feature', ...Array(20).fill('nothing'))
  controller.press()
  await table.until(() => {
    if (controller.state === 'F_PRE_WAIT_START') controller.press()
    return controller.state === 'F_SPINSTOPING' && math.module === module && panel.freeSpins?.current === spin
  }, 200)
  table.leave()
  const { scene, controller: again } = await table.open()
  const covers = scene.receivers.find((one): one is Covers => one instanceof Covers)
  expect([again.state, covers?.children.length]).toEqual(['IDLE', wild])
})

test('the spin key starts a round of free games; between two of them it is neither heard nor does it anything', async () => {
  const table = new Table(game)
  const { controller } = await table.open()
  const { input, sound } = table.engine
  const heard = vi.spyOn(sound, 'effect')
  const press = () => {
    heard.mockClear()
    input.key('Enter', true)
    return [controller.state, heard.mock.calls.some(([path]) => path === table.def.res.sound_btnclick)]
  }
  table.server.test.results.push('feature')
  expect(press()).toEqual(['SPIN', true])
  await watch(table, 'F_PRE_WAIT_START')
  await table.until(() => false, 0.1)
  expect(press()).toEqual(['F_WAIT_START', true])
  await watch(table, 'F_WAIT')
  expect(press()).toEqual(['F_WAIT', false])
})

test('after a free spin its cells are lit: until the next one, or until the first win has blinked', async () => {
  const table = new Table(game)
  const { controller, scene } = await table.open()
  const { window } = scene.receivers.find((one): one is LitReels => one instanceof LitReels)!
  const lit = () => window.children.filter(({ z, visible }) => z === BEHIND && visible).length
  table.server.test.results.push('feature', 'nothing', 'win')
  controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  const seen: number[] = []
  for (const [state, seconds] of [
    ['F_WAIT', 0.5],
    ['F_SPINSTOPING', 0.1],
    ['F_SHOWWIN', 0.1],
    ['F_SHOWWIN', 0.6],
  ] as const) {
    await watch(table, state)
    await table.until(() => false, seconds)
    seen.push(lit())
  }
  expect(seen).toEqual([15, 0, 15, 0])
})

test('a free game has a second round often enough to be seen', () => {
  // One round has 15 games.
  expect(simulate(rules, 50_000).spins).toBeGreaterThan(20)
})

test('the help pages promise what the rules pay', () => {
  const told = game.help.pays.map(({ pay }) => pay)
  // Queen and jack share their numbers.
  const paid = rules.pays.slice(2).filter((_, i) => i !== 7)
  expect(told).toEqual(paid.flatMap((pays) => pays.slice(2).reverse()))
})
