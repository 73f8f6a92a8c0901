/*
 * Paints the game's large scenes: the lagoon, the sea floor and the splash between them, along
 * with helpers for bubbles and placed objects that other pictures share. A scene is painted from
 * back to front in a synchronous callback; objects that may need loading are put on the finished
 * canvas afterwards. Random details come from generators with fixed seeds, so the order of the
 * random calls is part of the picture: an extra call changes what follows it.
 */
import { fireflies, ground, rays, ridge, sky, vignette } from '../recipes/backdrop'
import {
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
import { chest, coin } from './chest'

/**
 * The scenes' coordinates are written for this size, so changing it alone would leave objects in
 * the wrong places.
 */
export const WIDTH = 1280
export const HEIGHT = 720

type Thing = readonly [what: string | Picture, x: number, y: number, size: number, turn?: number]

/**
 * Places emoji or ready pictures by their middle, with `size` as the width and `turn` in degrees.
 * Later things cover earlier ones.
 */
export async function put(pen: Pen, things: readonly Thing[]): Promise<void> {
  // Promise.all keeps the order of the list, which lets the loop below find each picture by its
  // index. Nothing is drawn until the slowest has loaded.
  const drawn = await Promise.all(things.map(([what]) => (typeof what === 'string' ? figure(what, 256) : what)))
  things.forEach(([, x, y, size, turn = 0], i) => {
    apart(pen, { shadowColor: 'rgba(0,20,50,.5)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.translate(x, y)
      pen.rotate((turn * Math.PI) / 180)
      const { width, height } = drawn[i]!
      // The height follows the picture's own proportions: a chest of 168 by 150 at size 92 becomes
      // about 82 high.
      pen.drawImage(drawn[i]!, -size / 2, (-size * height) / width / 2, size, (size * height) / width)
    })
  })
}

/**
 * Six overlapping discs whose offsets and radii are shares of `size`. At 58 the largest has a
 * radius of about 36.
 */
function cloud(pen: Pen, [x, y]: Point, size: number): void {
  for (const [dx, dy, radius] of [
    [-1, 0.16, 0.34],
    [-0.5, -0.06, 0.5],
    [0.1, -0.2, 0.62],
    [0.7, 0, 0.46],
    [1.1, 0.2, 0.3],
    [0.1, 0.22, 0.44],
  ] as const) {
    const at: Point = [x + dx * size, y + dy * size]
    pen.fillStyle = around(pen, [at[0], at[1] - radius * size * 0.4], radius * size * 1.4, [
      '#ffffff',
      [0.6, '#fff6e8'],
      '#ffd9b8',
    ])
    pen.beginPath()
    pen.arc(...at, radius * size, 0, 7)
    pen.fill()
  }
}

/** A ship under full sail that heads to the right; `at` is the middle of its water line. */
function galleon(pen: Pen, [x, y]: Point, size: number): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    // The ship is drawn in units where 200 stands for `size`, with y = 0 at the water. A size of
    // 150 scales it by 0.75.
    pen.scale(size / 200, size / 200)
    pen.strokeStyle = '#4a230c'
    pen.lineWidth = 6
    for (const [mast, top] of [
      [-52, -150],
      [2, -182],
      [52, -140],
    ] as const) {
      pen.beginPath()
      pen.moveTo(mast, -30)
      pen.lineTo(mast, top)
      pen.stroke()
    }
    const sail = (mast: number, top: number, wide: number, high: number) => {
      pen.fillStyle = down(pen, top, top + high, ['#fffdf2', '#ffe9c4', '#e8b987'])
      pen.beginPath()
      pen.moveTo(mast - wide / 2, top)
      pen.lineTo(mast + wide / 2, top)
      // This edge bulges forward while the opposite one curves inward, so the sail looks filled by
      // wind from the left.
      pen.quadraticCurveTo(mast + wide * 0.82, top + high * 0.55, mast + wide * 0.56, top + high)
      pen.quadraticCurveTo(mast, top + high * 0.8, mast - wide * 0.5, top + high)
      pen.quadraticCurveTo(mast - wide * 0.24, top + high * 0.5, mast - wide / 2, top)
      pen.fill()
      pen.strokeStyle = 'rgba(120,60,20,.5)'
      pen.lineWidth = 2
      pen.stroke()
    }
    sail(-54, -138, 40, 42)
    sail(-54, -92, 50, 50)
    sail(0, -166, 46, 50)
    sail(0, -112, 58, 68)
    sail(50, -128, 36, 40)
    sail(50, -84, 46, 44)
    fill(pen, '#1d1438', () => {
      pen.moveTo(2, -200)
      pen.quadraticCurveTo(-20, -212, -40, -200)
      pen.quadraticCurveTo(-24, -192, -40, -182)
      pen.quadraticCurveTo(-18, -190, 2, -182)
    })
    // The hull follows masts and sails because it has to cover the feet of the masts, which start
    // at y = -30, below the deck.
    fill(pen, down(pen, -56, 6, ['#c9713a', '#8a3f18', '#4a1c08']), () => {
      pen.moveTo(-104, -62)
      pen.lineTo(-66, -56)
      pen.lineTo(-60, -34)
      pen.lineTo(60, -34)
      pen.lineTo(100, -48)
      pen.quadraticCurveTo(92, -4, 66, 6)
      pen.lineTo(-78, 6)
      pen.quadraticCurveTo(-98, -20, -104, -62)
    })
    pen.strokeStyle = '#ffcf5a'
    pen.lineWidth = 4
    pen.beginPath()
    pen.moveTo(-96, -30)
    pen.lineTo(-56, -22)
    pen.lineTo(90, -26)
    pen.stroke()
    pen.strokeStyle = '#4a230c'
    pen.lineWidth = 5
    pen.beginPath()
    pen.moveTo(92, -44)
    pen.lineTo(134, -66)
    pen.stroke()
    pen.fillStyle = '#ffe9a0'
    for (const port of [-44, -18, 8, 34, 60]) pen.fillRect(port, -16, 9, 8)
  })
}

/** Rows of light on the water, finer towards the horizon. */
function glitter(pen: Pen, top: number, bottom: number, seed: number): void {
  const random = chance(seed)
  for (let i = 0; i < 420; i++) {
    // The power crowds strokes near the horizon: a random 0.5 gives 0.33. `near` then also sets
    // length and width, so strokes grow from 1 wide at the top to 3.4 at the bottom.
    const near = random() ** 1.6
    const y = top + 4 + near * (bottom - top)
    const long = 8 + near * 70 * random()
    pen.strokeStyle = random() > 0.5 ? 'rgba(255,255,255,.5)' : 'rgba(0,70,130,.28)'
    pen.lineWidth = 1 + near * 2.4
    const x = random() * WIDTH
    pen.beginPath()
    pen.moveTo(x, y)
    pen.quadraticCurveTo(x + long / 2, y - 3 - near * 5, x + long, y)
    pen.stroke()
  }
}

/** Morning in the lagoon where the ship lies at anchor. */
export async function lagoon(): Promise<Picture> {
  const horizon = 336
  // Made beforehand with its lid open, to be placed on the beach later.
  const treasure = chest()
  const picture = scenery((pen) => {
    sky(pen, WIDTH, horizon, ['#1f8fe0', [0.4, '#5fd0f5'], [0.8, '#ffe9b8'], '#ffd08a'])
    rays(pen, [250, 60], 1200, '#fff3c0', { count: 26, strength: 0.32 })
    glow(pen, [250, 60], 260, '#fff0b0', 0.9)
    cloud(pen, [990, 66], 58)
    cloud(pen, [1236, 150], 66)
    cloud(pen, [116, 210], 40)
    ground(pen, WIDTH, horizon, ridge(318, 34, 6), ['#7fc7a8', '#3f9a8a'], '#e8ffd8')
    pen.fillStyle = down(pen, horizon, HEIGHT, ['#bff7f0', [0.08, '#4fe0e0'], [0.4, '#12b0cf'], '#0a6aa8'])
    // The rectangle runs past the lower edge of the canvas, which cuts it off.
    pen.fillRect(0, horizon, WIDTH, HEIGHT)
    // Reaches 60 below the picture, so the largest strokes partly fall outside it.
    glitter(pen, horizon, HEIGHT + 60, 5)
    galleon(pen, [1180, 352], 150)
    // A beach in the corner
    const sand = (x: number) => 530 + (x / 210) ** 3 * 150 + Math.sin(x / 30) * 5
    apart(pen, { globalAlpha: 0.9 }, () => {
      // Foam: the same outline 12 higher, painted first so that a pale strip stays visible along
      // the sand.
      ground(pen, 330, HEIGHT, (x) => sand(x) - 12, ['#ffffff', '#dffcff'])
    })
    ground(pen, 320, HEIGHT, sand, ['#fff0c0', '#f5cf86', '#d89a4a'], '#ffffff')
  })
  const pen = picture.getContext('2d')
  await put(pen, [
    ['🌴', 36, 440, 230, -8],
    [treasure, 118, 566, 92, 5],
    ['🐚', 34, 592, 44, -14],
  ])
  sparkle(pen, [98, 548], 12, '#fff3b0')
  // Comes last so that the palm, chest and shell are darkened towards the edges along with the
  // scenery.
  vignette(pen, WIDTH, HEIGHT, '#032a4a', 0.2)
  return picture
}

/** Blades that sway in the stream. */
function weeds(pen: Pen, from: number, to: number, foot: number, high: number, seed: number): void {
  const random = chance(seed)
  for (let x = from; x < to; x += 13) {
    // Uneven roots keep the row from looking planted in a line.
    const root = foot + 40 * random()
    // Between 0.4 and 1.1 times `high`: 76 to 209 for a value of 190.
    const tall = high * (0.4 + random() * 0.7)
    const bend = (random() - 0.5) * 40
    pen.strokeStyle = mix('#0f6a6a', '#46d88a', random())
    pen.lineWidth = 5 + random() * 5
    pen.beginPath()
    pen.moveTo(x, root)
    // The two control points lean to opposite sides, which gives each blade an S shape.
    pen.bezierCurveTo(x - bend, root - tall * 0.4, x + bend * 1.6, root - tall * 0.7, x + bend * 0.4, root - tall)
    pen.stroke()
  }
}

export function bubble(pen: Pen, [x, y]: Point, radius: number): void {
  // Nearly clear inside, brightest at 0.94 of the radius and transparent at the rim, so the bubble
  // has a soft edge.
  pen.fillStyle = around(pen, [x, y], radius, [
    'rgba(200,250,255,.05)',
    [0.7, 'rgba(150,230,255,.16)'],
    [0.94, 'rgba(220,252,255,.75)'],
    'rgba(220,252,255,0)',
  ])
  pen.beginPath()
  pen.arc(x, y, radius, 0, 7)
  pen.fill()
  oval(pen, 'rgba(255,255,255,.9)', [x - radius * 0.4, y - radius * 0.45], radius * 0.2, radius * 0.13, -0.7)
}

export function bubbles(pen: Pen, [x, y]: Point, width: number, height: number, count: number, seed: number): void {
  const random = chance(seed)
  // The cube makes small bubbles far more common: a random 0.5 gives a radius of 6.75, while the
  // largest come close to 26.
  for (let i = 0; i < count; i++) bubble(pen, [x + random() * width, y + random() * height], 4 + random() ** 3 * 22)
}

/** The floor of the sea, where a ship has sunk among corals. */
export async function seaFloor(): Promise<Picture> {
  const picture = scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#2fb4e8', [0.22, '#1b6fd0'], [0.6, '#1c3aa0'], '#12185a'])
    rays(pen, [640, -260], 1250, '#c8fbff', { count: 44, strength: 0.34 })
    ground(pen, WIDTH, HEIGHT, ridge(470, 110, 8), [fade('#2a55c0', 0.9), '#15246e'])
    // The wreck leans on a rock.
    apart(pen, { globalAlpha: 0.62 }, () => {
      // The wreck is moved and tilted here and then drawn at the origin, so it turns about the
      // middle of its water line.
      pen.translate(1186, 470)
      pen.rotate(-0.26)
      galleon(pen, [0, 0], 210)
    })
    // A blue haze over the wreck sets it back in the distance. The nearer ridge that follows
    // covers what lies below its outline.
    glow(pen, [1186, 400], 170, '#2f7be8', 0.45)
    ground(pen, WIDTH, HEIGHT, ridge(560, 50, 3), ['#4f6ad8', '#232f8a', '#0e1450'], '#a8c8ff')
    weeds(pen, 0, 200, 640, 190, 3)
    weeds(pen, 1090, 1280, 640, 150, 5)
    // The panel hides these but on high screens.
    weeds(pen, 0, 330, 770, 150, 7)
    weeds(pen, 960, WIDTH, 770, 150, 8)
    fireflies(pen, [0, 0], WIDTH, 500, 40, '#8fe8ff', 6)
  })
  const pen = picture.getContext('2d')
  await put(pen, [
    ['🪸', 50, 560, 150],
    ['🪸', 1250, 570, 130, 8],
    ['🪼', 116, 284, 70, -8],
    ['🐠', 1240, 250, 62],
    ['🐟', 1130, 176, 44],
    ['🐚', 140, 596, 50, 12],
  ])
  // A separate generator, so the coins do not depend on the random calls of the weeds or bubbles.
  const random = chance(9)
  // Even coins fall on the left between 0 and 190, odd ones on the right from 1092, which leaves
  // the middle empty.
  for (let i = 0; i < 26; i++)
    coin(pen, [random() * 190 + (i % 2 ? 1092 : 0), 596 + random() * 20], 7 + random() * 4, 0.5, random() - 0.5)
  // These float in front of the corals and fish because they come after put. Different seeds keep
  // the two sides from matching.
  bubbles(pen, [0, 60], 190, 480, 26, 4)
  bubbles(pen, [1090, 60], 190, 480, 26, 5)
  vignette(pen, WIDTH, HEIGHT, '#04062a', 0.5)
  return picture
}

/** White water that closes over everything. */
export function splash(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    sky(pen, WIDTH, HEIGHT, ['#eaffff', [0.25, '#8ff0f5'], [0.6, '#1fa8dc'], '#1456b0'])
    rays(pen, [640, -100], 1200, '#ffffff', { count: 36, strength: 0.4 })
    const random = chance(12)
    for (let i = 0; i < 240; i++) {
      // The power of 1.5 gathers the white patches towards the top: a random 0.5 lands at about y
      // = 255 and not 360.
      const at: Point = [random() * WIDTH, random() ** 1.5 * HEIGHT]
      glow(pen, at, 20 + random() * 70, '#d8fbff', 0.25)
    }
    // Painted after the patches of foam so that the bubbles stay sharp on top of them.
    bubbles(pen, [0, 0], WIDTH, HEIGHT, 260, 8)
  })
}
