import type { Account } from '../account'
import { DAY, weekOf } from '../dates'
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
}

/** A name on one line and in its own direction; nothing when there is nothing to see of it. */
export function nameFrom(text: string): string {
  const name = text.replace(/\p{Bidi_Control}/gu, '').replace(/[\p{Cc}\s]+/gu, ' ')
  return /[^\p{C}\p{Z}\p{M}\p{Default_Ignorable_Code_Point}\u2800]/u.test(name) ? name.trim() : ''
}

export function personOf(account: Account): Person {
  const { memberid, nickname, avatar, flagcode, campid, credit, contribution, spins, totalBet } = account
  const { level, percent: exppercent } = levelOf(account)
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
  }
}

/** The made-up players, and what they have done by now: it grows as day and week pass. */
export function madeUp(now: number): (Person & { betToday: number })[] {
  const day = (now % DAY) / DAY
  const week = (now / DAY + 3) / 7 - weekOf(now)
  return OTHERS.map((other) => {
    const contribution = Math.ceil(other.contribution * week)
    return {
      ...other,
      contribution,
      spins: Math.ceil(other.spins * week),
      totalBet: contribution * 10,
      betToday: Math.ceil((other.contribution * 10 * day) / 7),
    }
  })
}
