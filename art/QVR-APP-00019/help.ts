import { apart, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [181, 151, 121]
const treasures = (left: readonly number[], right: readonly number[]) => () =>
  book.pays(left, right, ROWS, 'What they pay')

async function scarabs(): Promise<Picture> {
  const scarab = await symbolStill(symbols[1]!, { theme })
  return paint(540, 480, (pen) => {
    write(pen, 'The scarabs', 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.85 })
    box(pen, 30, 70, 480, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    for (const x of [60, 202, 344]) pen.drawImage(scarab, x, 84, 136, 120)
    const words = { size: 26, width: 440, colour: '#fff3d6', line: 1.26 }
    paragraph(pen, 'One on each of the first three reels opens the tomb: 7 free games!', 270, 270, words)
    apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
      pen.beginPath()
      pen.roundRect(120, 341, 300, 36, 11)
      pen.fill()
    })
    paragraph(pen, 'They pay', 206, 368, { size: 24, colour: theme.bright })
  })
}

/** All pages in their order. The game writes the pays on the second to the fifth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The Pharaoh',
      company: [0, 0, 0],
      text: ['The cat is WILD: he stands for every symbol but the scarab.', 'He rests on reels 2, 3, 4 and 5.'],
    }),
  scarabs,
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
