import { apart, down, type Picture, paint, type Stops } from '../recipes/canvas'
import type { Face } from '../recipes/lettering'
import { type Cell, MARKS, sizeOf, widen } from '../recipes/number_font'

/** After the ten digits, each of two cells: marks and units with their number of cells. */
const SIGNS = [...MARKS.panel.matchAll(/(.)\1*/g)].map(([run]) => [run[0]!, run.length] as const)

export interface Digits {
  cell: Cell
  fill: Stops
  edge: string
  face?: Face
  /** Height of the type as a part of the cell's. */
  size?: number
  /** How many of the marks there are; the last ones are left out. */
  marks?: number
}

/** Numbers to be read at a glance: clear digits with one dark edge, in equal cells. */
export function digits({ cell, fill, edge, face = 'titan', size = 0.86, marks }: Digits): Picture {
  const [width, height] = sizeOf(cell)
  const all = [...[...'0123456789'].map((digit) => [digit, 2] as const), ...SIGNS.slice(0, marks)]
  const count = all.reduce((sum, [, cells]) => sum + cells, 0)
  const type = height * size
  return paint(count * width, height, (pen) => {
    let x = 0
    for (const [character, cells] of all) {
      const room = cells * width
      apart(pen, { font: `${type}px ${face}`, textAlign: 'center', strokeStyle: edge, lineWidth: type * 0.17 }, () => {
        pen.beginPath()
        pen.rect(x, 0, room, height)
        pen.clip()
        pen.translate(x + room / 2, height / 2 + type * 0.35)
        // Neighbours share the line between them.
        const at = widen(pen, character, room, type * 0.08)
        pen.strokeText(character, at, type * 0.04)
        pen.fillStyle = down(pen, -type * 0.72, 0, fill)
        pen.fillText(character, at, 0)
      })
      x += room
    }
  })
}
