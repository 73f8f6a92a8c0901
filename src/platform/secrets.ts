import type { Secrets, TextStorage } from './platform'

/** Secrets that end with the page. */
export function memorySecrets(): Secrets {
  const memory = new Map<string, string>()
  return {
    get: async (key) => memory.get(key),
    set: async (key, value) => void memory.set(key, value),
    remove: async (key) => void memory.delete(key),
  }
}

/**
 * Keeps texts encrypted with a key that no script can read out. Where the browser has no such key to give, as on a page
 * that came over an open connection, they are never written down and end with the page.
 */
export function encryptedSecrets(storage: TextStorage, openKey: () => Promise<CryptoKey> = storedKey): Secrets {
  const memory = memorySecrets()
  const key = openKey().catch(() => undefined)
  const place = (name: string) => `secret.${name}`

  // One after the other: what was asked for last is what stays.
  let last: Promise<unknown> = Promise.resolve()
  const inTurn = <T>(job: () => Promise<T>): Promise<T> => {
    const result = last.then(job)
    last = result.catch(() => {})
    return result
  }

  return {
    get: (name) =>
      inTurn(async () => {
        const known = await key
        if (!known) return memory.get(name)
        const stored = storage.get(place(name))
        return stored ? decrypt(known, stored).catch(() => undefined) : undefined
      }),
    set: (name, value) =>
      inTurn(async () => {
        const known = await key
        if (known) storage.set(place(name), await encrypt(known, value))
        else await memory.set(name, value)
      }),
    remove: (name) =>
      inTurn(async () => {
        storage.remove(place(name))
        await memory.remove(name)
      }),
  }
}

async function encrypt(key: CryptoKey, value: string): Promise<string> {
  const iv = crypto.getRandomValues(new Uint8Array(12))
  const hidden = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(value))
  return btoa(Array.from([...iv, ...new Uint8Array(hidden)], (byte) => String.fromCharCode(byte)).join(''))
}

async function decrypt(key: CryptoKey, stored: string): Promise<string> {
  const bytes = Uint8Array.from(atob(stored), (letter) => letter.charCodeAt(0))
  const algorithm = { name: 'AES-GCM', iv: bytes.slice(0, 12) }
  return new TextDecoder().decode(await crypto.subtle.decrypt(algorithm, key, bytes.slice(12)))
}

/** The key that the browser keeps for this application, made when it is first needed. */
async function storedKey(): Promise<CryptoKey> {
  const done = <T>(request: IDBRequest<T>) =>
    new Promise<T>((resolve, reject) => {
      request.onsuccess = () => resolve(request.result)
      request.onerror = () => reject(request.error)
    })
  const opening = indexedDB.open('keys', 1)
  opening.onupgradeneeded = () => opening.result.createObjectStore('keys')
  const base = await done(opening)
  const known = (): Promise<CryptoKey | undefined> => done(base.transaction('keys').objectStore('keys').get('secrets'))
  const first = await known()
  if (first) return first
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt'])
  // Another tab may have been faster; then its key counts.
  await done(base.transaction('keys', 'readwrite').objectStore('keys').add(fresh, 'secrets')).catch(() => {})
  const kept = await known()
  if (!kept) throw new Error('the browser keeps no keys')
  return kept
}
