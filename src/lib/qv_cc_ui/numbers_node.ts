import { Node } from '../../engine'
import { type NumberFont, type NumberFormat, NumberLabel } from '../widgets'

/** A pay on a help page. */
export interface PayEntry {
  /** The pay at the reference bet. */
  pay: number
  font: NumberFont
  x: number
  y: number
  anchorX?: number
  anchorY?: number
  rotation?: number
}

/** The pays on a help page, which follow the player's bet. */
export class NumbersNode extends Node {
  private readonly labels: NumberLabel[]
  private bet: number

  constructor(
    private readonly referenceBet: number,
    private readonly entries: readonly PayEntry[],
    format: NumberFormat,
  ) {
    super()
    this.bet = referenceBet
    this.labels = entries.map(({ pay, font, x, y, anchorX = 0, anchorY = 0.5, rotation = 0 }) => {
      const label = this.add(new NumberLabel(font, pay, format))
      label.setAnchor(anchorX, anchorY).place(x, y).rotation = rotation
      return label
    })
  }

  setPayLabelNum(bet: number): void {
    if (bet === this.bet) return
    this.bet = bet
    this.labels.forEach((label, i) => {
      label.number = (this.entries[i]!.pay * bet) / this.referenceBet
    })
  }

  setPayLabelNumFormat(format: NumberFormat): void {
    for (const label of this.labels) label.format = format
  }
}
