// No game has this yet: it is seen in `test/preview`, screen "games".
import { Label, Node } from '../../engine'
import { CurrencySymbolChar } from './currency'

/** An amount with the sign of its currency before it, centred together on the node. */
export class SymbolNumber extends Node {
  private readonly sign: Label
  private readonly number: Label

  constructor(
    currency: string,
    text: string,
    private readonly size: number,
    color = 0xffffff,
  ) {
    super()
    this.sign = this.add(new Label('', { size, color }))
    this.number = this.add(new Label(text, { size, color }))
    this.setCurrency(currency)
  }

  setCurrency(currency: string): void {
    const sign = CurrencySymbolChar(currency)
    this.sign.restyle({ size: sign === '∞' ? 80 : this.size })
    this.sign.text = sign
    this.centre()
  }

  setString(text: string): void {
    this.number.text = text
    this.centre()
  }

  getWidth(): number {
    return this.sign.width + this.number.width
  }

  enableStroke(outlineColor: number, outline: number): void {
    for (const label of [this.sign, this.number]) label.restyle({ outline, outlineColor })
    this.centre()
  }

  private centre(): void {
    this.sign.x = -this.number.width / 2
    this.number.x = this.sign.width / 2
  }
}
