import type { Bet } from './win_data'

/** The stakes that the game server offers, and the one chosen. Requests carry indexes, never amounts. */
export class Bets {
  /** By rate, where each has bets of its own; the only list otherwise. */
  private lists: readonly (readonly number[])[] = [[1]]
  lines: readonly number[] = [1]
  rates: readonly number[] = [1]
  betIndex = 0
  lineIndex = 0
  rateIndex = 0

  constructor(
    private readonly changed: () => void,
    /** The most lines, or coins, are always staked. Only a resumed round may have been played with fewer. */
    private readonly playsAllLines = false,
  ) {}

  /** The first choice of lines that a player has. */
  get firstLine(): number {
    return this.playsAllLines ? this.lines.length - 1 : 0
  }

  /** What can be staked on a line with the rate that is chosen. */
  get bets(): readonly number[] {
    const { lists, rateIndex } = this
    return lists[rateIndex] ?? lists[0]!
  }

  /** The game server has told what it takes. */
  offer(
    bets: readonly number[],
    lines: readonly number[],
    rates: readonly number[],
    byRate: readonly number[][],
  ): void {
    Object.assign(this, { lists: byRate.length ? byRate : [bets], lines, rates })
    this.lineIndex = this.firstLine
  }

  /** What the next spin stakes. */
  get current(): Bet {
    const { betIndex, lineIndex, rateIndex } = this
    return {
      betIndex,
      lineIndex,
      rateIndex,
      total: (this.bets[betIndex] ?? 1) * (this.lines[lineIndex] ?? 1),
      rate: this.rates[rateIndex] ?? 1,
    }
  }

  /** Credits staked on a line. */
  get bet(): number {
    return this.bets[this.betIndex] ?? 1
  }

  /** The stake in cents. */
  get cents(): number {
    const { total, rate } = this.current
    return total * rate
  }

  /** What the same bet costs with the first choice of lines: help pages tell their pays for it. */
  get firstCents(): number {
    return this.bet * (this.lines[0] ?? 1) * this.current.rate
  }

  /** Indexes beyond a list name its last step. */
  choose(betIndex: number, rateIndex = this.rateIndex, lineIndex = this.lineIndex): void {
    this.rateIndex = Math.min(Math.max(0, rateIndex), this.rates.length - 1)
    this.betIndex = Math.min(Math.max(0, betIndex), this.bets.length - 1)
    this.lineIndex = Math.min(Math.max(0, lineIndex), this.lines.length - 1)
    this.changed()
  }
}
