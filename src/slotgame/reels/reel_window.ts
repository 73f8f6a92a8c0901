import { animate, delay, ease, fadeAway, hide, Shape, scaleTo, sequence, WindowNode } from '../../engine'
import { SlotSprite } from '../../lib/qv_cc_ui'
import type { ChangeDef } from '../definition'
import type { Game } from '../game'
import type { Grid } from '../grid'
import { DARK } from '../stage/ly_theme'
import type { Group } from '../states'
import { BEHIND, CellSymbol } from './cell_symbol'

/** The depths of a winning symbol, above all others, and of the shade, below all of them and what is behind them. */
const [RISEN, GROUND] = [100, BEHIND - 1]
/** Seconds in which a symbol shrinks before it changes, and how small it is when it goes. */
const [SHRINKS, SMALL] = [0.5, 0.67]
/** The new one comes smaller still, and grows a little too large first. */
const [COMES, GROWN] = [0.6, 1.05]
/** Seconds in which what has played behind it goes. */
const GOES = 0.1

/** What stands in the cells of the reels, and how it shows a win in still pictures. */
export class ReelWindow extends WindowNode {
  private readonly columns: CellSymbol[][]
  private grid: Grid
  private shade?: Shape

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super(game.grid.width, game.grid.height)
    this.setAnchor(0.5)
    this.grid = game.grid
    this.columns = Array.from({ length: this.grid.cols }, () => [])
    this.layOut()
  }

  /** Fits the cells to the module that is shown. */
  layOut(): void {
    const { game, group } = this
    const { grid } = game
    this.grid = grid
    this.setSize(grid.width, grid.height).place(grid.centre.x, grid.centre.y)
    this.columns.forEach((column, reel) => {
      while (column.length < grid.rows + 2) column.push(this.add(new CellSymbol(game, group)))
      for (const cell of column.splice(grid.rows + 2)) cell.remove()
      for (const cell of column) cell.place(grid.cellWidth / 2 + reel * grid.stepX, 0)
      this.moveReel(reel, 0)
    })
  }

  /** @param offset how far the symbols of a reel stand below their places */
  moveReel(reel: number, offset: number): void {
    const { grid } = this
    const top = grid.height - grid.cellHeight / 2 + grid.stepY - offset
    const column = this.columns[reel]!
    for (let i = 0; i < column.length; i++) column[i]!.moveTo(top - i * grid.stepY)
  }

  /** The symbols of a reel move on by a row; the cell of the lowest shows the one that comes in at the top. */
  pass(reel: number, symbol: number, value: number): void {
    const column = this.columns[reel]!
    column.unshift(column.pop()!)
    if (column[0]!.show(symbol, reel, value)) column[0]!.setBack()
  }

  /** Shows the symbols of a reel with their values, the hidden ones above and below the window included. */
  fill(reel: number, symbols: readonly number[], values: readonly number[]): void {
    const column = this.columns[reel]!
    for (let i = 0; i < symbols.length; i++) if (column[i]!.show(symbols[i]!, reel, values[i])) column[i]!.setBack()
  }

  /** Amounts follow the bet. Symbols stay as they are: what makes them golden may be over. */
  showAmounts(): void {
    for (const cell of this.columns.flat()) cell.showAmount()
  }

  /** Draws the symbols of a reel in their order. */
  arrangeReel(reel: number): void {
    for (const cell of this.columns[reel]!) cell.z = cell.info?.order ?? 0
  }

  /** Darkens all but some symbols, which may pass while it is dark. 1 is as dark as it gets. */
  dim(amount: number, bright: readonly number[]): void {
    const { width, height } = this.grid
    this.shade ??= this.add(new Shape(), GROUND)
    this.shade.clear().rect(0, 0, width, height, 0, amount * DARK)
    const grey = Math.round(255 * (1 - amount * DARK)) * 0x010101
    for (const cell of this.columns.flat()) cell.color = bright.includes(cell.id!) ? 0xffffff : grey
  }

  /** The symbol in a cell of the window. */
  cell(index: number): CellSymbol | undefined {
    return this.columns[this.grid.reelOf(index)]?.[(index % this.grid.rows) + 1]
  }

  /** Shows every symbol as it is, but for resting ones that a component draws. */
  showAll(turning = false): void {
    this.columns.forEach((column, reel) => {
      for (const cell of column) {
        cell.visible = true
        cell.endShine()
        cell.setBack()
      }
      this.arrangeReel(reel)
    })
    if (!turning) this.cover()
  }

  /** What a component draws shows nothing here; of one reel alone when it is named. */
  cover(reel?: number): void {
    for (const index of this.game.covered(this.group))
      if (reel === undefined || reel === this.grid.reelOf(index)) this.cell(index)?.vanish()
  }

  /** Makes room for winning symbols that move; the others light up when they count. */
  showWin(cells: readonly number[], counted: boolean): void {
    this.showAll()
    // Whatever has won is seen the moment it counts; its turns come after that.
    for (const index of cells)
      if (this.moves(index)) this.cell(index)!.visible = false
      else if (counted) this.shine(index)
    this.cover()
  }

  /** Puts pictures behind the symbols until all are shown again, or takes them away. */
  setBacks(picture?: (cell: number) => string): void {
    for (let index = 0; index < this.grid.cells; index++) this.cell(index)!.setBack(picture?.(index))
  }

  /** What has its turn: symbols that don't move swell and light up. */
  blink(cells: readonly number[], show: boolean): void {
    const { rise = false } = this.game.def.stills ?? {}
    if (rise) for (const reel of this.columns.keys()) this.arrangeReel(reel)
    for (const index of cells) {
      const cell = this.cell(index)
      if (!cell || this.moves(index)) continue
      if (show) this.shine(index)
      if (rise) cell.z = RISEN
    }
  }

  private get changing(): readonly CellSymbol[] {
    return [...this.game.math.changes.keys()].map((index) => this.cell(index)!)
  }

  /** Symbols that change give way to the new ones, which come after `swap`. */
  change({ swap, goes, under }: ChangeDef): void {
    const { game } = this
    for (const cell of this.changing) {
      if (goes === 'hides') cell.visible = false
      if (goes === 'shrinks') cell.run(sequence(scaleTo(SHRINKS, SMALL).ease(ease.cubicOut), hide()))
      if (!under) continue
      const { frames, frameTime } = game.res.clip(under)
      const stays = delay(swap - frames.length * frameTime)
      this.add(new SlotSprite(undefined, game), BEHIND)
        .place(cell.x, cell.y)
        .run(sequence(animate(frames, frameTime), stays, fadeAway(GOES)))
    }
  }

  /** The new symbols are there. */
  changed({ goes }: ChangeDef): void {
    for (const cell of this.changing) {
      cell.visible = true
      if (goes === 'shrinks') cell.setScale(COMES).run(sequence(scaleTo(0.2, GROWN), scaleTo(0.1, 1)))
    }
    for (const reel of this.columns.keys()) this.arrangeReel(reel)
    this.cover()
  }

  /** A part of a tall symbol would tear it. */
  private shine(index: number): void {
    const { stills: { blink = true } = {}, tall = [] } = this.game.def
    const cell = this.cell(index)!
    const blinks = typeof blink === 'function' ? blink(this.game) : blink
    if (blinks && !tall.some(({ parts }) => parts.includes(cell.id!))) cell.shine()
  }

  private moves(index: number): boolean {
    return this.game.def.stills?.hide !== false && this.cell(index)?.info?.animation !== undefined
  }
}
