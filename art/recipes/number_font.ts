import { type Pen, type Picture, paint } from './canvas'
import { type Face, GOLD, type Material, write } from './lettering'

/** What follows the ten digits in a font. A character stands as often as it has cells; a digit has two. */
export const MARKS = {
  /** Amounts in games */
  amount: '.,',
  /** Amounts with a multiplication sign before the marks */
  times: 'XX.,',
  /** Prizes, shortened where they are long */
  prize: '.,KKMMBBTT',
  /** Numbers of the panels */
  panel: '.,:++//%%$$xxKKMMBBTT',
  /** Numbers of the lobby's pages */
  page: '.,:++/%%$$xxKKMMBBTT',
} as const

export type Cell = readonly [width: number, height: number] | { readonly width: number; readonly height: number }

export interface NumberFont {
  /** Size of a cell. */
  cell: Cell
  marks?: string
  material?: Material
  face?: Face
  /** Height of the type, where there is room for more than usual. */
  size?: number
  /** Thickness of the lines around the digits. */
  weight?: number
}

/** How many cells a font with these marks has. */
const cellCount = (marks: string): number => 20 + marks.length

/** Numbers stand together, but no character becomes so much wider than its type that its shape is spoiled. */
const WIDER = 1.5

export const sizeOf = (cell: Cell) => ('width' in cell ? ([cell.width, cell.height] as const) : cell)

/** Makes a character, with the lines around it, as wide as its cells. Answers where to write it, from their middle. */
export function widen(pen: Pen, character: string, room: number, lines: number): number {
  const { actualBoundingBoxLeft: left, actualBoundingBoxRight: right } = pen.measureText(character)
  pen.scale(Math.min(WIDER, (room - 2) / (left + right + lines)), 1)
  return (left - right) / 2
}

/**
 * Digits and marks in equal cells, in one row: `numberFont({ cell: [30, 68], marks: MARKS.times, material: ICE })`.
 */
export function numberFont(font: NumberFont): Picture {
  const { cell, marks = MARKS.amount, material = GOLD, face = 'titan', weight = 0.85 } = font
  const [width, height] = sizeOf(cell)
  return paint(width * cellCount(marks), height, (pen) => {
    const size = font.size ?? Math.min(height * 0.9, width * 2.5)
    const lines = size * 0.22 * weight
    const foot = height / 2 + size * 0.32
    // A comma hangs below the line and may not leave its cell, nor may its shadow.
    const hanging = Math.min(foot, height - size * 0.37)
    let x = 0
    for (const [run] of `00112233445566778899${marks}`.matchAll(/(.)\1*/g)) {
      const room = run.length * width
      pen.save()
      pen.beginPath()
      pen.rect(x, 0, room, height)
      pen.clip()
      const sign = /x/i.test(run[0]!) ? '×' : run[0]!
      pen.font = `${size}px ${face}`
      pen.textAlign = 'center'
      pen.translate(x + room / 2, sign === ',' ? hanging : foot)
      write(pen, sign, widen(pen, sign, room, lines), 0, { size, face, material, weight })
      pen.restore()
      x += room
    }
  })
}
