import { Node, type Timer } from '../../engine'
import { scroingNum } from '../scroing_num'

/** Counts an amount up to its total, one step of a fixed size sixty times a second. */
export class CountUp extends Node {
  /** The amount reached so far. */
  value = 0
  private target = 0
  private timer?: Timer
  private told?: () => void

  /** @param show draws the amount; called for every step */
  constructor(private readonly show: (value: number) => void) {
    super()
  }

  get running(): boolean {
    return this.timer !== undefined && !this.ended
  }

  /** Starts a count in place of the one before, whose end is then not told. A step may depend on the amount reached. */
  count(
    from: number,
    to: number,
    onEnd?: () => void,
    step: number | ((value: number) => number) = scroingNum(to - from),
  ): void {
    this.stop()
    this.value = from
    this.target = to
    this.told = onEnd
    this.timer = this.every(0, () => {
      const next = this.value + (typeof step === 'function' ? step(this.value) : step)
      if (next < to) {
        this.value = next
        this.show(next)
      } else this.skip()
    })
  }

  /** Shows the total at once and tells the end. */
  skip(): void {
    if (!this.running) return
    this.stop()
    this.value = this.target
    this.show(this.value)
    this.told?.()
  }

  /** Leaves the count where it is. */
  stop(): void {
    this.timer?.stop()
    this.timer = undefined
  }
}
