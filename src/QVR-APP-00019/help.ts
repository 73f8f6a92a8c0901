import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The Pharaoh',
      company: [0, 0, 0],
      text: [
        'The cat is WILD: he stands for every symbol but the scarab.',
        'He rests on reels 2, 3, 4 and 5, and on reels 2, 3 and 4 in free games.',
      ],
    },
    { title: 'The scarabs', scatters: 'One on each of the first three reels opens the tomb: 7 free games!' },
    { left: [2], right: [3, 4] },
    { left: [5, 6], right: [7, 8] },
    { left: [9, 10], right: [11] },
    {
      title: 'The tomb',
      company: [1, 0, 1],
      text: [
        'Free games pay from both sides. A win on all five reels counts twice.',
        'Three more scarabs bring 7 more games, up to 250.',
      ],
    },
    {
      title: 'One treasure',
      company: [2, 5, 3],
      text: [
        'After the wins of a free game all treasures count as the same one. Those that match turn into it, and pay again.',
        'Only treasures and the WILD Pharaoh pay then.',
      ],
    },
    howFreeGamesPay('On the house', 1, 1, 1),
    howWaysPay(243, 6, 6, 6),
    atTheReels(7, 8, 9),
  ],
  [118, 181],
)
