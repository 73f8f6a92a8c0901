import { type Clock, Node, type Timer } from '../../engine'

/** A moment on the clock that time runs towards, also while a scene waits or the page is hidden. */
export class Countdown {
  /** Called when the time has run out. */
  onEnd?: () => void
  /** The moment; none when nothing is counted. */
  private deadline?: number
  private timer?: Timer

  constructor(private readonly clock: Clock) {}

  /** Counts so many seconds from now; a negative number counts nothing. */
  start(seconds: number): void {
    this.stop()
    if (!(seconds >= 0)) return
    this.deadline = this.clock.now + seconds
    this.timer = this.clock.after(seconds, () => this.onEnd?.())
  }

  stop(): void {
    this.timer?.stop()
    this.timer = this.deadline = undefined
  }

  /** Whole seconds left: 0 once the time has run out, -1 when nothing is counted. */
  get left(): number {
    if (this.deadline === undefined) return -1
    return Math.max(0, Math.ceil(this.deadline - this.clock.now - 1e-6))
  }
}

/** Writes the time that a countdown has left into a label. */
export class CountdownLabel extends Node {
  private shown?: number

  /** @param label what shows the time; it becomes a part of this node, and is hidden while nothing is counted */
  constructor(
    private readonly countdown: Countdown,
    private readonly label: Node & { text: string },
    private readonly format: (seconds: number) => string,
  ) {
    super()
    this.add(label)
    this.update()
  }

  override update(): void {
    const { left } = this.countdown
    if (left === this.shown) return
    this.shown = left
    this.label.visible = left >= 0
    if (left >= 0) this.label.text = this.format(left)
  }
}
