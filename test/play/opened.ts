import { expect } from 'vitest'
import { PathReveal } from '../../src/slotlib/path_reveal'
import type { Table } from './play_game'
import { watch } from './watch'

/** What a path has opened is there when its win has been counted, stays at rest, and fades as the next spin begins. */
export async function expectOpened(table: Table): Promise<void> {
  const { controller, scene } = table.game
  const opened = () => scene.receivers.flatMap((one) => (one instanceof PathReveal ? one.children : [])).length
  await watch(table, 'WAIT')
  controller.touchOther()
  await watch(table, 'IDLE')
  expect(opened()).toBeGreaterThan(0)
  controller.press()
  await watch(table, 'SPINSTOPING')
  await table.until(() => false, 0.3)
  expect(opened()).toBe(0)
}
