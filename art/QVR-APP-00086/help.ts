import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [170, 140, 110]
const pays = (left: number, right: number) => () => book.pays([left], [right], ROWS)

/** All pages in their order. The game writes the pays on the fourth to the eighth. */
export const pages: readonly (() => Promise<Picture>)[] = [
  () =>
    book.rules({
      title: "The marshal's star",
      company: [0, 0, 0],
      text: ['WILD stands for every symbol but the wanted posters.', 'Stars appear on reels 2, 3 and 4.'],
    }),
  () =>
    book.rules({
      title: 'Wanted!',
      company: [1, 1, 1],
      text: [
        'Posters appear on reels 2, 3 and 4.',
        'Three of them anywhere pay twice the total bet and open 10 free games.',
      ],
    }),
  () =>
    book.rules({
      title: '1024 ways to win',
      company: [2, 2, 2],
      text: [
        'Equal symbols on reels next to each other pay, from the first reel on, wherever they stand.',
        'Every way pays, and all wins are added.',
      ],
    }),
  pays(2, 3),
  pays(4, 5),
  pays(6, 7),
  pays(8, 9),
  pays(10, 11),
  () =>
    book.rules({
      title: 'Pin your star',
      company: [0],
      text: [
        'Before the free games you pin a star to one of nine cells in the middle of the reels.',
        'It stays there, WILD in all 10 games.',
      ],
    }),
  () =>
    book.rules({
      title: 'A cloud of dust',
      company: [3, 4, 6],
      text: [
        'After a free game, all symbols on shields may turn into the same one in a cloud of dust.',
        'Then they pay once more.',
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
      title: 'The reward',
      company: [2, 0, 1],
      text: [
        'Free games cost nothing. They are played with the bet of the game that won them.',
        'All their wins are paid together in the end.',
      ],
    }),
]
