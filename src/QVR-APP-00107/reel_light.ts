import { delay, fadeTo, Node, Sprite, sequence } from '../engine'
import type { Receiver } from '../slotgame/definition'
import { guards } from '../slotgame/flow'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'
import { isCalled } from './pumpkin_call'
import { offerOf } from './respin_offer'

/** Seconds after which a pumpkin puts it out. */
const CALLED = 1.8

/** Lamps around the reels. They go out for a win, after each free spin, and where some reels may be turned again. */
export class ReelLight extends Node implements Receiver {
  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
    const { x, y } = game.grid.centre
    this.add(new Sprite(game.res.picture('reel_led'))).place(x, y)
  }

  /** Who left after some reels were turned again finds them as they were. */
  onNetReady(): void {
    const { respinReels = [] } = this.game.session.lastBaseResult?.fields ?? {}
    if (this.group === 'base' && respinReels.some((turn) => turn === 1 || turn === 2)) this.opacity = 0
  }

  onState(state: State): void {
    const { game, group } = this
    if (game.controller.group !== group) return
    if (state === 'F_SPIN' || (state === 'SPIN' && !game.math.turning)) this.fade(0, 0.25, 255)
    else if (state === 'F_PRE_SHOWWIN' || (state === 'PRE_SHOWWIN' && guards.hasWin(game)))
      this.fade(isCalled(game) ? CALLED : 0, 0.25, 0)
    // What has won nothing is not announced.
    else if (state === 'F_SHOWWIN') this.fade(0, 0.25, 0)
    else if (state === 'IDLE' && offerOf(game)?.offered) this.fade(0.3, 0.5, 0)
  }

  private fade(after: number, seconds: number, opacity: number): void {
    this.stopActions()
    this.run(sequence(delay(after), fadeTo(seconds, opacity)))
  }
}
