import { generateKeyPairSync } from 'node:crypto'
import { afterEach, expect, test, vi } from 'vitest'
import { digestOf, signed } from '../../scripts/release/list'
import { KeptFiles } from './updates'

const HOME = 'https://street/'
const { privateKey, publicKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' })
const key = publicKey.export({ type: 'spki', format: 'der' }).toString('base64')

afterEach(() => void vi.unstubAllGlobals())

const pageOf = (version: string) => `<script>{"version":"${version}"}</script>`

/** A phone that keeps a page, and a server that offers another. */
function phone(kept: string, offered: string) {
  const files = new Map([[`${HOME}phone.html`, pageOf(kept)]])
  const store = {
    keys: async () => [...files.keys()].map((url) => ({ url })),
    match: async (address: string) => new Response(files.get(HOME + address)),
    put: async (address: string, response: Response) => void files.set(HOME + address, await response.text()),
  }
  const page = Buffer.from(pageOf(offered))
  const release = { version: offered, games: {}, start: { 'phone.html': [] }, files: { 'phone.html': digestOf(page) } }
  vi.stubGlobal('location', new URL(HOME))
  vi.stubGlobal('caches', { open: async () => store })
  vi.stubGlobal('fetch', async (address: string) =>
    address === 'release.json' ? new Response(signed(release, privateKey)) : new Response(page),
  )
  return files
}

test.each([
  ['newer', '1.261224.0959', '1.261224.1000', '1.261224.1000'],
  ['older', '1.261224.1000', '1.261224.0959', '1.261224.1000'],
  ['older than the one that is kept', '1.261224.1002', '1.261224.1001', '1.261224.1002', '1.261224.1000'],
])('a phone that is offered a release that is %s', async (_name, kept, offered, then, running = kept) => {
  const files = phone(kept, offered)
  const updates = new KeptFiles({ version: running, games: {}, packs: {}, key })
  await updates.run(undefined, () => {}).catch(() => {})
  expect([...files.values()]).toEqual([pageOf(then)])
})

test.each([
  ['1.261224.1000', '1.261224.1000', false],
  ['1.261224.0959', '1.261224.1000', true],
])('a phone that keeps %s finds something new at a server with %s: %s', async (kept, offered, isNew) => {
  phone(kept, offered)
  const updates = new KeptFiles({ version: kept, games: {}, packs: {}, key })
  expect((await updates.missing()) > 0).toBe(isNew)
})
