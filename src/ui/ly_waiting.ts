import { type Bundle, delay, fadeTo, forever, Node, rotateBy, Shape, Sprite, sequence } from '../engine'
import type { App } from './app'
import { ORDER } from './order'

/** Keeps everything still while an answer is awaited. It shows itself only when that takes a while. */
export class WaitingLayer extends Node {
  constructor(res: Bundle) {
    super()
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = () => true
    const shade = this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x05010c, 0.45)
    const mark = this.add(new Sprite(res.picture('waiting'))).place(640, 360)
    mark.run(forever(rotateBy(1.2, 360)))
    for (const node of [shade, mark]) {
      node.opacity = 0
      node.run(sequence(delay(0.4), fadeTo(0.2, 255)))
    }
  }
}

/** Lies over everything but dialogs until something has come, or failed to. */
export async function awaited<T>({ engine, art }: App, coming: Promise<T>): Promise<T> {
  const overlay = engine.top.add(new WaitingLayer(art), ORDER.waiting)
  try {
    return await coming
  } finally {
    overlay.remove()
  }
}
