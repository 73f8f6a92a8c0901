import { expect, test, vi } from 'vitest'
import { COMMAND } from '../../src/model/g_variable'
import { portPair } from '../../src/platform/port'
import { seeded } from '../../src/slotgame/math/random'
import { Accounts } from '../accounts'
import { DAY, dateOf, endOfWeek, monthOf, weekOf } from '../dates'
import { openHouse } from '../house'
import { groundOf } from '../marks'
import { MemoryStore } from '../store/memory'

const GAME = 'QVR-APP-00005'
const NOON = 20_000.5 * DAY

/** Servers with one store and one clock, and players who come to them. */
class Town {
  readonly store = new MemoryStore()
  now = NOON

  /** A server whose clock may be ahead of the town's. */
  open(ahead = 0) {
    const accounts = new Accounts({ store: this.store, random: seeded(3), now: () => this.now + ahead })
    return openHouse(accounts, { pretend: true })
  }

  /** A player at one of the servers, known by a letter, or by some that make a device's number. */
  async player({ accounts, lobby }: ReturnType<Town['open']>, letter: string) {
    const [client, theirs] = portPair()
    lobby.accept(theirs)
    const ask = (commandid: number, data: object = {}): Promise<Record<string, never>> =>
      new Promise((resolve) => {
        client.onmessage = (frame) => {
          const reply = JSON.parse(String(frame))
          if (reply.commandid === commandid + 1_000_000) resolve(reply.data)
        }
        client.send(JSON.stringify({ commandid, data }))
      })
    const { memberid } = await ask(COMMAND.Login, { deviceid: letter.padEnd(64, letter) })
    const account = accounts.byMember(memberid!)!
    const play = (rounds: number, bet: number, win: number) => {
      for (; rounds > 0; rounds--) accounts.onFinished!(account, GAME, bet, win)
      return accounts.book.safe()
    }
    return { ask, account, play, memberid: String(memberid) }
  }
}

const placeOf = (list: unknown, memberid: string) =>
  (list as { memberid: string; nickname: string }[]).find((one) => one.memberid === memberid)

test('many players who come back at the same moment are read once each', async () => {
  const town = new Town()
  const names = Array.from({ length: 700 }, (_, i) => i.toString(16).padStart(4, '0'))
  const come = (house: ReturnType<Town['open']>) => Promise.all(names.map((name) => town.player(house, name)))
  await come(town.open())
  const list = vi.spyOn(town.store, 'list')
  await come(town.open())
  expect(list.mock.calls.filter(([under]) => under.startsWith('player/'))).toHaveLength(700)
})

test('players of all servers stand on each list, by the names that they have now', async () => {
  const town = new Town()
  const [one, other] = [town.open(), town.open()]
  const [ann, ben] = [await town.player(one, 'a'), await town.player(other, 'b')]
  await ann.ask(COMMAND.UpdateCamp, { campid: 1 })
  await ann.play(1, 1_000_000_000, 9_000_000)
  const lists = async () => {
    town.now += 5
    const { camprankinfo, richestrankinfo } = await ben.ask(COMMAND.GETLeaderBoard)
    const { gametodaytopwinrankinfo } = await ben.ask(COMMAND.GETGameBoard, { gameid: GAME })
    const { camp0data, camp1data } = camprankinfo as unknown as { camp0data: unknown; camp1data: unknown }
    return [camp0data, camp1data, richestrankinfo, gametodaytopwinrankinfo].map((list) => placeOf(list, ann.memberid))
  }
  const map = async () => {
    town.now += 5
    return (await ben.ask(COMMAND.GetOccupation)).occupiedpercent
  }
  expect(await lists()).toMatchObject([undefined, { rank: 1, weekreward: 50_000 }, {}, { rank: 1, amount: 9_000_000 }])
  expect(await map()).toBe('2,98')
  await ann.ask(COMMAND.UpdateProfile, { nickname: 'Ann' })
  // What was won goes along to another clan.
  town.now += DAY
  await ann.ask(COMMAND.UpdateCamp, { campid: 0 })
  expect(await map()).toBe('99,1')
  expect(await lists()).toMatchObject([{ rank: 1, nickname: 'Ann' }, undefined, { nickname: 'Ann' }, undefined])
})

test('each round of a clan’s player is safe in its sums, but no record of them is written for long', async () => {
  const town = new Town()
  const house = town.open()
  const ann = await town.player(house, 'a')
  await ann.ask(COMMAND.UpdateCamp, { campid: 1 })
  const { commit } = town.store
  const writes = new Map<string, number>()
  town.store.commit = (changes) => {
    for (const { key } of changes.flatMap(({ puts }) => puts)) writes.set(key, (writes.get(key) ?? 0) + 1)
    return commit.call(town.store, changes)
  }
  const under = `${groundOf(weekOf(town.now), 1)}/`
  for (let round = 1; round <= 200; round++) {
    await ann.play(1, 100, 0)
    // As whoever comes after a crash finds it
    const parts = await town.store.list(under)
    expect(parts.reduce((sum, { text }) => sum + Number(text), 0)).toBe(10 * round)
    town.now += 0.05
  }
  const sums = [...writes].filter(([key]) => key.startsWith(under))
  expect(Math.max(...sums.map(([, count]) => count))).toBeLessThan(25)
  expect(await town.store.list(under)).toHaveLength(2)
})

test('a week that ended while its players were away is rewarded when they come back, once', async () => {
  const town = new Town()
  const first = town.open()
  const week = weekOf(town.now)
  for (const [letter, bet] of [
    ['a', 2_000_000],
    ['b', 1_000_000],
  ] as const) {
    const player = await town.player(first, letter)
    await player.ask(COMMAND.UpdateCamp, { campid: 1 })
    await player.play(100, bet, 0)
  }
  town.now = endOfWeek(week) + 20 * DAY
  const later = town.open()
  const letters = async (letter: string) => {
    const { mail_info } = await (await town.player(later, letter)).ask(COMMAND.GETMail)
    return (mail_info as unknown as { mailtype: number; award: number; receivestate: number }[])
      .slice(1)
      .map(({ mailtype, award, receivestate }) => [mailtype, award, receivestate])
  }
  const ben = await letters('b')
  expect(ben).toEqual([
    [2, 45_000, 1],
    [7, expect.any(Number), 1],
  ])
  expect(await letters('a')).toEqual([[2, 50_000, 1], ben[1]])
  expect(await letters('b')).toEqual(ben)
})

test('a look at a profile counts, wherever its player is', async () => {
  const town = new Town()
  const [one, other] = [town.open(), town.open()]
  const [ann, ben] = [await town.player(one, 'a'), await town.player(other, 'b')]
  expect(await ben.ask(COMMAND.GETProfile, { memberid: ann.memberid })).toMatchObject({
    nickname: ann.account.nickname,
  })
  await ben.ask(COMMAND.GETProfile, { memberid: ann.memberid })
  town.now += 5
  expect(await ann.ask(COMMAND.GETProfile)).toMatchObject({ viewed: 2, isself: true })
})

/** Somebody plays, on one day after the other. */
async function play(town: Town, days: number) {
  const house = town.open()
  const ann = await town.player(house, 'a')
  await ann.ask(COMMAND.UpdateCamp, { campid: 1 })
  for (; days > 0; days--) {
    house.accounts.book.move(ann.account, 500, 'win')
    await ann.play(1, 100, 500)
    town.now += DAY
  }
  return house
}

test('what is too old goes, and what can still be seen stays', async () => {
  const town = new Town()
  const house = await play(town, 250)
  await house.sweep()
  const isKept = async (days: number) => {
    const then = town.now - days * DAY
    const names = [`day/${dateOf(then)}/`, `week/${weekOf(then)}/`, `month/${monthOf(then)}/`, `line/${dateOf(then)}/`]
    return Promise.all(names.map(async (name) => (await town.store.list(name)).length > 0))
  }
  expect(await isKept(1)).toEqual([true, true, true, true])
  expect(await isKept(28)).toEqual([false, true, true, true])
  expect(await isKept(90)).toEqual([false, false, true, true])
  expect(await isKept(120)).toEqual([false, false, true, false])
})

test('a clock that is wrong at one start removes nothing', async () => {
  const town = new Town()
  await play(town, 6)
  const kept = async () => {
    const records = await Promise.all(['day/', 'month/', 'week/', 'line/'].map((under) => town.store.list(under)))
    return records.flat().map(({ key }) => key)
  }
  await town.open().sweep()
  const before = await kept()
  town.now += 100 * DAY
  const house = town.open()
  await house.sweep()
  const ann = await town.player(house, 'a')
  await ann.play(1, 100, 700)
  await house.sweep()
  expect(await kept()).toEqual(expect.arrayContaining(before))
})

test('servers whose clocks differ pay nothing twice', async () => {
  const town = new Town()
  const [fast, slow] = [town.open(2_000), town.open()]
  const coinsAt = async (house: typeof fast) => {
    const { ask, account } = await town.player(house, 'a')
    const before = account.credit
    await ask(COMMAND.GETFreeCoin)
    await ask(COMMAND.WatchAD, { name: 'lobby', awardtype: 0 })
    return account.credit - before
  }
  expect(await coinsAt(fast)).toBeGreaterThan(3_000)
  for (const house of [slow, fast, slow, fast]) expect(await coinsAt(house)).toBe(0)
})
