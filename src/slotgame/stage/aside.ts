import { Node } from '../../engine'
import type { PanelValues } from '../panel_values'

/** Opacity that comes or goes in each step. */
const STEP = 17

/** What hangs beside and above the reels. It makes room for pages and shows. */
export class Aside extends Node {
  constructor(private readonly panel: PanelValues) {
    super()
  }

  /** In no time it has made room already: it comes back with its scene. */
  override update(dt: number): void {
    const wanted = this.panel.covered ? 0 : 255
    if (this.opacity === wanted) return
    this.opacity = dt ? this.opacity + Math.sign(wanted - this.opacity) * STEP : wanted
    this.visible = this.opacity > 0
  }
}
