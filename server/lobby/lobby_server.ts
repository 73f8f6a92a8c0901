import type { ProgressPush, Pushes, ServerState } from '../../src/model/protocol'
import type { Port } from '../../src/platform/port'
import type { Account, Accounts } from '../accounts'
import { type Call, type Handlers, int, Refused, require, STATUS, until } from './call'
import { gameList, games } from './games'
import { levelBonus, levelOf, maxBet } from './levels'
import { BIND_AWARD, loginReply, recognize } from './login'
import { announcement } from './news'
import { everyone } from './people'
import { feedPiggy, piggyCountdown } from './piggy'
import { players } from './players'
import { type Kind, keepRound, standing } from './records'
import type { Release } from './release'
import { rewards } from './rewards'
import { SETTINGS_TEXTS } from './settings_texts'
import { shop } from './shop'
import { questsOf, redDots, social } from './social'
import { LobbyTestMode, type LobbyWishes, putInto } from './test_mode'
import { occupied, turnWeek, warEnds } from './war'

export interface LobbyOptions {
  /** Games that can be played. */
  games: readonly string[]
  /** The pretended store and accounts of the phone stand-in count. Only for servers that nobody else can reach. */
  pretend?: boolean
  /** Calls that only tests make are answered. */
  testing?: boolean
  /** Books what a player has left open in a game. */
  settle?: (account: Account) => void
  /** The newest application in the stores. */
  appVersion?: string
}

const GET_SERVER = 1_000_000
const LOGIN = 1_000_001
const GET_AWARD = 1_000_003
const DOWNLOAD_SIGN = 1_000_036
const PURCHASES = [1_000_020, 1_000_034]

/** Every call that needs a login. */
const HANDLERS: Omit<Handlers, typeof GET_SERVER | typeof LOGIN | typeof GET_AWARD | typeof DOWNLOAD_SIGN> = {
  ...players,
  ...games,
  ...rewards,
  ...shop,
  ...social,
  1000033: (call) => {
    const content = SETTINGS_TEXTS[int(call, 'type')]
    require(content)
    return { content }
  },
}

/** A connection and who speaks through it. */
interface Client {
  port: Port
  /** The same, for what may be said at once. */
  direct: Port
  /** Calls that wait for those before them. */
  calls: string[]
  busy: boolean
  account?: Account
  /** The host through which the player came. */
  host: string
  /** The group of announcements that was told last. */
  groupid?: number
}

/** What a record is about, in the order of the numbers that news give it. */
const KINDS: readonly Kind[] = ['multiplier', 'win']
/** Places on a day's list that its player hears of. */
const NOTED = 10

/** Answers the lobby: accounts, rewards, boards, and news that it tells unasked. */
export class LobbyServer {
  readonly test = new LobbyTestMode()
  readonly openGames: ReadonlySet<string>
  /** The newest files that players can fetch; nothing without a build. */
  release?: Release
  private readonly clients = new Set<Client>()
  /** How the map was shared when it was told last. */
  private map = ''

  constructor(
    readonly accounts: Accounts,
    readonly options: LobbyOptions,
  ) {
    this.openGames = new Set(options.games)
    accounts.onFinished = (account, gameid, bet, win) => this.finished(account, gameid, bet, win)
  }

  /** Serves a connection until it closes. */
  accept(port: Port, host = ''): void {
    const client: Client = { port: this.accounts.book.port(port), direct: port, host, calls: [], busy: false }
    this.clients.add(client)
    client.port.onmessage = (frame) => this.receive(client, frame)
    client.port.onclose = () => this.clients.delete(client)
  }

  settle(account: Account): void {
    this.options.settle?.(account)
  }

  disconnect(account?: Account): void {
    for (const client of [...this.clients]) if (!account || client.account === account) this.drop(client)
  }

  private drop(client: Client): void {
    this.clients.delete(client)
    client.port.close()
  }

  /** Does what a test asks for. */
  steer(wishes: LobbyWishes): void {
    const { players: state, levelUp, memberid } = wishes
    this.test.set(wishes)
    for (const account of this.accounts.all) {
      if (memberid && memberid !== account.memberid) continue
      if (state) putInto(state, account, this.accounts.now())
      if (levelUp) this.gain(account, levelOf(account).left)
      this.accounts.keep(account)
    }
  }

  private receive(client: Client, frame: string | Uint8Array): void {
    if (frame === 'x') {
      if (this.test.silent) return
      client.direct.send('y')
      return this.announce(client)
    }
    client.calls.push(String(frame))
    if (!client.busy) void this.work(client)
  }

  /** Answers the calls of a connection one after the other. */
  private async work(client: Client): Promise<void> {
    client.busy = true
    for (let call = client.calls.shift(); call !== undefined && this.clients.has(client); call = client.calls.shift())
      await this.take(client, call)
    client.busy = false
  }

  private async take(client: Client, frame: string): Promise<void> {
    const message = parse(frame)
    if (!message) return this.drop(client)
    const { commandid, data } = message
    let reply: { statuscode: number; data: object }
    try {
      turnWeek(this.accounts, this.accounts.now())
      const refusal = this.test.refusal(commandid)
      if (refusal !== undefined) throw new Refused(refusal)
      reply = { statuscode: STATUS.done, data: await this.answer(client, commandid, data) }
    } catch (error) {
      if (!(error instanceof Refused)) console.error(`command ${commandid}:`, error)
      const statuscode = error instanceof Refused ? error.status : STATUS.failed
      reply = { statuscode, data: PURCHASES.includes(commandid) ? { result: statuscode } : {} }
    }
    const send = (one: typeof reply) => client.port.send(JSON.stringify({ commandid: commandid + 1_000_000, ...one }))
    this.test.deliver(commandid, reply, send, () => this.drop(client))
    // Purchases may bring days of double experience.
    if ([LOGIN, ...PURCHASES].includes(commandid) && reply.statuscode === STATUS.done)
      this.tellProgress(client.account!)
  }

  private serverState(): ServerState {
    const { test, options, release } = this
    const version = options.appVersion ?? '1.4.0'
    return {
      serverstate: test.maintenance ? 1 : 0,
      androidver: test.appVersion ?? version,
      iosver: test.appVersion ?? version,
      message_title: 'New version',
      message_detail: 'There is a newer version of the game in the store.',
      androidurl: 'https://example.com/store/android',
      iosurl: 'https://example.com/store/ios',
      needask: test.needask,
      rerobject: {
        [version]: { rer: test.lobbyVersion ?? release?.version ?? '1.0.0', rersize: release?.megabytes ?? 0 },
      },
    }
  }

  private async answer(client: Client, commandid: number, data: Record<string, unknown>): Promise<object> {
    const { accounts, options } = this
    const now = accounts.now()
    const read: Call['read'] = async (...keys) => {
      const records = await accounts.book.read(keys)
      require(this.clients.has(client))
      return records
    }
    if (commandid === GET_SERVER) return this.serverState()
    if (commandid === GET_AWARD) return { award: BIND_AWARD }
    if (commandid === DOWNLOAD_SIGN) {
      int({ data }, 'sign')
      return {}
    }
    if (commandid === LOGIN) {
      require(!this.test.refuseLogin, STATUS.refused)
      const greet = await recognize(accounts, data, options.pretend === true)
      require(this.clients.has(client))
      const greeting = greet()
      const { account, fresh } = greeting
      if (fresh && this.test.arrive) putInto(this.test.arrive, account, now)
      // The newest login counts: whoever held the account before is shown out.
      for (const other of [...this.clients]) if (other !== client && other.account === account) this.drop(other)
      client.account = account
      client.groupid = announcement(now).groupid
      // What was won when the connection was lost, or the server, counts from here on.
      this.settle(account)
      return loginReply({ server: this, accounts, account, data, now, read }, greeting, client.host)
    }
    const { account } = client
    const handler = (HANDLERS as Partial<Record<number, (call: Call) => object | Promise<object>>>)[commandid]
    require(handler)
    require(account, STATUS.refused)
    return handler({ server: this, accounts, account, data, now, read })
  }

  // News

  private push<Id extends keyof Pushes>(account: Account | undefined, commandid: Id, data: Pushes[Id]): void {
    const text = JSON.stringify({ commandid, data })
    for (const client of this.clients)
      if (client.account && (!account || client.account === account)) client.port.send(text)
  }

  /** A banner forgets its announcements after a while: whoever is there is told anew. */
  private announce(client: Client): void {
    const news = announcement(this.accounts.now())
    if (!client.account || client.groupid === news.groupid) return
    client.groupid = news.groupid
    this.push(client.account, 3_000_001, { announcement: news })
  }

  /** A round ended in a game: it counts for the level, quests, the clan and the boards. */
  private finished(account: Account, gameid: string, bet: number, win: number): void {
    const { accounts } = this
    const now = accounts.now()
    turnWeek(accounts, now)
    const quests = questsOf(account, now)
    account.spins++
    account.totalBet += bet
    account.contribution += Math.ceil(bet / 10)
    feedPiggy(account, bet, now)
    quests.spins++
    quests.won += win
    quests.bet += bet
    const stand = () => KINDS.map((kind) => standing(accounts, account.memberid, gameid, kind))
    const before = stand()
    keepRound(account, gameid, bet, win, now)
    const ranking = stand().flatMap(({ rank, amount }, type) =>
      amount > before[type]!.amount && rank <= NOTED ? [{ gameid, type, amount, ...who(account), rank }] : [],
    )
    this.gain(account, account.boostUntil > now ? bet * 2 : bet)
    accounts.keep(account, gameid)
    this.tellMap(ranking.some(({ rank }) => rank === 1))
    if (win >= 50 * bet) {
      this.push(undefined, 3_000_006, { bigprize: [{ gameid, type: 1, amount: win, ...who(account) }] })
      this.push(undefined, 3_000_001, {
        headline: [`${account.nickname} has won ${win.toLocaleString('en-US')} coins!`],
      })
    }
    if (ranking.length) this.push(account, 3_000_007, { ranking })
  }

  /** Adds experience. A new level brings its bonus. */
  private gain(account: Account, experience: number): void {
    const before = levelOf(account).level
    account.experience += experience
    const { level } = levelOf(account)
    if (level === before) return this.tellProgress(account)
    let bonus = 0
    for (let reached = before + 1; reached <= level; reached++) bonus += levelBonus(reached)
    this.accounts.credit(account, bonus, 'level')
    this.tellProgress(account, {
      levelup: level - before,
      level,
      levelupbonus: bonus,
      levelupaftercredit: account.credit,
    })
  }

  private tellProgress(account: Account, more: Partial<ProgressPush> = {}): void {
    const now = this.accounts.now()
    const { level, percent, left } = levelOf(account)
    const boost = until(account.boostUntil, now)
    this.push(account, 3_000_002, {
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

  /** Tells everybody when the clans' shares of the map or the leaders of the games changed. */
  private tellMap(leaders: boolean): void {
    const now = this.accounts.now()
    const occupiedpercent = occupied(everyone(this.accounts, now)).join()
    if (!leaders && occupiedpercent === this.map) return
    this.map = occupiedpercent
    this.push(undefined, 3_000_003, {
      occupiedpercent,
      clanrewardcountdown: warEnds(now),
      gamelist: leaders ? gameList(this) : undefined,
    })
  }
}

const who = ({ memberid, campid, nickname, avatar }: Account) => ({ memberid, campid, nickname, avatar })

function parse(frame: string): { commandid: number; data: Record<string, unknown> } | undefined {
  if (frame.length > 20_000) return undefined
  try {
    const { commandid, data } = JSON.parse(frame) as { commandid: unknown; data: unknown }
    if (typeof commandid !== 'number' || !Number.isInteger(commandid)) return undefined
    return { commandid, data: typeof data === 'object' && data !== null ? (data as Record<string, unknown>) : {} }
  } catch {
    return undefined
  }
}
