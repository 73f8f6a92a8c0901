import { readFileSync } from 'node:fs'
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import { type RunningServer, startServer } from '../../server/main'
import { Client } from './client'
import { GAMES } from './games'
import type { Message } from './messages'

let server: RunningServer

beforeAll(async () => {
  server = await startServer({ port: 0, sources: [], testing: true, pretend: true })
})
afterAll(() => server.stop())

describe.each([
  ['a page', false],
  ['a page that a phone has kept', true],
])('%s', (_, kept) => {
  test.each(Object.keys(GAMES))('plays a round of %s, and comes back into it twice', async (gameid) => {
    const client = new Client(`ws://localhost:${server.port}`, `${gameid}${kept}`, kept)
    const { results } = server.games.test
    await client.logIn()
    expect((await client.enter(gameid)).recover_data).toBeUndefined()
    results.splice(0, Infinity, 'feature', ...Array(300).fill('win'))
    const spins: Message<'SlotResult'>[] = []
    const recalled: { at: number; told: ReturnType<Client['recall']> }[] = []
    for (const at of [3, 7, Infinity]) {
      for await (const spin of client.round()) if (spins.push(spin) === at) break
      // It may be over before.
      if (spins.length < at) break
      const { next } = client
      client.hangUp()
      await client.logIn()
      const { recover_data: record } = await client.enter(gameid)
      expect([record?.base_result, record?.next_module]).toEqual([spins[0], next])
      recalled.push({ at, told: client.recall(record!) })
    }
    results.length = 0
    const picks = GAMES[gameid]!.picks?.length ?? expect.any(Number)
    for (const { at, told } of recalled)
      expect(told).toEqual({ last: spins[at - 1], played: at - 1, left: spins.length - at, picks })
    const { balance } = client
    expect(await client.leave()).toBe(balance)
    client.hangUp()
  })
})

test('a heartbeat is answered with "y" alone', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'heart')
  await client.logIn()
  expect(await client.beat()).toBe('y')
  client.hangUp()
})

test.each([
  ['record', (receipt: object) => receipt],
  ['text', JSON.stringify],
])('a receipt pays as a %s', async (way, written) => {
  const client = new Client(`ws://localhost:${server.port}`, way)
  await client.logIn()
  const [IAP, shopid] = [1_000_020, 'shopmall_lv_01']
  const content = written({ id: shopid, transaction: way })
  const { statuscode, data } = await client.call(IAP, { platform: 1, content, shopid, num: 0 })
  expect([statuscode, data.credit]).toEqual([
    0,
    client.balance + Number(data.buycredit) + Number(data.levelbonuscredit),
  ])
  client.hangUp()
})

test('after a spin with guards on both their reels the third module is next, and counts no free spin', async () => {
  const client = new Client(`ws://localhost:${server.port}`, 'guards')
  await client.logIn()
  await client.enter('QVR-APP-00027')
  const { results } = server.games.test
  results.splice(0, Infinity, 'feature', 'win', 'RS', ...Array(100).fill('win'))
  const modules: string[] = []
  for await (const { module_id } of client.round()) modules.push(module_id)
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
