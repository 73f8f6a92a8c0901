import { parentPort } from 'node:worker_threads'
import { keep } from './cache'
import { recipesOf } from './collections'
import type { Job } from './threads'

/** A thread that draws one recipe after the other. It answers nothing, or what went wrong. */
parentPort?.on('message', async ({ collection, recipe, folder }: Job) => {
  try {
    const recipes = await recipesOf(collection)
    await keep(folder, await recipes[recipe]!(recipe.slice(recipe.lastIndexOf('/') + 1)))
    parentPort?.postMessage(undefined)
  } catch (error) {
    parentPort?.postMessage(error instanceof Error ? (error.stack ?? error.message) : String(error))
  }
})
