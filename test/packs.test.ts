import { createServer, type RequestListener } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterEach, expect, test, vi } from 'vitest'
import { packed } from '../scripts/release/packs'
import { Packs } from '../src/engine'

const file = (path: string, text = path) => [path, Buffer.from(text)] as const
const stops: (() => void)[] = []
afterEach(() => {
  for (const stop of stops.splice(0)) stop()
})

/** A server whose answers are told here; answers its address. */
async function serve(answer: RequestListener): Promise<string> {
  const server = createServer(answer).listen(0)
  stops.push(() => {
    server.closeAllConnections()
    server.close()
  })
  await new Promise((done) => server.once('listening', done))
  return `http://localhost:${(server.address() as AddressInfo).port}/`
}

test('a pack that is cut gives out what has come, and the rest with the next attempt', async () => {
  const pack = packed([file('game/a'), file('game/b', 'b'.repeat(100_000))])
  let attempts = 0
  const root = await serve((_, response) => {
    if (attempts++) return void response.end(pack)
    response.writeHead(200, { 'Content-Length': pack.length })
    response.write(pack.subarray(0, pack.length - 50_000), () => setTimeout(() => response.destroy(), 50))
  })
  const packs = new Packs(root, { game: `${root}game.pack` })
  const whole = packs.read('game/b')
  expect([await (await packs.read('game/a')).text(), attempts]).toEqual(['game/a', 1])
  expect([(await whole).size, attempts]).toEqual([100_000, 2])
})

test('a pack gives way to what is wanted at once, and goes on when it is wanted again, or may', async () => {
  const pack = packed([file('street/a'), file('street/b', 'b'.repeat(100_000)), file('street/c')])
  let attempts = 0
  const root = await serve((_, response) => {
    if (attempts++ > 1) return void response.end(pack)
    response.write(pack.subarray(0, pack.length - 50_000))
  })
  const packs = new Packs(root, { street: `${root}street.pack` })
  const whole = packs.read('street/b')
  await packs.read('street/a')
  packs.giveWay()
  await new Promise((done) => setTimeout(done, 50))
  expect(attempts).toBe(1)
  void packs.read('street/c')
  await vi.waitUntil(() => attempts === 2)
  packs.giveWay()
  packs.hurry = false
  await packs.quiet()
  packs.goOn()
  expect([(await whole).size, attempts]).toEqual([100_000, 3])
})

test('a file comes from the innermost pack that it is in, from the one that goes on with it, or by itself', async () => {
  const asked: string[] = []
  const root = await serve(({ url }, response) => {
    asked.push(url!.slice(1))
    const files: Record<string, Buffer> = {
      'game.pack': packed([file('game/a')], `${root}later.pack`),
      'later.pack': packed([file('game/b')]),
      'other.pack': packed([file('game/click')]),
    }
    response.end(files[url!.slice(1)] ?? 'alone')
  })
  const packs = new Packs(root, { game: `${root}game.pack`, 'game/click': `${root}other.pack` })
  const read = async (path: string) => (await packs.read(path)).text()
  expect([await read('game/a'), asked]).toEqual(['game/a', ['game.pack']])
  expect([await read('game/b'), await read('game/click')]).toEqual(['game/b', 'game/click'])
  expect([await read('game/c'), await read('else/d')]).toEqual(['alone', 'alone'])
  expect(asked).toEqual(['game.pack', 'later.pack', 'other.pack', 'game/c', 'else/d'])
})
