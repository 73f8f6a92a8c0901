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
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'
import { isStrong, multiplierOf, won } from './multiplier'
import { EMBLEM, ON_FRAME } from './pages'
import { files } from './resource'

/** The width of a character. */
const WIDTH = 56
/** Seconds until the sign and the number are stamped out, and until a large one bursts. */
const [SIGN, NUMBER, BURSTS] = [0.3, 0.7, 1.1]

/** A free spin's multiplier on the rock that stands on the frame, with the fire behind it. */
interface Stamped {
  node: Node
  fire: Sprite
}

/** Rex stamps out what the wins of each free spin are multiplied by. */
export class MultiplierShow extends Node implements Receiver {
  private stamped?: Stamped

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    if (state === 'F_SPIN' || state === 'F_CHEKRESULT') this.clear()
    else if (state === 'F_SPINSTOPING') this.reveal()
    else if (state === 'F_SHOWWIN') this.burn()
  }

  /** The old number is gone when the new one comes. */
  private clear(): void {
    this.stamped?.node.run(sequence(fadeTo(SIGN, 0), remove()))
    this.stamped = undefined
  }

  private reveal(): void {
    this.clear()
    const { game } = this
    const { res, orientation } = game
    const times = multiplierOf(game)
    const [left, right] = times < 10 ? [0.5, 0.5] : [0.75, 0.65]
    const [x, number] = [-WIDTH * left, WIDTH * right]
    const node = this.add(new Node())
    const put = <N extends Node>(one: N, { at, scale }: typeof ON_FRAME | typeof EMBLEM): N =>
      node
        .add(one)
        .place(...at[orientation])
        .setScale(scale[orientation])
    const fire = put(new Sprite(res.clip('FIRE_S').frames[0]), ON_FRAME).setAnchor(0.5, 0)
    const glow = put(new Sprite(res.picture('anm_grifol_light_png')), EMBLEM)
    const top = put(new Node(), ON_FRAME)

    const sign = () => new Sprite(res.picture('multiple_x'))
    const digits = () => {
      const { picture, cell, cells } = files.font('multiple_num_png')
      return new NumberLabel({ picture: res.picture(picture), width: cell[0], height: cell[1], cells }, times)
    }
    if (isStrong(game)) {
      for (const [copy, at] of [[sign(), x] as const, [digits(), number] as const]) {
        top.add(copy).setAnchor(0.5, 0).place(at, 0).opacity = 0
        copy.run(
          sequence(
            delay(BURSTS),
            call(() => (copy.opacity = 128)),
            together(scaleTo(0.3, 4), fadeTo(0.3, 0)),
          ),
        )
      }
      glow.run(sequence(delay(BURSTS), fadeTo(0, 0), fadeTo(0.5, 255)))
      fire.run(sequence(delay(BURSTS), this.play('FIRE_BON')))
    }
    slide(top.add(sign()), SIGN, x + 100 * left, x)
    slide(top.add(digits()), NUMBER, number - 100 * left, number)
    this.stamped = { node, fire }
  }

  /** The fire flares up when the spin has won. */
  private burn(): void {
    const { game, stamped } = this
    if (!stamped || !won(game)) return
    stamped.fire.stopActions()
    const burns = forever(this.play('FIRE_S'))
    stamped.fire.run(isStrong(game) ? sequence(this.play('FIRE_BON'), burns) : burns)
  }

  private play(clip: string): Action {
    const { frames, frameTime } = this.game.res.clip(clip)
    return animate(frames, frameTime)
  }
}

/** Comes out of the rock after a while, swells, and slides to its place. */
function slide(node: Node, wait: number, from: number, to: number): void {
  node.setAnchor(0.5, 0).place(from, 0).setScale(0)
  const pops = sequence(scaleTo(0.2, 1.6), scaleTo(0.2, 1))
  node.run(sequence(delay(wait), together(moveTo(0.4, to, 0), pops)))
}
