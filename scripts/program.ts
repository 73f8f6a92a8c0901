import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { build } from 'vite'
import { draw } from '../art'
import type { Source } from '../server/files'

export const root = join(import.meta.dirname, '..')

/** What is shipped as it stands, and pictures that are drawn when they are asked for. */
export const resources: Source = async (path) => {
  // Portraits have an address of their own: they could as well come from elsewhere.
  if (path.startsWith('/pictures/')) return draw(path.slice(1))
  if (path === '/sw.js') return readFile(join(import.meta.dirname, 'no_worker.js'))
  if (!path.startsWith('/res/')) return undefined
  const committed = await readFile(join(root, path)).catch(() => undefined)
  return committed ?? draw(path.slice('/res/'.length))
}

/** Builds the program into a folder of its own; answers where a server finds it and its resources. */
export async function program(folder: string): Promise<Source[]> {
  const outDir = join(root, '.data', folder)
  await build({ root, build: { outDir, emptyOutDir: true } })
  return [outDir, resources]
}
