/*
 * Paints coins and a star in colours given by the caller. A coin can be turned about its upright
 * axis, which is imitated on the flat canvas with narrowed ellipses and shifted dark ones for the
 * edge.
 */
import { apart, around, down, glow, oval, type Pen, type Picture, paint, type Stops, starPath } from '../recipes/canvas'

/** What coins are struck from. */
export interface Mint {
  rim: Stops
  face: Stops
  dark: string
}
export const GOLD_COIN: Mint = {
  rim: ['#fff3b0', '#f0a41c', '#8a4a06', '#ffd65e'],
  face: ['#fff2a8', '#ffc42e', '#d9820f'],
  dark: '#7a3a02',
}
export const SILVER_COIN: Mint = {
  rim: ['#ffffff', '#a9b9d8', '#4e5d84', '#e2ebfb'],
  face: ['#ffffff', '#cbd8ee', '#8a9bc0'],
  dark: '#313c60',
}
export const ROSE_COIN: Mint = {
  rim: ['#ffe3d0', '#f07a52', '#8a2410', '#ffb08a'],
  face: ['#ffdcc8', '#ff9468', '#cf4a26'],
  dark: '#6b1604',
}

/** A coin with a star, turned about its upright axis by `turn` (0 to 1 is once around). (0, 0) is its middle. */
export function drawCoin(pen: Pen, radius: number, { rim, face, dark }: Mint, turn = 0): void {
  const wide = Math.cos(2 * Math.PI * turn)
  // At a quarter turn the cosine is 0 and the coin would vanish; 0.06 keeps it as a thin strip.
  const narrow = Math.max(0.06, Math.abs(wide))
  const side = Math.sin(2 * Math.PI * turn) * Math.sign(wide || 1) * radius * 0.2
  const disc = (reach: number, fill: Pen['fillStyle'], shift = 0) => oval(pen, fill, [shift, 0], reach * narrow, reach)
  // Five dark discs from the middle out to `side` make the thickness, and the front is painted
  // over them. At `turn` 0.17 and radius 44 `side` is about 7.7, at 0.33 about -7.7, so the edge
  // shows on the other side.
  for (let i = 0; i <= 4; i++) disc(radius, dark, (side * i) / 4)
  disc(radius, down(pen, -radius, radius, rim))
  disc(radius * 0.84, dark)
  disc(radius * 0.8, around(pen, [-radius * 0.25 * narrow, -radius * 0.3], radius * 1.2, face))
  apart(pen, { fillStyle: down(pen, -radius * 0.5, radius * 0.5, ['#fffbe0', rim[1] as string]) }, () => {
    // `disc` narrows its own shapes; the star and the highlight need the pen narrowed instead.
    pen.scale(narrow, 1)
    starPath(pen, [0, radius * 0.04], radius * 0.56)
    pen.strokeStyle = dark
    pen.lineWidth = radius * 0.1
    pen.stroke()
    pen.fill()
    oval(pen, 'rgba(255,255,255,.4)', [-radius * 0.25, -radius * 0.45], radius * 0.34, radius * 0.16, -0.5)
  })
}

export const coin = (size: number, mint: Mint, turn = 0): Picture =>
  paint(size, size, (pen) => {
    pen.translate(size / 2, size / 2)
    drawCoin(pen, size / 2 - 2, mint, turn)
  })

/** A plump golden star that falls with the banknotes. */
export const fallingStar = (size: number, colours: Stops, edge: string): Picture =>
  paint(size, size, (pen) => {
    const middle = [size / 2, size / 2 + size * 0.02] as const
    glow(pen, middle, size * 0.5, colours[1] as string, 0.7)
    starPath(pen, middle, size * 0.38, 5, 0.52)
    // The strokes go from wide to narrow and the fill comes last, covering their inner halves. At
    // size 100 the dark one reaches 6 beyond the outline and the light one 3.5.
    pen.lineWidth = size * 0.12
    pen.strokeStyle = edge
    pen.stroke()
    pen.lineWidth = size * 0.07
    pen.strokeStyle = colours[0] as string
    pen.stroke()
    pen.fillStyle = down(pen, size * 0.12, size * 0.88, colours)
    pen.fill()
    oval(pen, 'rgba(255,255,255,.55)', [size * 0.42, size * 0.36], size * 0.09, size * 0.05, -0.6)
  })
