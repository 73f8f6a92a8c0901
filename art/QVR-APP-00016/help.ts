/*
 * Lists the pages of the help book as functions, so a page is drawn when it is called. Rules pages
 * take a title, some lines of text and a `company` of symbols given by their index in `symbols`;
 * pays pages take such indexes in one or two groups, and one page shows the pay lines. The four
 * pays pages must stay at indexes 2 to 5, because the game writes on them by position.
 */
import { LINES_20 } from '../../src/slotgame/math/pay_lines'
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

/**
 * Bound to the symbol list of the game, so reordering that list changes which symbols the numbers
 * below show.
 */
const book = helpBook(theme, symbols)
/**
 * The drawn lines follow the shared table of pay lines. The 20 in the page texts is typed by hand
 * and does not.
 */
const paths = LINES_20.map(({ path }) => path)

/** All pages in their order. The game writes the pays on the third to the sixth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The paper llama',
      company: [0],
      text: ['WILD stands for every symbol but the firecracker.', 'It comes on reels 2, 3, 4 and 5.'],
    }),
  () =>
    book.rules({
      title: 'Firecrackers',
      company: [1, 1, 1],
      text: ['Three firecrackers on reels 1, 2 and 3 pay twice the total bet and open 15 free games.'],
    }),
  () => book.pays([2], [3]),
  () => book.pays([4], [5]),
  () => book.pays([6], [7]),
  () => book.pays([8, 9], [10]),
  () =>
    book.rules({
      title: 'Fiesta!',
      company: [0, 0, 0],
      text: ['In the free games the last reel turns into a paper llama. All of it is WILD in every game of the round.'],
    }),
  () =>
    book.rules({
      title: 'The next round',
      company: [11, 11, 11],
      text: ['Three firecrackers in a free game bring 15 more for the next round, and pay twice the total bet.'],
    }),
  () =>
    book.rules({
      title: 'One more llama',
      company: [0, 11, 0],
      text: [
        'Every round has one more WILD reel than the one before.',
        'There are up to four rounds: in the last one reels 2 to 5 are WILD.',
      ],
    }),
  () => book.lines(paths, 3, 1, 20),
  () =>
    book.rules({
      title: 'How lines pay',
      company: [2, 2, 2],
      text: [
        'Equal symbols on a line pay from left to right, beginning on the first reel.',
        'Each line pays its highest win. All 20 lines always play.',
      ],
    }),
  () =>
    book.rules({
      title: 'At the reels',
      company: [6, 7, 8],
      text: [
        'Press SPIN to play, and once more to stop the reels at once.',
        'Free games cost nothing and play with the bet that won them.',
      ],
    }),
]
