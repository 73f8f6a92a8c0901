import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { hive, symbols, theme } from './theme'

const book = helpBook(hive, symbols)

/** The game writes the pay between the words. */
async function flowers(): Promise<Picture> {
  const flower = await symbolStill(symbols[1]!, { theme: hive })
  return paint(540, 480, (pen) => {
    write(pen, 'Sunflowers', 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.85 })
    box(pen, 30, 70, 480, 322, { theme: hive, edge: 5, radius: 18, lit: 0.22 })
    for (const i of [0, 1, 2]) pen.drawImage(flower, 60 + i * 142, 80, 136, 120)
    const look = { size: 26, colour: '#fff3d6', width: 440 }
    paragraph(pen, 'They grow on reels 2, 3 and 4.', 270, 238, look)
    pen.fillStyle = 'rgba(0,0,0,.35)'
    pen.beginPath()
    pen.roundRect(60, 268, 420, 44, 14)
    pen.fill()
    paragraph(pen, 'Three of them pay', 84, 299, { ...look, colour: theme.bright, align: 'left' })
    paragraph(pen, 'and open 10 free games.', 270, 352, look)
  })
}

/** All pages in their order. The game writes the pays on the second to the sixth. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Honey',
      company: [0, 0, 0],
      text: ['Honey is WILD: it stands for every symbol but the sunflower.', 'It flows on reels 2, 3, 4 and 5.'],
    }),
  flowers,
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
