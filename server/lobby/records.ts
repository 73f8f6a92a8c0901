import type { Account, Best } from '../account'
import { DAY, dateOf, dayOf, monthOf } from '../dates'
import type { Kind } from '../marks'
import { othersBest } from './others'

/** Rounds of a game that a player can look up. */
const ROUNDS = 50

/** Months before this one whose records can be seen. */
export const PAST_MONTHS = [1, 2, 3]

/** Remembers a round, and what was best in it. */
export function keepRound(account: Account, gameid: string, bet: number, win: number, now: number): void {
  account.rounds[gameid] ??= []
  const rounds = account.rounds[gameid]
  rounds.unshift([Math.floor(now), bet, win])
  rounds.splice(ROUNDS)
  const known = account.best[gameid] ?? {}
  const best: Record<string, Best> = {}
  for (const period of ['ever', dateOf(now), monthOf(now)]) {
    const { multiplier = 0, win: most = 0 } = known[period] ?? {}
    best[period] = { multiplier: Math.max(multiplier, Math.floor(win / bet)), win: Math.max(most, win) }
  }
  // The newest that are there, and not those before now: a clock may be wrong for a while.
  const newest = (letters: number, count: number) =>
    Object.keys(known)
      .filter((period) => period.length === letters)
      .sort()
      .slice(-count)
  for (const period of [...newest(8, 2), ...newest(6, PAST_MONTHS.length + 2)]) best[period] ??= known[period]!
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

/** The best of made-up players in a game on a day "yyyymmdd" or in a month "yyyymm", by their numbers. */
export function madeUpBests(gameid: string, kind: Kind, period: string, now: number): Map<string, number> {
  const bests = new Map<string, number>()
  for (const day of daysOf(period, dayOf(now)))
    for (const { player, [kind]: value } of othersBest(gameid, day))
      bests.set(player.memberid, Math.max(value, bests.get(player.memberid) ?? 0))
  return bests
}
