import { createHash } from 'node:crypto'
import { mkdir, readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { PackHead } from '../../src/engine'
import { planPacks } from './plan'

/** A first pack that is larger makes a player wait. */
const HEAVY = 500_000

/** Puts the resources of a build into `packs/`; answers their addresses by what they bring. */
export async function writePacks(dist: string): Promise<Record<string, string>> {
  await mkdir(join(dist, 'packs'), { recursive: true })
  const addresses: Record<string, string> = {}
  for (const [name, { brings, files, later }] of await planPacks(join(dist, 'res'))) {
    const next = later.length ? await writePack(dist, `${name}.later`, later) : undefined
    const first = await writePack(dist, name, files, next?.address)
    for (const key of brings) addresses[key] = first.address
    // Music plays when it has come, and nobody waits for it.
    if (first.size > HEAVY && !/^sound\//.test(name)) console.log(`${name} begins with ${first.size / 1e6} MB`)
  }
  return addresses
}

async function writePack(dist: string, name: string, paths: readonly string[], next?: string) {
  const files = paths.map(async (path) => [path, await readFile(join(dist, 'res', path))] as const)
  const pack = packed(await Promise.all(files), next)
  const digest = createHash('sha256').update(pack).digest('base64url').slice(0, 8)
  const address = `packs/${name.replaceAll('/', '.')}-${digest}.pack`
  await writeFile(join(dist, address), pack)
  return { address, size: pack.length }
}

/** The bytes of a pack. */
export function packed(files: readonly (readonly [path: string, body: Buffer])[], next?: string): Buffer {
  const head: PackHead = { files: files.map(([path, body]) => [path, body.length]), next }
  const text = Buffer.from(JSON.stringify(head))
  const length = Buffer.alloc(4)
  length.writeUInt32BE(text.length)
  return Buffer.concat([length, text, ...files.map(([, body]) => body)])
}
