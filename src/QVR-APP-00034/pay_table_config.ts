import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const TOP = 169

export const help: HelpTable = {
  pages: Array.from({ length: 11 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    // Three microphones
    { pay: 60, page: 1, at: [270, 121] },
    ...payColumn(2, LEFT, [1000, 200, 50], TOP),
    ...payColumn(2, RIGHT, [400, 150, 25], TOP),
    ...payColumn(3, LEFT, [400, 150, 25], TOP),
    ...payColumn(3, RIGHT, [200, 75, 20], TOP),
    ...payColumn(4, LEFT, [200, 75, 20], TOP),
    ...payColumn(4, RIGHT, [150, 50, 10], TOP),
    ...payColumn(5, LEFT, [150, 50, 10], TOP),
    ...payColumn(5, RIGHT, [100, 20, 5], TOP),
    ...payColumn(6, LEFT, [100, 20, 5], TOP),
    ...payColumn(6, RIGHT, [100, 20, 5], TOP),
  ],
}
