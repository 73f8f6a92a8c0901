import { atTheReels, helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

const FARES = 'What the town pays'
const fares = (left: number, right: number) => ({ title: FARES, left: [left], right: [right] })

/** The timetable, with all fares. */
export const help = helpBook(
  rules,
  [
    { own: 'bus' },
    { title: 'Midnight', scatters: 'Three BONUS clocks on reels 2, 3 and 4 open 10 free games on the night bus.' },
    { title: FARES, special: 0, words: 'The conductor stands in for all of them.', paying: [2] },
    fares(3, 4),
    fares(5, 6),
    fares(7, 8),
    fares(9, 10),
    {
      title: FARES,
      special: 1,
      words: 'BONUS pays in any place. All others pay from the first reel on.',
      paying: [11],
    },
    {
      title: 'The night bus',
      company: [2, 0, 3],
      text: [
        'In the free games the bus stops on the first three reels more often.',
        'The crown, the phone box, the guard, the teapot and the umbrella come more often, too.',
      ],
    },
    {
      title: 'Once more round',
      company: [1, 1, 1],
      text: ['Three BONUS in a free game bring 10 more, and pay again.', 'One night has no more than 999 free games.'],
    },
    howWaysPay(243, 4, 4, 4),
    atTheReels(7, 8, 9),
  ],
  [118, 181],
)
