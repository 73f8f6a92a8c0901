import { fadeTo, Node, Skeleton } from '../../engine'
import { ReelSymbol } from '../../lib/qv_cc_ui'
import type { Glitter, Receiver } from '../definition'
import type { Game } from '../game'
import type { Group, State } from '../states'
import { LineDrawer, lineColor } from './line_drawer'
import { winText } from './win_text'

/** What the win animation does in the states of a scene. */
const STATES: Record<
  Group,
  { play: readonly State[]; scatter: readonly State[]; stop: readonly State[]; sweep: State }
> = {
  base: { play: ['SHOWWIN'], scatter: ['F_TRIGGER'], stop: ['SPINSTOPING', 'ENDGAME'], sweep: 'PRE_SHOWWIN' },
  free: {
    play: ['F_SHOWWIN', 'F_CHANGESYB_SHOWWIN'],
    scatter: ['F_RETRIGGER'],
    stop: ['F_SPIN', 'F_SHOW_RETIGGER', 'F_CHEKRESULT'],
    sweep: 'F_PRE_SHOWWIN',
  },
}

/** Moves the winning symbols, and marks the cells of the win that has its turn. */
export class Ly_Anm0 extends Node implements Receiver {
  private readonly symbols = new Map<number, ReelSymbol>()
  private readonly frames = new Map<number, Node>()
  private readonly lines?: LineDrawer

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    if (game.def.frame === 'line') this.lines = this.add(new LineDrawer(game), 3)
  }

  onState(state: State): void {
    const { group, game, lines } = this
    const { play, scatter, stop, sweep } = STATES[group]
    if (stop.includes(state)) this.stop()
    else if (play.includes(state)) this.play(false)
    else if (scatter.includes(state)) this.play(true)
    else if (group === 'base' && state === 'F_TRANSLATE') this.fadeOut()
    else if (state === 'F_WAIT') lines?.wipe()
    else if (state === sweep && game.def.sweep) lines?.sweep(game.math.current?.stages[game.math.stage]?.entries ?? [])
  }

  onGlitter(glitter: Glitter): void {
    const { game, group, frames, lines } = this
    const { entry } = glitter
    if (game.controller.group !== group) return
    game.panel.line = { text: winText(game, entry), color: lineColor(game, entry) }
    if (lines) {
      if (game.controller.state === 'F_WAIT') lines.wipe()
      else lines.show(glitter)
      return
    }
    for (const [cell, frame] of frames)
      if (!entry.cells.includes(cell)) {
        frame.remove()
        frames.delete(cell)
      }
    for (const cell of entry.cells) {
      if (frames.has(cell)) continue
      const frame = this.newFrame()
      if (!frame) return
      const { x, y } = game.grid.centreOf(cell)
      frames.set(cell, this.add(frame, 2).place(x, y).setScale(game.scale))
    }
  }

  private newFrame(): Node | undefined {
    const { frame } = this.game.def
    if (typeof frame === 'string') return undefined
    const skeleton = new Skeleton(this.game.res.skeleton(frame.skeleton))
    skeleton.play(frame.clip, { loop: true })
    return skeleton
  }

  private play(onlyScatter: boolean): void {
    const { game, group } = this
    const { math, def, grid, res } = game
    this.clearSymbols()
    // Lines that still come in go on.
    this.lines?.clear()
    const stage = math.current?.stages[math.stage]
    const covered = math.current ? (def.steps.covers?.(math.current, game) ?? []) : []
    const scatter = new Set(stage?.entries.filter((entry) => entry.type === 2).flatMap((entry) => entry.cells))
    stage?.winMap.forEach((id, cell) => {
      if (id < 0 || covered.includes(cell) || (onlyScatter && !scatter.has(cell))) return
      const symbol = new ReelSymbol(res, def.symbols, game)
      symbol.setSymbol(game.look(id, Math.floor(cell / grid.rows), group))
      if (!symbol.info?.animation) return
      const { x, y } = grid.centreOf(cell)
      this.add(symbol, 1).place(x, y)
      symbol.playAnimationRepeatForever()
      this.symbols.set(cell, symbol)
    })
  }

  private stop(): void {
    this.clearSymbols()
    this.lines?.wipe()
    if (this.game.controller.group === this.group) this.game.panel.line = undefined
  }

  private clearSymbols(): void {
    for (const node of [...this.symbols.values(), ...this.frames.values()]) node.remove()
    this.symbols.clear()
    this.frames.clear()
  }

  private fadeOut(): void {
    for (const frame of this.frames.values()) frame.remove()
    this.frames.clear()
    this.lines?.wipe()
    this.game.panel.line = undefined
    for (const symbol of this.symbols.values()) symbol.run(fadeTo(0.5, 0))
  }
}
