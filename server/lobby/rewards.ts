import { type Account, dayOf } from '../accounts'
import { type Call, type Handler, require, text, until } from './call'
import { levelOf } from './levels'
import { PRODUCTS } from './products'
import { SUPER_WHEEL, turnWheel, WHEEL } from './wheel'

export const FREE_COINS_EVERY = 1_800
export const AD_EVERY = 300
const LUCKY_BUY_EVERY = 14_400
export const AD_COINS = 3_000

const freeCoins = (account: Account): number => 4_000 + 500 * levelOf(account).level

/** Days of the calendar: four weeks of seven. */
const DAYS = 28
const DAILY = 2_000
const WEEKLY = [15_000, 25_000, 40_000, 80_000]

/** Signs today in the calendar; a new one begins after four weeks. */
function signIn({ account, accounts, now }: Call): { week: number; paid: number } {
  const { calendar } = account
  let day = dayOf(now) - calendar.start
  if (day >= DAYS || day < 0) {
    account.calendar = { start: dayOf(now), signed: [] }
    day = 0
  }
  const { signed } = account.calendar
  if (signed.includes(day)) return { week: -1, paid: 0 }
  signed.push(day)
  const week = Math.floor(day / 7)
  const full = signed.filter((one) => Math.floor(one / 7) === week).length === 7
  const paid = DAILY + (full ? WEEKLY[week]! : 0)
  accounts.credit(account, paid)
  return { week: full ? week : -1, paid }
}

export const signedToday = ({ calendar }: Account, now: number): boolean =>
  calendar.signed.includes(dayOf(now) - calendar.start)

/** Three reels of offers, each a symbol, its coins and the product that sells them. */
const LUCKY_REEL = [1, 2, 3, 1, 2, 1, 4, 2, 1, 3].map((sym) => ({
  sym,
  pay: sym * 60_000,
  shopid: PRODUCTS.lucky[sym - 1]!.shopid,
}))

export const rewards: Record<number, Handler> = {
  1000009: ({ account, now }) => ({
    wheelConfig: WHEEL.map((pay) => ({ type: 0, pay })),
    wheelConfig2: SUPER_WHEEL.map((pay) => ({ type: 0, pay })),
    shopid: PRODUCTS.wheel.shopid,
    costbonus2: PRODUCTS.wheel.cash,
    istodayspin: account.wheelDay === dayOf(now),
  }),
  1000010: (call) => {
    const { account, accounts, now } = call
    require(account.wheelDay !== dayOf(now))
    account.wheelDay = dayOf(now)
    const id = turnWheel(call, WHEEL)
    accounts.credit(account, WHEEL[id]!)
    return { id, award: WHEEL[id], credit: account.credit }
  },
  1000011: (call) => {
    const { account, now } = call
    const { week, paid } = signIn(call)
    const { start, signed } = account.calendar
    const today = dayOf(now) - start
    const weekDone = WEEKLY.map((_, i) => signed.filter((day) => Math.floor(day / 7) === i).length === 7)
    return {
      dailyaward: DAILY,
      weekaward: WEEKLY,
      dailystate: Array.from({ length: DAYS }, (_, day) => (signed.includes(day) ? 1 : day < today ? -1 : 0)),
      weekstate: weekDone.map(Number),
      getweekaward: week >= 0 ? WEEKLY[week] : 0,
      todaycomplete: paid === 0,
      issignall: signed.length === DAYS,
      signallaward: WEEKLY[3],
      credit: account.credit,
    }
  },
  1000013: ({ account, now }) => ({
    wheel1data: LUCKY_REEL,
    wheel2data: LUCKY_REEL,
    wheel3data: LUCKY_REEL,
    lastspinrng: [0, 0, 0],
    lastspinresult: [0, 0, 0].map(() => ({ pay: LUCKY_REEL[0]!.pay, shopid: LUCKY_REEL[0]!.shopid })),
    canbuy: account.luckyOffer !== undefined,
    countdown: until(account.due.luckyBuy, now),
  }),
  1000014: (call) => {
    const { account, accounts, now } = call
    require(account.due.luckyBuy <= now)
    const rng = [0, 0, 0].map(() => Math.floor(accounts.random() * LUCKY_REEL.length))
    account.due.luckyBuy = now + LUCKY_BUY_EVERY
    const num = rng.map((at) => ({ pay: LUCKY_REEL[at]!.pay, shopid: LUCKY_REEL[at]!.shopid }))
    account.luckyOffer = num.reduce((best, one) => (one.pay > best.pay ? one : best))
    accounts.save()
    return { rng, num, canbuy: true, countdown: LUCKY_BUY_EVERY }
  },
  1000015: (call) => {
    const { account, accounts, now } = call
    text(call, 'name')
    require(account.due.ad <= now)
    account.due.ad = now + AD_EVERY
    accounts.credit(account, AD_COINS)
    return {
      ad_awardtype: 0,
      award_watchad: AD_COINS,
      award_xp_min: 0,
      credit: account.credit,
      adaward: AD_COINS,
      adcountdown: AD_EVERY,
    }
  },
  1000030: ({ account, accounts, now }) => {
    require(account.due.freeCoins <= now)
    account.due.freeCoins = now + FREE_COINS_EVERY
    accounts.credit(account, freeCoins(account))
    return { credit: account.credit, countdown: FREE_COINS_EVERY }
  },
}
