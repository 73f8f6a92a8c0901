/*
 * Draws paper lanterns, ropes hung with them and the lacquered beam. A garland works out points on
 * a sagging curve, strokes the rope through them and then hangs lanterns from the same curve, so
 * rope and lanterns cannot drift apart. The helpers draw at the place they are given on the
 * caller's canvas, while the single lantern makes a picture of its own.
 */
import {
  along,
  apart,
  around,
  down,
  fade,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  type Point,
  paint,
} from '../recipes/canvas'
import { BRASS } from '../recipes/theme'

export interface PaperLantern {
  /**
   * Width and height measure the paper alone, so leave room around them for caps and tassel.
   */
  width: number
  height: number
  colour: string
  /** How bright its light is, 0 to 1. */
  lit?: number
  tassel?: boolean
}

/** A lantern of paper on ribs of bamboo around a point; its caps and tassel reach beyond its height. */
export function paperLantern(
  pen: Pen,
  [x, y]: Point,
  { width, height, colour, lit = 0.8, tassel = true }: PaperLantern,
): void {
  const [w, h] = [width / 2, height / 2]
  const cap = w * 0.52
  // Small lanterns keep a visible cap: at a height of 45.6 the share is about 2.5, so 3 is used.
  const thick = Math.max(3, height * 0.055)
  const body = () => {
    pen.beginPath()
    pen.moveTo(-cap, -h)
    // The curve does not reach its control points. At 1.12 the paper swells to about 0.97 of the
    // half width and stays inside the given width.
    pen.bezierCurveTo(-w * 1.12, -h * 0.86, -w * 1.12, h * 0.86, -cap, h)
    pen.lineTo(cap, h)
    pen.bezierCurveTo(w * 1.12, h * 0.86, w * 1.12, -h * 0.86, cap, -h)
    pen.closePath()
  }
  apart(pen, {}, () => {
    pen.translate(x, y)
    if (tassel) {
      apart(pen, { strokeStyle: mix(colour, '#ffd27a', 0.4), lineWidth: Math.max(1, w * 0.05) }, () => {
        for (let i = -2; i <= 2; i++) {
          pen.beginPath()
          pen.moveTo(0, h + thick)
          pen.quadraticCurveTo(i * w * 0.05, h + thick * 2, i * w * 0.07, h + thick * 1.5 + w * 0.5)
          pen.stroke()
        }
      })
    }
    body()
    // More light pulls the heart towards yellow: 0.15 + 0.6 × 0.8 = 0.63 by default. The rim is
    // darkened by the same share at any light, which keeps the body round.
    pen.fillStyle = around(pen, [0, h * 0.1], Math.hypot(w, h) * 0.95, [
      mix(colour, '#ffe27a', 0.15 + 0.6 * lit),
      [0.45, mix(colour, '#ffb34a', 0.16 * lit)],
      mix(colour, '#1a0420', 0.4),
    ])
    pen.fill()
    pen.save()
    body()
    // Ribs and side shade are drawn too wide and cut to the paper. The clip has to end before the
    // caps, which reach beyond it.
    pen.clip()
    // Ribs keep about 9 pixels or more between them unless the minimum of 5 applies. The loop
    // skips both ends, so 5 gives four lines.
    const ribs = Math.max(5, Math.round(height / Math.max(9, width * 0.11)))
    for (let i = 1; i < ribs; i++) {
      const at = -h + (2 * h * i) / ribs
      // The bow is upwards above the middle, downwards below it and nil at the middle, as on a
      // round body seen from the front.
      const bow = (at / h) * w * 0.1
      for (const [shift, tone] of [
        [0, fade('#2a0414', 0.34)],
        [Math.max(1, h * 0.012), fade('#ffffff', 0.22)],
      ] as const) {
        pen.strokeStyle = tone
        pen.lineWidth = Math.max(0.8, h * 0.011)
        pen.beginPath()
        pen.moveTo(-w, at + shift)
        pen.quadraticCurveTo(0, at + bow + shift, w, at + shift)
        pen.stroke()
      }
    }
    pen.fillStyle = along(
      pen,
      [-w, 0],
      [w, 0],
      [
        'rgba(20,0,20,.5)',
        [0.22, 'rgba(255,255,255,.1)'],
        [0.36, 'rgba(255,255,255,0)'],
        [0.75, 'rgba(20,0,20,0)'],
        'rgba(20,0,20,.5)',
      ],
    )
    pen.fillRect(-w, -h, width, height)
    pen.restore()
    for (const side of [-1, 1]) {
      // Seven tenths of a cap stand outside the paper and three tenths cover its edge.
      const top = side < 0 ? -h - thick * 0.7 : h - thick * 0.3
      fill(pen, '#1c0a1e', () => pen.roundRect(-cap * 1.08, top, cap * 2.16, thick, thick * 0.35))
      pen.fillStyle = along(pen, [-cap, 0], [cap, 0], BRASS.shine)
      pen.fillRect(-cap * 1.08, top + thick * 0.36, cap * 2.16, thick * 0.28)
    }
  })
}

/** Lanterns on a rope that sags between two points. */
export function garland(
  pen: Pen,
  from: Point,
  to: Point,
  { count = 6, size = 34, sag = 40, colours = ['#ff4a2e', '#ffb32e', '#ff6fa8'] } = {},
): void {
  // The last factor is 0 at both ends and 1 in the middle, so sag is the drop there. Between
  // heights 96 and 60 with a sag of 34 the middle hangs at 78 + 34 = 112.
  const at = (t: number): [number, number] => [
    from[0] + (to[0] - from[0]) * t,
    from[1] + (to[1] - from[1]) * t + sag * 4 * t * (1 - t),
  ]
  apart(pen, { strokeStyle: '#1a0a1e', lineWidth: 2.5 }, () => {
    pen.beginPath()
    for (let i = 0; i <= 24; i++) pen.lineTo(...at(i / 24))
    pen.stroke()
  })
  for (let i = 0; i < count; i++) {
    // The half step keeps lanterns off the ends of the rope; with nine, the first hangs at 1/18.
    const [x, y] = at((i + 0.5) / count)
    const colour = colours[i % colours.length]!
    glow(pen, [x, y + size * 0.72], size * 1.5, colour, 0.5)
    // Half the paper's height is 0.6 of the size, so a drop of 0.72 leaves a little room for the
    // cap under the rope.
    paperLantern(pen, [x, y + size * 0.72], { width: size, height: size * 1.2, colour, lit: 1, tassel: size > 26 })
  }
}

/** A beam of red lacquer with golden ends. */
export function beam(pen: Pen, x: number, y: number, width: number, height: number): void {
  // The shadow falls outside the given rectangle, so a picture needs a margin around the beam to
  // show it.
  apart(pen, { shadowColor: 'rgba(10,0,20,.7)', shadowBlur: 12, shadowOffsetY: 6 }, () => {
    pen.fillStyle = down(pen, y, y + height, ['#ff7a4a', [0.25, '#d92f1c'], [0.7, '#a01414'], '#4f0614'])
    pen.beginPath()
    pen.roundRect(x, y, width, height, Math.min(6, height * 0.2))
    pen.fill()
  })
}

/** A lantern by itself, in a square. */
export const littleLantern = (size: number, colour: string): Picture =>
  paint(size, size, (pen) =>
    paperLantern(pen, [size / 2, size * 0.46], { width: size * 0.72, height: size * 0.78, colour, lit: 1 }),
  )
