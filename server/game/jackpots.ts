import type { Random } from '../../src/slotgame/math/game_rules'

/** A jackpot that every stake feeds. It goes to whoever fills it up to a value that nobody knows. */
export interface Pool {
  id: number
  name: string
  /** Cents, and parts of them. */
  value: number
  /** Where it will be won. */
  hit: number
  /** Players know that it is nearly full. */
  isTold: boolean
}

/** Where pools outlive the process. */
export interface PoolStore {
  load(): Pool[]
  save(pools: readonly Pool[]): void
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

export class Jackpots {
  readonly pools: Pool[]

  constructor(
    private readonly random: Random,
    private readonly store?: PoolStore,
  ) {
    const known = store?.load() ?? []
    // Kept pools are known by their names: their numbers were others once.
    this.pools = POOLS.map(({ id, name }) => {
      const kept = known.find((pool) => pool.name === name)
      return kept ? { ...kept, id } : this.fresh(id)
    })
  }

  mostOf(id: number): number {
    return POOLS[id]!.most
  }

  /** Adds a stake's share to all pools; answers those that are full now. */
  feed(stake: number): Pool[] {
    for (const pool of this.pools) pool.value += stake * POOLS[pool.id]!.share
    this.store?.save(this.pools)
    return this.pools.filter(({ value, hit }) => value >= hit)
  }

  /** Pools that have come close to their most since somebody asked last. */
  nearlyFull(): Pool[] {
    const close = this.pools.filter(({ id, value, isTold }) => !isTold && value >= this.mostOf(id) * NEARLY)
    for (const pool of close) pool.isTold = true
    return close
  }

  /** Empties a pool for its winner, and begins anew; answers the cents. */
  win(id: number): number {
    const cents = Math.floor(this.pools[id]!.value)
    this.pools[id] = this.fresh(id)
    this.store?.save(this.pools)
    return cents
  }

  private fresh(id: number): Pool {
    const { name, most } = POOLS[id]!
    const value = most * START
    return { id, name, value, hit: value + this.random() * (most - value), isTold: false }
  }
}
