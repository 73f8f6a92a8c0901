import { type HelpPage, type HelpTable, helpBook, howLinesPay } from '../slotgame/help'
import { FOG, GOLDEN_WILD, rules, TOWER, WILD } from './rules'

const BELL = 2

/** What symbols pay stands in both books. */
const pays: readonly HelpPage[] = [
  { title: 'What the alp gives', left: [3], right: [4] },
  { title: 'From the dairy', left: [5], right: [6] },
  { title: 'Sweet and simple', left: [7], right: [8] },
  { title: 'High cards', left: [9], right: [10] },
]

const base: readonly HelpPage[] = [
  {
    title: 'Cowbelle is wild',
    company: [WILD, WILD, WILD],
    text: ['She stands for every symbol but the bell.', 'She grazes on reels 2, 3 and 4.'],
  },
  {
    title: 'Golden Cowbelle',
    company: [GOLDEN_WILD, GOLDEN_WILD, GOLDEN_WILD],
    text: [
      'Golden wilds fill the bag, which may open on twelve coins.',
      'Three equal ones win 5, 20, 200 or 400 times the total bet.',
    ],
  },
  {
    title: 'Out of the fog',
    company: [FOG, FOG, FOG],
    text: [
      'Much of the reels comes out of the mountain fog: in every game one symbol, and everywhere the same.',
      'So whole reels fill with it, and many lines pay together.',
    ],
  },
  ...pays,
  { title: 'Low cards', left: [11], right: [12, 13] },
  {
    title: 'The five bells',
    company: [BELL, BELL, BELL],
    text: [
      'Three or more bells anywhere pay twice the total bet. Then you ring one of five large ones for free games.',
    ],
    worth: ['They pay', 2 * rules.lineCount],
  },
  howLinesPay(50, 3, 4, 5),
  { lines: [1, 25] },
  { lines: [26, 50] },
]

const free: readonly HelpPage[] = [
  {
    title: 'Ring your bell',
    company: [BELL, BELL, BELL],
    text: [
      '25 free games with few towers\n15 free games with some more\n10 free games with many\n6 free games full of towers',
    ],
  },
  {
    title: 'The mystery bell',
    company: [BELL],
    text: [
      'It takes the number of games from one bell, and the reels from another.',
      'A light finds them. With luck you get 25 free games full of towers.',
    ],
  },
  ...pays,
  { title: 'Low cards', left: [11], right: [12] },
  { title: 'The last card', special: WILD, words: 'Cowbelle stands for this one, too.', paying: [13] },
  {
    title: 'The musicians’ tower',
    company: [TOWER, WILD, TOWER],
    text: [
      'In free games four friends stand on each other, as high as a reel. All of them are WILD.',
      'Who stops outside the window climbs in before the wins are paid.',
    ],
  },
  {
    title: 'One more round',
    company: [BELL, BELL, BELL],
    text: ['Three or more bells in a free game bring as many games again as your bell. One night has 200 at most.'],
  },
]

/** All that the player reads about the game. */
export const help = helpBook(rules, [...new Set([...base, ...free])], [118, 181])

/** Both kinds of games have a book of their own. */
const bookOf = (chosen: readonly HelpPage[]): HelpTable => {
  const numbers = chosen.map((page) => help.book.indexOf(page))
  return {
    referenceBet: help.referenceBet,
    pages: numbers.map((page) => help.pages[page]!),
    pays: numbers.flatMap((from, page) => help.pays.flatMap((pay) => (pay.page === from ? { ...pay, page } : []))),
  }
}
export const baseHelp = bookOf(base)
export const freeHelp = bookOf(free)
