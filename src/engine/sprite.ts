import type { Action } from './actions'
import { Node, type Running } from './node'
import { cut, NO_PICTURE, type Picture } from './pictures'
import { NineSliceSprite, PixiSprite } from './renderer'

/** A node that shows a picture and has its size. Its place is the picture's centre unless another anchor is set. */
export class Sprite extends Node {
  constructor(picture: Picture = NO_PICTURE) {
    super(new PixiSprite({ texture: picture, anchor: { x: 0, y: 1 } }))
    this.setSize(picture.width, picture.height).setAnchor(0.5)
  }

  get picture(): Picture {
    return (this.view as PixiSprite).texture
  }
  set picture(picture: Picture) {
    if (picture === this.picture) return
    ;(this.view as PixiSprite).texture = picture
    if (picture.width !== this.width || picture.height !== this.height) this.setSize(picture.width, picture.height)
  }

  /** An action begins with the next step: until then nothing, or the picture of before, would be seen. */
  override run(action: Action): Running {
    if (action.first) this.picture = action.first
    return super.run(action)
  }

  /** Brightens what is below instead of covering it. */
  set glow(on: boolean) {
    this.view.blendMode = on ? 'add' : 'normal'
  }

  /** From its upper left corner on it is only as dense as another picture. */
  maskWith(stencil: Picture): void {
    const mask = this.view.addChildAt(new PixiSprite({ texture: stencil, y: -this.height }), 0)
    this.under++
    this.view.setMask({ mask, channel: 'alpha' })
  }
}

/** A photograph, which nobody else uses. */
export class Still extends Sprite {
  override onEnd(): void {
    const { picture } = this
    this.picture = NO_PICTURE
    picture.destroy(true)
  }
}

/** A picture whose middle is stretched to a size while its edges keep theirs. */
export class Stretched extends Node {
  private readonly slices: NineSliceSprite
  /** Empty edges of the picture that its sheet doesn't hold. */
  private readonly gap = { left: 0, top: 0, width: 0, height: 0 }

  /** @param edge how much of the picture is edge, on each side */
  constructor(picture: Picture, edge: number, width: number, height: number) {
    super()
    const { trim, orig } = picture
    if (trim)
      this.gap = { left: trim.x, top: trim.y, width: orig.width - trim.width, height: orig.height - trim.height }
    const { left, top } = this.gap
    this.slices = new NineSliceSprite({
      texture: trim ? cut(picture, trim.x, trim.y, trim.width, trim.height) : picture,
      leftWidth: Math.max(0, edge - left),
      rightWidth: Math.max(0, edge - this.gap.width + left),
      topHeight: Math.max(0, edge - top),
      bottomHeight: Math.max(0, edge - this.gap.height + top),
    })
    this.view.addChild(this.slices)
    this.under = 1
    this.setSize(width, height).setAnchor(0.5)
  }

  override setSize(width: number, height: number): this {
    const { slices, gap } = this
    slices.position.set(gap.left, gap.top - height)
    slices.width = width - gap.width
    slices.height = height - gap.height
    return super.setSize(width, height)
  }
}
