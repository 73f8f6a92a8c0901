import {
  type Bundle,
  delay,
  ease,
  fadeTo,
  forever,
  Label,
  moveTo,
  Node,
  rotateBy,
  Sprite,
  scaleTo,
  sequence,
} from '../../../engine'
import { formatNumber } from '../../../lib/lib_func'
import { Timeline } from '../../../lib/widgets'
import type { WheelSegment } from '../../../model/protocol'
import { Clock_Anm, Genie } from './figures'
import { DAILY, PrizeWheel, SUPER } from './prize_wheel'
import { Pointer, WheelFrame } from './wheel_frame'

/** Where the wheels turn. */
const HUB = [640, 318] as const
const TITLE = [158, 566] as const

/** Both wheels with all that stands around them. */
export class DailyWheel_Anm extends Node {
  readonly daily: PrizeWheel
  readonly super: PrizeWheel
  private readonly frame: WheelFrame
  private readonly pointer: Pointer
  private readonly genie: Genie
  private readonly clock: Clock_Anm
  private readonly backLight: Sprite
  private readonly flash: Sprite
  private readonly title: Sprite
  private readonly superTitle: Sprite
  private readonly best: Label

  constructor(res: Bundle, config: readonly WheelSegment[], superConfig: readonly WheelSegment[]) {
    super()
    const at = <T extends Node>(node: T, [x, y]: readonly [number, number] = HUB): T => this.add(node).place(x, y)
    const sprite = (name: string, place?: readonly [number, number]) => at(new Sprite(res.picture(name)), place)
    this.backLight = sprite('dw_back_light')
    this.backLight.run(forever(rotateBy(60, 360)))
    this.clock = at(new Clock_Anm(res), [HUB[0], 650])
    this.super = at(new PrizeWheel(res, superConfig, SUPER))
    this.daily = at(new PrizeWheel(res, config, DAILY))
    this.genie = at(new Genie(res), [1108, 330])
    this.flash = sprite('light')
    this.frame = at(new WheelFrame(res))
    this.pointer = at(new Pointer(res, () => (this.super.visible ? this.super : this.daily)), [HUB[0] - 322, HUB[1]])
    this.title = sprite('dw_title', TITLE)
    this.best = at(new Label('', { font: 'Lilita', size: 30, outline: 3, outlineColor: 0x2b0a4a }), [TITLE[0], 440])
    this.superTitle = sprite('dw_title_sp')
    this.superTitle.z = 2
    this.backLight.glow = this.flash.glow = true
    for (const node of [this.super, this.daily, this.pointer, this.superTitle]) node.visible = false
    for (const node of [this.backLight, this.flash, this.title, this.best]) node.opacity = 0
    this.tellBest(config)
  }

  /** The hub is the button that turns the wheel. */
  addHub<T extends Node>(button: T): T {
    return this.add(button, 1).place(...HUB)
  }

  /** The machine arrives; after two thirds of a second its wheel is there. */
  startAnm(): void {
    const { frame, title } = this
    this.clock.startAnm()
    this.genie.startAnm()
    frame.setScale(0.1).opacity = 0
    frame.run(scaleTo(0.66, 1).ease(ease.backOut))
    frame.run(fadeTo(0.2, 255))
    new Timeline(this, [
      [0.25, () => this.backLight.run(fadeTo(0.5, 255))],
      [0.5, () => this.glare()],
      [
        0.667,
        () => {
          this.daily.visible = this.pointer.visible = true
          title.place(TITLE[0] - 200, TITLE[1])
          title.run(moveTo(0.4, ...TITLE).ease(ease.backOut))
          title.run(fadeTo(0.2, 255))
          this.best.run(sequence(delay(0.3), fadeTo(0.3, 255)))
        },
      ],
    ])
  }

  /** The wheel is about to turn. */
  spinAnm(): void {
    this.frame.lights.show = 'spin'
    this.genie.spinAnm()
    this.clock.spinAnm()
  }

  /** It stands, and the player has won. */
  winAnm(): void {
    this.frame.lights.show = 'win'
    this.genie.standAnm()
  }

  /** Brings the richer wheel, in three seconds. */
  changeWheel(config: readonly WheelSegment[]): void {
    const { superTitle, title, best, frame } = this
    frame.lights.show = 'spin'
    title.run(fadeTo(0.3, 0))
    best.run(fadeTo(0.3, 0))
    superTitle.visible = true
    superTitle.setScale(0)
    superTitle.run(sequence(scaleTo(0.6, 2).ease(ease.backOut), delay(1.6), scaleTo(0.5, 1).ease(ease.quadInOut)))
    superTitle.run(sequence(delay(2.2), moveTo(0.5, ...TITLE).ease(ease.quadInOut)))
    new Timeline(this, [
      [1.8, () => this.glare()],
      [
        2,
        () => {
          this.daily.visible = false
          this.super.visible = true
          frame.enrich()
        },
      ],
      [
        2.7,
        () => {
          this.tellBest(config)
          best.run(fadeTo(0.3, 255))
          frame.lights.show = 'standby'
        },
      ],
    ])
  }

  /** Light covers the hub while something appears there. */
  private glare(): void {
    const { flash } = this
    flash.setScale(1)
    flash.run(sequence(scaleTo(0.2, 11), scaleTo(0.7, 6)))
    flash.run(sequence(fadeTo(0.18, 255), fadeTo(0.7, 0)))
  }

  private tellBest(config: readonly WheelSegment[]): void {
    this.best.text = `Up to ${formatNumber(Math.max(0, ...config.map((one) => (one?.type === 0 ? one.pay : 0))))}`
    this.best.fit(270)
  }
}
