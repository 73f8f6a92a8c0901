import { atTheReels, helpBook, howFreeGamesPay, howLinesPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The masks',
      company: [0, 12, 0],
      text: ['WILD plays every part but that of the ticket.', 'The masks appear on reels 2, 3, 4 and 5.'],
    },
    { title: 'The golden ticket', counted: 'tickets' },
    { title: 'The leading roles', left: [2], right: [3] },
    { title: 'Music and grace', left: [4], right: [5] },
    { title: 'On tiptoe', left: [6], right: [7] },
    { title: 'The chorus', left: [8], right: [9] },
    { title: 'The extras', left: [10], right: [11] },
    {
      title: 'Curtain up!',
      company: [1, 1, 1],
      text: [
        'Three or more tickets open 10, 20 or 40 free games on the great stage.',
        'There the masks appear far more often.',
      ],
    },
    {
      title: 'Encore!',
      company: [1, 12, 1],
      text: [
        'Three or more tickets in a free game bring 10, 20 or 40 more.',
        'One show has no more than 100 free games.',
      ],
    },
    howFreeGamesPay('The takings', 3, 2, 4),
    { lines: [1, 25] },
    howLinesPay(25, 5, 5, 5),
    {
      title: 'In the limelight',
      company: [12, 12, 12],
      text: [
        'On the middle reel, and everywhere on the great stage, the masks wear their feathers. They are WILD as ever.',
      ],
    },
    atTheReels(7, 8, 9),
  ],
  [118, 181],
)
