import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { multiplier } from './pages'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind, and for two. */
const ROWS = [181, 151, 121]
const WITH_TWO = [...ROWS, 91]
const pays =
  (left: number, right: number, rows = ROWS, others = ROWS) =>
  () =>
    book.pays([left], right ? [right] : [], rows, 'What they pay', others)

async function nine(): Promise<Picture> {
  const page = await book.pays([12], [], WITH_TWO)
  return paint(540, 480, (pen) => {
    pen.drawImage(page, 0, 0)
    box(pen, 293, 70, 230, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    const words = 'Stag and nine pay for two already.\nAll others pay from three on.'
    paragraph(pen, words, 408, 150, { size: 24, width: 190, colour: '#f0fffc', line: 1.4 })
  })
}

/** The trail of multipliers under the words that explain it. */
async function trail(): Promise<Picture> {
  const page = await book.rules({
    title: 'The trail of lights',
    company: [0],
    text: [
      'In the free games every fall lights the next multiplier, and all wins that follow are worth so many times more.',
    ],
  })
  return paint(540, 480, (pen) => {
    pen.drawImage(page, 0, 0)
    ;[1, 2, 3, 5, 8].forEach((value, i) => {
      pen.drawImage(multiplier(value, true), 60 + i * 86, 396, 76, 76)
    })
  })
}

/** All pages in their order. The game writes the pays on the second to the eighth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The wolf',
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the moon.', 'It runs on the three reels in the middle.'],
    }),
  () => book.counted('The full moon', 'moons', [30, 20, 10]),
  pays(2, 3, WITH_TWO),
  pays(4, 5),
  pays(6, 7),
  pays(8, 9),
  pays(10, 11),
  nine,
  () =>
    book.rules({
      title: 'Breaking ice',
      company: [3, 3, 3],
      text: [
        'Symbols that win freeze and burst. Those above fall into the gaps, new ones come in from above, and all may win again.',
        'It goes on until nothing wins.',
      ],
    }),
  () =>
    book.rules({
      title: 'Northern lights',
      company: [1, 1, 1],
      text: [
        'Three, four or five moons open 10, 20 or 30 free games.',
        'Three or more in a free game bring as many again, up to 200 in one night.',
      ],
    }),
  trail,
  () =>
    book.rules({
      title: 'Lucky you!',
      company: [4, 0, 6],
      text: [
        'At any time, even without a moon, the lights may bring you free games.',
        'Free games cost nothing. They are played with the bet of the game that won them.',
      ],
    }),
  () =>
    book.rules({
      title: '243 ways',
      company: [2, 2, 2],
      text: [
        'Equal symbols on neighbouring reels pay from left to right, beginning on the first reel, wherever they stand.',
        'Each way pays its highest win, and all wins are added.',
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
