import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { type AddressInfo, connect as open, Socket } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { setTimeout as pause } from 'node:timers/promises'
import { setFlagsFromString } from 'node:v8'
import { runInNewContext } from 'node:vm'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { WebSocket, WebSocketServer } from 'ws'
import { COMMAND, LobbyStatus } from '../src/model/g_variable'
import { type Port, portPair } from '../src/platform/port'
import { Gate } from './lobby/gate'
import { Newcomers } from './lobby/newcomers'
import { type RunningServer, startServer } from './main'
import { originOf, portOf } from './socket'
import { Strangers } from './strangers'

let server: RunningServer
beforeEach(async () => {
  server = await startServer({ port: 0, sources: [] })
})
afterEach(() => server.stop())

async function connect(path: string): Promise<WebSocket> {
  const socket = new WebSocket(`ws://localhost:${server.port}${path}`)
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject))
  return socket
}

/** Asks for an answer, again and again, as long as somebody else keeps the server busy. Answers the longest wait in ms. */
async function waitBeside(other: Promise<unknown>): Promise<number> {
  const socket = await connect('/lobbyserver')
  let isOver = false
  void other.then(() => (isOver = true))
  let longest = 0
  while (!isOver) {
    const start = performance.now()
    const answer = new Promise((resolve) => socket.once('message', resolve))
    socket.send('{"commandid":1000000}')
    await answer
    longest = Math.max(longest, performance.now() - start)
  }
  return longest
}

/** A client, the server's end of its line, and how many bytes wait for it in memory. */
async function countedLine() {
  const sockets = new WebSocketServer({ port: 0 })
  let held = 0
  const accepted = new Promise<Port>((resolve) => {
    sockets.once('connection', (socket, { socket: line }) => {
      const count = (bytes: number) => {
        held += bytes
      }
      resolve(portOf(socket, line, count))
    })
  })
  const client = new WebSocket(`ws://localhost:${(sockets.address() as AddressInfo).port}`)
  const [port] = await Promise.all([accepted, new Promise((resolve) => client.once('open', resolve))])
  const end = () => {
    client.terminate()
    sockets.close()
  }
  return { client, port, held: () => held, end }
}

test('what a client doesn’t read, and what it has begun to say, counts as long as it waits', async () => {
  const { client, port, held, end } = await countedLine()
  const holds = (least: number, most: number) =>
    vi.waitFor(() => expect(held() >= least && held() < most).toBe(true), { timeout: 5_000 })
  client.pause()
  for (let i = 0; i < 200; i++) port.send('a word'.repeat(10_000))
  await holds(3_000_000, 13_000_000)
  client.resume()
  await holds(0, 1_000)
  client.send('a word'.repeat(10_000), { fin: false })
  await holds(60_000, 100_000)
  client.send('.')
  await holds(0, 1_000)
  end()
})

test('who is only there holds nothing, however long', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  try {
    const { client, held, end } = await countedLine()
    for (let questions = 0; questions < 10; questions++) {
      const asked = new Promise((resolve) => client.once('ping', resolve))
      // Proxies end a line on which nothing is said for longer.
      vi.advanceTimersByTime(40_000)
      await asked
      await pause(10)
    }
    expect(held()).toBeLessThan(1_000)
    end()
  } finally {
    vi.useRealTimers()
  }
})

test('when too much waits in memory, who holds the most goes, and strangers before players', () => {
  const strangers = new Strangers(10, 1_000)
  const [player, idle, greedy] = Array.from({ length: 3 }, () => {
    const socket = new Socket()
    strangers.admit(socket)
    return socket
  }) as [Socket, Socket, Socket]
  strangers.know(player)
  strangers.hold(player, 700)
  strangers.hold(idle, 10)
  strangers.hold(greedy, 300)
  expect([player, idle, greedy].map(({ destroyed }) => destroyed)).toEqual([false, false, true])
  // Nothing more of what it has sent is answered.
  expect(strangers.hold(greedy, 1)).toBe(Infinity)
})

test('who asks and never reads keeps nobody waiting', async () => {
  const greedy = await connect('/lobbyserver')
  greedy.pause()
  const asking = (async () => {
    for (let i = 0; i < 20_000; i++) {
      greedy.send('{"commandid":1000000}')
      if (i % 100 === 0) await new Promise((resolve) => setImmediate(resolve))
    }
    greedy.terminate()
  })()
  expect(await waitBeside(asking)).toBeLessThan(1_000)
})

test.each(['/lobbyserver', '/slot'])('nonsense by the thousand at %s keeps nobody waiting', async (path) => {
  const shouting = (async () => {
    for (let round = 0; round < 20; round++) {
      const socket = await connect(path)
      for (let i = 0; i < 1_000; i++) socket.send(Buffer.from([8, i & 255, i >> 8, 255]))
      await new Promise((resolve) => setImmediate(resolve))
      socket.close()
    }
  })()
  expect(await waitBeside(shouting)).toBeLessThan(1_000)
})

test('long messages of countless parts keep nobody waiting', async () => {
  const message = new Uint8Array(250_000)
  // The answer to a request for a game's settings, with nothing but empty prizes.
  message.set([8, 103])
  for (let at = 2; at < message.length; at += 2) message[at] = 98
  const sockets = await Promise.all(Array.from({ length: 20 }, () => connect('/slot')))
  const shouting = (async () => {
    await pause(100)
    for (const socket of sockets) socket.send(message)
    // Answered when all before it was read.
    for (const socket of sockets) socket.ping()
    await Promise.all(sockets.map((socket) => new Promise((resolve) => socket.once('pong', resolve))))
  })()
  expect(await waitBeside(shouting)).toBeLessThan(1_000)
  for (const socket of sockets) socket.terminate()
})

/** Bytes that are in use. */
function memory(): number {
  setFlagsFromString('--expose-gc')
  runInNewContext('gc')()
  return process.memoryUsage().heapUsed
}

test('a player keeps nothing of the long call that came with the login', async () => {
  const places = ['', 'here'.repeat(50_000)]
  const come = async (device: number) => {
    const [mine, theirs] = portPair()
    server.lobby.accept(theirs)
    // Only who has logged in is heard at such length.
    for (const place of places)
      await new Promise<void>((resolve) => {
        mine.onmessage = (frame) => String(frame).includes('"logintoken"') && resolve()
        const data = { deviceid: String(device).padStart(64, '0'), place }
        mine.send(JSON.stringify({ commandid: COMMAND.Login, data }))
      })
  }
  await come(0)
  const before = memory()
  for (let device = 1; device <= 50; device++) await come(device)
  expect(memory() - before).toBeLessThan(5_000_000)
})

test('a connection keeps nothing of the long request with which it came', async () => {
  const headers = Object.fromEntries(Array.from({ length: 700 }, (_, i) => [`x${i}`, `${i}`]))
  const come = async () => {
    const socket = new WebSocket(`ws://localhost:${server.port}/slot`, { headers })
    await new Promise((resolve) => socket.once('open', resolve))
    return socket
  }
  const first = await come()
  const before = memory()
  const sockets = await Promise.all(Array.from({ length: 100 }, come))
  expect(memory() - before).toBeLessThan(5_000_000)
  for (const socket of [first, ...sockets]) socket.terminate()
})

test('who never sends the rest of a request is shown out with the answer', async () => {
  const socket = open({ port: server.port }).resume()
  socket.write('GET /fans HTTP/1.1\r\nHost: street\r\nContent-Length: 1\r\n\r\n')
  await new Promise((resolve) => socket.once('close', resolve))
})

const PIECES = 'POST /fans HTTP/1.1\r\nHost: street\r\nConnection: close\r\nTransfer-Encoding: chunked\r\n\r\n'

test('requests in countless small pieces keep nobody waiting', async () => {
  const ask = () =>
    new Promise((resolve) => {
      const socket = open({ port: server.port }).once('close', resolve)
      socket.on('error', () => {}).resume()
      socket.end(`${PIECES}${'1\r\na\r\n'.repeat(300_000)}0\r\n\r\n`)
    })
  expect(await waitBeside(Promise.all(Array.from({ length: 20 }, ask)))).toBeLessThan(1_000)
})

// Some proxies pass on what comes as it comes, and leave everybody out when we hang up.
test('a request whose small pieces come one after the other is read to its end', async () => {
  const socket = open({ port: server.port, noDelay: true })
  await new Promise((resolve) => socket.once('connect', resolve))
  let heard = ''
  const gone = new Promise((resolve) => socket.once('close', resolve))
  socket.on('error', () => {}).on('data', (text) => (heard += text))
  socket.write(PIECES)
  for (let pieces = 0; pieces < 20_000; pieces += 10) {
    socket.write('1\r\na\r\n'.repeat(10))
    await new Promise(setImmediate)
  }
  socket.write('0\r\n\r\n')
  await gone
  expect(heard).toMatch('HTTP/1.1 200')
})

test('who asks for files and doesn’t read them takes no memory', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'street-'))
  const size = 10_000_000
  writeFileSync(join(folder, 'large.pack'), Buffer.alloc(size, 7))
  const { port, stop } = await startServer({ port: 0, sources: [folder] })
  const before = process.memoryUsage().arrayBuffers
  const deaf = Array.from({ length: 50 }, () => open({ port }).pause())
  for (const socket of deaf) socket.write('GET /large.pack HTTP/1.1\r\nHost: street\r\n\r\n')
  const whole = await (await fetch(`http://localhost:${port}/large.pack`)).arrayBuffer()
  await pause(500)
  expect(whole.byteLength).toBe(size)
  expect(process.memoryUsage().arrayBuffers - before - size).toBeLessThan(50_000_000)
  for (const socket of deaf) socket.destroy()
  await stop()
  rmSync(folder, { recursive: true })
})

test.each([
  ['six requests at once are', 6, '', 6],
  ['a hundred aren’t', 100, '', 0],
  ['a hundred that expect something aren’t', 100, 'Expect: tea\r\n', 0],
  ['one whose announced body is empty is', 1, 'Transfer-Encoding: chunked\r\n\r\n0\r\n', 1],
])('%s answered', async (_, count, more, answers) => {
  const socket = open({ port: server.port })
  let heard = ''
  const gone = new Promise((done) => socket.once('close', done))
  socket.on('data', (text) => {
    heard += text
    if (heard.split('</html>').length > answers) socket.destroy()
  })
  socket.write(`GET /fans HTTP/1.1\r\nHost: street\r\n${more}\r\n`.repeat(count))
  await gone
  expect(heard.split('HTTP/1.1 200').length - 1).toBe(answers)
})

const UPGRADE = 'Host: street\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n'

// A proxy that can't send all takes us for broken, and leaves everybody out.
test.each([
  ['a page', 'POST /fans HTTP/1.1\r\nHost: street\r\nConnection: close\r\n', 200],
  ['another line than ours', `GET /x HTTP/1.1\r\n${UPGRADE}`, 400],
  ['a line of ours', `GET /lobbyserver HTTP/1.1\r\n${UPGRADE}`, 400],
  ['a way to others', 'CONNECT street:80 HTTP/1.1\r\nHost: street\r\n', 400],
  ['what nobody understands', 'GET /fans HTTP/1.1\r\nHost: street\r\na: \x01\r\n', 400],
])('who asks for %s with a long body is heard to its end and answered', async (_, head, status) => {
  const socket = open({ port: server.port, allowHalfOpen: true })
  let heard = ''
  socket.on('data', (text) => (heard += text))
  socket.end(`${head}Content-Length: 5000000\r\n\r\n${'a'.repeat(5_000_000)}`)
  await new Promise((resolve, reject) => socket.once('close', resolve).once('error', reject))
  expect(heard).toMatch(`HTTP/1.1 ${status}`)
})

test('a connection behind which nobody answers ends, and who only looks may stay', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  try {
    const { port } = server
    const [gone, there] = [false, true].map(
      (autoPong) => new WebSocket(`ws://localhost:${port}/lobbyserver`, { autoPong }),
    ) as [WebSocket, WebSocket]
    await Promise.all([gone, there].map((socket) => new Promise((done) => socket.once('open', done))))
    for (let times = 0; times < 10; times++) {
      vi.advanceTimersByTime(40_000)
      await pause(50)
      // A phone that slept for two minutes plays on.
      if (times === 2) expect(gone.readyState).toBe(WebSocket.OPEN)
    }
    expect([gone, there].map(({ readyState }) => readyState)).toEqual([WebSocket.CLOSED, WebSocket.OPEN])
    there.terminate()
  } finally {
    vi.useRealTimers()
  }
})

test('a player with many calls waiting isn’t listened to until most are answered', async () => {
  const [mine, theirs] = portPair()
  const heard: string[] = []
  theirs.pause = () => heard.push('pause')
  theirs.resume = () => heard.push(`resume after ${answers}`)
  let answers = 0
  const all = new Promise<void>((resolve) => {
    mine.onmessage = () => ++answers === 22 && resolve()
  })
  server.lobby.accept(theirs)
  for (let i = 0; i < 22; i++) mine.send('{"commandid":1000000}')
  await all
  expect(heard).toEqual(['pause', 'resume after 11'])
})

test('a call that isn’t text gives nothing back that it didn’t hold', () => {
  const [, theirs] = portPair()
  let held = 0
  theirs.hold = (bytes) => {
    held += bytes
  }
  server.lobby.accept(theirs)
  theirs.onmessage!(new Uint8Array(1_000))
  expect(held).toBe(0)
})

test('long calls of a player wait at their sender, too', async () => {
  const [mine, theirs] = portPair()
  server.lobby.accept(theirs)
  const ask = (command: number, data: unknown) => mine.send(JSON.stringify({ commandid: command, data }))
  await new Promise<unknown>((answer) => {
    mine.onmessage = answer
    ask(COMMAND.Login, { deviceid: 'a'.repeat(64) })
  })
  let [sent, waiting, most] = [0, 0, 0]
  // Some more are always on their way when a connection isn't listened to any more.
  const sendSome = () => {
    for (let i = 0; i < 3 && sent < 200; i++, sent++, waiting++) ask(1_000_099, 'a record of the store'.repeat(1_000))
    most = Math.max(most, waiting)
  }
  theirs.resume = sendSome
  const all = new Promise<void>((resolve) => {
    mine.onmessage = (frame) => {
      if (String(frame).includes('2000099') && --waiting === 0 && sent === 200) resolve()
    }
  })
  sendSome()
  await all
  expect(most).toBeLessThan(20)
})

test.each([
  [200, 'answered'],
  [5_000, 'closed'],
])('a call in %i pieces is %s', async (pieces, end) => {
  const socket = await connect('/lobbyserver')
  const ended = new Promise((resolve) => {
    socket.once('message', () => resolve('answered')).once('close', () => resolve('closed'))
  })
  for (let i = 1; i < pieces; i++) socket.send(' ', { fin: false })
  socket.send('{"commandid":1000000}')
  expect(await ended).toBe(end)
  socket.terminate()
})

test('a refused login costs little, and the next one is heard a moment later', async () => {
  const street = vi.spyOn(server.lobby.boards, 'clans')
  const socket = await connect('/lobbyserver')
  const logIn = (deviceid: string) =>
    new Promise((resolve) => {
      const hear = (text: unknown) => {
        const { commandid, statuscode } = JSON.parse(String(text))
        if (commandid !== COMMAND.Login + 1_000_000) return
        socket.off('message', hear)
        resolve(statuscode)
      }
      socket.on('message', hear)
      socket.send(JSON.stringify({ commandid: COMMAND.Login, data: { deviceid } }))
    })
  expect(await logIn('a'.repeat(64))).toBe(LobbyStatus.Success)
  street.mockClear()
  expect(await logIn('nobody')).toBe(LobbyStatus.NoLogin)
  expect(street).not.toHaveBeenCalled()
  const start = performance.now()
  expect(await logIn('b'.repeat(64))).toBe(LobbyStatus.Success)
  expect(performance.now() - start).toBeGreaterThan(900)
  socket.terminate()
})

test('a network may send a hundred newcomers at once, then one each ten seconds; others come as they like', () => {
  let now = 1_000
  const newcomers = new Newcomers(() => now)
  const come = (network: string, count: number) =>
    Array.from({ length: count }, () => newcomers.admit(network)).filter(Boolean).length
  expect([come('a', 300), come('b', 5), come('', 300)]).toEqual([100, 5, 300])
  now += 25
  expect(come('a', 10)).toBe(2)
  now += 1_000
  expect(come('a', 300)).toBe(100)
  // The clock was half an hour ahead.
  now -= 1_800
  expect(come('a', 300)).toBe(100)
})

test('however many of a network wait at a gate, another network’s turn is the next but one', async () => {
  const gate = new Gate(1)
  const passed: string[] = []
  const come = (name: string) => gate.pass(name[0]!, async () => void passed.push(name))
  await Promise.all(['a1', 'a2', 'a3', 'a4', 'b1', 'b2', 'c1'].map(come))
  await come('a5')
  expect(passed.join(' ')).toBe('a1 a2 b1 c1 a3 b2 a4 a5')
})

test.each<[string, string | undefined, string]>([
  ['::1', undefined, ''],
  ['::ffff:192.168.1.7', undefined, ''],
  ['::ffff:203.0.113.9', undefined, '203.0.113.9'],
  ['127.0.0.1', '198.51.100.1, 203.0.113.9', '203.0.113.9'],
  ['203.0.113.9', '198.51.100.1', '203.0.113.9'],
  ['2001:db8:1:2:3:4:5:6', undefined, '2001:db8:1:2'],
  ['2001:db8::6', undefined, '2001:db8'],
])('a request from %s that names %s comes from "%s"', (remoteAddress, told, network) => {
  expect(originOf({ socket: { remoteAddress }, headers: { 'x-forwarded-for': told } })).toBe(network)
})
