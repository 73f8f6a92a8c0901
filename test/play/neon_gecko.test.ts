import { expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00065'
import { rules } from '../../src/QVR-APP-00065/rules'
import { PathReveal, pathWaves } from '../../src/slotlib/path_reveal'
import { finish } from './finish'
import { Table } from './play_game'
import { watch } from './watch'

test.each<[name: string, cells: number[], waves: string[]]>([
  ['nothing without the second cell of the first reel', [0, 4, 7], []],
  ['to the right, down and up, but never over an edge', [0, 1, 2, 3, 5], ['1 start', '2 down 0 up', '5 right 3 right']],
  ['never to the left', [1, 2, 5, 8, 7, 6, 3], ['1 start', '2 down', '5 right', '8 right', '7 up', '6 up']],
  ['once to each cell', [1, 2, 4, 5], ['1 start', '4 right 2 down', '5 down']],
])('light runs %s', (_name, cells, waves) => {
  const told = pathWaves(cells, { rows: 3 }).map((wave) => wave.map(({ cell, way }) => `${cell} ${way}`).join(' '))
  expect(told).toEqual(waves)
})

/** Reels that show the same symbol in every row of a reel's middle, and none above and below. */
const across = (...symbols: number[]) => symbols.map((symbol) => [symbol, 0, 0, 0, 0, 0])

test.each<[signs: number[], seconds: number, runs: number]>([
  [[2, 0, 0, 0], 1.3, 0],
  [[2, 2, 0, 2], 1.3, 1],
  [[2, 2, 2, 2], 1.9, 3],
  // The second one is golden: no title covers it before it has told its value.
  [[2, 3, 0, 0], 2, 1],
])(
  'signs %j are lit for %d s before they are counted, and stay so until the next spin',
  async (signs, seconds, runs) => {
    const table = new Table(game, 3, { rules: [{ ...rules, strips: { ...rules.strips, BS: across(...signs) } }] })
    await table.open()
    table.server.test.results.push([0, 0, 0, 0])
    table.game.controller.press()
    await watch(table, 'PRE_SHOWWIN')
    expect((await watch(table, 'SHOWWIN'))[0]).toEqual(['PRE_SHOWWIN', seconds])
    const { effects } = table.engine.sound as SilentSound
    expect(effects.filter((path) => path.endsWith('Expending.mp3'))).toHaveLength(runs)
    await watch(table, 'WAIT')
    table.game.controller.touchOther()
    await watch(table, 'IDLE')
    await table.until(() => false, 1)
    const [under] = table.game.scene.groups.base.children.filter((layer) => layer instanceof PathReveal)
    expect(under!.children.length, 'signs that stay lit').toBeGreaterThan(0)
    table.game.controller.press()
    await watch(table, 'SPINSTOPING')
    await table.until(() => false, 0.3)
    expect(under!.children.length).toBe(0)
  },
)

test('geckos that have opened the free game move again while the signs beside them are lit', async () => {
  const BS = [2, 2, 2, 0].map((sign) => [sign, sign && 1, 0, 0, 0, 0])
  const table = new Table(game, 3, { rules: [{ ...rules, strips: { ...rules.strips, BS } }] })
  const { controller } = await table.open()
  table.server.test.results.push([0, 0, 0, 0])
  controller.press()
  await finish(table, 'PRE_SHOWWIN')
  expect(controller.marks.moving).toEqual([2, 5, 8])
})
