import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const TOP = 170

/** Pays for a total bet of 50. */
export const help: HelpTable = {
  pages: Array.from({ length: 12 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    ...payColumn(3, LEFT, [1000, 200, 50], TOP),
    ...payColumn(3, RIGHT, [400, 150, 25], TOP),
    ...payColumn(4, LEFT, [400, 150, 25], TOP),
    ...payColumn(4, RIGHT, [200, 75, 20], TOP),
    ...payColumn(5, LEFT, [200, 75, 20], TOP),
    ...payColumn(5, RIGHT, [150, 50, 10], TOP),
    ...payColumn(6, LEFT, [150, 50, 10], TOP),
    ...payColumn(6, RIGHT, [100, 20, 5], TOP),
    ...payColumn(7, LEFT, [100, 20, 5], TOP),
    ...payColumn(7, RIGHT, [100, 20, 5], TOP),
  ],
}
