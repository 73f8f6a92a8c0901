import { type ChildProcess, spawn } from 'node:child_process'
import {
  chmodSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  truncateSync,
  writeFileSync,
} from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { COMMAND, LobbyStatus } from '../src/model/g_variable'
import type { Port } from '../src/platform/port'
import { Status_Code } from '../src/slotgame/protocol/game_pb'
import { hasDatabase, openDatabase } from '../test/database'
import { Player, socketTo } from '../test/player'
import { Wanderer } from '../test/wanderer'
import { openStore } from './store/open'

let folder: string
const servers: ChildProcess[] = []
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'street-'))
})
afterEach(() => {
  for (const server of servers.splice(0)) server.kill('SIGKILL')
  rmSync(folder, { recursive: true })
})

/**
 * Starts the servers as a process of their own, whose clock may be some seconds ahead, and for which the shell may set
 * limits; answers their address, or what they said at their end.
 */
function start(
  data = folder,
  { ahead = 0, limits = 'true' } = {},
): Promise<{ server: ChildProcess; address: string; said: string; code?: number | null }> {
  const program = `import { runServer } from './server/main.ts'
    const { now } = Date
    Date.now = () => now() + ${ahead * 1000}
    const { port } = await runServer({ port: 0, sources: [], data: ${JSON.stringify(data)}, pretend: true, testing: true })
    console.log('ws://localhost:' + port)`
  const node = [process.execPath, '--import', 'tsx', '--input-type=module', '-e', program]
  const server = spawn('bash', ['-c', `${limits}; exec "$@"`, 'bash', ...node])
  servers.push(server)
  let said = ''
  server.stderr.on('data', (text) => (said += text))
  return new Promise((resolve) => {
    server.stdout.once('data', (text) => resolve({ server, address: String(text).trim(), said }))
    server.once('close', (code) => resolve({ server, address: '', said, code }))
  })
}

const steer = (address: string, wishes: object) =>
  fetch(`${address.replace('ws', 'http')}/test`, { method: 'POST', body: JSON.stringify(wishes) })

const died = (server: ChildProcess) => new Promise((done) => server.once('close', done))

test('a killed server has all that players were told, and pays nothing twice', async () => {
  const players = [...'abcdef'].map((name) => new Player(name))
  let bought = 0
  for (let life = 0; life < 3; life++) {
    const { server, address } = await start()
    const told = players.map(({ credit }) => credit)
    await Promise.all(players.map((player) => player.logIn(address)))
    // One purchase of each may have been stored and not told any more.
    if (life) for (const [i, { credit }] of players.entries()) expect([0, 277_750]).toContain(credit - told[i]!)
    expect((await players[0]!.buy('first')).data.credit).toBe(players[0]!.credit)
    const end = died(server)
    const before = players.map(({ credit }) => credit)
    for (const player of players)
      void (async () => {
        for (;;) await player.buy(`t${++bought}`)
      })().catch(() => {})
    // In the middle of purchases, when each has been told of one.
    while (players.some(({ credit }, i) => credit === before[i])) await pause(10)
    setTimeout(() => server.kill('SIGKILL'), 100 * life)
    await end
  }
}, 60_000)

test.skipIf(!hasDatabase)(
  'players whose server is killed go on at another one, and lose nothing of which they were told',
  async () => {
    const { url, end } = await openDatabase()
    let [one, other] = await Promise.all([start(url), start(url)])
    let open = true
    const wanderers = [...'abcdef'].map((name) => new Wanderer(name))
    const wandering = wanderers.map(async (wanderer) => {
      while (open) {
        const { address } = Math.random() < 0.5 ? one : other
        await wanderer.visit(address).catch(() => {})
        await pause(Math.random() * 300)
      }
    })
    for (let kills = 0; kills < 2; kills++) {
      await pause(700)
      one.server.kill('SIGKILL')
      ;[one, other] = [other, await start(url)]
    }
    open = false
    await Promise.all(wandering)
    const store = await openStore(url)
    for (const wanderer of wanderers) await wanderer.check(one.address, store)
    await store.close()
    for (const { server } of [one, other]) {
      server.kill()
      await died(server)
    }
    await end()
  },
  60_000,
)

test.skipIf(!hasDatabase)(
  'servers on one database pay once what is due once in a while, whatever their clocks say',
  async () => {
    const { url, end } = await openDatabase()
    const servers = await Promise.all([start(url), start(url, { ahead: 2_000 })])
    const player = new Player('a')
    const answers: number[] = []
    for (const { address } of servers) {
      await player.logIn(address)
      answers.push((await player.call(COMMAND.GETFreeCoin)).statuscode)
    }
    expect(answers).toEqual([LobbyStatus.Success, LobbyStatus.RequestFail])
    for (const { server } of servers) {
      server.kill()
      await died(server)
    }
    await end()
  },
  30_000,
)

test('a win that was on the screen when the server was killed is in the balance at the next login', async () => {
  const player = new Player('a')
  const { server, address } = await start()
  await player.logIn(address)
  await player.enter()
  await steer(address, { results: ['win'] })
  const { result } = await player.spin()
  const { credit } = player
  server.kill('SIGKILL')
  await died(server)
  await player.logIn((await start()).address)
  expect([Number(result!.credit) > 0, player.credit]).toEqual([true, credit + Number(result!.credit)])
}, 30_000)

test('an open round goes on after a restart', async () => {
  const player = new Player('a')
  const first = await start()
  await player.logIn(first.address)
  await player.enter()
  await steer(first.address, { results: ['feature'] })
  await player.spin()
  const { credit } = player
  first.server.kill('SIGTERM')
  await died(first.server)
  const { address } = await start()
  await player.logIn(address)
  const { recoverData, playerCent } = await player.enter()
  expect([player.credit, playerCent, recoverData?.nextModule === 'BS']).toEqual([credit, BigInt(credit), false])
}, 30_000)

test('whoever takes all connections there are keeps no player from playing, or from coming', async () => {
  const { address } = await start(folder, { limits: 'ulimit -n 400' })
  const players = Array.from({ length: 100 }, (_, i) => new Player(i.toString(16).padStart(2, 'a')))
  for (const player of players) await player.logIn(address)
  const strangers = Array.from({ length: 600 }, () => new WebSocket(`${address}/lobbyserver`).on('error', () => {}))
  await Promise.all(strangers.map((one) => new Promise((done) => one.once('open', done).once('close', done))))
  const late = new Player('e')
  await late.logIn(address)
  const bought = await Promise.all([late, ...players].map((player, i) => player.buy(`t${i}`)))
  expect(bought.filter(({ statuscode }) => statuscode === LobbyStatus.Success)).toHaveLength(101)
  for (const one of strangers) one.terminate()
}, 30_000)

test.each([
  ['opens game after game', 'enter'],
  ['logs in again and again', 'logIn'],
] as const)(
  'a player who %s, and doesn’t answer when a line is closed, keeps nobody out',
  async (_name, come) => {
    const { address } = await start(folder, { limits: 'ulimit -n 400' })
    const lines: Port[] = []
    const greedy = new Player('a', async (way) => {
      // Who doesn't listen doesn't hear that the line is closed.
      lines[0]?.pause?.()
      const line = await socketTo(way)
      lines.unshift(line)
      return line
    })
    await greedy.logIn(address)
    for (let lines = 0; lines < 500; lines++) await greedy[come](address)
    for (const name of 'bcdef') {
      const late = new Player(name)
      await late.logIn(address)
      await late.enter()
      expect((await late.spin()).statusCode).toBe(Status_Code.kSuccess)
    }
    for (const line of lines) line.close()
  },
  60_000,
)

test('a second start says where the first one is', async () => {
  const { address } = await start()
  const { code, said } = await start()
  expect([code, said]).toEqual([1, `The street is open already: ${address.replace('ws', 'http')}\n`])
}, 30_000)

test('players and jackpots of an older version are taken over', async () => {
  const answer = { result: 0, buycredit: 5, credit: 7 }
  const old = { memberid: '100007', credit: 70, games: {}, nickname: 'Ada', mail: [], campid: 1 }
  const guest = { ...old, device: 'a'.repeat(64), receipts: [{ transaction: 't1', answer }] }
  const friend = { ...old, memberid: '100003', device: 'b'.repeat(64), social: 'ben', credit: 3 }
  // As the first version kept them
  const first = { ...old, memberid: '100005', device: 'c'.repeat(64), credit: 50, receipts: { t2: answer } }
  const best = { 'QVR-APP-00005': { multiplier: 7, win: 900, day: 1, today: { multiplier: 7, win: 900 } } }
  writeFileSync(join(folder, 'accounts.json'), JSON.stringify([guest, friend, { ...first, best }]))
  const pool = { id: 3, name: 'Mini', value: 1234.5, hit: 4000, isTold: false }
  writeFileSync(join(folder, 'jackpots.json'), JSON.stringify([pool]))
  const { address } = await start()
  const player = new Player('a')
  await player.logIn(address)
  expect(player.credit).toBe(70)
  expect((await player.buy('t1')).data).toEqual({ ...answer, credit: 70 })
  const { richestrankinfo } = (await player.call(COMMAND.GETLeaderBoard)).data as {
    richestrankinfo: { memberid: string }[]
  }
  expect(richestrankinfo.slice(-3).map(({ memberid }) => memberid)).toEqual(['100007', '100005', '100003'])
  const veteran = new Player('c')
  await veteran.logIn(address)
  expect((await veteran.buy('t2')).data).toEqual({ ...answer, credit: 50 })
  expect((await veteran.call(COMMAND.GETProfile)).data).toMatchObject({ biggestmultiplier: 7, biggestwins: 900 })
  // The device of a social account is free for a guest.
  const other = new Player('b')
  await other.logIn(address)
  expect([other.token.split('.')[0], other.credit]).toEqual(['100008', 100_000])
  expect(['accounts.json', 'accounts.json.old'].map((name) => existsSync(join(folder, name)))).toEqual([false, true])
}, 30_000)

test.each([
  ['cut off', '[{"memberid":"1'],
  ['something else', '{}'],
  ['nonsense', '[{"memberid":"1"}]'],
  ['empty', ''],
])(
  'accounts that are %s end the start with a word, and stay as they are',
  async (_name, text) => {
    const path = join(folder, 'accounts.json')
    writeFileSync(path, text)
    const { code, said } = await start()
    expect(code).toBe(1)
    expect(said.startsWith(`${path} can't be read`)).toBe(true)
    expect(said).toContain('move it away')
    expect(said).not.toMatch(/^ +at /m)
    expect(readFileSync(path, 'utf8')).toBe(text)
  },
  30_000,
)

test('a store that can’t be opened ends the start with a word', async () => {
  mkdirSync(join(folder, 'street'))
  writeFileSync(join(folder, 'street', 'CURRENT'), 'nonsense')
  const { code, said } = await start()
  expect(code).toBe(1)
  expect(said).toContain(join(folder, 'street'))
  expect(said).toContain('move it away')
}, 30_000)

test('so does one whose damage is met when it is read', async () => {
  // What lies in the log at first is in a table after the next start.
  for (let starts = 0; starts < 2; starts++) await (await openStore(folder)).close()
  const path = join(folder, 'street')
  const tables = readdirSync(path).filter((name) => name.endsWith('.ldb'))
  expect(tables).toHaveLength(1)
  truncateSync(join(path, tables[0]!), 100)
  await expect(openStore(folder)).rejects.toThrow(/^\S+street can't be read: .+\n.+ move it away/)
})

test('who may not open the store is told only that', async () => {
  // Root may open everything.
  const isRoot = process.getuid!() === 0
  if (isRoot) process.seteuid!(65_534)
  else chmodSync(folder, 0)
  const opened = openStore(folder)
  try {
    await expect(opened).rejects.toThrow(/^\S+street can't be read: .*permission denied.*\.$/i)
  } finally {
    if (isRoot) process.seteuid!(0)
    else chmodSync(folder, 0o700)
  }
})

test.skipIf(!existsSync('/dev/full'))('a full disk is called a full disk', async () => {
  mkdirSync(join(folder, 'street'))
  symlinkSync('/dev/full', join(folder, 'street', 'MANIFEST-000001'))
  await expect(openStore(folder)).rejects.toThrow(`The disk is full: nothing can be kept in ${folder}.`)
})
