import { Sprite as EngineSprite, type Picture } from '../../engine'

/** How much smaller than laid out a game is drawn; less than 1 on an upright screen. */
export interface GameScreen {
  scale: number
}

/** A picture that shrinks with the game's screen. Its scale is the one that was set, whatever the screen's is. */
export class Sprite extends EngineSprite {
  private ownX = 1
  private ownY = 1

  constructor(
    picture?: Picture,
    private readonly screen: GameScreen = { scale: 1 },
  ) {
    super(picture)
    this.setOrientationScale()
  }

  override get scaleX(): number {
    return this.ownX
  }
  override set scaleX(x: number) {
    this.setScale(x, this.ownY)
  }
  override get scaleY(): number {
    return this.ownY
  }
  override set scaleY(y: number) {
    this.setScale(this.ownX, y)
  }
  override setScale(x: number, y = x): this {
    this.ownX = x
    this.ownY = y
    return this.setOrientationScale()
  }

  override place(x: number, y: number): this {
    super.place(x, y)
    return this.setOrientationScale()
  }

  /** Takes over the screen's present scale; every change of place does so too. */
  setOrientationScale(): this {
    const scale = this.screen.scale || 1
    return super.setScale(this.ownX * scale, this.ownY * scale)
  }
}
