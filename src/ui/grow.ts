import type { Engine, Node } from '../engine'

const LARGEST = 1.5

/**
 * Over an upright game all that lies on top is drawn smaller, as wide as the screen. What doesn't take the whole width
 * has room to grow: it is made larger from its middle, until its contents reach the sides.
 */
export function grow({ top }: Engine, node: Node, width: number): void {
  if (top.scaleX >= 1) return
  const size = Math.min(LARGEST, top.width / width)
  node.setScale(size).place((top.width * (1 - size)) / 2, (top.height * (1 - size)) / 2)
}
