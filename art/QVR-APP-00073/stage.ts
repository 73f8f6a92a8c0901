/*
 * Paints two backdrops, the ground and frame of the reels, a sign and small particles, and builds
 * the looping dance of the pair beside the reels. Both backdrops take the same path: the still
 * layers go down from back to front inside the `scenery` callback, then emoji figures are awaited
 * and drawn on the same canvas, and a vignette closes over the whole. Positions count in a stage
 * of 1280 by 720, with negative y above its top edge.
 */
import type { ClipData, Key2 } from '../../src/engine/formats'
import { ground, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  ABOVE,
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { write } from '../recipes/lettering'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import type { Theme } from '../recipes/theme'
import { dancer } from './dancers'
import { cane, icing, MINT, mint } from './sweets'
import { reels, sweets, theme } from './theme'

const WIDTH = 1280
const HEIGHT = 720

type Prop = readonly [what: string, x: number, y: number, size: number, turn?: number]

async function props(pen: Pen, list: readonly Prop[]): Promise<void> {
  // The figures load side by side, yet they are drawn in list order, so a later prop overlaps an
  // earlier one whichever arrives first.
  const drawn = await Promise.all(list.map(([what]) => figure(what, 256)))
  list.forEach(([, x, y, size, turn = 0], i) => {
    apart(pen, { shadowColor: 'rgba(40,0,30,.6)', shadowBlur: 12, shadowOffsetY: 5 }, () => {
      pen.translate(x, y)
      pen.rotate((turn * Math.PI) / 180)
      pen.drawImage(drawn[i]!, -size / 2, -size / 2, size, size)
    })
  })
}

/** Fir twigs along a bow, with baubles and small lights. */
function garland(pen: Pen, from: Point, to: Point, sag: number, seed: number): void {
  const random = chance(seed)
  // `part` runs from 0 to 1 along the bow. The term 4 * part * (1 - part) is 0 at both ends and 1
  // in the middle, so `sag` is the full drop there: from [-20, 8] to [330, 22] with a sag of 46,
  // the middle lies at x 155 and y 15 + 46 = 61.
  const at = (part: number): Point => [
    from[0] + (to[0] - from[0]) * part,
    from[1] + (to[1] - from[1]) * part + sag * 4 * part * (1 - part),
  ]
  // About one twig for every 1.2 units across: a span of 350 gives 292 steps. The ends must differ
  // in x, since with no steps `i / steps` would be 0 / 0.
  const steps = Math.round(Math.abs(to[0] - from[0]) / 1.2)
  for (let i = 0; i <= steps; i++) {
    const [x, y] = at(i / steps)
    const [angle, long] = [random() * 2 * Math.PI, 14 + random() * 14]
    pen.strokeStyle = mix('#0a4a2c', '#4fc46a', random() ** 1.6)
    pen.lineWidth = 2.6
    pen.beginPath()
    pen.moveTo(x, y)
    pen.lineTo(x + Math.cos(angle) * long, y + Math.sin(angle) * long)
    pen.stroke()
  }
  const balls = Math.round(steps / 30)
  for (let i = 1; i < balls; i++) {
    const [x, y] = at(i / balls)
    const colour = ['#ff3f6c', '#ffc23d', '#ff9cc4', '#5fd0ff'][i % 4]!
    glow(pen, [x, y], 34, colour, 0.5)
    oval(pen, around(pen, [x - 4, y], 17, ['#ffffff', [0.3, colour], mix(colour, '#2a0010', 0.6)]), [x, y + 6], 11)
  }
}

/** A tall window on a winter's night. */
function winter(pen: Pen, x: number, y: number, width: number, height: number, seed: number): void {
  // The clip and the three strokes of the frame share this outline, so it begins a fresh path each
  // time. The arc from π to 0 runs over the top, and its radius of half the width makes the round
  // head meet the straight sides.
  const trace = () => {
    pen.beginPath()
    pen.moveTo(x, y + height)
    pen.lineTo(x, y + width / 2)
    pen.arc(x + width / 2, y + width / 2, width / 2, Math.PI, 0)
    pen.lineTo(x + width, y + height)
    pen.closePath()
  }
  pen.save()
  trace()
  // Clipping comes before the origin moves, because the outline is in stage coordinates while the
  // view behind the glass is drawn from 0, 0. The `restore` below ends both, and bars and frame
  // count from x and y again.
  pen.clip()
  pen.translate(x, y)
  sky(pen, width, height, ['#101a52', '#3a4fa8', '#a9b8f0'])
  stars(pen, width, height * 0.6, 60, seed)
  glow(pen, [width * 0.66, height * 0.24], 60, '#fff6d0', 0.9)
  oval(pen, '#fffbe6', [width * 0.66, height * 0.24], 15)
  ground(pen, width, height, (at) => height * 0.76 + Math.sin(at / 30 + seed) * 9, ['#ffffff', '#a9c2f5'])
  pen.restore()
  apart(pen, { strokeStyle: '#ffe9c2', lineWidth: 6 }, () => {
    pen.beginPath()
    pen.moveTo(x + width / 2, y)
    pen.lineTo(x + width / 2, y + height)
    pen.moveTo(x, y + height * 0.5)
    pen.lineTo(x + width, y + height * 0.5)
    pen.stroke()
  })
  // The widest stroke goes first, so each narrower one leaves a rim of the last in view: 2.5 units
  // of dark on either side of the gold. Coming after the bars, the frame also covers their ends.
  for (const [thick, colour] of [
    [17, '#4a0a24'],
    [12, '#f3b73a'],
    [4, '#fff3c2'],
  ] as const)
    apart(pen, { strokeStyle: colour, lineWidth: thick }, () => {
      trace()
      pen.stroke()
    })
}

/** Christmas Eve, in the room where the toys wait for midnight. */
export async function parlour(): Promise<Picture> {
  const picture = scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#7a123f', '#b32458', '#8a1748'])
    for (let x = 0; x < WIDTH; x += 44) {
      pen.fillStyle = 'rgba(255,190,200,.09)'
      pen.fillRect(x, -ABOVE, 22, HEIGHT + ABOVE)
    }
    glow(pen, [640, 300], 760, '#ff9a5a', 0.42)
    winter(pen, 26, 116, 132, 260, 3)
    winter(pen, 1122, 116, 132, 260, 8)
    // What the garland hangs from on high screens
    pen.fillStyle = '#4a0a2a'
    pen.fillRect(0, -ABOVE, WIDTH, ABOVE - 30)
    pen.fillStyle = down(pen, -32, -6, ['#ffe3c0', [0.5, '#c98a5a'], [0.6, '#ffe3c0'], '#a8643c'])
    pen.fillRect(0, -32, WIDTH, 26)
    // Wainscot and floor
    pen.fillStyle = down(pen, 520, 600, ['#ffe3c0', '#c98a5a'])
    pen.fillRect(0, 524, WIDTH, 12)
    pen.fillStyle = down(pen, 536, HEIGHT, ['#9a4a2c', '#5a1f1a'])
    pen.fillRect(0, 536, WIDTH, HEIGHT)
    // Board joints fan out from x 640 to give depth: the one for x 840 starts at 800 by the wall
    // and ends at 1032 far below. The extra 600 on each side keeps the narrowed row at the wall as
    // wide as the room.
    for (let x = -600; x < WIDTH + 600; x += 90) {
      pen.strokeStyle = 'rgba(50,10,10,.35)'
      pen.lineWidth = 3
      pen.beginPath()
      pen.moveTo(640 + (x - 640) * 0.8, 536)
      pen.lineTo(640 + (x - 640) * 1.96, HEIGHT + ABOVE)
      pen.stroke()
    }
    glow(pen, [90, 560], 200, '#ffcf7a', 0.6)
    glow(pen, [1190, 560], 200, '#ffcf7a', 0.6)
  })
  const pen = picture.getContext('2d')
  await props(pen, [
    ['🎁', 34, 596, 76, -6],
    ['🎁', 1250, 594, 80, 7],
  ])
  garland(pen, [-20, 8], [330, 22], 46, 4)
  garland(pen, [950, 22], [1300, 8], 46, 9)
  garland(pen, [310, 18], [970, 18], 14, 6)
  vignette(pen, WIDTH, HEIGHT, '#2a0018', 0.5)
  return picture
}

/** Clouds of candyfloss, and hills with icing on them. */
export async function candyland(): Promise<Picture> {
  // Five overlapping puffs, placed and sized in parts of `size`: at size 62 the largest sits 16
  // right of the middle and 14 above it, with a radius of 41. The lightest spot of each is moved
  // up, as if lit from above.
  const floss = (pen: Pen, [x, y]: Point, size: number, colour: string) => {
    for (const [dx, dy, radius] of [
      [-0.9, 0.12, 0.42],
      [-0.38, -0.14, 0.56],
      [0.26, -0.22, 0.66],
      [0.86, 0.08, 0.46],
      [0, 0.2, 0.5],
    ] as const) {
      const at: Point = [x + dx * size, y + dy * size]
      pen.fillStyle = around(pen, [at[0], at[1] - radius * size * 0.3], radius * size * 1.3, [
        '#ffffff',
        [0.55, mix(colour, '#ffffff', 0.45)],
        colour,
      ])
      pen.beginPath()
      pen.arc(...at, radius * size, 0, 7)
      pen.fill()
    }
  }
  const picture = scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#7a4fd6', [0.3, '#e07ad8'], [0.58, '#ffb8d6'], '#fff0d0'])
    rays(pen, [640, 330], 1100, '#fff3d0', { count: 26, strength: 0.34 })
    stars(pen, WIDTH, 220, 120, 5)
    floss(pen, [78, 166], 62, '#ff9cd0')
    floss(pen, [1204, 118], 66, '#a8d8ff')
    floss(pen, [280, 40], 44, '#ffc0e0')
    floss(pen, [1010, 34], 44, '#ffc0e0')
    ground(pen, WIDTH, HEIGHT, ridge(430, 70, 4), ['#ffd9ec', '#f58fc0'], '#ffffff')
    ground(pen, WIDTH, HEIGHT, ridge(520, 60, 11), ['#c8ffe4', '#4fc795'], '#ffffff')
    ground(pen, WIDTH, HEIGHT, ridge(590, 30, 7), ['#a8602c', '#5a2410'])
    // These arguments must match those of the brown hill above, so that the icing follows the
    // crest that was painted.
    const line = ridge(590, 30, 7)
    // Pieces 108 wide every 100 overlap by 8, and each takes its height from near its middle. The
    // last starts at 1180 and ends at 1288, past the right edge.
    for (let x = -20; x < WIDTH; x += 100) icing(pen, [x, line(x + 50) - 14], 108, 52, 4)
  })
  const pen = picture.getContext('2d')
  await props(pen, [
    ['🏰', 92, 330, 168],
    ['🍭', 34, 466, 110, -8],
    ['🧁', 136, 512, 92, 4],
    ['🍬', 60, 566, 70, -12],
    ['🍦', 1196, 370, 130, 6],
    ['🍭', 1252, 470, 116, 40],
    ['🎂', 1170, 506, 104],
    ['🍩', 1240, 572, 74, 10],
  ])
  vignette(pen, WIDTH, HEIGHT, '#5a1060', 0.34)
  return picture
}

/** What the symbols run on: silk with a pattern of small stars. */
function silk(look: Theme): Picture {
  const [width, height] = windowSize(FIVE_BY_THREE)
  const plain = reelGround(look)
  return paint(width, height, (pen) => {
    pen.drawImage(plain, 0, 0)
    for (let row = 0; row * 38 < height + 38; row++)
      for (let x = row % 2 ? 22 : 0; x < width + 22; x += 44)
        apart(pen, { fillStyle: fade(look.bright, 0.1) }, () => {
          pen.translate(x, row * 38)
          pen.rotate(Math.PI / 4)
          pen.fillRect(-4, -4, 8, 8)
        })
  })
}
export const parlourReels = () => silk(theme)
export const candyReels = () => silk(sweets)

/** Gilded wood striped like a sugar cane, with a peppermint on each corner. */
export function frame(): Picture {
  const sweet = mint(64)
  return reelFrame(theme, { inlay: '#ff6f9f' }, (pen, w, h) => {
    cane(pen, () => pen.roundRect(-12, -12, w + 24, h + 24, 24), { width: 13 })
    for (const [x, y] of [
      [-13, h + 13],
      [w + 13, h + 13],
      [-13, -13],
      [w + 13, -13],
    ] as const)
      apart(pen, { shadowColor: 'rgba(50,0,30,.7)', shadowBlur: 8, shadowOffsetY: 3 }, () =>
        pen.drawImage(sweet, x - 27, y - 27, 54, 54),
      )
  })
}

/** How wins count. Hangs at the left of the reels. */
export const ways = (): Picture =>
  paint(74, 124, (pen) => {
    // One outline serves the fill and the cane. `cane` begins the path itself and runs this once
    // for each of its strokes, so it may only add the shape.
    const path = () => pen.roundRect(8, 8, 58, 108, 16)
    fill(pen, down(pen, 8, 116, [MINT, '#064a34']), path)
    cane(pen, path, { width: 6, stripe: MINT })
    write(pen, '243', 37, 63, { size: 36, face: 'titan', material: reels.letters, weight: 0.7, fit: 50 })
    write(pen, 'WAYS', 37, 93, { size: 21, face: 'titan', material: reels.letters, weight: 0.6, fit: 46 })
  })

export const snowflake = () =>
  paint(32, 32, (pen) => {
    pen.fillStyle = around(pen, [16, 16], 14, ['#ffffff', [0.4, 'rgba(255,255,255,.8)'], 'rgba(255,255,255,0)'])
    pen.fillRect(0, 0, 32, 32)
  })
export const sugar = () => paint(48, 48, (pen) => sparkle(pen, [24, 24], 22, '#ffd0e8'))

/** Seconds after which both dancers begin again. */
const DANCE = 12
/**
 * `pace` must go into DANCE an even number of times. With 0.75 there are 16 steps and 17 keys, the
 * last at 12 seconds on an even step, hence in the same place as the first and without a jump on
 * repeat.
 */
const keys = (pace: number, at: (step: number) => readonly [x: number, y: number]): Key2[] =>
  Array.from({ length: DANCE / pace + 1 }, (_, step) => [step * pace, ...at(step), 'inOut'])

/** The dancers beside the reels: she turns on the tips of her toes, he bows to her. */
export async function dancers(): Promise<SkeletonDrawing> {
  const [she, he] = await Promise.all([dancer('ballerina'), dancer('prince')])
  const drawing = layers({ she: she(0.5, 0), he: he(0.3, 0) })
  // The first bone is passed over, and the next two are taken as hers and his in the order given
  // to `layers`, so swapping the layers would swap their places. The assignments change these
  // bones in place, inside the `drawing` that is spread into the result.
  const [, ballerina, prince] = drawing.bones
  Object.assign(ballerina!, { x: -552, y: -112, scaleX: 0.66, scaleY: 0.66 })
  Object.assign(prince!, { x: 514, y: -118, scaleX: 0.62, scaleY: 0.62 })
  // The names here must match those given to `layers`. Her turn is a flat trick: going from width
  // 1 to -1 mirrors her through a moment of no width. Four flips between seconds 3 and 4 make two
  // full turns, and 9 to 9.6 makes one. Each track ends as it began, so the loop closes.
  const bones: ClipData['bones'] = {
    she: {
      move: keys(0.75, (step) => [0, step % 2 ? 8 : 0]),
      scale: [
        [0, 1, 1],
        [3, 1, 1, 'inOut'],
        [3.25, -1, 1, 'inOut'],
        [3.5, 1, 1, 'inOut'],
        [3.75, -1, 1, 'inOut'],
        [4, 1, 1],
        [9, 1, 1, 'inOut'],
        [9.3, -1, 1, 'inOut'],
        [9.6, 1, 1],
        [DANCE, 1, 1],
      ],
    },
    he: {
      move: keys(1.5, (step) => [0, step % 2 ? 4 : 0]),
      turn: [
        [0, 0, 'inOut'],
        [4, -3, 'inOut'],
        [5, 5, 'inOut'],
        [6.5, -3, 'inOut'],
        [DANCE, 0],
      ],
    },
  }
  return { ...drawing, animations: { dance: { length: DANCE, bones } }, quality: 84 }
}
