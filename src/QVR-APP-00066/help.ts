import { atTheReels, helpBook, howLinesPay } from '../slotgame/help'
import { rules, WILD } from './rules'

const museum = (left: readonly number[], right: readonly number[]) => ({ title: 'What the museum pays', left, right })

/** The plan of the museum. */
export const help = helpBook(rules, [
  {
    title: 'Ruby Raccoon',
    company: [WILD],
    text: ['Ruby is WILD and stands for every symbol but BONUS.', 'She may come on all reels but the first.'],
  },
  {
    title: 'The vault',
    company: [1, 1, 1],
    text: [
      'Every BONUS ruby shows what it is worth.',
      '3 of them pay their values together, and open 10 free games in the vault.',
    ],
  },
  {
    title: 'Crack the safes',
    company: [6, 12, 6],
    text: [
      'In the free games every safe opens and pays as much as the 3 rubies together.',
      'It does so wherever it stands, and pays on lines, too.',
    ],
  },
  museum([2], [3]),
  museum([4], [5]),
  museum([6], [7]),
  museum([8, 9], [10]),
  {
    title: 'More free games',
    company: [1, 1, 1],
    text: [
      '3 rubies in a free game pay their values and add 10 more, up to 200 in all.',
      'What a safe pays stays the same.',
    ],
  },
  {
    title: 'The bag',
    company: [11],
    text: [
      'Golden wilds fill the bag, which may open on 12 coins.',
      'Turn them until 3 are alike: they pay 5, 20, 200 or 400 times the total bet.',
    ],
  },
  { lines: [1, 10] },
  howLinesPay(10, 2, 2, 2),
  atTheReels(7, 8, 9),
])
