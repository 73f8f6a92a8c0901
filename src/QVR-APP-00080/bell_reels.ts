import { Ly_Reels } from '../slotgame/reels/ly_reels'

/** Free reels that stand as those strips begin which a bell has brought. */
export class BellReels extends Ly_Reels {
  onPicked(): void {
    const { math, grid, controller } = this.game
    // Coins are picked as well.
    if (controller.state !== 'F_PRE_WAIT_START') return
    for (let reel = 0; reel < grid.cols; reel++) this.showStop(reel, math.module, 0)
  }
}
