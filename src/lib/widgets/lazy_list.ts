import { moveTo, type Node, ScrollArea, STEP } from '../../engine'
import { ScrollBar } from './scroll_bar'

/** Between two ticks of a list that is scrolled fast. */
const TICK_PAUSE = 0.06
/** Seconds in which rows close a gap. */
const CLOSE = 0.2

/** A long list that makes one row a step, so that opening it holds nothing up, and draws only those in sight. */
export class LazyList extends ScrollArea {
  /** Called when the player has scrolled by the height of a row. */
  onTick?: () => void
  readonly rows: Node[] = []
  private made = 0
  private ticked = 0
  private quiet = 0

  constructor(
    width: number,
    height: number,
    private readonly rowHeight: number,
    private readonly count: number,
    /** Makes a row; its upper-left corner is put into its place. */
    private readonly makeRow: (index: number) => Node,
  ) {
    super(width, height)
    this.setContentSize(width, count * rowHeight)
    this.add(new ScrollBar(this, 10), 1)
  }

  override update(): void {
    super.update()
    if (this.made < this.count) this.addRow()
    const { rows, rowHeight, offset } = this
    const first = Math.floor(offset / rowHeight)
    const end = Math.ceil((offset + this.height) / rowHeight)
    rows.forEach((row, i) => {
      row.visible = i >= first && i < end
    })
    this.quiet -= STEP
    if (this.quiet > 0 || Math.abs(offset - this.ticked) < rowHeight) return
    this.ticked = offset
    this.quiet = TICK_PAUSE
    this.onTick?.()
  }

  /** Takes a row out; those below it move up. */
  drop(row: Node): void {
    const at = this.rows.indexOf(row)
    if (at < 0) return
    this.rows.splice(at, 1)
    row.remove()
    for (let i = at; i < this.rows.length; i++) this.rows[i]!.run(moveTo(CLOSE, 0, this.topOf(i)))
  }

  private topOf(index: number): number {
    return this.content.height - index * this.rowHeight
  }

  private addRow(): void {
    const row = this.content.add(this.makeRow(this.made++))
    row.setAnchor(0, 1).place(0, this.topOf(this.rows.length))
    this.rows.push(row)
  }
}
