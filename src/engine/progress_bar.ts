import { Node } from './node'
import { cut, NO_PICTURE, type Picture } from './pictures'
import { Sprite } from './sprite'

/** A picture of which a part is shown, from the left. */
export class ProgressBar extends Node {
  private readonly filling = this.add(new Sprite().setAnchor(0))
  private _part = 0

  constructor(
    private readonly picture: Picture,
    part = 0,
  ) {
    super()
    this.setSize(picture.width, picture.height).setAnchor(0.5)
    this.part = part
  }

  /** 0 to 1. */
  get part(): number {
    return this._part
  }
  set part(part: number) {
    const shown = Math.min(1, Math.max(0, part))
    if (shown === this._part) return
    this._part = shown
    const { picture, filling } = this
    filling.picture = shown ? cut(picture, 0, 0, picture.width * shown, picture.height) : NO_PICTURE
  }
}
