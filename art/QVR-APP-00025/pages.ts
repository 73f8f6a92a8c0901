import { apart, type Pen, type Picture, paint } from '../recipes/canvas'
import { paragraph, write } from '../recipes/lettering'
import { box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { anyBars, CELL, symbols } from './symbols'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [540, 480]
/** The middle of each column, and of the numbers that the game writes for one coin, two and three. */
const COLUMNS = [98, 276, 444]
const ROWS = [247, 325, 404]

const stillOf = (id: number) => symbolStill(symbols[id]!, { theme, ...CELL })

const page = (title: string, draw: (pen: Pen) => void): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    write(pen, title.toUpperCase(), WIDTH / 2, 50, {
      size: 40,
      face: theme.face,
      material: theme.letters,
      weight: 0.85,
      fit: 470,
    })
    draw(pen)
  })

/** A row of symbols, each in the middle of a column. */
const row = (pen: Pen, pictures: readonly Picture[], y: number, width: number): void =>
  pictures.forEach((picture, i) => {
    const height = (width * CELL.height) / CELL.width
    pen.drawImage(picture, COLUMNS[i]! - width / 2, y - height / 2, width, height)
  })

async function rules(): Promise<Picture> {
  const dragon = await stillOf(5)
  return page('Wake the dragon!', (pen) => {
    box(pen, 20, 68, 500, 404, { theme, edge: 5, radius: 18, lit: 0.22 })
    for (const x of [108, 270, 432]) pen.drawImage(dragon, x - 80, 84, 160, 53)
    const text = { size: 24, width: 466, colour: '#fff3d6', line: 1.22 }
    const lines = [
      'BONUS on reels 1, 2 and 3 pays 7 times the bet and opens 7 free games.',
      'It brings 7 more whenever it does so again, up to 777 free games.',
      'WILD comes in free games and stands for all symbols but BONUS.',
      'Three of a kind pay on the middle line, and so do any three BARs.',
    ]
    lines.reduce((y, one) => paragraph(pen, one, WIDTH / 2, y, text) + 13, 172)
  })
}

/** Three symbols; the game writes what they pay below them. */
const pays = (title: string, draw: readonly (() => Promise<Picture> | Picture)[]) => async (): Promise<Picture> => {
  const pictures = await Promise.all(draw.map((one) => one()))
  return page(title, (pen) => {
    box(pen, 12, 68, 516, 404, { theme, edge: 5, radius: 18, lit: 0.22 })
    row(pen, pictures, 138, 158)
    for (const [i, middle] of ROWS.entries()) {
      apart(pen, { fillStyle: 'rgba(0,0,0,.4)' }, () => {
        pen.beginPath()
        pen.roundRect(26, middle - 46, 488, 68, 12)
        pen.fill()
      })
      const words = ['ONE COIN', 'TWO COINS', 'THREE COINS'][i]!
      paragraph(pen, words, WIDTH / 2, middle - 24, { size: 18, colour: theme.bright })
    }
  })
}

/** All pages in their order. */
export const pages: readonly (() => Promise<Picture>)[] = [
  rules,
  pays('The great prizes', [() => stillOf(5), () => stillOf(1), () => stillOf(2)]),
  pays('Treasures of the forge', [() => stillOf(3), () => stillOf(4), () => stillOf(6)]),
  pays('Fresh from the anvil', [() => stillOf(7), () => stillOf(8), anyBars]),
]
