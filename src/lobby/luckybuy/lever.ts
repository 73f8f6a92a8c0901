import { type Bundle, Button, ease, forever, moveBy, NO_PICTURE, Node, Sprite, sequence, tween } from '../../engine'

const ROD = 112

/** The lever at the machine's side. */
export class Lever extends Node {
  readonly handle: Button
  private readonly rod: Sprite
  private readonly ball: Sprite
  private readonly arrow: Sprite

  constructor(res: Bundle, onPull: () => void) {
    super()
    this.add(new Sprite(res.picture('lever_base')))
    this.rod = this.add(new Sprite(res.picture('lever_rod')).setAnchor(0.5, 0))
    this.ball = this.add(new Sprite(res.picture('lever_ball')))
    this.arrow = this.add(new Sprite(res.picture('lucky_buy_arrow')), 1)
    this.arrow.place(0, 212)
    this.arrow.run(forever(sequence(moveBy(0.4, 0, -16).ease(ease.quadIn), moveBy(0.4, 0, 16).ease(ease.quadOut))))
    this.handle = this.add(new Button({ normal: NO_PICTURE }, onPull), 2)
    this.handle.setSize(150, 380).place(0, 10)
    this.lean(1)
  }

  /** It can be pulled, and says so. */
  set free(free: boolean) {
    this.arrow.visible = free
    this.handle.enabled = free
  }

  pull(): void {
    const lean = (seconds: number, from: number, to: number) => tween(seconds, from, to, (at) => this.lean(at))
    this.run(sequence(lean(0.25, 1, -0.85).ease(ease.quadIn), lean(0.75, -0.85, 1).ease(ease.elasticOut)))
  }

  /** From 1, upright, to -1, down; in between it points at the player. */
  private lean(at: number): void {
    this.rod.scaleY = (at * ROD) / 150
    this.ball.place(0, at * ROD).setScale(1.18 - 0.18 * Math.min(1, Math.abs(at)))
  }
}
