import type { Port } from '../../src/platform/port'
import type { GameRules, Random } from '../../src/slotgame/math/game_rules'
import { ECENTINTYPE } from '../../src/slotgame/protocol/game_pb'
import type { Jackpots } from './jackpots'
import { TestMode } from './test_mode'
import { Visitor } from './visitor'
import type { Player, Wallet } from './wallet'

/**
 * Plays the games: draws every result, keeps the open round of each player, and books stakes and wins.
 * It takes connections of any kind, so it runs behind a websocket, in a test, or inside the page for playing offline.
 */
export class GameServer {
  readonly test = new TestMode()
  private readonly visitors = new Set<Visitor>()
  private readonly games: Map<string, GameRules>
  /** Numbers of arrivals, which must not come again after a restart. */
  private arrivals = Date.now() * 1000

  constructor(
    readonly wallet: Wallet,
    rules: readonly GameRules[],
    readonly random: Random,
    readonly jackpots?: Jackpots,
  ) {
    this.games = new Map(rules.map((one) => [one.id, one]))
  }

  rules(gameid: string): GameRules | undefined {
    return this.games.get(gameid)
  }

  /** Serves a connection until it closes. */
  accept(port: Port): void {
    const visitor = new Visitor(this, port)
    this.visitors.add(visitor)
    visitor.onLeave = () => this.visitors.delete(visitor)
  }

  /** Coins that came from outside the games: a running game shows them. */
  credited(player: Player, coins: number): void {
    for (const visitor of this.of(player)) visitor.tellCoins(++this.arrivals, coins)
  }

  /** A stake feeds the jackpots, and wins those that it fills. */
  feedJackpots(player: Player, stake: number): void {
    const { jackpots } = this
    if (!jackpots) return
    for (const pool of jackpots.feed(stake)) this.winJackpot(player, pool.id)
    for (const pool of jackpots.nearlyFull()) for (const visitor of this.visitors) visitor.tellNearlyFull(pool.id)
  }

  winJackpot(player: Player, pool: number): void {
    if (!this.jackpots?.pools[pool]) return
    this.award(player, { type: ECENTINTYPE.eJackpot, coins: this.jackpots.win(pool), pool })
    for (const visitor of this.visitors) visitor.tellPools()
  }

  winLuckyDraw(player: Player, coins: number): void {
    this.award(player, { type: ECENTINTYPE.eLuckyDraw, coins })
  }

  /** The coins are the player's at once; a game shows them when it can, now or at the next visit. */
  private award(player: Player, won: { type: ECENTINTYPE; coins: number; pool?: number }): void {
    player.credit += won.coins
    player.arrivals = [...(player.arrivals ?? []), { tid: ++this.arrivals, ...won }]
    this.wallet.save(player)
    for (const visitor of this.of(player)) visitor.sendArrivals()
  }

  /** Books a round that a player left with nothing more to play. */
  settle(player: Player): void {
    for (const visitor of this.of(player)) visitor.settle()
  }

  /** Ends the connections of a player, or all. */
  disconnect(player?: Player): void {
    for (const visitor of player ? this.of(player) : [...this.visitors]) visitor.drop()
  }

  private of(player: Player): Visitor[] {
    return [...this.visitors].filter((visitor) => visitor.player === player)
  }
}
