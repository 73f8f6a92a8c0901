import { type Picture, Sprite } from '../../engine'

/** What sets one kind of falling thing apart from another; a pair is the least and the most. */
export interface FallingKind {
  /** Larger ones fall and swing more slowly. */
  seconds: readonly [number, number]
  scale: readonly [number, number]
}

export const MONEY: FallingKind = { seconds: [1, 1.5], scale: [0.5, 0.9] }
export const STAR: FallingKind = { seconds: [2, 3], scale: [0.4, 0.8] }

/** The area to fall through. */
export interface FallingArea {
  width: number
  height: number
  /** Where the swinging begins. */
  bottom: number
}

/** Drops from above the screen, swings aside like a leaf near the bottom, and starts again from the top. */
export class Falling extends Sprite {
  private falling = true
  private seconds = 1
  private startX = 0
  private startY = 0
  private endY = 0
  private middleX = 0

  constructor(
    picture: Picture,
    private readonly kind: FallingKind,
    private readonly area: FallingArea,
    private readonly random: () => number = Math.random,
  ) {
    super(picture)
    this.setScale(this.between(kind.scale))
    this.rotation = this.between([-10, 10])
    this.restart()
  }

  override update(): void {
    const { x, y } = this
    if (this.falling) {
      this.y = y - ((this.startY - y) / this.seconds / 60 + 10)
      this.falling = this.y >= this.endY
      return
    }
    // Sideways to the middle of the swing it rises, beyond it sinks.
    const way = Math.sign(this.middleX - this.startX)
    const left = this.middleX - x
    const step = Math.ceil(Math.abs(left) / (this.seconds * 2) / 60) + 20
    const slope = Math.abs(left / (this.middleX - this.startX)) * 0.4 + 0.3
    const sinks = left * way <= 0
    this.place(x + step * (1 - slope) * way, y + step * slope * (sinks ? -1 : 1))
    if (this.y < this.endY - 50) this.restart()
  }

  private restart(): void {
    const { width, height, bottom } = this.area
    this.falling = true
    this.startX = this.between([0, width])
    this.startY = height + this.between([100, 150])
    this.endY = bottom - this.between([30, 50])
    this.seconds = this.between(this.kind.seconds)
    this.middleX = this.startX + this.between([100, 150]) * (this.random() > 0.5 ? -1 : 1)
    this.place(this.startX, this.startY)
  }

  private between([from, to]: readonly [number, number]): number {
    return from + this.random() * (to - from)
  }
}
