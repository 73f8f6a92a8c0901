/*
 * Paints the mountain scenes and the reel parts that go with them. An Hour carries the colours of
 * noon or evening through land, peak, hut and alp; land paints the scenery from back to front and
 * then calls more for what stands before it. The seeds are fixed, so both hours show the same
 * mountains. The reel parts share one WINDOW, from which house measures its opening and oneReel
 * its column.
 */
import { fireflies, firs, ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window, windowSize } from '../recipes/frame'
import { blossom, cowbell } from './bell'
import { theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
const WINDOW: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }
const [WIDE, HIGH] = windowSize(WINDOW)
/**
 * How far the frame's picture reaches beyond the window. house draws it at minus this, so it must
 * not exceed ASIDE or ABOVE, or the frame is cut.
 */
const MARGIN = 60

/** What the hour makes of everything. */
interface Hour {
  /**
   * Chooses what is drawn, not only its colours: stars for clouds, a moon for rays, lit windows,
   * fires and fireflies.
   */
  evening: boolean
  sky: readonly string[]
  haze: string
  /**
   * The light one goes to the left flank of a peak, the dark one to the right, as with snow.
   */
  rock: readonly [light: string, dark: string]
  snow: readonly [light: string, dark: string]
  grass: readonly [string, string]
  /** The one farther off. */
  meadow: readonly [string, string]
}
const NOON: Hour = {
  evening: false,
  sky: ['#1f86e0', '#6fc4f8', '#d8f2ff', '#eaf8ff'],
  haze: '#e2f4ff',
  rock: ['#9fb0c8', '#5c6f94'],
  snow: ['#ffffff', '#b8d2f0'],
  grass: ['#8fe05a', '#1f8a3c'],
  meadow: ['#b4ec8c', '#5cc050'],
}
const EVENING: Hour = {
  evening: true,
  sky: ['#160a4a', '#4a2390', '#c0458a', '#ff9a6a'],
  haze: '#e06a9a',
  rock: ['#a04a7a', '#3a2060'],
  snow: ['#ffc0a0', '#7a3f98'],
  grass: ['#3f8a62', '#0f2a44'],
  meadow: ['#8a5a94', '#3a4a78'],
}

/** A mountain with its sunny and its dark side, and snow on its top. */
function peak(pen: Pen, [x, top]: Point, wide: number, foot: number, { rock, snow, haze }: Hour, seed: number): void {
  // One run of numbers shapes edges, spine and ribs in turn, so an extra call changes what follows
  // it.
  const random = chance(seed)
  const high = foot - top
  const edge = (side: number): Point[] =>
    Array.from({ length: 9 }, (_, i) => {
      const at = i / 8
      // The first and last points get no jitter, so both edges start at the summit and end exactly
      // wide from it: for x 330 and wide 230, at 100 and 560.
      return [x + side * wide * at ** 0.92 + (i && i < 8 ? (random() - 0.5) * wide * 0.09 : 0), top + high * at]
    })
  const [left, right] = [edge(-1), edge(1)]
  // The line between light and dark drifts to the right and ends 0.18 to 0.38 of wide beyond the
  // summit, which leaves the sunny side the broader.
  const spine = Array.from(
    { length: 9 },
    (_, i): Point => [x + (i ? (random() - 0.3) * wide * 0.2 : 0) + wide * 0.05 * i * 0.6, top + (high * i) / 8],
  )
  const side = (outer: readonly Point[], colour: string) =>
    fill(pen, down(pen, top, foot, [colour, [0.55, colour], mix(colour, haze, 0.75)]), () => {
      for (const [x, y] of outer) pen.lineTo(x, y)
      // Going back up the spine closes the shape. The copy is needed because reverse works in
      // place and the other flank reads spine again.
      for (const at of [...spine].reverse()) pen.lineTo(...at)
    })
  side(left, rock[0])
  side(right, rock[1])
  // Ribs of rock run down from the snow.
  for (let i = 0; i < 16; i++) {
    const at = 0.38 + random() * 0.4
    // At most 0.731 of at times wide, which is less than the flank's width at that depth, so a rib
    // starts on the rock and not beside it.
    const aside = (random() * 1.7 - 0.85) * at * wide * 0.86
    const [from, long] = [top + high * at, high * (0.12 + random() * 0.16)]
    fill(
      pen,
      down(pen, from, from + long, [
        mix(rock[aside < 0 ? 1 : 0], rock[aside < 0 ? 0 : 1], 0.45),
        mix(rock[aside < 0 ? 0 : 1], haze, 0.5),
      ]),
      () => {
        pen.moveTo(x + aside, from)
        pen.lineTo(x + aside * 1.25 + 12, from + long)
        pen.lineTo(x + aside * 1.25 - 9, from + long * 0.92)
      },
    )
  }
  const cap = (outer: readonly Point[], colour: string, deep: number) =>
    fill(pen, colour, () => {
      for (const at of outer.slice(0, 4)) pen.lineTo(...at)
      const [from, to] = [outer[3]!, spine[4]!]
      // Five teeth at sixths of the way from the edge to the spine: the odd ones hang down by
      // deep, the even ones rise by 0.7 of it. With high 410 the left cap hangs 41 and rises 28.7.
      for (let i = 1; i < 6; i++)
        pen.lineTo(
          from[0] + ((to[0] - from[0]) * i) / 6,
          from[1] + ((to[1] - from[1]) * i) / 6 + (i % 2 ? deep : -deep * 0.7),
        )
      for (const at of spine.slice(0, 5).reverse()) pen.lineTo(...at)
    })
  cap(left, snow[0], high * 0.1)
  cap(right, snow[1], high * 0.12)
}

/** A hut with stones on its roof; (x, y) is the middle of its foot. */
function hut(pen: Pen, x: number, y: number, size: number, { evening }: Hour): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    // Below, the hut is drawn in hundredths of its size, with its foot at 0 and upwards negative;
    // size 118 scales by 1.18.
    pen.scale(size / 100, size / 100)
    const wood = evening ? ['#7a4030', '#3a1a20'] : ['#c8803f', '#7a3f1a']
    fill(pen, evening ? '#9a8a9a' : '#f4ecd8', () => pen.rect(-44, -26, 88, 26))
    fill(pen, down(pen, -72, -26, wood), () => {
      for (const at of [
        [-46, -26],
        [-46, -48],
        [0, -76],
        [46, -48],
        [46, -26],
      ] as const)
        pen.lineTo(at[0], at[1])
    })
    fill(pen, down(pen, -90, -44, evening ? ['#5a3a5a', '#241430'] : ['#8a6a5a', '#4a3028']), () => {
      for (const at of [
        [-62, -38],
        [0, -84],
        [62, -38],
        [56, -32],
        [0, -72],
        [-56, -32],
      ] as const)
        pen.lineTo(at[0], at[1])
    })
    for (const side of [-24, 24]) {
      if (evening) glow(pen, [side, -38], 30, '#ffc05a', 0.9)
      fill(pen, evening ? '#ffe08a' : '#5a90b8', () => pen.rect(side - 8, -46, 16, 15))
      fill(pen, '#d8202f', () => pen.rect(side - 12, -30, 24, 5))
    }
    fill(pen, '#3a1a10', () => pen.rect(-7, -20, 14, 20))
  })
}

/** Mountains, meadows and firs, and what else is drawn there. */
function land(hour: Hour, more: (pen: Pen) => void): (pen: Pen) => void {
  return (pen) => {
    sky(pen, WIDTH, HEIGHT * 0.75, hour.sky)
    if (hour.evening) stars(pen, WIDTH, 300, 120, 7)
    else
      for (const [x, y, size] of [
        [70, 96, 60],
        [160, 70, 40],
        [1190, 120, 56],
      ] as const)
        for (let i = 0; i < 5; i++)
          oval(
            pen,
            around(pen, [x + i * size * 0.5 - size, y - (i % 2) * 12], size * 0.7, [
              'rgba(255,255,255,.95)',
              'rgba(255,255,255,0)',
            ]),
            [x + i * size * 0.5 - size, y - (i % 2) * 12],
            size * 0.7,
          )
    // Farthest first: the middle peak overlaps the two high ones, on the left from 400 to 560, and
    // the small outer ones come last.
    peak(pen, [330, 60], 230, 470, hour, 4)
    peak(pen, [960, 40], 260, 470, hour, 9)
    peak(pen, [640, 90], 240, 470, hour, 6)
    peak(pen, [146, 150], 150, 480, hour, 12)
    peak(pen, [1146, 170], 140, 480, hour, 15)
    mist(pen, WIDTH, 440, 150, hour.haze, 0.75)
    const [light, dark] = hour.grass
    // A function of x that gives the line of the ground. ground and firs get the same one, so that
    // the trees stand on it.
    const far = ridge(452, 46, 5)
    ground(pen, WIDTH, HEIGHT, far, hour.meadow, light)
    firs(pen, WIDTH, far, { count: 34, size: 54, colour: mix(dark, '#06202a', 0.4), light, seed: 8 })
    const near = ridge(548, 40, 21)
    ground(pen, WIDTH, HEIGHT, near, [light, dark], '#f4ffb0')
    const random = chance(17)
    for (let i = 0; i < 90; i++) {
      const x = random() * WIDTH
      // From 14 to 144 below the near line, so no flower floats above the meadow.
      const y = near(x) + 14 + random() * 130
      const colour = ['#ffffff', '#ffd84a', '#ff7aa8', '#b48aff'][i % 4]!
      oval(pen, hour.evening ? mix(colour, '#3a2a6a', 0.45) : colour, [x, y], 2 + random() * 2.6)
    }
    more(pen)
  }
}

/** How far the house reaches beyond the reels: on both sides, and above them. */
const [ASIDE, ABOVE] = [100, 96]
/** Carved beams around the reels, with snow on the roof, bells at its ends and flowers at the corners. */
export const house = (): Picture => {
  const frame = reelFrame(
    { ...theme, deep: '#1c0c10' },
    { window: WINDOW, margin: MARGIN, thick: 26, inlay: '#a85a28' },
    (on, w, h) => {
      // 13 is half of thick, so the flowers sit on the middle of the beams.
      for (const x of [-13, w + 13]) for (const y of [-13, h + 13]) blossom(on, x, y, 30)
    },
  )
  const bell = cowbell(120)
  return paint(WIDE + 2 * ASIDE, ABOVE + HIGH + MARGIN, (pen) => {
    // From here on (0, 0) is the upper left corner of the reel window.
    pen.translate(ASIDE, ABOVE)
    // The arc is 50 higher in the middle than at its ends, so the snow at -30 peaks at -80, within
    // ABOVE, and its ends at -92 stay within ASIDE.
    const roof = (y: number, thick: number, colours: readonly string[]) =>
      fill(pen, down(pen, y - 84, y + thick - 44, colours), () => {
        pen.moveTo(-92, y)
        pen.quadraticCurveTo(WIDE / 2, y - 100, WIDE + 92, y)
        pen.lineTo(WIDE + 92, y + thick)
        pen.quadraticCurveTo(WIDE / 2, y - 100 + thick, -92, y + thick)
      })
    apart(pen, { shadowColor: 'rgba(0,0,10,.6)', shadowBlur: 16, shadowOffsetY: 6 }, () =>
      roof(-24, 40, ['#d8904a', '#7a3a14']),
    )
    roof(-30, 11, ['#ffffff', '#cfe6ff'])
    // Opens the window again after the roof's shadow fell into it. The frame must follow, since
    // its corner blossoms reach into the opening and would be cut.
    pen.clearRect(0, 0, WIDE, HIGH)
    pen.drawImage(frame, -MARGIN, -MARGIN)
    for (const x of [-74, WIDE + 20]) pen.drawImage(bell, x, -12, 54, 54)
  })
}

async function alp(
  hour: Hour,
  guests: readonly (readonly [who: string, x: number, y: number, size: number])[],
): Promise<Picture> {
  // Promise.all keeps the order, so drawn[i] belongs to guests[i].
  const drawn = await Promise.all(guests.map(([who]) => figure(who, 200)))
  return scenery(
    land(hour, (pen) => {
      if (hour.evening) {
        glow(pen, [1216, 130], 130, '#ffe9c0', 0.9)
        oval(pen, around(pen, [1208, 122], 50, ['#fffdf0', '#ffe0a0']), [1216, 130], 34)
      } else rays(pen, [60, 60], 420, '#fff6c0', { count: 16, strength: 0.2 })
      hut(pen, 84, 486, 118, hour)
      hut(pen, 1206, 470, 96, hour)
      guests.forEach(([, x, y, size], i) => {
        oval(
          pen,
          around(pen, [x, y], size * 0.46, ['rgba(0,20,10,.5)', 'rgba(0,20,10,0)']),
          [x, y],
          size * 0.46,
          size * 0.1,
        )
        // y is where the feet stand, 0.94 down the picture: the cow of 118 at 606 spans about 495
        // to 613.
        pen.drawImage(drawn[i]!, x - size / 2, y - size * 0.94, size, size)
      })
      if (hour.evening) {
        for (const [x, y] of [
          [150, 566],
          [1120, 560],
        ] as const) {
          glow(pen, [x, y - 14], 90, '#ff9a3a', 0.9)
          // Three flames on one foot, from large to small, so the paler ones show inside.
          for (const [wide, high, colour] of [
            [16, 46, '#ff6a1f'],
            [10, 32, '#ffb83a'],
            [5, 18, '#fff0a0'],
          ] as const)
            fill(pen, colour, () => {
              pen.moveTo(x - wide, y)
              pen.quadraticCurveTo(x - wide * 0.9, y - high * 0.5, x, y - high)
              pen.quadraticCurveTo(x + wide * 0.9, y - high * 0.5, x + wide, y)
            })
        }
        fireflies(pen, [0, 380], WIDTH, 230, 34, '#ffe08a', 5)
      }
      // Last, so that huts and guests darken towards the rim as well.
      vignette(pen, WIDTH, HEIGHT, '#08041c', hour.evening ? 0.35 : 0.12)
    }),
  )
}

/** Wide screens show those who stand nearer to the house, too. */
export const noon = (): Promise<Picture> =>
  alp(NOON, [
    ['🐄', 74, 606, 118],
    ['🐐', 1236, 608, 78],
    ['🐑', 1140, 616, 74],
    ['🐓', 196, 612, 62],
  ])
export const evening = (): Promise<Picture> =>
  alp(EVENING, [
    ['🐄', 66, 610, 104],
    ['🐓', 1222, 600, 70],
  ])

/** What the symbols run on: by day, and in the evening; a single reel alone too. */
export const reels = (): Picture => reelGround({ ...theme, deep: '#0a1a3c' }, WINDOW, '#2f7fc0')
export const eveningReels = (): Picture => reelGround({ ...theme, deep: '#160828' }, WINDOW, '#6a3aa0')
export const oneReel = (): Picture => {
  const all = eveningReels()
  // Shifted left by 172 plus 4, the second column fills the picture and the rest falls outside.
  return paint(WINDOW.cell[0], HIGH, (pen) => pen.drawImage(all, -(WINDOW.cell[0] + WINDOW.gap), 0))
}

/** The porch of the hut, with the beam from which bells hang. */
export const porch = (): Picture =>
  paint(
    WIDTH,
    HEIGHT,
    land(EVENING, (pen) => {
      // Before the beam, which therefore keeps its full colour.
      vignette(pen, WIDTH, HEIGHT, '#08041c', 0.5)
      apart(pen, { shadowColor: 'rgba(0,0,10,.7)', shadowBlur: 18, shadowOffsetY: 6 }, () =>
        fill(pen, down(pen, 0, 42, ['#8a4420', [0.2, '#c8743a'], [0.5, '#8a4420'], '#3a1810']), () =>
          pen.rect(0, -10, WIDTH, 52),
        ),
      )
      for (let x = 20; x < WIDTH; x += 80) blossom(pen, x, 20, 13)
    }),
  )
