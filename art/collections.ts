import { existsSync, readdirSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Recipes } from './recipes/files'

const here = dirname(fileURLToPath(import.meta.url))

/**
 * The folders below `res/` whose files can be drawn: those that have an `index.ts` here. Its `pictures` are the recipes;
 * a game's `poster.ts` has one more. `npx tsx art/preview.ts out.png <part of a path>` shows what comes of them.
 */
export const collections: readonly string[] = readdirSync(here).filter((name) =>
  existsSync(join(here, name, 'index.ts')),
)

const modulesOf = (collection: string): string[] =>
  ['index', 'poster'].filter((name) => existsSync(join(here, collection, `${name}.ts`)))

/** The files that hold the recipes of a collection. */
export const sourcesOf = (collection: string): string[] =>
  modulesOf(collection).map((name) => join(here, collection, `${name}.ts`))

export async function recipesOf(collection: string): Promise<Recipes> {
  const modules = modulesOf(collection).map((name) => import(`./${collection}/${name}.ts`))
  return Object.assign({}, ...(await Promise.all(modules)).map(({ pictures }) => pictures))
}
