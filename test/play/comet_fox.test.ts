import { expect, test } from 'vitest'
import type { Node } from '../../src/engine'
import type { SilentSound } from '../../src/engine/sound'
import { game } from '../../src/QVR-APP-00005'
import { finish } from './finish'
import { Table } from './play_game'
import { watch } from './watch'

const named = (node: Node, name: string): Node[] =>
  node.visible ? [...(node.name === name ? [node] : []), ...node.children.flatMap((child) => named(child, name))] : []

test('who comes back after the picks finds no boards, and sees the next passage as the first one', async () => {
  const table = new Table(game)
  await table.open()
  const boards = () => named(table.game.scene, 'caption').length
  const { effects } = table.engine.sound as SilentSound
  const open = async () => {
    effects.length = 0
    table.server.test.results.push('feature')
    table.game.controller.press()
    await watch(table, 'F_PRE_WAIT_START')
    await table.until(() => false, 1)
  }
  await open()
  expect(boards()).toBe(2)
  table.press(0)
  await watch(table, 'F_WAIT_START')
  table.press(0)
  await table.until(() => table.game.math.freeSpins.total > 0, 5)

  table.server.disconnect()
  table.leave()
  const { math } = await table.open()
  await table.until(() => false, 0.5)
  expect([table.game.controller.state, math.freeSpins.total > 0, boards()]).toEqual(['F_WAIT_START', true, 0])
  await finish(table)
  await open()
  expect(effects).toContain(game.res.sound_Trans)
})
