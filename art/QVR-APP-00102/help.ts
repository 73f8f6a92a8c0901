import { apart, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [181, 151, 121]
const pays = (left: readonly number[], right: readonly number[]) => () => book.pays(left, right, ROWS, 'What they pay')

async function planes(): Promise<Picture> {
  const plane = await symbolStill(symbols[1]!, { theme })
  return paint(540, 480, (pen) => {
    write(pen, 'The red planes', 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.85 })
    box(pen, 30, 70, 480, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    for (const x of [60, 202, 344]) pen.drawImage(plane, x, 84, 136, 120)
    const words = { size: 26, width: 440, colour: '#fff3d6', line: 1.26 }
    paragraph(pen, 'One on each of the first three reels takes you up: 10 free games!', 270, 250, words)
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
      title: 'The pilot',
      company: [0, 0, 0],
      text: ['The penguin is WILD: he stands for every symbol but the red plane.', 'He flies on reels 2, 3, 4 and 5.'],
    }),
  planes,
  pays([2], [3, 4]),
  pays([5, 6], [7, 8]),
  pays([9, 10], [11]),
  () =>
    book.rules({
      title: 'Above the clouds',
      company: [1, 0, 1],
      text: [
        'Free games pay from both sides. A win on all five reels counts twice.',
        'Three more planes bring 5 more games, up to 999.',
      ],
    }),
  () =>
    book.rules({
      title: 'The fourth row',
      company: [2, 0, 3],
      text: [
        'After five free games the plane lifts the lid off the reels: they get a fourth row, and 1024 ways to win.',
      ],
    }),
  () =>
    book.rules({
      title: 'The wind turns',
      company: [2, 5, 4],
      text: [
        'After the wins of a free game everything in a brass ring turns into the same thing, and pays again.',
        'Only these and the WILD pilot count then.',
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
        'Free games are played with the bet that won them.',
      ],
    }),
]
