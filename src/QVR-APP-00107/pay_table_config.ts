import type { HelpPay, HelpTable } from '../slotgame/help'

/** What the apples of one colour may be worth, from the top. */
const column = (x: number, top: number, pays: readonly number[]): HelpPay[] =>
  pays.map((pay, i) => ({ pay, page: 1, at: [x, top - i * 29] }))

export const help: HelpTable = {
  pages: Array.from({ length: 8 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    ...column(64, 256, [10, 25, 50]),
    ...column(218, 256, [100, 150]),
    ...column(372, 256, [250, 500, 1000, 2500, 5000]),
    { pay: 250, page: 3, at: [290, 176] },
    { pay: 100, page: 3, at: [290, 134] },
  ],
}
