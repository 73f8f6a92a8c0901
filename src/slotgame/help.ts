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
  /** By how many rows the left column begins below the right one. */
  lower?: number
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
  /**
   * A symbol with words about it, and some with their pays. It is the first or the last of two pages side by side, or
   * `inside`.
   */
  | { title: string; special: number; words: string; paying: readonly number[]; inside?: true }
  /** Three scatters, what they open, and what they pay; `at` is where the first pay stands. */
  | { title: string; scatters: string; at?: HelpPay['at'] }
  /** What five, four and three scatters pay, and how many free games they open; a `row` may be less high. */
  | { title: string; counted: string; at?: HelpPay['at']; row?: number }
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
}

/** Pays below each other, for five of a kind, four and so on. */
export const paysBelow = (x: number, top: number, pays: readonly number[], row = ROW): Omit<HelpPay, 'page'>[] =>
  pays.map((pay, i) => ({ pay, at: [x, top - row * i] }))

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
  const paysOn = (page: HelpPage, number: number): readonly Omit<HelpPay, 'page'>[] => {
    if ('left' in page) {
      const columns = [page.left, page.right ?? []]
      return columns.flatMap(([symbol], i) => {
        const first = i > 0 ? top : top - ROW * (page.lower ?? 0)
        return symbol === undefined ? [] : paysBelow(left + i * COLUMN, first, paysOf(rules, symbol))
      })
    }
    if ('special' in page) {
      // Two pages are seen at a time.
      const isLeft = (number % 2 === 1) !== (page.inside ?? false)
      return paysBelow(left + (isLeft ? 0 : COLUMN), top, paysOf(rules, page.paying[0]!))
    }
    if ('text' in page) return page.worth ? [{ pay: page.worth[1], at: [271, 44] }] : []
    if ('scatters' in page) return paysBelow(...(page.at ?? [270, 121]), scatterPays)
    if ('counted' in page) return paysBelow(...(page.at ?? [270, 142]), scatterPays, page.row ?? 40)
    return 'own' in page ? (page.pays ?? []) : []
  }
  return {
    rules,
    book,
    pages: book.map((_, i) => `ui_help_page_${i}`),
    referenceBet: rules.lineCount,
    pays: book.flatMap((one, page) => paysOn(one, page).map((pay) => ({ ...pay, page }))),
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
