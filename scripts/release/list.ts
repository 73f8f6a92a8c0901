import { createHash, type KeyObject, sign } from 'node:crypto'
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { PageRelease, ReleaseList } from '../../src/release'
import { signingKey } from './key'

/** Folders whose files have a digest in their names. */
export const NAMED = ['assets', 'packs']
/** The pages that a phone can keep. */
const PAGES = ['phone.html', 'offline.html']
const FILE = 'release.json'

/** Writes down what belongs to a release, signed, so that phones can tell it from anybody else's. */
export async function writeList(folder: string, { version, games }: PageRelease): Promise<void> {
  const named = NAMED.map(async (name) => (await readdir(join(folder, name))).map((file) => `${name}/${file}`))
  const files: ReleaseList['files'] = {}
  const start: ReleaseList['start'] = {}
  for (const address of [...PAGES, ...(await Promise.all(named)).flat()]) {
    const body = await readFile(join(folder, address))
    files[address] = digestOf(body)
    if (PAGES.includes(address)) start[address] = namedIn(body.toString())
  }
  await writeFile(join(folder, FILE), signed({ version, games, start, files }))
}

/** The list of a build; nothing where there is none. */
export async function readList(folder: string): Promise<ReleaseList | undefined> {
  const text = await readFile(join(folder, FILE), 'utf8').catch(() => undefined)
  return text && JSON.parse(JSON.parse(text).signed)
}

export const digestOf = (body: Buffer): [sha256: string, size: number] => [
  createHash('sha256').update(body).digest('base64'),
  body.length,
]

/** What a page fetches at once. */
const namedIn = (page: string): string[] =>
  [...page.matchAll(/(?:src|href)="(?:\.\/)?((?:assets|packs)\/[^"]+)"/g)].map(([, address]) => address!)

export function signed(list: ReleaseList, key: KeyObject = signingKey()): string {
  const text = JSON.stringify(list)
  const signature = sign('sha256', Buffer.from(text), { key, dsaEncoding: 'ieee-p1363' })
  return JSON.stringify({ signed: text, signature: signature.toString('base64') })
}
