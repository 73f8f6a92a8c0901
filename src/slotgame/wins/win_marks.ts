import { Node } from '../../engine'
import { guards } from '../flow'
import type { Game } from '../game'
import { type Entry, PAYTYPE } from '../win_data'

/** How often a win comes and goes before the next one has its turn, and the shortest turn. */
const BLINKS = 4
const SHORTEST_TURN = 0.12

/**
 * Says which winning symbols move, and gives every win its turn from the moment in which it counts; those of a free
 * spin share their time.
 */
export class WinMarks extends Node {
  /** The cells whose symbols have won and move, nothing while none do: the reels leave them to the win animation. */
  moving?: readonly number[]
  private entries: readonly Entry[] = []
  /** Seconds of each turn, between two blinks, and since the first turn began. */
  private turn = 0
  private period = 0
  private time = 0
  private blink = -1

  constructor(private readonly game: Game) {
    super()
  }

  /** A state is about to begin. What moves goes on while the win stands there. */
  prepare(): void {
    const { phase } = this.game.controller
    if (phase === 'count') this.moving = this.cells()
    else if (phase === 'trigger') this.moving ??= this.cells(PAYTYPE.trigger)
    else if (phase === 'stand') this.moving ??= this.cells()
    else this.moving = undefined
  }

  private cells(type?: number): readonly number[] {
    const { math } = this.game
    const { winMap = [], entries = [] } = math.current?.stages[math.stage] ?? {}
    const won = entries.filter((entry) => type === undefined || entry.type === type).flatMap(({ cells }) => cells)
    return [...winMap.keys()].filter((cell) => winMap[cell]! >= 0 && won.includes(cell))
  }

  /** The state has begun. `shared`: the round waits for the wins. */
  begin(shared: boolean): void {
    const { controller, def } = this.game
    const { phase, group } = controller
    if (phase === 'trigger') this.showTrigger()
    // In the base game the turns go on while the win stands there.
    if (phase === 'stand' && group === 'base' && this.entries.length) return
    const marks = phase === 'count' || (phase === 'stand' && group === 'base')
    this.entries = marks ? this.won : []
    if (!this.entries.length) return
    this.period = def.blink[group]
    this.turn = BLINKS * this.period
    if (shared) {
      const all = typeof def.turnsFor === 'function' ? def.turnsFor(this.game) : def.turnsFor
      // Wins before and after a change of symbols share it, too.
      const seconds = all / (guards.changeWins(this.game) ? 2 : 1)
      this.turn = Math.max(SHORTEST_TURN, Math.min(this.turn, seconds / this.entries.length))
    }
    this.time = 0
    this.blink = -1
    controller.takes('lines', this.entries.length * this.turn)
    this.update(0)
  }

  override update(dt: number): void {
    const { entries, turn, period } = this
    if (!entries.length) return
    this.time += dt
    const turns = Math.floor(this.time / turn + 1e-6)
    const blink = turns * BLINKS + Math.floor((this.time - turns * turn) / period + 1e-6)
    if (blink === this.blink) return
    this.blink = blink
    const { controller } = this.game
    if (turns >= entries.length) controller.done(controller.state, 'lines')
    // The round has gone on.
    if (this.entries !== entries) return
    const index = turns % entries.length
    controller.tell('onGlitter', { show: blink % 2 === 0, entry: entries[index]!, index })
  }

  /** The wins that are shown. A prize has nothing to mark; a win whose symbols are out of sight is still told. */
  private get won(): readonly Entry[] {
    const { math } = this.game
    return math.current?.stages[math.stage]?.entries.filter(({ cells, symbol }) => cells.length || symbol >= 0) ?? []
  }

  /** Shows the scatters that opened the free game, all kinds of them together. */
  private showTrigger(): void {
    const [first, ...others] = this.won.filter(({ type }) => type === PAYTYPE.trigger)
    if (!first) return
    const credit = others.reduce((sum, entry) => sum + entry.credit, first.credit)
    const cells = [first, ...others].flatMap((entry) => entry.cells)
    this.game.controller.tell('onGlitter', {
      show: true,
      entry: { ...first, credit, cells },
      index: this.won.indexOf(first),
    })
  }
}
