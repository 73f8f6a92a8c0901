import type { PageRelease, ReleaseList } from '../release'
import type { Updates } from './platform'

/** Where the worker finds what is kept, and counts starts. */
const STORE = 'w/'
const STARTS = 'starts'
/** Seconds without a byte after which a line counts as cut. */
const SILENCE = 15
/** Files that are fetched at the same time. */
const ABREAST = 4

/** Versions of a file differ in their digest alone. */
const nameOf = (address: string): string => address.replace(/-[\w-]{8}(\.\w+)$/, '$1')
/** The game to which a pack belongs. */
const gameOf = (address: string): string | undefined => /^packs\/.*(QVR-APP-\d+)/i.exec(address)?.[1]?.toUpperCase()
const isNamed = (address: string): boolean => /^(assets|packs)\//.test(address)
/** The version that a page says it has; '' for what is no page of ours. */
const versionIn = async (page?: Response): Promise<string> =>
  /"version":"([^"]+)"/.exec((await page?.clone().text()) ?? '')?.[1] ?? ''
/** Parts of versions are numbers. */
const { compare } = new Intl.Collator('en', { numeric: true })
const bytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0))

/** Keeps the application on the phone, and brings it up to date with what its maker has signed. */
export class KeptFiles implements Updates {
  /** What the server has, from the question for its size to the end of the update. */
  private newest?: Promise<ReleaseList>

  constructor(private readonly release: PageRelease) {}

  async version(game?: string): Promise<string> {
    const { games, packs, version } = this.release
    if (!game) return version
    const kept = await this.kept()
    const names = new Set(kept.map(nameOf))
    const older = (address: string) => gameOf(address) === game && !kept.includes(address) && names.has(nameOf(address))
    return Object.values(packs).some(older) ? '0.0.0' : (games[game] ?? '0.0.0')
  }

  async missing(game?: string): Promise<number> {
    const { list, wanted } = await this.plan(game)
    return sizeOf(list, wanted)
  }

  async run(game: string | undefined, progress: (part: number) => void): Promise<void> {
    try {
      const { list, wanted } = await this.plan(game)
      const all = sizeOf(list, wanted)
      let came = 0
      const bring = (address: string) =>
        fetchWhole(address, list.files[address]!, (count) => {
          came += count
          progress(came / all)
        })
      const files = await caches.open(STORE)
      const named = wanted.filter(isNamed)
      const fetchNext = async () => {
        for (let address = named.shift(); address; address = named.shift())
          await files.put(address, await bring(address))
      }
      await Promise.all(Array.from({ length: ABREAST }, fetchNext))
      // Pages name all the rest: with them the new version takes the place of the old one.
      const pages = wanted.filter((address) => !isNamed(address))
      const fresh = await Promise.all(pages.map(bring))
      await Promise.all(pages.map((page, i) => files.put(page, fresh[i]!)))
      for (const address of await this.kept())
        if (isNamed(address) && !list.files[address] && gameOf(address) === game) await files.delete(address)
    } finally {
      this.newest = undefined
    }
  }

  async started(): Promise<void> {
    await (await caches.open(STORE)).delete(STARTS)
  }

  async install(): Promise<void> {
    const { serviceWorker } = navigator
    const page = location.pathname.slice(location.pathname.lastIndexOf('/') + 1)
    const controlled = new Promise((done) => serviceWorker.addEventListener('controllerchange', done, { once: true }))
    await serviceWorker.register('sw.js', { scope: page })
    if (!serviceWorker.controller) await controlled
    const files = await caches.open(STORE)
    const { version } = this.release
    // A newer one stays when this page came past the worker.
    if (compare(await versionIn(await files.match(page)), version) >= 0) return
    // What came before the worker, the browser still has.
    const home = new URL('./', location.href).href
    const before = performance.getEntriesByType('resource').map(({ name }) => name.replace(home, ''))
    const kept = await this.kept()
    const fetchKept = (address: string) => fetch(address, { cache: 'force-cache' })
    for (const address of new Set(before))
      if (isNamed(address) && !kept.includes(address)) await files.put(address, await fetchKept(address))
    const response = await fetchKept(page)
    if ((await versionIn(response)) === version) await files.put(page, response)
  }

  /** Addresses of all that the phone has. */
  private async kept(): Promise<string[]> {
    const home = new URL('./', location.href).href
    return (await (await caches.open(STORE)).keys()).map(({ url }) => url.replace(home, ''))
  }

  /** What an update fetches. */
  private async plan(game?: string): Promise<{ list: ReleaseList; wanted: string[] }> {
    this.newest ??= this.fetchList()
    this.newest.catch(() => {
      this.newest = undefined
    })
    const list = await this.newest
    const kept = await this.kept()
    const files = await caches.open(STORE)
    const versions = new Map<string, string>()
    for (const page of kept.filter((address) => address.endsWith('.html')))
      versions.set(page, await versionIn(await files.match(page)))
    // Whoever could bring back an older release could open again what was closed since.
    for (const version of [this.release.version, ...versions.values()])
      if (compare(list.version, version) < 0) throw new Error(`this release is older than ${version}`)
    const missing = (addresses: string[]) => addresses.filter((address) => !kept.includes(address))
    const all = Object.keys(list.files)
    if (game) {
      // Programs and pictures belong together: newer ones come with the next start.
      const fits = list.games[game] === this.release.games[game]
      return { list, wanted: fits ? missing(all.filter((address) => gameOf(address) === game)) : [] }
    }
    const names = new Set(kept.map(nameOf))
    const pages = Object.keys(list.start).filter((page) => versions.has(page))
    const start = pages.flatMap((page) => list.start[page]!)
    const newer = all.filter((address) => isNamed(address) && !gameOf(address) && names.has(nameOf(address)))
    const older = pages.filter((page) => versions.get(page) !== list.version)
    return { list, wanted: [...missing([...new Set([...start, ...newer])]), ...older] }
  }

  private async fetchList(): Promise<ReleaseList> {
    const { signed, signature } = await (await fetch('release.json', { cache: 'no-store' })).json()
    const kind = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' }
    const key = await crypto.subtle.importKey('spki', bytes(this.release.key), kind, false, ['verify'])
    if (!(await crypto.subtle.verify(kind, key, bytes(signature), new TextEncoder().encode(signed))))
      throw new Error('somebody else has signed this release')
    return JSON.parse(signed)
  }
}

const sizeOf = ({ files }: ReleaseList, addresses: readonly string[]): number =>
  addresses.reduce((sum, address) => sum + files[address]![1], 0)

/** Fetches a file past everything that is kept; fails unless it is the one that was signed. */
async function fetchWhole(
  address: string,
  [digest]: ReleaseList['files'][string],
  told: (count: number) => void,
): Promise<Response> {
  const line = new AbortController()
  const hang = () => setTimeout(() => line.abort(new Error(`${address}: nothing comes any more`)), SILENCE * 1000)
  let silence = hang()
  try {
    const response = await fetch(address, { cache: 'no-store', signal: line.signal })
    if (!response.ok) throw new Error(`${address}: the server answers ${response.status}`)
    const parts: Uint8Array<ArrayBuffer>[] = []
    const reader = response.body!.getReader()
    for (let { value } = await reader.read(); value; { value } = await reader.read()) {
      clearTimeout(silence)
      silence = hang()
      parts.push(value as Uint8Array<ArrayBuffer>)
      told(value.length)
    }
    const body = await new Blob(parts).arrayBuffer()
    const found = new Uint8Array(await crypto.subtle.digest('SHA-256', body))
    if (btoa(String.fromCharCode(...found)) !== digest) throw new Error(`${address} is damaged`)
    return new Response(body, { headers: { 'Content-Type': response.headers.get('Content-Type') ?? '' } })
  } finally {
    clearTimeout(silence)
  }
}
