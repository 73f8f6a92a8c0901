import { atTheReels, helpBook, howLinesPay } from '../slotgame/help'
import { rules } from './rules'

const dancers = (left: number, right: number) => ({ title: 'The dancers', left: [left], right: [right] })

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'The tiger',
    company: [0, 0, 0],
    text: ['The tiger is WILD: it stands for every symbol but the drum.', 'It dances on reels 2, 3, 4 and 5.'],
  },
  {
    title: 'The drums',
    company: [1, 1, 1],
    text: [
      'A drum on each of the first three reels pays twice the total bet and calls all animals to the carnival: 10 free games!',
    ],
  },
  dancers(2, 3),
  dancers(4, 5),
  dancers(6, 7),
  dancers(8, 9),
  dancers(10, 11),
  {
    title: 'Carnival!',
    company: [0, 1, 0],
    text: [
      'Every free game brings 4 more tigers to the reels than the one before, up to 40.',
      'Three more drums bring 10 more free games, as often as they come.',
    ],
  },
  { lines: [1, 12] },
  { lines: [13, 24] },
  { lines: [25, 36] },
  { lines: [37, 50] },
  howLinesPay(50, 2, 2, 2),
  atTheReels(4, 5, 6),
])
