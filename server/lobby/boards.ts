import type { Account } from '../account'
import type { Accounts } from '../accounts'
import { dateOf, endOfWeek, weekOf } from '../dates'
import {
  bestsOf,
  betsOf,
  fightersOf,
  groundOf,
  type Kind,
  ladderOf,
  marksOf,
  placeOf,
  RICHEST,
  viewsOf,
} from '../marks'
import { Remembered } from '../remembered'
import { madeUp, type Person, personOf } from './people'
import { madeUpBests } from './records'
import { type Clans, spinsToGo } from './war'

/** Places of a list that are read, and how many of them are shown. */
const READ = 1_000
const SHOWN = 100

/** A place on a list. Who has it is read when it is shown. */
export interface Place {
  memberid: string
  value: number
  person?: Person
}

/** A place as players see it. */
export type Shown = Person & { rank: number; value: number }

/** What a list ranks. */
export interface Board {
  /** As marks name it. */
  name: string
  gameid?: string
  /** The made-up players on it. */
  others: (now: number) => Place[]
}

const place = (person: Person, value: number): Place => ({ memberid: person.memberid, value, person })

export const richest: Board = {
  name: RICHEST,
  others: (now) => madeUp(now).map((one) => place(one, one.credit)),
}

/** The players of a clan by the ground that they have won in a week. */
export const ladder = (week: number, campid: number): Board => ({
  name: ladderOf(week, campid),
  others: (now) =>
    madeUp(now)
      .filter((one) => one.campid === campid)
      .map((one) => place(one, one.contribution)),
})

/** The best results in a game on a day "yyyymmdd" or in a month "yyyymm". */
export const bests = (gameid: string, kind: Kind, date: string): Board => ({
  name: bestsOf(gameid, kind, date),
  gameid,
  others: (now) => {
    const values = madeUpBests(gameid, kind, date, now)
    return madeUp(now).map((one) => place(one, values.get(one.memberid) ?? 0))
  },
})

/** A week that is over. */
interface War {
  clans: Clans
  ladders: (readonly Place[])[]
}

/** The lists and sums of all players, as far as they were read from the store a moment ago. */
export class Boards {
  private readonly remembered: Remembered

  constructor(readonly accounts: Accounts) {
    this.remembered = new Remembered(accounts.now)
  }

  /** The best places of a list. */
  list(board: Board): Promise<readonly Place[]> {
    return this.remembered.get(board.name, () => this.read(board, this.accounts.now()))
  }

  /** A list with the place of one player as it is now; rank -1 for none. */
  async seenBy(account: Account, board: Board): Promise<{ places: Place[]; rank: number; value: number }> {
    const list = await this.list(board)
    const places = list.filter(({ memberid }) => memberid !== account.memberid)
    const value = marksOf(account, board.gameid ?? '')[board.name] ?? 0
    if (value <= 0) return { places, rank: -1, value }
    const worse = places.findIndex((one) => one.value < value)
    const rank = (worse < 0 ? places.length : worse) + 1
    places.splice(rank - 1, 0, place(personOf(account), value))
    return { places, rank: rank > READ ? -1 : rank, value }
  }

  private async read({ name, others }: Board, now: number): Promise<readonly Place[]> {
    const kept = await this.accounts.book.list(`${name}/`, { limit: READ })
    return [...kept.map(({ key }) => placeOf(key)), ...others(now).filter(({ value }) => value > 0)]
      .sort((a, b) => b.value - a.value)
      .slice(0, READ)
  }

  /** The first places, with their numbers and those who have them. */
  async show(places: readonly Place[], count = SHOWN): Promise<Shown[]> {
    const first = places.slice(0, count)
    const unknown = first.filter(({ person }) => !person)
    const accounts = await this.accounts.lookAt(unknown.map(({ memberid }) => memberid))
    for (const [i, account] of accounts.entries()) if (account) unknown[i]!.person = personOf(account)
    return first.flatMap(({ person, value }, i) => (person ? [{ ...person, rank: i + 1, value }] : []))
  }

  /** What the clans have done this week. */
  async clans(): Promise<Clans> {
    const now = this.accounts.now()
    await this.remembered.get('clans', () => this.accounts.book.readSums(sumsAt(now)))
    return this.clansAt(now)
  }

  /** How a week has ended. */
  war(week: number): Promise<War> {
    const end = endOfWeek(week) - 1
    return this.remembered.get(`war/${week}`, async () => {
      await this.accounts.book.readSums(sumsAt(end))
      const ladders = await Promise.all([0, 1].map((campid) => this.read(ladder(week, campid), end)))
      return { clans: this.clansAt(end), ladders }
    })
  }

  /** How often others have looked at a player. */
  async views(memberid: string): Promise<number> {
    const { book } = this.accounts
    await this.remembered.get(viewsOf(memberid), () => book.readSums([viewsOf(memberid)]))
    return book.sum(viewsOf(memberid))
  }

  private clansAt(now: number): Clans {
    const { book } = this.accounts
    const [week, date] = [weekOf(now), dateOf(now)]
    const clan = (campid: number) => {
      const others = madeUp(now).filter((one) => one.campid === campid)
      const sum = (value: (one: (typeof others)[0]) => number) => others.reduce((all, one) => all + value(one), 0)
      return {
        ground: sum(({ contribution }) => contribution) + book.sum(groundOf(week, campid)),
        fighters: sum((one) => Number(!spinsToGo(one))) + book.sum(fightersOf(week, campid)),
        betToday: sum(({ betToday }) => betToday) + book.sum(betsOf(date, campid)),
      }
    }
    return [clan(0), clan(1)]
  }
}

/** The sums that tell what the clans have done by then. */
const sumsAt = (now: number): string[] =>
  [0, 1].flatMap((campid) => [
    groundOf(weekOf(now), campid),
    fightersOf(weekOf(now), campid),
    betsOf(dateOf(now), campid),
  ])
