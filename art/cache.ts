import { createHash, randomUUID } from 'node:crypto'
import { existsSync, readFileSync } from 'node:fs'
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises'
import { homedir } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Files } from './recipes/files'

/** Drawn files lie outside the repository; `ART_CACHE` names another place. */
const home = process.env.ART_CACHE ?? join(process.env.XDG_CACHE_HOME ?? join(homedir(), '.cache'), 'slot-street-art')
const here = dirname(fileURLToPath(import.meta.url))
const DAYS = 14

/**
 * Names what a module draws with: its own source, that of all it imports, and the packages with pictures and type.
 * So a change to one game leaves the pictures of the others as they are.
 */
export function versionOf(module: string): string {
  const hash = createHash('sha256')
  const { devDependencies } = JSON.parse(readFileSync(join(here, '../package.json'), 'utf8'))
  for (const [name, version] of Object.entries(devDependencies))
    if (/canvas|resvg|font|emoji/.test(name)) hash.update(`${name}${version}`)
  const seen = new Set<string>()
  const read = (file: string) => {
    if (seen.has(file)) return
    seen.add(file)
    const source = readFileSync(file, 'utf8')
    hash.update(source)
    for (const [, path] of source.matchAll(/(?:from|import) '(\.[^']*)'/g)) {
      const base = join(dirname(file), path!)
      const found = [`${base}.ts`, join(base, 'index.ts')].find((name) => existsSync(name))
      if (found) read(found)
    }
  }
  read(join(here, module))
  return hash.digest('hex').slice(0, 16)
}

/** Where the files of one recipe lie once they are drawn: all of them, or none. */
export function folderOf(collection: string, recipe: string): string {
  return join(home, collection, versionOf(`${collection}/index.ts`), recipe.replaceAll('/', '~'))
}

/** Keeps drawn files. Several processes may do so at once: the first one's stay. */
export async function keep(folder: string, files: Files): Promise<void> {
  const version = dirname(folder)
  if (!existsSync(version)) await dropOld(dirname(version))
  const draft = join(version, `.${randomUUID()}`)
  await mkdir(draft, { recursive: true })
  for (const [name, content] of Object.entries(files)) await writeFile(join(draft, name), content)
  await rename(draft, folder).catch(async (error) => {
    await rm(draft, { recursive: true, force: true })
    if (!existsSync(folder)) throw error
  })
}

export const read = (file: string): Promise<Buffer | undefined> => readFile(file).catch(() => undefined)

/** Pictures of recipes that nobody has used for long. */
async function dropOld(collection: string): Promise<void> {
  for (const version of await readdir(collection).catch(() => [])) {
    const folder = join(collection, version)
    const { mtimeMs } = await stat(folder).catch(() => ({ mtimeMs: Date.now() }))
    if (Date.now() - mtimeMs > DAYS * 86_400_000) await rm(folder, { recursive: true, force: true })
  }
}
