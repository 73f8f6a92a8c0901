import { fadeAway, Node } from '../../engine'
import type { Glitter, Receiver } from '../definition'
import type { Game } from '../game'
import { CellSymbol } from '../reels/cell_symbol'
import { DIMS } from '../stage/ly_theme'
import type { Group, State } from '../states'
import { boxOf, framesOf, newFrame } from './frames'
import { drawsLines, LineDrawer } from './line_drawer'
import { winLine } from './win_words'

/** Here drawn lines first appear all together. */
const SWEEP: Record<Group, State> = { base: 'PRE_SHOWWIN', free: 'F_PRE_SHOWWIN' }

/** Moves the winning symbols, and marks the cells of the win that has its turn. */
export class Ly_Anm0 extends Node implements Receiver {
  private readonly symbols = new Map<number, CellSymbol>()
  /** By the cells that they surround. */
  private readonly frames = new Map<string, Node>()
  private lines?: LineDrawer
  /** The cells whose symbols move. */
  private moving?: readonly number[]

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    this.takeSheet()
  }

  onState(state: State): void {
    const { group, game } = this
    if (game.controller.group === group) return this.follow(state)
    if (state !== 'F_TRANSLATE') return
    game.panel.line = undefined
    this.fade()
  }

  /** Symbols, frames and words stand or go by a rule of their own each. */
  private follow(state: State): void {
    const { group, game } = this
    const { controller, def, math, panel } = game
    const { moving } = controller.marks
    const goOn = moving !== undefined && moving === this.moving
    this.moving = moving
    // Scatters stand above the darkness until that has gone.
    if (!goOn && state === 'F_SHOW_RETIGGER') this.fade()
    if (!goOn) this.move(moving)

    const clears = state === 'F_CHEKRESULT' || (state === 'F_WAIT' && def.clearsWins !== undefined)
    if (!goOn || clears) this.clearFrames()
    // Lines that still come in go on where wins are about to be marked.
    if (!moving) this.lines?.wipe()
    if (state === SWEEP[group] && drawsLines(def)) this.lines?.sweep(math.current?.stages[math.stage]?.entries ?? [])

    // What is said of scatters stays beside the news of what they bring; of wins nothing more is said after the round.
    const over = controller.phase === 'rest' || state === 'F_CHEKRESULT'
    if (over || (!moving && state !== 'F_SHOW_RETIGGER')) panel.line = undefined
  }

  /** What symbols are worth follows the bet, also while they still move after the round. */
  onNumbers(): void {
    for (const [cell, symbol] of this.symbols) this.look(symbol, cell)
  }

  onGlitter(glitter: Glitter): void {
    const { game, group, frames, lines } = this
    const { entries } = glitter
    if (game.controller.group !== group) return
    game.panel.line = winLine(game, entries)
    if (lines) {
      lines.show(glitter)
      return
    }
    const wanted = new Map(
      entries.flatMap((entry) => framesOf(game, entry)).map((frame) => [frame.cells.join(), frame]),
    )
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

  private move(cells: readonly number[] = []): void {
    const { game, group } = this
    const { grid } = game
    this.clearSymbols()
    const covered = game.covered(group)
    for (const cell of cells) {
      if (covered.includes(cell)) continue
      const symbol = new CellSymbol(game, group)
      this.look(symbol, cell)
      if (!symbol.info?.animation) continue
      const { x, y } = grid.centreOf(cell)
      this.add(symbol, 1)
        .place(x, y)
        .setScale(symbol.info.scale ?? 1)
      symbol.playAnimationRepeatForever()
      this.symbols.set(cell, symbol)
    }
  }

  private look(symbol: CellSymbol, cell: number): void {
    const { math, grid } = this.game
    const result = math.result(this.group)
    const won = result?.stages[math.stage]?.winMap[cell] ?? -1
    if (won >= 0) symbol.show(won, grid.reelOf(cell), result?.fields.values?.[cell])
  }

  private clearSymbols(): void {
    for (const symbol of this.symbols.values()) symbol.remove()
    this.symbols.clear()
  }

  private clearFrames(): void {
    for (const frame of this.frames.values()) frame.remove()
    this.frames.clear()
    this.lines?.clear()
  }

  /** Symbols go slowly, and their frames with them. */
  private fade(): void {
    for (const node of [...this.symbols.values(), ...this.frames.values(), this.lines]) node?.run(fadeAway(DIMS))
    this.symbols.clear()
    this.frames.clear()
    this.takeSheet()
  }

  /** Lines are drawn on a sheet of their own: those before may still fade. */
  private takeSheet(): void {
    if (this.game.def.frame === 'line') this.lines = this.add(new LineDrawer(this.game), 3)
  }
}
