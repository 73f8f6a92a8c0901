import { expect, test } from 'vitest'
import type { Node } from '../../src/engine/node'
import { Skeleton } from '../../src/engine/skeleton'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00050'
import { rules } from '../../src/QVR-APP-00050/rules'
import { Table } from './play_game'
import { watch } from './watch'

/** Stops that show a temple door on each of the three middle reels. */
const doors = (module: string) => rules.strips[module]!.map((strip) => Math.max(0, strip.indexOf(1)))

async function sit(): Promise<Table> {
  const table = new Table(game)
  await table.open()
  return table
}

const played = (table: Table, part: string) =>
  (table.engine.sound as SilentSound).effects
    .map((path) => path.replace(/^.*\/|\.mp3$/g, ''))
    .filter((name) => name.startsWith(part))

test('three doors open on the river by night, and wait there for START', async () => {
  const table = await sit()
  const { controller, math, scene, panel } = table.game
  table.server.test.results.push(doors('BS'), doors('FS'), 'win')
  controller.press()
  const way = await watch(table, 'F_WAIT_START')
  expect(way.at(-2)).toEqual(['F_SHOWSCATTERWIN', expect.any(Number)])
  expect([scene.shown, math.freeSpins.total, played(table, 'doorsound')]).toEqual(['base', 10, ['doorsound']])
  await table.until(() => false, 30)
  expect([scene.shown, controller.state]).toEqual(['free', 'F_WAIT_START'])

  controller.press()
  await watch(table, 'F_SHOW_RETIGGER')
  expect(panel.freeSpins).toEqual({ current: 1, total: 10 })
  await table.until(() => false, 1.1)
  expect(panel.freeSpins).toEqual({ current: 1, total: 15 })
  await watch(table, 'F_SHOWWIN')
  await watch(table, 'F_PRE_SHOWWIN')
  expect(panel.freeSpins).toEqual({ current: 2, total: 20 })
  expect((await watch(table, 'F_SHOWWIN'))[0]).toEqual(['F_PRE_SHOWWIN', 0.6])
})

test('doors and board move from the first picture on: nobody sees them closed before', async () => {
  const table = await sit()
  const { controller, scene } = table.game
  const clips = (node: Node): (string | undefined)[] => [
    ...(node instanceof Skeleton ? [node.playing()] : []),
    ...node.children.flatMap(clips),
  ]
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  for (const group of ['base', 'free'] as const)
    expect(clips(scene.groups[group]).filter((clip) => clip === 'start')).toHaveLength(2)
})

test('who presses before the doors have closed is in the free game at once', async () => {
  const table = await sit()
  const { controller, scene } = table.game
  table.server.test.results.push('feature')
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  expect([controller.state, scene.shown]).toEqual(['F_SPIN', 'free'])
})

test('three sounds accompany the reels in turn', async () => {
  const table = await sit()
  for (let i = 0; i < 4; i++) {
    table.server.test.results.push('nothing')
    table.game.controller.press()
    await watch(table, 'IDLE')
  }
  expect(played(table, 'Rollingeffect')).toEqual(['01', '02', '03', '01'].map((turn) => `Rollingeffect${turn}`))
})
