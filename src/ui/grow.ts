import { type Engine, inHand, type Node } from '../engine'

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

/** What does take the whole width lies on its side as the street does, if the screen is in the hand, which follows. */
export function lie({ top }: Engine, node: Node): void {
  if (top.scaleX >= 1 || !inHand()) return
  const size = 1 / top.scaleX
  node.setScale(size).place((top.width - top.height * size) / 2, (top.height + top.width * size) / 2)
  node.rotation = 90
}
