import { animate, type Bundle, forever, type Running } from '../../engine'
import { type GameScreen, Sprite } from './sprite'

/** What a symbol looks like. */
export interface SymbolLook {
  /** Its still picture. */
  pic?: string
  /** Its frame animation. */
  animation?: string
}

/** A symbol of the reels: shows the still picture for its id, and plays its animation. */
export class ReelSymbol<Info extends SymbolLook = SymbolLook> extends Sprite {
  private _id?: number
  private playing?: Running

  constructor(
    private readonly art: Bundle,
    /** The game's symbols by id. */
    protected readonly symbols: readonly Info[],
    screen?: GameScreen,
  ) {
    super(undefined, screen)
  }

  /** None before the first symbol, and after an id that the game has no picture for. */
  get id(): number | undefined {
    return this._id
  }

  /** What the game says about the symbol that is shown. */
  get info(): Info | undefined {
    return this._id === undefined ? undefined : this.symbols[this._id]
  }

  get hasAnimation(): boolean {
    const name = this.info?.animation
    return name !== undefined && this.art.hasClip(name)
  }

  /** Shows a symbol's still picture. Without one the last picture stays. */
  setSymbol(id: number | undefined): void {
    this.playing?.stop()
    this.playing = this._id = undefined
    const pic = id === undefined ? undefined : this.symbols[id]?.pic
    if (!pic) return
    this._id = id
    this.picture = this.art.picture(pic)
  }

  /** Plays the animation once and stays on its last frame until `stopAnimation` or another symbol. */
  playAnimationOnce(): void {
    this.play(false)
  }

  playAnimationRepeatForever(): void {
    this.play(true)
  }

  /** Shows the still picture again. */
  stopAnimation(): void {
    this.setSymbol(this._id)
  }

  /** Shows a part of the still picture, measured from its upper-left corner. */
  setRect(x: number, y: number, width: number, height: number): void {
    const pic = this.info?.pic
    if (pic) this.picture = this.art.part(pic, x, y, width, height)
  }

  private play(again: boolean): void {
    if (this.playing || !this.hasAnimation) return
    const { frames, frameTime } = this.art.clip(this.info!.animation!)
    const clip = animate(frames, frameTime)
    this.playing = this.run(again ? forever(clip) : clip)
  }
}
