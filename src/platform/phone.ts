import type { PageRelease } from '../release'
import { ask } from './dialog'
import {
  type Ads,
  APP_VERSION,
  type Platform,
  type Social,
  type SocialProfile,
  type Store,
  type StoredFiles,
  type StorePurchase,
  type TextStorage,
} from './platform'
import { randomName } from './random_name'
import { encryptedSecrets } from './secrets'
import { KeptFiles } from './updates'
import { webPlatform } from './web'

/**
 * A phone's shell played by the browser, so that everything a phone can do works on any machine.
 * Its store, ads and accounts are pretended ones; a server accepts them only when it runs for trying things out.
 */
export function phonePlatform(release?: PageRelease): Platform {
  const web = webPlatform()
  const address = new URLSearchParams(location.search)
  const system = address.get('system') === 'android' ? 'android' : 'ios'
  return {
    ...web,
    native: true,
    system,
    appVersion: address.get('version') ?? APP_VERSION,
    systemVersion: address.get('systemVersion') ?? '11.0',
    push: {
      set: (on) => {
        web.storage.set('push', String(on))
        return on
      },
      token: () => `push-${system}`,
    },
    vibrate: () => navigator.vibrate?.(200) ?? false,
    review: () => void ask('Enjoying the game?', 'Tap a star to rate it in the store.', ['★★★★★', 'Not now']),
    openStore: (link) => {
      if (link.startsWith('https://')) open(link, '_blank', 'noopener')
    },
    store: pretendedStore(web.storage),
    ads: pretendedAds(),
    social: pretendedSocial(web.storage),
    secrets: encryptedSecrets(web.storage),
    files: phoneFiles(web.storage),
    // Over an open connection the browser keeps nothing for a page.
    updates: release && navigator.serviceWorker ? new KeptFiles(release) : undefined,
    // The address of the shell's page belongs to the shell.
    accountValues: () => ({}),
  }
}

/** What the store sells: how many products of each kind. */
const PRODUCTS = { shopmall_lv: 6, piggy_lv: 10, wheel_lv: 3, luckybuy_lv: 10, secretoffer_lv: 5, shopall: 30 }

/** Seconds until a parent agrees. */
const AGREES = 10
/** What a parent was asked for. It is paid by the next start at the latest. */
const ASKED = 'store_asked'

function pretendedStore(storage: TextStorage): Store {
  const products = Object.entries(PRODUCTS).flatMap(([kind, count]) =>
    Array.from({ length: count }, (_, i) => `${kind}_${String(i + 1).padStart(2, '0')}`),
  )
  const asked = (): StorePurchase[] => JSON.parse(storage.get(ASKED) ?? '[]')
  let tell: (purchase: StorePurchase) => Promise<void>
  const agree = async () => {
    const paid = asked()
    await Promise.all(paid.map((purchase) => tell(purchase)))
    // Somebody may have been asked meanwhile.
    storage.set(ASKED, JSON.stringify(asked().slice(paid.length)))
  }
  return {
    async start(told) {
      tell = told
      await agree()
    },
    products: async () => products,
    async buy(product, price) {
      if (!products.includes(product)) throw new Error(`the store doesn't sell "${product}"`)
      const choices = ['Buy', 'Ask a parent', 'Fail', 'Cancel']
      const choice = await ask('Buy', price ? `${product} for $${price}` : product, choices)
      if (choice === 'Cancel') return undefined
      if (choice === 'Fail') throw new Error('the store refused the purchase')
      const purchase = { product, receipt: { id: product, transaction: randomName(16), time: Date.now() } }
      if (choice === 'Buy') return purchase
      storage.set(ASKED, JSON.stringify([...asked(), purchase]))
      setTimeout(() => agree().catch((error) => console.warn('store', error)), AGREES * 1000)
      return undefined
    },
  }
}

/** Seconds that an ad takes. */
const AD = 3

function pretendedAds(): Ads {
  let ready = false
  return {
    start: () => {},
    load: async () => {
      ready = true
    },
    get ready() {
      return ready
    },
    async show() {
      if (!ready) return undefined
      ready = false
      const choice = await ask('Your ad', 'Three seconds of something nice.', ['Finish', 'Close'], AD)
      return choice === 'Finish' ? { name: 't_ad_01', currency: 'coins', amount: 1 } : undefined
    },
  }
}

const ACCOUNTS: readonly SocialProfile[] = [
  { id: 'social-1', name: 'Robin Vale', email: 'robin@example.com', picture: '' },
  { id: 'social-2', name: 'Kim Larsen', email: 'kim@example.com', picture: '' },
]

function pretendedSocial(storage: TextStorage): Social {
  const current = () => ACCOUNTS.find(({ id }) => id === storage.get('social'))
  // Every login asks for the first two.
  const allowed = new Set(['public_profile', 'email'])
  return {
    start: () => {},
    async login() {
      const text = 'Choose an account. The game sees its name, picture and e-mail address.'
      const name = await ask('Log in', text, [...ACCOUNTS.map((account) => account.name), 'Cancel'])
      const account = ACCOUNTS.find((one) => one.name === name)
      if (account) storage.set('social', account.id)
      return account !== undefined
    },
    logout: () => storage.remove('social'),
    get loggedIn() {
      return current() !== undefined
    },
    get permissions() {
      return current() ? [...allowed] : []
    },
    async ask(permissions) {
      if (!current()) return false
      const missing = permissions.filter((one) => !allowed.has(one))
      if (missing.length && (await ask('May the game see more?', missing.join(', '), ['Allow', 'Not now'])) !== 'Allow')
        return false
      for (const one of missing) allowed.add(one)
      return true
    },
    profile: async () => current(),
    get userId() {
      return current()?.id ?? ''
    },
    get token() {
      return current() ? `token-of-${current()!.id}` : ''
    },
  }
}

/** Looks for files where the last run did. */
function phoneFiles(storage: TextStorage): StoredFiles {
  const writable = 'w/'
  return {
    writable,
    searchPaths: storedPaths(storage),
    wipe: async () => void (await globalThis.caches?.delete(writable)),
  }
}

function storedPaths(storage: TextStorage): string[] {
  try {
    const paths: unknown = JSON.parse(storage.get('HotUpdateSearchPaths') ?? '[]')
    return Array.isArray(paths) ? paths.map(String) : []
  } catch {
    return []
  }
}
