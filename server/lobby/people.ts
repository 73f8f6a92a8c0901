import { type Account, type Accounts, dayOf, weekOf } from '../accounts'
import { levelOf } from './levels'
import { OTHERS } from './others'

/** A player as the others see them. */
export interface Person {
  memberid: string
  nickname: string
  avatar: string
  flagcode: string
  campid: number
  level: number
  exppercent: number
  credit: number
  /** For the clan, this week. */
  contribution: number
  spins: number
  totalBet: number
  betToday: number
}

const DAY = 86_400

/** Everybody on the street. What the made-up players do grows as day and week pass. */
export function everyone(accounts: Accounts, now: number): Person[] {
  const day = (now % DAY) / DAY
  const week = (now / DAY + 3) / 7 - weekOf(now)
  return [
    ...OTHERS.map((other) => ({
      ...other,
      contribution: Math.ceil(other.contribution * week),
      spins: Math.ceil(other.spins * week),
      totalBet: Math.ceil(other.contribution * week) * 10,
      betToday: Math.ceil((other.contribution * 10 * day) / 7),
    })),
    ...accounts.all.map((account) => personOf(account, now)),
  ]
}

function personOf(account: Account, now: number): Person {
  const { memberid, nickname, avatar, flagcode, campid, credit, contribution, spins, totalBet, quests } = account
  const { level, percent: exppercent } = levelOf(account)
  const betToday = quests.day === dayOf(now) ? quests.bet : 0
  return {
    memberid,
    nickname,
    avatar,
    flagcode,
    campid,
    level,
    exppercent,
    credit,
    contribution,
    spins,
    totalBet,
    betToday,
  }
}
