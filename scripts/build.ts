/** Makes `dist/`: the program with all its resources, to be served by any web server beside the game's own. */
import { rename, rm } from 'node:fs/promises'
import { join } from 'node:path'
import { folderFor, root } from './program'
import { makeBuild } from './release/build'
import { keepOlder } from './release/release'

const dist = join(root, 'dist')
/** Until it is whole, the build before it can be played. */
const made = folderFor('dist.new')

await makeBuild(made, dist)
await keepOlder(dist, made)
await rm(dist, { recursive: true, force: true })
await rename(made, dist)
process.exit()
