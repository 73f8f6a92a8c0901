import { readdir, readFile, rename, stat, utimes, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { GAMES } from '../../src/lobby/games'
import { type PageRelease, RELEASE_ELEMENT } from '../../src/release'
import { publicKey } from './key'
import { NAMED, readList } from './list'
import { writePacks } from './packs'

const RELEASE_PAGES = ['index.html', 'phone.html', 'offline.html']
/** Comes while the programs start. */
const START = ['launch']
/** Open pages and installed applications name files of the release that they come from. */
const KEPT_DAYS = 30

/**
 * Puts the resources of a finished build into packs, and writes into its pages what belongs to them.
 *
 * @param before the folder of the build before it, if there was one
 */
export async function writeRelease(folder: string, before: string): Promise<PageRelease> {
  const packs = await writePacks(folder)
  const old = await releaseOf(before)
  const version = versionOf(new Date())
  const games = Object.keys(GAMES).map((id) => {
    const own = ([key]: [string, string]) =>
      key.split('/').some((part) => part.toUpperCase() === id) && !key.endsWith('.webp')
    const names = (list: Record<string, string> = {}) => JSON.stringify(Object.entries(list).filter(own))
    return [id, (names(old?.packs) === names(packs) && old?.games[id]) || version]
  })
  const release: PageRelease = { version, games: Object.fromEntries(games), packs, key: publicKey() }
  for (const page of RELEASE_PAGES) await writePage(join(folder, page), release)
  return release
}

/** Takes over what older pages name. The time of a file is that of the last release that had it. */
export async function keepOlder(before: string, folder: string): Promise<void> {
  const now = new Date()
  const oldest = now.getTime() - KEPT_DAYS * 86_400_000
  const lately = (await readList(before))?.files ?? {}
  for (const name of NAMED) {
    const present = new Set(await readdir(join(folder, name)))
    for (const file of await readdir(join(before, name)).catch(() => [])) {
      const [from, address] = [join(before, name, file), `${name}/${file}`]
      if (present.has(file)) continue
      if (lately[address]) await utimes(from, now, now)
      else if ((await stat(from)).mtimeMs < oldest) continue
      await rename(from, join(folder, address))
    }
  }
}

/** What the pages of a build say about it. */
async function releaseOf(folder: string): Promise<PageRelease | undefined> {
  const page = await readFile(join(folder, 'phone.html'), 'utf8').catch(() => '')
  const [, text] = new RegExp(`id="${RELEASE_ELEMENT}">(.*?)</script>`).exec(page) ?? []
  return text ? JSON.parse(text) : undefined
}

async function writePage(file: string, release: PageRelease): Promise<void> {
  const links = START.map(
    (name) => `    <link rel="preload" as="fetch" fetchpriority="low" crossorigin href="${release.packs[name]}">\n`,
  )
  const element = `<script type="application/json" id="${RELEASE_ELEMENT}">${JSON.stringify(release)}</script>\n`
  const page = await readFile(file, 'utf8')
  await writeFile(
    file,
    page.replace('  </head>', `${links.join('')}  </head>`).replace('  </body>', `    ${element}  </body>`),
  )
}

/** The time of a build, so that the newer one is the greater. */
function versionOf(time: Date): string {
  const [, year, month, day, hour, minute] = /^..(..)-(..)-(..)T(..):(..)/.exec(time.toISOString())!
  return `1.${year}${month}${day}.${hour}${minute}`
}
