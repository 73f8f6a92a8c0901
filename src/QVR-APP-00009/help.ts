import { atTheReels, helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the magician's book says. */
export const help = helpBook(rules, [
  {
    title: 'Hocus Croakus',
    company: [0, 0, 0],
    text: [
      'The magician is WILD: he turns into every symbol but the cauldron.',
      'He appears on reels 2, 3, 4 and 5, and on the first three of them in free games.',
    ],
  },
  { title: 'The cauldrons', scatters: 'One on each of the first three reels brews 7 free games!' },
  { left: [2], right: [3] },
  { left: [4], right: [5] },
  { left: [6], right: [7, 8] },
  {
    title: 'What they pay',
    special: 0,
    words: 'The magician stands in for all of them.',
    paying: [9, 10, 11],
  },
  {
    title: 'Free games',
    company: [1, 0, 1],
    text: [
      'Wins count from the left and from the right. One on all five reels counts twice.',
      'Three more cauldrons bring 7 more games, up to 250.',
    ],
  },
  {
    title: 'The spell',
    company: [3, 6, 2],
    text: [
      'After the wins of a free game all pictures count as the same one. The magician turns those that match into it, and they pay again.',
      'Only pictures and WILDs count then.',
    ],
  },
  howWaysPay(243, 5, 5, 5),
  atTheReels(7, 8, 9),
])
