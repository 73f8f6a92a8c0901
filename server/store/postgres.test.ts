import { type AddressInfo, connect, createServer, type Socket } from 'node:net'
import { expect, test } from 'vitest'
import { hasDatabase, openDatabase } from '../../test/database'
import { PostgresStore } from './postgres'

/** A way to a database on which nothing moves any more once a word has passed. */
async function openLine(url: string, word: string) {
  const { hostname, port } = new URL(url)
  const ends = new Set<Socket>()
  let hangs: () => void
  const hanging = new Promise<void>((done) => (hangs = done))
  let open = true
  const line = createServer((near) => {
    const far = connect(Number(port), hostname)
    for (const end of [near, far]) ends.add(end.on('error', () => {}))
    near.on('data', (bytes) => {
      if (open) far.write(bytes)
      if (!bytes.includes(word)) return
      open = false
      hangs()
    })
    far.on('data', (bytes) => open && near.write(bytes))
  })
  await new Promise<void>((done) => line.listen(0, done))
  const way = new URL(url)
  way.host = `localhost:${(line.address() as AddressInfo).port}`
  return {
    url: way.href,
    hanging,
    end: () => {
      for (const end of ends) end.destroy()
      line.close()
    },
  }
}

test.skipIf(!hasDatabase)('a server that hangs while it stores keeps nobody waiting for long', async () => {
  const { url, end } = await openDatabase()
  const line = await openLine(url, 'last word')
  const [hung, other] = [await PostgresStore.open(line.url), await PostgresStore.open(url)]
  const change = (id: string) => ({ id, puts: [{ key: 'player', text: id, was: '' }] })
  const lost = hung.commit([change('last word')]).catch(() => 'lost')
  await line.hanging
  const began = performance.now()
  expect(await other.commit([change('next')])).toEqual([true])
  expect(performance.now() - began).toBeLessThan(5_000)
  line.end()
  expect(await lost).toBe('lost')
  await Promise.all([hung.close(), other.close()])
  await end()
})
