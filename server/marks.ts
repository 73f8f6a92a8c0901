import type { Account, Best } from './account'
import { DAY, dateOf, weekOf } from './dates'

/**
 * What an account puts on lists and into sums: amounts by their names, which begin with the period that they belong to.
 * They follow from what is stored, so that nobody has to count all players.
 */
export type Marks = Readonly<Record<string, number>>

/** What a record in a game is about. */
export type Kind = keyof Best
export const KINDS: readonly Kind[] = ['multiplier', 'win']

/** Spins in a week that make a fighter. */
export const FIGHT = 100

export const RICHEST = 'ever/top/coins'
export const ladderOf = (week: number, campid: number): string => `week/${week}/top/clan${campid}`
export const groundOf = (week: number, campid: number): string => `week/${week}/sum/ground${campid}`
export const fightersOf = (week: number, campid: number): string => `week/${week}/sum/fighters${campid}`
export const betsOf = (date: string, campid: number): string => `day/${date}/sum/bets${campid}`
/** The best results in a game on a day "yyyymmdd" or in a month "yyyymm". */
export const bestsOf = (gameid: string, kind: Kind, date: string): string =>
  `${date.length === 8 ? 'day' : 'month'}/${date}/top/${gameid}.${kind}`
export const viewsOf = (memberid: string): string => `ever/sum/viewed/${memberid}`

/** What the record of a game says, or without one that of the account itself. */
export function marksOf(account: Account, gameid: string): Marks {
  const marks: Record<string, number> = {}
  if (gameid) {
    const { ever: _, ...dated } = account.best[gameid] ?? {}
    for (const [date, best] of Object.entries(dated))
      for (const kind of KINDS) marks[bestsOf(gameid, kind, date)] = best[kind]
    return marks
  }
  const { credit, campid, quests } = account
  marks[RICHEST] = credit
  for (const { week, campid, contribution, spins } of [account, ...account.owed]) {
    if (campid < 0) continue
    marks[ladderOf(week, campid)] = contribution
    marks[groundOf(week, campid)] = contribution
    marks[fightersOf(week, campid)] = spins >= FIGHT ? 1 : 0
  }
  if (campid >= 0) marks[betsOf(dateOf(quests.day * DAY), campid)] = quests.bet
  return marks
}

export const isSum = (name: string): boolean => name.includes('/sum/')

/** Whether the period still runs to which a name belongs. What is over stays as it was. */
export function runs(name: string, now: number): boolean {
  const [period, date] = name.split('/')
  const current = period === 'week' ? String(weekOf(now)) : dateOf(now)
  return period === 'ever' || current.startsWith(date!)
}

/** More than anybody has. The best comes first in the order of keys. */
const TOP = 9e15

/** The record of a place on a list. */
export const placeKey = (name: string, value: number, memberid: string): string =>
  `${name}/${String(TOP - value).padStart(16, '0')}/${memberid}`

export function placeOf(key: string): { memberid: string; value: number } {
  const [value, memberid] = key.split('/').slice(-2) as [string, string]
  return { memberid, value: TOP - Number(value) }
}
