import { mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import type { Account, AccountStore } from './accounts'

/** Keeps accounts in a file, written a moment after a change and once more at the end. */
export class FileStore implements AccountStore {
  private waiting?: NodeJS.Timeout
  private accounts?: readonly Account[]

  constructor(private readonly path: string) {}

  load(): Account[] {
    let text: string
    try {
      text = readFileSync(this.path, 'utf8')
    } catch {
      return []
    }
    // A broken file is not overwritten: somebody's coins are in it.
    return JSON.parse(text)
  }

  save(accounts: readonly Account[]): void {
    this.accounts = accounts
    this.waiting ??= setTimeout(() => this.flush(), 500)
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
