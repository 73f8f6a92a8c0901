import type { Port } from '../../src/platform/port'

/** A jackpot or a lucky draw that a player won, and whose game hasn't said yet that it knows. */
export interface Arrival {
  tid: number
  /** As the protocol numbers it. */
  type: number
  coins: number
  /** The jackpot pool. */
  pool?: number
}

/** What the game server needs of an account. One coin of the lobby is one cent here. */
export interface Player {
  readonly memberid: string
  /** Where the player has logged in. Only pages of this program say so. */
  readonly place?: string
  /** Whole coins. */
  credit: number
  /** The game server's own notes by game: the last result and the open round. */
  readonly games: Record<string, unknown>
  /** Their coins are in the credit already. */
  arrivals?: Arrival[]
}

/** A round with nothing left to play, for whoever counts experience and records. */
export interface FinishedRound {
  player: Player
  gameid: string
  /** Coins staked and won. */
  bet: number
  win: number
}

/** A spin as the record of coins has it: enough to see what it should have paid. */
export interface PlayedSpin {
  module: string
  stops: readonly number[]
  win: number
  /** Which of several sets of strips turned, and the multiplier that was drawn. */
  strips?: number
  multiplier?: number
}

/** What coins were moved for. */
export interface PlayedFor {
  gameid: string
  /** Where the stake's spin ended. */
  stops?: readonly number[]
  /** What a win consists of: all spins of its round, and the picks between them. */
  spins?: readonly PlayedSpin[]
  picks?: readonly { mode: string; index: number; value: number }[]
}

/** The accounts behind the games. */
export interface Wallet {
  byToken(token: string): Player | undefined
  /** The only way to change a balance. */
  move(player: Player, coins: number, reason: string, played?: PlayedFor): void
  /** A player was changed, perhaps in a game, and must survive a restart. */
  keep(player: Player, gameid?: string): void
  finished?(round: FinishedRound): void
  /** A player may have come, or left. */
  seatChanged?(player: Player): void
  /** The most that a player may stake at once. */
  maxBet?(player: Player): number
  /** A connection on which nothing is told before it is safe. */
  port?(port: Port): Port
  /** Nothing can be kept at the moment. */
  readonly failing?: boolean
}
