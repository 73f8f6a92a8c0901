import { Button, type ButtonLook, Label } from '../engine'
import { BUTTON } from './style'

/** A button with a word on it. */
export class TextButton extends Button {
  constructor(look: ButtonLook, text: string, onPress?: () => void) {
    super(look, onPress)
    const label = this.add(new Label(text, BUTTON), 1).place(this.width / 2, this.height / 2 + 4)
    label.fit(this.width - 40)
  }
}
