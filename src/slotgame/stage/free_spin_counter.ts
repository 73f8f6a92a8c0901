import { Node, type Timer } from '../../engine'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { State } from '../states'

/** Keeps the panel's counter of free spins, which climbs when more are won. */
export class FreeSpinCounter extends Node implements Receiver {
  private climbing?: Timer

  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { panel, math, def, controller } = this.game
    const { played, total } = math.freeSpins
    const climbed = this.climbing !== undefined
    this.climbing?.stop()
    this.climbing = undefined
    if (state === 'F_SPIN' || climbed || (state === 'F_RETRIGGER' && !def.climb))
      panel.freeSpins = { current: played, total }
    else if (state === 'F_SHOW_RETIGGER') {
      const shown = panel.freeSpins?.total ?? total
      const climb = typeof def.climb === 'function' ? def.climb(total - shown) : def.climb
      const [first, then] = typeof climb === 'number' ? [climb, climb] : climb
      const begin = () => this.every(then, () => this.raise(total), total - shown)
      if (first === then && then < Infinity) this.climbing = begin()
      else if (first > then) this.climbing = this.after(first - then, () => (this.climbing = begin()))
      // Those of the next free game are not counted before the first one.
    } else if (!played || (def.picks[state] && controller.phase === 'page')) panel.freeSpins = undefined
    // Who comes back to what follows a free spin hasn't seen its reels turn.
    else if (controller.phase === 'stand' && controller.group === 'free') panel.freeSpins ??= { current: played, total }
  }

  private raise(total: number): void {
    const { panel } = this.game
    if (panel.freeSpins && panel.freeSpins.total < total)
      panel.freeSpins = { ...panel.freeSpins, total: panel.freeSpins.total + 1 }
  }
}
