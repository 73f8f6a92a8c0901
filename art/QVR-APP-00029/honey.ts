/*
 * Draws honey and wax for other pictures: a running edge of drops, a wall of cells and the outline
 * of a single cell. Sizes are worked out from the width, depth or cell size passed in, so the same
 * shapes serve a small logo and a whole background. Chance varies the drops and the colours of the
 * cells.
 */
import { apart, chance, down, fade, mix, type Pen, type Point } from '../recipes/canvas'

/** Honey from its light edge to its depth. */
export const HONEY = ['#ffe98f', [0.3, '#ffc02e'], [0.65, '#f08a0a'], '#b24f04'] as const

/** Honey that runs down from a line in drops of different lengths. */
export function drips(pen: Pen, [x, y]: Point, width: number, depth: number, { count = 8, seed = 1 } = {}): void {
  const random = chance(seed)
  // The upper 28 percent stay a closed band from which the drops hang. At a depth of 100 the band
  // is 28, and the feet end between about 42 and 100.
  const band = depth * 0.28
  const drops = Array.from({ length: count }, () => ({ wide: 0.6 + random(), long: 0.2 + 0.8 * random() }))
  // Widths are shares of this sum, so that the drops together fill the given width exactly,
  // however chance turned out.
  const all = drops.reduce((sum, { wide }) => sum + wide, 0)
  let at = x
  const placed = drops.map(({ wide, long }) => {
    const [from, size] = [at, (width * wide) / all]
    at += size
    return { from, size, foot: y + band + (depth - band) * long }
  })
  // The path is traced twice, for the filling and for the outline. Both use the places fixed
  // above; new random numbers here would pull them apart.
  const trace = () => {
    pen.beginPath()
    pen.moveTo(x, y)
    pen.lineTo(x, y + band)
    for (const { from, size, foot } of placed) {
      const top = y + band
      pen.bezierCurveTo(from + size * 0.28, top, from + size * 0.16, foot, from + size * 0.5, foot)
      pen.bezierCurveTo(from + size * 0.84, foot, from + size * 0.72, top, from + size, top)
    }
    pen.lineTo(x + width, y)
    pen.closePath()
  }
  apart(pen, { shadowColor: 'rgba(60,20,0,.6)', shadowBlur: depth * 0.14, shadowOffsetY: depth * 0.06 }, () => {
    trace()
    pen.fillStyle = down(pen, y, y + depth, HONEY)
    pen.fill()
  })
  apart(pen, { strokeStyle: '#8a3c04', lineWidth: Math.max(1.2, depth * 0.035), globalAlpha: 0.7 }, () => {
    trace()
    pen.stroke()
  })
  for (const { from, size, foot } of placed) {
    const left = from + size * 0.37
    // The shine stays inside the honey even on a short, wide drop, and its lower end never rises
    // above its upper one.
    const top = Math.max(y + band * 0.6, foot - size * 1.2)
    apart(pen, { strokeStyle: 'rgba(255,255,235,.85)', lineWidth: Math.max(1.4, size * 0.09) }, () => {
      pen.beginPath()
      pen.moveTo(left, top)
      pen.lineTo(left, Math.max(top, foot - size * 0.34))
      pen.stroke()
    })
  }
}

/** A wall of wax: cells between light edges, some of them full. */
export function honeycomb(
  pen: Pen,
  width: number,
  height: number,
  size: number,
  { wall, cell, seed = 1, strength = 1 }: { wall: string; cell: string; seed?: number; strength?: number },
): void {
  const random = chance(seed)
  // Cells with a point up repeat after the root of 3 times their size, and rows after 1.5 times.
  // Size 46 gives about 80 and 69. Odd rows are shifted by half a cell.
  const [across, high] = [size * Math.sqrt(3), size * 1.5]
  apart(pen, { globalAlpha: strength }, () => {
    for (let row = 0; row * high < height + 2 * size; row++)
      for (let x = row % 2 ? across / 2 : 0; x < width + across; x += across) {
        const [y, tone] = [row * high, random()]
        // A tone above 0.78 makes a full cell, half mixed with yellow. The others darken with
        // their tone, by 27 percent at most.
        const colour = mix(cell, tone > 0.78 ? '#ffd75e' : '#5a2302', tone > 0.78 ? 0.5 : tone * 0.35)
        // At 0.9 of the size, neighbours keep a gap in which the background can show.
        hexagon(pen, [x, y], size * 0.9)
        pen.fillStyle = down(pen, y - size, y + size, [
          mix(colour, '#1c0800', 0.4),
          colour,
          mix(colour, '#fff0a8', 0.3),
        ])
        pen.fill()
        pen.strokeStyle = fade(wall, 0.9)
        pen.lineWidth = size * 0.12
        pen.stroke()
        pen.strokeStyle = 'rgba(255,250,215,.45)'
        pen.lineWidth = size * 0.04
        pen.stroke()
      }
  })
}

/** A cell of wax with its point up, as a path. */
export function hexagon(pen: Pen, [x, y]: Point, radius: number): void {
  pen.beginPath()
  for (let i = 0; i < 6; i++) {
    // Corners start at 30 degrees, so the second falls at 90, straight down, and the fifth
    // straight up. Filling or stroking is left to the caller.
    const turn = (i * Math.PI) / 3 + Math.PI / 6
    pen.lineTo(x + Math.cos(turn) * radius, y + Math.sin(turn) * radius)
  }
  pen.closePath()
}
