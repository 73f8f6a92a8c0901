import { LINES_25 } from '../../src/slotgame/math/pay_lines'
import { apart, down, type Pen, type Picture, paint } from '../recipes/canvas'
import { GOLD, paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { symbols, theme } from './theme'

/** A page of the programme; two lie side by side. The pays are written on them by the game. */
const WIDTH = 540
const HEIGHT = 480

const page = (title: string, draw: (pen: Pen) => void): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    write(pen, title, WIDTH / 2, 52, { size: 42, face: theme.face, material: GOLD, weight: 0.85, fit: 430 })
    draw(pen)
  })

const card = (pen: Pen, x: number, y: number, width: number, height: number) =>
  box(pen, x, y, width, height, { theme, colour: '#0b3f4d', edge: 5, radius: 18, lit: 0.22 })

const say = (pen: Pen, text: string, y: number, { x = WIDTH / 2, width = 420, size = 25 } = {}) =>
  paragraph(pen, text, x, y, { size, width, colour: '#fff3d6', line: 1.32 })

const stillOf = (id: number) => symbolStill(symbols[id]!, { theme })

/** What one or two symbols pay: their pictures, and how many of them, beside the numbers to come. */
async function pays(...ids: readonly number[]): Promise<Picture> {
  const pictures = await Promise.all(ids.map(stillOf))
  return page('What the stars earn', (pen) =>
    pictures.forEach((picture, column) => {
      const left = column * 269
      card(pen, left + 36, 74, 230, 312)
      pen.drawImage(picture, left + 65, 92)
      ;[5, 4, 3].forEach((count, row) => {
        const middle = HEIGHT - 181 + row * 30
        apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
          pen.beginPath()
          pen.roundRect(left + 56, middle - 13, 190, 26, 9)
          pen.fill()
        })
        write(pen, String(count), left + 82, middle + 9, { size: 25, face: 'titan', material: GOLD, weight: 0.6 })
      })
    }),
  )
}

async function wild(): Promise<Picture> {
  const [masks, starring] = await Promise.all([stillOf(0), stillOf(12)])
  return page('The masks', (pen) => {
    card(pen, 48, 74, 444, 200)
    pen.drawImage(masks, 84, 96)
    pen.drawImage(starring, 284, 96)
    say(pen, 'WILD plays every part but BONUS. It appears on reels 2 to 5.', 318)
  })
}

async function tickets(): Promise<Picture> {
  const ticket = await stillOf(1)
  return page('The golden ticket', (pen) => {
    card(pen, 48, 74, 444, 374)
    pen.drawImage(ticket, 184, 84)
    say(pen, 'Pays anywhere and opens free games', 262, { size: 22 })
    ;[
      [5, 40],
      [4, 20],
      [3, 10],
    ].forEach(([count, spins], row) => {
      const middle = HEIGHT - 142 + row * 40
      apart(pen, { fillStyle: 'rgba(0,0,0,.35)' }, () => {
        pen.beginPath()
        pen.roundRect(76, middle - 17, 388, 34, 11)
        pen.fill()
      })
      const words = { size: 24, colour: '#ffe9b0', width: 400 }
      paragraph(pen, `${count} tickets`, 92, middle + 9, { ...words, align: 'left' })
      paragraph(pen, `+ ${spins} games`, 452, middle + 9, { ...words, align: 'right' })
    })
  })
}

/** Rules in words, with some of the company below them. */
async function text(title: string, company: readonly number[], ...parts: readonly string[]): Promise<Picture> {
  const pictures = await Promise.all(company.map(stillOf))
  return page(title, (pen) => {
    card(pen, 48, 74, 444, 316)
    let y = 114
    for (const part of parts) y = say(pen, part, y, { width: 396, size: 23 }) + 8
    pictures.forEach((picture, i) => {
      const x = WIDTH / 2 + (i - (pictures.length - 1) / 2) * 112
      pen.drawImage(picture, x - 55, 282, 110, 97)
    })
  })
}

/** The ways of the lines over the reels. */
function lines(from: number, to: number): Picture {
  return page(`Lines ${from + 1} to ${to}`, (pen) => {
    LINES_25.slice(from, to).forEach(({ path, color }, i) => {
      const column = i === 12 ? 1 : i % 3
      const [x, y] = [64 + column * 156, 74 + Math.floor(i / 3) * 76]
      const [w, h] = [24, 20]
      write(pen, String(from + i + 1), x - 17, y + 34, {
        size: 20,
        face: 'titan',
        material: GOLD,
        weight: 0.5,
        fit: 28,
      })
      path.forEach((row, reel) => {
        for (let cell = 0; cell < 3; cell++) {
          pen.fillStyle = cell === row ? down(pen, y, y + 3 * h, ['#fff0b0', '#f0a020']) : '#0b3f4d'
          pen.beginPath()
          pen.roundRect(x + reel * w, y + cell * h, w - 2, h - 2, 3)
          pen.fill()
        }
      })
      apart(pen, { strokeStyle: `#${color.toString(16).padStart(6, '0')}`, lineWidth: 3.5 }, () => {
        pen.beginPath()
        for (const [reel, row] of path.entries()) pen.lineTo(x + (reel + 0.5) * w - 1, y + (row + 0.5) * h - 1)
        pen.stroke()
      })
    })
  })
}

/** All pages in their order. */
export const pages: readonly (() => Picture | Promise<Picture>)[] = [
  wild,
  tickets,
  () => pays(2, 3),
  () => pays(4, 5),
  () => pays(6, 7),
  () => pays(8, 9),
  () => pays(10, 11),
  () =>
    text(
      'Curtain up!',
      [1, 1, 1],
      'Three or more tickets anywhere on the reels raise the curtain for 10, 20 or 40 free games.',
      'On the great stage WILD appears far more often.',
    ),
  () =>
    text(
      'Encore!',
      [1, 12, 1],
      'Three or more tickets in a free game bring 10, 20 or 40 more.',
      'One show has no more than 100 free games.',
    ),
  () =>
    text(
      'The takings',
      [3, 2, 4],
      'Free games cost nothing. They are played with the bet of the game that won them.',
      'All their wins are paid together when the curtain falls.',
    ),
  () => lines(0, 13),
  () => lines(13, 25),
  () =>
    text(
      'House rules',
      [5, 5, 5],
      'A line pays from left to right, beginning on the first reel.',
      'Only the highest win of each line counts. Wins on different lines are added.',
    ),
  () =>
    text(
      'At the reels',
      [7, 8, 9],
      'Press SPIN to play, and once more to stop the reels at once.',
      'Hold SPIN and the games follow each other by themselves.',
    ),
]
