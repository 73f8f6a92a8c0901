import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { spiceCard } from './pages'
import { LEVELS, SIGN, symbols, theme } from './theme'

const book = helpBook(theme, symbols)

/** The symbol's pays in one or two levels of spice, whose names stand under it. */
async function menu(
  title: string,
  columns: readonly (readonly [symbol: number, level: number])[],
  words = '',
): Promise<Picture> {
  const [left, right] = columns
  const page = await book.pays([left![0]], right ? [right[0]] : [], undefined, title)
  const pen = page.getContext('2d')
  for (const [i, [, level]] of columns.entries()) {
    const { word } = LEVELS[level]!
    write(pen, word, 139 + i * 269, 284, { size: 27, face: theme.face, material: SIGN, weight: 0.7 })
  }
  if (right) return page
  box(pen, 293, 70, 230, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
  paragraph(pen, words, 408, 172, { size: 24, width: 190, colour: '#fff3d6', line: 1.3 })
  return page
}

async function levels(): Promise<Picture> {
  const cards = await Promise.all([2, 1, 0].map((level) => spiceCard(level)))
  return paint(540, 480, (pen) => {
    write(pen, 'How hot?', 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.85 })
    box(pen, 22, 70, 496, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    for (const [i, card] of cards.entries()) pen.drawImage(card, 36 + i * 158, 82, 152, 180)
    const words = 'Touch the name of the game to choose. Hotter guests and dishes pay more, but come more seldom.'
    paragraph(pen, words, 270, 294, { size: 24, width: 450, colour: '#fff3d6', line: 1.26 })
  })
}

/** All pages in their order. The game writes the pays on the third to the tenth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  levels,
  () =>
    book.rules({
      title: 'Panda and woks',
      company: [0, 1],
      text: [
        'The panda is WILD: he stands for every symbol but the woks.',
        'Burning woks on the first three reels pay 2 total bets and open 7 free games.',
      ],
    }),
  () =>
    menu('The guests', [
      [15, 2],
      [12, 1],
    ]),
  () => menu('The guests', [[2, 0]], 'The guest who sits at your table is the one of the level that you play.'),
  () =>
    menu('From the pot', [
      [16, 2],
      [13, 1],
    ]),
  () => menu('From the pot', [[3, 0]], 'All levels give back about as much in the long run. What differs is how.'),
  () =>
    menu('From the pan', [
      [17, 2],
      [14, 1],
    ]),
  () => menu('From the pan', [[4, 0]], 'Free games are played at the level that won them.'),
  () => book.pays([5], [6], undefined, 'On the side'),
  () => book.pays([7, 8], [9, 10, 11], undefined, 'Cards'),
  () =>
    book.rules({
      title: 'The kitchen',
      company: [1, 0, 1],
      text: [
        'Free games pay from both sides. A win on all five reels counts twice.',
        'Three more woks bring 7 more games, up to 70.',
      ],
    }),
  () =>
    book.rules({
      title: 'Flambé!',
      company: [2, 13, 17],
      text: [
        'After the wins of a free game all guests, dishes, tea and cookies turn into the same one, and pay again.',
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
      title: 'The bill',
      company: [6, 0, 6],
      text: [
        'Free games cost nothing. They are played with the bet of the game that won them.',
        'All their wins are paid together at the end.',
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
  () =>
    book.rules({
      title: 'Good to know',
      company: [2, 12, 15],
      text: ['The level can be changed between two games, not while reels turn or games run by themselves.'],
    }),
]
