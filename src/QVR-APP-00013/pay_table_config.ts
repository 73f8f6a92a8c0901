import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]

export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    ...payColumn(1, 267, [1500, 300, 150], 143),
    ...payColumn(2, LEFT, [400, 80, 40]),
    ...payColumn(2, RIGHT, [300, 70, 30]),
    ...payColumn(3, LEFT, [300, 70, 30]),
    ...payColumn(3, RIGHT, [250, 50, 20]),
    ...payColumn(4, LEFT, [250, 35, 15]),
    ...payColumn(4, RIGHT, [200, 30, 10]),
    ...payColumn(5, LEFT, [200, 20, 10]),
    ...payColumn(5, RIGHT, [100, 15, 10]),
    ...payColumn(6, LEFT, [100, 15, 10]),
    ...payColumn(6, RIGHT, [100, 15, 5]),
    ...payColumn(7, LEFT, [100, 10, 5]),
  ],
}
