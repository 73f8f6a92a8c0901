import type { Platform, Texts } from './platform'
import type { Port } from './port'
import { memorySecrets } from './web'

/** A platform in memory, for running without a browser. Sockets lead wherever the test says. */
export class TestPlatform implements Platform {
  native = true
  system: Platform['system'] = 'ios'
  appVersion = '1.4.0'
  restarts = 0
  readonly opened: string[] = []
  readonly texts = new Map<string, string>()
  readonly push = { set: (on: boolean) => on, token: () => 'push' }
  readonly secrets = memorySecrets()
  store: Platform['store'] = { buy: async () => undefined }
  ads: Platform['ads'] = { ready: false, show: async () => false }
  social: Platform['social'] = {
    login: async () => false,
    logout: () => {},
    loggedIn: false,
    profile: async () => undefined,
    token: '',
  }
  readonly storage: Texts = {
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
  accountValues(): Record<string, string> {
    return {}
  }
  async http(): Promise<string> {
    return '127.0.0.1'
  }
}
