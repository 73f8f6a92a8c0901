import { cp, rename } from 'node:fs/promises'
import { join } from 'node:path'
import { build } from 'vite'
import { drawAll } from '../../art'
import { root } from '../program'
import { writeList } from './list'
import { writeRelease } from './release'

/**
 * Makes the program with all its resources in an empty folder.
 *
 * @param before the folder of the build before it, if there was one
 */
export async function makeBuild(folder: string, before = ''): Promise<void> {
  await build({ root, build: { outDir: folder, emptyOutDir: true } })
  for (const kind of ['sound', 'font'])
    await cp(join(root, 'res', kind), join(folder, 'res', kind), { recursive: true })
  await drawAll(join(folder, 'res'), (done, all) => {
    if (done === all || done % 50 === 0) console.log(`${done} of ${all} pictures`)
  })
  // Portraits have an address of their own: they could as well come from elsewhere.
  await rename(join(folder, 'res/pictures'), join(folder, 'pictures'))
  await writeList(folder, await writeRelease(folder, before))
  await cp(join(root, 'src/platform/sw.js'), join(folder, 'sw.js'))
}
