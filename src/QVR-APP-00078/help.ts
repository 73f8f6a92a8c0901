import { atTheReels, helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

const PAYS = 'What they pay'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The turtle',
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the totem masks.', 'It surfs on reels 2, 3, 4 and 5.'],
    },
    { title: 'Masks of one kind', counted: 'masks' },
    { title: PAYS, left: [3], right: [4, 5] },
    { title: PAYS, left: [6, 7], right: [8, 9] },
    { title: PAYS, left: [10], right: [11] },
    { title: PAYS, left: [12], right: [13] },
    {
      title: 'Wave games',
      company: [1, 1, 1],
      text: ['Three masks of the sea call the turtle: 8 free games.', 'Its waves wash many more wilds onto the reels.'],
    },
    {
      title: 'Fire games',
      company: [2, 2, 2],
      text: [
        'Three masks of the volcano call the firebird: 8 free games.',
        'It burns the low cards: only A and K are left.',
      ],
    },
    {
      title: 'Wave & fire',
      company: [1, 2],
      text: [
        'Three masks of each kind in one game call both heroes: 8 free games with more wilds and without low cards.',
      ],
    },
    {
      title: 'One after the other',
      text: [
        'Masks in free games bring 8 more of their own kind.',
        'Those of another kind wait beside the reels until it is their turn. Each kind has 200 at most.',
        'All wins are paid together in the end.',
      ],
    },
    howWaysPay(1024, 4, 5, 7),
    atTheReels(8, 9, 10),
  ],
  [118, 181],
)
