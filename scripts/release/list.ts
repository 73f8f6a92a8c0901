import { createHash, type KeyObject, sign } from 'node:crypto'
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { PageRelease, ReleaseList } from '../../src/release'

/** The pages that a phone can keep. */
const PAGES = ['phone.html', 'offline.html']

/** Writes down what belongs to a release and signs it, so that phones can tell it from anybody else's. */
export async function writeList(folder: string, { version, games }: PageRelease, key: KeyObject): Promise<void> {
  const named = ['assets', 'packs'].map(async (name) =>
    (await readdir(join(folder, name))).map((file) => `${name}/${file}`),
  )
  const files: ReleaseList['files'] = {}
  const start: ReleaseList['start'] = {}
  for (const address of [...PAGES, ...(await Promise.all(named)).flat()]) {
    const body = await readFile(join(folder, address))
    files[address] = digestOf(body)
    if (PAGES.includes(address)) start[address] = namedIn(body.toString())
  }
  await writeFile(join(folder, 'release.json'), signed({ version, games, start, files }, key))
}

export const digestOf = (body: Buffer): [sha256: string, size: number] => [
  createHash('sha256').update(body).digest('base64'),
  body.length,
]

/** What a page fetches at once. */
const namedIn = (page: string): string[] =>
  [...page.matchAll(/(?:src|href)="(?:\.\/)?((?:assets|packs)\/[^"]+)"/g)].map(([, address]) => address!)

export function signed(list: ReleaseList, key: KeyObject): string {
  const text = JSON.stringify(list)
  const signature = sign('sha256', Buffer.from(text), { key, dsaEncoding: 'ieee-p1363' })
  return JSON.stringify({ signed: text, signature: signature.toString('base64') })
}
