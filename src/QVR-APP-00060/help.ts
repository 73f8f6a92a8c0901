import { atTheReels, helpBook, howFreeGamesPay, howLinesPay, paysBelow } from '../slotgame/help'
import { BALL_PAYS, CARD_PAYS, rules } from './rules'

const signs = (left: number, right: number) => ({ title: 'What the signs pay', left: [left], right: [right] })

/** Madame's book, with what her signs and her cards are worth. */
export const help = helpBook(
  rules,
  [
    {
      title: 'The crystal ball',
      company: [0],
      text: ['WILD stands for every sign but BONUS.', 'It comes on reels 2, 3 and 4, and pays by itself, too.'],
      worth: ['Each pays', BALL_PAYS],
    },
    { title: 'The covered cards', scatters: 'Three BONUS on reels 2, 3 and 4 open 10 free games.', at: [270, 94] },
    signs(2, 3),
    signs(4, 5),
    signs(6, 7),
    signs(8, 9),
    signs(10, 11),
    {
      title: 'Tarot cards',
      company: [4, 4, 4],
      text: [
        'A reel full of the same picture turns into its card, and pays.',
        'Any of the five pictures may do so, on any reel. WILD is no help here.',
      ],
    },
    { own: 'cards', pays: paysBelow(366, 314, [...CARD_PAYS].reverse()) },
    {
      title: 'Free games',
      company: [1, 1, 1],
      text: [
        'Three BONUS open 10 free games inside the crystal ball.',
        'There the pictures come in rows, and cards fill the reels again and again.',
      ],
    },
    {
      title: 'More free games',
      company: [1, 0, 1],
      text: [
        'Three BONUS in a free game bring 10 more, and pay again.',
        'One reading has no more than 999 free games.',
      ],
    },
    howFreeGamesPay('Your fortune', 2, 3, 2),
    { lines: [1, 15] },
    { lines: [16, 25] },
    howLinesPay(25, 5, 5, 5),
    {
      title: 'All together',
      company: [0, 6, 0],
      text: ['Lines, balls, cards and BONUS pay side by side, and all their wins are added.'],
    },
    atTheReels(7, 8, 9),
    {
      title: 'Madame says',
      company: [2],
      text: ['Every game is drawn anew. No card remembers the last one, and no macaw can tell the next.'],
    },
  ],
  [118, 181],
)
