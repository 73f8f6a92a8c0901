import { expect, test } from 'vitest'
import { game } from '../../src/QVR-APP-00066'
import { rules, SAFE } from '../../src/QVR-APP-00066/rules'
import { Safes } from '../../src/QVR-APP-00066/safes'
import { drawStops, windowAt } from '../../src/slotgame/math/game_math'
import { goldenWilds } from '../../src/slotgame/math/golden_wilds'
import { seeded } from '../../src/slotgame/math/random'
import { Amount } from '../../src/slotgame/reels/cell_symbol'
import { Table } from './play_game'
import { seen } from './reels'
import { watch } from './watch'

const random = seeded(66)

/** How a wild looks that fills the bag. */
const GOLDEN_WILD = 11

/** Stops of a spin with so many safes, with a wild, and without rubies. */
function stops(safes: number, module = 'FS'): number[] {
  const strips = rules.strips[module]!
  for (let tries = 0; tries < 100_000; tries++) {
    const drawn = drawStops(strips, random)
    const window = windowAt(strips, drawn, 3).flat()
    if (window.filter((symbol) => symbol === SAFE).length === safes && window.includes(0) && !window.includes(1))
      return drawn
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

test('an open safe shows what the game server says that it pays', async () => {
  const amend: typeof rules.amend = (spin, random) => {
    rules.amend!(spin, random)
    if (spin.module === 'FS') spin.fields.captureAward = 7
  }
  const table = new Table(game, 4, { rules: [{ ...rules, amend }] })
  const { controller, scene, bets } = await table.open()
  table.server.test.results.push('FS', stops(1))
  controller.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  controller.press()
  await watch(table, 'F_PLAYP5')
  await table.until(() => false, 0.4)
  const safes = scene.groups.free.children.find((layer) => layer instanceof Safes)!
  const amounts = safes.children.flatMap(({ children }) => children).filter((node) => node instanceof Amount)
  expect(amounts.map(({ number }) => number)).toEqual([7 * bets.bet])
})

test('a golden wild stays golden as it goes out with the next spin', async () => {
  let isFirst = true
  const amend: typeof rules.amend = ({ fields }) => {
    fields.goldenWildFlag = Array(20).fill(isFirst)
  }
  const table = new Table(game, 4, { rules: [{ ...rules, amend }] })
  await table.open()
  table.server.test.results.push(stops(0, 'BS'), 'nothing')
  table.press()
  await watch(table, 'SPINSTOPING')
  await table.until(() => {
    if (table.game.controller.state === 'WAIT') table.game.controller.touchOther()
    return table.game.controller.state === 'IDLE'
  }, 60)
  const before = seen(table.game)
  expect(before.flat()).toContain(GOLDEN_WILD)
  isFirst = false
  table.press()
  await watch(table, 'SPINSTOPING')
  expect(seen(table.game)).toEqual(before)
})

test('who comes back to the coins of a free spin finds its safes open, and how many games have been played', async () => {
  const golden = goldenWilds({ wild: 0, golden: 1, opens: 1, modules: ['FS'] })
  const amend: typeof golden.amend = (spin, random) => {
    rules.amend!(spin, random)
    golden.amend(spin, random)
  }
  const table = new Table(game, 4, { rules: [{ ...rules, amend }] })
  await table.open()
  table.server.test.results.push('FS', stops(2))
  table.press()
  await watch(table, 'F_WAIT_START')
  await table.until(() => false, 0.1)
  table.press()
  await watch(table, 'F_ENTERJP414')
  await table.until(() => false, 9)
  expect(table.game.picks.pick(0)).toBe(true)
  await table.until(() => false, 1)
  const found = ({ scene, panel }: typeof table.game) => [
    scene.groups.free.children.find((layer) => layer instanceof Safes)?.children.length,
    panel.freeSpins,
  ]
  const before = found(table.game)
  expect(before).toEqual([2, { current: 1, total: 10 }])
  table.server.disconnect()
  table.leave()
  const back = await table.open()
  expect([back.controller.state, ...found(back)]).toEqual(['F_ENTERJP414', ...before])
})
