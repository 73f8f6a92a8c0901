import { helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'Treasure chests',
    company: [0, 0, 0],
    text: ['A chest is WILD: it stands for every symbol but the compass.', 'Chests lie on reels 2, 3, 4 and 5.'],
  },
  {
    title: 'Free games',
    company: [1, 1, 1],
    text: [
      'Compasses on reels 1, 3 and 5 pay twice the total bet and lead to a wreck with 10 free games.',
      'Three more add 10, up to 250.',
    ],
  },
  { title: 'The captain', left: [2], right: [3] },
  { title: 'His crew', left: [4], right: [5] },
  { title: 'On board', left: [6], right: [7, 8] },
  { title: 'Small change', left: [9], right: [10, 11] },
  // In the letters of the game a 3 reads as a 5.
  { ...howWaysPay(243, 3, 3, 3), title: 'Ways to win' },
  {
    title: 'At the wreck',
    company: [0, 2, 0],
    text: [
      'In free games Captain Inky opens up to five chests, one after the other, while the reels turn.',
      'Each makes its place WILD.',
    ],
  },
])
