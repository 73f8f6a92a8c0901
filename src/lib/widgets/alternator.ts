import { delay, fadeIn, fadeOut, hide, Node, sequence, type Timer } from '../../engine'

/** Something that is shown in turn with others, and for how long. */
export interface Face {
  node: Node
  seconds: number
}

/** Shows one of its faces at a time, each for its own while, round and round. `pause` keeps the one that is shown. */
export class Alternator extends Node {
  private _index = 0
  private timer?: Timer

  /** @param fade seconds in which a face vanishes, and then the next one appears */
  constructor(
    private readonly faces: readonly Face[],
    private readonly fade = 0,
  ) {
    super()
    for (const { node } of faces) this.add(node).visible = false
    this.show(0, 0)
  }

  /** Which face is shown. */
  get index(): number {
    return this._index
  }

  /** Shows a face now; the others follow it in turn. */
  show(index: number, fade = this.fade): void {
    const before = this.faces[this._index]?.node
    const face = this.faces[index]
    if (!face) return
    this._index = index
    this.timer?.stop()
    if (this.faces.length > 1) this.timer = this.after(face.seconds, () => this.show((index + 1) % this.faces.length))
    for (const { node } of this.faces) {
      if (node !== before || !fade) node.visible = false
      node.stopActions()
    }
    face.node.visible = true
    face.node.opacity = 255
    if (!fade || before === face.node) return
    before?.run(sequence(fadeOut(fade), hide()))
    face.node.opacity = 0
    face.node.run(sequence(delay(fade), fadeIn(fade)))
  }
}
