import type { HelpPay, HelpTable } from '../slotgame/help'

/** Middles of the rows, from the page's lower edge. */
const ROWS = [181, 151, 121, 91]
/** The first picture symbol needs a row less. */
const P1_ROWS = [151, 121, 91]
const [LEFT, RIGHT] = [118, 387]

/** What a number of equal symbols pays, the most at the top. */
const column = (page: number, x: number, pays: readonly number[], rows: readonly number[] = ROWS): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, rows[i]!] }))

/** Pays for a total bet of 50. */
export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    { pay: 100, page: 1, at: [271, 44] },
    ...column(2, LEFT, [50000, 2500, 500], P1_ROWS),
    ...column(2, RIGHT, [100, 25, 10, 4]),
    ...column(3, LEFT, [80, 24, 8, 3]),
    ...column(3, RIGHT, [60, 23, 6, 2]),
    ...column(4, LEFT, [30, 20, 5, 1]),
    ...column(4, RIGHT, [30, 20, 5, 1]),
    ...column(5, LEFT, [15, 10, 5]),
    ...column(5, RIGHT, [14, 9, 4]),
    ...column(6, LEFT, [13, 8, 3]),
    ...column(6, RIGHT, [12, 7, 2]),
    ...column(7, LEFT, [11, 6, 1]),
  ],
}
