import { join } from 'node:path'
import { defineConfig, type Rolldown } from 'vite'

export default defineConfig(() => {
  /** What every page starts with. */
  let start: Set<string> | undefined
  /** All that a module imports at once, itself included. */
  const withImports = (id: string, modules: Rolldown.ChunkingContext, found = new Set<string>()) => {
    if (found.has(id)) return found
    found.add(id)
    for (const other of modules.getModuleInfo(id)?.importedIds ?? []) withImports(other, modules, found)
    return found
  }
  const starts = (id: string, modules: Rolldown.ChunkingContext) => {
    start ??= withImports(join(import.meta.dirname, 'src/open.ts'), modules)
    return start.has(id)
  }
  return {
    // The folder with the resources is served beside the program, never copied into it.
    publicDir: false,
    // A build plays from any folder of a web server.
    base: './',
    // The renderer would fetch what else it can do; nothing of it is used.
    plugins: [{ name: 'lean', load: (id) => (/pixi.js\/lib\/environment-\w+\/\w+All\.mjs$/.test(id) ? '' : null) }],
    logLevel: 'warn',
    build: {
      target: 'es2022',
      modulePreload: { polyfill: false },
      chunkSizeWarningLimit: 1000,
      rolldownOptions: {
        input: ['index.html', 'phone.html', 'offline.html'],
        output: {
          codeSplitting: {
            // Few files, since each costs a slow line a moment; what seldom changes stands alone.
            groups: [
              {
                debugName: 'packages',
                priority: 2,
                name: (id, modules) => (id.includes('node_modules') && starts(id, modules) ? 'packages' : null),
              },
              {
                debugName: 'application',
                priority: 1,
                name: (id, modules) => (starts(id, modules) ? 'application' : null),
              },
              { name: 'games', test: /\/(src\/(lib|slot\w+|ui\/panels)|@bufbuild)\/|lobby\/playing/ },
            ],
          },
        },
      },
    },
  }
})
