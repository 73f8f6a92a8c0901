import type { HelpPay, HelpTable } from '../slotgame/help'

const LEFT = 117
const RIGHT = 386

/** What five, four, three and two of a symbol pay, from the top. */
const group = (page: number, x: number, pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, 173 - 30 * i] }))

export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    ...group(2, LEFT, [300, 150, 20, 5]),
    ...group(2, RIGHT, [250, 100, 15]),
    ...group(3, LEFT, [200, 75, 10]),
    ...group(3, RIGHT, [150, 50, 10]),
    ...group(4, LEFT, [100, 50, 5]),
    ...group(4, RIGHT, [50, 30, 3]),
    ...group(5, LEFT, [50, 30, 3]),
    ...group(5, RIGHT, [50, 30, 3]),
    ...group(6, LEFT, [30, 20, 3]),
    ...group(6, RIGHT, [30, 20, 3]),
  ],
}
