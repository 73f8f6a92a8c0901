import { type ChildProcess, spawn } from 'node:child_process'
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { create } from '@bufbuild/protobuf'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { WebSocket } from 'ws'
import { decode, encode, type GameMessage } from '../src/slotgame/protocol/codec'
import {
  ConfigCallSchema,
  EMSGID,
  LoginCallSchema,
  ResultCallSchema,
  Status_Code,
} from '../src/slotgame/protocol/game_pb'

const GAME = 'QVR-APP-00005'
let folder: string
const servers: ChildProcess[] = []
beforeEach(() => void (folder = mkdtempSync(join(tmpdir(), 'street-'))))
afterEach(() => {
  for (const server of servers.splice(0)) server.kill('SIGKILL')
  rmSync(folder, { recursive: true })
})

/** Starts the servers as a process of their own; answers their address, or what they said at their end. */
function start(): Promise<{ server: ChildProcess; address: string; said: string; code?: number | null }> {
  const program = `import { runServer } from './server/main.ts'
    const { port } = await runServer({ port: 0, sources: [], data: ${JSON.stringify(folder)}, pretend: true, testing: true })
    console.log('ws://localhost:' + port)`
  const server = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', program])
  servers.push(server)
  let said = ''
  server.stderr.on('data', (text) => (said += text))
  return new Promise((resolve) => {
    server.stdout.once('data', (text) => resolve({ server, address: String(text).trim(), said }))
    server.once('close', (code) => resolve({ server, address: '', said, code }))
  })
}

async function connect(address: string): Promise<WebSocket> {
  const socket = new WebSocket(address)
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject))
  return socket
}

/** A player with a phone. What they were told last counts. */
class Player {
  credit = 0
  token = ''
  private lobby!: WebSocket
  private game!: WebSocket

  constructor(private readonly name: string) {}

  async logIn(address: string): Promise<void> {
    this.lobby = await connect(`${address}/lobbyserver`)
    const { data } = await this.call(1_000_001, { deviceid: this.name.repeat(64), fbid: null })
    this.token = String(data.logintoken)
    this.credit = Number(data.credit)
  }

  call(commandid: number, data: object = {}): Promise<{ statuscode: number; data: Record<string, unknown> }> {
    return new Promise((resolve) => {
      const hear = (text: unknown) => {
        const message = JSON.parse(String(text))
        if (message.commandid !== commandid + 1_000_000) return
        this.lobby.off('message', hear)
        if (message.data.credit) this.credit = message.data.credit
        resolve(message)
      }
      this.lobby.on('message', hear)
      this.lobby.send(JSON.stringify({ commandid, data }))
    })
  }

  buy(transaction: string) {
    const [shopid, content] = ['shopmall_lv_01', JSON.stringify({ id: 'shopmall_lv_01', transaction })]
    return this.call(1_000_020, { shopid, num: 0, content })
  }

  private say<Id extends EMSGID>(message: Parameters<typeof encode>[0], answer: Id) {
    return new Promise<Extract<GameMessage, { msgid: Id }>>((resolve) => {
      const hear = (bytes: Buffer) => {
        const heard = decode(new Uint8Array(bytes))
        if (heard?.msgid !== answer) return
        this.game.off('message', hear)
        resolve(heard as Extract<GameMessage, { msgid: Id }>)
      }
      this.game.on('message', hear)
      this.game.send(encode(message))
    })
  }

  async enter(address: string) {
    const { token } = this
    this.game = await connect(`${address}/slot`)
    const login = { memberId: '', password: '', machineId: '', token }
    await this.say(create(LoginCallSchema, { msgid: EMSGID.eLoginCall, ...login }), EMSGID.eLoginRecall)
    return this.say(create(ConfigCallSchema, { msgid: EMSGID.eConfigCall, token, gameid: GAME }), EMSGID.eConfigRecall)
  }

  async spin() {
    const bet = { moduleId: 'BS', bet: 0, line: 0, rate: 0, token: this.token }
    const answer = await this.say(create(ResultCallSchema, { msgid: EMSGID.eResultCall, ...bet }), EMSGID.eResultRecall)
    if (answer.statusCode === Status_Code.kSuccess) this.credit = Number(answer.playerCent)
    return answer
  }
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
      })()
    // In the middle of purchases, when each has been told of one.
    while (players.some(({ credit }, i) => credit === before[i])) await new Promise((done) => setTimeout(done, 10))
    setTimeout(() => server.kill('SIGKILL'), 100 * life)
    await end
  }
}, 60_000)

test('a win that was on the screen when the server was killed is in the balance at the next login', async () => {
  const player = new Player('a')
  const { server, address } = await start()
  await player.logIn(address)
  await player.enter(address)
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
  await player.enter(first.address)
  await steer(first.address, { results: ['feature'] })
  await player.spin()
  const { credit } = player
  first.server.kill('SIGTERM')
  await died(first.server)
  const { address } = await start()
  await player.logIn(address)
  const { recoverData, playerCent } = await player.enter(address)
  expect([player.credit, playerCent, recoverData?.nextModule === 'BS']).toEqual([credit, BigInt(credit), false])
}, 30_000)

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
  writeFileSync(join(folder, 'accounts.json'), JSON.stringify([guest, friend]))
  const pool = { id: 3, name: 'Mini', value: 1234.5, hit: 4000, isTold: false }
  writeFileSync(join(folder, 'jackpots.json'), JSON.stringify([pool]))
  const { address } = await start()
  const player = new Player('a')
  await player.logIn(address)
  expect(player.credit).toBe(70)
  expect((await player.buy('t1')).data).toEqual({ ...answer, credit: 70 })
  const { richestrankinfo } = (await player.call(1_000_028)).data as { richestrankinfo: { memberid: string }[] }
  expect(richestrankinfo.slice(-2).map(({ memberid }) => memberid)).toEqual(['100007', '100003'])
  // The device of a social account is free for a guest.
  const other = new Player('b')
  await other.logIn(address)
  expect([other.token.split('.')[0], other.credit]).toEqual(['100008', 100_000])
  expect(['accounts.json', 'accounts.json.old'].map((name) => existsSync(join(folder, name)))).toEqual([false, true])
}, 30_000)

test.each([
  ['cut off', '[{"memberid":"1'],
  ['something else', '{}'],
  ['empty', ''],
])(
  'accounts that are %s end the start with a word, and stay as they are',
  async (_name, text) => {
    const path = join(folder, 'accounts.json')
    writeFileSync(path, text)
    const { code, said } = await start()
    expect(code).toBe(1)
    expect(said).toContain(path)
    expect(said).toContain('move it away')
    expect(said).not.toMatch(/^ +at /m)
    expect(readFileSync(path, 'utf8')).toBe(text)
  },
  30_000,
)

test('a store that can’t be read ends the start with a word', async () => {
  mkdirSync(join(folder, 'street'))
  writeFileSync(join(folder, 'street', 'CURRENT'), 'nonsense')
  const { code, said } = await start()
  expect(code).toBe(1)
  expect(said).toContain(join(folder, 'street'))
  expect(said).toContain('move it away')
}, 30_000)
