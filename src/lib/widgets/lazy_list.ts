import { type Node, ScrollView, STEP } from '../../engine'

/** Between two ticks of a list that is scrolled fast. */
const TICK_PAUSE = 0.06

/** A long list that makes one row a step, so that opening it holds nothing up, and draws only those in sight. */
export class LazyList extends ScrollView {
  /** Called when the player has scrolled by the height of a row. */
  onTick?: () => void
  readonly rows: Node[] = []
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
  }

  override update(): void {
    super.update()
    const { rows, rowHeight, offset } = this
    if (rows.length < this.count) {
      const row = this.makeRow(rows.length)
      const top = this.content.height - rows.length * rowHeight
      rows.push(this.content.add(row))
      row.setAnchor(0, 1).place(0, top)
    }
    const first = Math.floor(offset / rowHeight)
    const last = Math.ceil((offset + this.height) / rowHeight)
    rows.forEach((row, i) => {
      row.view.visible = i >= first && i < last
    })
    this.quiet -= STEP
    if (this.quiet > 0 || Math.abs(offset - this.ticked) < rowHeight) return
    this.ticked = offset
    this.quiet = TICK_PAUSE
    this.onTick?.()
  }
}
