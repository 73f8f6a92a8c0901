import {
  type Action,
  animate,
  call,
  delay,
  fadeTo,
  forever,
  moveTo,
  Node,
  remove,
  Sprite,
  scaleTo,
  sequence,
  together,
} from '../engine'
import { NumberLabel } from '../lib/widgets'
import type { Receiver } from '../slotgame/definition'
import { guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'
import { isStrong, multiplierOf } from './multiplier'
import { EMBLEM, ON_FRAME } from './pages'
import { files } from './resource'

/** The size of a character. */
const [WIDTH, HEIGHT] = [56, 84]
/** Seconds until the sign and the number are stamped out, and until a large one bursts. */
const [SIGN, NUMBER, BURSTS] = [0.3, 0.7, 1.1]

/** Seconds in which all that was stamped goes. */
const GOES = 0.5
/** The fire burns behind everyone who stands on the frame, and its pictures are small. */
const [BEHIND, LARGE] = [-0.4, 1.25]

/** Rex stamps out what the wins of each free spin are multiplied by. */
export class MultiplierShow extends Node implements Receiver {
  /** On the rock that stands on the frame. */
  private number?: Node
  private fire?: Sprite

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    if (state === 'F_SPIN') this.calmDown()
    else if (state === 'F_SPINSTOPING') this.reveal()
    else if (state === 'F_SHOWWIN') this.burn()
    else if (state === 'F_CHEKRESULT') for (const node of [this.number, this.fire]) node?.run(fadeTo(GOES, 0))
  }

  private calmDown(): void {
    this.number?.run(fadeTo(GOES, 0))
    const fire = this.kindle()
    fire.run(
      sequence(
        delay(GOES),
        call(() => this.rest(fire)),
      ),
    )
  }

  private kindle(): Sprite {
    const { res, scene } = this.game
    this.fire ??= scene.groups.free.add(this.put(new Sprite(res.clip('FIRE_S').frames[0]), EMBLEM), BEHIND)
    return this.fire.setAnchor(0.5, 0).setScale(LARGE * ON_FRAME.scale[this.game.orientation])
  }

  private rest(fire: Sprite): void {
    fire.stopActions()
    const { frames } = this.game.res.clip('FIRE_S')
    if (frames[0]) fire.picture = frames[0]
  }

  private put<N extends Node>(node: N, { at, scale }: typeof ON_FRAME | typeof EMBLEM): N {
    const { orientation } = this.game
    return node.place(...at[orientation]).setScale(scale[orientation])
  }

  /** The old number is gone when the new one comes. */
  private reveal(): void {
    const { game } = this
    const { res } = game
    this.number?.run(sequence(delay(SIGN), remove()))
    const fire = this.kindle()
    this.rest(fire)
    fire.opacity = 255
    const number = this.add(new Node())
    this.number = number
    const glow = number.add(this.put(new Sprite(res.picture('anm_grifol_light_png')), EMBLEM))
    const top = number.add(this.put(new Node(), ON_FRAME))

    const times = multiplierOf(game)
    const [left, right] = times < 10 ? [0.5, 0.5] : [0.75, 0.65]
    const [x, y] = [WIDTH * right, HEIGHT / 2]
    const { picture, cell, cells } = files.font('multiple_num_png')
    const font = { picture: res.picture(picture), width: cell[0], height: cell[1], cells }
    const sign = () => top.add(new Sprite(res.picture('multiple_x'))).setAnchor(0.5, 0)
    const digits = () => top.add(new NumberLabel(font, times))
    if (isStrong(game)) {
      bursts(sign().place(-WIDTH * left, 0))
      bursts(digits().setAnchor(0.5).place(x, y))
      glow.run(sequence(delay(BURSTS), fadeTo(0, 0), fadeTo(0.5, 255)))
      fire.run(sequence(delay(BURSTS), this.play('FIRE_BON')))
    }
    slides(sign(), SIGN, 100 * left, -WIDTH * left)
    slides(digits().setAnchor(0.5, 0), NUMBER, -100 * left, x)
  }

  /** The fire flares up when the spin has won. */
  private burn(): void {
    const { game, fire } = this
    if (!fire) return
    this.rest(fire)
    if (!guards.hasWin(game)) return
    const burns = forever(this.play('FIRE_S'))
    fire.run(isStrong(game) ? sequence(this.play('FIRE_BON'), burns) : burns)
  }

  private play(clip: string): Action {
    const { frames, frameTime } = this.game.res.clip(clip)
    return animate(frames, frameTime)
  }
}

/** Comes out of the rock after a while, swells, and slides to its place from so far beside it. */
function slides(node: Node, wait: number, beside: number, x: number): void {
  node.place(x + beside, 0).setScale(0)
  const swells = sequence(scaleTo(0.2, 1.6), scaleTo(0.2, 1))
  node.run(sequence(delay(wait), together(moveTo(0.4, x, 0), swells)))
}

/** A copy that can't be seen before, and flies apart. */
function bursts(node: Node): void {
  node.opacity = 0
  node.run(sequence(delay(BURSTS), fadeTo(0, 128), together(scaleTo(0.3, 4), fadeTo(0.3, 0))))
}
