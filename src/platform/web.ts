import type { Platform, Secrets, Texts } from './platform'
import type { Port } from './port'

/** The browser's storage. A browser that refuses it remembers for as long as the page is open. */
export function browserTexts(): Texts {
  const memory = new Map<string, string>()
  const attempt = <T>(use: (storage: Storage) => T, otherwise: () => T): T => {
    try {
      return use(localStorage)
    } catch {
      return otherwise()
    }
  }
  return {
    get: (key) =>
      attempt(
        (storage) => storage.getItem(key) ?? undefined,
        () => memory.get(key),
      ),
    set: (key, value) =>
      attempt(
        (storage) => storage.setItem(key, value),
        () => void memory.set(key, value),
      ),
    remove: (key) =>
      attempt(
        (storage) => storage.removeItem(key),
        () => void memory.delete(key),
      ),
  }
}

/** Secrets that end with the page. */
export function memorySecrets(): Secrets {
  const memory = new Map<string, string>()
  return {
    get: async (key) => memory.get(key),
    set: async (key, value) => void memory.set(key, value),
    remove: async (key) => void memory.delete(key),
  }
}

export async function browserHttp(address: string): Promise<string> {
  const response = await fetch(address)
  if (!response.ok) throw new Error(`${address} answers ${response.status}`)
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
    socket.onclose = () => {
      clearTimeout(late)
      reject(new Error('the connection closed'))
      port.onclose?.()
    }
  })
}

/** A web page: no shell, no store, no social login. */
export function webPlatform(): Platform {
  return {
    native: false,
    system: '',
    appVersion: '',
    push: { set: () => undefined, token: () => '' },
    vibrate: () => false,
    review: () => {},
    openStore: () => {},
    restart: () => location.reload(),
    store: { buy: async () => undefined },
    ads: { ready: false, show: async () => false },
    social: { login: async () => false, logout: () => {}, loggedIn: false, profile: async () => undefined, token: '' },
    storage: browserTexts(),
    secrets: memorySecrets(),
    accountValues: () => Object.fromEntries(new URLSearchParams(location.search)),
    http: browserHttp,
    socket: browserSocket,
  }
}
