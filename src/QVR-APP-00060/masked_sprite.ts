// No game has this yet: it is seen in `test/preview`, screen "masked".
import { ClipNode, type Node, type Picture, Sprite } from '../engine'

/** Shows the pictures in it through a soft stencil, each from its own corner. All else only ends where the stencil does. */
export class MaskedSprite extends ClipNode {
  constructor(private readonly _stencil: Picture) {
    super(_stencil.width, _stencil.height)
  }

  override add<T extends Node>(child: T, z?: number): T {
    // A plain picture, and nothing made of it.
    if (child.constructor === Sprite) (child as Node as Sprite).maskWith(this._stencil)
    return super.add(child, z)
  }
}
