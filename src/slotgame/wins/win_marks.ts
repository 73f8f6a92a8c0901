import { Node } from '../../engine'
import { guards } from '../flow'
import type { Game } from '../game'
import { type Entry, PAYTYPE } from '../win_data'
import { drawsLines } from './line_drawer'

/** How often a win comes and goes before the next one has its turn, and the shortest turn. */
const BLINKS = 4
const SHORTEST_TURN = 0.5

/**
 * Says which winning symbols move, and gives every win its turn from the moment in which it counts. Those of a free spin
 * share their time; where it is too short for all, they share their turns.
 */
export class WinMarks extends Node {
  /** The cells whose symbols have won and move, nothing while none do: the reels leave them to the win animation. */
  moving?: readonly number[]
  private turns: readonly (readonly Entry[])[] = []
  /** Seconds of each turn, between two blinks, and since the first turn began. */
  private turn = 0
  private period = 0
  private time = 0
  private blink = -1
  /** When every win has had its turn. */
  private over = 0

  constructor(private readonly game: Game) {
    super()
  }

  /** A state is about to begin. What moves goes on while the win stands there. */
  prepare(): void {
    const { controller, def } = this.game
    const { phase, state } = controller
    const all = def.movesOn?.includes(state)
    if (phase === 'count') this.moving = this.cells()
    else if (phase === 'trigger') this.moving ??= this.cells(all ? undefined : PAYTYPE.trigger)
    else if (phase === 'stand') this.moveAll()
    else if (def.scattersMoveIn?.includes(state)) this.moveScatters()
    else if (!all) this.moving = undefined
  }

  /** What moves already just goes on. */
  private moveScatters(): void {
    const cells = this.cells(PAYTYPE.trigger)
    if (!cells.length) this.moving = undefined
    else if (cells.join() !== this.moving?.join()) this.moving = cells
  }

  /** After scatters that moved alone the others join in; what moves already just goes on. */
  private moveAll(): void {
    const cells = this.cells()
    if (cells.length !== this.moving?.length) this.moving = cells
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
    if (phase === 'stand' && group === 'base' && this.turns.length) return
    const marks = phase === 'count' || (phase === 'stand' && group === 'base')
    this.turns = marks ? this.won.map((entry) => [entry]) : []
    if (!this.turns.length) return
    this.period = def.blink[group]
    this.turn = BLINKS * this.period
    if (shared) this.share()
    // Lines that were drawn all together are seen until the first blink, and the last turn makes up for it.
    const late = drawsLines(def) ? this.period : 0
    this.time = -late
    this.over = this.turns.length * this.turn - Math.min(late, this.turn - SHORTEST_TURN)
    this.blink = -1
    controller.takes('lines', this.over + late)
    this.update(0)
  }

  /** Fits the turns into the time that there is. */
  private share(): void {
    const { def } = this.game
    const { won } = this
    const all = typeof def.turnsFor === 'function' ? def.turnsFor(this.game) : def.turnsFor
    // Wins before and after a change of symbols share it, too.
    const seconds = all / (guards.changeWins(this.game) ? 2 : 1)
    const turns = Math.max(1, Math.min(won.length, Math.floor(seconds / SHORTEST_TURN)))
    const from = (turn: number) => Math.floor((turn * won.length) / turns)
    this.turns = Array.from({ length: turns }, (_, turn) => won.slice(from(turn), from(turn + 1)))
    this.turn = Math.max(SHORTEST_TURN, Math.min(this.turn, seconds / turns))
  }

  override update(dt: number): void {
    const { turns, turn, period } = this
    const { controller } = this.game
    // The win that has its turn keeps it while all that was won stands there.
    if (!turns.length || controller.state === 'BIGWIN_WAIT') return
    this.time += dt
    if (this.time < -1e-6) return
    if (this.time > this.over - 1e-6) controller.done(controller.state, 'lines')
    // The round has gone on.
    if (this.turns !== turns) return
    const passed = Math.floor(this.time / turn + 1e-6)
    const blink = passed * BLINKS + Math.floor((this.time - passed * turn) / period + 1e-6)
    if (blink === this.blink) return
    this.blink = blink
    controller.tell('onGlitter', { show: blink % 2 === 0, entries: turns[passed % turns.length]! })
  }

  /** The wins that are shown. A prize has nothing to mark; a win whose symbols are out of sight is still told. */
  private get won(): readonly Entry[] {
    const { math } = this.game
    return math.current?.stages[math.stage]?.entries.filter(({ cells, symbol }) => cells.length || symbol >= 0) ?? []
  }

  /** Shows the scatters that opened the free game, all kinds of them together. */
  private showTrigger(): void {
    const entries = this.won.filter(({ type }) => type === PAYTYPE.trigger)
    if (entries.length) this.game.controller.tell('onGlitter', { show: true, entries })
  }
}
