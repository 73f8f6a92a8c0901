import type { Margin } from './edge'
import { Node } from './node'
import { drawnFrom, NO_PICTURE, type Picture } from './pictures'
import { NineSliceSprite } from './renderer'

/** How much of scenery keeps its shape at each side. */
const SIDES = 400
/** The frame of a lying scene. */
const [WIDTH, HEIGHT] = [1280, 720]

/**
 * Scenery behind the reels. On wide screens it parts: its sides keep their shape and move to the edges of the screen, and
 * what lies between them is stretched.
 */
export class Backdrop extends Node {
  private readonly slices = new NineSliceSprite({
    texture: NO_PICTURE,
    leftWidth: SIDES,
    rightWidth: SIDES,
    topHeight: 0,
    bottomHeight: 0,
  })

  constructor(
    picture: Picture,
    private readonly margin: Margin,
  ) {
    super()
    this.view.addChild(this.slices)
    this.under = 1
    this.setSize(WIDTH, HEIGHT).setAnchor(0.5)
    this.picture = picture
    this.update()
  }

  /** Whether a picture is as large as the frame and goes on beyond it. */
  static fits({ width, height, trim }: Picture): boolean {
    return width === WIDTH && height === HEIGHT && trim != null && trim.x < 0
  }

  set picture(picture: Picture) {
    if (picture === this.shown) return
    this.shown = picture
    const { source } = picture
    this.slices.texture = drawnFrom({ source })
    this.slices.height = source.height
    // The frame is its middle.
    this.slices.y = -(HEIGHT + source.height) / 2
  }
  private shown?: Picture

  override update(): void {
    const { x } = this.margin
    const width = WIDTH + 2 * x
    if (width === this.slices.width) return
    this.slices.x = -x
    this.slices.width = width
  }
}
