import { COMMAND } from '../../src/model/g_variable'
import type { Account } from '../account'
import { dayOf } from '../dates'
import { signIn } from './calendar'
import { type Handlers, int, require, text, until } from './call'
import { levelOf } from './levels'
import { drawLucky, LUCKY_REELS, luckyOffer } from './lucky_buy'
import { WHEEL_TURN } from './shop'
import { SUPER_WHEEL, turnWheel, WHEEL } from './wheel'

export const FREE_COINS_EVERY = 1_800
export const AD_EVERY = 300
export const LUCKY_BUY_EVERY = 14_400
/** What an ad brings: coins, or minutes of double experience. */
export const AD_COINS = 3_000
export const AD_MINUTES = 10

const freeCoins = (account: Account): number => 4_000 + 500 * levelOf(account).level

export const rewards = {
  [COMMAND.GETDailyAward]: ({ account, now }) => ({
    wheelConfig: WHEEL.map((pay) => ({ type: 0, pay })),
    wheelConfig2: SUPER_WHEEL.map((pay) => ({ type: 0, pay })),
    shopid: WHEEL_TURN.shopid,
    costbonus2: WHEEL_TURN.cash,
    istodayspin: account.wheelDay >= dayOf(now),
  }),
  [COMMAND.DailyAward]: ({ account, accounts, now }) => {
    require(account.wheelDay < dayOf(now))
    account.wheelDay = dayOf(now)
    const turned = turnWheel(accounts.random, WHEEL)
    accounts.credit(account, turned.award, 'wheel')
    return { ...turned, credit: account.credit }
  },
  [COMMAND.GETDailyLogin]: signIn,
  [COMMAND.GETLucyBuy]: ({ account: { lucky, due }, now }) => ({
    wheel1data: LUCKY_REELS[0]!,
    wheel2data: LUCKY_REELS[1]!,
    wheel3data: LUCKY_REELS[2]!,
    lastspinrng: lucky.rng,
    lastspinresult: luckyOffer(lucky.rng),
    canbuy: lucky.canbuy,
    countdown: until(due.luckyBuy, now),
  }),
  [COMMAND.SpinLuckyBuy]: ({ account, accounts, now }) => {
    require(account.due.luckyBuy <= now)
    account.due.luckyBuy = now + LUCKY_BUY_EVERY
    const { rng: last, earlier } = account.lucky
    const rng = drawLucky(accounts.random)
    account.lucky = { rng, canbuy: true, earlier: { ...earlier, [luckyOffer(last)[2]!.shopid]: last } }
    accounts.keep(account)
    return { rng, num: luckyOffer(rng), canbuy: true, countdown: LUCKY_BUY_EVERY }
  },
  [COMMAND.WatchAD]: (call) => {
    const { account, accounts, now, server } = call
    // Nobody else can say whether an ad was watched.
    require(server.options.pretend)
    text(call, 'name')
    const awardtype = int(call, 'awardtype') === 1 ? 1 : 0
    require(account.due.ad <= now)
    account.due.ad = now + AD_EVERY
    if (awardtype) account.boostUntil = Math.max(now, account.boostUntil) + AD_MINUTES * 60
    if (awardtype) accounts.keep(account)
    else accounts.credit(account, AD_COINS, 'ad')
    return {
      ad_awardtype: awardtype,
      award_watchad: awardtype ? 0 : AD_COINS,
      award_xp_min: awardtype ? AD_MINUTES : 0,
      credit: account.credit,
      adaward: AD_COINS,
      adcountdown: AD_EVERY,
    }
  },
  [COMMAND.GETFreeCoin]: ({ account, accounts, now }) => {
    require(account.due.freeCoins <= now)
    account.due.freeCoins = now + FREE_COINS_EVERY
    accounts.credit(account, freeCoins(account), 'free coins')
    return { credit: account.credit, countdown: FREE_COINS_EVERY }
  },
} satisfies Partial<Handlers>
