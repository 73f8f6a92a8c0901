import { describe, expect, test } from 'vitest'
import { portPair } from '../../src/platform/port'
import { seeded } from '../../src/slotgame/math/random'
import { type Account, Accounts } from '../accounts'
import { LobbyServer } from './lobby_server'

const DAY = 86_400
const NOON = 20_000 * DAY + DAY / 2

/** A lobby server with one player, on a clock moved by hand. */
async function open({ login = true } = {}) {
  const clock = { now: NOON }
  const accounts = new Accounts({ random: seeded(3), now: () => clock.now })
  const server = new LobbyServer(accounts, { games: ['QVR-APP-00005'], pretend: true })
  const [client, theirs] = portPair()
  server.accept(theirs, 'ws://here')
  const heard: { commandid: number; statuscode?: number; data: Record<string, never> }[] = []
  const raw: string[] = []
  client.onmessage = (frame) => {
    raw.push(String(frame))
    if (String(frame).startsWith('{')) heard.push(JSON.parse(String(frame)))
  }
  const turn = () => new Promise((done) => setImmediate(done))
  const send = async (frame: string) => {
    client.send(frame)
    await turn()
  }
  const ask = async (commandid: number, data: object = {}) => {
    heard.length = 0
    await send(JSON.stringify({ commandid, commandnum: 0, data }))
    const reply = heard.find((one) => one.commandid === commandid + 1_000_000)
    return { status: reply?.statuscode, data: (reply?.data ?? {}) as Record<string, unknown> }
  }
  const deviceid = 'a'.repeat(64)
  if (login) await ask(1_000_001, { deviceid, fbid: null })
  return { clock, accounts, server, client, heard, raw, ask, send, account: accounts.all[0] as Account }
}

test('a heartbeat is answered', async () => {
  const { send, raw } = await open({ login: false })
  await send('x')
  expect(raw).toEqual(['y'])
})

test('a guest keeps the account, and a new login ends the old token', async () => {
  const { ask, accounts, account } = await open()
  const before = account.logintoken
  const { status, data } = await ask(1_000_001, { deviceid: 'a'.repeat(64), fbid: null })
  expect([status, data.memberid, accounts.all.length]).toEqual([0, account.memberid, 1])
  expect(accounts.byToken(before)).toBeUndefined()
  expect(accounts.byToken(String(data.logintoken))).toBe(account)
})

test.each([
  ['no device', {}],
  ['a device that is none', { deviceid: '../..' }],
  ['a social account without its token', { deviceid: 'a'.repeat(64), fbid: 'social-1', fbtoken: 'guess' }],
])('a login with %s is refused', async (_name, data) => {
  const { ask, accounts } = await open({ login: false })
  expect((await ask(1_000_001, data)).status).toBe(2)
  expect(accounts.all).toHaveLength(0)
})

test('calls before the login are refused', async () => {
  const { ask } = await open({ login: false })
  expect((await ask(1_000_030)).status).toBe(2)
  expect((await ask(1_000_000)).data.serverstate).toBe(0)
})

describe('coins are credited when they are due, and once', () => {
  test.each<[string, number, object, number]>([
    ['free coins', 1_000_030, {}, 1_800],
    ['the wheel', 1_000_010, {}, DAY],
    ['an ad', 1_000_015, { name: 'lobby', currency: 'coins', amount: 99_999_999, awardtype: 0 }, 300],
  ])('%s', async (_name, command, data, wait) => {
    const { ask, account, clock } = await open()
    const before = account.credit
    const first = await ask(command, data)
    expect(first.status).toBe(0)
    expect(account.credit).toBeGreaterThan(before)
    expect(account.credit).toBeLessThan(before + 100_000)
    expect(first.data.credit).toBe(account.credit)
    const once = account.credit
    expect((await ask(command, data)).status).toBe(4)
    expect(account.credit).toBe(once)
    clock.now += wait
    expect((await ask(command, data)).status).toBe(0)
  })

  test('a letter', async () => {
    const { ask, account } = await open()
    const before = account.credit
    expect((await ask(1_000_022, { inboxid: 1 })).data.credit).toBe(before + 5_000)
    expect((await ask(1_000_022, { inboxid: 1 })).status).toBe(4)
    expect((await ask(1_000_022, { inboxid: -1 })).status).toBe(4)
  })

  test('a purchase by its record, whatever the client says it is worth', async () => {
    const { ask, account } = await open()
    const before = account.credit
    const buy = (shopid: string, id = shopid) =>
      ask(1_000_020, { platform: 0, shopid, num: 8, content: JSON.stringify({ id, transaction: 't1' }), credit: 1e12 })
    expect((await buy('coins_6', 'coins_1')).status).toBe(4)
    const paid = await buy('coins_1')
    expect([paid.status, paid.data.result, account.credit]).toEqual([0, 0, before + 252_500])
    expect(await buy('coins_1')).toEqual(paid)
    expect(account.credit).toBe(before + 252_500)
  })

  test('a record that somebody else was paid for', async () => {
    const { ask, accounts } = await open()
    const buy = (transaction: string) =>
      ask(1_000_020, {
        platform: 0,
        shopid: 'coins_1',
        num: 0,
        content: JSON.stringify({ id: 'coins_1', transaction }),
      })
    for (const transaction of ['t1', 'constructor', '__proto__']) {
      await ask(1_000_001, { deviceid: 'a'.repeat(64), fbid: null })
      const paid = await buy(transaction)
      expect([transaction, paid.status, paid.data.buycredit]).toEqual([transaction, 0, 250_000])
      expect(await buy(transaction)).toEqual(paid)
      await ask(1_000_001, { deviceid: 'b'.repeat(64), fbid: null })
      expect((await buy(transaction)).status).toBe(4)
    }
    expect(accounts.all[1]!.credit).toBe(100_000)
  })
})

test('a clan is chosen with an award, changed for a fee, and once a day', async () => {
  const { ask, account, clock } = await open()
  const before = account.credit
  expect((await ask(1_000_008, { campid: 1 })).data).toEqual({ campid: 1, credit: before + 10_000 })
  expect((await ask(1_000_008, { campid: 0 })).status).toBe(4)
  clock.now += DAY
  expect((await ask(1_000_008, { campid: 2 })).status).toBe(4)
  expect((await ask(1_000_008, { campid: 0 })).data.credit).toBe(before - 40_000)
  clock.now += DAY
  account.credit = 5
  expect((await ask(1_000_008, { campid: 1 })).status).toBe(3)
})

test('rounds feed level, quests, clan and boards, and the player hears of it', async () => {
  const { accounts, account, ask, heard } = await open()
  heard.length = 0
  for (let i = 0; i < 10; i++) accounts.onFinished!(account, 'QVR-APP-00005', 2_000, 600_000_000)
  await new Promise((done) => setImmediate(done))
  expect(heard.some(({ commandid, data }) => commandid === 3_000_002 && data.levelup)).toBe(true)
  expect(heard.some(({ commandid }) => commandid === 3_000_006)).toBe(true)
  expect((await ask(1_000_017, { questsid: 1 })).status).toBe(0)
  expect((await ask(1_000_017, { questsid: 2 })).status).toBe(4)
  const { data } = await ask(1_000_027, { gameid: 'QVR-APP-00005' })
  expect(data.selftodaytopwinrankinfo).toEqual({ rank: 1, amount: 600_000_000 })
})

test('every page has its data', async () => {
  const { ask, server } = await open()
  const calls: [number, object?][] = [
    [1_000_002],
    [1_000_002, { memberid: '500' }],
    [1_000_003],
    [1_000_007],
    [1_000_009],
    [1_000_011],
    [1_000_013],
    [1_000_014],
    [1_000_016],
    [1_000_018],
    [1_000_019],
    [1_000_021],
    [1_000_023, { email: 'a@b.c', content: 'hello', type_id: 1 }],
    [1_000_024],
    [1_000_025, { chapterid: 2 }],
    [1_000_026, { gameid: 'QVR-APP-00005' }],
    [1_000_028],
    [1_000_033, { type: 6 }],
    [1_000_035],
    [1_000_036, { sign: 0 }],
    [1_000_037],
  ]
  for (const [command, data] of calls) expect([command, (await ask(command, data)).status]).toEqual([command, 0])
  expect(server.openGames.size).toBe(1)
})

test('noise gets a status or a closed socket, changes nothing and ends nothing', async () => {
  const { ask, account, accounts } = await open()
  const before = JSON.stringify(accounts.all)
  const values = [null, -1, 1e99, 'x', '', [], {}, true, Number.MAX_SAFE_INTEGER]
  const keys = [
    'campid',
    'inboxid',
    'questsid',
    'shopid',
    'content',
    'memberid',
    'gameid',
    'chapterid',
    'type',
    'nickname',
  ]
  for (const command of [1_000_005, 1_000_006, 1_000_008, 1_000_017, 1_000_020, 1_000_022, 1_000_034, 1_000_099])
    for (const value of values) {
      const { status } = await ask(command, Object.fromEntries(keys.map((key) => [key, value])))
      if (command === 1_000_022 && value === -1) continue
      expect([command, value, status === 0]).toEqual([command, value, command === 1_000_006 && value === 'x'])
    }
  account.nickname = JSON.parse(before)[0].nickname
  account.credit -= 5_000
  account.mail[0]!.collected = false
  expect(JSON.stringify(accounts.all)).toBe(before)
  for (const frame of ['{', '[]', '"x"', '{"commandid":"1"}']) {
    const other = await open()
    await other.send(frame)
    expect([frame, other.client.open]).toEqual([frame, false])
  }
})
