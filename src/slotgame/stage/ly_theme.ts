import { fadeTo, Node, Shape } from '../../engine'
import type { Receiver } from '../definition'
import type { Game } from '../game'
import type { Group, State } from '../states'
import { Scenery } from './scenery'

/** Seconds in which the reels grow dark, or light again. */
export const DIMS = 0.2
/** How much of the light is gone then. */
export const DARK = 150 / 255

/** The scenery of a scene: what stands behind the reels, or the frame and logo before them. */
export class Ly_Theme extends Node implements Receiver {
  private scenery?: Scenery

  /** @param part nodes behind the reels have a negative `z` */
  constructor(
    private readonly game: Game,
    private readonly group: Group,
    private readonly part: 'behind' | 'before',
  ) {
    super()
    if (group === 'base') this.build()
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
  }
}

/** The reels grow dark around what opens something. */
export class Darkness extends Node implements Receiver {
  private readonly mask = this.add(new Shape())

  constructor(private readonly game: Game) {
    super()
    this.mask.opacity = 0
  }

  onState(state: State): void {
    const { mask, game } = this
    const { def } = game
    const dark = def.mask.includes(state) && (def.maskIf?.(game) ?? true)
    mask.stopActions()
    if (dark) darken(mask, game)
    mask.run(fadeTo(DIMS, dark ? 255 : 0))
  }
}

/** Lays darkness over the reels. */
export function darken(mask: Shape, { grid }: Game): void {
  const { width, height, centre, closed, stepY } = grid
  mask.clear().rect(centre.x - width / 2, centre.y - height / 2, width, height + closed * stepY, 0, DARK)
}
