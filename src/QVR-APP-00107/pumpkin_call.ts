import { animate, Node, remove, Sprite, sequence } from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'

const STATES: Record<Group, { call: State; end: State }> = {
  base: { call: 'PRE_SHOWWIN', end: 'SHOWWIN' },
  free: { call: 'F_PRE_SHOWWIN', end: 'F_SHOWWIN' },
}

/** The pumpkin laughs, and ghosts fly out of it to all apples. */
export class PumpkinCall extends Node implements Receiver {
  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly pumpkin: number,
  ) {
    super()
  }

  onState(state: State): void {
    const { call, end } = STATES[this.group]
    if (state === call) this.call()
    else if (state === end) this.removeChildren()
  }

  private call(): void {
    const { math, grid, res, sounds } = this.game
    const cells = math.current?.stages[math.stage]?.winMap ?? []
    if (!cells.includes(this.pumpkin)) return
    sounds.play('sound_Pumpkin')
    cells.forEach((symbol, cell) => {
      if (symbol !== this.pumpkin) return
      const { x, y } = grid.centreOf(cell)
      for (const [z, name] of ['burst', 'pumpkin'].entries()) {
        const { frames, frameTime } = res.clip(name)
        const sprite = this.add(new Sprite(frames[0]), z).place(x, y)
        sprite.run(sequence(animate(frames, frameTime), remove()))
      }
    })
  }
}
