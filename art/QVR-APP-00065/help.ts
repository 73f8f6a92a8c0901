import { apart, type Pen, type Picture, paint } from '../recipes/canvas'
import { helpBook } from '../recipes/help_page'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import type { SymbolArt } from '../recipes/symbol'
import { neonText, tube } from './neon'
import { blueSign, closedSign, geckoSign, goldenSign, redSign } from './signs'
import { GAS, theme } from './theme'

const sign = (draw: () => Picture | Promise<Picture>, colour: string): SymbolArt => ({
  figure: draw,
  colour,
  size: 0.9,
})
const book = helpBook(theme, [
  sign(() => blueSign(), GAS.cyan),
  sign(() => redSign(), GAS.pink),
  sign(() => goldenSign(), GAS.amber),
  sign(() => geckoSign(), GAS.lime),
])
const BONUS = 3

const page = (title: string, draw: (pen: Pen) => void): Picture =>
  paint(540, 480, (pen) => {
    write(pen, title, 270, 50, { size: 40, face: theme.face, material: theme.letters, weight: 0.7, fit: 440 })
    box(pen, 24, 70, 492, 322, { theme, edge: 5, radius: 18, lit: 0.22 })
    draw(pen)
  })
const words = (pen: Pen, text: string, y: number) =>
  paragraph(pen, text, 270, y, { size: 22, width: 440, colour: '#f6ecff', line: 1.25 })

/** The game writes the amounts below the signs. */
async function worth(): Promise<Picture> {
  const signs = [blueSign(), redSign(), await goldenSign()]
  return page('What signs pay', (pen) => {
    signs.forEach((picture, i) => {
      pen.drawImage(picture, 38 + i * 154, 84, 156, 118)
      apart(pen, { fillStyle: 'rgba(0,0,0,.38)' }, () => {
        pen.beginPath()
        pen.roundRect(46 + i * 154, 204, 140, 176, 14)
        pen.fill()
      })
    })
  })
}

/** A win as it runs over the reels. */
async function way(): Promise<Picture> {
  const [dark, blue, red, gold] = [await closedSign(0), blueSign(), redSign(), await goldenSign()]
  const window = [
    [dark, blue, dark],
    [dark, blue, red],
    [blue, dark, gold],
    [dark, dark, blue],
  ]
  const lit = new Set(['0 1', '1 1', '1 2', '2 2', '3 2'])
  const [left, top, width, height] = [98, 84, 86, 66]
  return page('How the current runs', (pen) => {
    for (const [reel, column] of window.entries())
      for (const [row, picture] of column.entries()) {
        const [x, y] = [left + reel * width, top + row * height]
        const on = lit.has(`${reel} ${row}`)
        apart(pen, { globalAlpha: on ? 1 : 0.35 }, () => pen.drawImage(picture, x + 3, y + 3, width - 6, height - 6))
        if (on) tube(pen, () => pen.roundRect(x + 2, y + 2, width - 4, height - 4, 12), GAS.cyan, 3)
      }
    neonText(pen, '➤', left - 26, top + height * 1.5 + 12, { size: 34, colour: GAS.lime, face: 'paytone' })
    words(pen, 'From the middle of the first reel to the right, up and down: all signs that it reaches pay.', 314)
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
        'A win begins when a sign with a value stops in the middle of the first reel.',
        'Golden signs tell what they are worth when the light comes to them.',
      ],
    }),
  () =>
    book.rules({
      title: 'Free games',
      company: [BONUS, BONUS, BONUS],
      text: ['3 geckos anywhere: 10 free games.', '4 geckos: 20 free games.', 'Both pay 3 times the total bet.'],
    }),
  () =>
    book.rules({
      title: 'More free games',
      company: [BONUS],
      text: [
        'More signs are alight in the free games.',
        '3 geckos add 10 games, 4 geckos add 20, up to 200 in all.',
        'The bet stays as it was.',
      ],
    }),
  () =>
    book.rules({
      title: 'Good to know',
      text: [
        'The dearest sign pays 1,000 times the total bet.',
        'What signs pay grows with the bet.',
        'All signs in the light are added up.',
        'Coins are for playing only. They can not be paid out.',
      ],
    }),
]
