import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00066'
import { rules, SAFE } from '../../src/QVR-APP-00066/rules'
import { drawStops, windowAt } from '../../src/slotgame/math/game_math'
import { seeded } from '../../src/slotgame/math/random'
import { Table } from './play_game'
import { watch } from './watch'

const random = seeded(66)

/** Stops of a free spin with so many safes, and without rubies. */
function stops(safes: number): number[] {
  const strips = rules.strips.FS!
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(strips, random)
    const window = windowAt(strips, drawn, 3).flat()
    if (window.filter((symbol) => symbol === SAFE).length === safes && !window.includes(1)) return drawn
  }
  throw new Error(`no spin has ${safes} safes`)
}

test.each([1, 3])('in the vault each of %i safes pays what the rubies that opened it were worth', async (safes) => {
  const table = new Table(game)
  await table.open()
  const { controller, math } = table.game
  table.server.test.results.push('FS', stops(safes))
  controller.press()
  await watch(table, 'F_WAIT_START')
  const loot = math.triggerPay()
  expect(loot).toBeGreaterThan(0)
  await table.until(() => false, 0.5)
  controller.press()
  const way = await watch(table, 'F_SHOWWIN')
  // They open one after the other.
  expect(way).toContainEqual(['F_PLAYP5', 0.5 * safes])
  const paid = math.current!.stages[0]!.entries.find(({ symbol }) => symbol < 0)
  expect([paid?.cells.length, paid?.credit]).toEqual([safes, safes * loot])
  await watch(table, 'WAIT', 300)
  controller.touchOther()
  await watch(table, 'IDLE')
  table.server.settle(table.player)
  expect([table.alarms, table.player.credit]).toEqual([[], table.game.host.wallet.balance])
})
