import { atTheReels, helpBook, howLinesPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'The paper llama',
    company: [0],
    text: ['WILD stands for every symbol but the firecracker.', 'It comes on reels 2, 3, 4 and 5.'],
  },
  {
    title: 'Firecrackers',
    company: [1, 1, 1],
    text: ['Three firecrackers on reels 1, 2 and 3 pay twice the total bet and open 15 free games.'],
  },
  { left: [2], right: [3] },
  { left: [4], right: [5] },
  { left: [6], right: [7] },
  { left: [8, 9], right: [10] },
  {
    title: 'Fiesta!',
    company: [0, 0, 0],
    text: ['In the free games the last reel turns into a paper llama. All of it is WILD in every game of the round.'],
  },
  {
    title: 'The next round',
    company: [11, 11, 11],
    text: ['Three firecrackers in a free game bring 15 more for the next round, and pay twice the total bet.'],
  },
  {
    title: 'One more llama',
    company: [0, 11, 0],
    text: [
      'Every round has one more WILD reel than the one before.',
      'There are up to four rounds: in the last one reels 2 to 5 are WILD.',
    ],
  },
  { lines: [1, 20] },
  howLinesPay(20, 2, 2, 2),
  atTheReels(6, 7, 8),
])
