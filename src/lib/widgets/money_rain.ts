import { animate, type Clip, forever, NO_PICTURE, Node, type Picture } from '../../engine'
import { Falling, type FallingArea, MONEY, STAR } from './falling'

/** A rain of banknotes and stars for a great win. It falls until the node is removed. */
export class MoneyRain extends Node {
  constructor(
    /** The turning banknote. */
    money: Clip,
    stars: readonly Picture[],
    private readonly area: FallingArea = { width: 1280, height: 720, bottom: 80 },
    private readonly random: () => number = Math.random,
    /** How many banknotes and stars there are once all have come. */
    { notes = 50, lights = 30 } = {},
  ) {
    super()
    this.setSize(area.width, area.height)
    for (let i = 0; i < notes; i++)
      this.soon(() => {
        const note = this.add(new Falling(money.frames[0] ?? NO_PICTURE, MONEY, this.area, this.random))
        if (money.frames.length) note.run(forever(animate(money.frames, money.frameTime)))
      })
    for (let i = 0; i < lights; i++)
      this.soon(() => {
        const star = stars[Math.floor(this.random() * stars.length)] ?? NO_PICTURE
        this.add(new Falling(star, STAR, this.area, this.random), 1)
      })
  }

  private soon(add: () => void): void {
    this.after(this.random() * 2, add)
  }
}
