/** Makes `dist/`: the program with all its resources, to be served by any web server beside the game's own. */
import { cp, rename } from 'node:fs/promises'
import { join } from 'node:path'
import { build } from 'vite'
import { drawAll } from '../art'

const root = join(import.meta.dirname, '..')
await build({ root, build: { outDir: 'dist', emptyOutDir: true } })
for (const folder of ['sound', 'font'])
  await cp(join(root, 'res', folder), join(root, 'dist/res', folder), { recursive: true })
await drawAll(join(root, 'dist/res'), (done, all) => {
  if (done === all || done % 50 === 0) console.log(`${done} of ${all} pictures`)
})
// Portraits have an address of their own: they could as well come from elsewhere.
await rename(join(root, 'dist/res/pictures'), join(root, 'dist/pictures'))
process.exit()
