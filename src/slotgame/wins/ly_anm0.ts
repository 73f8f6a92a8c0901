import { fadeTo, Node, Shape, Skeleton } from '../../engine'
import { ReelSymbol } from '../../lib/qv_cc_ui'
import type { Glitter, Receiver } from '../definition'
import type { Game } from '../game'
import type { Group, State } from '../states'

/** What the win animation does in the states of a scene. */
const STATES: Record<Group, { play: readonly State[]; scatter: readonly State[]; stop: readonly State[] }> = {
  base: { play: ['SHOWWIN'], scatter: ['F_TRIGGER'], stop: ['SPINSTOPING', 'ENDGAME'] },
  free: {
    play: ['F_SHOWWIN', 'F_CHANGESYB_SHOWWIN'],
    scatter: ['F_RETRIGGER'],
    stop: ['F_SPIN', 'F_SHOW_RETIGGER', 'F_CHEKRESULT'],
  },
}

/** Moves the winning symbols and frames the cells of the win that has its turn. */
export class Ly_Anm0 extends Node implements Receiver {
  private readonly symbols = new Map<number, ReelSymbol>()
  private readonly frames = new Map<number, Node>()
  private lineColor = 0xffffff

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
  }

  onState(state: State): void {
    const { play, scatter, stop } = STATES[this.group]
    if (stop.includes(state)) this.stop()
    else if (play.includes(state)) this.play(false)
    else if (scatter.includes(state)) this.play(true)
    else if (this.group === 'base' && state === 'F_TRANSLATE') this.fadeOut()
  }

  onGlitter({ entry }: Glitter): void {
    const { game, group, frames } = this
    if (game.controller.group !== group) return
    const color = game.def.lines?.[entry.line]?.color ?? 0xffd34d
    for (const [cell, frame] of frames)
      if (!entry.cells.includes(cell) || (game.def.frame === 'line' && color !== this.lineColor)) {
        frame.remove()
        frames.delete(cell)
      }
    this.lineColor = color
    for (const cell of entry.cells) {
      if (frames.has(cell)) continue
      const frame = this.frameOf(color)
      if (!frame) return
      const { x, y } = game.grid.centreOf(cell)
      frames.set(cell, this.add(frame, 2).place(x, y))
    }
  }

  private frameOf(color: number): Node | undefined {
    const { frame } = this.game.def
    const { cellWidth: w, cellHeight: h } = this.game.grid
    if (frame === 'none') return undefined
    if (frame === 'line')
      return new Shape()
        .setSize(w, h)
        .setAnchor(0.5)
        .frame(4, 4, w - 8, h - 8, 7, 0x1a0a00, 12)
        .frame(4, 4, w - 8, h - 8, 4, color, 12)
    const skeleton = new Skeleton(this.game.res.skeleton(frame.skeleton))
    skeleton.play(frame.clip, { loop: true })
    return skeleton
  }

  private play(onlyScatter: boolean): void {
    const { game, group } = this
    const { math, def, grid, res } = game
    this.stop()
    const stage = math.current?.stages[math.stage]
    const covered = math.current ? (def.steps.covers?.(math.current, game) ?? []) : []
    const scatter = new Set(stage?.entries.filter((entry) => entry.type === 2).flatMap((entry) => entry.cells))
    stage?.winMap.forEach((id, cell) => {
      if (id < 0 || covered.includes(cell) || (onlyScatter && !scatter.has(cell))) return
      const symbol = new ReelSymbol(res, def.symbols)
      symbol.setSymbol(game.look(id, Math.floor(cell / grid.rows), group))
      if (!symbol.info?.animation) return
      const { x, y } = grid.centreOf(cell)
      this.add(symbol, 1).place(x, y)
      symbol.playAnimationRepeatForever()
      this.symbols.set(cell, symbol)
    })
  }

  private stop(): void {
    this.removeChildren()
    this.symbols.clear()
    this.frames.clear()
  }

  private fadeOut(): void {
    for (const frame of this.frames.values()) frame.remove()
    this.frames.clear()
    for (const symbol of this.symbols.values()) symbol.run(fadeTo(0.5, 0))
  }
}
