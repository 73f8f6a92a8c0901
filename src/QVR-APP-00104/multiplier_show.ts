import {
  type Action,
  animate,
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

/** The fire burns behind everyone who stands on the frame. */
const BEHIND = -0.4

/** A free spin's multiplier on the rock that stands on the frame, and its fire. */
interface Stamped {
  number: Node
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
    for (const node of Object.values(this.stamped ?? {})) node.run(sequence(fadeTo(SIGN, 0), remove()))
    this.stamped = undefined
  }

  private reveal(): void {
    this.clear()
    const { game } = this
    const { res, orientation, scene } = game
    const put = <N extends Node>(node: N, { at, scale }: typeof ON_FRAME | typeof EMBLEM): N =>
      node.place(...at[orientation]).setScale(scale[orientation])
    const fire = put(new Sprite(res.clip('FIRE_S').frames[0]), ON_FRAME).setAnchor(0.5, 0)
    scene.groups.free.add(fire, BEHIND)
    const number = this.add(new Node())
    const glow = number.add(put(new Sprite(res.picture('anm_grifol_light_png')), EMBLEM))
    const top = number.add(put(new Node(), ON_FRAME))
    this.stamped = { number, fire }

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
    const { game, stamped } = this
    if (!stamped || !guards.hasWin(game)) return
    stamped.fire.stopActions()
    const burns = forever(this.play('FIRE_S'))
    stamped.fire.run(isStrong(game) ? sequence(this.play('FIRE_BON'), burns) : burns)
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
