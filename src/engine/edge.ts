import { Node } from './node'

/** How far the screen reaches beyond the frame of the scene, on each side and above and below. */
export type Margin = Readonly<{ x: number; y: number }>
export type Side = 'left' | 'right' | 'upper' | 'lower'

const AWAY = { left: [-1, 0], right: [1, 0], upper: [0, 1], lower: [0, -1] } as const

/** Keeps what is in it at an edge of the screen, which may lie beyond the frame of the scene. */
export class Edge extends Node {
  constructor(
    private readonly margin: Margin,
    private readonly side: Side,
  ) {
    super()
    this.keep()
  }

  override update(): void {
    this.keep()
  }

  private keep(): void {
    const [x, y] = AWAY[this.side]
    this.place(x * this.margin.x, y * this.margin.y)
  }
}

/** Stretches what is in it so that what fills the frame of the scene fills the screen. */
export class Fill extends Node {
  constructor(
    private readonly margin: Margin,
    width: number,
    height: number,
  ) {
    super()
    this.setSize(width, height)
    this.update()
  }

  override update(): void {
    const { margin, width, height } = this
    this.place(-margin.x, -margin.y).setScale((width + 2 * margin.x) / width, (height + 2 * margin.y) / height)
  }
}
