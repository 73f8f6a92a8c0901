import { expect, test, vi } from 'vitest'
import { Engine, type Node } from '../../src/engine'
import { NumberLabel } from '../../src/lib/widgets'
import { game } from '../../src/QVR-APP-00104'
import { Cpn_ExpaningAnm, expandedCells, expandingReels } from '../../src/QVR-APP-00104/expanding_wilds'
import { multiplierOf } from '../../src/QVR-APP-00104/multiplier'
import { MultiplierShow } from '../../src/QVR-APP-00104/multiplier_show'
import { rules } from '../../src/QVR-APP-00104/rules'
import { NewsPage } from '../../src/slotgame/stage/page'
import { LineDrawer } from '../../src/slotgame/wins/line_drawer'
import { withSlotResources } from '../../src/slotui/slot_resource'
import { finish } from './finish'
import { Table } from './play_game'
import { watch } from './watch'

test('a volcano that wins grows over its reel, and the wins that this brings are seen', async () => {
  const table = new Table(game, 9)
  await table.open()
  const { math, controller } = table.game
  const volcano = 0
  let brought = 0
  for (let spin = 0; spin < 40; spin++) {
    table.server.test.results.push(spin % 2 ? 'big' : 'win')
    controller.press()
    await watch(table, 'SPINSTOPING')
    expect(expandedCells(math.current!, table.game)).toEqual([])
    await watch(table, 'WAIT', 60)
    const { window, entries } = math.current!.stages[0]!
    const grown = expandedCells(math.current!, table.game)
    for (const { cells, symbol } of entries) {
      const hidden = cells.filter((cell) => ![symbol, volcano].includes(window[cell]!))
      expect(grown).toEqual(expect.arrayContaining(hidden))
      brought += hidden.length
    }
    controller.touchOther()
    await watch(table, 'IDLE')
  }
  expect(brought).toBeGreaterThan(0)
})

const numbersOn = (node: Node): string[] => [
  ...(node instanceof NumberLabel ? [node.text] : []),
  ...node.children.flatMap(numbersOn),
]

test('wins wait until the last volcano has grown', async () => {
  const table = new Table(game, 7)
  const { controller, math, scene } = await table.open()
  const { clock } = table.engine
  const grown: number[] = []
  scene.receivers.push({
    onReelRest: (reel) => {
      const grows = expandingReels(math.current!, table.game).includes(reel)
      grown[reel] = clock.now + (grows ? 46 / 30 : 0)
    },
  })
  let late = 0
  for (let spin = 0; spin < 12; spin++) {
    table.server.test.results.push('win')
    controller.press()
    await watch(table, 'SPINSTOPING')
    await table.until(() => controller.state !== 'SPINSTOPING', 20)
    expect(clock.now).toBeCloseTo(Math.max(...grown) + 0.1, 1)
    if (Math.max(...grown) > grown[4]!) late++
    await watch(table, 'WAIT')
    controller.touchOther()
    await watch(table, 'IDLE')
  }
  expect(late).toBeGreaterThan(0)
})

test('the multiplier of a free spin stays what it was until it has gone', async () => {
  const table = new Table(game, 4)
  const { controller, scene } = await table.open()
  const show = scene.groups.free.children.find((layer) => layer instanceof MultiplierShow)!
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  await table.engine.live(0.1)
  controller.press()
  const seen = new Set<string>()
  let before: string[] = []
  for (let spin = 0; spin < 8; spin++) {
    await watch(table, 'F_SPINSTOPING')
    const now = String(multiplierOf(table.game))
    expect(new Set(numbersOn(show))).toEqual(new Set([...before, now]))
    await table.engine.live(0.5)
    expect(new Set(numbersOn(show))).toEqual(new Set([now]))
    before = [now]
    seen.add(now)
    await watch(table, 'F_WAIT')
  }
  expect(seen.size).toBeGreaterThan(1)
})

test('who comes back on the way into the free game finds volcanoes grown', async () => {
  const table = new Table(game, 9)
  await table.open()
  table.server.test.results.push('feature')
  table.game.controller.press()
  await watch(table, 'F_TRANSLATE')
  table.server.disconnect()
  table.leave()
  const { math, scene } = await table.open()
  await watch(table, 'F_TRANSLATE')
  expect(expandingReels(math.result('base')!, table.game)).toEqual([1])
  const volcanoes = scene.groups.base.children.find((node) => node instanceof Cpn_ExpaningAnm)!
  expect(volcanoes.children.map(({ opacity }) => opacity)).toEqual([0, 255, 0, 0, 0])
})

test('in free games the music rises when the count ends', async () => {
  const table = new Table(game, 7)
  const { controller } = await table.open()
  let volume = 1
  vi.spyOn(table.engine.sound, 'duck').mockImplementation((to) => {
    volume = to
  })
  table.server.test.results.push('feature', 'win')
  controller.press()
  await finish(table, 'F_SHOWWIN')
  expect(volume).toBeLessThan(1)
  await table.until(() => volume === 1, 20)
  expect(controller.state).toBe('F_SHOWWIN')
})

test('a line is drawn only for a win that has its turn alone; the others have frames', async () => {
  const drawer = new LineDrawer(await new Table(game).open())
  const draw = vi.spyOn(drawer, 'draw')
  const entries = [0, 1].map((line) => ({ line, symbol: 5, credit: 5, multiplier: 1, type: 0, cells: [0, 3, 6] }))
  drawer.show({ entries: entries.slice(0, 1), show: true })
  drawer.show({ entries, show: true })
  expect(draw.mock.calls.map(([points, boxes]) => [points.length > 0, boxes.length])).toEqual([
    [true, 3],
    [false, 3],
    [false, 3],
  ])
})

test.each([
  ['no room for all of them', 12, []],
  ['room for just as many', 16, ['8']],
])('news of more free games count them, but with %s', async (_name, cap, counted) => {
  const engine = new Engine()
  const def = { ...withSlotResources(game), cap }
  const res = engine.pictures.bundle(def.res).addClips(def.clips)
  const table = new Table(def, 1, { engine, res, rules: [{ ...rules, cap }] })
  const { controller, scene, math } = await table.open()
  table.server.test.results.push('feature', 'feature')
  controller.press()
  await watch(table, 'F_TRIGGER')
  expect((await finish(table, 'F_SHOW_RETIGGER')).at(-1)).toBe('F_SHOW_RETIGGER')
  expect(math.freeSpins.total).toBe(cap)
  const page = scene.groups.free.children.filter((layer) => layer instanceof NewsPage)
  expect(page.flatMap(numbersOn)).toEqual(counted)
})
