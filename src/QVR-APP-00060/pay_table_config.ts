import { type HelpTable, payColumn } from '../slotgame/help'
import { BALL_PAYS, CARD_PAYS } from './rules'

const [LEFT, RIGHT] = [118, 387]
const TOP = 169

/** Madame's book, with what her signs and her cards are worth. */
export const help: HelpTable = {
  pages: Array.from({ length: 18 }, (_, i) => `ui_help_page_${i}`),
  referenceBet: 25,
  pays: [
    { pay: BALL_PAYS, page: 0, at: [270, 82] },
    { pay: 50, page: 1, at: [270, 82] },
    ...payColumn(2, LEFT, [750, 25, 10], TOP),
    ...payColumn(2, RIGHT, [80, 24, 8], TOP),
    ...payColumn(3, LEFT, [60, 23, 6], TOP),
    ...payColumn(3, RIGHT, [30, 20, 5], TOP),
    ...payColumn(4, LEFT, [30, 20, 5], TOP),
    ...payColumn(4, RIGHT, [10, 4, 2], TOP),
    ...payColumn(5, LEFT, [10, 4, 2], TOP),
    ...payColumn(5, RIGHT, [5, 2, 1], TOP),
    ...payColumn(6, LEFT, [5, 2, 1], TOP),
    ...payColumn(6, RIGHT, [5, 2, 1], TOP),
    ...payColumn(8, 387, [...CARD_PAYS].reverse(), 314),
  ],
}
