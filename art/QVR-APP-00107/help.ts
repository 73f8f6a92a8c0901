import { apart, type Pen, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { GOLD as GOLDEN, paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { BAT, BLUE, dark, GOLD, PUMPKIN, RED, SYMBOL } from './apples'
import { GLOW, theme } from './theme'

const book = helpBook(theme, [BLUE, RED, GOLD, PUMPKIN, BAT])
const [PUMPKINS, BATS] = [3, 4]

const page = (title: string, draw: (pen: Pen) => void): Picture =>
  paint(540, 480, (pen) => {
    write(pen, title, 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.7, fit: 440 })
    box(pen, 24, 70, 492, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    draw(pen)
  })
const words = (pen: Pen, text: string, y: number) =>
  paragraph(pen, text, 270, y, { size: 23, width: 440, colour: '#fff1dc', line: 1.25 })
const shade = (pen: Pen, x: number, y: number, width: number, height: number) =>
  apart(pen, { fillStyle: 'rgba(0,0,0,.38)' }, () => {
    pen.beginPath()
    pen.roundRect(x, y, width, height, 14)
    pen.fill()
  })

/** A win as it runs over the reels. */
async function way(): Promise<Picture> {
  const [blue, red, gold] = await Promise.all([BLUE, RED, GOLD].map((art) => symbolStill(art, SYMBOL)))
  const night = await dark(0)
  const window = [
    [night, blue, night],
    [night, blue, red],
    [blue, night, gold],
    [night, night, blue],
  ]
  const lit = new Set(['0 1', '1 1', '1 2', '2 2', '3 2'])
  const [left, top, width, height] = [98, 84, 86, 66]
  return page('Where the ghost floats', (pen) => {
    for (const [reel, column] of window.entries())
      for (const [row, picture] of column.entries()) {
        const [x, y] = [left + reel * width, top + row * height]
        const on = lit.has(`${reel} ${row}`)
        apart(pen, { globalAlpha: on ? 1 : 0.35 }, () => pen.drawImage(picture!, x + 3, y + 3, width - 6, height - 6))
        if (!on) continue
        apart(pen, { strokeStyle: GLOW.slime, lineWidth: 3, shadowColor: GLOW.slime, shadowBlur: 8 }, () => {
          pen.beginPath()
          pen.roundRect(x + 2, y + 2, width - 4, height - 4, 12)
          pen.stroke()
        })
      }
    write(pen, '➤', left - 26, top + height * 1.5 + 12, { size: 34, face: 'paytone' })
    words(pen, 'From the middle of the first reel to the right, up and down: every apple that it reaches pays.', 312)
  })
}

/** The game writes the amounts below the apples. */
async function worth(): Promise<Picture> {
  const apples = await Promise.all([BLUE, RED, GOLD].map((art) => symbolStill(art, SYMBOL)))
  return page('What apples pay', (pen) => {
    apples.forEach((picture, i) => {
      pen.drawImage(picture, 38 + i * 154, 80, 156, 118)
      shade(pen, 46 + i * 154, 204, 140, 176)
    })
  })
}

/** So are those of the bats. */
async function bats(): Promise<Picture> {
  const bat = await symbolStill(BAT, SYMBOL)
  return page('Bats', (pen) => {
    pen.drawImage(bat, 170, 76, 200, 152)
    for (const [i, count] of [4, 3].entries()) {
      shade(pen, 150, 284 + 42 * i, 240, 38)
      write(pen, `${count} ×`, 214, 312 + 42 * i, { size: 29, face: 'titan', material: GOLDEN, weight: 0.6 })
    }
    words(pen, 'They pay wherever they stand:', 262)
  })
}

export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  way,
  worth,
  () =>
    book.rules({
      title: 'The pumpkin',
      company: [PUMPKINS],
      text: ['With a pumpkin on the reels, all apples pay, joined or not.'],
    }),
  bats,
  () =>
    book.rules({
      title: 'Turn them again',
      company: [BATS, BATS],
      text: [
        'Two bats on two reels: the other reels may be turned again, up to twice, for the price that is shown.',
        'The bats stay where they are.',
      ],
    }),
  () =>
    book.rules({
      title: 'Free games',
      company: [BATS, BATS, BATS],
      text: ['3 bats anywhere: 12 free games.', '4 bats: 25 free games with more large apples.'],
    }),
  () =>
    book.rules({
      title: 'More free games',
      company: [BATS, PUMPKINS],
      text: [
        'In the free games 3 bats add 12 more and 4 bats add 25, up to 200 in all.',
        'Pumpkins come more often. The bet stays as it was.',
      ],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      text: [
        'Golden apples tell what they are worth when they open.',
        'What apples pay grows with the bet.',
        'All apples that the ghost reaches are added up.',
        'Coins are for playing only. They can not be paid out.',
      ],
    }),
]
