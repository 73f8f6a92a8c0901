import { Node } from './node'
import { Graphics } from './renderer'

type Point = { x: number; y: number }

/** Rectangles, circles and lines drawn by code. Places are measured from the node's lower-left corner. */
export class Shape extends Node {
  constructor() {
    super(new Graphics())
  }

  private get pen(): Graphics | undefined {
    return this.ended ? undefined : (this.view as Graphics)
  }

  rect(x: number, y: number, width: number, height: number, color: number, alpha = 1, radius = 0): this {
    this.pen?.roundRect(x, -y - height, width, height, radius).fill({ color, alpha })
    return this
  }

  frame(x: number, y: number, width: number, height: number, line: number, color: number): this {
    this.pen?.rect(x, -y - height, width, height).stroke({ color, width: line })
    return this
  }

  circle(x: number, y: number, radius: number, color: number, alpha = 1): this {
    this.pen?.circle(x, -y, radius).fill({ color, alpha })
    return this
  }

  /** A line through all points, with round corners and ends. */
  line(points: readonly Point[], width: number, color: number, alpha = 1): this {
    if (points.length < 2 || !this.pen) return this
    this.pen.moveTo(points[0]!.x, -points[0]!.y)
    for (const { x, y } of points.slice(1)) this.pen.lineTo(x, -y)
    this.pen.stroke({ color, width, alpha, cap: 'round', join: 'round' })
    return this
  }

  clear(): this {
    this.pen?.clear()
    return this
  }
}
