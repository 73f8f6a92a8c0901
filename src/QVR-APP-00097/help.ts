import { atTheReels, helpBook, howFreeGamesPay, howLinesPay } from '../slotgame/help'
import { LEVELS, rules, SPINS } from './rules'

const prizes = (left: number, right: number) => ({ title: 'On the pitch', left: [left], right: [right] })

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'Kick-off',
      scatters: `BONUS on reels 1, 3 and 5 opens ${SPINS.first} free games: the village cup.`,
      at: [270, 164],
    },
    {
      title: 'The goat',
      company: [0],
      text: ['WILD stands for every symbol but BONUS.', 'It comes on reels 2, 3, 4 and 5.'],
    },
    prizes(2, 3),
    prizes(4, 5),
    prizes(6, 7),
    prizes(8, 9),
    prizes(10, 11),
    {
      title: 'Every ball is a goal',
      company: [12, 12],
      text: [
        'Balls in the free games are shot at the goal above the reels.',
        'Each of them lights a lamp on its board.',
      ],
    },
    {
      title: 'The village cup',
      company: [6],
      text: [`${SPINS.first} free games.`, `${LEVELS.FS1!.goals} goals win the semi-final.`],
    },
    {
      title: 'The semi-final',
      company: [3],
      text: [`${SPINS.more} free games.`, `${LEVELS.FS2!.goals} goals win the final.`],
    },
    {
      title: 'The final',
      company: [2],
      text: [`${SPINS.more} free games.`, 'The great goat plays in every one of them.'],
    },
    {
      title: 'One match after the other',
      company: [12],
      text: [
        'A match that was won begins when all games of the one before have been played.',
        'Each counts its goals anew.',
      ],
    },
    {
      title: 'The great goat',
      company: [0, 0],
      text: ['In free games a goat may jump down and make its whole reel WILD.', 'Sometimes it brings others.'],
    },
    {
      title: 'G.O.A.T.',
      company: [0, 0, 0],
      text: ['Goats on reels 2, 3, 4 and 5 at once?', 'That is the Greatest Of All Time!'],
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
    {
      title: 'Great wins',
      company: [2, 0],
      text: ['Five times the total bet is a BIG WIN.', 'Ten times is a MEGA WIN, and fifty times a SUPER WIN.'],
    },
    {
      title: 'Your bet',
      company: [4],
      text: ['Change it with + and - between two games.', 'All pays in this book are those of your bet.'],
    },
    atTheReels(2, 3, 4),
    {
      title: 'Half-time',
      company: [5],
      text: ['You may leave in the middle of a match.', 'It goes on where it was when you come back.'],
    },
    {
      title: 'At a keyboard',
      company: [7, 8],
      text: ['SPACE or ENTER plays, and A plays on by itself.', 'B changes the bet, and H opens this book.'],
    },
  ],
  [118, 181],
)
