import { Node } from './node'
import type { Picture } from './pictures'
import { Sprite } from './sprite'
import type { Touch } from './touch'

/** A button's looks. What isn't given is derived from the normal one. */
export interface ButtonLook {
  normal: Picture
  pressed?: Picture
  disabled?: Picture
}

/** Answers presses: a touch that begins and ends on it. */
export class Button extends Node {
  /** Called for every press, after the release. */
  onPress?: () => void
  /** Called when a finger comes down, and when it leaves again in whatever way. */
  onDown?: () => void
  onUp?: () => void

  private readonly face: Sprite
  private _enabled = true
  private down = false
  private readonly places: { x: number; y: number; width: number; height: number }[] = []

  constructor(
    private look: ButtonLook,
    onPress?: () => void,
  ) {
    super()
    this.onPress = onPress
    this.face = this.add(new Sprite(look.normal), -1)
    this.setSize(look.normal.width, look.normal.height).setAnchor(0.5)
    this.touch = {
      near: true,
      begin: () => {
        // Something lying on the floor can't be pressed, but it still hides what is behind it.
        if (!this._enabled) return
        this.press(true)
        this.onDown?.()
      },
      move: (touch) => this.press(this.down && this.within(touch)),
      end: (touch) => {
        if (!this._enabled) return
        const pressed = this.down && this.within(touch)
        this.press(false)
        this.onUp?.()
        if (pressed) this.onPress?.()
      },
      cancel: () => {
        if (!this.down && !this._enabled) return
        this.press(false)
        this.onUp?.()
      },
    }
  }

  get enabled(): boolean {
    return this._enabled
  }
  set enabled(enabled: boolean) {
    if (enabled === this._enabled) return
    this._enabled = enabled
    this.down = false
    this.redraw()
  }

  setLook(look: ButtonLook): void {
    this.look = look
    this.setSize(look.normal.width, look.normal.height)
    this.redraw()
  }

  override setSize(width: number, height: number): this {
    super.setSize(width, height)
    this.face?.place(width / 2, height / 2)
    return this
  }

  /** Is pressed there, too: on its word, or on a bar beside it. The place is the middle, seen as the button's own is. */
  alsoAt(x: number, y: number, width: number, height: number): void {
    this.places.push({ x, y, width, height })
  }

  /** What can't be seen can't be pressed. */
  override hit(x: number, y: number): boolean {
    if (!this.opacity) return false
    if (super.hit(x, y)) return true
    const { places, parent } = this
    if (!places.length || !parent) return false
    const point = this.toScene(x, y)
    const at = parent.toLocal(point.x, point.y)
    return places.some(
      (place) => 2 * Math.abs(at.x - place.x) < place.width && 2 * Math.abs(at.y - place.y) < place.height,
    )
  }

  private within({ x, y }: Touch): boolean {
    const at = this.toLocal(x, y)
    return this.hit(at.x, at.y)
  }

  private press(down: boolean): void {
    if (down === this.down) return
    this.down = down
    this.redraw()
  }

  private redraw(): void {
    const { look, face, down } = this
    face.picture = this._enabled ? (down ? (look.pressed ?? look.normal) : look.normal) : (look.disabled ?? look.normal)
    face.color = (!this._enabled && !look.disabled) || (down && !look.pressed) ? 0x999999 : 0xffffff
    face.setScale(down && !look.pressed ? 0.96 : 1)
  }
}

/** A button that is on or off. */
export class Toggle extends Button {
  private _on: boolean

  constructor(
    private readonly looks: { on: ButtonLook; off: ButtonLook },
    on: boolean,
    onChange: (on: boolean) => void,
  ) {
    super(on ? looks.on : looks.off, () => {
      this.on = !this._on
      onChange(this._on)
    })
    this._on = on
  }

  get on(): boolean {
    return this._on
  }
  set on(on: boolean) {
    if (on === this._on) return
    this._on = on
    this.setLook(on ? this.looks.on : this.looks.off)
  }
}
