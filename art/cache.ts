import { createHash, randomUUID } from 'node:crypto'
import { existsSync, readFileSync, statSync } from 'node:fs'
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises'
import { homedir } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { sourcesOf } from './collections'
import type { Files } from './recipes/files'

/** Drawn files lie outside the repository; `ART_CACHE` names another place. */
const home = process.env.ART_CACHE ?? join(process.env.XDG_CACHE_HOME ?? join(homedir(), '.cache'), 'slot-street-art')
const here = dirname(fileURLToPath(import.meta.url))
const DAYS = 14

/** A source file as it was when it was last written. */
interface Source {
  written: number
  hash: string
  imports: readonly string[]
}

const sources = new Map<string, Source>()

/** Reads a file only when it has been written since. */
function sourceOf(file: string): Source | undefined {
  const written = statSync(file, { throwIfNoEntry: false })?.mtimeMs
  if (written === undefined) return undefined
  const known = sources.get(file)
  if (known?.written === written) return known
  const text = readFileSync(file, 'utf8')
  // Nothing is drawn by a type.
  const drawing = text.replace(/^(?:import|export) type [^']*'[^']*'/gm, '')
  const imports = [...drawing.matchAll(/(?:from|import) '(\.[^']*)'/g)].flatMap(([, path]) => {
    const base = join(dirname(file), path!)
    return [`${base}.ts`, join(base, 'index.ts')].find((name) => existsSync(name)) ?? []
  })
  const source = { written, hash: createHash('sha256').update(text).digest('hex'), imports }
  sources.set(file, source)
  return source
}

/** The packages with pictures and type. */
const packages = Object.entries<string>(
  JSON.parse(readFileSync(join(here, '../package.json'), 'utf8')).devDependencies,
).filter(([name]) => /canvas|font|emoji/.test(name))

/**
 * Names what modules draw with: their own sources, those of all they import, and packages.
 * So a change to one game leaves the pictures of the others as they are.
 */
export function versionOf(modules: readonly string[]): string {
  const hash = createHash('sha256').update(String(packages))
  const files = new Set(modules)
  // What is added on the way is visited too.
  for (const file of files) {
    const source = sourceOf(file)
    if (!source) continue
    hash.update(source.hash)
    for (const path of source.imports) files.add(path)
  }
  return hash.digest('hex').slice(0, 16)
}

/** Where the files of one recipe lie once they are drawn: all of them, or none. */
export function folderOf(collection: string, recipe: string): string {
  return join(home, collection, versionOf(sourcesOf(collection)), recipe.replaceAll('/', '~'))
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
