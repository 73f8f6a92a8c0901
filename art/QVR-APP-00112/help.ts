import { apart, type Pen, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import type { SymbolArt } from '../recipes/symbol'
import type { Theme } from '../recipes/theme'
import { BLUE, ball, find, goldenBall, RED, sealSymbol } from './balls'
import { PAINT, theme } from './theme'

/** Without the light around it, which would look like dirt on a page. */
const cut = (picture: Picture): Picture =>
  paint(picture.width, picture.height, (pen) => {
    pen.beginPath()
    pen.arc(86, 61, 59, 0, 7)
    pen.roundRect(22, 94, 128, 32, 8)
    pen.clip()
    pen.drawImage(picture, 0, 0)
  })
const symbol = (draw: () => Picture | Promise<Picture>, colour: string): SymbolArt => ({
  figure: async () => cut(await draw()),
  colour,
  size: 1,
})
/** Small letters are easier to read in another face. */
const small: Theme = { ...theme, face: 'lilita' }
const book = helpBook(small, [
  symbol(() => ball(BLUE), PAINT.blue),
  symbol(() => ball(RED), PAINT.red),
  symbol(() => goldenBall(), PAINT.gold),
  symbol(() => sealSymbol(), '#ffffff'),
])
const SEAL = 3

const page = (title: string, draw: (pen: Pen) => void): Picture =>
  paint(540, 480, (pen) => {
    write(pen, title, 270, 50, { size: 40, face: small.face, material: theme.letters, weight: 0.85, fit: 440 })
    box(pen, 24, 70, 492, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    draw(pen)
  })

/** The game writes the amounts below the balls. */
const worth = (): Picture =>
  page('What balls pay', (pen) => {
    for (const [i, picture] of [ball(BLUE), ball(RED), goldenBall()].entries()) {
      pen.drawImage(picture, 40 + i * 154, 82, 152, 112)
      apart(pen, { fillStyle: 'rgba(0,0,0,.38)' }, () => {
        pen.beginPath()
        pen.roundRect(46 + i * 154, 204, 140, 176, 14)
        pen.fill()
      })
    }
  })

/** A win as it runs over the reels. */
async function way(): Promise<Picture> {
  const [blank, blue, red, gold] = [await find(0), ball(BLUE), ball(RED), goldenBall()]
  const window = [
    [blank, blue, blank, blue],
    [blue, blue, red, blank],
    [blank, blank, gold, blank],
    [blue, blank, blue, blue],
    [blank, red, blank, blank],
  ]
  const wet = new Set(['0 1', '1 1', '1 0', '1 2', '2 2', '3 2', '3 3'])
  const [left, top, width, height] = [96, 82, 72, 53]
  return page('How a win spreads', (pen) => {
    for (const [reel, column] of window.entries())
      for (const [row, picture] of column.entries()) {
        const [x, y] = [left + reel * width, top + row * height]
        const on = wet.has(`${reel} ${row}`)
        if (on)
          apart(pen, { fillStyle: 'rgba(159,232,255,.85)' }, () => {
            pen.beginPath()
            pen.roundRect(x + 1, y + 1, width - 2, height - 2, 12)
            pen.fill()
          })
        apart(pen, { globalAlpha: on ? 1 : 0.4 }, () => pen.drawImage(picture, x + 1, y + 1, width - 2, height - 2))
      }
    write(pen, '➤', left - 24, top + height * 1.5 + 12, {
      size: 34,
      face: 'paytone',
      material: theme.letters,
      weight: 0.6,
    })
    paragraph(pen, 'From the marked row to the right, up and down: all balls that touch pay.', 270, 318, {
      size: 21,
      width: 450,
      colour: '#fff3d6',
      line: 1.25,
    })
  })
}

export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  way,
  worth,
  () =>
    book.rules({
      title: 'Where it begins',
      company: [0, 1, 2],
      text: [
        'A win begins when a ball stops in the second row of the first reel.',
        'Golden balls tell what they are worth when they open.',
      ],
    }),
  () =>
    book.rules({
      title: 'Free games',
      company: [SEAL, SEAL, SEAL],
      text: ['3 seals anywhere: 10 free games.', '4 seals: 20 free games.', 'Both pay 3 times the total bet.'],
    }),
  () =>
    book.rules({
      title: 'More free games',
      company: [SEAL],
      text: [
        'More balls roll in the free games.',
        '3 seals add 10 games, 4 seals add 20, up to 200 in all.',
        'The bet stays as it was.',
      ],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      text: [
        'The dearest ball pays 1,000 times the total bet.',
        'What balls pay grows with the bet.',
        'All balls of a win are added up.',
        'Coins are for playing only. They can not be paid out.',
      ],
    }),
]
