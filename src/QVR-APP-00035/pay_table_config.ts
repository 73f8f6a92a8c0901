import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]

export const help: HelpTable = {
  pages: Array.from({ length: 8 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    ...payColumn(2, LEFT, [300, 100, 30]),
    ...payColumn(2, RIGHT, [150, 50, 20]),
    ...payColumn(3, LEFT, [150, 50, 20]),
    ...payColumn(3, RIGHT, [120, 30, 12]),
    ...payColumn(4, LEFT, [120, 30, 12]),
    ...payColumn(4, RIGHT, [100, 20, 10]),
    ...payColumn(5, LEFT, [60, 10, 5]),
    ...payColumn(5, RIGHT, [60, 10, 5]),
  ],
}
