import type { Port } from './port'

/** Texts that outlive the run, by key. */
export interface TextStorage {
  get(key: string): string | undefined
  set(key: string, value: string): void
  remove(key: string): void
}

/** Texts that other programs must not read: tokens, receipts. */
export interface Secrets {
  get(key: string): Promise<string | undefined>
  set(key: string, value: string): Promise<void>
  remove(key: string): Promise<void>
}

/** The profile of a social account. */
export interface SocialProfile {
  id: string
  name: string
  email: string
  picture: string
}

export interface Social {
  /** Wakes the network up, which remembers who was logged in. */
  start(): void
  /** Shows the network's login; false when the player turns back. */
  login(): Promise<boolean>
  logout(): void
  readonly loggedIn: boolean
  /** What the player lets the application see, such as "public_profile" and "email". */
  readonly permissions: readonly string[]
  /** Asks the player for more permissions; false when one is refused. */
  ask(permissions: readonly string[]): Promise<boolean>
  profile(): Promise<SocialProfile | undefined>
  readonly userId: string
  readonly token: string
}

export interface StorePurchase {
  product: string
  /** The store's record, as the server checks it: a text, or whatever else can be written as JSON. */
  receipt: unknown
}

export interface Store {
  /**
   * Connects to the store; fails when there is no way to it.
   *
   * @param told hears of payments for which nobody waits any more: a parent agreed an hour later, or the application had
   * ended meanwhile. Until its promise resolves the payment isn't written down, and has to be told again at the next start
   */
  start(told: (purchase: StorePurchase) => Promise<void>): Promise<void>
  /** The ids of all that it sells. */
  products(): Promise<readonly string[]>
  /**
   * Opens the store for a product. Nothing when the player cancels; a failure is thrown.
   *
   * @param price what the player has read, for a store that has no prices of its own
   */
  buy(product: string, price?: string): Promise<StorePurchase | undefined>
}

/** What an ad gives, as its network names it. */
export interface Reward {
  name: string
  currency: string
  amount: number
}

export interface Ads {
  start(): void
  /** Fetches the next ad; each is shown once. */
  load(): Promise<void>
  readonly ready: boolean
  /** The reward for an ad that was watched to its end. */
  show(): Promise<Reward | undefined>
}

/** What updates have brought. */
export interface StoredFiles {
  /** Where downloaded files are kept. */
  readonly writable: string
  /** Only kept and shown: files are found by the page's worker. */
  searchPaths: readonly string[]
  /** Removes all downloaded files. */
  wipe(): Promise<void>
}

/** The files of the lobby, and of each game, as the phone keeps them. */
export interface Updates {
  /** Of the running release; "0.0.0" for a game of which the phone keeps only an older one. */
  version(game?: string): Promise<string>
  /** Bytes that `run` would fetch. */
  missing(game?: string): Promise<number>
  /** Fails without having changed anything. */
  run(game: string | undefined, progress: (part: number) => void): Promise<void>
  /** The application has started: what is kept works. */
  started(): Promise<void>
  /** Keeps the application for a start without a network. */
  install(): Promise<void>
}

/** What the next result of a demonstration is: any, one that wins free spins, or a top award. */
export type DemoMode = 'DEMO' | 'BONUS' | 'TOPAWARD'

/** Who plays with the servers inside the page has a hand in the games. */
export interface Offline {
  setCredit(coins: number): void
  /** Decides the next result; only a demonstration can. */
  next?(mode: DemoMode): void
}

/**
 * The newest application in the stores. Whoever has an older one is sent there, and so is a phone that has kept an older
 * page: a release of this program, whose version stands in `package.json`, doesn't change it.
 */
export const APP_VERSION = '1.4.0'

/** A phone's system as the lobby server counts them. */
export const systemNumber = ({ system }: Platform): number => (system === 'ios' ? 0 : system === 'android' ? 1 : 2)

/** What a phone's shell or a web page offers the application. */
export interface Platform {
  /** Inside a phone's shell. */
  readonly native: boolean
  readonly system: 'ios' | 'android' | ''
  /** Of the installed application; '' on a web page. */
  readonly appVersion: string
  /** Of the phone; '' on a web page. */
  readonly systemVersion: string
  readonly push: { set(on: boolean): boolean | undefined; token(): string }
  vibrate(): boolean
  /** Asks the player to rate the application. */
  review(): void
  openStore(address: string): void
  /** Starts the application anew. */
  restart(): void
  /** Asks for the memory of what isn't used any more. */
  reclaim(): void
  readonly store: Store
  readonly ads: Ads
  readonly social: Social
  readonly storage: TextStorage
  readonly secrets: Secrets
  readonly files: StoredFiles
  /** Absent where nothing is kept: there everything is the newest. */
  readonly updates?: Updates
  /** Whether the window is higher than wide, now. */
  upright(): boolean
  /** Values that the hosting page hands over in its address. */
  accountValues(): Record<string, string>
  /** Fetches a text. */
  http(address: string): Promise<string>
  /** There only when the servers are inside the page. */
  offline?(token: string): Offline
  /** Opens a websocket; fails when it doesn't open. */
  socket(address: string): Promise<Port>
}
