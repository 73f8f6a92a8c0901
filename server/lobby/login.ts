import { type Account, type Accounts, dayOf } from '../accounts'
import { type Call, require, STATUS, until } from './call'
import { CHAPTERS, gameList } from './games'
import { levelOf, maxBet } from './levels'
import { occupied, warEnds } from './players'
import { AD_COINS, signedToday } from './rewards'
import { redDots, sendLetter } from './social'

/** What the first connection of a social account brings. */
export const BIND_AWARD = 50_000

export interface Greeting {
  account: Account
  /** Coins that the first connection of a social account brought. */
  bound: number
}

/** Finds or makes the account that a login names. */
export function logIn(accounts: Accounts, data: Record<string, unknown>, pretend: boolean): Greeting {
  const { deviceid, fbid, fbtoken, fbnickname } = data
  require(typeof deviceid === 'string' && /^[0-9a-f]{64}$/.test(deviceid), STATUS.refused)
  if (fbid === null || fbid === undefined) {
    const known = accounts.byDevice(deviceid)
    const account = known ?? accounts.create(deviceid)
    if (!known) welcome(account, accounts.now())
    return { account, bound: 0 }
  }
  // The tokens of the pretended network; a real one is asked here whether it gave the token out.
  require(pretend && typeof fbid === 'string' && fbtoken === `token-of-${fbid}`, STATUS.refused)
  const known = accounts.bySocial(fbid)
  if (known) return { account: known, bound: 0 }
  // A guest takes along what was won on this device.
  const account = accounts.byDevice(deviceid) ?? accounts.create(deviceid)
  account.social = fbid
  if (typeof fbnickname === 'string' && fbnickname) account.nickname = fbnickname.slice(0, 20)
  account.credit += BIND_AWARD
  return { account, bound: BIND_AWARD }
}

function welcome(account: Account, now: number): void {
  sendLetter(
    account,
    {
      inboxtitle: 'Welcome to the street',
      inboxcontent: 'Good to see you!\\nHere are some coins for the first round.',
      award: 5_000,
    },
    now,
  )
}

export function loginReply(call: Call, { account, bound }: Greeting, host: string): object {
  const { accounts, server, now } = call
  const { level, percent, left } = levelOf(account)
  const boost = Math.max(0, account.boostUntil - now)
  return {
    credit: account.credit,
    level,
    exppercent: percent,
    campid: account.campid,
    avatar: account.avatar,
    isfinishstory: account.story,
    memberid: account.memberid,
    occupiedpercent: occupied(call),
    luckybuycountdown: until(account.due.luckyBuy, now),
    freecoinscountdown: until(account.due.freeCoins, now),
    isspin: account.wheelDay === dayOf(now),
    todaycomplete: signedToday(account, now),
    specialactionurlnew: server.test.specials,
    gamelist: gameList(accounts, server.openGames, chapterOf(call)),
    adaward: AD_COINS,
    adcountdown: until(account.due.ad, now),
    adxpmin: 0,
    clanrewardcountdown: warEnds(now),
    reddot: redDots(call),
    feedbacktype: ['Something is broken', 'Coins are missing', 'An idea', 'Something else'].map((comment) => ({
      comment,
    })),
    logintoken: accounts.login(account),
    gameserver: host,
    exptonextlevel: left,
    maxbet: maxBet(level),
    expboostdays: Math.floor(boost / 86_400),
    expboosthours: Math.floor(boost / 3_600) % 24,
    fblink: 'https://example.com/fans',
    announcement: {
      groupid: 1,
      data: ['Welcome to the street!', 'Free coins every half hour.', 'Every spin wins ground for your clan.'],
    },
    bindfb: bound ? 1 : 0,
    bindfbaward: bound,
    bindfbbeforecredit: account.credit - bound,
    chapterstate: CHAPTERS,
  }
}

/** The chapter in which the player was last, if it is open. */
function chapterOf({ data }: Call): number {
  const { chapterid } = data
  return typeof chapterid === 'number' && CHAPTERS[chapterid - 1] ? chapterid : 1
}
