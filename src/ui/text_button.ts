import { Button, type ButtonLook, Label, NO_PICTURE, type Picture, Sprite } from '../engine'
import { BUTTON } from './style'

/** A button with a word on it. */
export class TextButton extends Button {
  private readonly label: Label
  /** Room that a picture needs. */
  private taken = 0

  constructor(look: ButtonLook, text: string, onPress?: () => void) {
    super(look, onPress)
    // A word can be pressed even when its picture is missing.
    if (look.normal === NO_PICTURE) this.setSize(250, 84)
    this.label = this.add(new Label('', BUTTON), 1).place(this.width / 2, this.height / 2 + 4)
    this.text = text
  }

  get text(): string {
    return this.label.text
  }
  set text(text: string) {
    this.label.text = text
    this.label.fit(this.width - 40 - this.taken)
  }

  /** Puts a picture before the word. */
  mark(picture: Picture, size: number): this {
    const mark = this.add(new Sprite(picture), 1).place(size * 0.45, this.height / 2 + 2)
    if (picture.width) mark.setScale(size / picture.width)
    this.taken = size * 0.7
    this.label.x = (this.width + this.taken) / 2
    this.label.fit(this.width - 40 - this.taken)
    return this
  }
}
