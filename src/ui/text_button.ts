import { Button, type ButtonLook, Label } from '../engine'
import { BUTTON } from './style'

/** A button with a word on it. */
export class TextButton extends Button {
  private readonly label: Label

  constructor(look: ButtonLook, text: string, onPress?: () => void) {
    super(look, onPress)
    this.label = this.add(new Label('', BUTTON), 1).place(this.width / 2, this.height / 2 + 4)
    this.text = text
  }

  get text(): string {
    return this.label.text
  }
  set text(text: string) {
    this.label.text = text
    this.label.fit(this.width - 40)
  }
}
