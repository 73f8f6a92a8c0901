import { dayOf, weekOf } from './dates'
import type { Player } from './game/wallet'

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

/** What a player did for the clan in a week. */
export interface Week {
  week: number
  /** The clan, -1 before it was chosen. */
  campid: number
  contribution: number
  spins: number
}

/** The best results of a player in a game: times the bet, and coins. */
export interface Best {
  multiplier: number
  win: number
}

/** When a round ended, in seconds since 1970, and the coins that it took and brought. */
export type PlayedRound = [time: number, bet: number, win: number]

/** Everything that is kept of a player. Times are seconds since 1970; one coin is one cent of the games. */
export interface Account extends Player, Week {
  /** How many movements of coins there were. */
  lines: number
  device: string
  social?: string
  logintoken: string
  /** Where the player logged in last. */
  place: string
  /** Opens the record of the player's rounds as long as the login lasts, and nothing else. */
  ticket: string
  nickname: string
  avatar: string
  flagcode: string
  /** Weeks that are over, and for which the player hasn't been rewarded yet. */
  owed: Week[]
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
  /** What the last piggy bank held when it was broken or burned down. */
  lastPiggy: number
  /** Where the reels of the lucky buy stopped last, whether that offer still stands, and earlier stops by product. */
  lucky: { rng: number[]; canbuy: boolean; earlier: Record<string, number[]> }
  quests: { day: number; spins: number; won: number; bet: number; collected: number[]; all: boolean }
  mail: Letter[]
  /** By game, then by "yyyymmdd", "yyyymm" and "ever". */
  best: Record<string, Record<string, Best>>
  /** The last finished rounds by game, the newest first. */
  rounds: Record<string, PlayedRound[]>
  /** Coins staked this week. */
  totalBet: number
  /** The day on which the day's special was shown last. */
  specialDay: number
  /** How often the player wrote to us. */
  written: number
}

/** What a player wrote to us. */
export interface Feedback {
  time: number
  email: string
  kind: number
  content: string
}

/** The number of the first member. */
export const FIRST = 100_000

/** A player who has just come. */
export function newAccount(memberid: string, device: string, now: number): Account {
  return {
    memberid,
    device,
    logintoken: '',
    place: '',
    ticket: '',
    credit: 0,
    lines: 0,
    games: {},
    // Short enough to be read in full where names are cut.
    nickname: `Guest ${Number(memberid) - FIRST + 1}`,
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
    lastPiggy: 0,
    lucky: { rng: [0, 0, 0], canbuy: false, earlier: {} },
    quests: { day: 0, spins: 0, won: 0, bet: 0, collected: [], all: false },
    mail: [],
    best: {},
    rounds: {},
    week: weekOf(now),
    contribution: 0,
    spins: 0,
    totalBet: 0,
    owed: [],
    specialDay: 0,
    written: 0,
  }
}

/** What was kept, with all that it lacks: in itself, and in the records that it holds. */
export function completed<T extends object>(fresh: T, kept: Partial<T>): T {
  const whole = { ...fresh, ...kept }
  for (const key of Object.keys(fresh) as (keyof T)[]) {
    const part = fresh[key]
    if (typeof part === 'object' && part && !Array.isArray(part)) whole[key] = { ...part, ...kept[key] }
  }
  return whole
}
