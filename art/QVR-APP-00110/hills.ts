import { ridge, sky, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  beyond,
  chance,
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
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { knitted } from './knit'
import { cap, jumper, mittens, soft, yarn } from './theme'

/** A screen, and how far its scenery goes on aside. */
export interface Format {
  format: 'lying' | 'upright'
  width: number
  height: number
  aside: number
}
export const LYING: Format = { format: 'lying', width: 1280, height: 720, aside: 0 }
export const UPRIGHT: Format = { format: 'upright', width: 720, height: 1280, aside: 120 }

const DAY = {
  sky: ['#4fc3e8', [0.4, '#a8e8ec'], [0.75, '#ffe9c8'], '#ffd0b8'],
  cloud: '#ffffff',
  fields: ['#8fe07a', '#ffd45a', '#5cc98a', '#ff9ab0', '#3fae7c', '#b8e86a'],
  near: '#2f9a6a',
  line: '#ffffff',
} as const
const NIGHT = {
  sky: ['#1c1450', [0.45, '#4a2a8c'], [0.8, '#b8508c'], '#ff9a7a'],
  cloud: '#8a6ad0',
  fields: ['#3a5a9c', '#7a4a9c', '#2f6a8c', '#a8487c', '#2a4a80', '#5a58a8'],
  near: '#232a68',
  line: '#ffd98a',
} as const

/** A button with two holes stands in the sky. */
function button(pen: Pen, [x, y]: Point, radius: number, light: string, dark: string): void {
  apart(pen, { shadowColor: 'rgba(60,0,40,.35)', shadowBlur: 14, shadowOffsetY: 5 }, () =>
    oval(pen, around(pen, [x - radius * 0.4, y - radius * 0.5], radius * 1.7, [light, dark]), [x, y], radius),
  )
  apart(pen, { strokeStyle: fade('#ffffff', 0.55), lineWidth: radius * 0.09 }, () => {
    pen.beginPath()
    pen.arc(x, y, radius * 0.72, 0, 7)
    pen.stroke()
  })
  for (const [dx, dy] of [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ] as const)
    oval(pen, mix(dark, '#3a0a3a', 0.6), [x + dx * radius * 0.2, y + dy * radius * 0.2], radius * 0.1)
  apart(pen, { strokeStyle: '#ff4d7e', lineWidth: radius * 0.09 }, () => {
    for (const side of [-1, 1]) {
      pen.beginPath()
      pen.moveTo(x - side * radius * 0.2, y - radius * 0.2)
      pen.lineTo(x + side * radius * 0.2, y + radius * 0.2)
      pen.stroke()
    }
  })
}

function cloud(pen: Pen, [x, y]: Point, size: number, colour: string): void {
  pen.fillStyle = colour
  for (const [dx, dy, radius] of [
    [-0.9, 0.1, 0.42],
    [-0.35, -0.18, 0.56],
    [0.3, -0.1, 0.5],
    [0.85, 0.14, 0.38],
  ] as const) {
    pen.beginPath()
    pen.arc(x + dx * size, y + dy * size, radius * size, 0, 7)
    pen.fill()
  }
  pen.fillRect(x - size * 0.9, y + size * 0.1, size * 1.75, size * 0.42)
}

/** A small house with a warm window. */
function cottage(pen: Pen, [x, y]: Point, size: number, night: boolean): void {
  const part = (colour: string, draw: () => void) => fill(pen, colour, draw)
  part(night ? '#5a3a7c' : '#fff3e0', () => pen.rect(x - size * 0.5, y - size * 0.6, size, size * 0.62))
  part(night ? '#a83a6c' : '#ff5a6e', () => {
    pen.moveTo(x - size * 0.68, y - size * 0.55)
    pen.lineTo(x, y - size * 1.15)
    pen.lineTo(x + size * 0.68, y - size * 0.55)
  })
  part(night ? '#3a2458' : '#b8506a', () => pen.rect(x + size * 0.24, y - size * 1.16, size * 0.16, size * 0.34))
  part(night ? '#ffd45a' : '#5ac0e0', () =>
    pen.roundRect(x - size * 0.34, y - size * 0.42, size * 0.26, size * 0.26, 3),
  )
  part(night ? '#3a2458' : '#a86a3c', () => pen.roundRect(x + size * 0.06, y - size * 0.4, size * 0.26, size * 0.42, 4))
}

/** A line between two places with washing on it: where its lowest point is, and how low. */
function washing(pen: Pen, from: Point, low: Point, to: Point, colour: string): void {
  const way = (width: number, shade: string) =>
    apart(pen, { strokeStyle: shade, lineWidth: width }, () => {
      pen.beginPath()
      pen.moveTo(...from)
      pen.quadraticCurveTo(2 * low[0] - (from[0] + to[0]) / 2, 2 * low[1] - (from[1] + to[1]) / 2, to[0], to[1])
      pen.stroke()
    })
  way(7, 'rgba(60,0,50,.35)')
  way(5, colour)
  way(1.6, 'rgba(255,255,255,.6)')
}

/** Hills, sky and all are knitted, on a warm day or in the evening. Wide screens show more of it beside the reels. */
export async function hills({ format, width, height, aside }: Format, night = false): Promise<Picture> {
  const look = night ? NIGHT : DAY
  const all = width + 2 * aside
  const flock = soft(await emoji('🐑', 96), 4)
  const balls = [0, 1, 2].map((turn) => yarn(150, turn * 2, false))
  const flat = scenery((pen) => {
    sky(pen, all, height * 0.75, look.sky)
    pen.translate(aside, 0)
    for (const [x, y, size] of [
      [0.13, 0.1, 56],
      [0.87, 0.19, 50],
      [-0.08, 0.28, 60],
      [1.09, 0.09, 54],
      [0.55, 0.04, 44],
      [0.3, -0.09, 50],
      [0.02, 0.42, 40],
    ] as const)
      cloud(pen, [x * width, y * height], size, fade(look.cloud, night ? 0.5 : 0.95))
    pen.translate(-aside, 0)
    // Fields like patches of a quilt, sewn together with white thread
    for (const [layer, base] of [0.44, 0.54, 0.66, 0.78].entries()) {
      const line = ridge(height * base, 110 - 12 * layer, 11 + 3 * layer)
      const patch = (from: number, to: number, colour: string) => {
        pen.beginPath()
        for (let x = from; x <= to; x += 6) pen.lineTo(x, line(x))
        pen.lineTo(to + 60, height + beyond(pen))
        pen.lineTo(from + 60, height + beyond(pen))
        pen.closePath()
        pen.fillStyle = colour
        pen.fill()
        apart(pen, { strokeStyle: fade(look.line, 0.75), lineWidth: 4, setLineDash: pen.setLineDash }, () => {
          pen.setLineDash([12, 9])
          pen.stroke()
        })
      }
      const wide = 150 + 34 * layer
      for (let i = -1, x = -wide; x < all; i++, x += wide)
        patch(x, x + wide, mix(look.fields[(i + 7 + 2 * layer) % look.fields.length]!, look.near, 0.12 * layer))
    }
  }, format)
  const wool = knitted(flat, { stitch: 10, depth: night ? 0.5 : 0.42 })
  return scenery((pen) => {
    pen.drawImage(wool, 0, -beyond(pen))
    // Beads for stars
    const random = chance(5)
    const above = beyond(pen)
    for (let i = 0; night && i < 80; i++) {
      const at: Point = [random() * all, random() * (height * 0.36 + above) - above]
      const size = 1.5 + 2.5 * random()
      glow(pen, at, size * 5, '#ffe9a8', 0.7)
      oval(pen, '#fffbe6', at, size)
    }
    pen.translate(aside, 0)
    const lying = width > height
    button(
      pen,
      // Beside the menu, also on wide screens
      lying ? [114, 200] : [150, 185],
      lying ? 27 : 62,
      night ? '#fffbe6' : '#fff2a8',
      night ? '#c8b8e8' : '#ffb52e',
    )
    const house = paint(160, 160, (it) => cottage(it, [80, 140], 100, night))
    const [left, top] = lying ? [1070, 330] : [530, 770]
    pen.drawImage(soft(house, 6), left!, top!)
    if (night) glow(pen, lying ? [1130, 440] : [590, 880], 80, '#ffc04a', 0.7)
    for (const [x, y, size] of lying
      ? ([
          [64, 396, 46],
          [150, 424, 38],
          [244, 398, 42],
          [1236, 384, 34],
          [1030, 420, 46],
        ] as const)
      : ([
          [90, 860, 60],
          [190, 830, 44],
          [420, 820, 40],
        ] as const)) {
      apart(pen, { globalAlpha: night ? 0.7 : 1 }, () => pen.drawImage(flock, x - size / 2, y - size, size, size))
    }
    for (const [i, [x, y, size]] of (lying
      ? ([
          [36, 628, 150],
          [150, 664, 104],
          [1128, 640, 120],
          [1246, 610, 150],
          [262, 634, 140],
          [1004, 650, 110],
        ] as const)
      : ([
          [70, 1010, 170],
          [650, 1030, 160],
          [360, 1080, 130],
        ] as const)
    ).entries())
      apart(pen, { shadowColor: 'rgba(30,0,40,.5)', shadowBlur: 12, shadowOffsetY: 6 }, () =>
        pen.drawImage(balls[i % 3]!, x - size / 2, y - size / 2, size, size),
      )
    const hung = [mittens(46), cap(40), jumper(46)]
    if (lying) {
      washing(pen, [747, -130], [1045, 80], [1343, -130], '#ff4d7e')
      for (const [i, x] of [990, 1046, 1098].entries()) pen.drawImage(hung[i]!, x - 22, i === 1 ? 74 : 69)
      // The left bird walks from here onto the frame, which stands farther from it on wide screens.
      washing(pen, [-60, 70], [50, 124], [200, 134], '#35d0c0')
      washing(pen, [200, 134], [310, 134], [420, 134], '#35d0c0')
    } else {
      washing(pen, [440, 226], [650, 287], [844, 173], '#ff4d7e')
      washing(pen, [-140, 310], [-50, 342], [30, 348], '#35d0c0')
      washing(pen, [30, 348], [150, 349], [300, 348], '#35d0c0')
    }
    apart(pen, {}, () => {
      pen.translate(-aside, 0)
      vignette(pen, all, height, night ? '#0c0428' : '#3a1050', night ? 0.6 : 0.35)
    })
  }, format)
}
