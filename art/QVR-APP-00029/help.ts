/*
 * Lists the help pages as functions, so a page is drawn only when its entry is called. All of them
 * share one book, made from the hive theme and the symbols. The place in the list is the page's
 * number, so a page put in or moved near the front shifts those the game writes pays on.
 */
import type { Picture } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { hive, symbols } from './theme'

/**
 * The four pages of pays name the numbers 2 to 11 once each. The texts are fixed strings and do
 * not follow a change in the game's rules.
 */
const book = helpBook(hive, symbols)

/** All pages in their order. The game writes the pays on the second to the sixth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Honey',
      company: [0, 0, 0],
      text: ['Honey is WILD: it stands for every symbol but the sunflower.', 'It flows on reels 2, 3, 4 and 5.'],
    }),
  () => book.scatters('Sunflowers', 'They grow on reels 2, 3 and 4. Three of them open 10 free games.'),
  () => book.pays([2], [3], undefined, 'Best friends'),
  () => book.pays([4], [5], undefined, 'Good friends'),
  () => book.pays([6], [7, 8], undefined, 'Sweet wins'),
  () => book.pays([9, 10], [11], undefined, 'Small wins'),
  () =>
    book.rules({
      title: '243 ways to win',
      company: [2, 2, 2],
      text: [
        'Equal symbols pay on neighbouring reels, from the first reel on, wherever they stand.',
        'Every way pays for itself, and all wins are added.',
      ],
    }),
  () =>
    book.rules({
      title: 'In the hive',
      company: [0, 1, 0],
      text: [
        'In free games honey drips onto the turning reels and makes up to four places WILD.',
        'Three sunflowers bring 10 more games, up to 300.',
      ],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      company: [7, 8, 9],
      text: [
        'Free games cost nothing and are played with the bet that won them.',
        'Press SPIN once more to stop the reels at once.',
      ],
    }),
]
