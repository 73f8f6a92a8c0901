import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const TOP = 181

/** Pays for a total bet of 50. */
export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    { pay: 100, page: 1, at: [271, 44] },
    ...payColumn(2, LEFT, [50000, 2500, 500], 151),
    ...payColumn(2, RIGHT, [100, 25, 10, 4], TOP),
    ...payColumn(3, LEFT, [80, 24, 8, 3], TOP),
    ...payColumn(3, RIGHT, [60, 23, 6, 2], TOP),
    ...payColumn(4, LEFT, [30, 20, 5, 1], TOP),
    ...payColumn(4, RIGHT, [30, 20, 5, 1], TOP),
    ...payColumn(5, LEFT, [15, 10, 5], TOP),
    ...payColumn(5, RIGHT, [14, 9, 4], TOP),
    ...payColumn(6, LEFT, [13, 8, 3], TOP),
    ...payColumn(6, RIGHT, [12, 7, 2], TOP),
    ...payColumn(7, LEFT, [11, 6, 1], TOP),
  ],
}
