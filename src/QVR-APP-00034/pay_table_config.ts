import type { HelpPay, HelpTable } from '../slotgame/help'

/** What five, four and three of a symbol pay, on the left or the right half of a page. */
const group = (page: number, x: number, ...pays: number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, 169 - 30 * i] }))

const [LEFT, RIGHT] = [118, 387]

export const help: HelpTable = {
  pages: Array.from({ length: 11 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    // Three microphones
    { pay: 60, page: 1, at: [336, 190] },
    ...group(2, LEFT, 1000, 200, 50),
    ...group(2, RIGHT, 400, 150, 25),
    ...group(3, LEFT, 400, 150, 25),
    ...group(3, RIGHT, 200, 75, 20),
    ...group(4, LEFT, 200, 75, 20),
    ...group(4, RIGHT, 150, 50, 10),
    ...group(5, LEFT, 150, 50, 10),
    ...group(5, RIGHT, 100, 20, 5),
    ...group(6, LEFT, 100, 20, 5),
    ...group(6, RIGHT, 100, 20, 5),
  ],
}
