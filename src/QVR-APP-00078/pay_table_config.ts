import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const TOP = 181

export const help: HelpTable = {
  pages: Array.from({ length: 12 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 50,
  pays: [
    { pay: 1250, page: 1, at: [250, 190] },
    { pay: 250, page: 1, at: [250, 152] },
    { pay: 100, page: 1, at: [250, 114] },
    ...payColumn(2, LEFT, [300, 250, 100, 50], TOP),
    ...payColumn(2, RIGHT, [200, 100, 80, 25], TOP),
    ...payColumn(3, LEFT, [150, 80, 40, 20], TOP),
    ...payColumn(3, RIGHT, [120, 60, 20], TOP),
    ...payColumn(4, LEFT, [100, 50, 10], TOP),
    ...payColumn(4, RIGHT, [100, 50, 10], TOP),
    ...payColumn(5, LEFT, [100, 40, 10], TOP),
    ...payColumn(5, RIGHT, [100, 40, 10, 5], TOP),
  ],
}
