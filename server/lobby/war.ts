import { type Accounts, weekOf } from '../accounts'
import { LETTER, sendLetter } from './letters'
import { everyone, type Person } from './people'

const WEEK = 604_800
/** Spins in a week that make a fighter. */
const FIGHT = 100

/** The two clans' war runs from Monday to Sunday. */
export const warEnds = (now: number): number => Math.ceil((weekOf(now) + 1) * WEEK - 3 * 86_400 - now)

const ground = (people: readonly Person[], campid: number): number =>
  people.reduce((sum, one) => sum + (one.campid === campid ? one.contribution : 0), 0)

/** What each clan holds of the map in percent, blue first. */
export function occupied(people: readonly Person[]): [blue: number, red: number] {
  const [blue, red] = [ground(people, 0), ground(people, 1)]
  const percent = Math.round((100 * (blue + 1)) / (blue + red + 2))
  return [percent, 100 - percent]
}

export const poolOf = (people: readonly Person[]): number => Math.floor((ground(people, 0) + ground(people, 1)) / 10)

export const spinsToGo = ({ spins }: { spins: number }): number => Math.max(0, FIGHT - spins)

/** What each fighter of a clan gets: the clan with more ground shares four fifths of the pool. */
export function spoils(people: readonly Person[], campid: number): number {
  const fighters = people.filter((one) => one.campid === campid && !spinsToGo(one)).length
  const share = ground(people, campid) >= ground(people, 1 - campid) ? 0.8 : 0.2
  return Math.floor((poolOf(people) * share) / Math.max(1, fighters))
}

/** A clan's players, who won the most ground first, and what the week brings them. */
export const ladder = (people: readonly Person[], campid: number): (Person & { weekreward: number })[] =>
  people
    .filter((one) => one.campid === campid)
    .sort((a, b) => b.contribution - a.contribution)
    .map((one, i) => ({ ...one, weekreward: one.contribution > 0 ? Math.max(0, 50_000 - i * 5_000) : 0 }))

/** When a week is over, its rewards go out by letter, and everybody begins anew. */
export function turnWeek(accounts: Accounts, now: number): void {
  const week = weekOf(now)
  const old = accounts.all.filter((account) => account.week !== week)
  if (!old.length) return
  // The last moment of the week in which they fought.
  const people = everyone(accounts, (old[0]!.week + 1) * WEEK - 3 * 86_400 - 1)
  const ladders = [ladder(people, 0), ladder(people, 1)]
  for (const account of old) {
    const { campid, memberid } = account
    const place = ladders[campid]?.findIndex((one) => one.memberid === memberid) ?? -1
    const award = ladders[campid]?.[place]?.weekreward
    if (award)
      sendLetter(
        account,
        {
          inboxtitle: 'The clan ladder',
          inboxcontent: `You were number ${place + 1} of your clan last week.\\nWell done!`,
          award,
          mailtype: LETTER.ladder,
        },
        now,
      )
    if (campid >= 0 && !spinsToGo(account))
      sendLetter(
        account,
        {
          inboxtitle: 'The clan war',
          inboxcontent: 'The week is over, and the clans share the pool.\\nThis part is yours.',
          award: spoils(people, campid),
          mailtype: LETTER.war,
        },
        now,
      )
    Object.assign(account, { week, contribution: 0, spins: 0, totalBet: 0 })
    accounts.keep(account)
  }
}
