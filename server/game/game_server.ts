import type { Port } from '../../src/platform/port'
import type { GameRules, Random } from '../../src/slotgame/math/game_rules'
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
  private arrivals = 0n

  constructor(
    readonly wallet: Wallet,
    rules: readonly GameRules[],
    readonly random: Random = Math.random,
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
    for (const visitor of this.visitors) if (visitor.player === player) visitor.tellCoins(++this.arrivals, coins)
  }

  /** Books a round that a player left with nothing more to play. */
  settle(player: Player): void {
    for (const visitor of this.visitors) if (visitor.player === player) visitor.settle()
  }

  /** Ends the connections of a player, or all. */
  disconnect(player?: Player): void {
    for (const visitor of [...this.visitors]) if (!player || visitor.player === player) visitor.drop()
  }
}
