/*
 * Lists the help pages as functions, so a page is painted only when it is called for. One book,
 * made from the theme and the symbols, lays them all out. The numbers given to it are places in
 * the symbols list, such as 0 for the peppermint and 1 for the ballet shoes, so a change of order
 * there puts wrong pictures beside these texts.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { reels, symbols, theme } from './theme'

/**
 * The order matters: face and letters come after the spread, so they replace those of the theme,
 * while its other values stay.
 */
const book = helpBook({ ...theme, face: 'berkshire', letters: reels.letters }, symbols)

/** All pages in their order. The game writes the pays on the third to the sixth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Peppermints',
      company: [0, 0, 0],
      text: ['They are WILD and stand for every symbol but the ballet shoes.', 'They roll on reels 2, 3 and 4.'],
    }),
  () =>
    book.rules({
      title: 'Ballet shoes',
      company: [1, 1, 1],
      text: ['Three of them, on reels 1, 3 and 5, pay twice your total bet and open 10 free games.'],
    }),
  () => book.beside(2, 'In free games each dancer fills a whole reel: she the first, he the last.', 2, 'The dancers'),
  () => book.pays([3], [4], undefined, 'Dearest toys'),
  () => book.pays([5], [6], undefined, 'Old friends'),
  () => book.pays([7, 8], [9, 10, 11], undefined, 'Gingerbread'),
  () =>
    book.rules({
      title: '243 ways to win',
      company: [3, 4, 5],
      text: [
        'Equal symbols pay on neighbouring reels, from the first reel on, wherever they stand.',
        'Every way pays for itself, and all wins are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'Land of sweets',
      company: [0, 2, 0],
      text: [
        'In free games peppermints roll onto the turning reels 2, 3 and 4: one by one, or three as a long bonbon.',
        'Nine of them make one giant sweet.',
      ],
    }),
  () =>
    book.rules({
      title: 'Grand finale',
      company: [2, 0, 2],
      text: ['The giant sweet between two whole dancers pays 243 ways at once: the highest win of all.'],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      company: [7, 8, 9],
      text: [
        'Free games cost nothing and are played with the bet that won them.',
        'Press SPIN once more to stop the reels at once.',
      ],
    }),
]
