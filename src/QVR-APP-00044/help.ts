import { helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'Fresh from the egg',
    company: [12, 0, 14],
    text: ['A chick is WILD and stands for every symbol but EGGS.', 'Chicks hatch on reels 2 to 5.'],
  },
  {
    title: 'The egg basket',
    scatters: 'Three baskets of EGGS on reels 2, 3 and 4 open 10 free games.',
  },
  { title: 'In the yard', left: [2], right: [3] },
  { title: 'In the field', left: [4], right: [5] },
  { title: 'Corn and cards', left: [6], right: [7, 8] },
  { title: 'Low cards', special: 0, words: 'Chicks stand in for all of them.', paying: [9, 10, 11] },
  {
    title: 'Pick two eggs',
    company: [12, 13],
    text: [
      'Harvest Hen lays twelve eggs on reels 2 to 5, and you pick two.',
      'Their chicks stay where they hatch, WILD in all free games.',
    ],
  },
  {
    title: 'Which ones?',
    company: [0, 14],
    text: [
      'Chicks on reels 2 and 3 win most often. Those farther to the right win less often, but more.',
      'In the long run all pay about the same.',
    ],
  },
  {
    title: 'More baskets',
    company: [1, 1, 1],
    text: [
      'Three baskets in a free game bring 10 more games, up to 300 in all.',
      'The chicks stay where they are for these, too.',
    ],
  },
  howWaysPay(243, 2, 2, 2),
])
