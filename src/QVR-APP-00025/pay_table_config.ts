import type { HelpPay, HelpTable } from '../slotgame/help'

/** From the left and from the top. */
const [COLUMNS, ROWS] = [
  [50, 230, 410],
  [233, 155, 76],
]

/** What three of a kind pay for one coin, two and three, by page and column. */
const PAYS = [
  [
    [7, 14, 21],
    [777, 1554, 3000],
    [500, 1000, 1500],
  ],
  [
    [200, 400, 600],
    [100, 200, 300],
    [50, 100, 150],
  ],
  [
    [20, 40, 60],
    [10, 20, 30],
    [3, 6, 9],
  ],
]

export const help: HelpTable = {
  pages: [0, 1, 2, 3].map((i) => `ui_help_page_${i}`),
  referenceBet: 1,
  pays: PAYS.flatMap((page, i) =>
    page.flatMap((pays, column) =>
      pays.map((pay, row): HelpPay => ({ pay, page: i + 1, at: [COLUMNS[column]!, ROWS[row]!] })),
    ),
  ),
}
