import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]

/** The menu of the night market, with what its dishes pay: hot, medium and mild, then what all levels share. */
export const help: HelpTable = {
  pages: Array.from({ length: 16 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    ...payColumn(2, LEFT, [2000, 500, 150]),
    ...payColumn(2, RIGHT, [1500, 350, 100]),
    ...payColumn(3, LEFT, [1000, 200, 50]),
    ...[4, 6].flatMap((page) => [
      ...payColumn(page, LEFT, [1000, 350, 75]),
      ...payColumn(page, RIGHT, [700, 250, 50]),
      ...payColumn(page + 1, LEFT, [400, 150, 25]),
    ]),
    ...payColumn(8, LEFT, [200, 75, 20]),
    ...payColumn(8, RIGHT, [200, 75, 20]),
    ...payColumn(9, LEFT, [150, 50, 10]),
    ...payColumn(9, RIGHT, [100, 20, 5]),
  ],
}
