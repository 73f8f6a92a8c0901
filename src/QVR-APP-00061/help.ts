import { atTheReels, helpBook, howFreeGamesPay, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

const fares = (left: number, right: number) => ({ title: 'What the town pays', left: [left], right: [right] })

/** The timetable, with all fares. */
export const help = helpBook(rules, [
  { own: 'bus' },
  { title: 'Midnight', scatters: 'Three BONUS clocks on reels 2, 3 and 4 open 10 free games on the night bus.' },
  fares(2, 3),
  fares(4, 5),
  fares(6, 7),
  fares(8, 9),
  fares(10, 11),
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
  howFreeGamesPay('Last stop', 5, 2, 6),
  atTheReels(7, 8, 9),
])
