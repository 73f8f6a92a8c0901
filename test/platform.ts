import { APP_VERSION, type Platform, type TextStorage, type Updates } from '../src/platform/platform'
import type { Port } from '../src/platform/port'
import { memorySecrets } from '../src/platform/secrets'
import { noAds, noSocial, noStore } from '../src/platform/web'

/** A platform in memory, for running without a browser. Sockets lead wherever the test says. */
export class TestPlatform implements Platform {
  native = true
  system: Platform['system'] = 'ios'
  appVersion = APP_VERSION
  systemVersion = '11.0'
  restarts = 0
  readonly opened: string[] = []
  readonly texts = new Map<string, string>()
  readonly push = { set: (on: boolean) => on, token: () => 'push' }
  readonly secrets = memorySecrets()
  store = noStore
  ads = noAds
  social = noSocial
  files: Platform['files'] = { writable: 'w/', searchPaths: [], wipe: async () => {} }
  readonly storage: TextStorage = {
    get: (key) => this.texts.get(key),
    set: (key, value) => void this.texts.set(key, value),
    remove: (key) => void this.texts.delete(key),
  }

  constructor(
    readonly socket: (address: string) => Promise<Port>,
    readonly updates?: Updates,
  ) {}

  vibrate(): boolean {
    return false
  }
  review(): void {}
  openStore(address: string): void {
    this.opened.push(address)
  }
  restart(): void {
    this.restarts++
  }
  reclaim(): void {}
  upright(): boolean {
    return false
  }
  accountValues(): Record<string, string> {
    return {}
  }
  async http(): Promise<string> {
    return '127.0.0.1'
  }
}

/** Files whose updates go as the test says. */
export class TestUpdates implements Updates {
  /** By game; the lobby's has no name. */
  readonly versions: Record<string, string> = {}
  bytes = 1_200_000
  /** The update that runs. */
  current?: { progress(part: number): void; finish(version: string): void; fail(): void }

  async version(game = ''): Promise<string> {
    return this.versions[game] ?? '1.0.0'
  }
  async missing(): Promise<number> {
    return this.bytes
  }
  async started(): Promise<void> {}
  async install(): Promise<void> {}
  run(game = '', progress: (part: number) => void): Promise<void> {
    return new Promise((done, reject) => {
      const finish = (version: string) => {
        this.versions[game] = version
        done()
      }
      this.current = { progress, finish, fail: () => reject(new Error('the line is cut')) }
    })
  }
}
