import type { Platform, TextStorage } from './platform'
import type { Port } from './port'
import { memorySecrets } from './secrets'
import { noAds, noSocial, noStore } from './web'

/** A platform in memory, for running without a browser. Sockets lead wherever the test says. */
export class TestPlatform implements Platform {
  native = true
  system: Platform['system'] = 'ios'
  appVersion = '1.4.0'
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

  constructor(readonly socket: (address: string) => Promise<Port>) {}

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
