import { animate, Node, remove, sequence } from '../../engine'
import { SlotSprite } from '../../lib/qv_cc_ui'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { State } from '../states'

/** Symbols that change after the first wins of a free spin: plays over their cells, and ends the state. */
export class ChangeStep extends Node implements Receiver {
  constructor(private readonly game: Game) {
    super()
  }

  onState(state: State): void {
    const { def, math, controller, grid, res } = this.game
    const { change } = def
    if (state !== 'F_CHANGESYB_PRESHOWWIN' || !change) return
    controller.takes('change', change.end)
    this.after(change.end, () => controller.done(state, 'change'))
    const { clip } = change
    if (!clip) return
    for (const [cell, symbol] of math.changes) {
      const parts = [typeof clip === 'string' ? clip : clip(symbol)].flat().map((name) => res.clip(name))
      const { x, y } = grid.centreOf(cell)
      this.add(new SlotSprite(undefined, this.game))
        .place(x, y)
        .run(sequence(...parts.map(({ frames, frameTime }) => animate(frames, frameTime)), remove()))
    }
  }
}
