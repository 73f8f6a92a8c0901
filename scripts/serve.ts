import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { build } from 'vite'
import { draw } from '../art'
import type { Source } from '../server/files'
import { type RunningServer, type ServerOptions, startServer } from '../server/main'

export const root = join(import.meta.dirname, '..')

/** What is shipped as it stands, and pictures that are drawn when they are asked for. */
const resources: Source = async (path) => {
  if (!path.startsWith('/res/')) return undefined
  const committed = await readFile(join(root, path)).catch(() => undefined)
  return committed ?? draw(path.slice('/res/'.length))
}

/** Builds the program into a folder and serves it, with its resources, the lobby server and the game server. */
export async function serve(
  folder: string,
  options: Omit<ServerOptions, 'sources'>,
  more: readonly Source[] = [],
): Promise<RunningServer> {
  const program = join(root, '.data', folder)
  await build({ root, build: { outDir: program, emptyOutDir: true } })
  return startServer({ ...options, sources: [program, resources, ...more] })
}
