import type { GameRules } from './math/game_rules'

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

/** What symbols pay, by the rules: two columns with up to three symbols of the same pays each. */
interface PayPage {
  title?: string
  left: readonly number[]
  right?: readonly number[]
}

/** One page of a help book. */
export type HelpPage =
  | PayPage
  /** Words, with some symbols above them, and what these pay below: `['Each pays', 5]`. */
  | {
      title: string
      company?: readonly number[]
      text: readonly string[]
      worth?: readonly [words: string, pay: number]
    }
  /** A symbol with words about it, and some with their pays. It is the first or the last of two pages side by side. */
  | { title: string; special: number; words: string; paying: readonly number[] }
  /** Three scatters, what they open, and what they pay. */
  | { title: string; scatters: string }
  /** What five, four and three scatters pay, and how many free games they open. */
  | { title: string; counted: string }
  /** The ways of the pay lines from one number to another. */
  | { lines: readonly [from: number, to: number] }
  /** A page that the game's own art draws, by name. */
  | { own: string; pays?: readonly Omit<HelpPay, 'page'>[] }

/** How far the right column of a page that pays is from the left one, and a row from the next. */
const COLUMN = 269
const ROW = 30

export interface HelpBook extends HelpTable {
  rules: GameRules
  book: readonly HelpPage[]
  /** Heights of the rows of pays in the left column of a page and in the right one. */
  rowsOf(page: PayPage): number[][]
  /** Of the two pages that are seen at a time. */
  isSecond(page: number): boolean
}

/** Two pages are seen at a time. */
const isSecond = (page: number): boolean => page % 2 === 1

/** Pays below each other, for five of a kind, four and so on. */
export const paysBelow = (x: number, top: number, pays: readonly number[]): Omit<HelpPay, 'page'>[] =>
  pays.map((pay, i) => ({ pay, at: [x, top - ROW * i] }))

/** What a symbol pays for a bet of one credit a line, the most of a kind first. */
const paysOf = ({ pays, totalBetPays, scatters, lineCount }: GameRules, symbol: number): number[] => {
  const scatter = scatters.find((one) => one.symbol === symbol)
  const ofTotal = scatter ? !scatter.inSteps : totalBetPays?.includes(symbol)
  const unit = ofTotal ? lineCount : 1
  return (scatter?.pays ?? pays[symbol]!)
    .filter((pay) => pay > 0)
    .map((pay) => pay * unit)
    .reverse()
}

/**
 * The help of a game. The same book is drawn and counted from: no pay is written twice.
 * @param left where the numbers of the left column begin, and their first row
 */
export function helpBook(
  rules: GameRules,
  book: readonly HelpPage[],
  [left, top]: readonly [x: number, y: number] = [117, 173],
): HelpBook {
  const scatterPays = paysOf(rules, rules.scatters[0]!.symbol)
  const columnsOf = (page: PayPage) =>
    [page.left, page.right ?? []].map(([symbol]) => (symbol === undefined ? [] : paysOf(rules, symbol)))
  // Both columns end at the same height.
  const rowsOf = (page: PayPage) => {
    const columns = columnsOf(page)
    const most = Math.max(...columns.map(({ length }) => length))
    return columns.map((pays) => pays.map((_, i) => top - ROW * (most - pays.length + i)))
  }
  const paysOn = (page: HelpPage, number: number): readonly Omit<HelpPay, 'page'>[] => {
    if ('left' in page) {
      const rows = rowsOf(page)
      return columnsOf(page).flatMap((pays, i) => paysBelow(left + i * COLUMN, rows[i]![0]!, pays))
    }
    if ('special' in page) return paysBelow(left + (isSecond(number) ? 0 : COLUMN), top, paysOf(rules, page.paying[0]!))
    if ('text' in page) return page.worth ? [{ pay: page.worth[1], at: [271, 44] }] : []
    if ('scatters' in page) return [{ pay: scatterPays.at(-1)!, at: [270, 121] }]
    if ('counted' in page) return scatterPays.map((pay, i) => ({ pay, at: [270, 142 - 40 * i] }))
    return 'own' in page ? (page.pays ?? []) : []
  }
  return {
    rules,
    book,
    pages: book.map((_, i) => `ui_help_page_${i}`),
    referenceBet: rules.lineCount,
    pays: book.flatMap((one, page) => paysOn(one, page).map((pay) => ({ ...pay, page }))),
    rowsOf,
    isSecond,
  }
}

// Pages that most games have.

export const atTheReels = (...company: readonly number[]): HelpPage => ({
  title: 'At the reels',
  company,
  text: [
    'Press SPIN to play, and once more to stop the reels at once.',
    'Hold SPIN and the games follow each other by themselves.',
  ],
})

export const howLinesPay = (lines: number, ...company: readonly number[]): HelpPage => ({
  title: 'How lines pay',
  company,
  text: [
    `Equal symbols on a line pay from left to right, beginning on the first reel. All ${lines} lines always play.`,
    'Each line pays its highest win, and wins on different lines are added.',
  ],
})

export const howWaysPay = (ways: number, ...company: readonly number[]): HelpPage => ({
  title: `${ways} ways to win`,
  company,
  text: [
    'Equal symbols pay on neighbouring reels, from the first reel on, wherever they stand.',
    'Every way pays for itself, and all wins are added.',
  ],
})

export const howFreeGamesPay = (title: string, ...company: readonly number[]): HelpPage => ({
  title,
  company,
  text: [
    'Free games cost nothing. They are played with the bet of the game that won them.',
    'All their wins are paid together when they are over.',
  ],
})
