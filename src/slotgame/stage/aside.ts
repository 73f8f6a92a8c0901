import { Node } from '../../engine'
import type { PanelValues } from '../panel_values'

/** Opacity that comes or goes in each step. */
const STEP = 17

/** What hangs beside and above the reels. It makes room for pages and shows. */
export class Aside extends Node {
  constructor(private readonly panel: PanelValues) {
    super()
  }

  /** In the first step after its scene has come back it stays hidden, since a page may open there; then it is there at once. */
  override update(dt: number): void {
    const wanted = dt && !this.panel.covered ? 255 : 0
    const atOnce = !dt || this.isBack
    this.isBack = !dt
    if (this.opacity === wanted) return
    this.opacity = atOnce ? wanted : this.opacity + Math.sign(wanted - this.opacity) * STEP
    this.visible = this.opacity > 0
  }
  private isBack = false
}
