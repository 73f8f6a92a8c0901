import { animate, clearAway, delay, ease, forever, moveTo, Node, place, rotateTo, Sprite, sequence } from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'

/** Seconds in which a ship crosses the sky, and between two crossings. */
const [CROSSING, PAUSE] = [16.5, [2, 8]] as const

type Place = readonly [x: number, y: number]
/** A ship flies from its place to one of some ends, all beyond the widest screen. */
const SHIPS = {
  landscape: [
    { picture: 'flyship_1', from: [1580, 640], to: [[-300, 664] as Place, [-300, 652] as Place] },
    { picture: 'flyship_2', from: [-300, 652], to: [[1580, 630] as Place, [1580, 666] as Place, [1580, 652] as Place] },
  ],
  portrait: [
    { picture: 'flyship_1', from: [953, 1110], to: [[-232, 1120] as Place] },
    { picture: 'flyship_2', from: [-232, 1010], to: [[953, 1090] as Place, [953, 1010] as Place] },
  ],
} as const

/** Lying there is less sky above the town. */
const SHIP_SIZE = { landscape: 0.6, portrait: 1 } as const

/** Beams of light from the quay, by their feet, with the angles between which they swing. Upright there is no room. */
const SPOTLIGHTS = [
  [60, 250, -18, 22, 5],
  [190, 240, 8, 38, 6.2],
  [1090, 240, -38, -8, 5.6],
  [1220, 250, -22, 18, 6.6],
] as const

const any = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)]!

/** What moves above the harbour: ships that hang on balloons, and beams of light. */
export class Sky extends Node {
  constructor({ res, orientation }: Game) {
    super()
    if (orientation === 'landscape')
      for (const [x, y, from, to, time] of SPOTLIGHTS) {
        const beam = this.add(new Sprite(res.picture('spotlight'))).setAnchor(0.5, 0)
        beam.place(x, y).rotation = from
        beam.glow = true
        beam.run(forever(sequence(rotateTo(time, to).ease(ease.sineInOut), rotateTo(time, from).ease(ease.sineInOut))))
      }
    for (const { picture, from, to } of SHIPS[orientation]) {
      const ship = this.add(new Sprite(res.picture(picture)))
        .place(from[0], from[1])
        .setScale(SHIP_SIZE[orientation])
      const fly = () => {
        const [x, y] = any<Place>(to)
        ship.run(sequence(place(from[0], from[1]), moveTo(CROSSING, x, y)))
        this.after(CROSSING + PAUSE[0] + Math.random() * (PAUSE[1] - PAUSE[0]), fly)
      }
      this.after(Math.random() * PAUSE[1], fly)
    }
  }
}

/** Fountains on both sides, from the outermost reel outwards: their places from an edge of the screen, and their size. */
const FOUNTAINS = [
  [158, 207, 1],
  [127, 196, 0.9],
  [104, 230, 1.3],
  [80, 207, 1],
  [52, 196, 0.9],
  [26, 230, 1.3],
] as const
/** Upright they stand above the reels. */
const RISE = 835

/** When the jets of each fountain rise in a style, and how long the style lasts. */
const STYLES: readonly { lasts: number; jets: (fountain: number) => readonly number[] }[] = [
  { lasts: 4, jets: (fountain) => [(5 - fountain) * 0.33] },
  { lasts: 5, jets: () => [0, 1.32, 2.64] },
  { lasts: 4, jets: (fountain) => [[0, 2, 3, 2, 1, 0][fountain]! * 0.363] },
]

/** The fountains of the free game dance in three styles. */
export class WaterDance extends Node implements Receiver {
  private readonly fountains: readonly (readonly Sprite[])[]

  private playing = false

  constructor(private readonly game: Game) {
    super()
    const upright = game.orientation === 'portrait'
    this.fountains = FOUNTAINS.map(([aside, y, size]) =>
      [aside, game.scene.width - aside].flatMap((x) =>
        STYLES.map(() =>
          this.add(new Sprite())
            .place(x, y + (upright ? RISE : 0))
            .setScale(size),
        ),
      ),
    )
  }

  onState(): void {
    if (this.playing || this.game.controller.group === 'base') return
    this.playing = true
    this.play(0)
  }

  private play(style: number): void {
    const { lasts, jets } = STYLES[style]!
    const { frames, frameTime } = this.game.res.clip('water_dance')
    this.fountains.forEach((sprites, fountain) => {
      sprites.forEach((sprite, i) => {
        const at = jets(fountain)[i % STYLES.length]
        if (at !== undefined) sprite.run(sequence(delay(at), animate(frames, frameTime)))
      })
    })
    this.after(lasts, () => this.play((style + 1) % STYLES.length))
  }
}

/** Where fireworks burst, and the seconds from one to the next, with many and with few. */
const FIREWORKS = {
  landscape: [
    [1, 305, 655, 2.31, 3, 2],
    [2, 192, 612, 2.31, 3, 1],
    [2, 920, 650, 1.88, 2.8, 3],
    [2, 926, 664, 2.21, 2.6, 3],
    [2, 1293, 490, 1.65, 2.5, 4],
    [3, 185, 549, 1.98, 3, 1],
    [3, 1109, 616, 1.8, 2.8, 4],
    [3, 28, 629, 1.65, 3, 1],
  ],
  portrait: [
    [1, 361, 1020, 2.1, 3, 2],
    [2, 619, 1110, 1.65, 2.8, 2],
    [2, 77, 1074, 2.64, 3.3, 1],
    [3, 636, 969, 1.98, 3.2, 2],
    [3, 188, 1110, 1.98, 2.8, 1],
  ],
} as const
/** Seconds in which what still burns goes out. */
const GOES = 0.25
/** Stakes from which a win sets off few fireworks, and many. */
const [FEW, MANY] = [10, 25]

const SHOWS: Record<Group, { opens: State; closes: readonly State[] }> = {
  base: { opens: 'SHOWWIN', closes: ['WAIT', 'SPIN', 'F_TRANSLATE'] },
  free: { opens: 'F_SHOWWIN', closes: ['F_WAIT', 'IDLE', 'ENDGAME'] },
}

/** Fireworks over the bay for large wins. */
export class Fireworks extends Node implements Receiver {
  private shows = 0

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
  }

  onState(state: State): void {
    const { opens, closes } = SHOWS[this.group]
    if (closes.includes(state)) this.close()
    if (state === opens) this.open()
  }

  private close(): void {
    this.shows++
    clearAway(this, GOES)
  }

  private open(): void {
    const { math, orientation } = this.game
    this.close()
    const stakes = math.amounts.shown / (math.current?.bet.total ?? 1)
    if (stakes < FEW) return
    for (const [kind, x, y, many, few, sound] of FIREWORKS[orientation])
      this.burst(kind, x, y, stakes < MANY ? few : many, `sound_firework${sound}`)
  }

  /** One burst after the other, each some time after the last. */
  private burst(kind: number, x: number, y: number, every: number, sound: string): void {
    const { res, sounds } = this.game
    const { frames, frameTime } = res.clip(`firework_${kind}`)
    const sprite = this.add(new Sprite()).place(x, y).setScale(2)
    sprite.glow = true
    const { shows } = this
    const again = () => {
      if (shows !== this.shows) return
      sprite.run(animate(frames, frameTime))
      sounds.play(sound)
      this.after(frames.length * frameTime + wait(), again)
    }
    const wait = () => -Math.log(1 - Math.random()) * every
    this.after(wait() / 3, again)
  }
}
