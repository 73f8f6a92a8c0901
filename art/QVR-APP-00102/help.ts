/*
 * Puts together the help pages from the game's theme and symbols. The list holds functions instead
 * of finished pictures, so a page is painted when its entry is called. Place in the list matters,
 * because the game adds its own numbers to certain pages; a page put in near the front would shift
 * those that follow.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

/**
 * One book is shared by all the pages, which gives them the same theme and symbols.
 */
const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [181, 151, 121]
/**
 * Returns a function, so calling this while the list is built paints nothing yet. The three calls
 * below cover the numbers 2 to 11, each once, and pass the same ROWS, so the heights agree from
 * page to page.
 */
const pays = (left: readonly number[], right: readonly number[]) => () => book.pays(left, right, ROWS, 'What they pay')

/** All pages in their order. The game writes the pays on the second to the fifth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The pilot',
      company: [0, 0, 0],
      text: ['The penguin is WILD: he stands for every symbol but the red plane.', 'He flies on reels 2, 3, 4 and 5.'],
    }),
  () => book.scatters('The red planes', 'One on each of the first three reels takes you up: 10 free games!'),
  pays([2], [3, 4]),
  pays([5, 6], [7, 8]),
  pays([9, 10], [11]),
  () =>
    book.rules({
      title: 'Above the clouds',
      company: [1, 0, 1],
      text: [
        'Free games pay from both sides. A win on all five reels counts twice.',
        'Three more planes bring 5 more games, up to 999.',
      ],
    }),
  () =>
    book.rules({
      title: 'The fourth row',
      company: [2, 0, 3],
      text: [
        'After five free games the plane lifts the lid off the reels: they get a fourth row, and 1024 ways to win.',
      ],
    }),
  () =>
    book.rules({
      title: 'The wind turns',
      company: [2, 5, 4],
      text: [
        'After the wins of a free game everything in a brass ring turns into the same thing, and pays again.',
        'Only these and the WILD pilot count then.',
      ],
    }),
  () =>
    book.rules({
      title: '243 ways',
      company: [6, 6, 6],
      text: [
        'Equal symbols pay on neighbouring reels from the first one on, wherever they stand.',
        'Each way pays, and all wins are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'At the reels',
      company: [7, 8, 9],
      text: [
        'Press SPIN to play, and once more to stop the reels at once.',
        'Hold SPIN and the games follow each other by themselves.',
        'Free games are played with the bet that won them.',
      ],
    }),
]
