import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: "The marshal's star",
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the wanted posters.', 'Stars appear on reels 2, 3 and 4.'],
    },
    {
      title: 'Wanted!',
      company: [1, 1, 1],
      text: [
        'Posters appear on reels 2, 3 and 4.',
        'Three of them anywhere pay twice the total bet and open 10 free games.',
      ],
    },
    { title: 'Four legs', left: [2], right: [3] },
    { title: 'Wings and wheels', left: [4], right: [5] },
    { title: 'In the saloon', left: [6], right: [7] },
    { title: 'High cards', left: [8], right: [9] },
    { title: 'Low cards', left: [10], right: [11] },
    howWaysPay(1024, 2, 2, 2),
    {
      title: 'Pin your star',
      company: [0],
      text: [
        'Before the free games you pin a star to one of nine cells in the middle of the reels.',
        'It stays there, WILD in all 10 games.',
      ],
    },
    {
      title: 'A cloud of dust',
      company: [3, 4, 6],
      text: [
        'After a free game, all symbols on shields may turn into the same one in a cloud of dust.',
        'Then they pay once more.',
      ],
    },
    atTheReels(7, 8, 9),
    howFreeGamesPay('The reward', 2, 0, 1),
  ],
  [118, 182],
)
