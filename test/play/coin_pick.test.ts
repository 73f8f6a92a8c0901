import { create } from '@bufbuild/protobuf'
import { expect, test } from 'vitest'
import type { NumberLabel } from '../../src/lib/widgets'
import { game as velvet } from '../../src/QVR-APP-00022'
import { rules } from '../../src/QVR-APP-00022/rules'
import type { GameDef } from '../../src/slotgame/definition'
import { goldenWilds } from '../../src/slotgame/math/golden_wilds'
import { AwardSchema, LocalJackpotSchema } from '../../src/slotgame/protocol/game_pb'
import { decodePrizes } from '../../src/slotgame/results'
import { withCoinPick } from '../../src/slotlib/jp414'
import { PrizeNumbers } from '../../src/slotlib/jp414/scroll_info'
import { Table, type TableOptions } from './play_game'
import { watch } from './watch'

const game = withCoinPick(velvet, { at: [1010, 630] }, true)

/** A table where every wild is golden, and opens the pick of coins or doesn't. */
async function sit(
  opens: number,
  { def = game, module = 'BS', ...options }: TableOptions & { def?: GameDef; module?: string } = {},
): Promise<Table> {
  const golden = goldenWilds({ wild: 0, golden: 1, opens, modules: [module] })
  const table = new Table(def, 4, { ...options, rules: [{ ...rules, ...golden }] })
  await table.open()
  return table
}

const COINS = [355, 544, 734, 924].flatMap((x) => [496, 326, 156].map((y) => [x, y] as const))
const turned = ({ game }: Table): number => game.picks.turned.filter((prize) => prize > 0).length

/** Touches one coin after the other until a prize is decided; answers how many it took. */
async function turnAll(table: Table): Promise<number> {
  for (const [i, [x, y]] of COINS.entries()) {
    table.engine.input.tap(x, y)
    // The next one must wait for the answer.
    table.engine.input.tap(...COINS[(i + 1) % COINS.length]!)
    await table.until(() => false, 0.2)
    if (!turned(table)) return i + 1
    expect(turned(table)).toBe(i + 1)
  }
  throw new Error('no prize was decided')
}

test('the bag opens on coins that are turned one by one, and their prize joins the round', async () => {
  const table = await sit(1)
  const { controller, panel, math } = table.game
  table.server.test.results.push('JP')
  controller.press()
  const way = await watch(table, 'ENTERJP414')
  expect(way).toContainEqual(['PREJP414', expect.any(Number)])
  const before = panel.win
  await table.until(() => false, 4)
  table.engine.input.tap(...COINS[0]!)
  await table.until(() => false, 0.2)
  expect(turned(table), 'the curtains are still closed').toBe(0)
  await table.until(() => false, 2)
  await turnAll(table)
  const prize = panel.win - before
  expect(prize / math.current!.bet.total).toBeGreaterThanOrEqual(5)
  expect((await watch(table, 'WAIT'))[0]![1]).toBeCloseTo(6.8, 0)
  controller.touchOther()
  await watch(table, 'IDLE')
  table.server.settle(table.player)
  expect([table.won, table.player.credit]).toEqual([math.current!.total, table.game.host.wallet.balance])
})

test('the server lists the prizes, and amounts on the screen follow the bet', async () => {
  const { game } = await sit(0)
  expect(game.session.prizes).toEqual([{ grand: 400, major: 200, minor: 20, mini: 5 }])
  const awardList = [0, 1, 5].map((id) => create(AwardSchema, { id, pay: 7n }))
  expect(decodePrizes(create(LocalJackpotSchema, { awardList }))).toEqual({ grand: 0, major: 0, minor: 0, mini: 7 })
  const meter = new PrizeNumbers(game, { 4: [0, 0], 3: [0, 0], 2: [0, 0], 1: [0, 0] })
  const shown = () => meter.children.map((label) => (label as NumberLabel).number / game.bets.cents)
  for (const step of [0, 1]) {
    game.bets.choose(step)
    meter.refresh()
    expect(shown()).toEqual([5, 20, 200, 400])
  }
})

test('a bag without coins calms down', async () => {
  const table = await sit(0)
  const strip = rules.strips.BS![2]!
  table.server.test.results.push([1, 1, strip.indexOf(0), 1, 1])
  table.game.controller.press()
  expect(await watch(table, 'IDLE')).toContainEqual(['ENTERJP414', 1])
})

test('powder of a late reel keeps nobody waiting', async () => {
  const table = await sit(0, { def: { ...game, stopsApart: () => 1 } })
  const wild = [1, 4].map((reel) => rules.strips.BS![reel]!.indexOf(0))
  table.server.test.results.push([1, wild[0]!, 1, 1, wild[1]!])
  table.game.controller.press()
  const way = await watch(table, 'ENTERJP414')
  expect(way.map(([state]) => state)).not.toContain('PREJP414')
})

test.each([
  ['ENTERJP414', 'BS', ['JP']],
  ['F_ENTERJP414', 'FS', ['feature', 'JP']],
])('who comes back to the coins in %s finds them as they were', async (state, module, results) => {
  const table = await sit(1, { module })
  table.server.test.results.push(...results)
  table.press()
  await table.until(() => {
    const { controller } = table.game
    if (controller.state === 'F_WAIT_START') controller.press()
    return controller.state === state
  }, 60)
  await table.until(() => false, 9)
  table.engine.input.tap(...COINS[5]!)
  await table.until(() => turned(table) > 0, 1)
  const before = table.game.math.freeSpins
  table.server.disconnect()
  table.leave()
  const { controller, math } = await table.open()
  expect([controller.state, turned(table), math.freeSpins]).toEqual([state, 1, before])
  await table.until(() => false, 2.5)
  table.engine.input.tap(...COINS[5]!)
  await table.until(() => false, 0.5)
  expect(turned(table), 'that coin is turned').toBe(1)
})

test.each([
  ['ENTERJP414', 'BS', ['JP']],
  ['F_ENTERJP414', 'FS', ['feature', 'JP']],
])('who is cut off in %s before the prize was put away sees it again, once', async (state, module, results) => {
  const table = await sit(1, { module })
  const { server, player } = table
  server.test.results.push(...results)
  table.press()
  const reach = (wanted: string) =>
    table.until(() => {
      const { controller } = table.game
      if (controller.state === wanted) return true
      // Other free spins may bring coins, too.
      if (controller.state === 'F_WAIT_START' || controller.state === 'F_ENTERJP414') table.press()
      return false
    }, 900)
  await reach(state)
  await table.until(() => false, 9)
  await turnAll(table)
  await table.until(() => false, 3)
  const { credit } = table.game.math.freeSpins
  const comeBack = async () => {
    server.disconnect()
    table.leave()
    await table.open()
    return table.game
  }
  const { controller, math, host } = await comeBack()
  // While it is shown the balance is without it.
  expect([controller.state, math.freeSpins.credit, table.alarms]).toEqual([state, credit, []])
  if (module === 'BS') expect(player.credit - host.wallet.balance).toBe(math.current!.total)
  expect((await watch(table, state === 'ENTERJP414' ? 'WAIT' : 'F_WAIT'))[0]).toEqual([state, 7])
  await reach('WAIT')
  controller.touchOther()
  await table.until(() => controller.state === 'IDLE', 5)
  server.settle(player)
  expect([table.rounds, host.wallet.balance]).toEqual([1, player.credit])
  expect((await comeBack()).controller.state).toBe('IDLE')
})

test('on a slow line the reels turn until the coins are there', async () => {
  const table = await sit(1, { whole: new Promise(() => {}) })
  table.server.test.results.push('JP')
  table.game.controller.press()
  expect(await table.until(() => table.game.controller.held, 2)).toBe(true)
})
