import { type ScrollArea, Shape } from '../../engine'

const [SHOWN, FADE] = [178, 6]

/** Shows at the right side of a window how much of its content is in sight, and which part, while that moves. */
export class ScrollBar extends Shape {
  private readonly length: number
  private last = 0

  constructor(
    private readonly window: ScrollArea,
    private readonly thick: number,
  ) {
    super()
    const { height, content } = window
    this.length = (height * height) / content.height
    this.rect(0, 0, thick, this.length, 0xffffff, 1, thick / 2)
    this.opacity = 0
  }

  override update(): void {
    const { window, thick, length, last } = this
    const { offset, reach } = window
    if (offset !== last && reach > 0) {
      this.opacity = SHOWN
      this.place(window.width - thick, (window.height - length) * (1 - offset / reach))
    } else this.opacity = Math.max(0, this.opacity - FADE)
    this.last = offset
  }
}
