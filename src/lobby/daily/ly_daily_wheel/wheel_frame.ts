import { type Bundle, Node, Sprite } from '../../../engine'
import { RunningLights } from '../../../lib/widgets'
import type { PrizeWheel } from './prize_wheel'

/** Lamps on the frame, and how far from the hub. */
const LAMPS = Array.from({ length: 24 }, (_, i): [number, number] => {
  const turn = (-2 * Math.PI * i) / 24
  return [Math.cos(turn) * 279.5, Math.sin(turn) * 279.5]
})

/** The golden frame with lights that run around it. */
export class WheelFrame extends Node {
  readonly lights: RunningLights
  private readonly frame: Sprite

  constructor(private readonly res: Bundle) {
    super()
    this.frame = this.add(new Sprite(res.picture('dw_wheel_frame')))
    this.lights = this.add(new RunningLights(res.picture('light'), LAMPS, 0.85))
  }

  /** The frame of the bought wheel. */
  enrich(): void {
    this.frame.picture = this.res.picture('dw_wheel_frame_sp')
  }
}

/** A peg lifts the pointer over the last part of its sector. */
const TOUCH = 0.16
const LIFT = 24

/** Hangs at its round end; the pegs of the wheel lift it, and it falls back. */
export class Pointer extends Sprite {
  private lift = 0

  constructor(
    res: Bundle,
    private readonly wheel: () => PrizeWheel,
  ) {
    super(res.picture('dw_arrow'))
    this.setAnchor(0.3, 0.52)
  }

  override update(): void {
    const pushed = Math.max(0, (this.wheel().passed - 1 + TOUCH) / TOUCH) * LIFT
    this.lift = Math.max(pushed, this.lift * 0.82)
    this.rotation = -this.lift
  }
}
