import {
  apart,
  chance,
  down,
  fade,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  type Stops,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'

/** A land of the map: its shore in pixels of the screen, y upwards, and what stands on it. */
export interface Land {
  /** The lower-left corner of its picture on the screen, and the picture's size. */
  at: Point
  size: Point
  shore: readonly Point[]
  ground: Stops
  /** Small things with the place of their foot and their size; the far ones first. */
  things: readonly (readonly [character: string, x: number, y: number, size: number])[]
}

export const LANDS: readonly Land[] = [
  {
    at: [156, 197],
    size: [336, 304],
    shore: [
      [170, 300],
      [200, 230],
      [280, 214],
      [330, 250],
      [390, 268],
      [440, 248],
      [480, 300],
      [472, 370],
      [434, 420],
      [400, 470],
      [330, 492],
      [250, 482],
      [190, 440],
      [166, 380],
    ],
    ground: ['#b98af0', [0.5, '#8a52d0'], '#5a2a9c'],
    things: [
      ['🌳', 296, 444, 46],
      ['🏰', 368, 372, 126],
      ['🌲', 438, 402, 48],
      ['⛪', 214, 336, 76],
      ['🏘️', 434, 314, 80],
      ['🏠', 208, 262, 60],
      ['⛲', 424, 264, 44],
      ['🌳', 262, 226, 46],
    ],
  },
  {
    at: [479, 256],
    size: [308, 304],
    shore: [
      [500, 340],
      [524, 292],
      [580, 276],
      [650, 304],
      [696, 358],
      [758, 376],
      [780, 430],
      [768, 500],
      [716, 545],
      [620, 550],
      [530, 530],
      [490, 480],
      [492, 400],
    ],
    ground: ['#ffe9a8', [0.5, '#f2bf62'], '#c07a3a'],
    things: [
      ['🏛️', 592, 466, 68],
      ['🗼', 672, 448, 110],
      ['🌴', 738, 458, 60],
      ['🏖️', 730, 388, 68],
      ['🏝️', 556, 316, 66],
      ['⚓', 664, 320, 54],
      ['🦀', 612, 292, 38],
    ],
  },
  {
    at: [325, 36],
    size: [300, 254],
    shore: [
      [338, 140],
      [364, 76],
      [446, 54],
      [540, 60],
      [602, 92],
      [614, 150],
      [602, 210],
      [570, 258],
      [500, 274],
      [440, 246],
      [388, 238],
      [344, 204],
    ],
    ground: ['#ffffff', [0.5, '#cfe0ff'], '#7f97e0'],
    things: [
      ['🏔️', 548, 172, 96],
      ['🌲', 494, 198, 48],
      ['⛄', 390, 170, 58],
      ['🌲', 372, 118, 46],
      ['🏠', 574, 102, 58],
      ['🦌', 420, 66, 48],
      ['🌲', 470, 60, 40],
      ['🐧', 516, 66, 40],
    ],
  },
  {
    at: [618, 98],
    size: [264, 258],
    shore: [
      [640, 180],
      [660, 130],
      [720, 114],
      [790, 116],
      [850, 140],
      [872, 200],
      [868, 262],
      [832, 310],
      [796, 346],
      [730, 344],
      [684, 304],
      [648, 270],
      [630, 230],
    ],
    ground: ['#a8f08a', [0.5, '#4fb85a'], '#1d7a48'],
    things: [
      ['🌋', 790, 236, 96],
      ['🌴', 720, 232, 54],
      ['🛖', 700, 160, 56],
      ['🌴', 826, 168, 50],
      ['🌴', 760, 134, 44],
    ],
  },
  {
    at: [794, 132],
    size: [336, 406],
    shore: [
      [896, 190],
      [960, 152],
      [1040, 160],
      [1100, 220],
      [1122, 300],
      [1110, 400],
      [1060, 480],
      [980, 532],
      [880, 520],
      [812, 470],
      [796, 404],
      [810, 366],
      [850, 338],
      [884, 300],
      [894, 240],
    ],
    ground: ['#ffc9a0', [0.5, '#f08a6a'], '#b0406a'],
    things: [
      ['🏜️', 900, 430, 84],
      ['⛩️', 1010, 410, 84],
      ['🎪', 980, 296, 96],
      ['🐫', 1060, 310, 60],
      ['🎡', 990, 196, 84],
    ],
  },
]

/** How far the cliffs fall below the shore. */
const CLIFF = 14

/** The shore as a path, rounded at its corners, in the pixels of a screen whose y points downwards. */
export function shorePath(pen: Pen, { shore }: Land, lower = 0): void {
  const at = (i: number): Point => {
    const [x, y] = shore[(i + shore.length) % shore.length]!
    return [x, 720 - y + lower]
  }
  const middle = (i: number): Point => {
    const [a, b] = [at(i), at(i + 1)]
    return [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2]
  }
  pen.beginPath()
  pen.moveTo(...middle(-1))
  for (let i = 0; i < shore.length; i++) pen.quadraticCurveTo(...at(i), ...middle(i))
  pen.closePath()
}

/** Draws into the land's own picture in pixels of the screen. */
const onLand = ({ at, size }: Land, draw: (pen: Pen) => void): Picture =>
  paint(size[0], size[1], (pen) => {
    pen.translate(-at[0], -(720 - at[1] - size[1]))
    draw(pen)
  })

export async function land(it: Land, seed: number): Promise<Picture> {
  const things = await Promise.all(it.things.map(async ([character, , , size]) => figure(character, size * 2)))
  const [light, , dark] = it.ground.map((stop) => (typeof stop === 'string' ? stop : stop[1])) as [
    string,
    string,
    string,
  ]
  return onLand(it, (pen) => {
    const top = 720 - it.at[1] - it.size[1]
    shorePath(pen, it, CLIFF)
    pen.fillStyle = mix(dark, '#14062e', 0.45)
    pen.fill()
    for (let i = CLIFF - 1; i > 0; i--) {
      shorePath(pen, it, i)
      pen.fillStyle = mix(dark, '#14062e', 0.15 + (0.4 * i) / CLIFF)
      pen.fill()
    }
    shorePath(pen, it)
    pen.fillStyle = down(pen, top, top + it.size[1], it.ground)
    pen.fill()
    pen.save()
    pen.clip()
    hills(pen, it, light, seed)
    // A beach runs along the shore, and the land rises behind it.
    for (const [lineWidth, strokeStyle] of [
      [34, fade(dark, 0.22)],
      [24, fade('#fff0c4', 0.55)],
      [15, '#ffe9b4'],
    ] as const) {
      shorePath(pen, it)
      apart(pen, { lineWidth, strokeStyle, filter: 'blur(1.5px)' }, () => pen.stroke())
    }
    pen.restore()
    apart(pen, { strokeStyle: '#fffbe8', lineWidth: 3 }, () => {
      shorePath(pen, it)
      pen.stroke()
    })
    it.things.forEach(([, x, y, size], i) => {
      oval(pen, 'rgba(20,4,50,.3)', [x, 720 - y + 1], size * 0.42, size * 0.13)
      pen.drawImage(things[i]!, x - size / 2, 720 - y - size * 0.92, size, size)
    })
  })
}

/** Low hills, lit from above, that run out into the plain. */
function hills(pen: Pen, { at, size }: Land, light: string, seed: number): void {
  const random = chance(seed)
  const top = 720 - at[1] - size[1]
  const places = Array.from({ length: 30 }, () => [random() * size[0], random() * size[1], 24 + random() * 36] as const)
  for (const [x, y, wide] of places.sort((a, b) => a[1] - b[1])) {
    const [middle, foot, high] = [at[0] + x, top + y, wide * 0.7]
    apart(pen, {}, () => {
      pen.beginPath()
      pen.rect(middle - wide, foot - high, 2 * wide, high)
      pen.clip()
      pen.beginPath()
      pen.ellipse(middle, foot, wide, high, 0, 0, 7)
      pen.fillStyle = down(pen, foot - high, foot, [
        fade(mix(light, '#ffffff', 0.35), 0.6),
        [0.35, fade(light, 0.3)],
        fade(light, 0),
      ])
      pen.fill()
    })
  }
}

/** A golden line of light around the chosen land. */
export const choice = (it: Land): Picture =>
  onLand(it, (pen) => {
    shorePath(pen, it)
    pen.fillStyle = fade('#fff2a8', 0.22)
    pen.fill()
    for (const [lineWidth, strokeStyle] of [
      [14, fade('#ffc93c', 0.35)],
      [8, '#ffb31f'],
      [3.5, '#fffbe0'],
    ] as const)
      apart(pen, { lineWidth, strokeStyle }, () => pen.stroke())
  })

const CELL = 10
const [COLUMNS, ROWS] = [128, 72]

/**
 * Which land a touch falls on: a number from 0, none, to 5 for each square of ten pixels, two of them in a byte, the
 * left one in its upper half. Rows go from the bottom of the screen upwards.
 */
export function touchMap(): Buffer {
  const map = Buffer.alloc((COLUMNS * ROWS) / 2)
  const screen = paint(1280, 720, (pen) => {
    LANDS.forEach((it, i) => {
      shorePath(pen, it)
      pen.fillStyle = `rgb(${(i + 1) * 40},0,0)`
      pen.fill()
    })
  })
  const { data } = screen.getContext('2d').getImageData(0, 0, 1280, 720)
  for (let row = 0; row < ROWS; row++)
    for (let column = 0; column < COLUMNS; column++) {
      const pixel = 4 * ((719 - row * CELL - CELL / 2) * 1280 + column * CELL + CELL / 2)
      const number = data[pixel + 3]! > 250 ? Math.round(data[pixel]! / 40) : 0
      const byte = row * (COLUMNS / 2) + (column >> 1)
      map[byte] = map[byte]! | (column % 2 ? number : number << 4)
    }
  return map
}
