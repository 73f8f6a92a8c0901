/*
 * Makes the help book of the game: a list of functions, each of which draws one page when it is
 * called. All of them work through one shared book, made from this game's theme and symbols. Pages
 * name symbols by their place in `symbols`, so a change of order there changes what is shown here.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { symbols, theme } from './theme'

/**
 * Places in `symbols` count from 0: 0 is the comet, 1 the moon, 2 the crystal ball, 3 the fox, and
 * 7 to 12 are the cards from A down to 9.
 */
const book = helpBook(theme, symbols)

/** All pages in their order. The game writes the pays on the third to the sixth. */
export const pages: readonly (() => Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'A night of falling stars',
      company: [3, 5, 4],
      text: [
        'Wins need no lines: equal symbols on neighbouring reels pay, wherever they stand on them. That makes 243 ways.',
        'They count from left to right, beginning on the first reel.',
      ],
    }),
  () =>
    book.rules({
      title: 'The moon',
      company: [1, 1, 1],
      text: ['The moon pays anywhere.', '3 moons: 2 x total bet\n4 moons: 10 x total bet\n5 moons: 50 x total bet'],
    }),
  () => book.beside(0, 'The comet stands for every symbol but the moon and the crystal ball.', 3, 'The comet'),
  () => book.pays([4], [5]),
  () => book.pays([6], [7, 8]),
  () => book.pays([9, 10], [11, 12]),
  () =>
    book.rules({
      title: 'Look into the ball',
      company: [2, 2, 2],
      text: [
        'Crystal balls on the first three reels pay twice the total bet and open the free games.',
        'Choose a candle: it holds the number by which all wins are multiplied.',
      ],
    }),
  () =>
    book.rules({
      title: 'Free games',
      company: [2, 0, 2],
      text: [
        'Then choose a diamond: it holds the number of free games.',
        'Three more balls bring the same number again, up to 250 games in all.',
      ],
    }),
  () =>
    book.rules({
      title: 'At the reels',
      company: [6, 3, 1],
      text: [
        'Press SPIN to play, and once more to stop the reels at once.',
        'Hold SPIN and the games follow each other by themselves.',
      ],
    }),
]
