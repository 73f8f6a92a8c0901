import { animate, Node, remove, sequence } from '../engine'
import { Sprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group } from '../slotgame/states'

/**
 * Symbols of a feature flash as their reels come to rest, for as long as the feature can still be won: on each reel
 * `needed` says how many must have come before.
 */
export class BonusFlash extends Node implements Receiver {
  private seen = 0

  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly def: { clip: string; needed: readonly number[] },
  ) {
    super()
  }

  onReelRest(reel: number): void {
    const { game, group, def } = this
    const { math, grid, controller, res } = game
    if (controller.group !== group) return
    if (reel === 0) this.seen = 0
    const needed = def.needed[reel]
    if (needed === undefined || this.seen < needed) return
    const window = math.current?.stages[0]?.window ?? []
    for (let cell = reel * grid.rows; cell < (reel + 1) * grid.rows; cell++) {
      if (game.def.symbols[window[cell]!]?.role !== 'scatter') continue
      this.seen++
      const { x, y } = grid.centreOf(cell)
      const { frames, frameTime } = res.clip(def.clip)
      const flash = this.add(new Sprite(undefined, game)).place(x, y)
      flash.glow = true
      flash.run(sequence(animate(frames, frameTime), remove()))
    }
  }
}
