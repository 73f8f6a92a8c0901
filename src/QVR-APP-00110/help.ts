import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'The ball of wool',
    company: [0, 0, 0],
    text: [
      'Anything can be knitted from it: WILD stands for every symbol but the heart.',
      'It rolls over reels 2, 3, 4 and 5, and in free games over 2, 3 and 4.',
    ],
  },
  {
    title: 'The hearts',
    scatters: 'One on each of the first three reels opens the fireside: 7 free games!',
    at: [259, 80],
  },
  { left: [2], right: [3] },
  { left: [4], right: [5] },
  { left: [6], right: [7, 8] },
  { title: 'Knitted letters', special: 0, words: 'Wool stands in for all of them.', paying: [9, 10, 11] },
  {
    title: 'At the fireside',
    company: [1, 1, 1],
    text: [
      'Free games pay from both sides. A win on all five reels counts twice.',
      'Three more hearts bring 7 more games, up to 70 in all.',
    ],
  },
  {
    title: 'Purl pulls the thread',
    company: [3, 4, 6],
    text: [
      'After the wins of a free game all that Purl has knitted counts as the same piece.',
      'What matches is unravelled and knitted anew.',
    ],
  },
  {
    title: 'All alike',
    company: [3, 3, 3],
    text: [
      'What was knitted anew is the same everywhere, and pays again.',
      'Only Purl, her knitwear and WILD pay then.',
    ],
  },
  howFreeGamesPay('Before bedtime', 6, 5, 6),
  howWaysPay(243, 2, 2, 2),
  atTheReels(7, 8, 9),
])
