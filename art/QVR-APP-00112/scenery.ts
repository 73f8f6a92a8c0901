import { rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  along,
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
  paint,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window } from '../recipes/frame'
import { outlined } from '../recipes/light'
import { BLUE, drawBall, GOLD, lifebuoy, RED } from './balls'
import { PAINT, seal, theme } from './theme'

const WINDOW: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }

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
    if (hour.night) glow(pen, [width / 2, shore - 60], width * 0.5, '#ff7ad0', 0.35)
    bunting(pen, width)
    vignette(pen, width, height, hour.night ? '#05042a' : '#08206a', hour.night ? 0.5 : 0.35)
  }, format)
}

export const day = (): Picture => bay(LYING, DAY)
export const night = (): Picture => bay(LYING, NIGHT)
export const uprightDay = (): Picture => bay(UPRIGHT, DAY)
export const uprightNight = (): Picture => bay(UPRIGHT, NIGHT)

export const ground = (colour: string): Picture => reelGround(theme, WINDOW, colour)

/** Wood in red or blue and white, like the huts on the beach. */
export const frame = (colour: string): Picture =>
  reelFrame(
    { ...theme, bright: mix(colour, '#000020', 0.45) },
    { window: WINDOW, inlay: colour, thick: 30 },
    (pen, width, height) => {
      pen.save()
      pen.beginPath()
      pen.roundRect(-26, -26, width + 52, height + 52, 40)
      pen.roundRect(-6, -6, width + 12, height + 12, 18)
      pen.clip('evenodd')
      pen.fillStyle = fade('#ffffff', 0.88)
      for (let x = -height - 60; x < width + 60; x += 72) {
        pen.beginPath()
        pen.moveTo(x, height + 30)
        pen.lineTo(x + 36, height + 30)
        pen.lineTo(x + 36 + height + 60, -30)
        pen.lineTo(x + height + 60, -30)
        pen.fill()
      }
      pen.fillStyle = fade(mix(colour, '#000020', 0.5), 0.3)
      pen.fillRect(-30, -12, width + 60, 6)
      pen.restore()
      for (const [x, y] of [
        [-15, -15],
        [width + 15, -15],
        [-15, height + 15],
        [width + 15, height + 15],
      ] as const)
        lifebuoy(pen, [x, y], 30, 20)
    },
  )

/** A boat that hangs on a striped balloon. */
export async function ship(kind: 1 | 2): Promise<Picture> {
  const boat = await figure(kind === 1 ? '⛵' : '🚤', 96)
  const [colour, stripe] = kind === 1 ? [PAINT.red, '#ffffff'] : ['#ff8a00', '#fff0a0']
  return paint(170, 150, (pen) => {
    apart(pen, { strokeStyle: '#7a4a2a', lineWidth: 2 }, () => {
      for (const x of [44, 70, 100, 126]) {
        pen.beginPath()
        pen.moveTo(x, 52)
        pen.lineTo(85 + (x - 85) * 0.5, 112)
        pen.stroke()
      }
    })
    pen.save()
    pen.translate(85, 40)
    pen.scale(1.9, 0.9)
    drawBall(pen, 38, { colour, stripe, band: colour }, 10, 0)
    pen.restore()
    pen.drawImage(boat, 55, 84, 62, 62)
  })
}

export const spotlight = (): Picture =>
  paint(220, 640, (pen) => {
    pen.filter = 'blur(7px)'
    fill(pen, down(pen, 0, 640, [fade('#fff6c0', 0), fade('#fff6c0', 0.42)]), () => {
      pen.moveTo(102, 636)
      pen.lineTo(14, 10)
      pen.lineTo(206, 10)
      pen.lineTo(118, 636)
    })
  })

/** The seal on its drum with a ball on its nose, and its treasure on the other side. */
export async function artist(): Promise<Picture> {
  const body = await seal(300)
  return paint(180, 250, (pen) => {
    drum(pen, 90, 206, 66)
    apart(pen, { shadowColor: 'rgba(4,8,60,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () => {
      pen.translate(90, 132)
      pen.scale(-1, 1)
      pen.drawImage(body, -74, -74, 148, 148)
    })
    pen.save()
    pen.translate(132, 52)
    drawBall(pen, 34, GOLD, 30, 0)
    pen.restore()
    sparkle(pen, [150, 32], 14, '#fff6c0', 1)
  })
}

function drum(pen: Pen, x: number, y: number, half: number): void {
  fill(pen, along(pen, [x - half, 0], [x + half, 0], ['#ff5a5c', PAINT.red, '#8a0420']), () => {
    pen.moveTo(x - half * 0.86, y - 18)
    pen.lineTo(x + half * 0.86, y - 18)
    pen.lineTo(x + half, y + 32)
    pen.lineTo(x - half, y + 32)
  })
  pen.fillStyle = '#ffffff'
  for (let i = -2; i <= 2; i++) {
    pen.beginPath()
    pen.moveTo(x + i * half * 0.36, y - 10)
    pen.lineTo(x + i * half * 0.4 + 10, y + 8)
    pen.lineTo(x + i * half * 0.42, y + 26)
    pen.lineTo(x + i * half * 0.4 - 10, y + 8)
    pen.fill()
  }
  oval(pen, down(pen, y - 26, y - 8, ['#fff6c0', '#ffb800']), [x, y - 18], half * 0.9, 11)
  pen.fillStyle = '#ffcf3a'
  pen.fillRect(x - half - 2, y + 28, 2 * half + 4, 8)
}

export async function toys(): Promise<Picture> {
  const friend = outlined(await figure('🦀', 110), 2, '#3a0414')
  return paint(180, 250, (pen) => {
    for (const [x, y, size, art, turn] of [
      [46, 200, 40, BLUE, 10],
      [132, 204, 38, RED, 44],
      [90, 136, 42, GOLD, 26],
    ] as const) {
      pen.save()
      pen.translate(x, y)
      pen.rotate(turn / 60)
      drawBall(pen, size, art, turn, 0)
      pen.restore()
    }
    pen.drawImage(friend, 50, 34, 78, 78)
  })
}

/** A lantern that hangs on an arm; the reels are on its left. */
export const arm = (): Picture =>
  paint(120, 170, (pen) => {
    for (const [width, colour] of [
      [9, '#1a0f4a'],
      [5, '#ffcf5c'],
    ] as const)
      apart(pen, { lineWidth: width, strokeStyle: colour }, () => {
        pen.beginPath()
        pen.moveTo(0, 62)
        pen.quadraticCurveTo(10, 18, 66, 24)
        pen.lineTo(66, 52)
        pen.stroke()
      })
    glow(pen, [66, 92], 64, '#ffb84a', 0.9)
    oval(pen, around(pen, [66, 92], 34, ['#fffbe0', [0.5, '#ffd23f'], '#e86a10']), [66, 92], 27, 33)
    for (const half of [9, 20])
      apart(pen, { strokeStyle: 'rgba(150,50,0,.5)', lineWidth: 2 }, () => {
        pen.beginPath()
        pen.ellipse(66, 92, half, 33, 0, 0, 7)
        pen.stroke()
      })
    pen.fillStyle = PAINT.red
    for (const y of [54, 122]) pen.fillRect(52, y, 28, 8)
    apart(pen, { strokeStyle: '#ffcf5c', lineWidth: 3 }, () => {
      pen.beginPath()
      pen.moveTo(66, 130)
      pen.lineTo(66, 150)
      pen.stroke()
    })
  })
