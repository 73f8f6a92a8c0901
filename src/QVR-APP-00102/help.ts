import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** The pilot's handbook. */
export const help = helpBook(rules, [
  { title: 'Light as air', left: [2], right: [3] },
  { title: 'Into the wind', left: [4], right: [5] },
  { title: 'Bags and high cards', left: [6], right: [7, 8] },
  { title: 'Low cards', special: 0, words: 'The pilot stands in for all of them.', paying: [9, 10, 11] },
  {
    title: 'The pilot',
    company: [0, 0, 0],
    text: ['The penguin is WILD: he stands for every symbol but the red plane.', 'He flies on reels 2, 3, 4 and 5.'],
  },
  { title: 'The red planes', scatters: 'One on each of the first three reels takes you up: 10 free games!' },
  {
    title: 'Above the clouds',
    company: [1, 0, 1],
    text: [
      'Free games pay from both sides. A win on all five reels counts twice.',
      'Three more planes bring 5 more games, up to 999.',
    ],
  },
  {
    title: 'The fourth row',
    company: [2, 0, 3],
    text: [
      'After five free games the plane lifts the lid off the reels: they get a fourth row, and 1024 ways to win.',
      'The bet stays the one that won them.',
    ],
  },
  {
    title: 'The wind turns',
    company: [2, 5, 4],
    text: [
      'After the wins of a free game everything in a brass ring may turn into the same thing, and pays again.',
      'Only these and the WILD pilot count then.',
    ],
  },
  howWaysPay(243, 6, 6, 6),
  howFreeGamesPay('Back on the ground', 3, 0, 3),
  atTheReels(7, 8, 9),
])
