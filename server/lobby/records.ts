import { type Account, type Accounts, type Best, dayOf } from '../accounts'
import { othersBest } from './others'

const DAY = 86_400
/** Rounds of a game that a player can look up. */
const ROUNDS = 50

/** A time as "yyyymmdd"; its first six letters are the month. */
const dateOf = (seconds: number): string => new Date(seconds * 1000).toISOString().slice(0, 10).replaceAll('-', '')

/** The month so many months ago, as "yyyymm". */
export function monthOf(now: number, back = 0): string {
  const date = new Date(now * 1000)
  return dateOf(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - back) / 1000).slice(0, 6)
}

/** Months before this one whose records are kept. */
export const PAST_MONTHS = [1, 2, 3]

/** Remembers a round, and what was best in it. */
export function keepRound(account: Account, gameid: string, bet: number, win: number, now: number): void {
  const rounds = (account.rounds[gameid] ??= [])
  rounds.unshift([Math.floor(now), bet, win])
  rounds.splice(ROUNDS)
  const known = account.best[gameid] ?? {}
  const best: Record<string, Best> = {}
  for (const period of ['ever', dateOf(now), monthOf(now)]) {
    const { multiplier = 0, win: most = 0 } = known[period] ?? {}
    best[period] = { multiplier: Math.max(multiplier, Math.floor(win / bet)), win: Math.max(most, win) }
  }
  for (const back of PAST_MONTHS) {
    const month = monthOf(now, back)
    if (known[month]) best[month] = known[month]
  }
  account.best[gameid] = best
}

/** The days of a "yyyymmdd" or "yyyymm" that have begun, counted from 1970. */
function daysOf(period: string, today: number): number[] {
  const [year, month, day] = [period.slice(0, 4), period.slice(4, 6), period.slice(6)].map(Number) as [
    number,
    number,
    number,
  ]
  const first = Date.UTC(year, month - 1, day || 1) / DAY / 1000
  const count = day ? 1 : Math.min(new Date(Date.UTC(year, month, 0)).getUTCDate(), today - first + 1)
  return Array.from({ length: count }, (_, i) => first + i)
}

/** What a record is about. */
export type Kind = keyof Best

/** A place on a list of records. */
export interface Holder {
  value: number
  campid: number
  nickname: string
  avatar: string
  flagcode: string
  memberid: string
}

/** Everybody's best in a game in a month "yyyymm" or on a day "yyyymmdd", today by default; the best comes first. */
export function ranking(accounts: Accounts, gameid: string, kind: Kind, period = dateOf(accounts.now())): Holder[] {
  const best = new Map<string, Holder>()
  const enter = ({ campid, nickname, avatar, flagcode, memberid }: Omit<Holder, 'value'>, value: number) => {
    if (value > (best.get(memberid)?.value ?? 0))
      best.set(memberid, { value, campid, nickname, avatar, flagcode, memberid })
  }
  for (const day of daysOf(period, dayOf(accounts.now())))
    for (const other of othersBest(gameid, day)) enter(other.player, other[kind])
  for (const account of accounts.all) enter(account, account.best[gameid]?.[period]?.[kind] ?? 0)
  return [...best.values()].sort((a, b) => b.value - a.value)
}

/** Where a player stands today; rank -1 before the first win. */
export function standing(accounts: Accounts, memberid: string, gameid: string, kind: Kind) {
  const list = ranking(accounts, gameid, kind)
  const place = list.findIndex((one) => one.memberid === memberid)
  return { rank: place < 0 ? -1 : place + 1, amount: list[place]?.value ?? 0 }
}
