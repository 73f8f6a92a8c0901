import { type HelpTable, payColumn } from '../slotgame/help'

const [LEFT, RIGHT] = [117, 386]

/** What the magician's book says. */
export const help: HelpTable = {
  pages: Array.from({ length: 10 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 30,
  pays: [
    { pay: 60, page: 1, at: [270, 121] },
    ...payColumn(2, LEFT, [400, 150, 50]),
    ...payColumn(2, RIGHT, [250, 100, 25]),
    ...payColumn(3, LEFT, [250, 100, 25]),
    ...payColumn(3, RIGHT, [200, 75, 20]),
    ...payColumn(4, LEFT, [200, 75, 20]),
    ...payColumn(4, RIGHT, [150, 50, 10]),
    ...payColumn(5, LEFT, [100, 20, 5]),
  ],
}
