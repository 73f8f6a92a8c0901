import { fireflies, ground, mist, nebula, rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  along,
  apart,
  around,
  beyond,
  chance,
  down,
  fade,
  fillAll,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  type Stops,
  scenery,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { mask } from './masks'

const [WIDTH, HEIGHT] = [1280, 720]

/** Rows of swell that come nearer. */
function sea(pen: Pen, top: number, stops: Stops, foam: string, seed: number): void {
  pen.fillStyle = down(pen, top, HEIGHT, stops)
  pen.fillRect(0, top, WIDTH, HEIGHT)
  ripples(pen, top, foam, seed)
}

function ripples(pen: Pen, top: number, foam: string, seed: number): void {
  const foot = HEIGHT + beyond(pen)
  const random = chance(seed)
  for (let i = 0; i < 260; i++) {
    const depth = random() ** 1.4
    const [x, y] = [random() * WIDTH, top + 4 + depth * (foot - top)]
    apart(pen, { globalAlpha: 0.18 + 0.4 * random(), strokeStyle: foam, lineWidth: 1 + depth * 3 }, () => {
      const long = 14 + depth * 70
      pen.beginPath()
      pen.moveTo(x, y)
      pen.quadraticCurveTo(x + long / 2, y - 4 - depth * 7, x + long, y)
      pen.stroke()
    })
  }
}

/** A wave before everything else, in which breakers and rocks stand. */
function nearWave(pen: Pen, top: number, stops: Stops, foam: string): void {
  ground(pen, WIDTH, HEIGHT, (x) => top + 7 * Math.sin(x / 47) + 4 * Math.sin(x / 19), stops, foam)
  ripples(pen, top + 12, foam, 21)
}

/** A mountain with fire in it. Its top is at (x, y). */
function volcano(pen: Pen, x: number, y: number, foot: number, half: number, rock: readonly [string, string]): void {
  glow(pen, [x, y], 170, '#ff7a2a', 0.8)
  const shape = () => {
    pen.beginPath()
    pen.moveTo(x - 40, y)
    pen.quadraticCurveTo(x, y + 16, x + 40, y)
    pen.quadraticCurveTo(x + half * 0.4, foot - 100, x + half, foot)
    pen.lineTo(x - half, foot)
    pen.quadraticCurveTo(x - half * 0.4, foot - 100, x - 40, y)
  }
  shape()
  pen.fillStyle = along(pen, [x - half, 0], [x + half, 0], [rock[0], [0.45, mix(rock[0], rock[1], 0.4)], rock[1]])
  pen.fill()
  pen.save()
  shape()
  pen.clip()
  for (const [wide, tone] of [
    [26, '#c4220c'],
    [17, '#ff6a12'],
    [7, '#ffe06a'],
  ] as const)
    for (const [dx, bend, long] of [
      [-16, -40, 0.62],
      [10, 34, 0.86],
      [28, 90, 0.5],
    ] as const)
      apart(pen, { strokeStyle: tone, lineWidth: wide * (1 - Math.abs(dx) / 80) }, () => {
        const low = y + (foot - y) * long
        pen.beginPath()
        pen.moveTo(x + dx, y)
        pen.bezierCurveTo(x + dx, y + 50, x + dx + bend * 1.3, low - 70, x + dx + bend, low)
        pen.stroke()
      })
  pen.restore()
  oval(pen, '#ffd05a', [x, y + 4], 38, 8)
}

/** A puff of cloud, or of smoke. */
function cloud(pen: Pen, [x, y]: Point, size: number, light: string, dark: string, seed: number): void {
  const random = chance(seed)
  for (let i = 0; i < 11; i++) {
    const radius = size * (0.22 + 0.3 * random())
    const at: Point = [x + (random() - 0.5) * size * 2, y - random() * size * 0.5]
    oval(pen, around(pen, [at[0], at[1] - radius * 0.4], radius * 1.5, [light, [0.6, light], dark]), at, radius)
  }
}

/** The beach by day: the sea on one side, the volcano on the other. */
export async function day(): Promise<Picture> {
  const [palm, hut, shell] = [await figure('🌴', 256), await figure('🛖', 200), await figure('🐚', 80)]
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#19a8e0', [0.25, '#6fdcf0'], [0.5, '#fff0b8'], '#ffd08a'])
    rays(pen, [150, 60], 900, '#fffbe0', { count: 26, strength: 0.2 })
    cloud(pen, [470, 82], 76, '#ffffff', '#c4ecf8', 4)
    cloud(pen, [880, 66], 60, '#ffffff', '#c4ecf8', 9)
    cloud(pen, [1206, 132], 50, '#ffe8d4', '#c98a94', 3)
    cloud(pen, [1160, 84], 62, '#fff0e4', '#d49aa4', 8)
    volcano(pen, 1190, 178, 470, 200, ['#8a5a9a', '#3a2452'])
    sea(pen, 448, ['#7ff0e0', [0.3, '#1fb8d0'], '#0b6ca8'], '#f2ffff', 5)
    pen.drawImage(hut, 1116, 390, 96, 96)
    ground(
      pen,
      WIDTH,
      HEIGHT,
      (x) => 560 - 74 * Math.abs((x - 640) / 640) ** 1.6,
      ['#fff0b8', [0.4, '#f8cf7e'], '#c98a44'],
      '#ffffff',
    )
    apart(pen, {}, () => {
      pen.translate(24, 520)
      pen.rotate(-0.1)
      pen.drawImage(palm, -98, -250, 230, 270)
    })
    pen.drawImage(palm, 1180, 310, 150, 190)
    pen.drawImage(shell, 20, 560, 40, 40)
    vignette(pen, WIDTH, HEIGHT, '#063a5a', 0.28)
  })
}

/** A breaker that rolls in from the side; mirrored with a `side` of -1. */
function breaker(pen: Pen, x: number, y: number, size: number, side: 1 | -1): void {
  apart(pen, {}, () => {
    pen.translate(x, y)
    pen.scale(side * size, size)
    const shape = () => {
      pen.beginPath()
      pen.moveTo(-1.2, 1.3)
      pen.lineTo(-1.2, -0.6)
      pen.bezierCurveTo(-0.9, -1.5, 0.5, -1.4, 0.72, -0.42)
      pen.bezierCurveTo(0.5, -0.78, 0.06, -0.82, -0.06, -0.4)
      pen.bezierCurveTo(-0.24, 0.3, 0.5, 0.9, 1.3, 1)
      pen.lineTo(1.3, 1.3)
      pen.closePath()
    }
    shape()
    pen.fillStyle = along(pen, [-0.4, -1.1], [0.5, 1.2], ['#c4fbff', [0.25, '#38c8f6'], [0.65, '#1272d8'], '#083a94'])
    pen.fill()
    pen.save()
    shape()
    pen.clip()
    for (let i = 0; i < 7; i++)
      apart(pen, { strokeStyle: fade('#dffcff', 0.5 - i * 0.05), lineWidth: 0.028 }, () => {
        pen.beginPath()
        pen.moveTo(0.62 - i * 0.05, -0.56 - i * 0.08)
        pen.bezierCurveTo(0.2 - i * 0.12, -1.1 - i * 0.05, -0.3 - i * 0.14, -0.7, -0.26 - i * 0.14, -0.1)
        pen.bezierCurveTo(-0.2 - i * 0.1, 0.6, 0.3, 1, 1.2, 1.12 + i * 0.03)
        pen.stroke()
      })
    apart(pen, { strokeStyle: '#f4ffff', lineWidth: 0.07 }, () => {
      shape()
      pen.stroke()
    })
    pen.restore()
    const random = chance(Math.round(size))
    for (let i = 0; i < 34; i++) {
      const at = random()
      const radius = 0.03 + 0.09 * random()
      const [fx, fy] = [0.78 - at * 1.1 + (random() - 0.5) * 0.16, -0.4 - Math.sin(at * 2.4) * 0.82 + random() * 0.12]
      pen.fillStyle = around(pen, [fx, fy - radius * 0.3], radius, ['#ffffff', [0.7, '#e4fbff'], '#9fe0f6'])
      pen.beginPath()
      pen.arc(fx, fy, radius, 0, 7)
      pen.fill()
    }
  })
}

/** The free games of the turtle: great waves under a bright sky. */
export async function water(): Promise<Picture> {
  const totem = mask('wave', 190)
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0a3fb0', [0.3, '#2a9af0'], [0.55, '#a8f4ff'], '#48c0f0'])
    rays(pen, [640, 120], 1000, '#e4fdff', { count: 30, strength: 0.22 })
    cloud(pen, [430, 70], 64, '#ffffff', '#a4dcf8', 2)
    cloud(pen, [860, 76], 70, '#ffffff', '#a4dcf8', 7)
    sea(pen, 420, ['#8ff4ff', [0.3, '#1f94e8'], '#08388c'], '#f2ffff', 12)
    breaker(pen, 96, 330, 190, 1)
    breaker(pen, 1184, 330, 190, -1)
    nearWave(pen, 556, ['#3fb4f4', [0.4, '#1468c4'], '#08388c'], '#f2ffff')
    glow(pen, [1192, 560], 120, '#8ff2ff', 0.7)
    pen.drawImage(totem, 1104, 452, 160, 160)
    fireflies(pen, [0, 60], WIDTH, 560, 50, '#c4fbff', 6)
    vignette(pen, WIDTH, HEIGHT, '#02124a', 0.45)
  })
}

/** Walls of rock at both sides, with fire behind them. */
function crater(pen: Pen, from: number, to: number, seed: number, highest = 150): void {
  const random = chance(seed)
  for (let i = 0; i < 9; i++) {
    const x = from + ((i + random() * 0.6) / 9) * (to - from)
    const top = highest + random() * 260
    const half = 34 + random() * 30
    pen.fillStyle = along(pen, [x - half, 0], [x + half, 0], ['#2a0c1c', [0.3, '#7a2a2a'], [0.5, '#4a1620'], '#14060f'])
    pen.beginPath()
    pen.moveTo(x - half, HEIGHT + beyond(pen))
    pen.lineTo(x - half * 0.8, top + 30)
    pen.lineTo(x - half * 0.2, top)
    pen.lineTo(x + half * 0.6, top + 18)
    pen.lineTo(x + half, HEIGHT + beyond(pen))
    pen.fill()
  }
}

/** A fall of lava. */
function lavafall(pen: Pen, x: number, width: number, top: number, bottom: number): void {
  glow(pen, [x, (top + bottom) / 2], 220, '#ff6a1c', 0.7)
  pen.fillStyle = along(
    pen,
    [x - width / 2, 0],
    [x + width / 2, 0],
    ['#b3180a', [0.2, '#ff5a12'], [0.5, '#ffe27a'], [0.8, '#ff5a12'], '#b3180a'],
  )
  pen.fillRect(x - width / 2, top, width, bottom - top)
  const random = chance(Math.round(x))
  for (let i = 0; i < 26; i++)
    apart(
      pen,
      { globalAlpha: 0.5, strokeStyle: random() > 0.5 ? '#fff6c0' : '#d8300c', lineWidth: 2 + random() * 4 },
      () => {
        const [at, from] = [x + (random() - 0.5) * width * 0.8, top + random() * (bottom - top)]
        pen.beginPath()
        pen.moveTo(at, from)
        pen.lineTo(at + (random() - 0.5) * 6, from + 40 + random() * 70)
        pen.stroke()
      },
    )
}

/** The free games of the firebird, deep in the volcano. */
export async function fire(): Promise<Picture> {
  const totem = mask('flame', 190)
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#3a0a2a', [0.3, '#a8261c'], [0.6, '#ff8a2a'], '#ffd05a'])
    nebula(pen, [0, 160], [WIDTH, 120], 170, ['#ff7a2a', '#ffc04a', '#c42a5a'], 3)
    for (const x of [66, 1226]) crater(pen, x - 90, x + 90, x, -240)
    lavafall(pen, 66, 54, -130, 600)
    lavafall(pen, 1226, 50, -130, 600)
    crater(pen, -20, 230, 5, 250)
    crater(pen, 1060, 1300, 11, 250)
    pen.fillStyle = down(pen, 560, HEIGHT, ['#ffe27a', [0.2, '#ff7a1c'], '#8f1408'])
    pen.fillRect(0, 584, WIDTH, HEIGHT)
    mist(pen, WIDTH, 584, 60, '#ffb04a', 0.8)
    glow(pen, [96, 540], 130, '#ffb04a', 0.8)
    pen.drawImage(totem, 16, 442, 164, 164)
    fireflies(pen, [0, 30], WIDTH, 600, 130, '#ffb04a', 8)
    vignette(pen, WIDTH, HEIGHT, '#1c0208', 0.6)
  })
}

/** The free games of both: the sea meets the fire by night. */
export async function both(): Promise<Picture> {
  return scenery((pen) => {
    pen.fillStyle = along(pen, [0, 0], [WIDTH, 0], ['#0a2a8f', [0.4, '#3a2a9a'], [0.6, '#7a1f7a'], '#a82a2a'])
    fillAll(pen)
    stars(pen, WIDTH, 400, 150, 5)
    nebula(pen, [0, 120], [640, 160], 170, ['#2ac0ff', '#6a7bff'], 3)
    nebula(pen, [640, 160], [WIDTH, 120], 170, ['#ff7a2a', '#ff4a7a'], 4)
    volcano(pen, 1190, 190, 600, 210, ['#7a2a5a', '#1c0a26'])
    crater(pen, 1080, 1300, 17)
    breaker(pen, 92, 330, 195, 1)
    nearWave(pen, 540, ['#5aa8f4', [0.3, '#3a4ac4'], '#1c1060'], '#e4f4ff')
    pen.fillStyle = along(pen, [640, 0], [WIDTH, 0], [fade('#ff6a1c', 0), '#ff6a1c'])
    pen.fillRect(640, 530, 640, HEIGHT)
    fireflies(pen, [0, 60], 640, 560, 40, '#a4f4ff', 6)
    fireflies(pen, [640, 60], 640, 560, 60, '#ffb04a', 7)
    vignette(pen, WIDTH, HEIGHT, '#08021c', 0.5)
  })
}
