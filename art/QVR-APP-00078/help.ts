import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { GOLD, write } from '../recipes/lettering'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four, three and two of a kind. */
const ROWS = [181, 151, 121, 91]
const MASK_ROWS = [190, 152, 114]
const CARDS = ROWS.slice(0, 3)

const PAYS = 'WHAT THEY PAY'

/** All pages in their order. The game writes the pays on the second to the sixth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'THE TURTLE',
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the totem masks.', 'It surfs on reels 2, 3, 4 and 5.'],
    }),
  () => masks(),
  () => book.pays([3], [4, 5], ROWS, PAYS),
  () => book.pays([6, 7], [8, 9], ROWS, PAYS, CARDS),
  () => book.pays([10], [11], CARDS, PAYS),
  () => book.pays([12], [13], CARDS, PAYS, ROWS),
  () =>
    book.rules({
      title: 'WAVE GAMES',
      company: [1, 1, 1],
      text: ['Three masks of the sea call the turtle: 8 free games.', 'Its waves wash many more wilds onto the reels.'],
    }),
  () =>
    book.rules({
      title: 'FIRE GAMES',
      company: [2, 2, 2],
      text: [
        'Three masks of the volcano call the firebird: 8 free games.',
        'It burns the low cards: no J, no 10, no 9.',
      ],
    }),
  () =>
    book.rules({
      title: 'WAVE & FIRE',
      company: [1, 2],
      text: [
        'Three masks of each kind in one game call both heroes: 8 free games with more wilds and without low cards.',
      ],
    }),
  () =>
    book.rules({
      title: 'ONE AFTER THE OTHER',
      text: [
        'Masks in free games bring 8 more of their own kind.',
        'Those of another kind wait beside the reels until it is their turn. Each kind has 200 at most.',
        'All wins are paid together in the end.',
      ],
    }),
  () =>
    book.rules({
      title: '1024 WAYS',
      company: [4, 5, 7],
      text: ['The same symbols on reels in a row, from the left, win wherever they stand. Each way pays.'],
    }),
  () =>
    book.rules({
      title: 'AT THE REELS',
      company: [8, 9, 10],
      text: ['Press SPIN to play, and once more to stop the reels at once. Hold SPIN and the games follow each other.'],
    }),
]

/** What three, four and five masks of a kind pay, in a row for each. */
async function masks(): Promise<Picture> {
  const page = await book.rules({
    title: 'TOTEM MASKS',
    company: [1, 2],
    text: ['They pay anywhere.'],
  })
  return paint(page.width, page.height, (pen) => {
    pen.drawImage(page, 0, 0)
    MASK_ROWS.forEach((row, i) => {
      const foot = page.height - row + 10
      pen.fillStyle = 'rgba(0,0,0,.35)'
      pen.beginPath()
      pen.roundRect(166, foot - 27, 214, 33, 10)
      pen.fill()
      write(pen, String(5 - i), 196, foot, { size: 28, face: 'titan', material: GOLD, weight: 0.6 })
    })
  })
}
