import type { Profile } from '../../src/model/protocol'
import { type Account, dayOf } from '../accounts'
import { type Call, type Handlers, int, require, STATUS, text, until } from './call'
import { leads } from './games'
import { OTHERS } from './others'
import { everyone } from './people'
import { levelBonusPercent } from './shop'
import { ladder, occupied, poolOf, spinsToGo, spoils, warEnds } from './war'

const CAMP_AWARD = 10_000
const CAMP_FEE = 50_000

const campCost = (account: Account): number => (account.campid < 0 ? CAMP_AWARD : -CAMP_FEE)
const mayChangeCamp = (account: Account, now: number): boolean => account.campChanged !== dayOf(now)

/** How a player looks to the one who asks. */
function profile(call: Call, memberid: string): Required<Profile> {
  const { accounts, account: asking, now } = call
  const people = everyone(accounts, now)
  const person = people.find((one) => one.memberid === memberid)
  require(person)
  const { campid, level, credit } = person
  const account = accounts.byMember(memberid)
  const best = account
    ? Object.values(account.best).map(({ ever }) => ever!)
    : OTHERS.filter((one) => one.memberid === memberid).map(({ ever }) => ever)
  return {
    nickname: person.nickname,
    avatar: person.avatar,
    campid,
    level,
    exppercent: person.exppercent,
    rank: people.filter((one) => one.credit > credit).length + 1,
    credit,
    higtestsiderank: ladder(people, campid).findIndex((one) => one.memberid === memberid) + 1 || -1,
    biggestmultiplier: Math.max(0, ...best.map(({ multiplier }) => multiplier)),
    biggestwins: Math.max(0, ...best.map(({ win }) => win)),
    todaycanchoose: account === asking && mayChangeCamp(asking, now),
    totaltopmultiplier: leads(call, memberid, 'multiplier'),
    totaltopwin: leads(call, memberid, 'win'),
    isbindfb: Boolean(account?.social),
    iscompletedtutorial: account?.story ?? true,
    buylevelbonus: levelBonusPercent(level),
    isfinishstory: account?.story ?? true,
    flagcode: person.flagcode,
    isself: account === asking,
    memberid,
    viewed: account?.viewed ?? 0,
    expboostcountdownseconds: until(account?.boostUntil ?? 0, now),
  }
}

export const players = {
  1000002: (call) => {
    const { account, accounts, server, data } = call
    const memberid = data.memberid === undefined ? account.memberid : text(call, 'memberid')
    const other = accounts.byMember(memberid)
    if (other === account) server.settle(account)
    else if (other) other.viewed++
    return profile(call, memberid)
  },
  1000006: (call) => {
    const { account, accounts, data } = call
    if (data.isfinishstory === true) account.story = true
    else {
      const nickname = text(call, 'nickname', 20).trim()
      require(nickname.length > 0)
      account.nickname = nickname
    }
    accounts.keep(account)
    return {}
  },
  1000007: ({ account, accounts, now }) => {
    const people = everyone(accounts, now)
    return {
      camp_info: occupied(people).map((occupiedpercent, campid) => ({
        occupiedpercent,
        todaytotalbet: people.reduce((sum, one) => sum + (one.campid === campid ? one.betToday : 0), 0),
        awardorcost: campCost(account),
      })),
    }
  },
  1000008: (call) => {
    const { account, accounts, now } = call
    const campid = int(call, 'campid')
    require((campid === 0 || campid === 1) && campid !== account.campid && mayChangeCamp(account, now))
    const coins = campCost(account)
    require(account.credit + coins >= 0, STATUS.tooFewCoins)
    account.campid = campid
    account.campChanged = dayOf(now)
    accounts.credit(account, coins, 'clan')
    return { campid, credit: account.credit }
  },
  1000037: ({ account, accounts, now }) => {
    const people = everyone(accounts, now)
    const { campid } = account
    return {
      occupiedpercent: occupied(people).join(),
      countdown: warEnds(now),
      pool: poolOf(people),
      campid,
      selfreward: campid < 0 ? 0 : spoils(people, campid),
      enemyreward: campid < 0 ? 0 : spoils(people, 1 - campid),
      spinsleft: spinsToGo(account),
    }
  },
} satisfies Partial<Handlers>
