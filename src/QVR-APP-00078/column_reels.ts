import { Ly_Reels } from '../slotgame/reels/ly_reels'
import type { State } from '../slotgame/states'

/** How the free games of a module begin. */
interface Change {
  /** Seconds until the heroes have left the middle, and until the last columns rise after that. */
  leaves: number
  crosses: number
  /** The stops that the columns leave on the reels. */
  stops: readonly number[]
}
export const CHANGES: Readonly<Record<string, Change>> = {
  FS1: { leaves: 1.533, crosses: 0, stops: [43, 8, 8, 8, 29] },
  FS2: { leaves: 1.533, crosses: 0, stops: [32, 31, 31, 31, 1] },
  FS3: { leaves: 2.033, crosses: 0.595, stops: [43, 31, 31, 31, 1] },
}

/** Seconds from one column to the next, and until one hides its reel. */
export const NEXT_COLUMN = 0.165
const HIDES = 0.725

/** Reels that get the strips of other free games one by one, each while a column of water or fire hides it. */
export class ColumnReels extends Ly_Reels {
  override onState(state: State): void {
    super.onState(state)
    const { shown } = this.game.math
    const change = CHANGES[shown]
    if (state !== 'F_PLAY_COLUMN_ANIM' || !change) return
    const { leaves, crosses, stops } = change
    stops.forEach((stop, reel) => {
      this.after(leaves + crosses + HIDES + reel * NEXT_COLUMN, () => this.showStop(reel, shown, stop))
    })
  }
}
