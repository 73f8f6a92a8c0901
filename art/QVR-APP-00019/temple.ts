/*
 * Paints the stonework that the scenes, the doors and the scroll are built of: walls, columns,
 * pedestals, fire bowls and columns of signs. writing draws signs out of GLYPHS, and column and
 * pedestal call it for their decoration. Blocks and signs are picked by chance from a seed, so
 * callers pass different seeds where neighbours should not look alike. Shapes are layered from the
 * back, with shading after the decoration it has to cover.
 */
import { apart, chance, down, fade, fill, glow, mix, type Pen, type Point } from '../recipes/canvas'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'
import { gem, TURQUOISE } from './court'

/** Small pictures that are writing, each around (0, 0) within 1 to all sides. */
const GLYPHS: readonly ((pen: Pen) => void)[] = [
  // Life
  (pen) => {
    // These functions add lines to a path and nothing more; writing begins the path, scales it and
    // draws the stroke. The end angle 7 is past a full turn and so closes the ring.
    pen.ellipse(0, -0.5, 0.36, 0.45, 0, 0, 7)
    pen.moveTo(0, -0.05)
    pen.lineTo(0, 0.95)
    pen.moveTo(-0.55, 0.15)
    pen.lineTo(0.55, 0.15)
  },
  // Water
  (pen) => {
    // Three zigzag lines of seven points from -0.9 to 0.9. The first point of each moves the pen,
    // so the lines are not joined.
    for (const y of [-0.45, 0, 0.45])
      for (let i = 0; i <= 6; i++) pen[i ? 'lineTo' : 'moveTo'](-0.9 + i * 0.3, y + (i % 2 ? -0.2 : 0.1))
  },
  // The eye
  (pen) => {
    pen.moveTo(-0.9, 0)
    pen.quadraticCurveTo(0, -0.8, 0.9, 0)
    pen.quadraticCurveTo(0, 0.6, -0.9, 0)
    // Lifts the pen first; otherwise a line would run from the corner of the eye to the ring.
    pen.moveTo(0.2, 0)
    pen.arc(0, -0.05, 0.2, 0, 7)
    pen.moveTo(-0.1, 0.35)
    pen.lineTo(-0.2, 0.9)
    pen.moveTo(0.2, 0.3)
    pen.quadraticCurveTo(0.4, 0.9, 0.8, 0.7)
  },
  // The sun on the horizon
  (pen) => {
    pen.moveTo(0.45, -0.1)
    pen.arc(0, -0.1, 0.45, 0, 7)
    pen.moveTo(-0.9, 0.6)
    pen.quadraticCurveTo(0, 0.2, 0.9, 0.6)
  },
  // A cat
  (pen) => {
    // The last point repeats the first and so closes the outline.
    for (const [i, [x, y]] of [
      [-0.5, 0.9],
      [-0.45, -0.1],
      [-0.6, -0.5],
      [-0.5, -0.95],
      [-0.3, -0.7],
      [-0.1, -0.95],
      [0, -0.4],
      [0.45, 0.2],
      [0.5, 0.9],
      [-0.5, 0.9],
    ].entries())
      pen[i ? 'lineTo' : 'moveTo'](x!, y!)
    pen.moveTo(0.5, 0.9)
    pen.quadraticCurveTo(1, 0.8, 0.85, 0.2)
  },
  // A reed
  (pen) => {
    pen.moveTo(0, 0.95)
    pen.lineTo(0, -0.3)
    pen.quadraticCurveTo(-0.45, -0.6, 0, -0.95)
    pen.quadraticCurveTo(0.45, -0.5, 0, -0.1)
  },
  // A feather's weight
  (pen) => {
    pen.moveTo(-0.8, -0.5)
    pen.lineTo(0.8, -0.5)
    pen.lineTo(0.8, 0.5)
    pen.lineTo(-0.8, 0.5)
    pen.closePath()
    pen.moveTo(-0.3, 0)
    pen.lineTo(0.3, 0)
  },
]

/** A column of writing, cut into stone. */
export function writing(pen: Pen, [x, y]: Point, size: number, count: number, colour: string, seed = 1): void {
  const random = chance(seed)
  for (let i = 0; i < count; i++) {
    const draw = GLYPHS[Math.floor(random() * GLYPHS.length)]!
    // A pale copy goes down first, shifted right and down by 9% of the size, and the colour over
    // it. The pale rim that is left makes the sign look cut in.
    for (const [shift, strokeStyle] of [
      [size * 0.09, 'rgba(255,255,255,.35)'],
      [0, colour],
    ] as const)
      apart(pen, { strokeStyle }, () => {
        // y is the middle of the first sign. A sign is 2 sizes high and the step is 2.6, which
        // leaves a gap of 0.6.
        pen.translate(x + shift, y + i * size * 2.6 + shift)
        pen.scale(size, size)
        // Measured after the scaling, so the stroke grows with the sign: size 15 gives 3 pixels.
        pen.lineWidth = 0.2
        pen.beginPath()
        draw(pen)
        pen.stroke()
      })
  }
}

/**
 * Three tones of one stone: main for the surface, light for upper edges, dark for joints, shadows
 * and signs.
 */
export interface Stone {
  light: string
  main: string
  dark: string
}
export const SANDSTONE: Stone = { light: '#ffe3a6', main: '#e0a04c', dark: '#7c3f14' }
export const NIGHT_STONE: Stone = { light: '#7d8fe0', main: '#2b3c9a', dark: '#0a1142' }

/** Blocks of stone in rows. */
export function masonry(pen: Pen, x: number, y: number, width: number, height: number, stone: Stone, seed = 1): void {
  const random = chance(seed)
  const high = 46
  pen.save()
  pen.beginPath()
  pen.rect(x, y, width, height)
  // Blocks start left of the wall and run over its right and lower edges; the clip cuts them off.
  pen.clip()
  // This ground shows between the blocks as the joints.
  pen.fillStyle = stone.dark
  pen.fillRect(x, y, width, height)
  for (let row = 0; row * high < height; row++)
    for (let left = x - random() * 90; left < x + width; ) {
      const wide = 70 + random() * 60
      const top = y + row * high
      // Each block leans towards the light or the dark tone by less than 28%.
      const tone = mix(stone.main, random() > 0.5 ? stone.light : stone.dark, random() * 0.28)
      pen.fillStyle = down(pen, top, top + high, [
        mix(tone, stone.light, 0.4),
        [0.18, tone],
        mix(tone, stone.dark, 0.3),
      ])
      pen.beginPath()
      // One pixel less on each side leaves joints two pixels wide.
      pen.roundRect(left + 1, top + 1, wide - 2, high - 2, 4)
      pen.fill()
      left += wide
    }
  pen.restore()
}

/** A painted column with a capital like a lotus. */
export function column(pen: Pen, x: number, top: number, bottom: number, width: number, stone: Stone, seed = 1): void {
  const left = x - width / 2
  // Dark edges with the brightest part at 30% make the flat shaft look round, lit from the left.
  const round = () => {
    const light = pen.createLinearGradient(left, 0, left + width, 0)
    light.addColorStop(0, fade(stone.dark, 0.85))
    light.addColorStop(0.3, fade(stone.light, 0.25))
    light.addColorStop(0.5, fade(stone.light, 0))
    light.addColorStop(1, fade(stone.dark, 0.9))
    return light
  }
  apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 20, fillStyle: stone.main }, () =>
    pen.fillRect(left, top, width, bottom - top),
  )
  // The signs begin below the capital and the bands. A step is 0.17 * 2.6 = 0.442 of the width,
  // which the division follows: a shaft from 78 to 640 with width 74 gives 412 / 32.56, rounded up
  // to 13 signs.
  writing(pen, [x, top + 150], width * 0.17, Math.ceil((bottom - top - 150) / (width * 0.44)), stone.dark, seed)
  for (const [y, colour] of [
    [top + 86, '#c4310e'],
    [top + 98, '#1767cf'],
    [top + 110, '#0fa3a3'],
    [bottom - 40, '#0fa3a3'],
    [bottom - 28, '#1767cf'],
  ] as const) {
    pen.fillStyle = colour
    pen.fillRect(left, y, width, 9)
    pen.fillStyle = fade('#ffe08a', 0.9)
    pen.fillRect(left, y + 9, width, 3)
  }
  // The shading comes after signs and bands, so that they seem to follow the curve of the shaft.
  pen.fillStyle = round()
  pen.fillRect(left, top, width, bottom - top)
  // part says how far to the side the petal leans. For 0.8 and width 100 its foot lies 22.4 to
  // 28.8 pixels right of the middle and its tip 61.6 to 85.6.
  const petal = (part: number, colour: string) =>
    fill(pen, down(pen, top, top + 86, [mix(colour, '#ffffff', 0.35), colour, mix(colour, '#000000', 0.45)]), () => {
      pen.moveTo(x + part * width * 0.28, top + 88)
      pen.quadraticCurveTo(x + part * width * 0.4, top + 30, x + part * width * 0.92 - width * 0.12, top)
      pen.lineTo(x + part * width * 0.92 + width * 0.12, top)
      pen.quadraticCurveTo(x + part * width * 0.75, top + 50, x + part * width * 0.36, top + 88)
    })
  // The cup behind the petals flares from the width of the shaft to 1.68 times that.
  fill(pen, mix(stone.main, stone.dark, 0.35), () => {
    pen.moveTo(left, top + 88)
    pen.quadraticCurveTo(left + 2, top + 34, left - width * 0.34, top)
    pen.lineTo(left + width * 1.34, top)
    pen.quadraticCurveTo(left + width - 2, top + 34, left + width, top + 88)
  })
  // Outer petals first and the middle one last, so that it lies on top.
  for (const [part, colour] of [
    [-0.8, '#1767cf'],
    [0.8, '#1767cf'],
    [-0.4, '#0fa3a3'],
    [0.4, '#0fa3a3'],
    [0, '#d8431a'],
  ] as const)
    petal(part, colour)
}

/** A flame that lights its surroundings; `at` is where it stands. */
function flame(pen: Pen, [x, y]: Point, size: number): void {
  // The light comes first, then three flames inside each other on the same foot, from red to pale
  // yellow. With size 30 they are 57, 41 and 24 high.
  glow(pen, [x, y - size * 0.6], size * 4, '#ff9a2e', 0.75)
  for (const [part, colour] of [
    [1, '#ff5a14'],
    [0.72, '#ffa51f'],
    [0.42, '#fff3a8'],
  ] as const) {
    const high = size * 1.9 * part
    const wide = size * 0.62 * part
    fill(pen, colour, () => {
      pen.moveTo(x, y - high)
      pen.bezierCurveTo(x + wide * 0.4, y - high * 0.55, x + wide * 1.3, y - high * 0.4, x + wide * 0.7, y)
      pen.quadraticCurveTo(x, y + size * 0.2 * part, x - wide * 0.7, y)
      pen.bezierCurveTo(x - wide * 1.3, y - high * 0.4, x - wide * 0.2, y - high * 0.6, x, y - high)
    })
  }
}

/** A bowl of gold on a stand. */
export function brazier(pen: Pen, [x, y]: Point, size: number): void {
  // The flame is painted first, so that the bowl hides its foot.
  flame(pen, [x, y], size)
  const metal = down(pen, y, y + size * 1.4, BRASS.shine)
  apart(pen, { fillStyle: metal, strokeStyle: BRASS.dark, lineWidth: 2 }, () => {
    pen.beginPath()
    pen.moveTo(x - size, y - size * 0.1)
    // The curve reaches less than halfway to its control point: with size 30 the bowl is 18 pixels
    // deep below y.
    pen.quadraticCurveTo(x, y + size * 1.3, x + size, y - size * 0.1)
    pen.closePath()
    pen.fill()
    pen.stroke()
  })
  gem(pen, [x, y + size * 0.26], size * 0.22, TURQUOISE)
}

/** A base for what is honoured. */
export function pedestal(pen: Pen, x: number, y: number, width: number, height: number, stone: Stone): void {
  const path = () => pen.roundRect(x, y, width, height, 8)
  fill(pen, down(pen, y, y + height, [stone.light, [0.2, stone.main], stone.dark]), path)
  border(pen, path, { top: y, bottom: y + height, width: 5, metal: BRASS })
  // One sign in the middle of each third: for width 144 at 24, 72 and 120. The seeds 3 to 5 are
  // fixed, so pedestals carry the same signs.
  for (let i = 0; i < 3; i++) writing(pen, [x + (width * (i + 0.5)) / 3, y + height * 0.5], 11, 1, stone.dark, i + 3)
}
