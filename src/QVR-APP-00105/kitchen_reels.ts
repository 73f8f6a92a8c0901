import { Ly_Reels } from '../slotgame/reels/ly_reels'
import type { State } from '../slotgame/states'

/** Free reels that begin with the dishes that have opened the kitchen. */
export class KitchenReels extends Ly_Reels {
  override onState(state: State): void {
    super.onState(state)
    if (state === 'F_WAIT_START') this.put(this.game.math.result('base')?.stages.at(-1)?.window ?? [])
  }
}
