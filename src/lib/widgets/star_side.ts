// No game has this yet: it is seen in `test/preview`, screen "money".
import { type Picture, Sprite } from '../../engine'

/** A star that flies in from an edge of the screen in an arc, again and again. */
export class Star_Side extends Sprite {
  private readonly startX: number
  private readonly startY: number
  /** Where the arc is highest. */
  private readonly topX: number
  private readonly pace: number

  constructor(picture: Picture, left: boolean, width: number, random: () => number = Math.random) {
    super(picture)
    this.startX = left ? 0 : width
    this.topX = random() * 250 + (left ? 100 : width - 350)
    this.startY = random() * 50 + 200
    this.pace = random() * 0.06 + 0.08
    this.setScale(random() * 0.3 + 0.7)
    this.rotation = random() * 20 - 10
    this.place(this.startX, this.startY)
  }

  override update(): void {
    const { x, y, startX, topX } = this
    if (y < 0) {
      this.place(startX, this.startY)
      return
    }
    const way = Math.sign(topX - startX)
    const left = topX - x
    const step = Math.ceil(Math.abs(left) * this.pace) + 10
    const slope = Math.abs(left / (topX - startX)) * 0.6 + 0.2
    this.place(x + step * (1 - slope) * way, y + step * slope * (left * way <= 0 ? -1 : 1))
  }
}
