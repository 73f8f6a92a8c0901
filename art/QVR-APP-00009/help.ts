/*
 * Lays out the help of the game page by page. One book, made from the theme and the symbols, sets
 * the rules, the scatters and the pays; a single page is put together by hand from such a pay page
 * and a still of the first symbol. The pages are handed out as functions, so none is laid out
 * before its function is called. Some give a promise, so a caller has to await the result.
 */
import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

/**
 * Made once, when the module loads, and shared by the pages below.
 */
const book = helpBook(theme, symbols)
/**
 * The page that uses these words sets its own size and width, so just the colour and the line
 * height come from here.
 */
const WORDS = { size: 26, width: 440, colour: '#f6ffe0', line: 1.26 }

/** The last cards, and beside them where wins begin. */
async function lastCards(): Promise<Picture> {
  // The still is not begun before the cards are done. The symbol list must have a first entry: the
  // exclamation mark quiets the type check and tests nothing.
  const [cards, wild] = [await book.pays([9, 10, 11], []), await symbolStill(symbols[0]!, { theme })]
  return paint(540, 480, (pen) => {
    pen.drawImage(cards, 0, 0)
    // The box covers part of the cards, so it follows them, and the symbol and the words follow
    // it.
    box(pen, 293, 70, 230, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    pen.drawImage(wild, 322, 84)
    // 408 is the middle of the box: 293 + 230 / 2. The width of 190 leaves 20 free on either side.
    paragraph(pen, 'The magician stands in for all of them.', 408, 272, { ...WORDS, size: 24, width: 190 })
  })
}

/** All pages in their order. The game writes pays on the second to the sixth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Hocus Croakus',
      company: [0, 0, 0],
      text: [
        'The magician is WILD: he turns into every symbol but the cauldron.',
        'He appears on reels 2, 3, 4 and 5.',
      ],
    }),
  () => book.scatters('The cauldrons', 'One on each of the first three reels brews 7 free games!'),
  () => book.pays([2], [3]),
  () => book.pays([4], [5]),
  () => book.pays([6], [7, 8]),
  lastCards,
  () =>
    book.rules({
      title: 'Free games',
      company: [1, 0, 1],
      text: [
        'Wins count from the left and from the right. One on all five reels counts twice.',
        'Three more cauldrons bring 7 more games, up to 250.',
      ],
    }),
  () =>
    book.rules({
      title: 'The spell',
      company: [3, 6, 2],
      text: [
        'After the wins of a free game the magician turns all pictures into the same one, and they pay again.',
        'Only pictures and WILDs count then.',
      ],
    }),
  () =>
    book.rules({
      title: '243 ways',
      company: [5, 5, 5],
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
        'Free games are played with the bet that won them, and cost nothing.',
      ],
    }),
]
