import type { SlotResult } from './protocol/game_pb'

/** What a win pays for. */
export const PAYTYPE = { normal: 0, totalBet: 1, trigger: 2, random: 3 } as const

/** The line of reels that pay because they are full of one symbol. */
export const STACK_LINE = 998

/** One win of a result: a line, a way, a scatter or full reels. */
export interface Entry {
  /** From 0; -1 for a scatter, for cells that pay by themselves, and for symbols that changed. */
  line: number
  symbol: number
  /** Whole credits. */
  credit: number
  multiplier: number
  type: number
  /** Numbers of the winning cells in the window. */
  cells: number[]
}

/** What is shown of a result at a time: most results have one stage, cascades and symbol changes have more. */
export interface Stage {
  kind: 'stop' | 'cascade' | 'change'
  /** The symbols in the cells, reel by reel from the top. */
  window: number[]
  entries: Entry[]
  total: number
  /** The symbol of every winning cell, -1 in all others. */
  winMap: number[]
}

/** The stake of a round, frozen with its result. */
export interface Bet {
  /** Indexes into the lists of the game server. */
  betIndex: number
  lineIndex: number
  rateIndex: number
  /** Credits staked in all. */
  total: number
  /** Cents that a credit is worth. */
  rate: number
}

/** Free spins that a result won. */
export interface SpinAward {
  module: string
  times: number
}

/** One result as it came from the game server. A record is never written again. */
export interface WinData {
  /** The module that was spun; its strips rule the picture. */
  module: string
  stops: readonly number[]
  stages: readonly Stage[]
  /** All credits won, also those of stages that the flow doesn't show. */
  total: number
  /** The module of the next spin. */
  next: string
  trigger: boolean
  won: readonly SpinAward[]
  /** What single games read besides. */
  fields: ResultFields
  bet: Bet
}

/** The optional parts of a result by their names in the protocol, and what a game derives from them. */
export interface ResultFields extends Partial<Omit<SlotResult, '$typeName' | '$unknown'>> {
  /** The cells that the server has made wild. */
  wildCells?: number[]
  /** What cells are worth, in credits for a bet of one credit. */
  values?: number[]
  /** A multiplier on cells; 0 for none. */
  multipliers?: number[]
}

export function winMapOf(window: readonly number[], entries: readonly Entry[]): number[] {
  const map = window.map(() => -1)
  for (const { cells } of entries) for (const cell of cells) map[cell] = window[cell] ?? -1
  return map
}
