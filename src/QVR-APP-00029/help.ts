import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'Honey',
    company: [0, 0, 0],
    text: ['Honey is WILD: it stands for every symbol but the sunflower.', 'It flows on reels 2, 3, 4 and 5.'],
  },
  { title: 'Sunflowers', scatters: 'They grow on reels 2, 3 and 4. Three of them open 10 free games.' },
  { title: 'Best friends', left: [2], right: [3] },
  { title: 'Good friends', left: [4], right: [5] },
  { title: 'Sweet wins', left: [6], right: [7, 8] },
  { title: 'Small wins', left: [9, 10], right: [11] },
  howWaysPay(243, 2, 2, 2),
  {
    title: 'In the hive',
    company: [0, 1, 0],
    text: [
      'In free games honey drips onto the turning reels and makes up to four places WILD.',
      'Three sunflowers bring 10 more games, up to 300.',
    ],
  },
  howFreeGamesPay('Winter stores', 3, 2, 4),
  atTheReels(7, 8, 9),
])
