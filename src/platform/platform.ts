import type { Port } from './port'

/** Texts that outlive the run, by key. */
export interface Texts {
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
  /** Shows the network's login; false when the player turns back. */
  login(): Promise<boolean>
  logout(): void
  readonly loggedIn: boolean
  profile(): Promise<SocialProfile | undefined>
  readonly token: string
}

export interface Purchase {
  product: string
  /** The store's record, as the server checks it. */
  receipt: string
}

export interface Store {
  /** Opens the store for a product. Nothing when the player cancels; a failure is thrown. */
  buy(product: string): Promise<Purchase | undefined>
}

export interface Ads {
  readonly ready: boolean
  /** Whether the ad was watched to its end. */
  show(): Promise<boolean>
}

/** What a phone's shell or a web page offers the application. */
export interface Platform {
  /** Inside a phone's shell. */
  readonly native: boolean
  readonly system: 'ios' | 'android' | ''
  /** Of the installed application; '' on a web page. */
  readonly appVersion: string
  readonly push: { set(on: boolean): boolean | undefined; token(): string }
  vibrate(): boolean
  /** Asks the player to rate the application. */
  review(): void
  openStore(address: string): void
  /** Starts the application anew. */
  restart(): void
  readonly store: Store
  readonly ads: Ads
  readonly social: Social
  readonly storage: Texts
  readonly secrets: Secrets
  /** Values that the hosting page hands over in its address. */
  accountValues(): Record<string, string>
  /** Fetches a text. */
  http(address: string): Promise<string>
  /** Opens a websocket; fails when it doesn't open. */
  socket(address: string): Promise<Port>
}
