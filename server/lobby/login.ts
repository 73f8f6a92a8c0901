import { LobbyStatus } from '../../src/model/g_variable'
import type { GameRecord, LoginReply } from '../../src/model/protocol'
import type { Account } from '../account'
import type { Accounts } from '../accounts'
import { dayOf } from '../dates'
import { isKey } from '../store/store'
import type { Boards } from './boards'
import { signedToday } from './calendar'
import { type Call, require, until } from './call'
import { CHAPTERS } from './games'
import { LETTER, sendLetter } from './letters'
import { levelOf, maxBet } from './levels'
import { announcement } from './news'
import { PICTURES } from './others'
import { nameFrom } from './people'
import { AD_COINS, AD_MINUTES } from './rewards'
import { FEEDBACK_TYPES, redDots } from './social'
import { type Clans, occupied, rewardWeeks, warEnds } from './war'
import { forgetFuture } from './wrong_clock'

/** The picture of today's special offer, shown once a day. */
export const SPECIAL = `${PICTURES}special_01.webp`

/** What the first connection of a social account brings. */
export const BIND_AWARD = 50_000

export interface Greeting {
  account: Account
  /** Seen for the first time. */
  fresh: boolean
  /** Coins that the first connection of a social account brought. */
  bound: number
}

/** Finds the account that a login names; what is answered greets its player, and makes the account if there is none. */
export async function recognize(
  boards: Boards,
  data: Record<string, unknown>,
  pretend: boolean,
  mayCome: () => boolean,
): Promise<() => Greeting> {
  const { accounts } = boards
  const number = () => {
    require(mayCome())
    return accounts.number()
  }
  const { deviceid, fbid, fbtoken, fbnickname, fbavatar } = data
  require(typeof deviceid === 'string' && /^[0-9a-f]{64}$/.test(deviceid), LobbyStatus.NoLogin)
  const device = `device/${deviceid}`
  if (fbid === null || fbid === undefined) {
    const { account, was } = await find(boards, device)
    const memberid = account ? '' : await number()
    return () => ({ account: account ?? welcome(accounts, memberid, deviceid, device, was), fresh: !account, bound: 0 })
  }
  // The tokens of the pretended network; a real one is asked here whether it gave the token out.
  require(pretend && typeof fbid === 'string' && fbtoken === `token-of-${fbid}`, LobbyStatus.NoLogin)
  const social = `social/${fbid}`
  require(isKey(social), LobbyStatus.NoLogin)
  const { account: known, was } = await find(boards, social)
  if (known) return () => ({ account: known, fresh: false, bound: 0 })
  const { account: guest } = await find(boards, device)
  const memberid = guest ? '' : await number()
  return () => {
    const account = guest ?? welcome(accounts, memberid, deviceid, social, was)
    if (guest) {
      // A guest takes along what was won on this device.
      accounts.book.keep(guest, { put: { key: social, text: guest.memberid, was } })
      accounts.book.keep(guest, { put: { key: device } })
    }
    account.social = fbid
    if (typeof fbnickname === 'string') account.nickname = nameFrom(fbnickname.slice(0, 20)) || account.nickname
    if (typeof fbavatar === 'string' && /^https:\/\/\S{1,300}$/.test(fbavatar)) account.avatar = fbavatar
    accounts.book.move(account, BIND_AWARD, 'social account')
    return { account, fresh: !guest, bound: BIND_AWARD }
  }
}

/** The account to which a record leads, with all that has come for its player, and the version of the record. */
async function find(boards: Boards, key: string): Promise<{ account?: Account; was: string }> {
  const { accounts } = boards
  const [kept] = await accounts.book.read([key])
  const account = kept && (await accounts.open(kept.text))
  if (account) {
    await accounts.collect(account)
    await rewardWeeks(boards, account)
  }
  return { account, was: kept?.version ?? '' }
}

function welcome(accounts: Accounts, ...who: Parameters<Accounts['create']>): Account {
  const account = accounts.create(...who)
  sendLetter(
    account,
    {
      inboxtitle: 'Welcome to the street',
      inboxcontent: 'Good to see you!\\nHere are some coins for the first round.',
      award: 5_000,
      mailtype: LETTER.gift,
    },
    accounts.now(),
  )
  return account
}

/** What everybody sees on the street. */
interface Street {
  clans: Clans
  gamelist: GameRecord[]
}

export function loginReply(
  call: Call,
  { account, bound }: Greeting,
  { clans, gamelist }: Street,
  host: string,
): LoginReply {
  const { accounts, server, now } = call
  const specials = server.test.specials ?? (account.specialDay === dayOf(now) ? [] : [SPECIAL])
  account.specialDay = dayOf(now)
  forgetFuture(account, now)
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
    occupiedpercent: occupied(clans).join(),
    luckybuycountdown: until(account.due.luckyBuy, now),
    freecoinscountdown: until(account.due.freeCoins, now),
    isspin: account.wheelDay >= dayOf(now),
    todaycomplete: signedToday(account, now),
    specialactionurlnew: specials,
    gamelist,
    adaward: AD_COINS,
    adcountdown: until(account.due.ad, now),
    adxpmin: AD_MINUTES,
    clanrewardcountdown: warEnds(now),
    reddot: redDots(call),
    feedbacktype: FEEDBACK_TYPES.map((comment) => ({ comment })),
    logintoken: accounts.login(account),
    gameserver: host,
    exptonextlevel: left,
    maxbet: maxBet(level),
    expboostdays: Math.floor(boost / 86_400),
    expboosthours: Math.floor(boost / 3_600) % 24,
    fblink: `${host.replace(/^ws/, 'http')}/fans`,
    announcement: announcement(now),
    bindfb: bound ? 1 : 0,
    bindfbaward: bound,
    bindfbbeforecredit: account.credit - bound,
    chapterstate: CHAPTERS,
  }
}

/** The chapter in which the player was last, if it is open. */
export function chapterOf({ chapterid }: Record<string, unknown>): number {
  return typeof chapterid === 'number' && CHAPTERS[chapterid - 1] ? chapterid : 1
}
