import type { Account } from '../account'
import { endOfWeek, weekOf } from '../dates'
import { FIGHT } from '../marks'
import { WEEKS } from '../sweep'
import type { Boards } from './boards'
import { LETTER, sendLetter } from './letters'

/** What the players of a clan have done together. */
export interface Clan {
  /** Won this week. */
  ground: number
  fighters: number
  betToday: number
}

/** Blue first. */
export type Clans = readonly [Clan, Clan]

/** Seconds until the two clans' war ends. */
export const warEnds = (now: number): number => Math.ceil(endOfWeek(weekOf(now)) - now)

/** What each clan holds of the map in percent. */
export function occupied([blue, red]: Clans): [blue: number, red: number] {
  const percent = Math.round((100 * (blue.ground + 1)) / (blue.ground + red.ground + 2))
  return [percent, 100 - percent]
}

export const poolOf = ([blue, red]: Clans): number => Math.floor((blue.ground + red.ground) / 10)

export const spinsToGo = ({ spins }: { spins: number }): number => Math.max(0, FIGHT - spins)

/** What each fighter of a clan gets: the clan with more ground shares four fifths of the pool. */
export function spoils(clans: Clans, campid: number): number {
  const [own, enemy] = [clans[campid]!, clans[1 - campid]!]
  const share = own.ground >= enemy.ground ? 0.8 : 0.2
  return Math.floor((poolOf(clans) * share) / Math.max(1, own.fighters))
}

/** What a place on a clan's ladder brings when the week is over. */
export const ladderAward = (rank: number): number => (rank > 0 ? Math.max(0, 55_000 - rank * 5_000) : 0)

/** A new week begins at nothing; what the old one brings is owed. */
export function turnWeek(account: Account, now: number): void {
  const { week, campid, contribution, spins } = account
  if (week >= weekOf(now)) return
  if (campid >= 0 && spins > 0) account.owed.push({ week, campid, contribution, spins })
  Object.assign(account, { week: weekOf(now), contribution: 0, spins: 0, totalBet: 0 })
}

/** Writes the letters for weeks that are over. */
export async function rewardWeeks(boards: Boards, account: Account): Promise<void> {
  const { accounts } = boards
  const now = accounts.now()
  turnWeek(account, now)
  for (const owed of [...account.owed]) {
    // The letters of earlier weeks would have expired by now.
    const war = weekOf(now) - owed.week < WEEKS ? await boards.war(owed.week) : undefined
    if (!account.owed.includes(owed)) continue
    account.owed = account.owed.filter((one) => one !== owed)
    accounts.keep(account)
    if (!war) continue
    const { campid, week } = owed
    const send = (inboxtitle: string, inboxcontent: string, award: number, mailtype: number) =>
      sendLetter(account, { inboxtitle, inboxcontent, award, mailtype }, endOfWeek(week))
    const place = war.ladders[campid]!.findIndex(({ memberid }) => memberid === account.memberid) + 1
    const award = ladderAward(place)
    if (award)
      send('The clan ladder', `You were number ${place} of your clan last week.\\nWell done!`, award, LETTER.ladder)
    if (!spinsToGo(owed))
      send(
        'The clan war',
        'The week is over, and the clans share the pool.\\nThis part is yours.',
        spoils(war.clans, campid),
        LETTER.war,
      )
  }
}
