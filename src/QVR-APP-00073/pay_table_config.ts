import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]

export const help: HelpTable = {
  pages: Array.from({ length: 10 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    ...payColumn(2, RIGHT, [300, 80, 25]),
    ...payColumn(3, LEFT, [250, 60, 15]),
    ...payColumn(3, RIGHT, [250, 60, 15]),
    ...payColumn(4, LEFT, [150, 40, 10]),
    ...payColumn(4, RIGHT, [100, 20, 10]),
    ...payColumn(5, LEFT, [60, 15, 5]),
    ...payColumn(5, RIGHT, [50, 10, 3]),
  ],
}
