import type { HelpPay, HelpTable } from '../slotgame/help'

/** What five, four and three of a symbol pay, from the top. */
const group = (page: number, x: number, rows: readonly number[], pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, rows[i]!] }))

const ROWS = [181, 151, 121]
const [LEFT, RIGHT] = [118, 387]

/** The programme of the theatre, with what its stars earn. */
export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 25,
  pays: [
    ...group(1, 270, [142, 102, 62], [1250, 250, 50]),
    ...group(2, LEFT, ROWS, [500, 100, 50]),
    ...group(2, RIGHT, ROWS, [300, 60, 30]),
    ...group(3, LEFT, ROWS, [250, 50, 25]),
    ...group(3, RIGHT, ROWS, [200, 40, 20]),
    ...group(4, LEFT, ROWS, [150, 30, 15]),
    ...group(4, RIGHT, ROWS, [100, 20, 10]),
    ...group(5, LEFT, ROWS, [75, 15, 10]),
    ...group(5, RIGHT, ROWS, [50, 10, 5]),
    ...group(6, LEFT, ROWS, [50, 10, 5]),
    ...group(6, RIGHT, ROWS, [50, 10, 5]),
  ],
}
