/*
 * Builds the pages of the help book, on which the game later writes the pays. `pages` holds
 * functions rather than pictures, so a page is drawn only when its function is called. Most of the
 * layout is left to `book`; the pages for the two special symbols and for the cards are composed
 * here with `page`, `strip` and `paragraph`. Numbers of the game are placed from the lower edge
 * and canvas counts from the upper one, so the strips convert with 480, the height of a page.
 */
import { LINES_25 } from '../../src/slotgame/math/pay_lines'
import { apart, type Pen, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { tarot } from './cards'
import { symbols, theme } from './theme'

/**
 * One book with the game's theme and symbols serves the pays, the rules and the lines.
 */
const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [169, 139, 109]
/**
 * Gives back a function, so nothing is drawn while the list of pages is being built.
 */
const signs = (left: number, right: number) => () => book.pays([left], [right], ROWS, 'What the signs pay')

const page = (title: string, draw: (pen: Pen) => void): Picture =>
  paint(540, 480, (pen) => {
    // Title and panel go first, and `draw` then paints over them. The panel covers 30 to 510
    // across and 70 to 452 down, and the content has to stay within it.
    write(pen, title, 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.85, fit: 440 })
    box(pen, 30, 70, 480, 382, { theme, edge: 5, radius: 18, lit: 0.22 })
    draw(pen)
  })

/** A dark strip behind a number that the game writes; `y` counts from the lower edge. */
function strip(pen: Pen, x: number, y: number, width: number): void {
  apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
    pen.beginPath()
    // The strip is 30 high with its middle at `y`: for 82 it runs from 383 to 413, around 398.
    pen.roundRect(x, 480 - y - 15, width, 30, 10)
    pen.fill()
  })
}

/** A symbol that pays wherever it stands, its words, and what it pays. */
const special = (id: number, title: string, text: readonly string[], pays: string, y: number) => async () => {
  // The still is awaited before `page` is called, because its drawing function cannot wait.
  const picture = await symbolStill(symbols[id]!, { theme })
  return page(title, (pen) => {
    pen.drawImage(picture, 184, 80)
    let at = 260
    // `paragraph` gives back the height at which the next text can begin, so a longer first part
    // pushes the second one down, with 6 more between them.
    for (const part of text)
      at = paragraph(pen, part, 270, at, { size: 24, width: 440, colour: '#fff3d6', line: 1.26 }) + 6
    strip(pen, 56, y, 428)
    // The words end at 254 and leave the right half of the strip to the number. The added 8 sets
    // the baseline a little below the strip's middle.
    paragraph(pen, pays, 254, 480 - y + 8, { size: 22, colour: theme.bright, align: 'right' })
  })
}

/** What one to five equal cards pay together. */
async function cardPays(): Promise<Picture> {
  // One fixed moment of the moving card, so the page looks the same each time it is drawn.
  const card = (await tarot(0))(0.1)
  return page('What cards pay', (pen) => {
    // The card is shrunk to about 0.73 in both directions, from 172 by 456, and keeps its shape.
    pen.drawImage(card, 62, 92, 126, 334)
    for (let count = 5; count > 0; count--) {
      // Five cards stand at the top with `y` 314, one card at the bottom with 194. Steps of 30
      // match the height of a strip, so the five strips touch and fill 151 to 301. These heights
      // must agree with where the game writes its numbers.
      const y = 314 - 30 * (5 - count)
      strip(pen, 214, y, 276)
      paragraph(pen, count > 1 ? `${count} equal` : '1 card', 228, 480 - y + 8, {
        size: 22,
        colour: theme.bright,
        align: 'left',
      })
    }
    paragraph(pen, 'Cards pay in any place.', 352, 118, { size: 21, width: 270, colour: '#fff3d6' })
    paragraph(pen, 'Different cards pay apart, and lines pay besides.', 352, 354, {
      size: 21,
      width: 270,
      colour: '#fff3d6',
    })
  })
}

/** All pages in their order. The game writes the pays on the first to the seventh, and on the ninth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  special(
    0,
    'The crystal ball',
    ['WILD stands for every sign but BONUS, on reels 2, 3 and 4.', 'It pays by itself, too:'],
    'Every ball',
    82,
  ),
  special(
    1,
    'The covered cards',
    ['BONUS appears on reels 2, 3 and 4. Three of them open 10 free games.', 'They pay wherever they stand:'],
    '3 BONUS',
    82,
  ),
  signs(2, 3),
  signs(4, 5),
  signs(6, 7),
  signs(8, 9),
  signs(10, 11),
  () =>
    book.rules({
      title: 'Tarot cards',
      company: [4, 4, 4],
      text: [
        'A reel full of the same picture turns into its card, and pays.',
        'Any of the five pictures may do so, on any reel. WILD is no help here.',
      ],
    }),
  cardPays,
  () =>
    book.rules({
      title: 'Free games',
      company: [1, 1, 1],
      text: [
        'Three BONUS on reels 2, 3 and 4 open 10 free games inside the crystal ball.',
        'There the pictures come in rows, and cards fill the reels again and again.',
      ],
    }),
  () =>
    book.rules({
      title: 'More free games',
      company: [1, 0, 1],
      text: [
        'Three BONUS in a free game bring 10 more, and pay again.',
        'One reading has no more than 999 free games.',
      ],
    }),
  () =>
    book.rules({
      title: 'Your fortune',
      company: [2, 3, 2],
      text: [
        'Free games cost nothing. They are played with the bet of the game that won them.',
        'All their wins are paid together at the end.',
      ],
    }),
  () => lines(1, 15),
  () => lines(16, 25),
  () =>
    book.rules({
      title: 'How lines pay',
      company: [5, 5, 5],
      text: [
        'Equal signs on a line pay from left to right, beginning on the first reel. All 25 lines always play.',
        'Each line pays its highest win, and wins on different lines are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'All together',
      company: [0, 6, 0],
      text: ['Lines, balls, cards and BONUS pay side by side, and all their wins are added.'],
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
  () =>
    book.rules({
      title: 'Madame says',
      company: [2],
      text: ['Every game is drawn anew. No card remembers the last one, and no macaw can tell the next.'],
    }),
]

/**
 * Both ends are counted from 1 and included: the list above asks for 1 to 15 and 16 to 25, which
 * together are the 25 lines. It stands below `pages`, which works because the page functions call
 * it only after the module has loaded.
 */
const lines = (from: number, to: number): Picture =>
  book.lines(
    LINES_25.map(({ path }) => path),
    3,
    from,
    to,
  )
