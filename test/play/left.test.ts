import { expect, test } from 'vitest'
import type { SilentSound } from '../../src/engine/sound'
import type { Game } from '../../src/slotgame/game'
import { games } from './games'
import { Table } from './play_game'

const feature = async (table: Table) => {
  table.server.test.results.push('feature')
  table.game.controller.press()
  await table.until(() => table.game.controller.group === 'free', 60)
}
const jackpot = async ({ game }: { game: Game }) =>
  game.controller.queueAward({ kind: 'jackpot', cents: 100, pool: 0, seen() {} })

test.each([
  ['a free game that goes on', feature, async () => {}],
  ['a jackpot that is to be shown', async () => {}, jackpot],
])('who leaves while the last pictures for %s are on their way is left alone by them', async (_name, before, after) => {
  const table = new Table(games[0]!, 11)
  await table.open()
  await before(table)
  table.leave()
  let come = () => {}
  const whole = new Promise<void>((resolve) => {
    come = resolve
  })
  Object.assign(table, { arrivals: { whole } })
  await table.open()
  await after(table)
  table.leave()
  const { controller } = table.game
  const { state } = controller
  come()
  await table.until(() => false, 1)
  expect([controller.state, (table.engine.sound as SilentSound).playing]).toEqual([state, undefined])
})
