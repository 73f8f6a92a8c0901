/*
 * Draws boiled sweets, striped cane, a wrapped bonbon and running icing from plain shapes. `mint`
 * and `bonbon` build pictures of their own and finish them with relief, while `cane` and `icing`
 * draw on the caller's pen, so the caller's clip or blending applies to them. Sweets and cane are
 * layered from base colour through stripes and shade to shine.
 */
import { apart, around, fade, fill, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { outlined, relief } from '../recipes/light'

export const CREAM = '#fff7ee'
const RASPBERRY = '#e8174f'
export const MINT = '#19a974'

/** A boiled sweet with stripes that turn from its middle to its edge. */
export function mint(size: number, { stripe = RASPBERRY, arms = 6, turn = 0 } = {}): Picture {
  const [middle, radius] = [size / 2, size / 2 - size * 0.03]
  const flat = paint(size, size, (pen) => {
    const edge = (angle: number): Point => [middle + Math.cos(angle) * radius, middle + Math.sin(angle) * radius]
    // The control point lags the edge point by 0.75 radians at 0.62 of the radius, which bends
    // each border into a swirl. Both borders of a stripe use the same lag, so they keep in step.
    const bend = (angle: number): Point => [
      middle + Math.cos(angle - 0.75) * radius * 0.62,
      middle + Math.sin(angle - 0.75) * radius * 0.62,
    ]
    oval(pen, CREAM, [middle, middle], radius)
    pen.fillStyle = stripe
    // With 6 arms a step is 30 degrees, and the loop takes every second step, so six stripes
    // alternate with gaps of equal width.
    const step = Math.PI / arms
    for (let i = 0; i < 2 * arms; i += 2) {
      const angle = turn + i * step
      pen.beginPath()
      pen.moveTo(middle, middle)
      pen.quadraticCurveTo(...bend(angle), ...edge(angle))
      pen.arc(middle, middle, radius, angle, angle + step)
      pen.quadraticCurveTo(...bend(angle + step), middle, middle)
      pen.fill()
    }
    // Round like a lens, wet with light
    apart(pen, { globalCompositeOperation: 'source-atop' }, () => {
      pen.fillStyle = around(pen, [middle, middle], radius, [
        'rgba(255,255,255,.28)',
        [0.62, 'rgba(255,255,255,0)'],
        [0.86, 'rgba(90,0,40,.18)'],
        'rgba(70,0,30,.62)',
      ])
      pen.fillRect(0, 0, size, size)
    })
    pen.fillStyle = 'rgba(255,255,255,.72)'
    pen.beginPath()
    // An end angle of 7 is beyond 2π, about 6.28, so the ellipse closes.
    pen.ellipse(middle - radius * 0.34, middle - radius * 0.5, radius * 0.34, radius * 0.15, -0.6, 0, 7)
    pen.fill()
  })
  return relief(flat, { depth: size / 26, strength: 0.5 })
}

/** Sugar striped in red and white along a line; `shift` runs the stripes along it. */
export function cane(pen: Pen, trace: () => void, { width = 12, shift = 0, stripe = RASPBERRY } = {}): void {
  const stroke = (settings: Partial<Pen>, dash: number[] = []) =>
    apart(pen, { lineCap: 'butt', lineJoin: 'round', ...settings }, () => {
      pen.setLineDash(dash)
      pen.beginPath()
      trace()
      pen.stroke()
    })
  // The dark base is 4 wider than the sugar, leaving 2 in view at each side, and it alone casts
  // the shadow.
  stroke({ lineWidth: width + 4, strokeStyle: '#4a0524', shadowColor: 'rgba(40,0,20,.7)', shadowBlur: width * 0.7 })
  stroke({ lineWidth: width, strokeStyle: CREAM })
  // Dash and gap are both 1.1 times the width, 13.2 each at width 12, so a `shift` of 26.4 brings
  // the stripes back to where they were. Butt caps keep the dashes from growing into the gaps.
  stroke({ lineWidth: width, strokeStyle: stripe, lineDashOffset: -shift }, [width * 1.1, width * 1.1])
  stroke({ lineWidth: width * 0.5, strokeStyle: 'rgba(90,0,40,.16)' })
  stroke({ lineWidth: width * 0.2, strokeStyle: 'rgba(255,255,255,.85)' })
}

/** The twisted end of a sweet's paper, with its foot at a place. */
function twist(pen: Pen, [x, y]: Point, size: number, side: 1 | -1, colours: readonly [string, string]): void {
  const folds = 6
  for (let i = 0; i < folds; i++) {
    // The outer edges spread evenly from -0.75 to 0.75 of `size`, and at the foot they shrink to
    // 0.16 of that. For size 60 the first fold runs from -45 to -30 outside and from -7.2 to -4.8
    // at the foot.
    const [from, to] = [i, i + 1].map((at) => (at / folds - 0.5) * size * 1.5)
    fill(pen, colours[i % 2]!, () => {
      pen.moveTo(x, y + from! * 0.16)
      pen.lineTo(x + side * size * 0.8, y + from!)
      pen.quadraticCurveTo(x + side * size * 0.98, y + (from! + to!) / 2, x + side * size * 0.8, y + to!)
      pen.lineTo(x, y + to! * 0.16)
    })
  }
}

/** A long sweet in its paper, as wide as the row that it fills. */
export function bonbon(width: number, height: number): Picture {
  const ends = height * 0.42
  // `width` must exceed 0.84 of `height` by more than 76, or the strip of shine further down has
  // no length left.
  const [left, right] = [ends + 12, width - ends - 12]
  const flat = paint(width, height, (pen) => {
    // Twists come first because their feet reach 8 into the body, which then covers them.
    twist(pen, [left + 8, height / 2], ends, -1, ['#ff5f93', CREAM])
    twist(pen, [right - 8, height / 2], ends, 1, ['#ff5f93', CREAM])
    pen.save()
    pen.beginPath()
    pen.roundRect(left, height * 0.12, right - left, height * 0.76, height * 0.36)
    pen.clip()
    pen.fillStyle = CREAM
    pen.fillRect(0, 0, width, height)
    pen.fillStyle = RASPBERRY
    for (let x = left - height; x < right + height; x += 56) {
      pen.beginPath()
      pen.moveTo(x, height)
      pen.lineTo(x + 28, height)
      pen.lineTo(x + 28 + height * 0.5, 0)
      pen.lineTo(x + height * 0.5, 0)
      pen.fill()
    }
    const round = pen.createLinearGradient(0, height * 0.12, 0, height * 0.88)
    for (const [at, colour] of [
      [0, 'rgba(255,255,255,.5)'],
      [0.3, 'rgba(255,255,255,.12)'],
      [0.6, 'rgba(120,0,50,.08)'],
      [1, 'rgba(70,0,30,.7)'],
    ] as const)
      round.addColorStop(at, colour)
    pen.fillStyle = round
    pen.fillRect(0, 0, width, height)
    pen.fillStyle = 'rgba(255,255,255,.6)'
    pen.beginPath()
    pen.roundRect(left + 26, height * 0.19, right - left - 52, height * 0.07, 6)
    pen.fill()
    pen.restore()
  })
  return outlined(relief(flat, { depth: 5, strength: 0.5 }), 2, '#4a0524')
}

/** Icing that has run down from an edge. */
export function icing(pen: Pen, [x, y]: Point, width: number, depth: number, count: number, colour = CREAM): void {
  const step = width / count
  pen.fillStyle = colour
  apart(pen, { shadowColor: fade('#4a0524', 0.5), shadowBlur: depth * 0.2, shadowOffsetY: depth * 0.1 }, () => {
    pen.beginPath()
    pen.moveTo(x, y)
    for (let i = 0; i < count; i++) {
      // Drops vary between 0.55 and 1 of `depth` by a sine of the index, so equal arguments give
      // equal icing. The control points lie lower than the curve ever gets: at depth 24 a full
      // drop ends about 25 below the edge.
      const long = depth * (0.55 + 0.45 * Math.abs(Math.sin(i * 2.3 + count)))
      const [from, to] = [x + i * step, x + (i + 1) * step]
      pen.lineTo(from, y + depth * 0.3)
      pen.bezierCurveTo(from + step * 0.1, y + long * 1.3, to - step * 0.1, y + long * 1.3, to, y + depth * 0.3)
    }
    pen.lineTo(x + width, y)
    pen.closePath()
    pen.fill()
  })
}
