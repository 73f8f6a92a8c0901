import { mist, rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
  around,
  beyond,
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
} from '../recipes/canvas'
import { reelFrame } from '../recipes/frame'
import { border } from '../recipes/panel'
import { clock, phoneBox, theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]

/** What the hour makes of everything. */
interface Hour {
  night: boolean
  sky: readonly string[]
  haze: string
  stone: readonly [light: string, main: string, dark: string]
  far: string
}
const MORNING: Hour = {
  night: false,
  sky: ['#3fa4e8', '#9fdcf8', '#ffeec4', '#ffcf94'],
  haze: '#fff2d8',
  stone: ['#fff0c4', '#dcb068', '#8f5f2c'],
  far: '#7fb4d8',
}
const MIDNIGHT: Hour = {
  night: true,
  sky: ['#060a30', '#17206e', '#4a2f9a', '#8a4a9c'],
  haze: '#7a6ad0',
  stone: ['#b89a6a', '#6a5070', '#221a3c'],
  far: '#2c3a8c',
}

/** A wheel of cabins over the river. */
function bigWheel(pen: Pen, [x, y]: Point, radius: number, { night, far }: Hour): void {
  const colour = night ? '#8fa4ff' : '#f4fbff'
  apart(pen, { strokeStyle: colour, lineWidth: 4, globalAlpha: 0.9 }, () => {
    for (const ring of [radius, radius * 0.92]) {
      pen.beginPath()
      pen.arc(x, y, ring, 0, 7)
      pen.stroke()
    }
    pen.lineWidth = 1.4
    for (let i = 0; i < 24; i++) {
      const turn = (i * Math.PI) / 12
      pen.beginPath()
      pen.moveTo(x, y)
      pen.lineTo(x + Math.cos(turn) * radius, y + Math.sin(turn) * radius)
      pen.stroke()
    }
    pen.lineWidth = 6
    pen.strokeStyle = mix(colour, far, 0.5)
    for (const side of [-1, 1]) {
      pen.beginPath()
      pen.moveTo(x, y)
      pen.lineTo(x + side * radius * 0.5, y + radius * 1.4)
      pen.stroke()
    }
  })
  for (let i = 0; i < 20; i++) {
    const turn = (i * Math.PI) / 10 + 0.1
    const at: Point = [x + Math.cos(turn) * (radius + 9), y + Math.sin(turn) * (radius + 9)]
    const light = ['#ff5a6e', '#ffd84a', '#5ae0ff'][i % 3]!
    if (night) glow(pen, at, 26, light, 0.9)
    oval(pen, around(pen, [at[0] - 3, at[1] - 3], 12, ['#ffffff', night ? light : '#5a9ad0']), at, 9, 7)
  }
}

/** A tower of the old bridge. */
function bridgeTower(pen: Pen, x: number, top: number, { stone, night }: Hour): void {
  const wall = down(pen, top, top + 260, stone)
  fill(pen, wall, () => pen.rect(x, top + 44, 70, 260))
  for (const [at, wide, high] of [
    [x - 6, 18, 34],
    [x + 58, 18, 34],
    [x + 16, 38, 52],
  ] as const) {
    fill(pen, wall, () => pen.rect(at, top + 30, wide, 40))
    fill(pen, night ? '#2a4a8c' : '#4a8ab8', () => {
      pen.moveTo(at - 2, top + 34)
      pen.lineTo(at + wide / 2, top + 34 - high)
      pen.lineTo(at + wide + 2, top + 34)
    })
  }
  for (const row of [0, 1, 2])
    for (const column of [0, 1])
      fill(pen, night ? '#ffd884' : '#6a4a38', () =>
        pen.roundRect(x + 14 + column * 26, top + 62 + row * 30, 15, 20, [8, 8, 0, 0]),
      )
}

function bridge(pen: Pen, x: number, top: number, hour: Hour): void {
  const deck = top + 104
  apart(pen, { strokeStyle: hour.night ? '#6a9aff' : '#3f8ac8', lineWidth: 8 }, () => {
    for (const [from, to, low] of [
      [x - 170, x, deck + 40],
      [x + 260, x + 420, deck + 40],
    ] as const) {
      pen.beginPath()
      pen.moveTo(from, from < x ? deck : top + 60)
      pen.quadraticCurveTo((from + to) / 2, low, to, from < x ? top + 60 : deck)
      pen.stroke()
    }
    for (const y of [top + 62, top + 74]) {
      pen.beginPath()
      pen.moveTo(x + 60, y)
      pen.lineTo(x + 200, y)
      pen.stroke()
    }
  })
  bridgeTower(pen, x, top, hour)
  bridgeTower(pen, x + 190, top, hour)
}

/** The tower with the great clock, 92 wide. */
function clockTower(pen: Pen, x: number, top: number, foot: number, { stone, night }: Hour): void {
  const wall = (from: number, to: number) => {
    const light = pen.createLinearGradient(from, 0, to, 0)
    light.addColorStop(0, stone[1])
    light.addColorStop(0.3, stone[0])
    light.addColorStop(1, stone[2])
    return light
  }
  apart(pen, { shadowColor: 'rgba(10,10,40,.5)', shadowBlur: 18 }, () =>
    fill(pen, wall(x + 6, x + 86), () => pen.rect(x + 6, top + 190, 80, foot - top - 190)),
  )
  // ribs and long windows
  for (let row = 0; row * 62 < foot - top - 250; row++)
    for (let i = 0; i < 3; i++)
      fill(pen, night ? '#ffcf6e' : mix(stone[2], '#2a1a30', 0.4), () =>
        pen.roundRect(x + 19 + i * 21, top + 214 + row * 62, 11, 48, [6, 6, 0, 0]),
      )
  fill(pen, wall(x - 2, x + 94), () => pen.rect(x - 2, top + 98, 96, 98))
  fill(pen, down(pen, top + 90, top + 100, theme.metal.shine), () => pen.rect(x - 6, top + 92, 104, 8))
  fill(pen, down(pen, top + 192, top + 202, theme.metal.shine), () => pen.rect(x - 6, top + 193, 104, 8))
  fill(pen, wall(x + 8, x + 84), () => pen.rect(x + 8, top + 62, 76, 32))
  for (let i = 0; i < 4; i++)
    fill(pen, night ? '#ffe29a' : '#5a3a38', () => pen.roundRect(x + 14 + i * 17, top + 68, 11, 24, [6, 6, 0, 0]))
  fill(pen, down(pen, top, top + 64, night ? ['#5a7ad8', '#1c2a68'] : ['#7aa4b8', '#3a5a78']), () => {
    pen.moveTo(x + 2, top + 64)
    pen.lineTo(x + 30, top + 30)
    pen.lineTo(x + 46, top - 34)
    pen.lineTo(x + 62, top + 30)
    pen.lineTo(x + 90, top + 64)
  })
  if (night) glow(pen, [x + 46, top + 146], 110, '#ffdf8a', 0.85)
  pen.drawImage(clock(88, night ? 0 : 0.2), x + 2, top + 102)
}

const BRICKS = ['#b8503a', '#f0e2c8', '#8a4a6a', '#d0874a', '#5a78a8'] as const

/** A narrow house with white windows and a bright door. */
function house(pen: Pen, x: number, width: number, top: number, colour: string, { night }: Hour, seed: number): void {
  const random = chance(seed)
  const wall = night ? mix(colour, '#141a52', 0.62) : colour
  fill(pen, down(pen, top, 640, [mix(wall, '#ffffff', 0.16), wall, mix(wall, '#140a28', 0.4)]), () =>
    pen.rect(x, top, width, 640 - top),
  )
  fill(pen, down(pen, top - 34, top, night ? ['#3a4488', '#1a2058'] : ['#7a88a0', '#46526c']), () => {
    pen.moveTo(x - 3, top)
    pen.lineTo(x + 14, top - 34)
    pen.lineTo(x + width - 14, top - 34)
    pen.lineTo(x + width + 3, top)
  })
  for (const at of [0.2, 0.72]) {
    fill(pen, mix(wall, '#2a0a14', 0.3), () => pen.rect(x + width * at, top - 56, 15, 30))
    fill(pen, '#d87a4a', () => pen.rect(x + width * at + 2, top - 63, 5, 9))
    fill(pen, '#d87a4a', () => pen.rect(x + width * at + 9, top - 63, 5, 9))
  }
  const columns = Math.max(2, Math.round(width / 46))
  const step = width / columns
  for (let row = 0; row < Math.floor((520 - top) / 66); row++)
    for (let column = 0; column < columns; column++) {
      const [left, high] = [x + step * column + step / 2 - 12, top + 18 + row * 66]
      const lit = night && random() > 0.35
      fill(pen, '#fffaf0', () => pen.rect(left - 3, high - 3, 30, 46))
      const glass = lit ? ['#fff0b0', '#ffb84a'] : night ? ['#2a3a8c', '#141c50'] : ['#d4f0ff', '#6aa0c8']
      fill(pen, down(pen, high, high + 40, glass), () => pen.rect(left, high, 24, 40))
      if (lit) glow(pen, [left + 12, high + 20], 40, '#ffc45a', 0.35)
      pen.fillStyle = '#fffaf0'
      pen.fillRect(left + 11, high, 2.5, 40)
      pen.fillRect(left, high + 19, 24, 2.5)
    }
  const door = x + width / 2 - 15
  const paintwork = ['#d81e26', '#1f7a5a', '#234a8c', '#e0a020'][seed % 4]!
  fill(pen, '#fffaf0', () => pen.roundRect(door - 6, 528, 42, 90, [20, 20, 0, 0]))
  fill(pen, down(pen, 534, 616, [mix(paintwork, '#ffffff', 0.25), paintwork]), () =>
    pen.roundRect(door, 534, 30, 84, [15, 15, 0, 0]),
  )
  oval(pen, '#ffe08a', [door + 24, 580], 3)
}

function lamp(pen: Pen, [x, foot]: Point, high: number, night: boolean): void {
  const iron = pen.createLinearGradient(x - 5, 0, x + 5, 0)
  for (const [at, colour] of [
    [0, '#101430'],
    [0.4, '#5a6aa0'],
    [1, '#0a0c20'],
  ] as const)
    iron.addColorStop(at, colour)
  fill(pen, iron, () => pen.rect(x - 4, foot - high, 8, high))
  fill(pen, iron, () => pen.roundRect(x - 10, foot - 26, 20, 26, 4))
  fill(pen, iron, () => pen.rect(x - 18, foot - high + 20, 36, 5))
  const top = foot - high
  glow(pen, [x, top - 18], night ? 110 : 40, '#ffdc84', night ? 0.9 : 0.5)
  fill(pen, down(pen, top - 40, top, night ? ['#fffbe0', '#ffce5a'] : ['#ffffff', '#ffe9b0']), () => {
    pen.moveTo(x - 15, top - 38)
    pen.lineTo(x + 15, top - 38)
    pen.lineTo(x + 9, top)
    pen.lineTo(x - 9, top)
  })
  fill(pen, '#181c40', () => {
    pen.moveTo(x - 19, top - 37)
    pen.quadraticCurveTo(x, top - 62, x + 19, top - 37)
  })
}

function street(pen: Pen, { night }: Hour): void {
  const strip = (top: number, bottom: number, stops: readonly string[]) =>
    fill(pen, down(pen, top, bottom, stops), () => pen.rect(0, top, WIDTH, bottom - top))
  strip(612, 641, night ? ['#8a84b8', '#4a4680'] : ['#e8dcc8', '#b0a08c'])
  strip(640, HEIGHT + beyond(pen), night ? ['#2a2850', '#0c0c28'] : ['#6a6878', '#3a3848'])
}

/** Around the reels, with a headlight at each corner. */
export const frame = (inlay: string): Picture =>
  reelFrame(theme, { inlay }, (pen, w, h) => {
    for (const [x, y] of [
      [-12, -12],
      [w + 12, -12],
      [-12, h + 12],
      [w + 12, h + 12],
    ] as const)
      stud(pen, [x, y])
  })

/** A headlight in its ring. */
function stud(pen: Pen, [x, y]: Point): void {
  oval(pen, '#1a0a20', [x, y], 21)
  oval(pen, around(pen, [x - 4, y - 5], 20, ['#ffffff', [0.35, '#fff3b8'], '#f0a83a']), [x, y], 15)
  border(pen, () => pen.arc(x, y, 17, 0, 7), { top: y - 20, bottom: y + 20, width: 7, metal: theme.metal })
  glow(pen, [x, y], 34, '#fff0b0', 0.5)
}

function houses(pen: Pen, hour: Hour): void {
  house(pen, -24, 108, 318, BRICKS[0], hour, 3)
  house(pen, 84, 104, 268, BRICKS[1], hour, 6)
  // The reels hide these but on wide screens.
  house(pen, 188, 102, 296, BRICKS[2], hour, 8)
  house(pen, 290, 110, 262, BRICKS[4], hour, 5)
  house(pen, 884, 112, 302, BRICKS[1], hour, 2)
  house(pen, 996, 98, 256, BRICKS[0], hour, 7)
  house(pen, 1094, 96, 250, BRICKS[3], hour, 4)
  house(pen, 1190, 116, 290, BRICKS[4], hour, 9)
}

function town(hour: Hour): Picture {
  const { night } = hour
  return scenery((pen) => {
    sky(
      pen,
      WIDTH,
      HEIGHT,
      hour.sky.map((colour, i) => [[0, 0.22, 0.5, 0.85][i]!, colour] as const),
    )
    if (night) stars(pen, WIDTH, 300, 140, 4)
    else rays(pen, [880, 260], 1100, '#fff8d8', { count: 24, strength: 0.22 })
    bigWheel(pen, [286, 128], 96, hour)
    bridge(pen, 892, 22, hour)
    mist(pen, WIDTH, 230, 220, hour.haze, 0.55)
    houses(pen, hour)
    street(pen, hour)
    clockTower(pen, 77, 62, 614, hour)
    pen.drawImage(phoneBox(88, night ? 1 : 0), 1106, 449)
    for (const [x, high] of [
      [22, 220],
      [248, 250],
      [1032, 250],
      [1204, 250],
    ] as const)
      lamp(pen, [x, 616], high, night)
    vignette(pen, WIDTH, HEIGHT, night ? '#04061c' : '#3a2a5a', 0.4)
  })
}

/** A bright morning, and the night in which the last bus leaves. */
export const morning = (): Picture => town(MORNING)
export const midnight = (): Picture => town(MIDNIGHT)

/** The street at the bus stop: in the dark, and when its lamps go on. */
export function busStop(lit: boolean): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    sky(pen, WIDTH, HEIGHT, [
      [0, '#04072a'],
      [0.5, '#1a1f6a'],
      [0.85, '#4a2f8c'],
      [1, '#141238'],
    ])
    stars(pen, WIDTH, 330, 140, 9)
    for (let i = 0; i < 12; i++)
      house(pen, -20 + i * 110, 108, 330 + 26 * ((i * 7) % 4), BRICKS[i % 5]!, MIDNIGHT, i + 3)
    street(pen, MIDNIGHT)
    pen.fillStyle = lit ? fade('#080b34', 0.5) : fade('#04061c', 0.8)
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    if (!lit) return
    for (const x of [110, 470, 820, 1180]) lamp(pen, [x, 640], 330, true)
    glow(pen, [640, 330], 560, '#5a6af0', 0.32)
    mist(pen, WIDTH, 620, 200, '#8a8af0', 0.35)
    vignette(pen, WIDTH, HEIGHT, '#04061c', 0.5)
  })
}
