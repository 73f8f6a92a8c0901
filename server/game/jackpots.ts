import { type Accounts, accountOf } from '../accounts'
import type { Book } from '../book'
import { Remembered } from '../remembered'
import type { Kept, Put } from '../store/store'
import type { Pools } from './game_server'
import type { Player } from './wallet'

/** A jackpot that every stake feeds. It goes to whoever fills it up to a value that nobody knows. */
export interface Pool {
  id: number
  name: string
  /** Cents, and parts of them. */
  value: number
}

/** Which jackpot this is, counted from 0, and where it falls. */
interface Open {
  n: number
  hit: number
  version: string
}

/** The most a pool can hold, and its part of every stake. It begins with a tenth. */
const POOLS = [
  { id: 0, name: 'Mini', most: 5_000, share: 0.002 },
  { id: 1, name: 'Minor', most: 50_000, share: 0.001 },
  { id: 2, name: 'Major', most: 500_000, share: 0.0006 },
  { id: 3, name: 'Grand', most: 5_000_000, share: 0.0004 },
]
const START = 0.1
const NEARLY = 0.95

const startOf = (id: number): number => POOLS[id]!.most * START
const paidInto = (id: number): string => `ever/sum/pool/${id}/`
const sumOf = (id: number, n: number): string => paidInto(id) + n

/** The records of a pool that an older version kept. */
export function keptPool({ name, value, hit }: { name: string; value: number; hit: number }): Put[] {
  const pool = POOLS.find((one) => one.name === name)
  if (!pool) return []
  return [
    { key: `pool/${pool.id}`, text: JSON.stringify({ n: 0, hit }) },
    { key: `${sumOf(pool.id, 0)}/before`, text: String(value - startOf(pool.id)) },
  ]
}

/** The jackpots of all servers that share a store. */
export class Jackpots implements Pools {
  private readonly open = new Map<number, Open>()
  /** Those that somebody is just winning. */
  private readonly falling = new Set<number>()
  /** The jackpots that players know to be nearly full. */
  private readonly told = new Set<string>()

  private readonly book: Book
  private readonly remembered: Remembered

  constructor(private readonly accounts: Accounts) {
    this.book = accounts.book
    this.remembered = new Remembered(accounts.now)
  }

  /** Looks now and then what has become of them, since other servers feed and win them, too. */
  renew(): void {
    this.remembered.get('pools', () => this.refresh()).catch((error) => console.error('jackpots:', error))
  }

  /** Reads which jackpots are open; the first server opens them. */
  async refresh(): Promise<void> {
    const keys = POOLS.map(({ id }) => `pool/${id}`)
    for (;;) {
      const kept = await this.book.read(keys)
      const missing = POOLS.filter((_, i) => !kept[i])
      if (missing.length) {
        await this.book.commit(missing.map(({ id }) => ({ key: keys[id]!, text: this.fresh(id, 0), was: '' })))
        continue
      }
      kept.forEach((one, id) => void this.open.set(id, { ...JSON.parse(one!.text), version: one!.version }))
      return this.book.readSums(POOLS.map(({ id }) => this.sum(id)))
    }
  }

  /** As players are told of them. What was just paid in isn't there yet. */
  get pools(): Pool[] {
    const { open, book } = this
    const toldOf = (id: number) => startOf(id) + book.safeSum(this.sum(id))
    return POOLS.filter(({ id }) => open.has(id)).map(({ id, name }) => ({ id, name, value: toldOf(id) }))
  }

  mostOf(id: number): number {
    return POOLS[id]!.most
  }

  private sum(id: number): string {
    return sumOf(id, this.open.get(id)!.n)
  }

  private valueOf(id: number): number {
    return startOf(id) + this.book.sum(this.sum(id))
  }

  /** Adds a stake's share to all pools; answers those that are full now, and that nobody is winning yet. */
  feed(player: Player, stake: number): number[] {
    this.renew()
    for (const id of this.open.keys())
      this.book.add(accountOf(player), this.sum(id), stake * POOLS[id]!.share, { waits: true })
    return [...this.open].filter(([id, { hit }]) => !this.falling.has(id) && this.valueOf(id) >= hit).map(([id]) => id)
  }

  /** Pools that have come close to their most since somebody asked last. */
  nearlyFull(): number[] {
    const close = this.pools.filter(
      ({ id, value }) => value >= this.mostOf(id) * NEARLY && !this.told.has(this.sum(id)),
    )
    for (const { id } of close) this.told.add(this.sum(id))
    return close.map(({ id }) => id)
  }

  /** Gives what a pool holds to the player and opens the next; only one of several who try succeeds. */
  async win(player: Player, id: number): Promise<void> {
    const won = this.open.get(id)
    if (!won) return
    const coins = Math.floor(Math.min(won.hit, this.valueOf(id)))
    this.falling.add(id)
    try {
      const done = await this.book.commit([
        { key: `pool/${id}`, text: this.fresh(id, won.n + 1), was: won.version },
        { key: `post/${player.memberid}/${id}.${won.n}`, text: JSON.stringify({ pool: id, coins }) },
      ])
      await this.refresh()
      if (done) await this.accounts.collect(accountOf(player))
    } finally {
      this.falling.delete(id)
    }
  }

  /** Removes what was paid into jackpots that have fallen. */
  async sweep(): Promise<void> {
    for (const [id, { n }] of this.open) {
      const numberOf = ({ key }: Kept) => Number(key.slice(paidInto(id).length).split('/')[0])
      const old = (await this.book.list(paidInto(id))).filter((one) => numberOf(one) < n)
      for (const one of old) this.book.forget(sumOf(id, numberOf(one)))
      await this.book.remove(old)
    }
  }

  private fresh(id: number, n: number): string {
    const start = startOf(id)
    const { most } = POOLS[id]!
    return JSON.stringify({ n, hit: start + this.accounts.random() * (most - start) })
  }
}
