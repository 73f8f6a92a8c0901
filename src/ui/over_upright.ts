import { type Engine, inHand, type Node } from '../engine'

const LARGEST = 1.5
/** Degrees */
const ON_ITS_SIDE = 90

interface Room {
  /** What its contents take of the screen, if that is less than all of it. */
  width?: number
  /** Too much to be read in the width of an upright phone. */
  lies?: boolean
}

/**
 * Over an upright game all that lies on top is drawn smaller, as wide as the screen. What doesn't take the whole width
 * has room to grow: it is made larger from its middle, until its contents reach the sides. What does lies on its side as
 * the street does, if the screen is in the hand, which follows; and so does whatever comes over it.
 */
export function fitOver({ top }: Engine, node: Node, { width = top.width, lies = false }: Room): void {
  if (top.scaleX >= 1) return
  const below = top.children.some(({ rotation, inert }) => rotation === ON_ITS_SIDE && !inert)
  if ((lies || below) && inHand()) {
    const size = 1 / top.scaleX
    node.setScale(size).place((top.width - top.height * size) / 2, (top.height + top.width * size) / 2)
    node.rotation = ON_ITS_SIDE
  } else {
    const size = Math.min(LARGEST, top.width / width)
    node.setScale(size).place((top.width * (1 - size)) / 2, (top.height * (1 - size)) / 2)
  }
}
