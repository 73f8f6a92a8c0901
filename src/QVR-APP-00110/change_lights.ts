import { delay, fadeTo, Node, remove, scaleTo, sequence } from '../engine'
import { SlotSprite } from '../lib/qv_cc_ui'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { State } from '../slotgame/states'

/** A light bursts behind every symbol that is knitted anew. */
export class ChangeLights extends Node implements Receiver {
  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { game } = this
    if (state !== 'F_CHANGESYB_PRESHOWWIN') return
    for (const cell of game.math.changes.keys()) {
      const { x, y } = game.grid.centreOf(cell)
      const light = this.add(new SlotSprite(game.res.picture('change_symbol_light'), game)).place(x, y)
      light.glow = true
      light.opacity = 0
      light
        .setScale(0)
        .run(sequence(delay(0.6), fadeTo(0, 255), scaleTo(0.3, 2), scaleTo(0.1, 1.8), scaleTo(0.2, 0), remove()))
    }
  }
}
