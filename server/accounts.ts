import { randomName } from '../src/platform/random_name'
import type { Random } from '../src/slotgame/math/game_rules'
import { type Account, completed, type Feedback, FIRST, newAccount } from './account'
import { Book, fromRecords } from './book'
import type { Player } from './game/wallet'
import { MemoryStore } from './store/memory'
import { isKey, type Kept, type Store } from './store/store'

/** All players of the games are accounts. */
export const accountOf = (player: Player): Account => player as Account

export interface AccountOptions {
  store?: Store
  /** Decides about coins. */
  random: Random
  /** Seconds since 1970. */
  now?: () => number
  /** Random letters and digits that nobody can guess. */
  token?: () => string
}

/** How many numbers a server takes at a time. */
const HUNDRED = 100
const START = 100_000
/** Players without a connection whose accounts stay in memory. One that has played all games takes 160 KB. */
const ROOM = 500

/** The players of this server, and the one wallet that lobby and games share. */
export class Accounts {
  /** Coins came from the lobby: a running game wants to know. */
  onCredited?: (account: Account, coins: number) => void
  /** A player did something in a game that lasts: levels, quests, boards. */
  onFinished?: (account: Account, gameid: string, bet: number, win: number) => void

  /** A jackpot that the player has won arrives. */
  onJackpot?: (account: Account, pool: number, coins: number) => void
  /** The player went on somewhere else. */
  onElsewhere?: (account: Account) => void
  /** Whether a player has a connection. */
  isHere?: (account: Account) => boolean

  readonly now: () => number
  readonly random: Random
  readonly book: Book
  private readonly members = new Map<string, Account>()
  /** Those whose players have no connection, the first to leave first. */
  private readonly idle = new Set<Account>()
  private readonly token: () => string
  private readonly collecting = new WeakMap<Account, Promise<void>>()
  /** Numbers of members to come. */
  private numbers: number[] = []
  private taking?: Promise<void>

  constructor({
    store = new MemoryStore(),
    random,
    now = () => store.now?.() ?? Date.now() / 1000,
    token,
  }: AccountOptions) {
    this.book = new Book(store, now)
    this.book.onElsewhere = (account) => this.letGo(account)
    this.random = random
    this.now = now
    this.token = token ?? randomName
  }

  /** Those who are in memory. */
  get all(): readonly Account[] {
    return [...this.members.values()]
  }

  byToken(token: string): Account | undefined {
    const account = this.members.get(memberOf(token))
    return account?.logintoken === token ? account : undefined
  }
  byMember(memberid: string): Account | undefined {
    return this.members.get(memberid)
  }

  /**
   * Reads an account anew, unless it is in memory as it is stored. When it changes elsewhere meanwhile, nothing more of it
   * can be stored here, and it is let go.
   */
  async open(memberid: string): Promise<Account | undefined> {
    const { book } = this
    const before = this.members.get(memberid)
    const version = before && book.versionOf(before)
    const records = await book.list(`player/${memberid}/`)
    const [own] = records
    if (!own) return undefined
    const known = this.members.get(memberid)
    // Who came meanwhile was just read, and what this server has written itself isn't newer than what it has in memory.
    if (known && (known !== before || version === own.version || book.isOwn(own.version))) {
      this.seatChanged(known)
      return known
    }
    if (known) this.letGo(known)
    // Up to version 1.5 accounts held what their players wrote.
    const { feedback = [], ...account }: Account & { feedback?: Feedback[] } = this.whole(records)!
    this.hold(account, own.version)
    for (const one of feedback) this.keepFeedback(account, one)
    return account
  }

  /** The account is somebody else's now. */
  letGo(account: Account): void {
    this.forget(account)
    this.onElsewhere?.(account)
  }

  /** Takes in what others have put into the player's post. */
  collect(account: Account): Promise<void> {
    const before = this.collecting.get(account) ?? Promise.resolve()
    // What couldn't be read then is read now.
    const collected = before
      .catch(() => {})
      .then(async () => {
        for (const { key, text } of await this.book.list(`post/${account.memberid}/`)) {
          const { pool, coins } = JSON.parse(text)
          this.book.keep(account, { put: { key } })
          this.onJackpot?.(account, pool, coins)
        }
      })
    this.collecting.set(account, collected)
    return collected
  }

  /** The player to whom a ticket belongs, wherever they play, with one of their games. */
  async byTicket(ticket: string, gameid: string): Promise<Account | undefined> {
    const own = `player/${memberOf(ticket)}/`
    if (!isKey(own + gameid)) return undefined
    const records = await this.book.read([own, own + gameid])
    const account = this.whole(records.filter((record) => record !== undefined))
    return account?.ticket === ticket ? account : undefined
  }

  /** An account to look at, wherever its player is. */
  async look(memberid: string): Promise<Account | undefined> {
    if (!/^\d+$/.test(memberid)) return undefined
    return this.whole(await this.book.list(`player/${memberid}/`))
  }

  /** Accounts without their games, to look at. */
  async lookAt(memberids: readonly string[]): Promise<(Account | undefined)[]> {
    if (!memberids.length) return []
    const records = await this.book.read(memberids.map((memberid) => `player/${memberid}/`))
    return records.map((record) => this.whole(record ? [record] : []))
  }

  /** From now on the account is in memory; without a version it is new. */
  private hold(account: Account, version?: string): void {
    this.book.hold(account, version)
    this.members.set(account.memberid, account)
    this.seatChanged(account)
  }

  private forget(account: Account): void {
    this.book.release(account)
    this.idle.delete(account)
    if (this.members.get(account.memberid) === account) this.members.delete(account.memberid)
  }

  /** A player may have come, or left. The first to leave make room. */
  seatChanged(account: Account): void {
    const { idle, book } = this
    idle.delete(account)
    if (this.members.get(account.memberid) !== account || this.isHere?.(account)) return
    idle.add(account)
    // Two go for one that comes, since those stay whose coins aren't stored yet.
    for (let tries = 2; tries > 0 && idle.size > ROOM; tries--) {
      const [first] = idle as Iterable<Account> as [Account]
      idle.delete(first)
      if (book.isBusy(first)) idle.add(first)
      else this.forget(first)
    }
  }

  /** Accounts of an older version lack what came later. */
  private whole(records: readonly Kept[]): Account | undefined {
    if (!records.length) return undefined
    const known = fromRecords(records)
    return completed(newAccount(known.memberid, known.device, this.now()), known)
  }

  /** A number that no member has or had. */
  async number(): Promise<string> {
    while (!this.numbers.length) {
      this.taking ??= this.takeNumbers().finally(() => {
        this.taking = undefined
      })
      await this.taking
    }
    return String(this.numbers.shift())
  }

  private async takeNumbers(): Promise<void> {
    const [kept] = await this.book.read(['numbers'])
    const first = Number(kept?.text ?? FIRST)
    const taken = { key: 'numbers', text: String(first + HUNDRED), was: kept?.version ?? '' }
    if (await this.book.commit([taken])) this.numbers = Array.from({ length: HUNDRED }, (_, i) => first + i)
  }

  /** A new player, who is found again by the record with this key. `was` is its version if it belonged to one who is gone. */
  create(memberid: string, device: string, key: string, was = ''): Account {
    const account = newAccount(memberid, device, this.now())
    this.hold(account)
    this.book.keep(account, { put: { key, text: memberid, was } })
    this.book.move(account, START, 'welcome')
    return account
  }

  /** A new login ends the one before. */
  login(account: Account): string {
    account.logintoken = `${account.memberid}.${this.token()}`
    account.ticket = `${account.memberid}.${this.token()}`
    this.keep(account)
    return account.logintoken
  }

  /** Adds coins that came from the lobby; a running game hears of them. */
  credit(account: Account, coins: number, reason: string): void {
    this.book.move(account, coins, reason)
    this.onCredited?.(account, coins)
  }

  /** The last twenty of each player lie by themselves: an account is stored again with every round. */
  keepFeedback(account: Account, feedback: Feedback): void {
    const key = `feedback/${account.memberid}/${account.written++ % 20}`
    this.book.keep(account, { put: { key, text: JSON.stringify(feedback) } })
  }

  /** An account was changed, perhaps in a game. */
  keep(account: Account, gameid?: string): void {
    this.book.keep(account, { gameid })
  }
}

/** Tokens begin with their player. */
const memberOf = (token: string): string => token.slice(0, Math.max(0, token.indexOf('.')))
