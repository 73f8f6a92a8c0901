import { type Bundle, Node, Sprite } from '../../engine'
import type { PrizeWheel } from './prize_wheel'

const LAMPS = 24
/** How far the lamps are from the hub. */
const REACH = 279.5

/** How bright each lamp is at a time. */
const SHOWS = {
  standby: (lamp: number, time: number) => wave(lamp / 8 - time * 0.55),
  spin: (lamp: number, time: number) => wave(lamp / 6 - time * 2.4),
  win: (lamp: number, time: number) => (Math.floor(time * 8) + lamp) % 2,
}
const wave = (at: number) => Math.max(0, Math.cos(2 * Math.PI * at)) ** 2

/** The golden frame with lights that run around it. */
export class WheelFrame extends Node {
  lights: keyof typeof SHOWS = 'standby'
  private readonly frame: Sprite
  private readonly lamps: Sprite[]
  private time = 0

  constructor(private readonly res: Bundle) {
    super()
    this.frame = this.add(new Sprite(res.picture('dw_wheel_frame')))
    this.lamps = Array.from({ length: LAMPS }, (_, i) => {
      const lamp = this.add(new Sprite(res.picture('light')))
      const turn = (-2 * Math.PI * i) / LAMPS
      lamp.place(Math.cos(turn) * REACH, Math.sin(turn) * REACH).setScale(0.85)
      lamp.glow = true
      return lamp
    })
  }

  /** The frame of the bought wheel. */
  enrich(): void {
    this.frame.picture = this.res.picture('dw_wheel_frame_sp')
  }

  override update(dt: number): void {
    this.time += dt
    const bright = SHOWS[this.lights]
    for (const [i, lamp] of this.lamps.entries()) lamp.opacity = 255 * bright(i, this.time)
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
