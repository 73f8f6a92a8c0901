import { atTheReels, helpBook, howFreeGamesPay, howLinesPay } from '../slotgame/help'
import { LEVELS, rules, SPINS } from './rules'

const prizes = (left: readonly number[], right: readonly number[]) => ({ title: 'On the pitch', left, right })

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'The goat',
    company: [0],
    text: ['WILD stands for every symbol but BONUS.', 'It comes on reels 2, 3, 4 and 5.'],
  },
  {
    title: 'Kick-off',
    scatters: `BONUS on reels 1, 3 and 5 opens ${SPINS.first} free games: the village cup.`,
  },
  prizes([2], [3]),
  prizes([4], [5, 6]),
  prizes([7, 8], [9, 10, 11]),
  {
    title: 'Every ball is a goal',
    company: [12, 12],
    text: [
      'Balls in the free games are shot at the goal above the reels.',
      `${LEVELS.FS1!.goals} goals in the village cup win the semi-final, and ${LEVELS.FS2!.goals} goals there the final.`,
    ],
  },
  {
    title: 'Semi-final and final',
    company: [2],
    text: [
      `Each has ${SPINS.more} free games. It begins when those before it have been played.`,
      'Every match counts its goals anew.',
    ],
  },
  {
    title: 'G.O.A.T.',
    company: [0, 0, 0],
    text: [
      'In free games the goat jumps down and makes whole reels WILD.',
      'In the final it comes in every game. When it stands on reels 2 to 5, it is the Greatest Of All Time!',
    ],
  },
  {
    title: 'Extra time',
    company: [12, 12, 12],
    text: [`Balls on reels 1, 3 and 5 in a free game bring ${SPINS.more} more, and pay as BONUS does.`],
  },
  howFreeGamesPay('Full time', 5, 4, 6),
  { lines: [1, 15] },
  { lines: [16, 30] },
  howLinesPay(30, 3, 3, 3),
  atTheReels(2, 3, 4),
])
