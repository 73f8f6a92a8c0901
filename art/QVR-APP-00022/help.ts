/*
 * Lists the help pages as functions, so a page is drawn only when its function is called. The
 * numbers given as company and to the pays are places in the theme's list of symbols: 0 is the
 * masks, 1 the ticket, 12 the masks in feathers. The texts repeat rules of the game, so the 10, 20
 * or 40 free games and the limit of 100 must agree with the notices and with the pictures of the
 * counts.
 */
import { LINES_25 } from '../../src/slotgame/math/pay_lines'
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [181, 151, 121]
/**
 * Gives back a function, not a picture, as the list of pages wants. The calls with 2 and 3 up to
 * 10 and 11 take each paying symbol once, and they must stay right behind the ticket's page,
 * because the game writes its numbers by the place of the page.
 */
const stars = (left: number, right: number) => () => book.pays([left], [right], ROWS, 'What the stars earn')

/** All pages in their order. The game writes the pays on the second to the seventh. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'The masks',
      company: [0, 12, 0],
      text: ['WILD plays every part but that of the ticket.', 'The masks appear on reels 2, 3, 4 and 5.'],
    }),
  () => book.counted('The golden ticket', 'tickets', [40, 20, 10]),
  stars(2, 3),
  stars(4, 5),
  stars(6, 7),
  stars(8, 9),
  stars(10, 11),
  () =>
    book.rules({
      title: 'Curtain up!',
      company: [1, 1, 1],
      text: [
        'Three or more tickets open 10, 20 or 40 free games on the great stage.',
        'There the masks appear far more often.',
      ],
    }),
  () =>
    book.rules({
      title: 'Encore!',
      company: [1, 12, 1],
      text: [
        'Three or more tickets in a free game bring 10, 20 or 40 more.',
        'One show has no more than 100 free games.',
      ],
    }),
  () =>
    book.rules({
      title: 'The takings',
      company: [3, 2, 4],
      text: [
        'Free games cost nothing. They are played with the bet of the game that won them.',
        'All their wins are paid together when the show is over.',
      ],
    }),
  () =>
    book.lines(
      LINES_25.map(({ path }) => path),
      3,
      1,
      25,
    ),
  () =>
    book.rules({
      title: 'How lines pay',
      company: [5, 5, 5],
      text: [
        'Equal symbols on a line pay from left to right, beginning on the first reel. All 25 lines always play.',
        'Each line pays its highest win, and wins on different lines are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'In the limelight',
      company: [12, 12, 12],
      text: [
        'On the middle reel, and everywhere on the great stage, the masks wear their feathers. They are WILD as ever.',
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
