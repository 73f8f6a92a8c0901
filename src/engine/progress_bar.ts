import { ClipNode } from './clip_node'
import { Node } from './node'
import type { Picture } from './pictures'
import { Sprite } from './sprite'

/** A picture of which a part is shown, from the left. */
export class ProgressBar extends Node {
  private readonly clip: ClipNode
  private _part = 0

  constructor(picture: Picture, part = 0) {
    super()
    this.setSize(picture.width, picture.height).setAnchor(0.5)
    this.clip = this.add(new ClipNode(picture.width, picture.height))
    this.clip.add(new Sprite(picture)).setAnchor(0)
    this.part = part
  }

  /** 0 to 1. */
  get part(): number {
    return this._part
  }
  set part(part: number) {
    this._part = Math.min(1, Math.max(0, part))
    this.clip.setSize(this.width * this._part, this.height)
  }
}
