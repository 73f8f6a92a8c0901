import { Node } from '../../engine'
import type { Game } from '../game'
import type { Group } from '../states'

/** Opacity that comes or goes in each step. */
const STEP = 17

/** What hangs beside and above the reels. It makes room for pages and shows, and for the other scene if it belongs to one. */
export class Aside extends Node {
  constructor(
    private readonly game: Game,
    private readonly group?: Group,
  ) {
    super()
    this.opacity = 0
    this.visible = false
  }

  override update(): void {
    const { panel, scene } = this.game
    const wanted = panel.covered || (this.group && this.group !== scene.shown) ? 0 : 255
    // What goes can't be pressed any more.
    this.inert = !wanted
    if (this.opacity === wanted) return
    this.opacity += Math.sign(wanted - this.opacity) * STEP
    this.visible = this.opacity > 0
  }
}
