import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import type { Account, AccountStore } from './accounts'

/** The accounts can't be used. The message is for whoever runs the server, and says what to do. */
export class BrokenAccounts extends Error {
  constructor(path: string, reason: string) {
    super(
      `The accounts in ${resolve(path)} can't be read: ${reason}.\n` +
        'The file was left as it is. Put a good copy in its place, or move it away to begin without accounts.',
    )
  }
}

/** Keeps accounts in a file, written a moment after a change and once more at the end. */
export class FileStore implements AccountStore {
  private waiting?: NodeJS.Timeout
  private accounts?: readonly Account[]

  constructor(private readonly path: string) {}

  load(): Account[] {
    try {
      const accounts: unknown = JSON.parse(readFileSync(this.path, 'utf8'))
      if (Array.isArray(accounts)) return accounts
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code === 'ENOENT') return []
      throw new BrokenAccounts(this.path, (error as Error).message)
    }
    throw new BrokenAccounts(this.path, 'it holds something else')
  }

  save(accounts: readonly Account[]): void {
    this.accounts = accounts
    this.waiting ??= setTimeout(() => this.tryFlush(), 500)
  }

  /** A full disk must not end the games; the next attempt may work. */
  private tryFlush(): void {
    const { accounts } = this
    try {
      this.flush()
    } catch (error) {
      console.error(`The accounts could not be saved: ${(error as Error).message}`)
      if (accounts) this.save(accounts)
    }
  }

  flush(): void {
    clearTimeout(this.waiting)
    this.waiting = undefined
    if (!this.accounts) return
    mkdirSync(dirname(this.path), { recursive: true })
    const fresh = `${this.path}.new`
    writeFileSync(fresh, JSON.stringify(this.accounts))
    renameSync(fresh, this.path)
    this.accounts = undefined
  }
}
