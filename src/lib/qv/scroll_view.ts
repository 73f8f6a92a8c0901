// No game has this yet: it is seen in `test/preview`, screen "games".
import { Button, type ButtonLook, Node } from '../../engine'
import { NumberColumn } from './number_column'

export interface BetLists {
  bets: readonly number[]
  rates: readonly number[]
  lines: number
  /** Index of the rate shown first. */
  rate?: number
}

export interface BetScrollOptions {
  up: ButtonLook
  down: ButtonLook
  portrait?: boolean
  /** Plays the sound of a value that passes. */
  tick?: () => void
  /** How rates and totals are written. */
  amount?: (value: number) => string
}

/** Where columns and arrows stand, by orientation. */
const LAYOUT = {
  landscape: { x: 238, apart: 244, y: 266, up: 390, down: 141, arrow: 1 },
  portrait: { x: 109, apart: 159, y: 712, up: 853, down: 572, arrow: 1.5 },
}

/** Chooses a bet in four columns: rate, bet, lines and total. Each choice moves the others along. */
export class ScrollView extends Node {
  onChange?: () => void
  private readonly columns: Record<'rate' | 'bet' | 'line' | 'total', NumberColumn>
  private readonly arrows: Button[] = []
  /** All products of a bet and a rate, the smallest first. */
  private readonly products: readonly number[]
  private readonly amount: (value: number) => string
  private lines: number

  constructor(
    private readonly lists: BetLists,
    options: BetScrollOptions,
  ) {
    super()
    const { up, down, portrait, tick, amount = (value) => String(value / 100) } = options
    const { bets, rates, lines, rate = 0 } = lists
    this.amount = amount
    this.lines = lines
    this.products = [...new Set(bets.flatMap((bet) => rates.map((one) => bet * one)))].sort((a, b) => a - b)
    const columns = {
      rate: new NumberColumn(rates.map(amount)),
      bet: new NumberColumn(bets.map(String)),
      line: new NumberColumn([String(lines)]),
      total: new NumberColumn(this.F_GetTotalArray().map(amount)),
    }
    this.columns = columns
    const layout = LAYOUT[portrait ? 'portrait' : 'landscape']
    Object.values(columns).forEach((column, i) => {
      const x = layout.x + layout.apart * i
      this.add(column).place(x, layout.y)
      column.onTick = tick
      if (column === columns.line) return
      column.onChoose = () => this.follow(column)
      const arrow = (look: ButtonLook, y: number, step: number) =>
        this.arrows.push(
          this.add(new Button(look, () => this.pick(column, column.index + step)))
            .setScale(layout.arrow)
            .place(x, y),
        )
      arrow(up, layout.up, -1)
      arrow(down, layout.down, 1)
    })
    columns.rate.choose(rate)
    this.follow(columns.rate)
    for (const column of Object.values(columns)) column.settle()
  }

  /** What is chosen, as indexes into the lists. */
  get betIndex(): number {
    return this.columns.bet.index
  }
  get rateIndex(): number {
    return this.columns.rate.index
  }
  /** Bet, rate and lines multiplied. */
  get total(): number {
    return this.products[this.columns.total.index]! * this.lines
  }

  F_GetTotalArray(): number[] {
    return this.products.map((product) => product * this.lines)
  }

  /** Chooses by value; one that isn't in the list changes nothing. */
  F_SetBet(bet: number): void {
    this.pick(this.columns.bet, this.lists.bets.indexOf(bet))
  }
  F_SetRate(rate: number): void {
    this.pick(this.columns.rate, this.lists.rates.indexOf(rate))
  }
  F_SetTotal(total: number): void {
    this.pick(this.columns.total, this.F_GetTotalArray().indexOf(total))
  }

  /** Another number of lines: all totals follow. */
  F_SetLines(lines: number): void {
    this.lines = lines
    this.columns.line.write([String(lines)])
    this.columns.total.write(this.F_GetTotalArray().map(this.amount))
  }

  F_SetTouchEnabled(on: boolean): void {
    for (const arrow of this.arrows) arrow.enabled = on
    for (const column of Object.values(this.columns)) column.enabled = on
  }

  private pick(column: NumberColumn, index: number): void {
    if (index < 0 || index >= column.count) return
    column.choose(index)
    this.follow(column)
  }

  /** Moves the other columns to where a choice puts them. */
  private follow(column: NumberColumn): void {
    const { bet, rate, total } = this.columns
    const { bets, rates } = this.lists
    if (column === total) {
      // Several pairs may make the same total: the largest bet is taken.
      const product = this.products[total.index]!
      const index = bets.findLastIndex((one) => rates.some((other) => one * other === product))
      bet.choose(index)
      rate.choose(rates.findIndex((one) => bets[index]! * one === product))
    } else total.choose(this.products.indexOf(bets[bet.index]! * rates[rate.index]!))
    this.onChange?.()
  }
}
