import { Ly_Reels } from '../slotgame/reels/ly_reels'

/** Once a bell is picked, the free reels show the first symbols of the strips that it brings. */
export class BellReels extends Ly_Reels {
  onPicked(): void {
    const { math, grid, controller } = this.game
    // Coins are picked as well.
    if (controller.state !== 'F_PRE_WAIT_START') return
    for (let reel = 0; reel < grid.cols; reel++) this.showStop(reel, math.module, 0)
  }
}
