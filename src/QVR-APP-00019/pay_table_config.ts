import type { HelpPay, HelpTable } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const ROWS = [181, 151, 121]

/** What five, four and three of the symbols in a column pay. */
const column = (page: number, x: number, pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, ROWS[i]!] }))

/** What is written on the walls of the tomb. */
export const help: HelpTable = {
  pages: Array.from({ length: 10 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    { pay: 60, page: 1, at: [270, 121] },
    ...column(2, LEFT, [1000, 200, 50]),
    ...column(2, RIGHT, [400, 150, 25]),
    ...column(3, LEFT, [200, 75, 20]),
    ...column(3, RIGHT, [150, 50, 10]),
    ...column(4, LEFT, [100, 20, 5]),
    ...column(4, RIGHT, [100, 20, 5]),
  ],
}
