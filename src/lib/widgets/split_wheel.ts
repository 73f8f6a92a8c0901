import { call, type Ease, ease, type Node, type Picture, rotateBy, Sprite, sequence } from '../../engine'

export interface WheelLayout {
  /** How far from the hub the pieces stand. */
  radius?: number
  /** Where the first sector begins: degrees anticlockwise from the right. The others follow anticlockwise. */
  start?: number
  /** Which way a piece's top points: away from the hub, or so that it reads from the rim towards the hub. */
  reading?: 'outwards' | 'inwards'
}

export interface WheelTurn {
  seconds: number
  /** Whole circles before the last, partial one. */
  circles: number
  /** Where the sector comes to rest: degrees anticlockwise from the right. */
  stopAt: number
  onEnd?: () => void
}

/** A wheel of equal sectors with a piece in each. It turns clockwise. */
export class SplitWheel extends Sprite {
  private readonly range: number
  private readonly start: number

  constructor(
    picture: Picture,
    private readonly pieces: readonly Node[],
    { radius = 0, start = 0, reading = 'outwards' }: WheelLayout = {},
    private readonly random: () => number = Math.random,
  ) {
    super(picture)
    this.range = 360 / pieces.length
    this.start = start
    pieces.forEach((piece, i) => {
      const middle = start + (i + 0.5) * this.range
      const angle = (middle * Math.PI) / 180
      this.add(piece).place(this.width / 2 + Math.cos(angle) * radius, this.height / 2 + Math.sin(angle) * radius)
      piece.rotation = (reading === 'outwards' ? 90 : 180) - middle
    })
  }

  /** Turns until some point of the sector rests at the angle. An unknown sector ends at once, without a turn. */
  turn(sector: number, { seconds, circles, stopAt, onEnd }: WheelTurn, curve: Ease = ease.linear): void {
    const way = this.wayTo(sector, this.random(), stopAt, circles)
    this.run(
      sequence(
        rotateBy(way && seconds, way).ease(curve),
        call(() => onEnd?.()),
      ),
    )
  }

  /** Like `turn`, but runs evenly, slows down, and creeps over the last sectors. */
  creep(sector: number, { seconds, circles, stopAt, onEnd }: WheelTurn, speed: number): void {
    const way = this.wayTo(sector, 0.1 + this.random() * 0.8, stopAt, circles)
    if (!way) {
      this.run(call(() => onEnd?.()))
      return
    }
    const last = Math.min((this.random() + 1) * this.range, 360)
    const slowing = this.random() * 180 + 360 - last
    // With few sectors the slow part would take longer than the whole turn.
    let times = [slowing / this.pieces.length / speed, last / speed] as const
    const most = (seconds * 5) / 6 / (times[0] + times[1])
    if (most < 1) times = [times[0] * most, times[1] * most]
    this.run(
      sequence(
        rotateBy(seconds - times[0] - times[1], way - slowing - last),
        rotateBy(times[0], slowing).ease(SLOWING),
        rotateBy(times[1], last).ease(SLOWING),
        call(() => onEnd?.()),
      ),
    )
  }

  /** Degrees to turn; 0 for a sector that isn't there. */
  private wayTo(sector: number, part: number, stopAt: number, circles: number): number {
    if (!this.pieces[sector]) return 0
    const target = this.start + (sector + part) * this.range
    const way = (target - this.rotation - stopAt) % 360
    return (way > 0 ? way : way + 360) + circles * 360
  }
}

/** Fast at first, slow at the end. */
const SLOWING: Ease = (t) => 2.4 * t * (1 - t) ** 2 + 2.7 * t * t * (1 - t) + t ** 3
