import type { Port } from '../src/platform/port'
import { randomName } from '../src/platform/random_name'
import type { Account } from './account'
import { dateOf } from './dates'
import type { PlayedFor } from './game/wallet'
import { isSum, type Marks, marksOf, placeKey, runs } from './marks'
import type { Change, Kept, Put, Store } from './store/store'

/** Seconds after which something is tried again that couldn't be stored. */
const AGAIN = 1

/**
 * Seconds between two changes of the same sum's record. As long as somebody reads a database at length, it keeps every
 * older version of a record, and each change has to pass them all.
 */
const SUMS = 1

/** What has changed of an account: the games that were played, and what else is stored with it. */
interface Changed {
  games: Set<string>
  puts: Put[]
  sums: [name: string, amount: number][]
}

/** What is stored of an account. */
interface Stored {
  version: string
  /** By game; those of the account itself have no name. */
  marks: Map<string, Marks>
}

/** A sum of all servers. */
interface Sum {
  /** What this server has added, and how much of it lies under its key, since when. */
  own: number
  kept: number
  time: number
  /** The key of the rest, if that couldn't wait. */
  rest?: string
  others: number
}

/** What the next commit takes along. */
class Batch {
  readonly accounts = new Map<Account, Changed>()
  /** Sums that can't wait. */
  readonly sums = new Set<string>()
  readonly others: { puts: readonly Put[]; done: (done: boolean) => void }[] = []
  /** What may be told afterwards. */
  readonly news: (() => void)[] = []

  get changed(): boolean {
    return this.accounts.size + this.sums.size + this.others.length > 0
  }
}

/**
 * Stands between the servers and the store: what players are told leaves after all that was changed before is safe.
 * Changes of the same few milliseconds share one commit.
 */
export class Book {
  /** Somebody else has changed the account: it was let go. */
  onElsewhere?: (account: Account) => void
  /** Nothing can be stored at the moment. */
  failing = false
  private readonly held = new Map<Account, Stored>()
  /** A new one at each start, so that nobody else writes this server's parts of sums. */
  private readonly name = randomName(12)
  private readonly sums = new Map<string, Sum>()
  /** Sums of which something isn't stored yet, or lies beside the rest. */
  private readonly waiting = new Set<string>()
  private changes = 0
  private next = new Batch()
  private current?: Batch
  private ending = false

  constructor(
    readonly store: Store,
    private readonly now: () => number,
  ) {}

  /** From now on the account is kept; without a version it is new. */
  hold(account: Account, version = ''): void {
    const marks = new Map<string, Marks>()
    if (version) for (const id of ['', ...Object.keys(account.best)]) marks.set(id, marksOf(account, id))
    this.held.set(account, { version, marks })
  }

  /** What still changes in the account counts no more. */
  release(account: Account): void {
    this.held.delete(account)
  }

  versionOf(account: Account): string | undefined {
    return this.held.get(account)?.version
  }

  /** Whether a version was written here. */
  isOwn(version: string): boolean {
    return version.startsWith(`${this.name}.`)
  }

  /** Something of the account isn't stored yet. */
  isBusy(account: Account): boolean {
    return this.next.accounts.has(account) || this.current?.accounts.has(account) === true
  }

  /** The only way to change a balance: each movement leaves a line. */
  move(account: Account, coins: number, reason: string, played?: PlayedFor): void {
    account.credit += coins
    const time = this.now()
    const line = { time: Math.floor(time), reason, coins, balance: account.credit, ...played }
    const number = String(++account.lines).padStart(9, '0')
    this.keep(account, {
      put: { key: `line/${dateOf(time)}/${account.memberid}/${number}`, text: JSON.stringify(line) },
    })
  }

  /** An account was changed, perhaps in a game, or with something that must be stored with it. */
  keep(account: Account, { gameid, put }: { gameid?: string; put?: Put } = {}): void {
    if (!this.held.has(account)) return
    let changed = this.next.accounts.get(account)
    if (!changed) {
      changed = { games: new Set(), puts: [], sums: [] }
      this.next.accounts.set(account, changed)
    }
    if (gameid) changed.games.add(gameid)
    if (put) changed.puts.push(put)
    this.start()
  }

  /**
   * Adds to a sum of all servers what a player has done for it. What `waits` is stored a moment later, and lost if the
   * server dies before.
   */
  add(account: Account, name: string, amount: number, { waits = false } = {}): void {
    if (!amount || !this.held.has(account)) return
    this.keep(account)
    this.next.accounts.get(account)!.sums.push([name, amount])
    this.sumOf(name).own += amount
    const changed = waits ? this.waiting : this.next.sums
    changed.add(name)
  }

  /** A sum, as far as it was read. */
  sum(name: string): number {
    const { own, others } = this.sumOf(name)
    return own + others
  }

  /** The same without what still waits. */
  safeSum(name: string): number {
    const { kept, others } = this.sumOf(name)
    return kept + others
  }

  /** The sum is over: nobody adds to it any more. */
  forget(name: string): void {
    this.sums.delete(name)
    this.waiting.delete(name)
  }

  /** Reads what other servers have added. */
  async readSums(names: readonly string[]): Promise<void> {
    for (const name of names) {
      const parts = await this.list(`${name}/`)
      const others = parts.filter(({ key }) => !key.startsWith(this.partKey(name)))
      this.sumOf(name).others = others.reduce((sum, { text }) => sum + Number(text), 0)
    }
  }

  private sumOf(name: string): Sum {
    let sum = this.sums.get(name)
    if (!sum) {
      sum = { own: 0, kept: 0, time: -Infinity, others: 0 }
      this.sums.set(name, sum)
    }
    return sum
  }

  /** Where this server's part of a sum lies. */
  private partKey(name: string): string {
    return `${name}/${this.name}`
  }

  /** What has to be stored of a sum now. */
  private putsOf(name: string, urgent: boolean): Put[] {
    const sum = this.sumOf(name)
    const key = this.partKey(name)
    const now = this.now()
    if (this.ending || Math.abs(now - sum.time) >= SUMS) {
      const puts = [{ key, text: String(sum.own) }, ...(sum.rest ? [{ key: sum.rest }] : [])]
      Object.assign(sum, { kept: sum.own, time: now, rest: undefined })
      this.waiting.delete(name)
      return puts
    }
    if (!urgent) return []
    this.waiting.add(name)
    // Never the same again, so that it has few versions.
    sum.rest ??= `${key}/${this.changes}`
    return [{ key: sum.rest, text: String(sum.own - sum.kept) }]
  }

  /** Stores something that belongs to no account here; answers whether it met what it expected. */
  commit(puts: readonly Put[]): Promise<boolean> {
    return new Promise((done) => {
      this.next.others.push({ puts, done })
      this.start()
    })
  }

  async remove(records: readonly Kept[]): Promise<void> {
    if (records.length) await this.commit(records.map(({ key }) => ({ key })))
  }

  /** Runs when all that was changed before is safe, which may be at once. */
  after(tell: () => void): void {
    if (this.next.changed) this.next.news.push(tell)
    else if (this.current) this.current.news.push(tell)
    else tell()
  }

  /** Resolves when all that was changed before is safe. */
  safe(): Promise<void> {
    return new Promise((done) => this.after(done))
  }

  /** Records as they are after all that was changed here. */
  read(...wanted: Parameters<Store['read']>): ReturnType<Store['read']> {
    return this.ask(() => this.store.read(...wanted))
  }

  /** The same of all whose keys begin so. */
  list(...wanted: Parameters<Store['list']>): ReturnType<Store['list']> {
    return this.ask(() => this.store.list(...wanted))
  }

  private async ask<T>(question: () => Promise<T>): Promise<T> {
    await this.safe()
    try {
      return await question()
    } catch (error) {
      if (!this.ending) throw error
      // Nobody waits for an answer any more.
      return new Promise(() => {})
    }
  }

  /** The connection, as the servers use it. */
  port(port: Port): Port {
    return new BookedPort(this, port)
  }

  /** Stores what is left. Answers whether that was possible. */
  async close(): Promise<boolean> {
    this.ending = true
    for (const name of this.waiting) this.next.sums.add(name)
    this.start()
    // What a player adds to sums who has gone on elsewhere is taken back with one more commit.
    do await this.safe()
    while (this.current && !this.failing)
    await this.store.close()
    return !this.failing
  }

  private start(): void {
    if (this.current || !this.next.changed) return
    this.current = new Batch()
    // What else the same call changes goes along.
    queueMicrotask(() => void this.run())
  }

  private async run(): Promise<void> {
    while (this.next.changed) {
      const batch = this.next
      this.current = batch
      this.next = new Batch()
      await this.write(batch)
      for (const tell of batch.news) tell()
    }
    this.current = undefined
  }

  private async write({ accounts, others, sums }: Batch): Promise<void> {
    const id = () => `${this.name}.${++this.changes}`
    const held = [...accounts].flatMap(([account, changed]) => {
      const known = this.held.get(account)
      if (!known) this.takeBack(changed.sums)
      return known ? [{ account, changed, known }] : []
    })
    const changes: Change[] = [
      ...held.map(({ account, changed, known }) => {
        this.mark(account, changed, known, sums)
        return { id: id(), puts: [...recordsOf(account, changed.games, known.version), ...changed.puts] }
      }),
      ...others.map(({ puts }) => ({ id: id(), puts })),
    ]
    const puts = [...new Set([...sums, ...this.waiting])].flatMap((name) => this.putsOf(name, sums.has(name)))
    if (puts.length) changes.push({ id: id(), puts })
    if (!changes.length) return
    const done = await this.insist(changes)
    for (const [i, { account, changed, known }] of held.entries()) {
      if (done[i]) {
        known.version = changes[i]!.id
        continue
      }
      this.release(account)
      this.onElsewhere?.(account)
      this.takeBack(changed.sums)
    }
    for (const [i, other] of others.entries()) other.done(done[held.length + i]!)
  }

  /**
   * Stores with an account where it stands on lists now, and what it adds to sums: the difference to what is stored. Those
   * sums can't wait, since a difference that isn't stored with the account is lost for ever.
   */
  private mark(account: Account, { games, puts, sums }: Changed, { marks }: Stored, urgent: Set<string>): void {
    const now = this.now()
    for (const gameid of ['', ...games]) {
      const before = marks.get(gameid) ?? {}
      const after = marksOf(account, gameid)
      marks.set(gameid, after)
      for (const name of new Set([...Object.keys(before), ...Object.keys(after)])) {
        const [old, value] = [before[name] ?? 0, after[name] ?? 0]
        if (old === value || (!(name in after) && !runs(name, now))) continue
        if (isSum(name)) {
          urgent.add(name)
          sums.push([name, value - old])
          this.sumOf(name).own += value - old
          continue
        }
        if (old > 0) puts.push({ key: placeKey(name, old, account.memberid) })
        if (value > 0) puts.push({ key: placeKey(name, value, account.memberid), text: '' })
      }
    }
  }

  /** What a player has added who was let go doesn't count. */
  private takeBack(sums: readonly (readonly [name: string, amount: number])[]): void {
    if (!sums.length) return
    for (const [name, amount] of sums) {
      this.sumOf(name).own -= amount
      this.next.sums.add(name)
    }
    this.start()
  }

  /** Tries until it is known what has become of the changes. */
  private async insist(changes: readonly Change[]): Promise<boolean[]> {
    for (;;)
      try {
        const done = await this.store.commit(changes)
        this.failing = false
        return done
      } catch (error) {
        if (!this.failing) console.error('Nothing can be stored:', (error as Error).message)
        this.failing = true
        if (this.ending) return changes.map(() => false)
        await new Promise((resolve) => setTimeout(resolve, AGAIN * 1000))
      }
  }
}

/** The records of an account: one for itself, and one for each game. */
export function recordsOf(account: Account, gameids: Iterable<string>, was?: string): Put[] {
  const { games, rounds, best, ...own } = account
  const under = `player/${account.memberid}/`
  return [
    { key: under, text: JSON.stringify(own), was },
    ...[...gameids].map((id) => ({
      key: under + id,
      text: JSON.stringify({ notes: games[id], rounds: rounds[id], best: best[id] }),
    })),
  ]
}

/** An account from its records, of which the first is its own. */
export function fromRecords([own, ...played]: readonly Kept[]): Pick<Account, 'memberid' | 'device'> &
  Partial<Account> {
  const account = { ...JSON.parse(own!.text), games: {}, rounds: {}, best: {} }
  for (const { key, text } of played) {
    const id = key.slice(own!.key.length)
    const { notes, rounds, best } = JSON.parse(text)
    if (notes) account.games[id] = notes
    if (rounds) account.rounds[id] = rounds
    if (best) account.best[id] = best
  }
  return account
}

/** A connection on which every word waits until all that was changed before it is safe. */
class BookedPort implements Port {
  onmessage?: Port['onmessage']
  onclose?: Port['onclose']
  private closed = false

  constructor(
    private readonly book: Book,
    private readonly port: Port,
  ) {
    port.onmessage = (message) => this.onmessage?.(message)
    port.onclose = () => {
      this.closed = true
      this.onclose?.()
    }
  }

  get open(): boolean {
    return !this.closed && this.port.open
  }

  send(message: string | Uint8Array): void {
    this.book.after(() => {
      if (this.open) this.port.send(message)
    })
  }

  /** What still waits is not told any more. */
  close(reason?: string): void {
    this.closed = true
    this.port.close(reason)
  }
}
