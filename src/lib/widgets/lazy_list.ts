import { moveTo, type Node, ScrollArea, Shape, STEP } from '../../engine'

/** Between two ticks of a list that is scrolled fast. */
const TICK_PAUSE = 0.06
/** Seconds in which rows close a gap. */
const CLOSE = 0.2
const BAR = { width: 10, opacity: 178, fade: 6 }

/** A long list that makes one row a step, so that opening it holds nothing up, and draws only those in sight. */
export class LazyList extends ScrollArea {
  /** Called when the player has scrolled by the height of a row. */
  onTick?: () => void
  readonly rows: Node[] = []
  /** Shows where in the list one is, while it moves. */
  private readonly bar: Shape
  private readonly barLength: number
  private made = 0
  private last = 0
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
    this.barLength = (height * height) / this.content.height
    this.bar = this.add(new Shape(), 1).rect(0, 0, BAR.width, this.barLength, 0xffffff, 1, BAR.width / 2)
    this.bar.opacity = 0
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
    this.moveBar()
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

  private moveBar(): void {
    const { bar, offset, reach } = this
    if (offset !== this.last && reach > 0) {
      bar.opacity = BAR.opacity
      bar.place(this.width - BAR.width, (this.height - this.barLength) * (1 - offset / reach))
    } else bar.opacity = Math.max(0, bar.opacity - BAR.fade)
    this.last = offset
  }
}
