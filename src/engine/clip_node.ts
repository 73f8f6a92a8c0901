import { Node } from './node'
import type { Picture } from './pictures'
import { Container, Graphics, PixiSprite } from './renderer'

/** Shows its children only inside its own rectangle, or where a picture isn't transparent. */
export class ClipNode extends Node {
  private readonly inside = new Container()
  private readonly mask: Graphics | PixiSprite

  constructor(width: number, height: number, picture?: Picture) {
    super()
    this.inside.allowChildren = true
    this.mask = picture ? new PixiSprite({ texture: picture, anchor: { x: 0, y: 1 } }) : new Graphics()
    this.view.addChild(this.inside, this.mask)
    this.inside.setMask({ mask: this.mask, channel: 'alpha' })
    this.setSize(width, height)
  }

  override setSize(width: number, height: number): this {
    if (this.mask instanceof Graphics) this.mask.clear().rect(0, -height, width, height).fill(0xffffff)
    return super.setSize(width, height)
  }

  override get childrenView(): Container {
    return this.inside
  }

  override hitsChildren(x: number, y: number): boolean {
    return this.hit(x, y)
  }

  protected override end(): void {
    super.end()
    this.mask.destroy()
  }
}
