import { fadeTo, Node, Shape } from '../../engine'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { Group, State } from '../states'
import { Scenery } from './scenery'

/** Seconds in which the reels grow dark, or light again. */
export const DIMS = 0.2
/** How much of the light is gone then. */
export const DARK = 150 / 255

/** The scenery of a scene: what stands behind the reels, and the frame, logo and dark mask before them. */
export class Ly_Theme extends Node implements Receiver {
  private scenery?: Scenery
  private readonly mask?: Shape

  /** @param part nodes behind the reels have a negative `z` */
  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly part: 'behind' | 'before',
  ) {
    super()
    if (group === 'base') this.build()
    if (part === 'behind') return
    this.mask = this.add(new Shape(), 10)
    this.mask.opacity = 0
  }

  private build(): void {
    const { game, group, part } = this
    const nodes = game.def.stage[group].filter((node) => (node.z ?? 0) < 0 === (part === 'behind'))
    this.scenery = this.add(new Scenery(game, nodes))
  }

  /** The free game's scenery is built when it is needed first: its pictures may come later than the game. */
  override update(): void {
    if (!this.scenery && this.game.controller.group === 'free') this.build()
  }

  onState(state: State): void {
    this.update()
    this.scenery?.onState(state)
    if (!this.mask) return
    const { mask, maskIf } = this.game.def
    const dark = mask.includes(state) && (maskIf?.(this.game) ?? true)
    this.mask.stopActions()
    if (dark) darken(this.mask, this.game)
    this.mask.run(fadeTo(DIMS, dark ? 255 : 0))
  }
}

/** Lays darkness over the reels. */
export function darken(mask: Shape, { grid }: Game): void {
  const { width, height, centre, closed, stepY } = grid
  mask.clear().rect(centre.x - width / 2, centre.y - height / 2, width, height + closed * stepY, 0, DARK)
}
