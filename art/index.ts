import { existsSync } from 'node:fs'
import { cp, mkdir } from 'node:fs/promises'
import { basename, dirname, join } from 'node:path'
import { folderOf, read } from './cache'
import { collections, recipesOf } from './collections'
import { type Recipes, stemOf } from './recipes/files'
import { type Job, Threads } from './threads'

/** What can be drawn, by collection. */
const recipes: Readonly<Record<string, Recipes>> = Object.fromEntries(
  await Promise.all(collections.map(async (name) => [name, await recipesOf(name)])),
)

/** The cores of this machine, shared by all who want something drawn. */
const threads = new Threads()

/** Every file that can be drawn, as a path below `res/`. The pages of sheets come with them and aren't listed. */
export function paths(): string[] {
  return Object.entries(recipes).flatMap(([folder, own]) => Object.keys(own).map((file) => `${folder}/${file}`))
}

/** A file below `res/`, drawn when it is first asked for; nothing when there is no recipe for it. */
export async function draw(path: string): Promise<Buffer | undefined> {
  const job = jobOf(path)
  if (!job) return undefined
  const file = join(job.folder, basename(path))
  const known = await read(file)
  if (known) return known
  await threads.draw(job)
  return read(file)
}

/** Draws everything into a folder, for a build. */
export async function drawAll(folder: string, onProgress?: (done: number, all: number) => void): Promise<void> {
  const all = paths()
  let done = 0
  await Promise.all(
    all.map(async (path) => {
      const job = jobOf(path)!
      if (!existsSync(job.folder)) await threads.draw(job)
      const to = join(folder, dirname(path))
      await mkdir(to, { recursive: true })
      await cp(job.folder, to, { recursive: true })
      onProgress?.(++done, all.length)
    }),
  )
}

/** Which recipe draws a file: its own, or that of the sheet, skeleton or emitter that it belongs to. */
function jobOf(path: string): Job | undefined {
  const slash = path.indexOf('/')
  const collection = path.slice(0, slash)
  const file = path.slice(slash + 1)
  const own = Object.hasOwn(recipes, collection) ? recipes[collection]! : {}
  const stem = join(dirname(file), stemOf(basename(file)))
  const recipe = [file, ...['sheet', 'skel', 'particles'].map((kind) => `${stem}.${kind}.json`)].find((name) =>
    Object.hasOwn(own, name),
  )
  return recipe === undefined ? undefined : { collection, recipe, folder: folderOf(collection, recipe) }
}
