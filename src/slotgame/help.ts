/** The help pages of a game: pictures, with pays on them that follow the bet. */
export interface HelpTable {
  /** Keys of the page pictures in their order. */
  pages: readonly string[]
  /** The bet on a line, in cents, at which the pays below hold. */
  referenceBet: number
  pays: readonly HelpPay[]
}

export interface HelpPay {
  pay: number
  /** Counted from 0. */
  page: number
  /** The left end of the number on the page's picture, from its lower-left corner. */
  at: readonly [x: number, y: number]
}

/** Pays of a symbol below each other, for five of a kind, four and so on. */
export const payColumn = (page: number, x: number, pays: readonly number[], top = 173): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, top - 30 * i] }))
