import { helpBook, howFreeGamesPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The river dragon',
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the temple doors.', 'It rises from the river on reels 2, 3, 4 and 5.'],
    },
    {
      title: 'The temple doors',
      company: [1, 1, 1],
      text: ['They appear on reels 2, 3 and 4. Three of them anywhere open 10 free games.'],
      worth: ['They pay', 2 * rules.lineCount],
    },
    { title: 'Friends of the river', left: [2], right: [3], lower: 1 },
    { title: 'Gifts of the shore', left: [4], right: [5] },
    { title: 'What floats by', left: [6], right: [7] },
    { title: 'Big ripples', left: [8], right: [9] },
    { title: 'Ripples', left: [10], right: [11] },
    { title: 'Small ripples', special: 0, words: 'The dragon stands in for all of them.', paying: [12] },
    {
      title: 'The river by night',
      company: [1, 1, 1],
      text: [
        'Three temple doors open 10 free games. Press START, and the doors let you out on the river.',
        'Many more dragons swim there by night.',
      ],
    },
    {
      title: 'High water',
      company: [1, 0, 1],
      text: ['Three more doors in a free game bring 10 more free games.', 'One night has no more than 999 of them.'],
    },
    howFreeGamesPay('What the river gives', 3, 2, 5),
    { lines: [1, 25] },
    { lines: [26, 50] },
    {
      title: 'At the reels',
      company: [4, 6, 7],
      text: [
        'Lines pay from left to right, from the first reel on. The highest win of each line counts.',
        'Press SPIN to play, and once more to stop the reels at once. Hold SPIN and the games follow each other.',
      ],
    },
  ],
  [118, 181],
)
