import { Node } from '../../engine'
import type { PanelValues } from '../panel_values'

/** Opacity that comes or goes in each step. */
const STEP = 17

/** What hangs beside and above the reels. It makes room for pages and shows. */
export class Aside extends Node {
  constructor(private readonly panel: PanelValues) {
    super()
  }

  /** It comes back with its scene in no time, and has made room for whatever opens there at once. */
  override update(dt: number): void {
    const wanted = this.panel.covered ? 0 : 255
    const atOnce = !dt || this.isBack
    this.isBack = !dt
    if (this.opacity === wanted) return
    this.opacity = atOnce ? wanted : this.opacity + Math.sign(wanted - this.opacity) * STEP
    this.visible = this.opacity > 0
  }
  private isBack = false
}
