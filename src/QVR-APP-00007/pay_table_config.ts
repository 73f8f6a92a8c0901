import { type HelpTable, payColumn } from '../slotgame/help'

const LEFT = 117
const RIGHT = 386

export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    ...payColumn(2, LEFT, [300, 150, 20, 5]),
    ...payColumn(2, RIGHT, [250, 100, 15]),
    ...payColumn(3, LEFT, [200, 75, 10]),
    ...payColumn(3, RIGHT, [150, 50, 10]),
    ...payColumn(4, LEFT, [100, 50, 5]),
    ...payColumn(4, RIGHT, [50, 30, 3]),
    ...payColumn(5, LEFT, [50, 30, 3]),
    ...payColumn(5, RIGHT, [50, 30, 3]),
    ...payColumn(6, LEFT, [30, 20, 3]),
    ...payColumn(6, RIGHT, [30, 20, 3]),
  ],
}
