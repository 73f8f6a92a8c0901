import { type Bundle, delay, fadeTo, Node, Shape, Skeleton, sequence } from '../engine'
import type { App } from './app'
import { ORDER } from './order'

/** Keeps everything still while an answer is awaited. It shows itself only when that takes a while. */
export class WaitingLayer extends Node {
  constructor(res: Bundle) {
    super()
    this.setSize(1280, 720)
    this.touch = { anywhere: true }
    this.onKey = () => true
    const shade = this.add(new Shape()).rect(-2000, -2000, 5280, 4720, 0x000000, 0.6)
    const anvil = this.add(new Skeleton(res.skeleton('lording_Anvil_json'))).place(640, 360)
    anvil.play('animation', { loop: true })
    for (const node of [shade, anvil]) {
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
