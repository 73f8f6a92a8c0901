import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { MENU, rules } from './rules'

/** What a level of spice serves. */
const menu = (title: string, level: number) => {
  const [guest, dish, bite] = MENU[level]!
  return { title, left: [guest], right: [dish, bite] }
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
  menu('Served hot', 2),
  menu('Served medium', 1),
  menu('Served mild', 0),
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
    text: ['After the wins of a free game all guests, dishes, tea and cookies turn into the same one, and pay again.'],
  },
  howWaysPay(243, 5, 5, 5),
  howFreeGamesPay('The bill', 6, 0, 6),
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
