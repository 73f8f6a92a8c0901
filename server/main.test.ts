import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { get, type IncomingMessage } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterEach, beforeEach, expect, test } from 'vitest'
import { WebSocket } from 'ws'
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

/** A connection to the lobby server that answers with the next message it hears. */
async function connect(path = '/lobbyserver') {
  const socket = new WebSocket(`ws://localhost:${server.port}${path}`)
  await new Promise((resolve, reject) => socket.once('open', resolve).once('error', reject))
  const say = (frame: string) =>
    new Promise<{ commandid: number; statuscode: number; data: Record<string, unknown> } | 'closed'>((resolve) => {
      socket.once('message', (text) => resolve(JSON.parse(String(text))))
      socket.once('close', () => resolve('closed'))
      socket.send(frame)
    })
  const call = (commandid: number, data: unknown = {}) => say(JSON.stringify({ commandid, commandnum: 0, data }))
  return { socket, say, call }
}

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

test.each<[string, unknown, unknown]>([
  ['another status', { status: 4 }, { statuscode: 4 }],
  ['a delay', { delay: 0.05 }, { statuscode: 0 }],
  ['a closed connection', 'close', 'closed'],
])('a test can ask for %s', async (_name, fate, expected) => {
  const { call } = await connect()
  expect((await steer({ lobby: { fates: { 1000000: fate } } })).status).toBe(200)
  const reply = await call(1_000_000)
  expect(reply).toEqual(typeof expected === 'string' ? expected : expect.objectContaining(expected))
})
