import { atTheReels, helpBook, howWaysPay } from '../slotgame/help'
import { rules } from './rules'

const symbols = (left: number, right: number) => ({ title: 'What symbols pay', left: [left], right: [right] })

/** What the player reads about the game. */
export const help = helpBook(rules, [
  {
    title: 'The magic leaf',
    company: [0, 2, 0],
    text: ['The leaf is WILD: it turns into every symbol but the lantern.', 'It falls on reels 2, 3, 4 and 5.'],
  },
  {
    title: 'The red lantern',
    scatters: 'Three on reels 1, 2 and 3 open the night of the lanterns.',
    at: [267, 143],
  },
  symbols(2, 3),
  symbols(4, 5),
  symbols(6, 7),
  symbols(8, 9),
  symbols(10, 11),
  { title: 'What symbols pay', special: 0, words: 'The leaf helps all of them.', paying: [12] },
  {
    title: 'Pick your lantern',
    company: [1, 1, 1],
    text: [
      '25 free games with wilds ×2 ×3 ×5\n20 free games with wilds ×3 ×5 ×8\n15 free games with wilds ×5 ×8 ×10\n13 free games with wilds ×8 ×10 ×15\n10 free games with wilds ×10 ×15 ×30',
    ],
  },
  {
    title: 'Strong wilds',
    company: [3, 0, 3],
    text: [
      'In each free game one of the multipliers of your lantern counts. All wins with a wild are multiplied by it.',
    ],
  },
  {
    title: 'One more lantern',
    company: [1, 1, 1],
    text: [
      'Three or more lanterns in a free game bring one more to pick.',
      'You pick it when the games of the first are over.',
    ],
  },
  {
    title: 'Tea is served',
    company: [6, 6],
    text: ['In free games, teapots on the first and on the last reel pay 2, 5, 10, 15, 20 or 50 times the total bet.'],
  },
  howWaysPay(243, 2, 2, 2),
  atTheReels(7, 8, 9),
])
