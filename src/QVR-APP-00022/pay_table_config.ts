import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [118, 387]
const TOP = 181

/** The programme of the theatre, with what its stars earn. */
export const help: HelpTable = {
  pages: Array.from({ length: 14 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 25,
  pays: [
    { pay: 1250, page: 1, at: [270, 142] },
    { pay: 250, page: 1, at: [270, 102] },
    { pay: 50, page: 1, at: [270, 62] },
    ...payColumn(2, LEFT, [500, 100, 50], TOP),
    ...payColumn(2, RIGHT, [300, 60, 30], TOP),
    ...payColumn(3, LEFT, [250, 50, 25], TOP),
    ...payColumn(3, RIGHT, [200, 40, 20], TOP),
    ...payColumn(4, LEFT, [150, 30, 15], TOP),
    ...payColumn(4, RIGHT, [100, 20, 10], TOP),
    ...payColumn(5, LEFT, [75, 15, 10], TOP),
    ...payColumn(5, RIGHT, [50, 10, 5], TOP),
    ...payColumn(6, LEFT, [50, 10, 5], TOP),
    ...payColumn(6, RIGHT, [50, 10, 5], TOP),
  ],
}
