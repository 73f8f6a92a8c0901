import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import { type RunningServer, startServer } from '../../server/main'
import { Client, type Step } from './client'
import { COIN, GAMES } from './games'
import { Lobby } from './lobby'

let server: RunningServer

beforeAll(async () => {
  server = await startServer({ port: 0, sources: [], testing: true, pretend: true })
})
afterAll(() => server.stop())

describe.each([
  ['a page', false],
  ['a page that a phone has kept', true],
])('%s', (_, kept) => {
  test.each(Object.keys(GAMES))('plays a round of %s, and comes back after each of the first steps', async (gameid) => {
    const client = new Client(`ws://localhost:${server.port}`, `${gameid}${kept}`, kept)
    const { results } = server.games.test
    await client.logIn()
    expect((await client.enter(gameid)).recover_data).toBeUndefined()
    results.splice(0, Infinity, 'feature', ...Array(300).fill('win'))
    const steps: Step[] = []
    const spins = () => steps.flatMap(({ spin }) => spin ?? [])
    /** What was told of the free spins that were left, after so many. */
    const left: [spins: number, left: number][] = []
    do {
      steps.push(await client.step())
      const { spin } = steps.at(-1)!
      if (spin) expect(client.stripsFor(spin.module_id)).toBeGreaterThanOrEqual(spin.rng.length)
      if (steps.length > 9 || client.next === client.base) continue
      const { next } = client
      client.hangUp()
      await client.logIn()
      const { recover_data: record } = await client.enter(gameid)
      // The answer to the last coin names the bells that wait for it, the record what they lead to.
      expect([record?.base_result, record?.next_module]).toEqual([spins()[0], next === 'SG' ? 'FS1' : next])
      const told = client.recall(record!)
      const picks = steps.filter(({ picked }) => picked && picked !== COIN).length
      expect([steps.length, told.picks]).toEqual([steps.length, GAMES[gameid]!.picks ? picks : expect.any(Number)])
      const [, ...free] = spins()
      if (!free.length) continue
      expect([told.last, told.played]).toEqual([free.at(-1), free.length])
      left.push([free.length, told.left])
    } while (client.next !== client.base)
    results.length = 0
    const total = spins().length - 1
    expect(left).toEqual(left.map(([played]) => [played, total - played]))
    const { balance } = client
    expect(await client.leave()).toBe(balance)
    client.hangUp()
  })
})

/** The names in an answer, and in the first record of each of its lists. */
function names(value: unknown): unknown {
  if (Array.isArray(value)) return value.length ? [names(value[0])] : expect.any(Array)
  if (typeof value !== 'object' || value === null) return expect.anything()
  return Object.fromEntries(Object.entries(value).map(([name, one]) => [name, names(one)]))
}

/** What calls ask for that don't go without. */
const ASKED: Record<number, object> = {
  8: { campid: 0 },
  15: { name: 't_ad_01', currency: 'coins', amount: 1, awardtype: 0 },
  22: { inboxid: -1 },
  25: { chapterid: 1 },
  26: { gameid: 'QVR-APP-00005', mode: 0 },
  27: { gameid: 'QVR-APP-00005' },
  33: { type: 6 },
}

test('our lobby server names everything as others do', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'names')
  const others = new Lobby()
  await client.logIn()
  expect([names(client.greeting)]).toMatchObject([names(others.answer(1_000_001, {}))])
  for (const call of [0, 2, 3, 7, 8, 9, 10, 11, 13, 14, 15, 16, 18, 19, 21, 22, 24, 25, 26, 27, 28, 30, 33, 35, 37]) {
    const data = { ...ASKED[call] }
    const { statuscode, data: ours } = await client.call(1_000_000 + call, data)
    const theirs = others.answer(1_000_000 + call, data)
    expect([call, statuscode, names(ours)]).toMatchObject([call, 0, names(theirs)])
  }
  client.hangUp()
})

test('our lobby server tells of progress and of large wins', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'winner')
  await client.logIn()
  await client.enter('QVR-APP-00005')
  server.games.test.results.splice(0, Infinity, 'super')
  await client.step()
  await client.leave()
  const progress = 'exppercent exptonextlevel maxbet expboostdays expboosthours expboostseconds clientdata'
  const win = 'gameid type amount memberid campid nickname avatar'
  const has = (words: string) => Object.fromEntries(words.split(' ').map((name) => [name, expect.anything()]))
  expect(client.news).toMatchObject({
    3000002: { ...has(progress), clientdata: has('reddot piggycountdown') },
    3000006: { bigprize: [has(win)] },
  })
  client.hangUp()
})

test('a heartbeat is answered with "y" alone', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'heart')
  await client.logIn()
  expect(await client.beat()).toBe('y')
  client.hangUp()
})

test.each([
  ['record', (receipt: object) => receipt, 'shopmall_lv_01', 0],
  ['text', JSON.stringify, 'shopmall_lv_01', 0],
  ['record-alone', (receipt: object) => receipt, null, null],
])('a receipt pays as a %s', async (way, written, shopid, num) => {
  const client = new Client(`ws://localhost:${server.port}`, way)
  await client.logIn()
  const content = written({ id: 'shopmall_lv_01', transaction: way })
  const { statuscode, data } = await client.call(1_000_020, { platform: 1, content, shopid, num })
  expect([statuscode, data.credit]).toEqual([
    0,
    client.balance + Number(data.buycredit) + Number(data.levelbonuscredit),
  ])
  client.hangUp()
})

test('a game hears of the jackpots, and of coins that come from elsewhere', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'news')
  await client.logIn()
  await client.enter('QVR-APP-00005')
  const { balance } = client
  const { data } = await client.call(1_000_030)
  expect([await client.leave(), client.balance]).toEqual([data.credit, data.credit])
  expect(client.balance).toBeGreaterThan(balance)
  expect(client.pools.map(({ id, enable, current_cent }) => [id, enable, current_cent > 0])).toEqual(
    [0, 1, 2, 3].map((id) => [id, true, true]),
  )
  client.hangUp()
})

test('after a spin with guards on both their reels the third module is next, and counts no free spin', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'guards')
  await client.logIn()
  await client.enter('QVR-APP-00027')
  const { results } = server.games.test
  results.splice(0, Infinity, 'feature', 'win', 'RS', ...Array(100).fill('win'))
  const modules: string[] = []
  do {
    const { spin } = await client.step()
    modules.push(spin!.module_id)
  } while (client.next !== client.base)
  results.length = 0
  const [base, free, again] = client.strips.map(({ module_id }) => module_id)
  expect(modules.slice(0, 5)).toEqual([base, free, free, again, free])
  expect([7, 15, 30]).toContain(modules.filter((module) => module === free).length)
  client.hangUp()
})

test('those who speak as others do know nothing of our own code', () => {
  for (const file of ['client', 'croupier', 'games', 'lobby', 'messages']) {
    const text = readFileSync(`test/peers/${file}.ts`, 'utf8')
    expect([file, text.match(/from '\.\.[^']*'/g)]).toEqual([file, null])
  }
})
