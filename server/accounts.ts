import type { PurchaseResult } from '../src/model/protocol'
import type { Random } from '../src/slotgame/math/game_rules'
import type { Player } from './game/wallet'

/** A day's things begin anew at midnight, universal time. */
export const dayOf = (seconds: number): number => Math.floor(seconds / 86_400)

/** A letter to one player. */
export interface Letter {
  inboxid: number
  inboxtitle: string
  inboxcontent: string
  /** 0 and 3 carry coins. */
  inboxtype: number
  mailtype: number
  award: number
  collected: boolean
  /** Seconds since 1970. */
  expires: number
}

/** The clans' week runs from Monday to Sunday. */
export const weekOf = (seconds: number): number => Math.floor((seconds + 3 * 86_400) / 604_800)

/** The best results of a player in a game: times the bet, and coins. */
export interface Best {
  multiplier: number
  win: number
}

/** When a round ended, in seconds since 1970, and the coins that it took and brought. */
export type PlayedRound = [time: number, bet: number, win: number]

/** Everything that is kept of a player. Times are seconds since 1970; one coin is one cent of the games. */
export interface Account extends Player {
  device: string
  social?: string
  logintoken: string
  /** Opens the record of the player's rounds as long as the login lasts, and nothing else. */
  ticket: string
  nickname: string
  avatar: string
  flagcode: string
  /** The clan, -1 before it was chosen. */
  campid: number
  campChanged: number
  story: boolean
  experience: number
  /** The experience counts double until then. */
  boostUntil: number
  /** When these may be taken again. */
  due: { freeCoins: number; luckyBuy: number; ad: number }
  /** The day of the last turn of the wheel. */
  wheelDay: number
  /** Days on which the calendar was signed, counted from the first. */
  calendar: { start: number; signed: number[] }
  piggy: number
  /** When a full piggy bank is lost; 0 before it is full. */
  piggyBurns: number
  /** Where the reels of the lucky buy stopped last, and whether that offer still stands. */
  lucky: { rng: number[]; canbuy: boolean }
  quests: { day: number; spins: number; won: number; bet: number; collected: number[]; all: boolean }
  mail: Letter[]
  /** Store transactions that were paid already, with their answers. */
  receipts: { transaction: string; answer: PurchaseResult }[]
  /** By game, then by "yyyymmdd", "yyyymm" and "ever". */
  best: Record<string, Record<string, Best>>
  /** The last finished rounds by game, the newest first. */
  rounds: Record<string, PlayedRound[]>
  /** The clans' week to which the next three belong. */
  week: number
  contribution: number
  spins: number
  totalBet: number
  /** How often others looked at the profile. */
  viewed: number
  /** The day on which the day's special was shown last. */
  specialDay: number
  /** What the player wrote to us, the newest last. */
  feedback: { time: number; email: string; kind: number; content: string }[]
}

/** Where accounts outlive the process. */
export interface AccountStore {
  load(): Account[]
  /** Called soon after a change, with all accounts. */
  save(accounts: readonly Account[]): void
}

export interface AccountOptions {
  store?: AccountStore
  /** Decides about coins. */
  random: Random
  /** Seconds since 1970. */
  now?: () => number
  /** Random letters and digits that nobody can guess. */
  token?: () => string
}

/** All players, and the one wallet that lobby and games share. */
export class Accounts {
  /** Coins came from the lobby: a running game wants to know. */
  onCredited?: (account: Account, coins: number) => void
  /** A player did something in a game that lasts: levels, quests, boards. */
  onFinished?: (account: Account, gameid: string, bet: number, win: number) => void

  readonly now: () => number
  readonly random: Random
  private readonly accounts: Account[]
  private readonly store?: AccountStore
  private readonly token: () => string

  constructor({ store, random, now = () => Date.now() / 1000, token }: AccountOptions) {
    this.store = store
    this.random = random
    this.now = now
    this.token = token ?? (() => `${crypto.randomUUID()}${crypto.randomUUID()}`.replaceAll('-', ''))
    // Accounts of an older version lack what came later.
    this.accounts = (store?.load() ?? []).map((known) => ({ ...this.fresh(known.memberid, known.device), ...known }))
  }

  get all(): readonly Account[] {
    return this.accounts
  }

  byToken(token: string): Account | undefined {
    return token ? this.accounts.find((account) => account.logintoken === token) : undefined
  }
  byDevice(device: string): Account | undefined {
    return this.accounts.find((account) => account.device === device && !account.social)
  }
  bySocial(social: string): Account | undefined {
    return this.accounts.find((account) => account.social === social)
  }
  byMember(memberid: string): Account | undefined {
    return this.accounts.find((account) => account.memberid === memberid)
  }

  create(device: string): Account {
    const account = this.fresh(String(100_000 + this.accounts.length), device)
    this.accounts.push(account)
    this.save()
    return account
  }

  private fresh(memberid: string, device: string): Account {
    const now = this.now()
    return {
      memberid,
      device,
      logintoken: '',
      ticket: '',
      credit: 100_000,
      games: {},
      nickname: `Guest ${memberid}`,
      avatar: '',
      flagcode: 'un',
      campid: -1,
      campChanged: 0,
      story: false,
      experience: 0,
      boostUntil: 0,
      due: { freeCoins: now, luckyBuy: now, ad: now },
      wheelDay: 0,
      calendar: { start: dayOf(now), signed: [] },
      piggy: 20_000,
      piggyBurns: 0,
      lucky: { rng: [0, 0, 0], canbuy: false },
      quests: { day: 0, spins: 0, won: 0, bet: 0, collected: [], all: false },
      mail: [],
      receipts: [],
      best: {},
      rounds: {},
      week: weekOf(now),
      contribution: 0,
      spins: 0,
      totalBet: 0,
      viewed: 0,
      specialDay: 0,
      feedback: [],
    }
  }

  /** A new login ends the one before. */
  login(account: Account): string {
    account.logintoken = this.token()
    account.ticket = this.token()
    this.save()
    return account.logintoken
  }

  /** Adds coins that came from the lobby; a running game hears of them. */
  credit(account: Account, coins: number): void {
    account.credit += coins
    this.save()
    this.onCredited?.(account, coins)
  }

  save(): void {
    this.store?.save(this.accounts)
  }
}
