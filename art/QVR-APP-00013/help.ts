/*
 * Builds the help pages of the game in their reading order. Most come from a shared help book that
 * is tied to the theme and the symbols, while the lantern's page and the last card's page are
 * drawn here. The list holds functions rather than pictures, so a page is made only when its
 * function is called, and some of them give a promise. Numbers passed as company or pays are
 * symbol ids, so they depend on the order of the symbol list.
 */
import { apart, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { GOLD, paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/**
 * One heading for the pay pages, shared by the pairs of symbols and by the last card alone.
 */
const TITLE = 'What symbols pay'
/**
 * Returns a function instead of a page, so the list below can name its pairs without drawing them.
 * The ids are the left and the right symbol.
 */
const pay = (left: number, right: number) => () => book.pays([left], [right], undefined, TITLE)

/** The last card has no neighbour. */
async function nine(): Promise<Picture> {
  // The empty right side leaves room for the leaf. Both pictures are awaited here because the
  // drawing below cannot wait, and the exclamation mark checks nothing at run time, so the list
  // must have an entry 0.
  const [page, leaf] = [await book.pays([12], [], undefined, TITLE), await symbolStill(symbols[0]!, { theme })]
  return paint(page.width, page.height, (pen) => {
    pen.drawImage(page, 0, 0)
    // The box fills the free right half, from 293 to 523. Its middle is 293 + 115 = 408, the x
    // given to the text, so move both together.
    box(pen, 293, 70, 230, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    pen.drawImage(leaf, 322, 84)
    const text = 'The leaf helps all of them. These are the pays for the bet that is chosen.'
    paragraph(pen, text, 408, 268, { size: 20, width: 196, colour: '#fff3d6', line: 1.28 })
  })
}

/** The lantern, with its pays in the middle of the page. */
async function lantern(): Promise<Picture> {
  // Entry 1 of the symbol list has to stay the lantern, or this page shows another symbol under
  // its title.
  const picture = await symbolStill(symbols[1]!, { theme })
  return paint(540, 480, (pen) => {
    write(pen, 'The red lantern', 270, 50, {
      size: 40,
      face: theme.face,
      material: theme.letters,
      weight: 0.85,
      fit: 440,
    })
    box(pen, 30, 70, 480, 376, { theme, edge: 5, radius: 18, lit: 0.22 })
    pen.drawImage(picture, 184, 80)
    const text = 'Three or more pay on reels in a row from the first one, and open the night of the lanterns.'
    paragraph(pen, text, 270, 258, { size: 20, width: 430, colour: '#fff3d6', line: 1.26 })
    // The longest row stands on top: 5 at 337, 4 at 367 and 3 at 397. The plates are 26 high,
    // which leaves 4 between them.
    for (const [i, count] of [5, 4, 3].entries()) {
      const middle = 337 + 30 * i
      apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
        pen.beginPath()
        pen.roundRect(174, middle - 13, 192, 26, 9)
        pen.fill()
      })
      // Just the count is written, on the left of its plate. The rest stays free for the pay,
      // which the game adds.
      write(pen, String(count), 204, middle + 9, { size: 25, face: 'titan', material: GOLD, weight: 0.6 })
    }
  })
}

/** All pages in their order. The game writes the pays on the second to the eighth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The magic leaf',
      company: [0, 2, 0],
      text: ['The leaf is WILD: it turns into every symbol but the lantern.', 'It falls on reels 2, 3, 4 and 5.'],
    }),
  lantern,
  pay(2, 3),
  pay(4, 5),
  pay(6, 7),
  pay(8, 9),
  pay(10, 11),
  nine,
  () =>
    book.rules({
      title: 'Pick your lantern',
      company: [1, 1, 1],
      text: [
        '25 free games with wilds ×2 ×3 ×5\n20 free games with wilds ×3 ×5 ×8\n15 free games with wilds ×5 ×8 ×10\n13 free games with wilds ×8 ×10 ×15\n10 free games with wilds ×10 ×15 ×30',
      ],
    }),
  () =>
    book.rules({
      title: 'Strong wilds',
      company: [3, 0, 3],
      text: [
        'In each free game one of the multipliers of your lantern counts. All wins with a wild are multiplied by it.',
      ],
    }),
  () =>
    book.rules({
      title: 'One more lantern',
      company: [1, 1, 1],
      text: [
        'Three or more lanterns in a free game bring one more to pick.',
        'You pick it when the games of the first are over.',
      ],
    }),
  () =>
    book.rules({
      title: 'Tea is served',
      company: [6, 6],
      text: [
        'In free games, teapots on the first and on the last reel pay 2, 5, 10, 15, 20 or 50 times the total bet.',
      ],
    }),
  () =>
    book.rules({
      title: '243 ways to win',
      company: [2, 2, 2],
      text: [
        'Equal symbols on reels in a row pay from the first reel on, wherever they stand on them.',
        'All ways always play. Each symbol pays its longest row.',
      ],
    }),
  () =>
    book.rules({
      title: 'At the reels',
      company: [7, 8, 9],
      text: [
        'Press SPIN to play, and once more to stop the reels at once.',
        'Free games are played with the bet that won them.',
      ],
    }),
]
