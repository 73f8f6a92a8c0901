import { expect } from 'vitest'
import type { Table } from './play_game'

/** Plays on without a press; tells the states and how long each lasted. */
export async function watch(table: Table, until: string, seconds = 60): Promise<[state: string, seconds: number][]> {
  const { controller } = table.game
  const seen: [string, number][] = []
  let begun = table.engine.clock.now
  let state = ''
  const there = await table.until(() => {
    if (controller.state !== state) {
      const { now } = table.engine.clock
      if (seen.length) seen.at(-1)![1] = Math.round((now - begun) * 10) / 10
      begun = now
      state = controller.state
      seen.push([state, 0])
    }
    return state === until
  }, seconds)
  expect(there, `${until} after ${seen.map(([name]) => name).join(' ')}`).toBe(true)
  return seen
}
