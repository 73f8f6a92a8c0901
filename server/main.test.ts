import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { get, type IncomingMessage } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { brotliDecompressSync } from 'node:zlib'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { WebSocket } from 'ws'
import { COMMAND } from '../src/model/g_variable'
import { type RunningServer, startServer } from './main'

let folder: string
let server: RunningServer

beforeEach(async () => {
  folder = mkdtempSync(join(tmpdir(), 'street-'))
  writeFileSync(join(folder, 'index.html'), '<p>street</p>'.repeat(100))
  server = await startServer({ port: 0, sources: [folder], pretend: true, testing: true })
})
afterEach(async () => {
  await server.stop()
  rmSync(folder, { recursive: true })
})

/** Asks for a path as it stands; `fetch` would tidy it up. */
const ask = (path: string, headers: Record<string, string> = {}) =>
  new Promise<IncomingMessage & { body: Buffer }>((resolve, reject) => {
    get({ port: server.port, path, headers }, async (response) => {
      const chunks: Buffer[] = []
      for await (const chunk of response) chunks.push(chunk)
      resolve(Object.assign(response, { body: Buffer.concat(chunks) }))
    }).on('error', reject)
  })

const steer = (wishes: unknown) =>
  fetch(`http://localhost:${server.port}/test`, { method: 'POST', body: JSON.stringify(wishes) })

/** A connection that answers with the next reply it hears, whatever news comes between. */
async function connect(path = '/lobbyserver', { port } = server) {
  const socket = new WebSocket(`ws://localhost:${port}${path}`)
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject))
  const say = (frame: string) =>
    new Promise<{ commandid: number; statuscode: number; data: Record<string, unknown> } | 'closed'>((resolve) => {
      const hear = (text: unknown) => {
        const message = JSON.parse(String(text))
        if (message.commandid >= 3_000_000) return
        socket.off('message', hear)
        resolve(message)
      }
      socket.on('message', hear)
      socket.once('close', () => resolve('closed'))
      socket.send(frame)
    })
  const call = (commandid: number, data: unknown = {}) => say(JSON.stringify({ commandid, commandnum: 0, data }))
  return { socket, say, call }
}

const logIn = (call: Awaited<ReturnType<typeof connect>>['call']) =>
  call(COMMAND.Login, { deviceid: 'a'.repeat(64), fbid: null })

test.each(['//', '//[', '/%', '/nowhere'])(
  'an upgrade for %s is turned away, and the server lives on',
  async (path) => {
    await expect(connect(path)).rejects.toThrow()
    expect((await ask('/')).statusCode).toBe(200)
  },
)

test.each([
  ['/%', 400],
  ['/%c0%af', 400],
  ['//', 200],
  ['/nowhere', 404],
])('GET %s gets %i', async (path, status) => {
  expect((await ask(path)).statusCode).toBe(status)
})

test('files come small, once, and from their folders only', async () => {
  const whole = await ask('/index.html')
  expect([whole.headers['content-encoding'], whole.body.length]).toEqual([undefined, 1_300])
  const small = await ask('/index.html', { 'accept-encoding': 'gzip, br' })
  expect(small.headers['content-encoding']).toBe('br')
  expect(brotliDecompressSync(small.body)).toEqual(whole.body)
  const again = await ask('/index.html', { 'if-none-match': String(whole.headers.etag) })
  expect([again.statusCode, again.body.length]).toEqual([304, 0])
  const outside = join(folder, '..', 'street-secret.txt')
  writeFileSync(outside, 'secret')
  for (const path of ['/../street-secret.txt', '/%2e%2e/street-secret.txt', '/..%2fstreet-secret.txt', '/.%00'])
    expect([path, (await ask(path)).statusCode]).toEqual([path, 404])
  rmSync(outside)
})

test('a canvas of another host may draw the pictures of players, and nothing else is open to it', async () => {
  mkdirSync(join(folder, 'pictures'))
  writeFileSync(join(folder, 'pictures', 'face.webp'), 'face')
  expect((await ask('/pictures/face.webp')).headers).toMatchObject({ 'access-control-allow-origin': '*' })
  expect((await ask('/')).headers).not.toHaveProperty('access-control-allow-origin')
})

test.each<[string, string, unknown]>([
  ['broken JSON', '{"commandid":', 'closed'],
  ['a command that is no number', '{"commandid":"1000000"}', 'closed'],
  ['no message at all', 'null', 'closed'],
  ['an unknown command', '{"commandid":1000099}', { commandid: 2000099, statuscode: 4, data: {} }],
  ['a call without a login', '{"commandid":1000030}', { commandid: 2000030, statuscode: 2, data: {} }],
  [
    'a login of wrong types',
    '{"commandid":1000001,"data":[{"deviceid":1}]}',
    { commandid: 2000001, statuscode: 2, data: {} },
  ],
])('%s is answered, and harms nobody', async (_name, frame, expected) => {
  const other = await connect()
  expect(await (await connect()).say(frame)).toEqual(expected)
  expect(await other.call(COMMAND.GETServer)).toMatchObject({ statuscode: 0 })
})

test('an unknown command and wrong types are refused after the login, too', async () => {
  const { call } = await connect()
  await logIn(call)
  for (const [command, data] of [
    [1_000_099],
    [1_000_005],
    [COMMAND.UpdateCamp, { campid: '1' }],
    [COMMAND.GETGameList, null],
  ] as const)
    expect([command, await call(command, data)]).toMatchObject([command, { statuscode: 4 }])
})

test('the record of a game shows the last fifty rounds to their player alone', async () => {
  const { call } = await connect()
  await logIn(call)
  const page = async (ticket: string) => ask(`/gamehistory?game_id=QVR-APP-00005&uid=100000&ticket=${ticket}`)
  const account = server.accounts.all[0]!
  expect(await call(COMMAND.JoinGame, { gameid: 'QVR-APP-00005', mode: 0 })).toMatchObject({
    data: { ticket: account.ticket },
  })
  for (let win = 1_000; win <= 1_050; win++) server.accounts.onFinished!(account, 'QVR-APP-00005', 10, win)
  const { statusCode, body } = await page(account.ticket)
  expect([statusCode, String(body).match(/<li/g)?.length]).toEqual([200, 50])
  expect(String(body)).toMatch(/\+1,050<.*\+1,001</)
  expect(String(body)).not.toContain('+1,000<')
  expect((await page('')).statusCode).toBe(403)
  expect((await page('undefined')).statusCode).toBe(403)
})

test('one of several servers leads its players to its own games', async () => {
  const address = 'wss://one.example.com'
  const one = await startServer({ port: 0, sources: [], address })
  const { call } = await connect('/lobbyserver', one)
  expect(await logIn(call)).toMatchObject({ data: { gameserver: address } })
  await one.stop()
})

test('a server whose port another program has takes the next free one, and says so once', async () => {
  const said = vi.spyOn(console, 'log').mockImplementation(() => {})
  const next = await startServer({ port: server.port, sources: [] })
  const last = await startServer({ port: server.port, sources: [] })
  expect([next.port > server.port, last.port > next.port]).toEqual([true, true])
  expect(said.mock.calls.flat()).toEqual(Array(2).fill(`${server.port} is taken by another program, so:`))
  said.mockRestore()
  await next.stop()
  await last.stop()
})

test('a test can take the games away', async () => {
  const { socket } = await connect('/slot')
  const lost = new Promise((resolve) => socket.once('close', resolve))
  await steer({ lobby: { gamesAway: true } })
  await lost
  await expect(connect('/slot')).rejects.toThrow()
  await steer({ lobby: { gamesAway: false } })
  await connect('/slot')
})

test('a test can open a jackpot and a lucky draw for a player', async () => {
  for (const deviceid of ['a', 'b'])
    await (await connect()).call(COMMAND.Login, { deviceid: deviceid.repeat(64), fbid: null })
  const [one, other] = server.accounts.all
  const { credit } = one!
  await steer({ jackpot: 0, luckyDraw: 700, memberid: one!.memberid })
  expect([one!.credit, other!.credit]).toEqual([credit + 500 + 700, credit])
  expect(one!.arrivals).toMatchObject([
    { coins: 500, pool: 0 },
    { coins: 700, type: 2 },
  ])
})

test.each<[string, unknown, unknown]>([
  ['another status', { status: 4 }, { statuscode: 4 }],
  ['a delay', { delay: 0.05 }, { statuscode: 0 }],
  ['a closed connection', 'close', 'closed'],
])('a test can ask for %s', async (_name, fate, expected) => {
  const [{ call }, other] = [await connect(), await connect()]
  expect((await steer({ lobby: { fates: { 1000000: fate } } })).status).toBe(200)
  const reply = await call(COMMAND.GETServer)
  expect(await other.call(COMMAND.GETServer)).toMatchObject({ statuscode: 0 })
  expect(reply).toEqual(typeof expected === 'string' ? expected : expect.objectContaining(expected))
})
