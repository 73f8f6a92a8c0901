import { availableParallelism } from 'node:os'
import { Worker } from 'node:worker_threads'
import { versionOf } from './cache'
import { collections, sourcesOf } from './collections'

/** One recipe to be drawn into the cache. */
export interface Job {
  collection: string
  recipe: string
  /** Where its files will lie. */
  folder: string
}

interface Waiting {
  job: Job
  done: () => void
  failed: (error: Error) => void
}

/** Draws on all cores but the caller's. Threads end with the program, and when the recipes have changed. */
export class Threads {
  private readonly running = new Map<string, Promise<void>>()
  private readonly queue: Waiting[] = []
  private idle: Worker[] = []
  private busy = 0
  private version = ''

  constructor(private readonly most = Math.max(1, availableParallelism())) {}

  /** The same job is done once, however many ask for it meanwhile. */
  draw(job: Job): Promise<void> {
    let drawing = this.running.get(job.folder)
    if (!drawing) {
      drawing = new Promise<void>((done, failed) => this.queue.push({ job, done, failed })).finally(() =>
        this.running.delete(job.folder),
      )
      this.running.set(job.folder, drawing)
      this.next()
    }
    return drawing
  }

  private next(): void {
    if (!this.queue.length || this.busy >= this.most) return
    const version = versionOf(collections.flatMap(sourcesOf))
    if (version !== this.version) {
      for (const worker of this.idle) void worker.terminate()
      this.idle = []
      this.version = version
    }
    const { job, done, failed } = this.queue.shift()!
    const worker = this.idle.pop() ?? new Worker(new URL('./thread.mjs', import.meta.url))
    this.busy++
    worker.ref()
    const settle = (fault?: string) => {
      // Not all listeners: the worker has some of its own, and hears nothing any more without them.
      worker.removeAllListeners('message').removeAllListeners('error')
      this.busy--
      if (fault === undefined && version === this.version) {
        worker.unref()
        this.idle.push(worker)
      } else void worker.terminate()
      if (fault === undefined) done()
      else failed(new Error(`${job.collection}/${job.recipe}: ${fault}`))
      this.next()
    }
    worker.once('message', (fault?: string) => settle(fault))
    worker.once('error', (error) => settle(String(error)))
    worker.postMessage(job)
    this.next()
  }
}
