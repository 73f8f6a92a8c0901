import type { Port } from '../../src/platform/port'
import type { GameRules, Random } from '../../src/slotgame/math/game_rules'
import { isOver } from '../../src/slotgame/math/round'
import { encode } from '../../src/slotgame/protocol/codec'
import { ECENTINTYPE } from '../../src/slotgame/protocol/game_pb'
import { inTurns } from '../in_turns'
import { nearlyFullNews, poolNews } from './news'
import { renewed } from './old_round'
import { TestMode } from './test_mode'
import { type GameNotes, playedSpin, Visitor } from './visitor'
import type { Player, Wallet } from './wallet'

/** The jackpots, as far as the games need them. */
export interface Pools {
  readonly pools: readonly { id: number; name: string; value: number }[]
  mostOf(id: number): number
  /** Adds a stake's share to all pools; answers those that are full now, and that nobody is winning yet. */
  feed(player: Player, stake: number): number[]
  /** Pools that have come close to their most since somebody asked last. */
  nearlyFull(): number[]
  /** Gives a pool to a player, if nobody was faster. */
  win(player: Player, id: number): Promise<void>
}

/**
 * Plays the games: draws every result, keeps the open round of each player, and books stakes and wins.
 * It takes connections of any kind, so it runs behind a websocket, in a test, or inside the page for playing offline.
 */
export class GameServer {
  readonly test = new TestMode()
  private readonly visitors = new Set<Visitor>()
  /** Through which connection each player plays. */
  private readonly places = new Map<Player, Visitor>()
  private readonly games: Map<string, GameRules>
  /** Numbers of arrivals, which must not come again after a restart. */
  private arrivals = Date.now() * 1000

  constructor(
    readonly wallet: Wallet,
    rules: readonly GameRules[],
    readonly random: Random,
    readonly jackpots?: Pools,
  ) {
    this.games = new Map(rules.map((one) => [one.id, one]))
  }

  rules(gameid: string): GameRules | undefined {
    return this.games.get(gameid)
  }

  /** Serves a connection until it closes. */
  accept(port: Port, onSeat?: (taken: boolean) => void): void {
    this.visitors.add(new Visitor(this, this.wallet.port?.(port) ?? port, port, onSeat))
  }

  /** From now on a player plays through this connection, and through no older one; or nobody does. */
  seat(visitor: Visitor, player?: Player): void {
    const { places } = this
    const { player: before } = visitor
    if (before && places.get(before) === visitor) places.delete(before)
    const older = player && places.get(player)
    visitor.player = player
    if (player) places.set(player, visitor)
    older?.drop()
    for (const one of [before, player]) if (one) this.wallet.seatChanged?.(one)
    visitor.onSeat?.(player !== undefined)
  }

  forget(visitor: Visitor): void {
    this.visitors.delete(visitor)
    this.seat(visitor)
  }

  /** Coins that came from outside the games: a running game shows them. */
  credited(player: Player, coins: number): void {
    this.places.get(player)?.tellCoins(++this.arrivals, coins)
  }

  /** A stake feeds the jackpots, and wins those that it fills. */
  feedJackpots(player: Player, stake: number): void {
    const { jackpots } = this
    if (!jackpots) return
    for (const pool of jackpots.feed(player, stake))
      this.winJackpot(player, pool).catch((error) => console.error('jackpots:', error))
    for (const pool of jackpots.nearlyFull()) this.tellAll(nearlyFullNews(pool))
  }

  async winJackpot(player: Player, pool: number): Promise<void> {
    if (!this.jackpots) return
    await this.jackpots.win(player, pool)
    this.tellAll(poolNews(this.jackpots))
  }

  /** Everybody who plays hears the same, so it is encoded once. */
  private tellAll(news: Parameters<typeof encode>[0]): void {
    const frame = encode(news)
    void inTurns(this.visitors, (visitor) => visitor.tell(news, frame))
  }

  payJackpot(player: Player, pool: number, coins: number): void {
    this.award(player, 'jackpot', { type: ECENTINTYPE.eJackpot, coins, pool })
  }

  winLuckyDraw(player: Player, coins: number): void {
    this.award(player, 'lucky draw', { type: ECENTINTYPE.eLuckyDraw, coins })
  }

  /** The coins are the player's at once; a game shows them when it can, now or at the next visit. */
  private award(player: Player, reason: string, won: { type: ECENTINTYPE; coins: number; pool?: number }): void {
    player.arrivals = [...(player.arrivals ?? []), { tid: ++this.arrivals, ...won }]
    this.wallet.move(player, won.coins, reason)
    this.places.get(player)?.sendArrivals()
  }

  /**
   * Books the wins of rounds with nothing left to play, each once: in one game, or in all. The record of a free game stays
   * until its end has been seen, and so does a jackpot's.
   */
  settle(player: Player, gameid?: string): void {
    for (const id of gameid ? [gameid] : Object.keys(player.games)) {
      const rules = this.games.get(id)
      const notes = player.games[id] as GameNotes
      if (!rules) continue
      if (notes.last?.unseen) notes.last.unseen = renewed(rules, notes.last.unseen)
      if (!notes.round) continue
      const round = renewed(rules, notes.round)
      notes.round = round
      if (!isOver(round) || round.paid) continue
      round.paid = true
      if (!round.last) {
        notes.round = undefined
        if (notes.last && round.picks.some(({ pay }) => pay)) notes.last = { ...notes.last, unseen: round }
      }
      const { spins = [] } = notes
      const picks = round.picks.map(({ mode, index, value }) => ({ mode, index, value }))
      notes.spins = undefined
      this.wallet.keep(player, id)
      // A spin that brought nothing is on record with its stake.
      if (round.won || spins.length || picks.length)
        this.wallet.move(player, round.won, 'win', { gameid: id, spins: [playedSpin(round.base), ...spins], picks })
      this.wallet.finished?.({ player, gameid: id, bet: round.price, win: round.won })
    }
  }

  /** Ends the connections of a player, or all. */
  disconnect(player?: Player, reason?: string): void {
    for (const visitor of player ? [this.places.get(player)] : [...this.visitors]) visitor?.drop(reason)
  }

  /** Whether a player has a connection. */
  serves(player: Player): boolean {
    return this.places.has(player)
  }
}
