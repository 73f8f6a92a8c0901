import type { HelpPay, HelpTable } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]

/** What five, four and three of a symbol pay, from the top. */
const group = (page: number, x: number, pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, 173 - 30 * i] }))

export const help: HelpTable = {
  pages: Array.from({ length: 12 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 25,
  pays: [
    ...group(2, LEFT, [1250, 250, 50]),
    ...group(2, RIGHT, [500, 150, 25]),
    ...group(3, LEFT, [300, 120, 20]),
    ...group(3, RIGHT, [150, 50, 20]),
    ...group(4, LEFT, [100, 40, 10]),
    ...group(4, RIGHT, [100, 30, 10]),
    ...group(5, LEFT, [100, 25, 5]),
    ...group(5, RIGHT, [50, 20, 5]),
  ],
}
