import { fireflies, firs, ground, mist, ridge, sky, stars } from '../recipes/backdrop'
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
import { crystals, shard } from './ice'
import { howling } from './wolf'

/** As wide as the widest screen, which sees so much beside the frame on each side. */
const [WIDTH, ASIDE] = [1680, 200]
/** From the stars down to the lake; the screen shows a part of it. */
const HEIGHT = 1400

const NORTH = ['#35ffb0', '#2be8d0', '#7a6bff'] as const
export const FIRE = ['#ffe27a', '#ff5fa8', '#8a3bff'] as const

/** A curtain of northern light whose foot runs along a winding line. */
export function curtain(
  pen: Pen,
  [left, foot]: Point,
  width: number,
  high: number,
  seed: number,
  [low, middle, top]: readonly [string, string, string] = NORTH,
  strength = 0.5,
): void {
  const random = chance(seed)
  const [a, b, c] = [random() * 7, random() * 7, random() * 7]
  const step = 4
  apart(pen, { globalCompositeOperation: 'lighter' }, () => {
    for (let x = 0; x < width; x += step) {
      const at = x / width
      const y = foot + Math.sin(at * 5 + a) * high * 0.22 + Math.sin(at * 13 + b) * high * 0.06
      const ray = 0.55 + 0.25 * Math.sin(at * 61 + c) + 0.2 * Math.sin(at * 143 + a)
      const reach = high * (0.72 + 0.28 * ray)
      pen.globalAlpha = strength * (0.45 + 0.55 * ray) * Math.sin(Math.PI * at)
      pen.fillStyle = down(pen, y - reach, y + high * 0.07, [
        fade(top, 0),
        [0.4, fade(top, 0.45)],
        [0.75, fade(middle, 0.75)],
        [0.93, low],
        fade(low, 0),
      ])
      pen.fillRect(left + x, y - reach, step, reach + high * 0.07)
    }
  })
}

/** Peaks with snow on the side that the light falls on. */
function peaks(pen: Pen, foot: number, high: number, count: number, seed: number, colour: string): void {
  const random = chance(seed)
  for (let i = 0; i < count; i++) {
    const x = ((i + 0.2 + random() * 0.6) / count) * WIDTH
    const top = foot - high * (0.55 + random() * 0.45)
    const half = (WIDTH / count) * (0.75 + random() * 0.35)
    const slope = (side: number, stops: readonly string[]) =>
      fill(pen, down(pen, top, foot, stops), () => {
        pen.moveTo(x, top)
        for (let n = 1; n <= 5; n++) {
          const part = n / 5
          pen.lineTo(x + side * half * (part + (random() - 0.5) * 0.08), top + (foot - top) * part)
        }
        pen.lineTo(x + half * 0.12, foot)
        pen.lineTo(x - half * 0.06, top + (foot - top) * 0.45)
      })
    slope(1, [mix(colour, '#6fb8d8', 0.4), colour, mix(colour, '#03121f', 0.5)])
    slope(-1, ['#f4ffff', mix('#bff0f4', colour, 0.3), mix(colour, '#5fd0c8', 0.3)])
  }
}

/** A rock of ice and snow at the foot of the picture, with what stands on it. */
function rock(pen: Pen, x: number, top: number, width: number, seed: number): void {
  const random = chance(seed)
  fill(pen, down(pen, top, top + 230, ['#e9ffff', [0.08, '#a6e3ee'], [0.2, '#2b7c98'], '#06283f']), () => {
    pen.moveTo(x - width * 0.9, HEIGHT)
    pen.lineTo(x - width * 0.56, top + 70)
    for (let i = 0; i <= 8; i++) pen.lineTo(x - width * 0.4 + (i / 8) * width * 0.8, top + random() * 14)
    pen.lineTo(x + width * 0.58, top + 76)
    pen.lineTo(x + width * 0.95, HEIGHT)
  })
}

/** The whole north: sky, peaks, forest and the frozen lake. */
export function land(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.fillStyle = down(pen, 0, 950, ['#020818', [0.35, '#05203f'], [0.7, '#0b5268'], '#2fa79c'])
    pen.fillRect(0, 0, WIDTH, HEIGHT)
    stars(pen, WIDTH, 760, 340, 9)
    curtain(pen, [-60, 330], 1400, 330, 3, NORTH, 0.42)
    curtain(pen, [380, 470], 1400, 380, 8, NORTH, 0.5)
    curtain(pen, [-180, 620], 1960, 340, 15, NORTH, 0.4)
    curtain(pen, [-140, 800], 1980, 330, 19, NORTH, 0.6)
    glow(pen, [1280, 300], 190, '#dffcff', 0.6)
    oval(pen, around(pen, [1270, 290], 62, ['#ffffff', [0.8, '#dff8ff'], '#9fdbe8']), [1280, 300], 52)
    peaks(pen, 900, 250, 9, 4, '#1b5876')
    mist(pen, WIDTH, 880, 150, '#7fe8dd', 0.5)
    peaks(pen, 960, 170, 12, 11, '#14455f')
    mist(pen, WIDTH, 960, 120, '#8ff5e6', 0.45)
    const far = ridge(990, 26, 3)
    ground(pen, WIDTH, HEIGHT, far, ['#9fdfe6', '#1c6078', '#0a2f47'], '#eaffff')
    firs(pen, WIDTH, far, { count: 58, size: 110, colour: '#0b3d4d', light: '#8fe0dc', seed: 5 })
    const near = ridge(1090, 30, 12)
    ground(pen, WIDTH, HEIGHT, near, ['#d2fbff', '#2f84a0', '#0a3650'], '#ffffff')
    firs(pen, WIDTH, near, { count: 29, size: 200, colour: '#072f3f', light: '#c9fbf4', seed: 14 })
    // The lake mirrors the sky.
    pen.fillStyle = down(pen, 1180, HEIGHT, ['#c8fff4', [0.06, '#43c6bd'], [0.4, '#14688a'], '#062a45'])
    pen.fillRect(0, 1180, WIDTH, HEIGHT - 1180)
    const random = chance(6)
    for (let i = 0; i < 80; i++)
      apart(
        pen,
        { strokeStyle: '#ddfffa', lineWidth: 0.8 + random() * 1.6, globalAlpha: 0.15 + random() * 0.35 },
        () => {
          const [x, y] = [random() * WIDTH, 1190 + random() * 200]
          pen.beginPath()
          pen.moveTo(x, y)
          pen.lineTo(x + 30 + random() * 130, y + (random() - 0.5) * 20)
          pen.stroke()
        },
      )
    fireflies(pen, [0, 640], WIDTH, 560, 92, '#c8fff2', 4)
    // On the shore, in the places of the frame
    pen.translate(ASIDE, 0)
    rock(pen, 1200, 1150, 250, 8)
    for (const [x, size, colour] of [
      [1130, 0.8, '#39c9ff'],
      [1245, 1.1, '#38e6b4'],
      [1190, 1.25, '#7de9ff'],
    ] as const) {
      const cluster = crystals(150 * size, 170 * size, colour)
      glow(pen, [x, 1120], 80, colour, 0.22)
      pen.drawImage(cluster, x - 75 * size, 1172 - 170 * size)
    }
    for (const x of [14, 160, 1110, 1268])
      apart(pen, {}, () => {
        pen.translate(x, 1190)
        shard(pen, 64, 22, '#49dcd2')
      })
    rock(pen, 84, 1120, 250, 3)
    pen.drawImage(howling('#14506e', '#a8ffee'), 22, 930, 160, 206)
  })
}

/** The lights alone, to move over the sky. */
export const lights = (highlight = false): Picture =>
  paint(1280, 460, (pen) => {
    const strength = highlight ? 0.42 : 0.3
    curtain(pen, [0, 300], 1280, 270, highlight ? 31 : 21, NORTH, strength)
    curtain(
      pen,
      [120, 350],
      1160,
      300,
      highlight ? 37 : 26,
      highlight ? ['#b0ffe0', '#ff9ae0', '#ff7ad8'] : NORTH,
      strength,
    )
  })

/** The sky over the free game's reels when it burns. */
export const burningSky = (): Picture =>
  scenery((pen) => {
    sky(pen, 1280, 720, ['#1c0430', '#5a0f5c', '#c23a62', '#ffb45e'])
    stars(pen, 1280, 420, 120, 3)
    for (const [x, y, width, high, seed] of [
      [-60, 330, 1000, 330, 2],
      [260, 460, 1100, 420, 7],
      [-140, 640, 1560, 420, 13],
    ] as const)
      curtain(pen, [x, y], width, high, seed, FIRE, 0.6)
    const random = chance(4)
    for (let i = 0; i < 46; i++) sparkle(pen, [random() * 1280, random() * 700], 5 + random() * 12, '#ffe9a8', random())
    const line = ridge(690, 26, 3)
    ground(pen, 1280, 720, line, ['#2a0630', '#1c0424'])
    firs(pen, 1280, line, { count: 40, size: 120, colour: '#2a0630', light: '#a8305e', seed: 5 })
  })
