import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'

/** A file can't be used. The message is for whoever runs the server, and says what to do. */
export class BrokenFile extends Error {
  constructor(path: string, reason: string) {
    super(
      `${resolve(path)} can't be read: ${reason}.\n` +
        'The file was left as it is. Put a good copy in its place, or move it away to begin without it.',
    )
  }
}

/** Keeps a list in a file, written a moment after a change and once more at the end. */
export class FileStore<T> {
  private waiting?: NodeJS.Timeout
  private list?: readonly T[]

  constructor(private readonly path: string) {}

  load(): T[] {
    try {
      const list: unknown = JSON.parse(readFileSync(this.path, 'utf8'))
      if (Array.isArray(list)) return list
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return []
      throw new BrokenFile(this.path, (error as Error).message)
    }
    throw new BrokenFile(this.path, 'it holds something else')
  }

  save(list: readonly T[]): void {
    this.list = list
    this.waiting ??= setTimeout(() => this.tryFlush(), 500)
  }

  /** A full disk must not end the games; the next attempt may work. */
  private tryFlush(): void {
    const { list } = this
    try {
      this.flush()
    } catch (error) {
      console.error(`${this.path} could not be saved: ${(error as Error).message}`)
      if (list) this.save(list)
    }
  }

  flush(): void {
    clearTimeout(this.waiting)
    this.waiting = undefined
    if (!this.list) return
    mkdirSync(dirname(this.path), { recursive: true })
    const fresh = `${this.path}.new`
    writeFileSync(fresh, JSON.stringify(this.list))
    renameSync(fresh, this.path)
    this.list = undefined
  }
}
