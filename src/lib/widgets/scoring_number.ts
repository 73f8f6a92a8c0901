// No game has this yet: it is seen in `test/preview`, screen "widgets".
import { call, type Node, type Running, sequence, tween } from '../../engine'

/** A part of a count: how many ranges it covers, and its speed in units a second. */
export interface CountPhase {
  ranges: number
  speed: number
}

/** Phases by bet level: the higher the bet, the faster the count. */
export const COUNT_PHASES: readonly (readonly CountPhase[])[] = /* @__PURE__ */ (
  [
    [80, 150, 300, 800],
    [80, 150, 300, 800],
    [200, 300, 500, 1000],
    [200, 300, 500, 1000],
    [200, 300, 500, 1000],
    [200, 300, 500, 1000],
    [500, 800, 1000, 3000, 5000],
    [500, 800, 1000, 3000, 5000],
  ] as const
).map((speeds) => speeds.map((speed, i) => ({ ranges: [5, 10, 20, 50, 999_999][i]!, speed: speed * 80 })))

/** Rolls a number label to an amount, in a given time or ever faster. */
export class ScoringNumber {
  private target: number
  private running?: Running
  private onEnd?: () => void

  constructor(private readonly label: Node & { number: number }) {
    this.target = label.number
  }

  /** Counts through phases of growing speed; `range` is the unit that their lengths are given in. */
  roll(from: number, to: number, phases: readonly CountPhase[], range: number, onEnd?: () => void): void {
    const parts = []
    let start = from
    for (const [i, { ranges, speed }] of phases.entries()) {
      const end = i === phases.length - 1 ? to : Math.min(start + range * ranges, to)
      parts.push(this.part(start, end, Math.abs(end - start) / speed))
      start = end
      if (start >= to) break
    }
    this.start(to, parts, onEnd)
  }

  rollWithTime(seconds: number, from: number, to: number, onEnd?: () => void): void {
    this.start(to, [this.part(from, to, seconds)], onEnd)
  }

  /** Ends the count at its target, or at another number, and tells the end unless it is to be `silent`. */
  stopRoll(number = this.target, silent = false): void {
    this.running?.stop()
    this.target = this.label.number = number
    if (silent) this.onEnd = undefined
    this.end()
  }

  add(number: number): void {
    this.stopRoll(this.target + number)
  }

  private part(from: number, to: number, seconds: number) {
    return tween(seconds, from, to, (value) => {
      this.label.number = Math.ceil(value)
    })
  }

  private start(to: number, parts: ReturnType<typeof tween>[], onEnd?: () => void): void {
    this.running?.stop()
    this.target = to
    this.onEnd = onEnd
    this.running = this.label.run(
      sequence(
        ...parts,
        call(() => this.end()),
      ),
    )
  }

  private end(): void {
    const told = this.onEnd
    this.onEnd = undefined
    told?.()
  }
}
