import { PUSH } from '../../src/model/g_variable'
import type { Announcement, ProgressPush } from '../../src/model/protocol'
import type { Account } from '../account'
import { dateOf } from '../dates'
import { KINDS, type Kind } from '../marks'
import { Remembered } from '../remembered'
import { bests } from './boards'
import { until } from './call'
import { gameList } from './games'
import { levelOf, maxBet } from './levels'
import type { LobbyServer } from './lobby_server'
import { piggyCountdown } from './piggy'
import { redDots } from './social'
import { occupied, warEnds } from './war'

/** Seconds after which the announcements are told anew; a banner shows them for a while and then rests. */
const EVERY = 60

const TEXTS = [
  'Welcome to the street!',
  'Free coins every half hour.',
  'Every spin wins ground for your clan.',
  'Every spin may win one of four jackpots.',
]

/** What the banner says now. A group with a greater number is news. */
export const announcement = (now: number): Announcement => ({ groupid: Math.floor(now / EVERY), data: TEXTS })

/** Places on a day's list that its player hears of. */
const NOTED = 10

/** Letters of a name for which a banner has room. */
const NAME = 14

function short(name: string): string {
  const letters = [...name]
  return letters.length > NAME ? `${letters.slice(0, NAME).join('')}..` : name
}

const who = ({ memberid, campid, nickname, avatar }: Account) => ({ memberid, campid, nickname, avatar })

/** What players are told of their own progress and of each other. */
export class News {
  /** What was told last of the map, and of the leaders in the games. */
  private map = ''
  private leaders = ''
  private readonly remembered: Remembered

  constructor(private readonly server: LobbyServer) {
    this.remembered = new Remembered(server.accounts.now)
  }

  tellProgress(account: Account, more: Partial<ProgressPush> = {}): void {
    const now = this.server.accounts.now()
    const { level, percent, left } = levelOf(account)
    const boost = until(account.boostUntil, now)
    this.server.push(account, PUSH.progress, {
      exppercent: percent,
      exptonextlevel: left,
      maxbet: maxBet(level),
      expboostdays: Math.floor(boost / 86_400),
      expboosthours: Math.floor(boost / 3_600) % 24,
      expboostseconds: boost,
      contribution: account.contribution,
      luckybuycountdown: until(account.due.luckyBuy, now),
      freecoinscountdown: until(account.due.freeCoins, now),
      clientdata: { reddot: redDots({ account, now }), piggycountdown: piggyCountdown(account, now) },
      ...more,
    })
  }

  /** Everybody hears of a great win. */
  tellWin(account: Account, gameid: string, win: number): void {
    this.server.push(undefined, PUSH.bigWin, { bigprize: [{ gameid, type: 1, amount: win, ...who(account) }] })
    this.server.push(undefined, PUSH.broadcast, {
      headline: [`${short(account.nickname)} has won ${win.toLocaleString('en-US')} coins!`],
    })
  }

  /** A player who was better than before today hears of a good place. */
  tellPlaces(account: Account, gameid: string, kinds: readonly Kind[]): void {
    const { accounts, boards } = this.server
    const read = async () => {
      const ranking = []
      for (const kind of kinds) {
        const { rank, value } = await boards.seenBy(account, bests(gameid, kind, dateOf(accounts.now())))
        if (rank > 0 && rank <= NOTED)
          ranking.push({ gameid, type: KINDS.indexOf(kind), amount: value, ...who(account), rank })
      }
      if (ranking.length) this.server.push(account, PUSH.personalRank, { ranking })
    }
    read().catch(log)
  }

  /** Looks now and then whether the clans' shares of the map or the leaders of the games have changed. */
  tellMap(): void {
    this.readMap().catch(log)
  }

  async readMap(): Promise<void> {
    if (!this.server.accounts.book.failing) await this.remembered.get('map', () => this.compareMap())
  }

  private async compareMap(): Promise<void> {
    const { server } = this
    const gamelist = await gameList(server)
    const occupiedpercent = occupied(await server.boards.clans()).join()
    const leaders = JSON.stringify(gamelist)
    if (leaders === this.leaders && occupiedpercent === this.map) return
    server.push(undefined, PUSH.gameRank, {
      occupiedpercent,
      clanrewardcountdown: warEnds(server.accounts.now()),
      gamelist: leaders === this.leaders ? undefined : gamelist,
    })
    this.map = occupiedpercent
    this.leaders = leaders
  }
}

/** News that can't be read are told the next time. */
const log = (error: unknown): void => console.error('news:', error)
