/*
 * Makes the help pages of this game as a list of functions that draw a page when called. One book,
 * made from theme and symbols, serves them all; pages name symbols by their place in `symbols`.
 * The pay pages share a title and the rows kept free for numbers, and the line pages share one
 * list of paths cut into four ranges.
 */
import { LINES_50 } from '../../src/slotgame/math/pay_lines'
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

/**
 * Made once when the module loads; the pages only call its methods.
 */
const book = helpBook(theme, symbols)
/**
 * Passed to the five pay pages. The `title` keys in the rules below are separate and carry their
 * own texts.
 */
const title = 'THE DANCERS'
/** Where the game writes the pays. */
const ROWS = [173, 143, 113]
/**
 * Only the path of each line is kept, in the order of LINES_50. The four ranges below count from 1
 * and must cover all 50 without a gap: 13 + 13 + 12 + 12.
 */
const PATHS = LINES_50.map(({ path }) => path)

/** All pages in their order. The game writes the pays on the third to the seventh. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'THE TIGER',
      company: [0, 0, 0],
      text: ['The tiger is WILD: it stands for every symbol but the drum.', 'It dances on reels 2, 3, 4 and 5.'],
    }),
  () =>
    book.rules({
      title: 'THE DRUMS',
      company: [1, 1, 1],
      text: [
        'A drum on each of the first three reels pays twice the total bet and calls all animals to the carnival: 10 free games!',
      ],
    }),
  () => book.pays([2], [3], [...ROWS, 83], title, ROWS),
  () => book.pays([4], [5], ROWS, title),
  () => book.pays([6], [7], ROWS, title),
  () => book.pays([8], [9], ROWS, title),
  () => book.pays([10], [11], ROWS, title),
  () =>
    book.rules({
      title: 'CARNIVAL!',
      company: [0, 1, 0],
      text: [
        'Every free game brings 4 more tigers to the reels than the one before, up to 40.',
        'Three more drums bring 10 more free games, as often as they come.',
      ],
    }),
  () => book.lines(PATHS, 4, 1, 13),
  () => book.lines(PATHS, 4, 14, 26),
  () => book.lines(PATHS, 4, 27, 38),
  () => book.lines(PATHS, 4, 39, 50),
  () =>
    book.rules({
      title: 'HOW LINES PAY',
      company: [2, 2, 2],
      text: [
        'Equal symbols on a line pay from left to right, beginning on the first reel. All 50 lines always play.',
        'Each line pays its highest win, and wins on different lines are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'AT THE REELS',
      company: [4, 5, 6],
      text: [
        'Press SPIN to play, and once more to stop the reels at once.',
        'Hold SPIN and the games follow each other by themselves.',
      ],
    }),
]
