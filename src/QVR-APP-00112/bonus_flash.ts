import { animate, Node, remove, sequence } from '../engine'
import { SlotSprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group } from '../slotgame/states'

/** How many seals must have come before one on this reel may flash. */
const NEEDED = [0, 0, 1, 2]

/**
 * Seals flash as their reels come to rest, for as long as they can still open the free games. Who stops the reels of the
 * base game by hand sees none.
 */
export class BonusFlash extends Node implements Receiver {
  private seen = 0

  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
  }

  onReelRest(reel: number, hurried: boolean): void {
    const { game, group } = this
    const { math, grid, controller, res, def } = game
    if (controller.group !== group || (hurried && group === 'base')) return
    if (reel === 0) this.seen = 0
    if (this.seen < (NEEDED[reel] ?? Infinity)) return
    const { frames, frameTime } = res.clip('bonus_hit')
    math.current?.stages[0]?.window.forEach((symbol, cell) => {
      if (grid.reelOf(cell) !== reel || def.symbols[symbol]?.role !== 'scatter') return
      this.seen++
      const { x, y } = grid.centreOf(cell)
      const flash = this.add(new SlotSprite(undefined, game)).place(x, y)
      flash.glow = true
      flash.run(sequence(animate(frames, frameTime), remove()))
    })
  }
}
