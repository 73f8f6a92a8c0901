import { atTheReels, helpBook, howFreeGamesPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'A night of falling stars',
    company: [3, 5, 4],
    text: [
      'Wins need no lines: equal symbols on neighbouring reels pay, wherever they stand on them. That makes 243 ways.',
      'They count from left to right, beginning on the first reel.',
    ],
  },
  {
    title: 'The moon',
    company: [1, 1, 1],
    text: ['The moon pays anywhere.', '3 moons: 2 x total bet\n4 moons: 10 x total bet\n5 moons: 50 x total bet'],
  },
  {
    title: 'The comet',
    special: 0,
    words: 'The comet stands for every symbol but the moon and the crystal ball.',
    paying: [3],
  },
  { left: [4], right: [5] },
  { left: [6], right: [7, 8] },
  { left: [9, 10], right: [11, 12] },
  {
    title: 'Look into the ball',
    company: [2, 2, 2],
    text: [
      'Crystal balls on the first three reels pay twice the total bet and open the free games.',
      'Choose a candle: its number multiplies all wins on ways. Only five foxes pay as ever.',
    ],
  },
  {
    title: 'Free games',
    company: [2, 0, 2],
    text: [
      'Then choose a diamond: it holds the number of free games.',
      'Three more balls bring the same number again, up to 250 games in all.',
    ],
  },
  howFreeGamesPay('At daybreak', 4, 3, 5),
  atTheReels(6, 3, 1),
])
