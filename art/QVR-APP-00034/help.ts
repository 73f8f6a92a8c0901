import { type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

const book = helpBook(theme, symbols)
/** Where the game writes the pays for five, four and three of a kind. */
const ROWS = [169, 139, 109]
const pays = (left: number, right: number, title: string) => () => book.pays([left], [right], ROWS, title)

/** The game writes the pay between the words. */
async function microphones(): Promise<Picture> {
  const microphone = await symbolStill(symbols[1]!, { theme })
  return paint(540, 480, (pen) => {
    write(pen, 'Golden microphones', 270, 50, {
      size: 40,
      face: theme.face,
      material: theme.letters,
      weight: 0.85,
      fit: 440,
    })
    box(pen, 30, 70, 480, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    for (const i of [0, 1, 2]) pen.drawImage(microphone, 60 + i * 142, 80, 136, 120)
    const look = { size: 26, colour: '#fff3d6', width: 440 }
    paragraph(pen, 'They stand on reels 2, 3 and 4.', 270, 238, look)
    pen.fillStyle = 'rgba(0,0,0,.35)'
    pen.beginPath()
    pen.roundRect(60, 268, 420, 44, 14)
    pen.fill()
    paragraph(pen, 'Three of them pay', 84, 299, { ...look, colour: theme.bright, align: 'left' })
    paragraph(pen, 'and start 10 free games.', 270, 352, look)
  })
}

/** All pages in their order. The game writes the pays on the second to the seventh. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  () =>
    book.rules({
      title: 'Mirror balls',
      company: [0, 0, 0],
      text: ['They are WILD: they stand for every symbol but the microphone.', 'They hang over reels 2, 3 and 4.'],
    }),
  microphones,
  pays(2, 3, 'The stars'),
  pays(4, 5, 'Greatest hits'),
  pays(6, 7, 'Good vibes'),
  pays(8, 9, 'Small wins'),
  pays(10, 11, 'Small wins'),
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
      title: 'Showtime',
      company: [0, 1, 0],
      text: [
        'In free games up to four mirror balls come down one by one, and each place they reach turns WILD.',
        'Three microphones bring 10 more games, up to 300.',
      ],
    }),
  () =>
    book.rules({
      title: 'The bet',
      company: [3, 4, 5],
      text: ['The pays of these pages are those of your bet.', 'Free games are played with the bet that won them.'],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      company: [7, 8, 9],
      text: ['Press SPIN once more to stop the reels at once.', 'In free games nobody hurries the singers.'],
    }),
]
