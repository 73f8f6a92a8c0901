import { atTheReels, helpBook, howFreeGamesPay, howLinesPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The guards',
      company: [0, 0, 0],
      text: ['The guard is WILD: he stands in for everybody but the palace.', 'He stands on reels 2, 3 and 4.'],
    },
    { title: 'The palace', counted: 'palaces' },
    { title: 'The court', left: [2], right: [3] },
    { title: 'The royal garden', left: [4], right: [5] },
    { title: 'Tea is at four', left: [6], right: [7] },
    { title: 'Cake is at five', left: [8], right: [9] },
    { title: 'Supper is late', special: 0, words: 'The guard stands in for all of them.', paying: [10], inside: true },
    {
      title: 'At home',
      company: [1, 1, 1],
      text: [
        'Three, four or five palaces open 7, 15 or 30 free games in the evening.',
        'They bring more in a free game too, up to 100 in all.',
      ],
    },
    {
      title: 'Changing of the guard',
      company: [0, 2, 0],
      text: [
        'Are reels 2 and 4 full of guards in a free game? Then two tall ones take over, and the other reels turn once more.',
        'That costs no free game.',
      ],
    },
    howFreeGamesPay('The evening', 3, 2, 4),
    { lines: [1, 13] },
    { lines: [14, 25] },
    howLinesPay(25, 5, 5, 5),
    atTheReels(6, 7, 8),
  ],
  [118, 181],
)
