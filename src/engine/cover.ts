import { Fill, type Margin } from './edge'
import { Shape } from './shape'

/** More than a screen is ever shaken. */
const SPARE = 40

/** The whole screen in one colour. */
export class Cover extends Fill {
  constructor(margin: Margin, { width, height }: { width: number; height: number }, color = 0) {
    super(margin, width, height)
    this.add(new Shape()).rect(-SPARE, -SPARE, width + 2 * SPARE, height + 2 * SPARE, color)
  }
}
