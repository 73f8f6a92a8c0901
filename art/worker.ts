import { parentPort } from 'node:worker_threads'
import { folderOf, keep } from './cache'
import { collections } from './collections'
import type { Job } from './threads'

/** A thread that draws one recipe after the other. It answers nothing, or what went wrong. */
parentPort?.on('message', async ({ collection, recipe }: Job) => {
  try {
    const files = await collections[collection]![recipe]!(recipe.slice(recipe.lastIndexOf('/') + 1))
    await keep(folderOf(collection, recipe), files)
    parentPort?.postMessage(undefined)
  } catch (error) {
    parentPort?.postMessage(error instanceof Error ? (error.stack ?? error.message) : String(error))
  }
})
