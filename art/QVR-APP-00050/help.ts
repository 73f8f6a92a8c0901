/*
 * Builds the help pages as a list of functions, so a page is drawn when its function is called and
 * not when the module loads. One book, made from the game's theme and symbols, draws the pages;
 * the numbers handed to it are places in the symbols list. The doors page is the exception in
 * going through a second step, which paints a tag over what the book made. The order of the list
 * is the order of the pages.
 */
import { LINES_50 } from '../../src/slotgame/math/pay_lines'
import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four, three and two of a kind. */
const ROWS = [181, 151, 121, 91]
/**
 * Leaves out 181 and keeps 151, 121 and 91.
 */
const P1_ROWS = ROWS.slice(1)
/**
 * Keeps 181, 151 and 121, so pages that use it have no row at 91.
 */
const CARDS = ROWS.slice(0, 3)
/**
 * The order of LINES_50 is kept, because the line pages pick their paths by number, 1 to 25 and 26
 * to 50.
 */
const PATHS = LINES_50.map(({ path }) => path)

/** What the doors pay stands on a tag below their page. */
async function doors(): Promise<Picture> {
  // The 1 in company is the temple door, which stands at index 1 of the symbols.
  const page = await book.rules({
    title: 'The temple doors',
    company: [1, 1, 1],
    text: [
      'Doors appear on reels 2, 3 and 4.',
      'Three of them anywhere open 10 free games and pay twice the total bet.',
    ],
  })
  return paint(page.width, page.height, (pen) => {
    pen.drawImage(page, 0, 0)
    // The tag reaches from 176 to 394. Its word starts at 228, which leaves the right part free
    // for the amount.
    box(pen, 176, 402, 218, 66, { theme, edge: 5, radius: 18 })
    paragraph(pen, 'Pays', 228, 444, { size: 24, colour: theme.bright })
  })
}

/** All pages in their order. The game writes the pays on the second to the eighth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The river dragon',
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the temple doors.', 'It rises from the river on reels 2, 3, 4 and 5.'],
    }),
  doors,
  () => book.pays([2], [3], P1_ROWS, 'What they pay', ROWS),
  () => book.pays([4], [5], ROWS),
  () => book.pays([6], [7], ROWS),
  () => book.pays([8], [9], CARDS),
  () => book.pays([10], [11], CARDS),
  () => book.pays([12], [], CARDS),
  () =>
    book.rules({
      title: 'The river by night',
      company: [1, 1, 1],
      text: [
        'Three temple doors open 10 free games. Press START, and the doors let you out on the river.',
        'Many more dragons swim there by night.',
      ],
    }),
  () =>
    book.rules({
      title: 'High water',
      company: [1, 0, 1],
      text: ['Three more doors in a free game bring 10 more free games.', 'One night has no more than 999 of them.'],
    }),
  () =>
    book.rules({
      title: 'What the river gives',
      company: [3, 2, 5],
      text: [
        'Free games cost nothing. They are played with the bet of the game that won them.',
        'All their wins are paid together when the doors close.',
      ],
    }),
  () => book.lines(PATHS, 4, 1, 25),
  () => book.lines(PATHS, 4, 26, 50),
  () =>
    book.rules({
      title: 'At the reels',
      company: [4, 6, 7],
      text: [
        'Lines pay from left to right, from the first reel on. The highest win of each line counts.',
        'Press SPIN to play, and once more to stop the reels at once. Hold SPIN and the games follow each other.',
      ],
    }),
]
