import { ask } from './dialog'
import type { Platform, Secrets, Social, SocialProfile } from './platform'
import { memorySecrets, webPlatform } from './web'

/**
 * A phone's shell played by the browser, so that everything a phone can do works on any machine.
 * Its store, ads and accounts are pretended ones; a server accepts them only when it runs for trying things out.
 */
export function phonePlatform(): Platform {
  const web = webPlatform()
  const address = new URLSearchParams(location.search)
  const system = address.get('system') === 'android' ? 'android' : 'ios'
  return {
    ...web,
    native: true,
    system,
    appVersion: address.get('version') ?? '1.4.0',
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
    store: {
      async buy(product) {
        const choice = await ask('Buy', product, ['Buy', 'Fail', 'Cancel'])
        if (choice === 'Cancel') return undefined
        if (choice === 'Fail') throw new Error('the store refused the purchase')
        const receipt = JSON.stringify({ id: product, transaction: crypto.randomUUID(), time: Date.now() })
        return { product, receipt }
      },
    },
    ads: {
      ready: true,
      show: async () => (await ask('Your ad', 'Three seconds of something nice.', ['Finish', 'Close'])) === 'Finish',
    },
    social: pretendedSocial(web.storage),
    secrets: globalThis.crypto?.subtle ? encryptedSecrets(web.storage) : memorySecrets(),
    // The address of the shell's page belongs to the shell.
    accountValues: () => ({}),
  }
}

const ACCOUNTS: readonly SocialProfile[] = [
  { id: 'social-1', name: 'Robin Vale', email: 'robin@example.com', picture: '' },
  { id: 'social-2', name: 'Kim Larsen', email: 'kim@example.com', picture: '' },
]

function pretendedSocial(storage: Platform['storage']): Social {
  const current = () => ACCOUNTS.find(({ id }) => id === storage.get('social'))
  return {
    async login() {
      const name = await ask('Log in', 'Choose an account.', [...ACCOUNTS.map((account) => account.name), 'Cancel'])
      const account = ACCOUNTS.find((one) => one.name === name)
      if (account) storage.set('social', account.id)
      return account !== undefined
    },
    logout: () => storage.remove('social'),
    get loggedIn() {
      return current() !== undefined
    },
    profile: async () => current(),
    get token() {
      return current() ? `token-of-${current()!.id}` : ''
    },
  }
}

/** Keeps texts encrypted with a key that no script can read out. */
function encryptedSecrets(storage: Platform['storage']): Secrets {
  const key = storedKey()
  const name = (one: string) => `secret.${one}`
  return {
    async get(one) {
      const stored = storage.get(name(one))
      if (!stored) return undefined
      try {
        const bytes = Uint8Array.from(atob(stored), (letter) => letter.charCodeAt(0))
        const algorithm = { name: 'AES-GCM', iv: bytes.slice(0, 12) }
        return new TextDecoder().decode(await crypto.subtle.decrypt(algorithm, await key, bytes.slice(12)))
      } catch {
        return undefined
      }
    },
    async set(one, value) {
      const iv = crypto.getRandomValues(new Uint8Array(12))
      const text = new TextEncoder().encode(value)
      const hidden = new Uint8Array(await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await key, text))
      storage.set(name(one), btoa(String.fromCharCode(...iv, ...hidden)))
    },
    async remove(one) {
      storage.remove(name(one))
    },
  }
}

function storedKey(): Promise<CryptoKey> {
  const done = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result)
      request.onerror = () => reject(request.error)
    })
  return (async () => {
    const opening = indexedDB.open('keys', 1)
    opening.onupgradeneeded = () => opening.result.createObjectStore('keys')
    const base = await done(opening)
    const known = await done(base.transaction('keys').objectStore('keys').get('secrets'))
    if (known) return known as CryptoKey
    const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
    await done(base.transaction('keys', 'readwrite').objectStore('keys').put(fresh, 'secrets'))
    return fresh
  })()
}
