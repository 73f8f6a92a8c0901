/*
 * Lists the help pages as functions, so that a page is drawn when its function is called and not
 * when the list is made. They share one book, bound to this game's theme and symbols.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

/**
 * The order of the pages below matters: the four `book.pays` entries sit at indices 2 to 5, where
 * the game writes its pays. A page put in before them would shift the numbers onto the wrong
 * pictures. Between them they cover the numbers 2 to 11 once each.
 */
const book = helpBook(theme, symbols)

/** All pages in their order. The game writes the pays on the third to the sixth. */
export const pages: readonly (() => Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Treasure chests',
      company: [0, 0, 0],
      text: ['A chest is WILD: it stands for every symbol but the compass.', 'Chests lie on reels 2, 3, 4 and 5.'],
    }),
  () =>
    book.rules({
      title: 'Free games',
      company: [1, 1, 1],
      text: [
        'Compasses on reels 1, 3 and 5 pay twice the total bet and lead to a wreck with 10 free games.',
        'Three more add 10, up to 250.',
      ],
    }),
  () => book.pays([2], [3], undefined, 'The captain'),
  () => book.pays([4], [5], undefined, 'His crew'),
  () => book.pays([6], [7, 8], undefined, 'On board'),
  () => book.pays([9], [10, 11], undefined, 'Small change'),
  () =>
    book.rules({
      title: '243 ways to win',
      company: [3, 3, 3],
      text: [
        'Equal symbols pay on neighbouring reels, from the first reel on, wherever they stand.',
        'Every way pays for itself, and all wins are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'At the wreck',
      company: [0, 2, 0],
      text: [
        'In free games Captain Inky opens up to five chests, one after the other, while the reels turn.',
        'Each makes its place WILD.',
      ],
    }),
]
