import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

/** What the player reads about the game. */
export const help = helpBook(
  rules,
  [
    {
      title: 'Mirror balls',
      company: [0, 0, 0],
      text: ['They are WILD: they stand for every symbol but the microphone.', 'They hang over reels 2, 3 and 4.'],
    },
    {
      title: 'Golden microphones',
      scatters: 'They stand on reels 2, 3 and 4. Three of them start 10 free games.',
    },
    { title: 'The stars', left: [2], right: [3] },
    { title: 'Greatest hits', left: [4], right: [5] },
    { title: 'Good vibes', left: [6], right: [7] },
    { title: 'On the B-side', left: [8], right: [9] },
    { title: 'Small wins', left: [10], right: [11] },
    howWaysPay(243, 2, 2, 2),
    {
      title: 'Showtime',
      company: [0, 1, 0],
      text: [
        'In free games up to four mirror balls come down one by one, and each place they reach turns WILD.',
        'Three microphones bring 10 more games, up to 300.',
      ],
    },
    {
      title: 'The bet',
      company: [3, 4, 5],
      text: ['The pays of these pages are those of your bet.', 'Choose it with + and -.'],
    },
    howFreeGamesPay('Encore', 2, 6, 2),
    atTheReels(7, 8, 9),
  ],
  [118, 181],
)
