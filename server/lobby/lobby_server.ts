import { COMMAND, LobbyStatus, PUSH } from '../../src/model/g_variable'
import type { Pushes, ServerState } from '../../src/model/protocol'
import { APP_VERSION } from '../../src/platform/platform'
import { ELSEWHERE, type Port } from '../../src/platform/port'
import type { Account } from '../account'
import type { Accounts } from '../accounts'
import { dateOf } from '../dates'
import { inTurns } from '../in_turns'
import { KINDS } from '../marks'
import { Boards } from './boards'
import { type Call, type Handlers, int, Refused, require } from './call'
import { gameList, games } from './games'
import { Gate } from './gate'
import { levelBonus, levelOf } from './levels'
import { BIND_AWARD, chapterOf, loginReply, recognize } from './login'
import { Newcomers } from './newcomers'
import { announcement, News } from './news'
import { feedPiggy } from './piggy'
import { players } from './players'
import { keepRound } from './records'
import type { Release } from './release'
import { rewards } from './rewards'
import { SETTINGS_TEXTS } from './settings_texts'
import { shop } from './shop'
import { questsOf, social } from './social'
import { LobbyTestMode, type LobbyWishes, putInto } from './test_mode'
import { rewardWeeks, turnWeek } from './war'

export interface LobbyOptions {
  /** Games that can be played. */
  games: readonly string[]
  /** The pretended store and accounts of the phone stand-in count. Only for servers that nobody else can reach. */
  pretend?: boolean
  /** Calls that only tests make are answered. */
  testing?: boolean
  /** Books what a player has left open in a game. */
  settle?: (account: Account) => void
}

const PURCHASES: readonly number[] = [COMMAND.IAP, COMMAND.IAPforTest]
/** What these bring or take away shows on the panels at once: red marks, time of double experience. */
const SEEN_ON_PANELS: readonly number[] = [
  COMMAND.Login,
  ...PURCHASES,
  COMMAND.WatchAD,
  COMMAND.DailyQuest,
  COMMAND.Mail,
]

/** Every call that needs a login. */
const HANDLERS: Omit<
  Handlers,
  typeof COMMAND.GETServer | typeof COMMAND.Login | typeof COMMAND.GETAward | typeof COMMAND.DownloadSign
> = {
  ...players,
  ...games,
  ...rewards,
  ...shop,
  ...social,
  [COMMAND.GETSettingsInfo]: (call) => {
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
  /** The network from which the player comes. */
  network: string
  /** Hears whether a player has logged in here, or is here no more. */
  onSeat?: (taken: boolean) => void
  /** The group of announcements that was told last. */
  groupid?: number
}

/**
 * Letters of a call; of a player's, which may bring the record of a store, more. Who sends such a long one isn't heard
 * until it was answered.
 */
const LONG = 20_000
const LONGEST = 250_000

/** Bytes that a letter may take. */
const LETTER = 2

/** Calls that may wait for their turn; with more of them a connection isn't listened to. */
const WAITING = 20

/**
 * Logins at once. After a restart everybody comes at the same moment: more of them than may be in memory without a
 * connection would drive each other out again.
 */
const LOGINS = 100

/** Seconds for which a connection isn't heard whose login was refused, so that nobody tries without a pause. */
const REST = 1

/** Answers the lobby: accounts, rewards, boards, and news that it tells unasked. */
export class LobbyServer {
  readonly test = new LobbyTestMode()
  readonly openGames: ReadonlySet<string>
  readonly boards: Boards
  /** The newest files that players can fetch; nothing without a build. */
  release?: Release
  private readonly clients = new Set<Client>()
  /** Through which connection each player speaks who has logged in. */
  private readonly places = new Map<Account, Client>()
  private readonly newcomers: Newcomers
  private readonly entrance = new Gate(LOGINS)
  private readonly news: News

  constructor(
    readonly accounts: Accounts,
    readonly options: LobbyOptions,
  ) {
    this.openGames = new Set(options.games)
    this.boards = new Boards(accounts)
    this.news = new News(this)
    this.newcomers = new Newcomers(accounts.now)
    accounts.onFinished = (account, gameid, bet, win) => this.finished(account, gameid, bet, win)
  }

  /** Serves a connection until it closes. */
  accept(port: Port, host = '', network = '', onSeat?: (taken: boolean) => void): void {
    const booked = this.accounts.book.port(port)
    const client: Client = { port: booked, direct: port, host, network, onSeat, calls: [], busy: false }
    this.clients.add(client)
    client.port.onmessage = (frame) => this.receive(client, frame)
    client.port.onclose = () => this.forget(client)
  }

  settle(account: Account): void {
    this.options.settle?.(account)
  }

  /** Whether a player has a connection. */
  serves(account: Account): boolean {
    return this.places.has(account)
  }

  disconnect(account?: Account, reason?: string): void {
    const leaving = account ? [this.places.get(account)] : [...this.clients]
    for (const client of leaving) if (client) this.drop(client, reason)
  }

  private drop(client: Client, reason?: string): void {
    this.forget(client)
    client.port.close(reason)
  }

  private forget(client: Client): void {
    this.clients.delete(client)
    client.calls = []
    this.seat(client)
  }

  /** From now on a player speaks through this connection, or nobody does. */
  private seat(client: Client, account?: Account): void {
    const { account: before } = client
    if (before) this.places.delete(before)
    client.account = account
    if (account) this.places.set(account, client)
    for (const one of [before, account]) if (one) this.accounts.seatChanged(one)
    client.onSeat?.(account !== undefined)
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
      this.news.tellMap()
      return this.announce(client)
    }
    if (typeof frame !== 'string' || frame.length > (client.account ? LONGEST : LONG)) return this.drop(client)
    client.calls.push(frame)
    client.direct.hold?.(frame.length * LETTER)
    if (client.calls.length > WAITING || frame.length > LONG) client.direct.pause?.()
    if (!client.busy) void this.work(client)
  }

  /** Answers the calls of a connection one after the other. */
  private async work(client: Client): Promise<void> {
    client.busy = true
    for (let call = client.calls.shift(); call !== undefined && this.clients.has(client); call = client.calls.shift()) {
      if (client.calls.length === WAITING / 2) client.direct.resume?.()
      await this.take(client, call)
      client.direct.hold?.(-call.length * LETTER)
      if (call.length > LONG && client.calls.length <= WAITING / 2) client.direct.resume?.()
    }
    client.busy = false
  }

  private async take(client: Client, frame: string): Promise<void> {
    const message = parse(frame)
    if (!message) return this.drop(client)
    const { commandid, data } = message
    let reply: { statuscode: number; data: object }
    // While nothing can be stored nothing is changed, and nobody waits for an answer.
    const { failing } = this.accounts.book
    try {
      require(!failing || commandid === COMMAND.GETServer, LobbyStatus.TimeOut)
      const refusal = this.test.refusal(commandid)
      if (refusal !== undefined) throw new Refused(refusal)
      reply = { statuscode: LobbyStatus.Success, data: await this.answer(client, commandid, data) }
    } catch (error) {
      if (!(error instanceof Refused)) console.error(`command ${commandid}:`, error)
      // After a fault nobody knows what has become of the call: it counts as unanswered, and receipts are kept.
      const statuscode = error instanceof Refused ? error.status : LobbyStatus.TimeOut
      reply = { statuscode, data: PURCHASES.includes(commandid) ? { result: statuscode } : {} }
    }
    const port = failing ? client.direct : client.port
    const send = (one: typeof reply) => port.send(JSON.stringify({ commandid: commandid + 1_000_000, ...one }))
    this.test.deliver(commandid, reply, send, () => this.drop(client))
    if (commandid === COMMAND.Login && reply.statuscode) await new Promise<void>((go) => this.test.later(REST, go))
    // The connection may have closed over the answer.
    if (client.account && SEEN_ON_PANELS.includes(commandid) && reply.statuscode === LobbyStatus.Success)
      this.news.tellProgress(client.account)
  }

  private serverState(): ServerState {
    const { test, release } = this
    return {
      serverstate: test.maintenance || this.accounts.book.failing ? 1 : 0,
      androidver: test.appVersion ?? APP_VERSION,
      iosver: test.appVersion ?? APP_VERSION,
      message_title: 'New version',
      message_detail: 'There is a newer version of the game in the store.',
      androidurl: 'https://example.com/store/android',
      iosurl: 'https://example.com/store/ios',
      needask: test.needask,
      rerobject: {
        [APP_VERSION]: { rer: test.lobbyVersion ?? release?.version ?? '1.0.0', rersize: release?.megabytes ?? 0 },
      },
    }
  }

  private async answer(client: Client, commandid: number, data: Record<string, unknown>): Promise<object> {
    const { accounts } = this
    const now = accounts.now()
    const read: Call['read'] = async (...keys) => {
      const records = await accounts.book.read(keys)
      require(this.clients.has(client))
      return records
    }
    if (commandid === COMMAND.GETServer) return this.serverState()
    if (commandid === COMMAND.GETAward) return { award: BIND_AWARD }
    if (commandid === COMMAND.DownloadSign) {
      int({ data }, 'sign')
      return {}
    }
    if (commandid === COMMAND.Login)
      for (;;) {
        // Each try waits for its turn: an account that changes elsewhere without a pause lets nobody in.
        const reply = await this.entrance.pass(client.network, () => this.logIn(client, data, read))
        if (reply) return reply
      }
    const { account } = client
    const handler = (HANDLERS as Partial<Record<number, (call: Call) => object | Promise<object>>>)[commandid]
    require(handler)
    require(account, LobbyStatus.NoLogin)
    await rewardWeeks(this.boards, account)
    require(this.clients.has(client))
    return handler({ server: this, accounts, account, data, now, read })
  }

  /** Answers nothing when another server was faster to change the account. */
  private async logIn(client: Client, data: Record<string, unknown>, read: Call['read']): Promise<object | undefined> {
    const { accounts, options } = this
    const now = accounts.now()
    require(this.clients.has(client))
    require(!this.test.refuseLogin, LobbyStatus.NoLogin)
    await this.news.readMap()
    const greet = await recognize(this.boards, data, options.pretend === true, () =>
      this.newcomers.admit(client.network),
    )
    const street = { clans: await this.boards.clans(), gamelist: await gameList(this, chapterOf(data)) }
    require(this.clients.has(client))
    const greeting = greet()
    const { account, fresh } = greeting
    if (fresh && this.test.arrive) putInto(this.test.arrive, account, now)
    // Who comes back after a loss doesn't disturb a player who went on in another place meanwhile.
    if (data.returning && account.place && account.place !== data.place) {
      this.drop(client, ELSEWHERE)
      throw new Refused()
    }
    // A part of a long text would hold the whole.
    account.place = typeof data.place === 'string' && data.place.length <= 64 ? data.place : ''
    // The newest login counts: whoever held the account before is shown out, but not this connection.
    this.seat(client)
    accounts.onElsewhere?.(account)
    const reply = this.welcome(client, account, () =>
      loginReply({ server: this, accounts, account, data, now, read }, greeting, street, client.host),
    )
    await accounts.book.safe()
    require(this.clients.has(client))
    if (accounts.byMember(account.memberid) !== account) return undefined
    if (account.logintoken !== reply.logintoken) {
      this.drop(client, ELSEWHERE)
      throw new Refused()
    }
    this.seat(client, account)
    return reply
  }

  /**
   * Books what was won when the connection was lost, or the server, and answers the login. The player hears news of it,
   * but holds the account only when the login is stored.
   */
  private welcome<T>(client: Client, account: Account, answer: () => T): T {
    this.seat(client, account)
    client.groupid = announcement(this.accounts.now()).groupid
    this.settle(account)
    const reply = answer()
    this.seat(client)
    return reply
  }

  // News

  /** Tells one player something unasked, or all. */
  push<Id extends keyof Pushes>(account: Account | undefined, commandid: Id, data: Pushes[Id]): void {
    const text = JSON.stringify({ commandid, data })
    if (account) this.places.get(account)?.port.send(text)
    else void inTurns(this.places.values(), ({ port }) => port.send(text))
  }

  /** A banner forgets its announcements after a while: whoever is there is told anew. */
  private announce(client: Client): void {
    const news = announcement(this.accounts.now())
    if (!client.account || client.groupid === news.groupid) return
    client.groupid = news.groupid
    this.push(client.account, PUSH.broadcast, { announcement: news })
  }

  /** A round ended in a game: it counts for the level, quests, the clan and the boards. */
  private finished(account: Account, gameid: string, bet: number, win: number): void {
    const { accounts } = this
    const now = accounts.now()
    turnWeek(account, now)
    const quests = questsOf(account, now)
    account.spins++
    account.totalBet += bet
    account.contribution += Math.ceil(bet / 10)
    feedPiggy(account, bet, now)
    quests.spins++
    quests.won += win
    quests.bet += bet
    const today = () => account.best[gameid]?.[dateOf(now)]
    const before = today()
    keepRound(account, gameid, bet, win, now)
    const better = KINDS.filter((kind) => today()![kind] > (before?.[kind] ?? 0))
    this.gain(account, account.boostUntil > now ? bet * 2 : bet)
    accounts.keep(account, gameid)
    this.news.tellMap()
    if (win >= 50 * bet) this.news.tellWin(account, gameid, win)
    if (better.length) this.news.tellPlaces(account, gameid, better)
  }

  /** Adds experience. A new level brings its bonus. */
  private gain(account: Account, experience: number): void {
    const before = levelOf(account).level
    account.experience += experience
    const { level } = levelOf(account)
    if (level === before) return this.news.tellProgress(account)
    let bonus = 0
    for (let reached = before + 1; reached <= level; reached++) bonus += levelBonus(reached)
    this.accounts.credit(account, bonus, 'level')
    this.news.tellProgress(account, {
      levelup: level - before,
      level,
      levelupbonus: bonus,
      levelupaftercredit: account.credit,
    })
  }
}

function parse(frame: string): { commandid: number; data: Record<string, unknown> } | undefined {
  try {
    const { commandid, data } = JSON.parse(frame) as { commandid: unknown; data: unknown }
    if (typeof commandid !== 'number' || !Number.isInteger(commandid)) return undefined
    return { commandid, data: typeof data === 'object' && data !== null ? (data as Record<string, unknown>) : {} }
  } catch {
    return undefined
  }
}
