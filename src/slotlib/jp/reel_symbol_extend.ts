// No game has this yet: it is seen in `test/preview`, screen "reels".
import { type Bundle, moveTo, Node, Sprite, scaleTo, together } from '../../engine'
import { type GameScreen, ReelSymbol, type SymbolLook } from '../../lib/qv_cc_ui'

/** Where a badge stands: in its normal place, or small and aside. */
export const ICON_TYPE = { NORNAL: 0, SMALL: 1 } as const
type IconType = (typeof ICON_TYPE)[keyof typeof ICON_TYPE]
type Size = readonly [width: number, height: number]

const SHRINK_SPACE = 10

/** A symbol with a badge over it, which can shrink and make room. */
export class ReelSymbolExtend extends ReelSymbol {
  private overlap?: Sprite
  /** The lower left corner of the symbol, from where the badge is placed. */
  private readonly corner = this.add(new Node(), 1)
  private container: Size
  private normal = { x: 0, y: 0 }
  private speed = 0.5
  private shrink = { x: 0.5, y: 0.5 }

  constructor(
    private readonly res: Bundle,
    symbols: readonly SymbolLook[],
    private readonly cell: Size,
    screen?: GameScreen,
  ) {
    super(res, symbols, screen)
    this.container = cell
    this.placeCorner()
  }

  /** The badge stands at the left edge of the cell, half way up, unless it is told where its anchor goes. */
  initOverlap(
    picture = 'sym_jp_overlay_png',
    [anchorX, anchorY]: Size = [1, 1],
    x?: number,
    y?: number,
    width = this.cell[0],
    height = this.cell[1],
  ): void {
    this.overlap?.remove()
    this.overlap = this.corner.add(new Sprite(this.res.picture(picture))).setAnchor(anchorX, anchorY)
    this.normal = { x: x ?? this.overlap.width, y: y ?? (this.cell[1] + this.overlap.height) / 2 }
    this.container = [width, height]
    this.placeCorner()
    this.resetOverlap()
  }

  getOverlapPosition(type: IconType, x: number, y: number): { x: number; y: number } {
    return { x: type === ICON_TYPE.SMALL ? x + SHRINK_SPACE : x, y }
  }

  setOverlapPosition(type: IconType, x: number, y: number): void {
    const at = this.getOverlapPosition(type, x, y)
    this.overlap?.place(at.x, at.y)
  }

  setOverlapVisible(visible: boolean): void {
    this.resetOverlap()
    if (this.overlap) this.overlap.visible = visible
  }

  /** Shrinks the badge and moves it aside. A speed and a size that are given stay for the next time. */
  playOverlapAnime(
    speed = this.speed,
    x = this.normal.x,
    y = this.normal.y,
    shrinkX = this.shrink.x,
    shrinkY = this.shrink.y,
  ): void {
    this.resetOverlap()
    this.speed = speed
    this.shrink = { x: shrinkX, y: shrinkY }
    const at = this.getOverlapPosition(ICON_TYPE.SMALL, x, y)
    this.overlap?.run(together(scaleTo(speed, shrinkX, shrinkY), moveTo(speed, at.x, at.y)))
  }

  /** The same at once. */
  showSmallOverlap(x = this.normal.x, y = this.normal.y): void {
    this.resetOverlap()
    this.overlap?.setScale(this.shrink.x, this.shrink.y)
    this.setOverlapPosition(ICON_TYPE.SMALL, x, y)
  }

  stopOverlapAnime(): void {
    this.resetOverlap()
  }

  resetOverlap(): void {
    this.overlap?.stopActions()
    this.overlap?.setScale(1)
    this.setOverlapPosition(ICON_TYPE.NORNAL, this.normal.x, this.normal.y)
  }

  /** Before it shows a picture a symbol has no size, and its middle is its corner. */
  private placeCorner(): void {
    const [width, height] = this.width ? [0, 0] : this.container
    this.corner.place(-width / 2, -height / 2)
  }

  override setSize(width: number, height: number): this {
    super.setSize(width, height)
    if (this.corner) this.placeCorner()
    return this
  }
}
