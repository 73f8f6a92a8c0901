import type { Port } from '../../src/platform/port'
import { type Account, type Accounts, dayOf } from '../accounts'
import { type Call, type Handler, int, Refused, require, STATUS } from './call'
import { gameList, games, keepBest } from './games'
import { levelBonus, levelOf, maxBet } from './levels'
import { BIND_AWARD, logIn, loginReply } from './login'
import { players } from './players'
import { rewards } from './rewards'
import { SETTINGS_TEXTS } from './settings_texts'
import { shop } from './shop'
import { questsOf, redDots, social } from './social'
import { LobbyTestMode } from './test_mode'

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

/** Every call but the first two, which come before the login. */
const HANDLERS: Record<number, Handler> = {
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
  1000036: (call) => {
    int(call, 'sign')
    return {}
  },
}

const GET_SERVER = 1_000_000
const LOGIN = 1_000_001
const GET_AWARD = 1_000_003

/** A connection and who speaks through it. */
interface Client {
  port: Port
  account?: Account
  /** The host through which the player came. */
  host: string
}

/** Answers the lobby: accounts, rewards, boards, and news that it tells unasked. */
export class LobbyServer {
  readonly test = new LobbyTestMode()
  readonly openGames: ReadonlySet<string>
  private readonly clients = new Set<Client>()

  constructor(
    readonly accounts: Accounts,
    readonly options: LobbyOptions,
  ) {
    this.openGames = new Set(options.games)
    accounts.onFinished = (account, gameid, bet, win) => this.finished(account, gameid, bet, win)
  }

  /** Serves a connection until it closes. */
  accept(port: Port, host = ''): void {
    const client: Client = { port, host }
    this.clients.add(client)
    port.onmessage = (frame) => this.receive(client, frame)
    port.onclose = () => this.clients.delete(client)
  }

  settle(account: Account): void {
    this.options.settle?.(account)
  }

  disconnect(account?: Account): void {
    for (const client of [...this.clients])
      if (!account || client.account === account) {
        this.clients.delete(client)
        client.port.close()
      }
  }

  private receive(client: Client, frame: string | Uint8Array): void {
    if (frame === 'x') {
      if (!this.test.silent) client.port.send('y')
      return
    }
    const message = parse(frame)
    if (!message) {
      this.clients.delete(client)
      return client.port.close()
    }
    const { commandid, data } = message
    let reply: { statuscode: number; data: object }
    try {
      reply = { statuscode: STATUS.done, data: this.answer(client, commandid, data) }
    } catch (error) {
      if (!(error instanceof Refused)) console.error(`command ${commandid}:`, error)
      reply = { statuscode: error instanceof Refused ? error.status : STATUS.failed, data: {} }
    }
    const send = (one: typeof reply) => client.port.send(JSON.stringify({ commandid: commandid + 1_000_000, ...one }))
    this.test.deliver(commandid, reply, send, () => this.disconnect(client.account))
    if (commandid === LOGIN && reply.statuscode === STATUS.done) this.tellProgress(client.account!)
  }

  private answer(client: Client, commandid: number, data: Record<string, unknown>): object {
    const { accounts, options } = this
    const now = accounts.now()
    if (commandid === GET_SERVER) {
      const version = options.appVersion ?? '1.4.0'
      return {
        serverstate: this.test.maintenance ? 1 : 0,
        androidver: this.test.appVersion ?? version,
        iosver: this.test.appVersion ?? version,
        message_title: 'New version',
        message_detail: 'There is a newer version of the game in the store.',
        androidurl: 'https://example.com/store/android',
        iosurl: 'https://example.com/store/ios',
        needask: false,
        rerobject: { [version]: { rer: '1.0.0', rersize: 0 } },
      }
    }
    if (commandid === GET_AWARD) return { award: BIND_AWARD }
    if (commandid === LOGIN) {
      require(!this.test.refuseLogin, STATUS.refused)
      const greeting = logIn(accounts, data, options.pretend === true)
      const { account } = greeting
      // The newest login counts: whoever held the account before is shown out.
      for (const other of [...this.clients])
        if (other !== client && other.account === account) {
          this.clients.delete(other)
          other.port.close()
        }
      client.account = account
      return loginReply({ server: this, accounts, account, data, now }, greeting, client.host)
    }
    const { account } = client
    const handler = HANDLERS[commandid]
    require(account && accounts.all.includes(account), STATUS.refused)
    require(handler)
    return handler({ server: this, accounts, account, data, now })
  }

  // News

  push(account: Account | undefined, commandid: number, data: object): void {
    const text = JSON.stringify({ commandid, data })
    for (const client of this.clients)
      if (client.account && (!account || client.account === account)) client.port.send(text)
  }

  /** A round ended in a game: it counts for the level, quests, the clan and the boards. */
  private finished(account: Account, gameid: string, bet: number, win: number): void {
    const now = this.accounts.now()
    const before = levelOf(account).level
    const quests = questsOf(account, now)
    account.experience += account.boostUntil > now ? bet * 2 : bet
    account.spins++
    account.totalBet += bet
    account.contribution += Math.ceil(bet / 10)
    account.piggy += Math.ceil(bet / 20)
    quests.spins++
    quests.won += win
    quests.bet += bet
    const known = account.best[gameid]?.win ?? 0
    keepBest(account, gameid, bet, win, dayOf(now))
    const { level } = levelOf(account)
    if (level > before) {
      const bonus = levelBonus(level)
      this.accounts.credit(account, bonus)
      this.tellProgress(account, { levelup: 1, level, levelupbonus: bonus, levelupaftercredit: account.credit })
    } else this.tellProgress(account)
    this.accounts.save()
    if (win >= 50 * bet)
      this.push(undefined, 3_000_006, {
        bigprize: [{ gameid, type: 1, amount: win, ...who(account) }],
      })
    if (win > known && win >= 10 * bet)
      this.push(undefined, 3_000_003, { gamelist: gameList(this.accounts, this.openGames) })
  }

  tellProgress(account: Account, more: object = {}): void {
    const now = this.accounts.now()
    const { level, percent, left } = levelOf(account)
    const boost = Math.max(0, Math.floor(account.boostUntil - now))
    this.push(account, 3_000_002, {
      exppercent: percent,
      exptonextlevel: left,
      maxbet: maxBet(level),
      expboostdays: Math.floor(boost / 86_400),
      expboosthours: Math.floor(boost / 3_600) % 24,
      expboostseconds: boost,
      contribution: account.contribution,
      clientdata: {
        reddot: redDots({ account, now }),
        piggycountdown: Math.max(0, Math.ceil(account.due.piggy - now)),
      },
      ...more,
    })
  }
}

const who = ({ memberid, campid, nickname, avatar }: Account) => ({ memberid, campid, nickname, avatar })

function parse(frame: string | Uint8Array): { commandid: number; data: Record<string, unknown> } | undefined {
  if (typeof frame !== 'string' || frame.length > 20_000) return undefined
  try {
    const { commandid, data } = JSON.parse(frame) as { commandid: unknown; data: unknown }
    if (typeof commandid !== 'number' || !Number.isInteger(commandid)) return undefined
    return { commandid, data: typeof data === 'object' && data !== null ? (data as Record<string, unknown>) : {} }
  } catch {
    return undefined
  }
}

export type { Call }
