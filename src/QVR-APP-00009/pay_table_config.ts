import type { HelpPay, HelpTable } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]
const ROWS = [173, 143, 113]

/** What five, four and three of the symbols in a column pay. */
const column = (page: number, x: number, pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, ROWS[i]!] }))

/** What the magician's book says. */
export const help: HelpTable = {
  pages: Array.from({ length: 10 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    { pay: 60, page: 1, at: [270, 133] },
    ...column(2, LEFT, [400, 150, 50]),
    ...column(2, RIGHT, [250, 100, 25]),
    ...column(3, LEFT, [250, 100, 25]),
    ...column(3, RIGHT, [200, 75, 20]),
    ...column(4, LEFT, [200, 75, 20]),
    ...column(4, RIGHT, [150, 50, 10]),
    ...column(5, LEFT, [100, 20, 5]),
  ],
}
