/*
 * Paints the board above the reels, its table of pays and a small counter. The table is as large
 * as the board and uses the same coordinates, but has no ground of its own, so it can be laid over
 * either the cold or the hot board. Heads and symbols are awaited before painting begins, since
 * the painters draw without waiting.
 */
import { apart, down, glow, type Picture, paint } from '../recipes/canvas'
import { GOLD, write } from '../recipes/lettering'
import { outlined } from '../recipes/light'
import { logo } from '../recipes/logo'
import { border, box } from '../recipes/panel'
import { symbolStill } from '../recipes/symbol'
import { anyBars, CELL, symbols } from './symbols'
import { dragonHead, MOLTEN, theme } from './theme'

const [WIDTH, HEIGHT] = [898, 228]
/** The board's crest carries the name; its shoulders leave room for the news beside it. */
const [CREST, SHOULDER] = [536, 86]

/** What the pays are written on, with the game's name; `hot` when the forge burns. */
export async function board(hot: boolean): Promise<Picture> {
  const head = await dragonHead(256)
  const name = logo('EMBER DRAGON', theme, { width: 424, height: 100, size: 68, bow: 7 })
  // The crest starts at (898 - 536) / 2 = 181 and is mirrored by measuring from the right edge.
  const left = (WIDTH - CREST) / 2
  return paint(WIDTH, HEIGHT, (pen) => {
    // One outline for the fill, the clip and the border, so they cannot drift apart. It begins no
    // path itself, and the caller must do so.
    const shape = () => {
      pen.moveTo(8, SHOULDER + 20)
      pen.quadraticCurveTo(8, SHOULDER, 28, SHOULDER)
      pen.lineTo(left - 14, SHOULDER)
      pen.quadraticCurveTo(left, SHOULDER, left + 6, SHOULDER - 20)
      pen.quadraticCurveTo(left + 20, 8, left + 70, 8)
      pen.lineTo(WIDTH - left - 70, 8)
      pen.quadraticCurveTo(WIDTH - left - 20, 8, WIDTH - left - 6, SHOULDER - 20)
      pen.quadraticCurveTo(WIDTH - left, SHOULDER, WIDTH - left + 14, SHOULDER)
      pen.lineTo(WIDTH - 28, SHOULDER)
      pen.quadraticCurveTo(WIDTH - 8, SHOULDER, WIDTH - 8, SHOULDER + 20)
      pen.lineTo(WIDTH - 8, HEIGHT - 28)
      pen.quadraticCurveTo(WIDTH - 8, HEIGHT - 8, WIDTH - 28, HEIGHT - 8)
      pen.lineTo(28, HEIGHT - 8)
      pen.quadraticCurveTo(8, HEIGHT - 8, 8, HEIGHT - 28)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 14, shadowOffsetY: 4 }, () => {
      pen.fillStyle = down(pen, 0, HEIGHT, hot ? ['#a62a08', '#6b1404', '#3d0802'] : ['#43201a', '#2a100c', '#170705'])
      pen.beginPath()
      shape()
      pen.fill()
    })
    // The glow reaches 330 around its middle, far beyond the board, so it is clipped to the
    // outline.
    pen.save()
    pen.beginPath()
    shape()
    pen.clip()
    glow(pen, [WIDTH / 2, 50], 330, hot ? '#ff8a1a' : '#d9480f', 0.55)
    pen.restore()
    border(pen, shape, { top: 8, bottom: HEIGHT - 8, width: 8, metal: theme.metal })
    // The head gets a margin of 8 on each side, which leaves room for the outline of 2.4.
    const lined = outlined(
      paint(120, 120, (pen) => pen.drawImage(head, 8, 8, 104, 104)),
      2.4,
      '#fff0c0',
    )
    pen.drawImage(lined, left + 18, -14)
    pen.drawImage(name, left + 108, -5)
  })
}

/** How many times the bet three of a kind pay. */
const PAYS = [
  [1, '1000'],
  [2, '500'],
  [3, '200'],
  [4, '100'],
  [5, '7'],
  [6, '50'],
  [7, '20'],
  [8, '10'],
] as const

export async function payTable(): Promise<Picture> {
  // The stills keep the order of the pays, so one index finds the picture, the number and the
  // place.
  const stills = await Promise.all(PAYS.map(([id]) => symbolStill(symbols[id]!, { theme, ...CELL })))
  const any = anyBars()
  // Ten places in two rows of five: number 7 stands at 30 + 2 × 168 = 366 in the lower row, at
  // 158. The upper row begins at 98, below the shoulders at 86.
  const place = (i: number) => [30 + (i % 5) * 168, i < 5 ? 98 : 158] as const
  return paint(WIDTH, HEIGHT, (pen) => {
    const row = (i: number) =>
      apart(pen, { fillStyle: 'rgba(0,0,0,.42)' }, () => {
        const [x, y] = place(i)
        pen.beginPath()
        pen.roundRect(x, y, 162, 54, 12)
        pen.fill()
      })
    const pay = (text: string, i: number) => {
      const [x, y] = place(i)
      write(pen, `×${text}`, x + 129, y + 37, { size: 26, face: 'titan', material: GOLD, weight: 0.6, fit: 58 })
    }
    PAYS.forEach(([, text], i) => {
      row(i)
      const [x, y] = place(i)
      // The middle of the picture: its sides are empty.
      pen.drawImage(stills[i]!, 26, 0, 220, 90, x + 3, y + 8, 94, 38.5)
      pay(text, i)
    })
    // The eight pays fill places 0 to 7, and the last two are set by hand. A ninth pay in the list
    // would be drawn under this one.
    row(8)
    const [x, y] = place(8)
    // The cut of 220 by 90 shrinks to 94 by 38.5, about 0.43 both ways, so nothing is stretched.
    pen.drawImage(any, 26, 0, 220, 90, x + 3, y + 8, 94, 38.5)
    pay('3', 8)
    row(9)
    const [, foot] = place(9)
    // Half of the cell's width of 162.
    const middle = place(9)[0] + 81
    write(pen, 'BONUS WINS', middle, foot + 23, { size: 17, face: 'titan', material: GOLD, weight: 0.6, fit: 144 })
    write(pen, '7 FREE GAMES', middle, foot + 45, { size: 19, face: 'titan', material: MOLTEN, weight: 0.6, fit: 150 })
  })
}

/** The free spins are counted on it. */
export const counter = (): Picture =>
  paint(148, 72, (pen) => box(pen, 4, 2, 140, 66, { theme, edge: 6, radius: 18, lit: 0.4 }))
