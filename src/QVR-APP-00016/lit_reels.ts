import { guards } from '../slotgame/flow'
import { Ly_Reels } from '../slotgame/reels/ly_reels'
import type { State } from '../slotgame/states'

/** Their cells light up after a free spin, until the first win has blinked. */
export class LitReels extends Ly_Reels {
  override onState(state: State): void {
    super.onState(state)
    if (state !== 'F_SHOWWIN') return
    const { game, window } = this
    const { grid, def } = game
    window.setBacks((cell) => `fs_reel_bg_0${(cell % grid.rows) + 1}_png`)
    if (guards.stageWins(game)) this.after(def.blink.free, () => window.setBacks())
  }
}
