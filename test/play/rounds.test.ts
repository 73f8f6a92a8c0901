import { clearField } from '@bufbuild/protobuf'
import { describe, expect, test } from 'vitest'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID, ResultRecallSchema, Status_Code } from '../../src/slotgame/protocol/game_pb'
import type { State } from '../../src/slotgame/states'
import { finish } from './finish'
import { games } from './games'
import { kinds } from './kinds'
import { playGame, Table } from './play_game'

describe.each([
  ...games.map((def) => [def.id, def, undefined, 'feature'] as const),
  ...kinds.map(([def, rules, free]) => [def.id, def, { rules: [rules] }, free] as const),
])('%s', (_id, def, options, _free) => {
  test('plays on and on without losing a coin', { timeout: 60_000 }, async () => {
    const report = await playGame(def, options ? 500 : 1500, 7, options)
    expect(report).toMatchObject({ hung: 0, lostCents: 0, alarms: 0 })
    expect(report.features).toBeGreaterThan(0)
  })
})

describe('an answer that', () => {
  const open = async () => {
    const table = new Table(games[0]!, 3)
    const game = await table.open()
    return { table, game, fates: table.server.test.fates, before: table.player.credit }
  }

  test('comes twice counts once', async () => {
    const { table, fates } = await open()
    table.server.test.results.push('feature')
    table.game.controller.press()
    await finish(table, 'F_SPIN')
    const { freeSpins } = table.game.math
    const total = freeSpins.total
    fates.set(EMSGID.eResultRecall, 'repeat')
    await finish(table, 'F_SPINSTOPING')
    await table.until(() => false, 0.5)
    expect([table.alarms, freeSpins.total]).toEqual([[], total])
    await finish(table)
    table.leave()
    await table.until(() => false, 0.1)
    expect(table.player.credit).toBe(1_000_000_000 - table.staked + table.won)
  })

  test.each([
    ['is lost raises the alarm after a while', 'drop', 35],
    ['says no raises the alarm at once', 'refuse', 1],
    ['never comes because the connection ended raises the alarm at once', 'close', 1],
  ] as const)('%s, and the round is there at the next visit', async (_name, fate, seconds) => {
    const { table, fates, before } = await open()
    fates.set(EMSGID.eResultRecall, fate)
    table.game.controller.press()
    expect(await table.until(() => table.alarms.length > 0, seconds)).toBe(true)
    table.leave()
    await table.open()
    expect(table.game.host.wallet.balance).toBe(before - table.staked + table.won)
    expect(table.player.credit).toBe(table.game.host.wallet.balance)
  })

  const { kInvalid, kHostError, kOutOfDate } = Status_Code
  test.each([
    ['the login', EMSGID.eLoginRecall, [2, 2, 2]],
    ['the configuration', EMSGID.eConfigRecall, [6, 14, 16]],
    ['the strips', EMSGID.eStripsRecall, [7, 7, 7]],
    ['a spin', EMSGID.eResultRecall, [8, 14, 8]],
    ['a pick', EMSGID.eOptionRecall, [9, 9, 9]],
    ['a state', EMSGID.eStateRecall, [13, 14, 13]],
  ])('refuses %s raises the alarm with the number for it', async (_name, msgid, numbers) => {
    for (const [i, statusCode] of [kInvalid, kHostError, kOutOfDate].entries()) {
      const amend = (message: GameMessage) => {
        if (message.msgid === msgid) Object.assign(message, { statusCode })
      }
      const table = new Table(games[0]!, 3, { amend })
      table.server.test.results.push('feature')
      await table.open()
      if (!table.alarms.length) table.game.controller.press()
      await table.until(() => {
        if (table.game.def.picks[table.game.controller.state]) table.press()
        return table.alarms.length > 0
      }, 60)
      expect([statusCode, table.alarms]).toEqual([statusCode, [numbers[i]]])
      table.leave()
    }
  })

  test('comes late is waited for', async () => {
    const { table, fates } = await open()
    fates.set(EMSGID.eResultRecall, { delay: 12 })
    table.game.controller.press()
    await finish(table)
    expect([table.alarms, table.rounds]).toEqual([[], 1])
  })

  test('tells no balance leaves it as it is', async () => {
    const amend = (message: GameMessage) => {
      if (message.msgid === EMSGID.eResultRecall) clearField(message, ResultRecallSchema.field.playerCent)
    }
    const table = new Table(games[0]!, 3, { amend })
    const { controller, host } = await table.open()
    const { balance } = host.wallet
    table.server.test.results.push('nothing')
    controller.press()
    await finish(table)
    expect(host.wallet.balance).toBe(balance)
  })
})

test('coins that arrive in the middle of a round are shown once, whatever the game is doing', async () => {
  const table = new Table(games[0]!, 11)
  const game = await table.open()
  const { server, player, engine } = table
  const { results } = server.test
  const seen = new Set<State>()
  for (let round = 0; round < 4; round++) {
    results.push(round % 2 ? 'feature' : 'win')
    // The request travels while more coins come.
    game.controller.press()
    server.winLuckyDraw(player, 300)
    await table.until(() => {
      const { state } = game.controller
      if (!seen.has(state)) {
        seen.add(state)
        server.winLuckyDraw(player, 500)
        player.credit += 70
        server.credited(player, 70)
      }
      if (engine.clock.now % 1 < 0.02) state === 'WAIT' ? game.controller.touchOther() : table.press(0)
      return state === 'IDLE' && seen.size > 3
    }, 900)
    await table.until(() => game.controller.state === 'IDLE' && !game.controller.awards.length, 60)
    expect(game.host.wallet.balance).toBe(player.credit)
  }
  expect(seen.size).toBeGreaterThan(10)

  // What comes while nobody plays is shown at the next visit.
  table.leave()
  server.winLuckyDraw(player, 900)
  const { host, controller } = await table.open()
  expect(await table.until(() => player.arrivals?.length === 0 && controller.state === 'IDLE', 10)).toBe(true)
  expect(host.wallet.balance).toBe(player.credit)
})

test.each([
  ['the free game', 'feature', 'F_TRIGGER', 'F_SHOWSCATTERWIN'],
  ['the show for a large win', 'big', 'SPINSTOPING', 'PRE_SHOWWIN'],
] as const)('%s waits for pictures that come late', async (_name, result, waits, next) => {
  let come = () => {}
  const whole = new Promise<void>((resolve) => {
    come = resolve
  })
  const table = new Table(games[0]!, 3, { whole })
  const { controller } = await table.open()
  table.server.test.results.push(result)
  controller.press()
  await table.until(() => false, 30)
  expect(controller.state).toBe(waits)
  come()
  expect(await table.until(() => controller.state === next, 8)).toBe(true)
})
