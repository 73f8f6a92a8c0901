import { Node, type Picture, Sprite } from '../../engine'

const wave = (at: number) => Math.max(0, Math.cos(2 * Math.PI * at)) ** 2

/** How bright a lamp is at a time. */
const SHOWS = {
  /** Some lights run along. */
  standby: (lamp: number, time: number) => wave(lamp / 8 - time * 0.55),
  /** The same in a hurry. */
  spin: (lamp: number, time: number) => wave(lamp / 6 - time * 2.4),
  /** Every other one, in turn. */
  win: (lamp: number, time: number) => (Math.floor(time * 8) + lamp) % 2,
}

/** Light for the lamps of a frame, in the order in which it runs along them. */
export class RunningLights extends Node {
  show: keyof typeof SHOWS = 'standby'
  private readonly lamps: Sprite[]
  private time = 0

  constructor(light: Picture, places: readonly (readonly [x: number, y: number])[], scale = 1) {
    super()
    this.lamps = places.map(([x, y]) => {
      const lamp = this.add(new Sprite(light))
      lamp.place(x, y).setScale(scale)
      lamp.glow = true
      return lamp
    })
  }

  override update(dt: number): void {
    this.time += dt
    const bright = SHOWS[this.show]
    for (const [i, lamp] of this.lamps.entries()) lamp.opacity = 255 * bright(i, this.time)
  }
}
