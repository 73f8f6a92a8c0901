/** Makes `dist/`: the program with all its resources, to be served by any web server beside the game's own. */
import { cp, rename, rm } from 'node:fs/promises'
import { join } from 'node:path'
import { build } from 'vite'
import { drawAll } from '../art'
import { writeList } from './release/list'
import { keepOlder, writeRelease } from './release/release'

const root = join(import.meta.dirname, '..')
const dist = join(root, 'dist')
/** Until it is whole, the build before it can be played. */
const made = join(root, 'dist.new')

await build({ root, build: { outDir: made, emptyOutDir: true } })
for (const folder of ['sound', 'font'])
  await cp(join(root, 'res', folder), join(made, 'res', folder), { recursive: true })
await drawAll(join(made, 'res'), (done, all) => {
  if (done === all || done % 50 === 0) console.log(`${done} of ${all} pictures`)
})
// Portraits have an address of their own: they could as well come from elsewhere.
await rename(join(made, 'res/pictures'), join(made, 'pictures'))
const release = await writeRelease(made, dist)
await writeList(made, release)
await cp(join(root, 'src/platform/sw.js'), join(made, 'sw.js'))
await keepOlder(dist, made)
await rm(dist, { recursive: true, force: true })
await rename(made, dist)
process.exit()
