import type { HelpPay, HelpTable } from '../slotgame/help'

/** What five, four and three of a symbol pay, on the left or the right half of a page. */
const group = (page: number, x: number, ...pays: number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, 173 - 30 * i] }))

const [LEFT, RIGHT] = [117, 386]

export const help: HelpTable = {
  pages: Array.from({ length: 10 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    ...group(2, RIGHT, 300, 80, 25),
    ...group(3, LEFT, 250, 60, 15),
    ...group(3, RIGHT, 250, 60, 15),
    ...group(4, LEFT, 150, 40, 10),
    ...group(4, RIGHT, 100, 20, 10),
    ...group(5, LEFT, 60, 15, 5),
    ...group(5, RIGHT, 50, 10, 3),
  ],
}
