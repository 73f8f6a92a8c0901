import {
  type Bundle,
  delay,
  ease,
  fadeTo,
  forever,
  moveBy,
  moveTo,
  Node,
  type ParticleFile,
  Particles,
  rotateBy,
  rotateTo,
  Sprite,
  scaleTo,
  sequence,
} from '../../../engine'

/** The clock of the day's free spin. */
export class Clock_Anm extends Node {
  private readonly hour: Sprite
  private readonly minute: Sprite

  constructor(res: Bundle) {
    super()
    this.add(new Sprite(res.picture('clock')))
    this.hour = this.add(new Sprite(res.picture('clock_hour')))
    this.minute = this.add(new Sprite(res.picture('clock_minute')))
    this.hour.rotation = -54
    this.minute.rotation = 50
  }

  startAnm(): void {
    this.setScale(0)
    this.run(sequence(delay(0.45), scaleTo(0.5, 1).ease(ease.backOut)))
  }

  /** A day passes in a moment. */
  spinAnm(): void {
    this.minute.run(rotateBy(7, 12 * 360).ease(ease.quadInOut))
    this.hour.run(rotateBy(7, 360).ease(ease.quadInOut))
  }
}

const SPARKS: ParticleFile = {
  picture: '',
  count: 80,
  duration: 1.8,
  life: [0.9, 0.25],
  angle: [172, 26],
  speed: [430, 160],
  gravityY: -140,
  startSize: [42, 20],
  endSize: [4, 3],
  startSpin: [0, 180],
  endSpin: [200, 180],
  startColor: [1, 0.95, 0.6, 1],
  endColor: [1, 0.4, 0.9, 0],
  glow: true,
}

const sway = (seconds: number, degrees: number) => rotateTo(seconds, degrees).ease(ease.sineInOut)
const rise = (height: number) => moveBy(1.7, 0, height).ease(ease.sineInOut)

/** Turns the wheel by magic. */
export class Genie extends Node {
  private readonly body: Sprite
  private readonly wand: Sprite

  constructor(private readonly res: Bundle) {
    super()
    this.body = this.add(new Sprite(res.picture('human')))
    this.wand = this.add(new Sprite(res.picture('wand')), 1)
    this.wand.setAnchor(0.15).setScale(-1, 1).place(-86, -14)
    this.body.run(forever(sequence(sway(1.6, 2.5), sway(1.6, -2.5))))
    this.run(forever(sequence(rise(10), rise(-10))))
    this.standAnm()
  }

  /** Comes out from behind the wheel. */
  startAnm(): void {
    const { x, y } = this.body
    this.body.place(x - 150, y - 170).setScale(0.2).opacity = 0
    this.body.run(moveTo(0.66, x, y).ease(ease.quadOut))
    this.body.run(scaleTo(0.66, 1).ease(ease.backOut))
    this.body.run(fadeTo(0.25, 255))
    this.wand.setScale(0)
    this.wand.run(sequence(delay(0.66), scaleTo(0.3, -1, 1).ease(ease.backOut)))
  }

  standAnm(): void {
    this.wand.stopActions()
    this.wand.run(forever(sequence(sway(1.2, 8), sway(1.2, -6))))
  }

  /** A stroke of the wand, and sparks fly to the wheel. */
  spinAnm(): void {
    this.wand.stopActions()
    const stroke = [rotateTo(0.35, 36).ease(ease.quadOut), rotateTo(0.18, -44).ease(ease.quadIn)]
    this.wand.run(sequence(...stroke, forever(sequence(sway(0.4, -30), sway(0.4, -44)))))
    this.after(0.5, () => {
      this.add(new Particles({ file: SPARKS, picture: this.res.picture('star') }), 2).place(-170, 30)
    })
  }
}
