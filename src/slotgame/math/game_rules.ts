/** Numbers from 0 up to, but not including, 1. */
export type Random = () => number

/** One reel strip for each reel. */
export type Strips = readonly (readonly number[])[]

/** Symbols that pay wherever they stand, in total bets. */
export interface ScatterRule {
  symbol: number
  /** By count, from one on. */
  pays: readonly number[]
  /** Counts only on reels in a row from the first one, once each. */
  inSequence?: boolean
  /** Free spins by count. Where the player picks them, any number above 0. */
  spins?: readonly number[]
}

/** One of several hidden values that the player picks before the free spins. */
export interface PickRule {
  /** What the player asks for, as the protocol numbers it. */
  mode: 'multiplier' | 'spins'
  /** How many values are hidden. */
  count: number
  values: readonly { value: number; weight: number }[]
}

/**
 * How a game plays and pays: all that its server needs to know. Pays are what the help pages say for one credit a line.
 * The first module is the base game; the others are those of the free spins.
 */
export interface GameRules {
  id: string
  cols: number
  rows: number
  /** The rows of each pay line on all reels; without lines every way from the left pays. */
  lines?: readonly (readonly number[])[]
  /** Credits of the total bet for each credit of the bet step. */
  lineCount: number
  bets: readonly number[]
  wild: number
  /** By symbol, then by count from one on; times the bet step. */
  pays: readonly (readonly number[])[]
  /** By symbol, for symbols whose pays are times the total bet. */
  totalBetPays?: readonly number[]
  scatters: readonly ScatterRule[]
  strips: Readonly<Record<string, Strips>>
  /** No more free spins than this in one free game. */
  cap: number
  picks: readonly PickRule[]
  /** The module of a free spin, counted from 1, in a free game whose award was so many spins. */
  moduleOf(spin: number, award: number): string
  /** Wins that the free game's multiplier leaves alone. */
  plain?(symbol: number, count: number): boolean
}
