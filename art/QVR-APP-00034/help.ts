/*
 * Lists the help pages as functions that paint them on demand, all through one `helpBook` made
 * from the theme and the symbols. Pages of pays come from the `pays` helper, the others hand their
 * title, text and `company` to the book. The game writes its numbers by the position of a page, so
 * adding, removing or moving one among the first seven puts them on the wrong page.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [169, 139, 109]
/**
 * Gives back a function, so the page is not painted while the list is built. The book takes lists
 * of symbols, hence the brackets: `pays(2, 3, …)` hands it [2] and [3], with the same rows on each
 * page.
 */
const pays = (left: number, right: number, title: string) => () => book.pays([left], [right], ROWS, title)

/** All pages in their order. The game writes the pays on the second to the seventh. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Mirror balls',
      company: [0, 0, 0],
      text: ['They are WILD: they stand for every symbol but the microphone.', 'They hang over reels 2, 3 and 4.'],
    }),
  () => book.scatters('Golden microphones', 'They stand on reels 2, 3 and 4. Three of them start 10 free games.'),
  pays(2, 3, 'The stars'),
  pays(4, 5, 'Greatest hits'),
  pays(6, 7, 'Good vibes'),
  pays(8, 9, 'Small wins'),
  pays(10, 11, 'Small wins'),
  () =>
    book.rules({
      title: '243 ways to win',
      company: [2, 2, 2],
      text: [
        'Equal symbols pay on neighbouring reels, from the first reel on, wherever they stand.',
        'Every way pays for itself, and all wins are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'Showtime',
      company: [0, 1, 0],
      text: [
        'In free games up to four mirror balls come down one by one, and each place they reach turns WILD.',
        'Three microphones bring 10 more games, up to 300.',
      ],
    }),
  () =>
    book.rules({
      title: 'The bet',
      company: [3, 4, 5],
      text: ['The pays of these pages are those of your bet.', 'Free games are played with the bet that won them.'],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      company: [7, 8, 9],
      text: ['Press SPIN once more to stop the reels at once.', 'In free games nobody hurries the singers.'],
    }),
]
