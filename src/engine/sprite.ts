import { Node } from './node'
import { NO_PICTURE, type Picture } from './pictures'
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

  /** Brightens what is below instead of covering it. */
  set glow(on: boolean) {
    this.view.blendMode = on ? 'add' : 'normal'
  }
}

/** A picture whose middle is stretched to a size while its edges keep theirs. */
export class Stretched extends Node {
  /** @param edge how much of the picture is edge, on each side */
  constructor(picture: Picture, edge: number, width: number, height: number) {
    const view = new NineSliceSprite({
      texture: picture,
      leftWidth: edge,
      rightWidth: edge,
      topHeight: edge,
      bottomHeight: edge,
      anchor: { x: 0, y: 1 },
    })
    super(view)
    this.setSize(width, height).setAnchor(0.5)
  }

  override setSize(width: number, height: number): this {
    const view = this.view as NineSliceSprite
    view.width = width
    view.height = height
    return super.setSize(width, height)
  }
}
