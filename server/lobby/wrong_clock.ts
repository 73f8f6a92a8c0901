import type { Account } from '../account'
import { DAY, dayOf, weekOf } from '../dates'
import { AD_EVERY, FREE_COINS_EVERY, LUCKY_BUY_EVERY } from './rewards'

/**
 * A server's clock may be wrong for a moment. When it steps back over midnight, a day's things are done already, so
 * days are compared by their order. Here goes what a clock that was far ahead would withhold until then.
 */
export function forgetFuture(account: Account, now: number): void {
  const { due, quests, calendar } = account
  // What is nearer was set by another server, whose clock differs a little.
  const sane = (time: number, every: number) => (time > now + DAY ? now + every : time)
  due.freeCoins = sane(due.freeCoins, FREE_COINS_EVERY)
  due.luckyBuy = sane(due.luckyBuy, LUCKY_BUY_EVERY)
  due.ad = sane(due.ad, AD_EVERY)
  const tomorrow = dayOf(now) + 1
  if (account.wheelDay > tomorrow) account.wheelDay = 0
  if (account.campChanged > tomorrow) account.campChanged = 0
  if (quests.day > tomorrow) quests.day = 0
  if (calendar.start > tomorrow) account.calendar = { start: dayOf(now), signed: [] }
  if (account.week > weekOf(now) + 1) account.week = weekOf(now)
}
