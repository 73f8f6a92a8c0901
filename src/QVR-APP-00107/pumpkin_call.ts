import { animate, clearAway, delay, fadeAway, Node, remove, Sprite, sequence } from '../engine'
import type { Receiver } from '../slotgame/definition'
import type { Game } from '../slotgame/game'
import type { Group, State } from '../slotgame/states'

export const PUMPKIN = 4

/** Light goes on over the wins for so many seconds. */
const STATES: Record<Group, { call: State; wins: State; lasts: number; over: readonly State[] }> = {
  base: { call: 'PRE_SHOWWIN', wins: 'SHOWWIN', lasts: 0.9, over: ['WAIT', 'SPIN'] },
  free: { call: 'F_PRE_SHOWWIN', wins: 'F_SHOWWIN', lasts: 0.5, over: ['F_WAIT', 'F_SPIN'] },
}
/** Seconds until light breaks out of it, and in which it goes. */
const [BREAKS, GOES] = [1.8, 0.25]

/** A pumpkin pays all apples. */
export const isCalled = ({ math }: Game): boolean =>
  math.current?.stages[math.stage]?.entries.some(({ symbol }) => symbol === PUMPKIN) === true

/** The pumpkin laughs with a ghost, a hand reaches for it from the ground, and light breaks out. */
export class PumpkinCall extends Node implements Receiver {
  constructor(
    private readonly game: Game,
    private readonly group: Group,
  ) {
    super()
  }

  onState(state: State): void {
    const { call, wins, lasts, over } = STATES[this.group]
    if (state === call && isCalled(this.game)) this.call()
    else if (state === wins) for (const one of this.children) one.run(sequence(delay(lasts), fadeAway(GOES)))
    else if (over.includes(state)) clearAway(this, GOES)
  }

  private call(): void {
    const { math, sounds } = this.game
    const cells = math.current?.stages[math.stage]?.winMap ?? []
    sounds.play('sound_Pumpkin')
    this.removeChildren()
    cells.forEach((symbol, cell) => {
      if (symbol !== PUMPKIN) return
      this.play('burst', cell, 0, BREAKS)
      this.play('pumpkin', cell, 1)
    })
    this.play('ghost_and_hand', cells.indexOf(PUMPKIN), 2)
  }

  private play(name: string, cell: number, z: number, after = 0): void {
    const { res, grid } = this.game
    const { frames, frameTime } = res.clip(name)
    const { x, y } = grid.centreOf(cell)
    const sprite = this.add(new Sprite(after ? undefined : frames[0]), z).place(x, y)
    sprite.run(sequence(delay(after), animate(frames, frameTime), remove()))
  }
}
