import { clearField } from '@bufbuild/protobuf'
import { beforeEach, expect, test } from 'vitest'
import { PAGE_ID } from '../../src/model/g_variable'
import type { Game } from '../../src/slotgame/game'
import type { GameMessage } from '../../src/slotgame/protocol/codec'
import { EMSGID, OptionRecallSchema } from '../../src/slotgame/protocol/game_pb'
import { finish } from '../play/finish'
import { games } from '../play/games'
import { Table } from '../play/play_game'
import { Visitor } from './visitor'

const GAME = 'QVR-APP-00005'
const LOGIN = 1_000_001

let visitor: Visitor

beforeEach(async () => {
  visitor = new Visitor()
  await visitor.logIn()
})

const isIdle = ({ controller }: Game) => controller.state === 'IDLE'

test('a win joins the balance when it was seen', async () => {
  const { app, lobby, croupier } = visitor
  const { controller } = await visitor.enter(GAME)
  await visitor.until(() => visitor.says('Odette'))
  expect(app.model.wallet.balance).toBe(555_000)
  croupier.next.push('win')
  controller.press()
  await visitor.play(({ controller: { state } }) => state === 'WAIT')
  expect(app.model.wallet.balance).toBe(554_975)
  await visitor.play(isIdle)
  expect([app.model.wallet.balance, lobby.member.credit]).toEqual([555_000, 555_000])
})

test('coins that come from elsewhere are added at once, and acknowledged', async () => {
  const { app, croupier } = visitor
  await visitor.enter(GAME)
  croupier.give(250)
  await visitor.until(() => croupier.acknowledged.length)
  expect([app.model.wallet.balance, croupier.acknowledged]).toEqual([555_250, [250]])
})

const SERVERS = [
  ['a server', false],
  ['a server up to version 1.5', true],
] as const
const PLACES: readonly [string, (game: Game) => unknown][] = [
  ['before the first pick', () => visitor.croupier.picked === 0],
  ['after the first pick', () => visitor.croupier.picked === 1],
  ['after both picks', () => visitor.croupier.picked === 2],
  ['in the free games', ({ math, controller: { state } }) => state === 'F_WAIT' && math.freeSpins.played === 2],
]

test.each(SERVERS.flatMap(([server, isOld]) => PLACES.map(([place, lost]) => [server, place, isOld, lost] as const)))(
  'who loses the line to %s %s comes back to the round and goes home with all coins',
  async (_, _place, isOld, lost) => {
    const { app, lobby, croupier } = visitor
    croupier.isOld = isOld
    const { controller } = await visitor.enter(GAME)
    croupier.next.push('feature', 'nothing', 'win')
    controller.press()
    await visitor.play(lost)
    croupier.hangUp()
    await visitor.until(() => visitor.says('Connection lost'))
    visitor.press('OK')
    await visitor.until(() => visitor.atHome)
    expect(logins()).toBe(2)

    await visitor.enter(GAME)
    await visitor.play(({ controller: { state } }) => state === 'F_CHEKRESULT')
    const { played, total, multiplier, credit } = app.visits.game!.math.freeSpins
    expect([played, total, multiplier, credit]).toEqual([9, 9, 3, 50 + 75])
    await visitor.play(isIdle)
    expect([app.model.wallet.balance, lobby.member.credit]).toEqual([555_100, 555_100])
    await app.visits.goHome()
    await visitor.until(() => visitor.atHome && visitor.says('555,100'))
    expect([croupier.spun.filter((module) => module === 'FS2').length, visitor.faults]).toEqual([9, []])
  },
)

test.each(SERVERS)('between two reels of guards the others turn once more, at %s', async (_, isOld) => {
  const { croupier } = visitor
  croupier.isOld = isOld
  const { controller } = await visitor.enter('QVR-APP-00027')
  croupier.next.push('feature', 'nothing', 'guards')
  controller.press()
  await visitor.play(({ controller: { group } }) => group === 'free')
  await visitor.play(isIdle)
  expect(croupier.spun.slice(0, 5)).toEqual(['evening', 'FS', 'FS', 'changing of the guard', 'FS'])
  expect([croupier.spun.length, visitor.faults]).toEqual([9, []])
})

const withoutItem = (message: GameMessage) => {
  if (message.msgid === EMSGID.eOptionRecall) clearField(message, OptionRecallSchema.field.playerOptIndex)
}

test.each<[what: string, game: string, results: string[], amend: (message: GameMessage) => void]>([
  [
    'the windows after falls',
    '00085',
    ['big', 'mega'],
    (message) => {
      if (message.msgid !== EMSGID.eResultRecall) return
      for (const step of message.result!.cascadeResult) step.randomSybPattern = []
    },
  ],
  [
    'which symbol makes a cell wild',
    '00061',
    ['win', 'feature'],
    (message) => {
      const { randomSybPattern: cells = [] } = (message.msgid === EMSGID.eResultRecall && message.result) || {}
      for (const [i, symbol] of cells.entries()) if (symbol !== 255) cells[i] = 7
    },
  ],
  [
    'the module of the last free spin',
    '00007',
    ['feature'],
    (message) => {
      const record = message.msgid === EMSGID.eConfigRecall && message.recoverData
      if (record) record.curModule = record.nextModule
    },
  ],
  [
    'the plain strips beside the sets that count',
    '00107',
    ['feature'],
    (message) => {
      if (message.msgid !== EMSGID.eStripsRecall) return
      for (const module of message.allstrips) module.strips = module.multiStrips[0]!.strips
    },
  ],
  ['which cell an answer belongs to', '00044', ['feature'], withoutItem],
  [
    'what comes after coins, and what lies under the others',
    '00066',
    ['JP', 'feature'],
    (message) => {
      withoutItem(message)
      if (message.msgid !== EMSGID.eOptionRecall) return
      message.winNextmodule = 'JP'
      message.jp414Option = message.jp414Option.map((prize) => prize || 255)
    },
  ],
])('a server may leave open %s in game %s', async (_, id, results, amend) => {
  const def = games.find((game) => game.id.endsWith(id))!
  const play = async (change?: typeof amend) => {
    const told: unknown[] = []
    const table = new Table(def, 3, {
      amend: (message) => {
        if (message.msgid === EMSGID.eResultCall) told.push(message.moduleId)
        change?.(message)
      },
    })
    await table.open()
    for (const result of results) {
      table.server.test.results.push(result)
      table.game.controller.press()
      told.push(await finish(table, 'F_WAIT'), table.game.math.current!.stages)
    }
    // Who loses the line comes back.
    table.server.disconnect()
    table.leave()
    await table.open()
    return [...told, await finish(table), table.player.credit]
  }
  expect(await play(amend)).toEqual(await play())
})

/** How often the player has logged in. */
const logins = () => visitor.asked(LOGIN).length

test('a server that tells news, but answers no heartbeat, is left after 15 seconds', async () => {
  const { app, lobby } = visitor
  const { clock } = app.engine
  lobby.deaf = true
  const since = clock.now
  await visitor.until(() => {
    lobby.push(3_000_003, { occupiedpercent: '50,50' })
    return logins() > 1
  }, 30)
  expect(clock.now - since).toBeLessThan(15.5)
})

test('a login that has run out is renewed once; then somebody else plays', async () => {
  const { app, lobby } = visitor
  const runOut = async () => {
    lobby.refusals.set(1_000_021, 2)
    void app.pages.show(PAGE_ID.INBOX)
    await visitor.until(() => !lobby.refusals.size)
  }
  await runOut()
  await visitor.until(() => logins() === 2 && visitor.atHome && !app.dialogs.any)
  await runOut()
  await visitor.until(() => visitor.says('You are playing somewhere else'))
  await visitor.pass(60)
  expect(logins()).toBe(2)
  visitor.press('PLAY HERE')
  await visitor.until(() => logins() === 3 && visitor.atHome && !app.dialogs.any)
})

test.each([1, 9])(
  'a server that answers %i is asked for a new login after longer and longer pauses',
  async (status) => {
    const { app, lobby } = visitor
    const { clock } = app.engine
    const pauses: number[] = []
    for (let time = 0; time < 5; time++) {
      lobby.refusals.set(1_000_021, status)
      void app.pages.show(PAGE_ID.INBOX)
      await visitor.until(() => !lobby.refusals.size)
      const [since, before] = [clock.now, logins()]
      await visitor.until(() => logins() > before, 60)
      pauses.push(Math.round(clock.now - since))
      await visitor.until(() => visitor.atHome && !app.dialogs.any)
    }
    expect(pauses).toEqual([...new Set(pauses)].sort((a, b) => a - b))
    expect(pauses[0]).toBe(0)
  },
)

test.each([1, 2])(
  'a greeting that is answered %i, which ends the login, doesn’t come by itself again',
  async (status) => {
    visitor = new Visitor()
    const { lobby, app } = visitor
    lobby.also[LOGIN] = { isspin: false, todaycomplete: false }
    lobby.broken.set(1_000_009, status)
    await visitor.logIn(undefined, () => app.pages.get(PAGE_ID.DAILY_LOGIN_EVENT))
    app.pages.closeAll()
    await visitor.until(() => visitor.atHome)
    await visitor.pass(60)
    expect([logins(), visitor.asked(1_000_009).length]).toEqual([2, 1])
  },
)

test('answers that nobody waits for end no connection', async () => {
  const { lobby } = visitor
  for (const call of [1_000_036, 1_000_021, 1_000_099])
    lobby.tell({ commandid: call + 1_000_000, statuscode: 9, data: {} })
  await visitor.pass(5)
  expect([logins(), visitor.app.dialogs.any]).toEqual([1, false])
})

test.each([2, 3, 4, 5, 9])('a game goes on when the lobby answers %i, and so does the connection', async (status) => {
  const { app, lobby } = visitor
  const { controller } = await visitor.enter(GAME)
  lobby.refusals.set(1_000_019, status)
  await app.pages.show(PAGE_ID.SHOP)
  await visitor.pass(5)
  while (visitor.button('OK')) visitor.press('OK')
  app.pages.closeAll()
  controller.press()
  await visitor.until(() => controller.state !== 'IDLE')
  await app.pages.show(PAGE_ID.SHOP)
  expect([logins(), visitor.says('$1.77') !== undefined]).toEqual([1, true])
})

test('a game ends with the connection to the lobby when that answers 1', async () => {
  const { app, lobby } = visitor
  await visitor.enter(GAME)
  for (let time = 0; time < 2; time++) {
    lobby.refusals.set(1_000_019, 1)
    void app.pages.show(PAGE_ID.SHOP)
    await visitor.until(() => visitor.says('Your round is safe'))
    visitor.press('OK')
    await visitor.until(() => visitor.atHome && !app.dialogs.any)
    await visitor.enter(GAME)
  }
})
