// No game has this yet: it is seen in `test/preview`, screen "games".
import { Label, ScrollArea } from '../../engine'

const ROW = 40
const WIDTH = 100
const HEIGHT = 5 * ROW

/** A list of values to scroll through. The one in the middle is chosen; the others shrink and darken with distance. */
export class NumberColumn extends ScrollArea {
  /** The player has chosen another value. */
  onChoose?: (index: number) => void
  /** Another value has come to the middle under the player's hand. */
  onTick?: () => void
  private readonly labels: Label[]
  private readonly values: Label[]
  private chosen = 0
  private middle = 0
  private drawn = Number.NaN
  private moved = false

  constructor(texts: readonly string[]) {
    super(WIDTH, HEIGHT)
    this.setAnchor(0.5)
    this.setContentSize(WIDTH, ROW * (texts.length + 4))
    const make = (text: string, row: number) => {
      const label = this.content.add(new Label(text, { size: 38 }))
      label.place(WIDTH / 2, this.content.height - HEIGHT / 2 - row * ROW)
      return label
    }
    this.values = texts.map(make)
    const ends = texts.length > 1 ? [make('-', -1), make('-', texts.length)] : []
    this.labels = [...this.values, ...ends]
    this.paint()
  }

  /** Which value is chosen. */
  get index(): number {
    return this.chosen
  }

  get count(): number {
    return this.values.length
  }

  /** Chooses a value and glides there. */
  choose(index: number): void {
    this.chosen = index
    this.scrollTo(index * ROW)
  }

  /** Puts the chosen value into the middle at once. */
  settle(): void {
    this.offset = this.chosen * ROW
    this.paint()
  }

  /** Other texts for the same values. */
  write(texts: readonly string[]): void {
    this.values.forEach((label, i) => {
      label.text = texts[i] ?? ''
    })
  }

  override update(): void {
    super.update()
    const near = Math.min(Math.max(Math.round(this.offset / ROW), 0), this.values.length - 1)
    if (this.moving) {
      this.moved = true
      if (near !== this.middle) this.onTick?.()
    } else if (this.moved) {
      this.moved = false
      const before = this.chosen
      this.choose(near)
      if (near !== before) this.onChoose?.(near)
    }
    this.middle = near
    this.paint()
  }

  private paint(): void {
    if (this.offset === this.drawn) return
    this.drawn = this.offset
    const middle = this.content.height - HEIGHT / 2 - this.offset
    for (const label of this.labels) {
      const away = Math.abs(label.y - middle)
      const grey = Math.round(255 - 2 * away)
      label.visible = grey > 0
      label.color = grey * 0x010101
      label.setScale(1 - (0.175 * away) / 38)
    }
  }
}
