import {
  type Action,
  animate,
  call,
  delay,
  delayBetween,
  Edge,
  fadeTo,
  moveBy,
  moveTo,
  Node,
  rotateTo,
  Sprite,
  sequence,
  together,
} from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'
import { DEF_DOOR_SHOW_TIME } from './pages'

const STEP = 0.5
const FADES = 0.2

/** Two birds that walk about on the scenery of the base game and peck at its threads. */
export class Birds extends Node implements Receiver {
  private readonly left = this.add(new Sprite())
  private readonly right: Sprite
  private toTheRight = true
  private busy = false

  constructor(private readonly game: Game) {
    super()
    // Lying, its line hangs at the edge of the screen.
    this.right = (this.upright ? this : this.add(new Edge(game.engine.margin, 'right'))).add(new Sprite())
    this.come()
  }

  onState(state: State): void {
    // Wool covers what they stand on.
    if (state === 'F_TRANSLATE') this.run(fadeTo(DEF_DOOR_SHOW_TIME, 0))
    else if (state === 'SHOWWIN') this.run(fadeTo(DEF_DOOR_SHOW_TIME, 255))
    else if (state === 'F_WAIT_START') this.go()
    else if (state === 'F_CHEKRESULT') {
      this.come()
      this.opacity = 0
    } else if (state === 'SPIN') this.look()
  }

  private get upright(): boolean {
    return this.game.orientation === 'portrait'
  }
  private get walks(): Action {
    const { frames, frameTime } = this.game.res.clip('BirdWalk')
    return animate(frames, frameTime)
  }
  private eats(times: number): Action[] {
    const { frames, frameTime } = this.game.res.clip('BirdEat')
    return Array.from({ length: times }, () => animate(frames, frameTime))
  }

  private go(): void {
    for (const bird of [this.left, this.right]) {
      bird.stopActions()
      bird.visible = false
    }
  }

  private come(): void {
    this.go()
    const { left, right, upright } = this
    this.toTheRight = true
    this.busy = false
    left.visible = right.visible = true
    if (upright) left.place(40, 960)
    else left.place(121, 622)
    left.setScale(upright ? 0.8 : 1)
    left.run(
      sequence(
        ...this.eats(1),
        call(() => this.pace()),
      ),
    )
    if (upright) {
      right.place(590, 1022).setScale(-0.8, 0.8)
      this.stroll()
    } else this.arrive()
  }

  /** The left one goes to and fro. */
  private pace(): void {
    const { left, upright } = this
    const [from, to, step] = upright ? [41, 119, 40] : [122, 301, 45]
    if (left.x >= to) this.toTheRight = false
    else if (left.x <= from) this.toTheRight = true
    const size = upright ? 0.8 : 1
    left.setScale(this.toTheRight ? size : -size, size)
    const looks = !upright ? this.eats(2) : this.toTheRight ? this.eats(3) : [...this.eats(2), this.walks]
    left.run(
      sequence(
        together(this.walks, moveBy(STEP, this.toTheRight ? step : -step, 0)),
        ...looks,
        call(() => this.pace()),
      ),
    )
  }

  /** The right one flies in, walks along, and flies away again. */
  private arrive(): void {
    const { right } = this
    right.place(854, 747).rotation = 0
    // High screens show the sky where it comes and goes.
    right.opacity = 0
    right.run(fadeTo(FADES, 255))
    right.run(
      sequence(
        together(this.walks, moveTo(STEP, 912, 712), rotateTo(STEP, 30)),
        together(this.walks, moveTo(STEP, 958, 687)),
        call(() => this.wander()),
      ),
    )
  }

  private wander(): void {
    const { right } = this
    if (right.x >= 1078 && right.y <= 676)
      right.run(
        sequence(
          together(this.walks, moveTo(STEP, 1115, 705)),
          together(this.walks, moveTo(STEP, 1160, 750), rotateTo(STEP, 30)),
          fadeTo(FADES, 0),
          delayBetween(5, 10),
          call(() => this.arrive()),
        ),
      )
    else
      right.run(
        sequence(
          ...this.eats(2),
          together(this.walks, moveBy(STEP, 30, -3)),
          call(() => this.wander()),
        ),
      )
  }

  /** Upright the right one stays where it is, and looks round now and then. */
  private stroll(): void {
    const wait = sequence(
      delay(5),
      call(() => this.stroll()),
    )
    if (this.busy) this.right.run(wait)
    else this.act([this.walks], () => this.right.run(wait))
  }

  /** A spin makes it look up. */
  private look(): void {
    if (this.upright && !this.busy && this.right.visible) this.act([this.walks, ...this.eats(3)], () => {})
  }

  private act(actions: readonly Action[], then: () => void): void {
    this.busy = true
    this.right.run(
      sequence(
        ...actions,
        call(() => {
          this.busy = false
          then()
        }),
      ),
    )
  }
}
