import type { Offline } from '../platform/platform'
import type { Port } from '../platform/port'
import type { Layer } from './definition'
import type { Game } from './game'
import type { Request } from './keys'
import type { OpenSession } from './session'

/** What a running game asks of the application around it. */
export interface GameHost {
  /** Opens the connection to the game server. */
  connect(): Promise<Port>
  /** A session that was opened while the pictures came. */
  readonly opened?: Promise<OpenSession>
  /** The login's token, which every request carries. */
  readonly token: string
  /** What the game calls the machine that it runs on when it logs in. */
  readonly machine: string
  /** Which of several games under one name the hosting page wants. */
  readonly subid?: number
  /** The balance of lobby and games, in cents. While a game runs only its session changes it. */
  readonly wallet: { balance: number }
  readonly offline?: Offline
  /** The code of the player's language; English when left out. */
  readonly language?: string
  /** The panels of a game: credit, bet, spin button, help, the way home. */
  panels?(game: Game): Layer
  /** The player asks by a key for what has a button on the panels. */
  request?(request: Request): void
  /** The game is open: the loading screen may go. */
  ready?(): void
  /** A line for the player, shown in turn with others. */
  notice(text: string): void
  /** The game can't go on: says why, mostly by number, and leads back to the lobby. */
  alarm(code: number | string): void
  /** The balance doesn't cover the bet. */
  offer(): void
}
