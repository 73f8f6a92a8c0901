import { once } from 'node:events'
import { createServer } from 'node:net'
import { afterEach, expect, test, vi } from 'vitest'
import { WebSocket, WebSocketServer } from 'ws'
import { addressValues, browserSocket, browserTexts } from './web'

/** Like the browser's, it doesn't insist that somebody listens for errors. */
class QuietWebSocket extends WebSocket {
  constructor(address: string) {
    super(address)
    this.on('error', () => {})
  }
}

afterEach(() => {
  vi.unstubAllGlobals()
  vi.useRealTimers()
})

test('what the browser has no room for is remembered while the page is open', () => {
  const kept = new Map([['a', 'old']])
  let full = true
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => kept.get(key) ?? null,
    setItem: (key: string, value: string) => {
      if (full) throw new Error('full')
      kept.set(key, value)
    },
    removeItem: (key: string) => kept.delete(key),
  })
  const texts = browserTexts()
  texts.set('a', 'new')
  expect([texts.get('a'), texts.get('b')]).toEqual(['new', undefined])
  full = false
  texts.set('a', 'newer')
  expect([texts.get('a'), kept.get('a')]).toEqual(['newer', 'newer'])
  texts.remove('a')
  expect([texts.get('a'), kept.size]).toEqual([undefined, 0])
})

test('a browser without storage remembers, too', () => {
  vi.stubGlobal('localStorage', undefined)
  const texts = browserTexts()
  texts.set('a', '1')
  expect(texts.get('a')).toBe('1')
  texts.remove('a')
  expect(texts.get('a')).toBeUndefined()
})

test.each([
  ['', {}],
  ['?lang=tch&subid=3&x', { lang: 'tch', subid: '3', x: '' }],
  ['?access_token=a+b%2Fc==&lang=sch&lang=tch', { access_token: 'a+b%2Fc==', lang: 'tch' }],
])('the address "%s" is read as it stands', (search, values) => {
  expect(addressValues(search)).toEqual(values)
})

test('a socket carries texts and bytes and tells when the other end closes, not when this one does', async () => {
  vi.stubGlobal('WebSocket', QuietWebSocket)
  const server = new WebSocketServer({ port: 0 })
  server.on('connection', (client) =>
    client.on('message', (data, binary) => (String(data) === 'bye' ? client.close() : client.send(data, { binary }))),
  )
  await once(server, 'listening')
  const address = `ws://localhost:${(server.address() as { port: number }).port}`
  const port = await browserSocket(address)
  const answer = () =>
    new Promise((resolve) => {
      port.onmessage = resolve
    })
  port.send('x')
  expect(await answer()).toBe('x')
  port.send(new Uint8Array([1, 2]))
  expect(await answer()).toEqual(new Uint8Array([1, 2]))
  const closed = new Promise<void>((resolve) => {
    port.onclose = () => resolve()
  })
  port.send('bye')
  await closed
  port.send('nobody hears this')
  expect(port.open).toBe(false)

  const own = await browserSocket(address)
  own.onclose = vi.fn()
  const { onclose } = own
  own.close()
  await vi.waitFor(() => expect(server.clients.size).toBe(0))
  expect(onclose).not.toHaveBeenCalled()
  server.close()
  await once(server, 'close')
  await expect(browserSocket(address)).rejects.toThrow('closed')
})

test('a server that never answers is given up after five seconds', async () => {
  vi.stubGlobal('WebSocket', QuietWebSocket)
  const server = createServer().listen(0)
  await once(server, 'listening')
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const opening = expect(
    browserSocket(`ws://localhost:${(server.address() as { port: number }).port}`),
  ).rejects.toThrow()
  const [client] = await once(server, 'connection')
  vi.advanceTimersByTime(5000)
  await opening
  client.destroy()
  server.close()
})
