import { COMMAND, LobbyStatus } from '../../src/model/g_variable'
import type { Profile } from '../../src/model/protocol'
import type { Account } from '../account'
import { dayOf, weekOf } from '../dates'
import { viewsOf } from '../marks'
import { type Board, ladder, richest } from './boards'
import { type Call, type Handlers, int, require, text, until } from './call'
import { leads } from './games'
import { OTHERS } from './others'
import { madeUp, nameFrom, personOf } from './people'
import { levelBonusPercent } from './shop'
import { occupied, poolOf, spinsToGo, spoils, warEnds } from './war'

const CAMP_AWARD = 10_000
const CAMP_FEE = 50_000

const campCost = (account: Account): number => (account.campid < 0 ? CAMP_AWARD : -CAMP_FEE)
const mayChangeCamp = (account: Account, now: number): boolean => account.campChanged < dayOf(now)

/** How a player looks to the one who asks. */
async function profile({ server, account: asking, now }: Call, memberid: string): Promise<Required<Profile>> {
  const { boards, accounts } = server
  const account = memberid === asking.memberid ? asking : await accounts.look(memberid)
  const person = account ? personOf(account) : madeUp(now).find((one) => one.memberid === memberid)
  require(person)
  const { nickname, avatar, flagcode, campid, level, exppercent, credit } = person
  const best = account
    ? Object.values(account.best).map(({ ever }) => ever!)
    : OTHERS.filter((one) => one.memberid === memberid).map(({ ever }) => ever)
  const rankOn = async (board: Board) =>
    account
      ? (await boards.seenBy(account, board)).rank
      : (await boards.list(board)).findIndex((one) => one.memberid === memberid) + 1 || -1
  return {
    nickname,
    avatar,
    campid,
    level,
    exppercent,
    rank: await rankOn(richest),
    credit,
    higtestsiderank: campid < 0 ? -1 : await rankOn(ladder(weekOf(now), campid)),
    biggestmultiplier: Math.max(0, ...best.map(({ multiplier }) => multiplier)),
    biggestwins: Math.max(0, ...best.map(({ win }) => win)),
    todaycanchoose: account === asking && mayChangeCamp(asking, now),
    totaltopmultiplier: await leads(boards, memberid, 'multiplier'),
    totaltopwin: await leads(boards, memberid, 'win'),
    isbindfb: Boolean(account?.social),
    iscompletedtutorial: account?.story ?? true,
    buylevelbonus: levelBonusPercent(level),
    isfinishstory: account?.story ?? true,
    flagcode,
    isself: account === asking,
    memberid,
    viewed: await boards.views(memberid),
    expboostcountdownseconds: until(account?.boostUntil ?? 0, now),
  }
}

export const players = {
  [COMMAND.GETProfile]: async (call) => {
    const { account, accounts, server, data } = call
    const memberid = data.memberid === undefined ? account.memberid : text(call, 'memberid')
    if (memberid === account.memberid) server.settle(account)
    const seen = await profile(call, memberid)
    if (!seen.isself) accounts.book.add(account, viewsOf(memberid), 1)
    return seen
  },
  [COMMAND.UpdateProfile]: (call) => {
    const { account, accounts, data } = call
    if (data.isfinishstory === true) account.story = true
    else {
      const nickname = nameFrom(text(call, 'nickname', 20))
      require(nickname)
      account.nickname = nickname
    }
    accounts.keep(account)
    return {}
  },
  [COMMAND.GETCamp]: async ({ account, server }) => {
    const clans = await server.boards.clans()
    return {
      camp_info: occupied(clans).map((occupiedpercent, campid) => ({
        occupiedpercent,
        todaytotalbet: clans[campid]!.betToday,
        awardorcost: campCost(account),
      })),
    }
  },
  [COMMAND.UpdateCamp]: (call) => {
    const { account, accounts, now } = call
    const campid = int(call, 'campid')
    require((campid === 0 || campid === 1) && campid !== account.campid && mayChangeCamp(account, now))
    const coins = campCost(account)
    require(account.credit + coins >= 0, LobbyStatus.BalanceError)
    account.campid = campid
    account.campChanged = dayOf(now)
    accounts.credit(account, coins, 'clan')
    return { campid, credit: account.credit }
  },
  [COMMAND.GetOccupation]: async ({ account, server, now }) => {
    const clans = await server.boards.clans()
    const { campid } = account
    return {
      occupiedpercent: occupied(clans).join(),
      countdown: warEnds(now),
      pool: poolOf(clans),
      campid,
      selfreward: campid < 0 ? 0 : spoils(clans, campid),
      enemyreward: campid < 0 ? 0 : spoils(clans, 1 - campid),
      spinsleft: spinsToGo(account),
    }
  },
} satisfies Partial<Handlers>
