import type { Node, Timer } from '../../engine'

export type TimelineStep = readonly [seconds: number, run: () => void]

/** Steps of a show, each at its time from now. They wait with the node's scene and end with the node. */
export class Timeline implements Timer {
  private readonly timers: Timer[]

  constructor(node: Node, steps: readonly TimelineStep[]) {
    this.timers = steps.map(([seconds, run]) => node.after(seconds, run))
  }

  /** Calls off the steps that are still to come. */
  stop(): void {
    for (const timer of this.timers) timer.stop()
  }
}
