import { describe, expect, test } from 'vitest'
import { COMMAND, LobbyStatus, PUSH } from '../../src/model/g_variable'
import { portPair } from '../../src/platform/port'
import { seeded } from '../../src/slotgame/math/random'
import type { Account } from '../account'
import { Accounts } from '../accounts'
import { fansPage } from '../fans'
import { LobbyServer } from './lobby_server'

const DAY = 86_400
const NOON = 20_000 * DAY + DAY / 2

/** A lobby server with one player, on a clock moved by hand. */
async function open({ login = true, pretend = true } = {}) {
  const clock = { now: NOON }
  const accounts = new Accounts({ random: seeded(3), now: () => clock.now })
  const server = new LobbyServer(accounts, { games: ['QVR-APP-00005'], pretend })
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
  /** Hands in the record of a pretended store, as it is or written down. */
  const buy = (
    shopid: string,
    num: number,
    record: { id?: string; transaction?: string; proof?: string } = {},
    write = (content: object): unknown => content,
  ) =>
    ask(COMMAND.IAP, {
      platform: 0,
      shopid,
      num,
      content: write({ id: shopid, transaction: 't1', ...record }),
      credit: 1e12,
    })
  const deviceid = 'a'.repeat(64)
  if (login) await ask(COMMAND.Login, { deviceid, fbid: null })
  return { clock, accounts, server, client, heard, raw, ask, buy, send, account: accounts.all[0] as Account }
}

test('a heartbeat is answered', async () => {
  const { send, raw } = await open({ login: false })
  await send('x')
  expect(raw).toEqual(['y'])
})

test('a guest keeps the account, and a new login ends the old token', async () => {
  const { ask, accounts, account } = await open()
  const before = account.logintoken
  const { status, data } = await ask(COMMAND.Login, { deviceid: 'a'.repeat(64), fbid: null })
  expect([status, data.memberid, accounts.all.length]).toEqual([0, account.memberid, 1])
  expect(accounts.byToken(before)).toBeUndefined()
  expect(accounts.byToken(String(data.logintoken))).toBe(account)
})

test.each([
  ['device', {}],
  ['social account', { fbid: 'ben', fbtoken: 'token-of-ben' }],
])('a %s whose player was removed gets a new one', async (_name, login) => {
  const { ask, accounts } = await open({ login: false })
  const deviceid = 'a'.repeat(64)
  const ways = [`device/${deviceid}`, 'social/ben'].map((key) => ({ key, text: '7' }))
  await accounts.book.commit(ways)
  const { status, data } = await ask(COMMAND.Login, { deviceid, ...login })
  expect([status, data.memberid]).toEqual([LobbyStatus.Success, '100000'])
  expect((await ask(COMMAND.Login, { deviceid, ...login })).data.memberid).toBe('100000')
})

test.each([
  ['no device', {}],
  ['a device that is none', { deviceid: '../..' }],
  ['a social account without its token', { deviceid: 'a'.repeat(64), fbid: 'social-1', fbtoken: 'guess' }],
])('a login with %s is refused', async (_name, data) => {
  const { ask, accounts } = await open({ login: false })
  expect((await ask(COMMAND.Login, data)).status).toBe(2)
  expect(accounts.all).toHaveLength(0)
})

test('calls before the login are refused', async () => {
  const { ask } = await open({ login: false })
  expect((await ask(COMMAND.GETFreeCoin)).status).toBe(2)
  expect((await ask(COMMAND.GETServer)).data.serverstate).toBe(0)
})

describe('coins are credited when they are due, and once', () => {
  test.each<[string, number, object, number]>([
    ['free coins', COMMAND.GETFreeCoin, {}, 1_800],
    ['the wheel', COMMAND.DailyAward, {}, DAY],
    ['an ad', COMMAND.WatchAD, { name: 'lobby', currency: 'coins', amount: 99_999_999, awardtype: 0 }, 300],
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
    expect((await ask(COMMAND.Mail, { inboxid: 1 })).data.credit).toBe(before + 5_000)
    expect((await ask(COMMAND.Mail, { inboxid: 1 })).status).toBe(4)
    expect((await ask(COMMAND.Mail, { inboxid: -1 })).status).toBe(4)
  })

  test('a purchase by its record, whatever the client says it is worth', async () => {
    const { buy, account } = await open()
    const before = account.credit
    expect((await buy('shopmall_lv_06', 0, { id: 'shopmall_lv_01' })).status).toBe(4)
    const paid = await buy('shopmall_lv_01', 0)
    expect([paid.status, paid.data.result, account.credit]).toEqual([0, 0, before + 275_000 + 2_750])
    expect(await buy('shopmall_lv_01', 0)).toEqual(paid)
    expect(account.credit).toBe(before + 277_750)
  })

  test.each([undefined, JSON.stringify])('a purchase by a long record, also when it comes as a text', async (write) => {
    const { buy, client } = await open()
    const paid = await buy('shopmall_lv_01', 0, { proof: 'x'.repeat(150_000) }, write)
    expect([paid.status, client.open]).toEqual([0, true])
    await buy('shopmall_lv_01', 0, { proof: 'x'.repeat(300_000) }, write)
    expect(client.open).toBe(false)
  })

  test('a record that somebody else was paid for', async () => {
    const { ask, accounts, buy } = await open()
    for (const transaction of ['t1', 'constructor', '__proto__']) {
      await ask(COMMAND.Login, { deviceid: 'a'.repeat(64), fbid: null })
      const paid = await buy('shopmall_lv_01', 0, { transaction })
      expect([transaction, paid.status, paid.data.buycredit]).toEqual([transaction, 0, 275_000])
      expect(await buy('shopmall_lv_01', 0, { transaction })).toEqual(paid)
      await ask(COMMAND.Login, { deviceid: 'b'.repeat(64), fbid: null })
      expect(await buy('shopmall_lv_01', 0, { transaction })).toEqual({ status: 4, data: { result: 4 } })
    }
    expect(accounts.all[1]!.credit).toBe(100_000)
  })
})

test('where nothing is pretended, nobody makes coins with what a phone only says', async () => {
  const { ask, buy, account } = await open({ pretend: false })
  const before = account.credit
  expect((await buy('shopmall_lv_01', 0)).status).toBe(4)
  expect((await ask(1_000_015, { name: 'lobby', awardtype: 0 })).status).toBe(4)
  const social = { deviceid: 'a'.repeat(64), fbid: 'social-1', fbtoken: 'token-of-social-1' }
  expect((await ask(1_000_001, social)).status).toBe(2)
  expect(account.credit).toBe(before)
})

test.each<[string, string, number, number]>([
  ['the shop', 'shopmall_lv_06', 0, 30_000_000],
  ['the piggy bank', 'piggy_lv_01', 2, 450_000],
  ['the secret offer', 'secretoffer_lv_01', 3, 200_000],
])('%s sells its product, and no other page does', async (_name, shopid, page, coins) => {
  const { buy, account } = await open()
  account.piggy = 450_000
  for (const other of [0, 1, 2, 3, 4, 5, -1, 0.5])
    if (other !== page) expect([other, (await buy(shopid, other)).status]).toEqual([other, 4])
  expect((await buy(shopid, page)).data.buycredit).toBe(coins)
})

test('the bought wheel pays the segment that it stops on', async () => {
  const { ask, buy } = await open()
  const { wheelConfig2, shopid } = (await ask(COMMAND.GETDailyAward)).data as {
    wheelConfig2: { pay: number }[]
    shopid: string
  }
  const { content, buycredit } = (await buy(shopid, 4)).data as { content: { id: number }; buycredit: number }
  expect(wheelConfig2[content.id]!.pay).toBe(buycredit)
})

test('the lucky buy keeps its offer until it is bought, and sells what it shows', async () => {
  const { ask, buy, clock } = await open()
  type Offer = { pay: number; shopid: string }
  const unknown = await buy('luckybuy_lv_03', 1, { transaction: 'unknown' })
  expect(unknown.data).toMatchObject({ result: 0, buycredit: 700_000 })
  const last = new Map<string, object>()
  for (let turn = 0; turn < 20; turn++) {
    const { rng, num } = (await ask(COMMAND.SpinLuckyBuy)).data as { rng: number[]; num: [Offer, Offer, Offer] }
    const page = (await ask(COMMAND.GETLucyBuy)).data
    expect(page).toMatchObject({ lastspinrng: rng, lastspinresult: num, canbuy: true, countdown: 14_400 })
    const shown = rng.map((at, reel) => (page[`wheel${reel + 1}data`] as Offer[])[at]!.pay)
    expect(shown).toEqual(num.map(({ pay }) => pay))
    expect(num[2].shopid).toMatch(/^luckybuy_lv_(0[1-9]|10)$/)
    const paid = await buy(num[2].shopid, 1, { transaction: `lucky-${turn}` })
    const goods = { buycredit: num[1].pay, xpboostdays: num[0].pay }
    expect(paid.data).toMatchObject(goods)
    last.set(num[2].shopid, goods)
    expect((await ask(COMMAND.GETLucyBuy)).data).toMatchObject({ lastspinresult: num, canbuy: false })
    clock.now += 14_400
  }
  // A parent may take long: by then the reels have turned again, or the player has paid, too.
  for (const [shopid, goods] of last)
    expect((await buy(shopid, 1, { transaction: `late-${shopid}` })).data).toMatchObject({ result: 0, ...goods })
})

test('a full piggy bank burns down unless it is broken, and whoever pays late gets it all the same', async () => {
  const { ask, buy, account, accounts, clock } = await open()
  expect((await ask(COMMAND.GETPiggyBank)).data).toMatchObject({ piggycredit: 20_000, countdown: -1 })
  accounts.onFinished!(account, 'QVR-APP-00005', 50_000_000, 0)
  clock.now += 600
  expect((await ask(COMMAND.GETPiggyBank)).data).toMatchObject({ piggycredit: 1_000_000, countdown: DAY - 600 })
  clock.now += DAY
  expect((await ask(COMMAND.GETPiggyBank)).data).toMatchObject({ piggycredit: 0, countdown: -1 })
  // The store was busy as it burned down.
  expect((await buy('piggy_lv_01', 2, { transaction: 'late' })).data.buycredit).toBe(1_000_000)
  account.piggy = 450_000
  expect((await buy('piggy_lv_01', 2, { transaction: 'player' })).data.buycredit).toBe(450_000)
  account.piggy = 20_000
  expect((await buy('piggy_lv_01', 2, { transaction: 'parent' })).data.buycredit).toBe(450_000)
  expect(account.piggy).toBe(20_000)
})

describe('the calendar', () => {
  /** Asks on some days, counted from 0; answers the last reply and what it paid. */
  async function sign(...days: number[]) {
    const { ask, account, clock } = await open()
    let paid = 0
    let data: Record<string, unknown> = {}
    for (const day of days) {
      clock.now = NOON + day * DAY
      const before = account.credit
      data = (await ask(COMMAND.GETDailyLogin)).data
      paid = account.credit - before
    }
    return { ...data, paid, days: (data.dailystate as number[]).join(''), weeks: (data.weekstate as number[]).join('') }
  }
  const upTo = (last: number) => Array.from({ length: last + 1 }, (_, day) => day)

  test.each([
    ['a first day', [0], { paid: 2_000, weeks: '0000', getweekaward: 0, todaycomplete: false, issignall: false }],
    ['the same day again', [0, 0], { paid: 0, weeks: '0000', todaycomplete: true }],
    ['a missed day', [0, 2], { paid: 2_000, days: `132${'0'.repeat(25)}`, weeks: '0000' }],
    ['a full week', upTo(6), { paid: 17_000, days: `1111112${'0'.repeat(21)}`, weeks: '2000', getweekaward: 15_000 }],
    ['the day after it', upTo(7), { paid: 2_000, weeks: '1000', getweekaward: 0 }],
    ['a week with a gap', [0, 1, 7], { paid: 2_000, weeks: '3000' }],
    ['a perfect month', upTo(27), { paid: 332_000, weeks: '1112', issignall: true, signallaward: 250_000 }],
    ['a new calendar', upTo(28), { paid: 2_000, days: `2${'0'.repeat(27)}`, weeks: '0000', issignall: false }],
  ])('%s', async (_name, days, expected) => {
    expect(await sign(...days)).toMatchObject(expected)
  })
})

test.each([
  ['  Ann \n Lee ', 'Ann Lee'],
  ['\u202eeoJ', 'eoJ'],
  ['👩‍👧 é', '👩‍👧 é'],
  ['\u3164\u200b \u2800', undefined],
])('the name %j shows as %j', async (nickname, shown) => {
  const { ask, account } = await open()
  const before = account.nickname
  const { status } = await ask(COMMAND.UpdateProfile, { nickname })
  expect([status === LobbyStatus.Success, account.nickname]).toEqual([shown !== undefined, shown ?? before])
})

test('a clan is chosen with an award, changed for a fee, and once a day', async () => {
  const { ask, account, clock } = await open()
  const before = account.credit
  expect((await ask(COMMAND.UpdateCamp, { campid: 1 })).data).toEqual({ campid: 1, credit: before + 10_000 })
  expect((await ask(COMMAND.UpdateCamp, { campid: 0 })).status).toBe(4)
  clock.now += DAY
  expect((await ask(COMMAND.UpdateCamp, { campid: 2 })).status).toBe(4)
  expect((await ask(COMMAND.UpdateCamp, { campid: 0 })).data.credit).toBe(before - 40_000)
  clock.now += DAY
  account.credit = 5
  expect((await ask(COMMAND.UpdateCamp, { campid: 1 })).status).toBe(3)
})

test('rounds feed level, quests, clan and boards, and the player hears of it', async () => {
  const { accounts, account, ask, heard, clock } = await open()
  heard.length = 0
  // The boards are read now and then.
  clock.now += 5
  for (let i = 0; i < 10; i++) accounts.onFinished!(account, 'QVR-APP-00005', 2_000, 600_000_000)
  await new Promise((done) => setImmediate(done))
  const first = (commandid: number) => heard.find((one) => one.commandid === commandid)?.data
  const progress = heard.findLast(({ commandid, data }) => commandid === PUSH.progress && data.levelup)!.data
  expect(progress).toMatchObject({ levelup: 1, level: 3, levelupbonus: 5_000, levelupaftercredit: account.credit })
  expect(progress).toMatchObject({ luckybuycountdown: 0, freecoinscountdown: 0 })
  expect(first(PUSH.broadcast)).toEqual({ headline: [`${account.nickname} has won 600,000,000 coins!`] })
  expect(first(PUSH.gameRank)).toMatchObject({ occupiedpercent: expect.stringMatching(/^\d+,\d+$/) })
  expect(first(PUSH.bigWin)).toMatchObject({ bigprize: [{ type: 1, amount: 600_000_000 }] })
  expect(first(PUSH.personalRank)).toMatchObject({
    ranking: [
      { type: 0, amount: 300_000, rank: 1 },
      { type: 1, amount: 600_000_000, rank: 1 },
    ],
  })
  expect((await ask(COMMAND.DailyQuest, { questsid: 1 })).status).toBe(0)
  expect((await ask(COMMAND.DailyQuest, { questsid: 2 })).status).toBe(4)
})

test('what was collected takes its red mark away, and an ad’s double experience shows, at once', async () => {
  const { accounts, account, ask, heard } = await open()
  for (let i = 0; i < 10; i++) accounts.onFinished!(account, 'QVR-APP-00005', 50, 0)
  const after = async (commandid: number, data?: object) => {
    await ask(commandid, data)
    const { clientdata, expboostseconds } = heard.findLast((one) => one.commandid === PUSH.progress)!.data
    return [(clientdata as { reddot: string[] }).reddot, expboostseconds]
  }
  expect(await after(COMMAND.Mail, { inboxid: -1 })).toEqual([['quests'], 0])
  expect(await after(COMMAND.DailyQuest, { questsid: 1 })).toEqual([[], 0])
  expect(await after(COMMAND.WatchAD, { name: 'lobby', awardtype: 1 })).toEqual([[], 600])
})

test('our fans are those who won most today, by whatever name', async () => {
  const { accounts, account, clock, server } = await open()
  account.nickname = '<i>Eve'
  accounts.onFinished!(account, 'QVR-APP-00005', 50, 900_000_000)
  clock.now += 6
  expect(await fansPage(server)).toMatch(/&#60;i&#62;Eve.*900,000,000/)
})

test('the boards of a game hold their day, month and past months, with everybody in them', async () => {
  const { accounts, account, ask, clock } = await open()
  const mine = async () => {
    const { data } = await ask(COMMAND.GETGameBoard, { gameid: 'QVR-APP-00005' })
    const amount = (list: unknown) =>
      (list as { memberid: string; amount: number }[]).find((one) => one.memberid === account.memberid)?.amount
    const months = data.gamehistorytopwinrankinfo as { month: string; data: unknown }[]
    return {
      today: amount(data.gametodaytopwinrankinfo),
      own: data.selftodaytopwinrankinfo,
      month: amount(data.gamethismonthtopwinrankinfo),
      history: months.map(({ month, data }) => [month, amount(data)]),
    }
  }
  clock.now = Date.UTC(2026, 11, 30) / 1000
  accounts.onFinished!(account, 'QVR-APP-00005', 100, 9_000_000)
  clock.now += DAY
  accounts.onFinished!(account, 'QVR-APP-00005', 100, 8_000_000)
  expect(await mine()).toMatchObject({ today: 8_000_000, own: { rank: 1, amount: 8_000_000 }, month: 9_000_000 })
  clock.now += DAY
  expect(await mine()).toEqual({
    today: undefined,
    own: { rank: -1, amount: 0 },
    month: undefined,
    history: [
      ['202612', 9_000_000],
      ['202611', undefined],
      ['202610', undefined],
    ],
  })
})

test('when the clans’ week ends, its fighters find their rewards in the inbox', async () => {
  const { accounts, account, ask, clock } = await open()
  await ask(COMMAND.UpdateCamp, { campid: 1 })
  for (let i = 0; i < 100; i++) accounts.onFinished!(account, 'QVR-APP-00005', 100_000_000, 0)
  const { data } = await ask(COMMAND.GetOccupation)
  expect(data).toMatchObject({ campid: 1, spinsleft: 0 })
  const ladder = (await ask(COMMAND.GETLeaderBoard)).data.selfrankdata as { rank: number; weekreward: number }
  expect(ladder).toMatchObject({ rank: 1, weekreward: 50_000 })
  clock.now += Number(data.countdown)
  const mail = (await ask(COMMAND.GETMail)).data.mail_info as { mailtype: number; award: number }[]
  expect(mail.slice(1).map(({ mailtype }) => mailtype)).toEqual([2, 7])
  expect(mail[1]!.award).toBe(50_000)
  expect(mail[2]!.award).toBeGreaterThan(1_000_000)
  expect((await ask(COMMAND.GetOccupation)).data.spinsleft).toBe(100)
  expect((await ask(COMMAND.GETMail)).data.mail_info).toHaveLength(3)
})

test('the announcements are told anew before a banner forgets them', async () => {
  const { clock, heard, send } = await open()
  heard.length = 0
  await send('x')
  expect(heard).toEqual([])
  clock.now += 60
  await send('x')
  await send('x')
  expect(heard).toEqual([
    {
      commandid: PUSH.broadcast,
      data: { announcement: { groupid: Math.floor(clock.now / 60), data: expect.any(Array) } },
    },
  ])
})

test('a test puts players into a state', async () => {
  const { ask, server, account, heard } = await open()
  const logIn = async (letter: string) => (await ask(COMMAND.Login, { deviceid: letter.repeat(64), fbid: null })).data
  server.steer({ players: 'nothing due' })
  const settled = { isfinishstory: true, campid: 0, isspin: true, todaycomplete: true, specialactionurlnew: [] }
  expect(await logIn('a')).toMatchObject(settled)
  expect(await logIn('b')).toMatchObject(settled)
  server.steer({ players: 'new' })
  const fresh = { isfinishstory: false, campid: -1, isspin: false, todaycomplete: false }
  for (const letter of ['a', 'c']) {
    const data = await logIn(letter)
    expect(data).toMatchObject(fresh)
    expect(data.specialactionurlnew).toHaveLength(2)
  }
  server.steer({ players: 'poor', memberid: account.memberid })
  expect(server.accounts.all.map(({ credit }) => credit).sort()).toEqual([1, 100_000, 100_000])
  await logIn('a')
  server.steer({ levelUp: true, memberid: account.memberid })
  await new Promise((done) => setImmediate(done))
  expect(heard.at(-1)!.data).toMatchObject({ levelup: 1, level: 2 })
  server.steer({ refuseReceipts: true, lobbyVersion: '1.0.1', gameVersion: '1.0.2' })
  expect((await ask(COMMAND.IAPforTest, { shopid: 'shopmall_lv_01', num: 0 })).status).toBe(4)
  expect((await ask(COMMAND.GETServer)).data.rerobject).toEqual({ '1.4.0': { rer: '1.0.1', rersize: 0 } })
  expect((await logIn('a')).gamelist).toMatchObject([{ rerobject: { ger: '1.0.2' } }, ...Array(9).fill({})])
})

test('every page has its data', async () => {
  const { ask, server } = await open()
  const calls: [number, object?][] = [
    [COMMAND.GETProfile],
    [COMMAND.GETProfile, { memberid: '500' }],
    [COMMAND.GETAward],
    [COMMAND.GETCamp],
    [COMMAND.GETDailyAward],
    [COMMAND.GETDailyLogin],
    [COMMAND.GETLucyBuy],
    [COMMAND.SpinLuckyBuy],
    [COMMAND.GETDailyQuest],
    [COMMAND.GETPiggyBank],
    [COMMAND.GETShop],
    [COMMAND.GETMail],
    [COMMAND.Feedback, { email: 'a@b.c', content: 'hello', type_id: 1 }],
    [COMMAND.GETChapter],
    [COMMAND.GETGameList, { chapterid: 2 }],
    [COMMAND.JoinGame, { gameid: 'QVR-APP-00005' }],
    [COMMAND.GETLeaderBoard],
    [COMMAND.GETSettingsInfo, { type: 6 }],
    [COMMAND.SecretOffer],
    [COMMAND.DownloadSign, { sign: 0 }],
    [COMMAND.GetOccupation],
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
  for (const command of [
    1_000_005,
    COMMAND.UpdateProfile,
    COMMAND.UpdateCamp,
    COMMAND.DailyQuest,
    COMMAND.IAP,
    COMMAND.Mail,
    COMMAND.IAPforTest,
    1_000_099,
  ])
    for (const value of values) {
      const { status } = await ask(command, Object.fromEntries(keys.map((key) => [key, value])))
      if (command === COMMAND.Mail && value === -1) continue
      expect([command, value, status === 0]).toEqual([
        command,
        value,
        command === COMMAND.UpdateProfile && value === 'x',
      ])
    }
  account.nickname = JSON.parse(before)[0].nickname
  account.credit -= 5_000
  account.lines--
  account.mail[0]!.collected = false
  expect(JSON.stringify(accounts.all)).toBe(before)
  for (const frame of ['{', '[]', '"x"', '{"commandid":"1"}']) {
    const other = await open()
    await other.send(frame)
    expect([frame, other.client.open]).toEqual([frame, false])
  }
})

test('a clock that steps back over midnight brings nothing twice; one that was a year ahead withholds nothing', async () => {
  const { ask, clock, buy } = await open()
  await buy('shopmall_lv_01', 0)
  const collect = async () => {
    const wheel = await ask(COMMAND.DailyAward)
    const clan = await ask(COMMAND.UpdateCamp, { campid: clock.now & 1 })
    const { data } = await ask(COMMAND.GETDailyLogin)
    const coins = await ask(COMMAND.GETFreeCoin)
    return [wheel.status, clan.status, data.todaycomplete, coins.status]
  }
  const all = [0, 0, false, 0]
  const nothing = [4, 4, true, 4]
  clock.now = NOON + DAY / 2 + 1
  expect(await collect()).toEqual(all)
  clock.now -= 3
  expect(await collect()).toEqual(nothing)
  clock.now += 365 * DAY
  expect(await collect()).toEqual(all)
  clock.now -= 364 * DAY
  await ask(COMMAND.Login, { deviceid: 'a'.repeat(64), fbid: null })
  clock.now += 1_801
  expect(await collect()).toEqual(all)
})

test('a connection that closes over the answer to a purchase ends nothing else', async () => {
  const { buy, server, account } = await open()
  const before = account.credit
  server.test.fates.set(COMMAND.IAP, 'close')
  await buy('shopmall_lv_01', 0)
  expect([server.serves(account), account.credit > before]).toEqual([false, true])
})
