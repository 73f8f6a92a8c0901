/*
 * Lists the pages of the help book as functions, so a page is painted only when it is called for.
 * One book, made from the theme and the symbols, lays out three kinds: rules with a title and
 * text, the scatters, and the tables of pays. The order of the list matters, because the game
 * writes its numbers by page: the scarabs and the three treasure pages must stay second to fifth.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

/**
 * Made once when the module loads and shared by all pages.
 */
const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [181, 151, 121]
/**
 * Gives back a function instead of a page, so the calls in the list below only remember their
 * numbers. All three tables share ROWS and the heading, and a change here reaches each of them.
 * The rows run from five of a kind down to three, 30 apart, and must match where the game writes.
 */
const treasures = (left: readonly number[], right: readonly number[]) => () =>
  book.pays(left, right, ROWS, 'What they pay')

/** All pages in their order. The game writes the pays on the second to the fifth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The Pharaoh',
      company: [0, 0, 0],
      text: ['The cat is WILD: he stands for every symbol but the scarab.', 'He rests on reels 2, 3, 4 and 5.'],
    }),
  () => book.scatters('The scarabs', 'One on each of the first three reels opens the tomb: 7 free games!'),
  treasures([2], [3, 4]),
  treasures([5, 6], [7, 8]),
  treasures([9, 10], [11]),
  () =>
    book.rules({
      title: 'The tomb',
      company: [1, 0, 1],
      text: [
        'Free games pay from both sides. A win on all five reels counts twice.',
        'Three more scarabs bring 7 more games, up to 250.',
      ],
    }),
  () =>
    book.rules({
      title: 'One treasure',
      company: [2, 5, 3],
      text: [
        'After the wins of a free game all treasures on the reels turn into the same one, and pay again.',
        'Only treasures and the WILD Pharaoh count then.',
      ],
    }),
  () =>
    book.rules({
      title: 'The hoard',
      company: [6, 0, 6],
      text: [
        'Free games cost nothing. They are played with the bet of the game that won them.',
        'All their wins are paid together at the end.',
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
      ],
    }),
]
