import { atTheReels, type HelpPage, helpBook, howWaysPay } from '../slotgame/help'
import { MENU, rules } from './rules'

/** What the levels of spice serve as the same course: two pages that are seen together. */
const course = (title: string, number: number, words: string): HelpPage[] => {
  const [mild, medium, hot] = MENU.map((level) => level[number]!)
  return [
    { title, left: [hot!], right: [medium!] },
    { title: 'Hot, medium, mild', special: 0, words, paying: [mild!] },
  ]
}

/** The menu of the night market. */
export const help = helpBook(rules, [
  { own: 'levels' },
  {
    title: 'Mild or hot?',
    company: [2, 12, 15],
    text: [
      'Mild wins often and little. Hot wins half as often, and much more at once.',
      'In the long run all levels give back about as much.',
    ],
  },
  ...course('The guests', 0, 'The panda stands in for every guest.'),
  ...course('Their dishes', 1, 'He stands in for every dish, too.'),
  ...course('Small bites', 2, 'And for every bite.'),
  { title: 'On the side', left: [5], right: [6] },
  { title: 'Cards', left: [7, 8], right: [9, 10, 11] },
  {
    title: 'Panda and woks',
    company: [0, 1],
    text: [
      'The panda is WILD: he stands for every symbol but the woks.',
      'Burning woks on the first three reels pay 2 total bets and open 7 free games.',
    ],
  },
  {
    title: 'The kitchen',
    company: [1, 0, 1],
    text: [
      'Free games pay from both sides. A win on all five reels counts twice.',
      'Three more woks bring 7 more games, up to 70.',
    ],
  },
  {
    title: 'Flambé!',
    company: [2, 13, 17],
    text: [
      'After the wins of a free game all guests, dishes, tea and cookies may turn into the same one, and pay again.',
    ],
  },
  howWaysPay(243, 5, 5, 5),
  atTheReels(7, 8, 9),
  {
    title: 'Good to know',
    company: [3, 13, 16],
    text: [
      'The level can be changed between two games, not while reels turn or games run by themselves.',
      'Free games are played at the level that won them.',
    ],
  },
])
