import { expect, test } from 'vitest'
import { Button, type Node } from '../../src/engine'
import { cut, NO_PICTURE } from '../../src/engine/pictures'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00044'
import { rules } from '../../src/QVR-APP-00044/rules'
import { drawStops, evaluate } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID } from '../../src/slotgame/protocol/game_pb'
import { CellSymbol } from '../../src/slotgame/reels/cell_symbol'
import type { Ly_Reels } from '../../src/slotgame/reels/ly_reels'
import { finish } from './finish'
import { Table } from './play_game'
import { watch } from './watch'

const wait = (table: Table, seconds: number) => table.until(() => false, seconds)

/** The first eggs, by their numbers, and the cells of their chicks. */
test.each([
  [0, 11, [3, 14]],
  [6, 2, [10, 9]],
])(
  'the chicks of eggs %i and %i stay to the last free game, whenever the player leaves',
  async (first, second, cells) => {
    // An answer needn't repeat where the eggs lie.
    const amend = (message: GameMessage) => {
      if (message.msgid === EMSGID.eOptionRecall) message.lockPattern = []
    }
    const table = new Table(game, 5, { amend })
    const { controller, picks, math } = await table.open()
    table.server.test.results.push('feature')
    controller.press()
    await watch(table, 'F_PRE_WAIT_START')
    expect([picks.pick(first), picks.pick(second)]).toEqual([true, false])
    await watch(table, 'F_WAIT_START')
    expect(math.freeSpins.locked).toEqual(cells.slice(0, 1))

    const leave = async () => {
      table.server.disconnect()
      table.leave()
      return table.open()
    }
    let back = await leave()
    await wait(table, 0.1)
    expect([back.controller.state, back.math.freeSpins.locked]).toEqual(['F_WAIT_START', cells.slice(0, 1)])
    expect((table.engine.sound as SilentSound).playing).toBe(game.res.sound_featurebackground)
    expect([back.picks.pick(first), back.picks.pick(second)]).toEqual([false, true])
    await wait(table, 0.1)
    expect(back.controller.state).toBe('F_WAIT_START')

    back = await leave()
    await wait(table, 0.1)
    expect(back.controller.state, 'nothing is left to pick').toMatch(/^F_SPIN/)
    await watch(table, 'F_SHOWWIN')

    back = await leave()
    await watch(table, 'F_CHEKRESULT', 300)
    expect(back.math.freeSpins.played).toBe(10)
    expect([...back.math.freeSpins.locked].sort()).toEqual([...cells].sort())
    expect([back.covered('free'), back.covered('base')]).toEqual([back.math.freeSpins.locked, []])
    await watch(table, 'WAIT')
    expect(back.math.freeSpins.locked).toEqual([])
  },
)

/** The eggs that can be seen, and how many of them may be picked. */
function eggs({ game: { scene } }: Table): [laid: number, ready: number] {
  const buttons = (node: Node): Button[] => [
    ...(node instanceof Button ? [node] : []),
    ...node.children.flatMap((child) => (child.visible ? buttons(child) : [])),
  ]
  const laid = buttons(scene.groups.free)
  return [laid.length, laid.filter(({ enabled }) => enabled).length]
}

test('all eggs are there after four seconds, and may be picked when the show has gone', async () => {
  const table = new Table(game, 5)
  const { controller } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  const seen = []
  for (const seconds of [3.95, 0.1, 2.2, 0.1]) {
    await wait(table, seconds)
    seen.push(eggs(table))
  }
  expect(seen).toEqual([
    [0, 0],
    [12, 0],
    [12, 0],
    [12, 12],
  ])
})

test.each([0, 2])('the reels wait in the dark for %i wilds that the server names for a free spin', async (count) => {
  const amend = (message: GameMessage) => {
    const result = message.msgid === EMSGID.eResultRecall ? message.result : undefined
    if (result?.moduleId.startsWith('FS'))
      result.randomSybPattern = Array.from({ length: 20 }, (_, i) => (i < count ? 0 : 255))
  }
  const table = new Table(game, 5, { amend })
  table.server.test.results.push('feature')
  const { controller, scene } = await table.open()
  controller.press()
  await finish(table, 'F_SPINSTOPING')
  const reels = scene.groups.free.children.find(({ name }) => name === 'reels') as Ly_Reels
  const isDark = () => reels.window.cell(7)!.color !== 0xffffff
  await wait(table, 0.5)
  const begun = isDark()
  const [stopping] = await watch(table, 'F_SHOWWIN')
  // One second for each, and one more.
  expect([begun, isDark(), Math.round(0.5 + stopping![1])]).toEqual([count > 0, false, 3 + (count && count + 1)])
})

test('no free game begins on strips that the server hasn’t named', async () => {
  const amend = (message: GameMessage) => {
    if (message.msgid === EMSGID.eOptionRecall) message.winNextmodule = ''
  }
  const table = new Table(game, 5, { amend })
  const { controller, picks } = await table.open()
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  picks.pick(0)
  await watch(table, 'F_WAIT_START')
  expect(table.alarms).toEqual([])
  picks.pick(1)
  await wait(table, 5)
  expect([table.alarms, controller.state]).toEqual([['Error Moduleid!'], 'F_WAIT_START'])
})

test('from the total on keys are silent until the win counts', async () => {
  const table = new Table(game, 5)
  const { controller, scene } = await table.open()
  const clicks = (): number => {
    scene.onKey!('KeyZ', true)
    return (table.engine.sound as SilentSound).effects.filter((path) => path.endsWith('/BtnClick.mp3')).length
  }
  expect(clicks()).toBe(1)
  table.server.test.results.push('feature')
  controller.press()
  await finish(table, 'F_CHEKRESULT')
  const before = clicks()
  await watch(table, 'PRE_SHOWWIN')
  expect(clicks()).toBe(before)
  await watch(table, 'SHOWWIN')
  expect(clicks()).toBe(before + 1)
})

test('chicks that win move until the next spin, and below the total', async () => {
  const table = new Table(game, 5)
  const { controller, picks, res, scene } = await table.open()
  const frames = Array.from({ length: 45 }, () => cut(NO_PICTURE, 0, 0, 1, 1))
  res.clip = () => ({ frames, frameTime: 1 / 30, length: 1.5 })
  table.server.test.results.push('feature', ...Array<string>(10).fill('win'))
  controller.press()
  await watch(table, 'F_PRE_WAIT_START')
  picks.pick(0)
  await watch(table, 'F_WAIT_START')
  picks.pick(1)
  const shown = () =>
    scene.groups.free.children
      .flatMap(({ children }) => children)
      .flatMap((node) => (node instanceof CellSymbol && node.info?.back ? [frames.indexOf(node.picture!)] : []))
  for (const state of ['F_WAIT', 'F_CHEKRESULT']) {
    await watch(table, state, 300)
    const before = shown()
    await wait(table, 0.1)
    expect([controller.state, shown()]).toEqual([state, before.map((frame) => (frame + 3) % 45)])
  }
})

test('whichever reels the chicks sit on, the free games pay about the same', () => {
  const stake = { bet: 1, total: rules.lineCount }
  const pays = [1, 2, 3, 4].flatMap((left) =>
    [1, 2, 3, 4].slice(left - 1).map((right) => {
      const locked = [10 * left + 1, 10 * right + 2]
      const module = rules.moduleOf!(1, 10, [...locked].reverse())
      const random = seeded(44)
      let won = 0
      for (let spin = 0; spin < 20_000; spin++) {
        const stops = drawStops(rules.strips[module]!, random)
        won += evaluate(rules, module, stops, stake, random, { multiplier: 1, locked, notes: {} }).total
      }
      return won / 20_000 / stake.total
    }),
  )
  expect(pays).toHaveLength(10)
  expect(Math.max(...pays) / Math.min(...pays)).toBeLessThan(1.2)
})
