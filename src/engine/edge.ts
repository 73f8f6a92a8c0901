import { Node } from './node'

/** Keeps what is in it at the upper or the lower edge of the screen, which may lie beyond the frame of the scene. */
export class Edge extends Node {
  constructor(
    private readonly margin: Readonly<{ y: number }>,
    private readonly side: 'upper' | 'lower',
  ) {
    super()
  }

  override update(): void {
    this.y = this.side === 'upper' ? this.margin.y : -this.margin.y
  }
}
