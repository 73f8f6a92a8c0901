import { fadeTo, Node, remove, sequence } from '../../engine'
import type { Glitter, Receiver } from '../definition'
import type { Game } from '../game'
import { CellSymbol } from '../reels/cell_symbol'
import type { Group, State } from '../states'
import { boxOf, framesOf, newFrame } from './frames'
import { LineDrawer, lineColor } from './line_drawer'
import { winText } from './win_text'

/** Here drawn lines first appear all together. */
const SWEEP: Record<Group, State> = { base: 'PRE_SHOWWIN', free: 'F_PRE_SHOWWIN' }

/** Moves the winning symbols, and marks the cells of the win that has its turn. */
export class Ly_Anm0 extends Node implements Receiver {
  private readonly symbols = new Map<number, CellSymbol>()
  /** By the cells that they surround. */
  private readonly frames = new Map<string, Node>()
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
    const { moving } = game.controller.marks
    if (game.controller.group !== group) {
      if (state === 'F_TRANSLATE') this.fadeOut()
    } else if (!moving) this.stop()
    else if (moving !== this.moving) this.play(moving)
    else if (state === 'F_WAIT') lines?.wipe()
    this.moving = moving
    if (state === SWEEP[group] && game.def.sweep)
      lines?.sweep(game.math.current?.stages[game.math.stage]?.entries ?? [])
  }
  private moving?: readonly number[]

  onGlitter(glitter: Glitter): void {
    const { game, group, frames, lines } = this
    const { entry } = glitter
    if (game.controller.group !== group) return
    game.panel.line = { text: winText(game, entry), color: lineColor(game, entry) }
    if (lines) {
      lines.show(glitter)
      return
    }
    const wanted = new Map(framesOf(game, entry).map((frame) => [frame.cells.join(), frame]))
    for (const [cells, frame] of frames)
      if (!wanted.has(cells)) {
        frame.remove()
        frames.delete(cells)
      }
    for (const [key, { cells, art = game.def.frame }] of wanted) {
      if (frames.has(key) || typeof art === 'string') continue
      const { left, right, bottom, top } = boxOf(game, cells)
      frames.set(key, this.add(newFrame(game, art), 2).place((left + right) / 2, (bottom + top) / 2))
    }
  }

  private play(cells: readonly number[]): void {
    const { game, group } = this
    const { math, grid } = game
    this.clearSymbols()
    // Lines that still come in go on.
    this.lines?.clear()
    const winMap = math.current?.stages[math.stage]?.winMap
    const covered = game.covered(group)
    for (const cell of cells) {
      if (covered.includes(cell)) continue
      const symbol = new CellSymbol(game, group)
      symbol.show(winMap![cell]!, grid.reelOf(cell), math.current?.fields.values?.[cell])
      if (!symbol.info?.animation) continue
      const { x, y } = grid.centreOf(cell)
      this.add(symbol, 1)
        .place(x, y)
        .setScale(symbol.info.scale ?? 1)
      symbol.playAnimationRepeatForever()
      this.symbols.set(cell, symbol)
    }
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
    for (const symbol of this.symbols.values()) symbol.run(sequence(fadeTo(0.5, 0), remove()))
    this.symbols.clear()
  }
}
