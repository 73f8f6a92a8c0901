import type { HelpPay, HelpTable } from '../slotgame/help'

/** What five, four and three of a symbol pay, from the top. */
const group = (page: number, [x, top]: readonly [number, number], ...pays: number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page, at: [x, top - 30 * i] }))
const LEFT = [117, 173] as const
const RIGHT = [386, 173] as const

export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    ...group(1, [267, 143], 1500, 300, 150),
    ...group(2, LEFT, 400, 80, 40),
    ...group(2, RIGHT, 300, 70, 30),
    ...group(3, LEFT, 300, 70, 30),
    ...group(3, RIGHT, 250, 50, 20),
    ...group(4, LEFT, 250, 35, 15),
    ...group(4, RIGHT, 200, 30, 10),
    ...group(5, LEFT, 200, 20, 10),
    ...group(5, RIGHT, 100, 15, 10),
    ...group(6, LEFT, 100, 15, 10),
    ...group(6, RIGHT, 100, 15, 5),
    ...group(7, LEFT, 100, 10, 5),
  ],
}
