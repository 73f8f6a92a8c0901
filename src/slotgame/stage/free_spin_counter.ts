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
    const { panel, math, def } = this.game
    const { begun, played, total } = math.freeSpins
    const climbed = this.climbing !== undefined
    this.climbing?.stop()
    this.climbing = undefined
    if (!begun) {
      panel.freeSpins = undefined
      return
    }
    if (state === 'F_SHOW_RETIGGER') return this.climb(total)
    // Those that a spin has won are told with their news.
    const isTold = state === 'F_SPIN' || climbed || (state === 'F_RETRIGGER' && !def.climb)
    if (isTold || !panel.freeSpins) panel.freeSpins = { current: played, total }
  }

  private climb(total: number): void {
    const { def, panel } = this.game
    const added = total - (panel.freeSpins?.total ?? total)
    const climb = typeof def.climb === 'function' ? def.climb(added) : def.climb
    const [first, then] = typeof climb === 'number' ? [climb, climb] : climb
    const begin = () => this.every(then, () => this.raise(total), added)
    if (first === then && then < Infinity) this.climbing = begin()
    else if (first > then) this.climbing = this.after(first - then, () => (this.climbing = begin()))
  }

  private raise(total: number): void {
    const { panel } = this.game
    if (panel.freeSpins && panel.freeSpins.total < total)
      panel.freeSpins = { ...panel.freeSpins, total: panel.freeSpins.total + 1 }
  }
}
