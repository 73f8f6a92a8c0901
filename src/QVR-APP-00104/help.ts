import { atTheReels, helpBook, howFreeGamesPay, howLinesPay } from '../slotgame/help'
import { rules } from './rules'

const valley = (...pairs: readonly (readonly number[])[]) => ({
  title: 'Life in the valley',
  left: pairs[0]!,
  right: pairs[1]!,
})

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'The volcano',
    company: [0],
    text: ['WILD stands for every symbol but the egg.', 'It comes on reels 2, 3, 4 and 5.'],
  },
  { title: 'Dinosaur eggs', counted: 'eggs' },
  valley([2], [3]),
  valley([4], [5]),
  valley([6], [7, 8]),
  { title: 'Cut in stone', special: 0, words: 'Volcanoes stand in for both of them.', paying: [9, 10] },
  {
    title: 'Eruption!',
    company: [0, 0, 0],
    text: [
      'When a win touches a reel with a volcano, the volcano grows over all of it: the whole reel is WILD!',
      'What wins then may wake the next one.',
    ],
  },
  {
    title: 'The eggs hatch',
    company: [1, 1, 1],
    text: [
      'Three, four or five eggs anywhere open 8, 16 or 25 free games.',
      'As many come on top when eggs are found in a free game, up to 200 in all.',
    ],
  },
  {
    title: 'Rex stamps',
    company: [2, 0, 2],
    text: [
      'In every free game Rex stamps out a number: 1, 2, 3, 5 or 10.',
      'All wins on lines are multiplied by it. More volcanoes stand on the reels, too.',
    ],
  },
  howFreeGamesPay('At dawn', 3, 2, 3),
  { lines: [1, 15] },
  { lines: [16, 25] },
  howLinesPay(25, 4, 4, 4),
  atTheReels(4, 5, 6),
])
