import { type Account, dayOf } from '../accounts'
import { type Call, type Handler, int, require, STATUS, text, until } from './call'
import { levelOf } from './levels'
import { OTHERS } from './others'

const CAMP_AWARD = 10_000
const CAMP_FEE = 50_000

/** What each clan holds of the map, as "blue,red" in percent. */
export function occupied({ accounts }: Pick<Call, 'accounts'>): string {
  const sums = [0, 0]
  for (const { campid, contribution } of [...OTHERS, ...accounts.all]) if (campid >= 0) sums[campid]! += contribution
  const blue = Math.round((100 * sums[0]!) / (sums[0]! + sums[1]!))
  return `${blue},${100 - blue}`
}

const campCost = (account: Account): number => (account.campid < 0 ? CAMP_AWARD : -CAMP_FEE)
const mayChangeCamp = (account: Account, now: number): boolean => account.campChanged !== dayOf(now)

function profile(call: Call, other: Partial<Account> & { level?: number }, isself: boolean): object {
  const { accounts } = call
  const own = other as Account
  const level = other.level ?? levelOf(own).level
  const best = Object.values(other.best ?? {})
  return {
    nickname: other.nickname,
    avatar: other.avatar,
    campid: other.campid,
    level,
    exppercent: other.level ? 50 : levelOf(own).percent,
    rank: [...OTHERS, ...accounts.all].filter((one) => one.credit > (other.credit ?? 0)).length + 1,
    credit: other.credit,
    higtestsiderank: 1,
    biggestmultiplier: Math.max(0, ...best.map((one) => one.multiplier)),
    biggestwins: Math.max(0, ...best.map((one) => one.win)),
    todaycanchoose: isself && mayChangeCamp(own, call.now),
    totaltopmultiplier: 0,
    totaltopwin: 0,
    isbindfb: Boolean(other.social),
    iscompletedtutorial: true,
    buylevelbonus: 0,
    isfinishstory: other.story ?? true,
    flagcode: other.flagcode,
    isself,
    memberid: other.memberid,
    viewed: 0,
    expboostcountdownseconds: until(other.boostUntil ?? 0, call.now),
  }
}

/** The two clans' war runs from Monday to Sunday. */
export const warEnds = (now: number): number => 604_800 - ((Math.floor(now) + 259_200) % 604_800)

export const players: Record<number, Handler> = {
  1000002: (call) => {
    const { account, accounts, server, data } = call
    if (data.memberid === undefined || data.memberid === account.memberid) {
      server.settle(account)
      return profile(call, account, true)
    }
    const other = accounts.byMember(text(call, 'memberid')) ?? OTHERS.find((one) => one.memberid === data.memberid)
    require(other)
    return profile(call, other, false)
  },
  1000006: (call) => {
    const { account, accounts, data } = call
    if (data.isfinishstory === true) account.story = true
    else {
      const nickname = text(call, 'nickname', 20).trim()
      require(nickname.length > 0)
      account.nickname = nickname
    }
    accounts.save()
    return {}
  },
  1000007: (call) => {
    const percent = occupied(call).split(',')
    return {
      camp_info: [0, 1].map((campid) => ({
        occupiedpercent: percent[campid],
        todaytotalbet: [...OTHERS, ...call.accounts.all]
          .filter((one) => one.campid === campid)
          .reduce((sum, one) => sum + one.contribution, 0),
        awardorcost: campCost(call.account),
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
    accounts.credit(account, coins)
    return { campid, credit: account.credit }
  },
  1000037: (call) => {
    const { account, now } = call
    const pool = [...OTHERS, ...call.accounts.all].reduce((sum, one) => sum + Math.floor(one.contribution / 50), 0)
    return {
      occupiedpercent: occupied(call),
      countdown: warEnds(now),
      pool,
      campid: account.campid,
      selfreward: Math.floor(pool / 100),
      enemyreward: Math.floor(pool / 400),
      spinsleft: Math.max(0, 100 - account.spins),
    }
  },
}
