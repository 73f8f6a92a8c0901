import type { HelpPay, HelpTable } from '../slotgame/help'

/** What five, four, three and two of a symbol pay, from the top. */
const group = (page: number, x: number, pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, 181 - 30 * i] }))

const [LEFT, RIGHT] = [118, 387]

export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    { pay: 500, page: 1, at: [270, 142] },
    { pay: 250, page: 1, at: [270, 102] },
    { pay: 50, page: 1, at: [270, 62] },
    ...group(2, LEFT, [300, 150, 50, 5]),
    ...group(2, RIGHT, [150, 50, 20]),
    ...group(3, LEFT, [150, 50, 20]),
    ...group(3, RIGHT, [100, 30, 15]),
    ...group(4, LEFT, [100, 30, 15]),
    ...group(4, RIGHT, [50, 20, 10]),
    ...group(5, LEFT, [50, 20, 10]),
    ...group(5, RIGHT, [50, 15, 5]),
    ...group(6, LEFT, [50, 15, 5]),
    ...group(6, RIGHT, [25, 10, 5]),
    ...group(7, LEFT, [25, 10, 5, 2]),
  ],
}
