import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const TOP = 181

export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    { pay: 500, page: 1, at: [270, 142] },
    { pay: 250, page: 1, at: [270, 102] },
    { pay: 50, page: 1, at: [270, 62] },
    ...payColumn(2, LEFT, [300, 150, 50, 5], TOP),
    ...payColumn(2, RIGHT, [150, 50, 20], TOP),
    ...payColumn(3, LEFT, [150, 50, 20], TOP),
    ...payColumn(3, RIGHT, [100, 30, 15], TOP),
    ...payColumn(4, LEFT, [100, 30, 15], TOP),
    ...payColumn(4, RIGHT, [50, 20, 10], TOP),
    ...payColumn(5, LEFT, [50, 20, 10], TOP),
    ...payColumn(5, RIGHT, [50, 15, 5], TOP),
    ...payColumn(6, LEFT, [50, 15, 5], TOP),
    ...payColumn(6, RIGHT, [25, 10, 5], TOP),
    ...payColumn(7, LEFT, [25, 10, 5, 2], TOP),
  ],
}
