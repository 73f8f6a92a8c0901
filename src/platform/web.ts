import type { Ads, Platform, Social, Store, TextStorage } from './platform'
import { type Port, TOLD } from './port'
import { memorySecrets } from './secrets'

/** The browser's storage. What it refuses, or has no room for, is remembered for as long as the page is open. */
export function browserTexts(): TextStorage {
  const memory = new Map<string, string>()
  return {
    get(key) {
      if (memory.has(key)) return memory.get(key)
      try {
        return localStorage.getItem(key) ?? undefined
      } catch {
        return undefined
      }
    },
    set(key, value) {
      try {
        localStorage.setItem(key, value)
        memory.delete(key)
      } catch {
        memory.set(key, value)
      }
    },
    remove(key) {
      memory.delete(key)
      try {
        localStorage.removeItem(key)
      } catch {
        // Nothing was kept there.
      }
    },
  }
}

/** Seconds for a text to come. */
const PATIENCE = 10

export async function browserHttp(address: string): Promise<string> {
  const response = await fetch(address, { signal: AbortSignal.timeout(PATIENCE * 1000) })
  // Without the address, which may hold a ticket: errors end up in logs.
  if (!response.ok) throw new Error(`the server answers ${response.status}`)
  return response.text()
}

/** Seconds for a connection to open. */
const OPENING = 5

export function browserSocket(address: string): Promise<Port> {
  return new Promise((resolve, reject) => {
    const socket = new WebSocket(address)
    socket.binaryType = 'arraybuffer'
    const late = setTimeout(() => socket.close(), OPENING * 1000)
    const port: Port = {
      get open() {
        return socket.readyState === WebSocket.OPEN
      },
      send: (message) => {
        if (socket.readyState === WebSocket.OPEN) socket.send(message as string)
      },
      close: () => {
        port.onclose = undefined
        socket.close()
      },
    }
    socket.onopen = () => {
      clearTimeout(late)
      resolve(port)
    }
    socket.onmessage = ({ data }) => port.onmessage?.(typeof data === 'string' ? data : new Uint8Array(data))
    socket.onclose = ({ code, reason }) => {
      clearTimeout(late)
      reject(new Error('the connection closed'))
      port.onclose?.(code === TOLD ? reason : undefined)
    }
  })
}

/** The values in a page's address, as they stand: nobody encodes them. */
export function addressValues(search: string): Record<string, string> {
  const pairs = search.replace(/^\?/, '').split('&')
  return Object.fromEntries(pairs.filter(Boolean).map((pair) => [pair.split('=', 1)[0], pair.replace(/^[^=]*=?/, '')]))
}

/** A web page: no shell, no store, no social login, no downloaded files. */
export function webPlatform(): Platform {
  return {
    native: false,
    system: '',
    appVersion: '',
    systemVersion: '',
    push: { set: () => undefined, token: () => '' },
    vibrate: () => false,
    review: () => {},
    openStore: () => {},
    restart: () => location.reload(),
    // Browsers see to their memory themselves.
    reclaim: () => {},
    store: noStore,
    ads: noAds,
    social: noSocial,
    storage: browserTexts(),
    secrets: memorySecrets(),
    files: { writable: './', searchPaths: [], wipe: async () => {} },
    upright: () => innerHeight >= innerWidth,
    accountValues: () => addressValues(location.search),
    http: browserHttp,
    socket: browserSocket,
  }
}

export const noStore: Store = { start: async () => {}, products: async () => [], buy: async () => undefined }

export const noAds: Ads = { start: () => {}, load: async () => {}, ready: false, show: async () => undefined }

export const noSocial: Social = {
  start: () => {},
  login: async () => false,
  logout: () => {},
  loggedIn: false,
  permissions: [],
  ask: async () => false,
  profile: async () => undefined,
  userId: '',
  token: '',
}
