import { accessSync, constants, mkdirSync } from 'node:fs'
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Source } from '../server/files'

export const root = join(import.meta.dirname, '..')

/** Ends with a sentence where the operator can do something about it. */
export function stop(sentence: string): never {
  console.error(sentence)
  process.exit(1)
}

/** A folder in which something is going to be kept. */
export function folderFor(...path: string[]): string {
  const folder = join(root, ...path)
  try {
    mkdirSync(folder, { recursive: true })
    accessSync(folder, constants.W_OK)
    return folder
  } catch (error) {
    return stop(`Nothing can be kept in ${folder}: ${(error as Error).message}`)
  }
}

/** What is shipped as it stands, and pictures that are drawn when they are asked for. */
export const resources: Source = async (path) => {
  const { draw } = await import('../art')
  // Portraits have an address of their own: they could as well come from elsewhere.
  if (path.startsWith('/pictures/')) return draw(path.slice(1))
  if (path === '/sw.js') return readFile(join(import.meta.dirname, 'no_worker.js'))
  if (!path.startsWith('/res/')) return undefined
  const committed = await readFile(join(root, path)).catch(() => undefined)
  return committed ?? draw(path.slice('/res/'.length))
}

/** Builds the program into a folder of its own; answers where a server finds it and its resources. */
export async function program(folder: string): Promise<Source[]> {
  // A server that serves a build does without the tools that make one.
  const { build } = await import('vite')
  const outDir = folderFor('.data', folder)
  await build({ root, build: { outDir, emptyOutDir: true } })
  return [outDir, resources]
}
