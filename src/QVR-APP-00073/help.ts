import { helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'Peppermints',
    company: [0, 0, 0],
    text: ['They are WILD and stand for every symbol but the ballet shoes.', 'They roll on reels 2, 3 and 4.'],
  },
  {
    title: 'Ballet shoes',
    company: [1, 1, 1],
    text: ['Three of them, on reels 1, 3 and 5, pay twice your total bet and open 10 free games.'],
  },
  {
    title: 'The dancers',
    special: 2,
    words: 'In free games each dancer fills a whole reel: she the first, he the last.',
    paying: [2],
  },
  { title: 'Dearest toys', left: [3], right: [4] },
  { title: 'Old friends', left: [5], right: [6] },
  { title: 'Gingerbread', left: [7, 8], right: [9, 10, 11] },
  howWaysPay(243, 3, 4, 5),
  {
    title: 'Land of sweets',
    company: [0, 2, 0],
    text: [
      'In free games peppermints roll onto the turning reels 2, 3 and 4: one by one, or three as a long bonbon.',
      'Nine of them make one giant sweet.',
    ],
  },
  {
    title: 'Grand finale',
    company: [2, 0, 2],
    text: ['The giant sweet between two whole dancers pays 243 ways at once: the highest win of all.'],
  },
  {
    title: 'Good to know',
    company: [7, 8, 9],
    text: [
      'Free games cost nothing and are played with the bet that won them.',
      'Press SPIN once more to stop the reels at once.',
    ],
  },
])
