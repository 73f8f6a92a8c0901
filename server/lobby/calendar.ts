import type { Calendar, DayState } from '../../src/model/protocol'
import type { Account } from '../account'
import { dayOf } from '../dates'
import type { Call } from './call'

/** Four weeks of seven days. */
const DAYS = 28
const DAILY = 2_000
const WEEKLY = [15_000, 25_000, 40_000, 80_000]
/** For all days of a calendar. */
const PERFECT = 250_000

const OPEN = 0
const SIGNED = 1
const TODAY = 2
const MISSED = 3

/** The day of the calendar, from 0. */
const todayIn = ({ calendar }: Account, now: number): number => Math.max(0, dayOf(now) - calendar.start)

export const signedToday = (account: Account, now: number): boolean =>
  account.calendar.signed.some((day) => day >= todayIn(account, now))

/** Signs today, which pays the first time; a new calendar begins after four weeks. */
export function signIn({ account, accounts, now }: Call): Calendar {
  if (todayIn(account, now) >= DAYS) account.calendar = { start: dayOf(now), signed: [] }
  const { signed } = account.calendar
  const today = todayIn(account, now)
  const before = signedToday(account, now)
  if (!before) signed.push(today)
  const signedIn = (week: number) => signed.filter((day) => Math.floor(day / 7) === week).length
  const thisWeek = Math.floor(today / 7)
  const getweekaward = signedIn(thisWeek) === 7 && today % 7 === 6 ? WEEKLY[thisWeek]! : 0
  const issignall = signed.length === DAYS
  if (!before) accounts.credit(account, DAILY + getweekaward + (issignall ? PERFECT : 0), 'calendar')
  return {
    dailyaward: DAILY,
    weekaward: WEEKLY,
    dailystate: Array.from({ length: DAYS }, (_, day): DayState => {
      if (day === today) return TODAY
      return signed.includes(day) ? SIGNED : day < today ? MISSED : OPEN
    }),
    weekstate: WEEKLY.map((_, week): DayState => {
      if (signedIn(week) === 7) return week === thisWeek ? TODAY : SIGNED
      return week < thisWeek ? MISSED : OPEN
    }),
    getweekaward,
    todaycomplete: before,
    issignall,
    signallaward: PERFECT,
    credit: account.credit,
  }
}
