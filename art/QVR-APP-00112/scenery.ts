import { rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  along,
  apart,
  beyond,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  scenery,
} from '../recipes/canvas'
import { BLUE, drawBall, GOLD, RED } from './balls'
import { PAINT } from './theme'

/** The bay by day, or by night while the fountains dance. */
interface Hour {
  sky: readonly string[]
  sea: readonly string[]
  hills: readonly [string, string]
  night: boolean
}
const DAY: Hour = {
  sky: ['#0f5fe0', '#3fa4ff', '#9fe0ff', '#fff0c4'],
  sea: ['#58d0f5', '#1a86e6', '#0b3fae'],
  hills: ['#7fb8f0', '#4f9a6a'],
  night: false,
}
const NIGHT: Hour = {
  sky: ['#0a0a4a', '#2c1690', '#8a2fc0', '#ff7ab0'],
  sea: ['#7a3fd0', '#2a1f9a', '#0a0f4a'],
  hills: ['#4a2a9a', '#241a6a'],
  night: true,
}
const WALLS = ['#ff8a5c', '#ffd45c', '#ff6f7d', '#fff0d8', '#f7a8c0', '#ffb347', '#8fd6e8'] as const

/** A row of narrow houses on the quay. */
function town(pen: Pen, left: number, right: number, foot: number, high: number, { night }: Hour, seed: number): void {
  const random = chance(seed)
  for (let x = left; x < right; ) {
    const wide = high * (0.3 + random() * 0.16)
    const top = foot - high * (0.6 + random() * 0.4)
    const plain = WALLS[Math.floor(random() * WALLS.length)]!
    const wall = night ? mix(plain, '#2a1680', 0.62) : plain
    pen.fillStyle = along(pen, [x, 0], [x + wide, 0], [mix(wall, '#ffffff', 0.18), wall, mix(wall, '#40104a', 0.25)])
    pen.fillRect(x, top, wide, foot - top)
    fill(pen, night ? '#5a1f6a' : '#d8452e', () => {
      pen.moveTo(x - 4, top + 2)
      pen.lineTo(x + wide / 2, top - wide * 0.3)
      pen.lineTo(x + wide + 4, top + 2)
    })
    const step = wide / 3
    for (let row = top + step * 0.7; row < foot - step * 1.3; row += step * 1.5)
      for (let i = 0; i < 2; i++) {
        const at = x + step * (0.55 + i * 1.25)
        const lit = night && random() > 0.25
        if (lit) glow(pen, [at + step * 0.3, row + step * 0.4], step * 1.1, '#ffcf5c', 0.5)
        pen.fillStyle = lit ? '#ffe9a0' : night ? '#20124a' : '#27509a'
        pen.fillRect(at, row, step * 0.62, step * 0.85)
        pen.fillStyle = night ? '#3a2080' : '#1f8a74'
        pen.fillRect(at - step * 0.2, row, step * 0.18, step * 0.85)
        pen.fillRect(at + step * 0.64, row, step * 0.18, step * 0.85)
      }
    x += wide + 1
  }
}

function lighthouse(pen: Pen, x: number, foot: number, high: number, { night }: Hour): void {
  const top = foot - high
  const half = (y: number) => high * (0.075 + 0.05 * ((y - top) / high))
  for (let i = 0; i < 7; i++) {
    const [from, to] = [top + high * 0.18 + (i * high * 0.82) / 7, top + high * 0.18 + ((i + 1) * high * 0.82) / 7]
    const colour = i % 2 ? '#ffffff' : PAINT.red
    pen.fillStyle = along(
      pen,
      [x - high * 0.13, 0],
      [x + high * 0.13, 0],
      [mix(colour, night ? '#3a2090' : '#ffffff', night ? 0.35 : 0.15), mix(colour, '#30104a', night ? 0.6 : 0.3)],
    )
    pen.beginPath()
    pen.moveTo(x - half(from), from)
    pen.lineTo(x + half(from), from)
    pen.lineTo(x + half(to), to + 1)
    pen.lineTo(x - half(to), to + 1)
    pen.fill()
  }
  glow(pen, [x, top + high * 0.11], high * (night ? 0.9 : 0.3), '#fff0a0', 0.8)
  pen.fillStyle = '#27305a'
  pen.fillRect(x - high * 0.1, top + high * 0.16, high * 0.2, high * 0.03)
  pen.fillStyle = '#fff0a0'
  pen.fillRect(x - high * 0.055, top + high * 0.06, high * 0.11, high * 0.1)
  fill(pen, PAINT.red, () => {
    pen.moveTo(x - high * 0.08, top + high * 0.06)
    pen.lineTo(x, top - high * 0.03)
    pen.lineTo(x + high * 0.08, top + high * 0.06)
  })
}

function clouds(pen: Pen, width: number, height: number, seed: number): void {
  const random = chance(seed)
  for (let i = 0; i < 9; i++) {
    const [x, y, size] = [random() * width, (0.08 + random() * 0.8) * height, 26 + random() * 34]
    apart(pen, { fillStyle: 'rgba(255,255,255,.8)', filter: 'blur(3px)' }, () => {
      for (const [dx, dy, part] of [
        [-1.1, 0.12, 0.6],
        [0, -0.15, 1],
        [1, 0.1, 0.72],
        [1.8, 0.22, 0.42],
      ] as const) {
        pen.beginPath()
        pen.ellipse(x + dx * size, y + dy * size, size * part, size * part * 0.62, 0, 0, 7)
        pen.fill()
      }
    })
  }
}

/** Flags on a line from one side to the other. */
function bunting(pen: Pen, width: number): void {
  const count = Math.round(width / 36)
  const at = (part: number) => [width * part, 62 + 120 * part * (1 - part)] as const
  apart(pen, { strokeStyle: '#fff6df', lineWidth: 2.5 }, () => {
    pen.beginPath()
    for (let i = 0; i <= 24; i++) pen.lineTo(...at(i / 24))
    pen.stroke()
  })
  for (let i = 0; i < count; i++) {
    const [x, y] = at((i + 0.5) / count)
    const colour = [PAINT.red, '#ffffff', PAINT.gold, PAINT.blue][i % 4]!
    fill(pen, down(pen, y, y + 28, [colour, mix(colour, '#101040', 0.25)]), () => {
      pen.moveTo(x - 12, y)
      pen.lineTo(x + 12, y)
      pen.lineTo(x, y + 28)
    })
  }
}

interface Format {
  format: 'lying' | 'upright'
  /** Of the frame; beyond it the picture goes on for `aside` on both sides. */
  width: number
  height: number
  aside: number
  /** Where the quay begins. */
  foot: number
  /** Height of the lighthouse, and how far to the right it stands. */
  tower: readonly [high: number, at: number]
}
const LYING: Format = { format: 'lying', width: 1280, height: 720, aside: 0, foot: 560, tower: [320, 0.875] }
/** The reels cover the middle, and the panels all below it. */
const UPRIGHT: Format = { format: 'upright', width: 720, height: 1280, aside: 120, foot: 400, tower: [220, 0.8] }

/** They have rolled over the quay. */
const BALLS = [
  [96, 846, 54, RED, 12],
  [184, 872, 32, BLUE, 40],
  [360, 862, 40, GOLD, 30],
  [544, 874, 30, RED, 64],
  [628, 848, 52, BLUE, 24],
] as const

function bay({ format, width: frame, height, aside, foot, tower }: Format, hour: Hour): Picture {
  const shore = foot - 60
  const width = frame + 2 * aside
  return scenery((pen) => {
    const below = height + beyond(pen)
    sky(pen, width, shore, hour.sky)
    if (hour.night) stars(pen, width, shore * 0.7, 110, 6)
    else {
      rays(pen, [width / 2, shore], height, '#fff6d0', { count: 26, strength: 0.22 })
      clouds(pen, width, shore * 0.62, 9)
    }
    const hill = (base: number, high: number, colour: string, seed: number) =>
      fill(pen, down(pen, base - high, shore, [mix(colour, '#ffffff', 0.15), colour]), () => {
        pen.moveTo(0, shore + 4)
        for (let x = 0; x <= width; x += 8)
          pen.lineTo(x, base - high * (0.5 + 0.5 * Math.sin(x / 130 + seed) * Math.cos(x / 310 + seed * 2)))
        pen.lineTo(width, shore + 4)
      })
    hill(shore - 70, 130, hour.hills[0], 1)
    hill(shore - 24, 90, hour.hills[1], 4)
    town(pen, -10, aside + frame * 0.27, shore + 6, 200, hour, 3)
    town(pen, aside + frame * 0.76, width + 10, shore + 6, 170, hour, 8)
    lighthouse(pen, aside + frame * tower[1], shore + 6, tower[0], hour)
    // The sea with the lights on it
    pen.fillStyle = down(pen, shore, height, hour.sea)
    pen.fillRect(0, shore, width, height - shore)
    const random = chance(12)
    for (let i = 0; i < 150; i++) {
      const [x, y] = [random() * width, shore + random() ** 1.5 * (height - shore)]
      const light = hour.night ? ['#ff9ad0', '#ffe09a', '#8fd0ff'][i % 3]! : '#ffffff'
      pen.fillStyle = fade(light, 0.25 + random() * 0.45)
      pen.fillRect(x, y, 14 + random() * 40, 2)
    }
    // The quay
    pen.fillStyle = down(pen, foot, height, hour.night ? ['#6a4ac0', '#2a1a70'] : ['#ffe6b8', '#c98f5a'])
    pen.fillRect(0, foot, width, below - foot)
    pen.fillStyle = hour.night ? '#9a7af0' : '#fff6df'
    pen.fillRect(0, foot, width, 7)
    for (let x = -20; x < width; x += 64) {
      pen.fillStyle = 'rgba(60,20,60,.25)'
      pen.fillRect(x, foot + 8, 3, below - foot)
    }
    // High screens have room below the reels.
    if (format === 'upright')
      for (const [x, y, size, art, turn] of BALLS) {
        pen.fillStyle = 'rgba(40,10,60,.35)'
        pen.beginPath()
        pen.ellipse(aside + x, y + size * 0.94, size * 0.9, size * 0.2, 0, 0, 7)
        pen.fill()
        apart(pen, {}, () => {
          pen.translate(aside + x, y)
          drawBall(pen, size, art, turn, 0)
        })
      }
    if (hour.night) glow(pen, [width / 2, shore - 60], width * 0.5, '#ff7ad0', 0.35)
    bunting(pen, width)
    vignette(pen, width, height, hour.night ? '#05042a' : '#08206a', hour.night ? 0.5 : 0.35)
  }, format)
}

export const day = (): Picture => bay(LYING, DAY)
export const night = (): Picture => bay(LYING, NIGHT)
export const uprightDay = (): Picture => bay(UPRIGHT, DAY)
export const uprightNight = (): Picture => bay(UPRIGHT, NIGHT)
