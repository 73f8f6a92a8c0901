import { fireflies, ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import { apart, around, chance, down, glow, mix, type Pen, type Picture, type Point, scenery } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { silhouette } from '../recipes/light'
import { mirrored } from './theme'
import { fountain, volcano } from './volcano'

/** The valley fits a lying and an upright screen. Beyond the frame the upright one goes on for `aside` on both sides. */
interface Format {
  format: 'lying' | 'upright'
  width: number
  height: number
  aside: number
  /** Where the plain ends, and where the great volcano stands. */
  horizon: number
  peak: Point
  /** Where the herd stands, how large each of it is, and which of them look to the left. */
  herd: readonly (readonly [x: number, size: number, turned?: 'turned'])[]
}
export const LYING: Format = {
  format: 'lying',
  width: 1280,
  height: 720,
  aside: 0,
  horizon: 470,
  peak: [1006, 66],
  herd: [
    [26, 176, 'turned'],
    [147, 104],
    [269, 130],
    [1152, 120, 'turned'],
    [1260, 150],
  ],
}
/** The outer two have room beside the reels, the others below them. */
export const UPRIGHT: Format = {
  format: 'upright',
  width: 720,
  height: 1280,
  aside: 120,
  horizon: 800,
  peak: [520, 150],
  herd: [
    [-64, 106, 'turned'],
    [110, 74],
    [206, 56, 'turned'],
    [610, 70, 'turned'],
    [784, 106],
  ],
}

/** A frond with leaflets on both sides, bent by its own weight. */
function frond(pen: Pen, [x, y]: Point, length: number, turn: number, light: string, dark: string): void {
  const bend = Math.cos(turn) * 0.9
  const at = (part: number): Point => {
    const way = turn + bend * part * part * 0.8
    return [x + Math.cos(way) * length * part, y + Math.sin(way) * length * part]
  }
  const leaves = 17
  for (let i = 2; i <= leaves; i++) {
    const part = i / leaves
    const [px, py] = at(part)
    const [qx, qy] = at(part - 0.04)
    const way = Math.atan2(py - qy, px - qx)
    const size = length * 0.34 * Math.sin(Math.PI * (0.12 + 0.86 * part)) ** 0.7
    for (const side of [-1, 1])
      apart(pen, { fillStyle: side < 0 ? mix(dark, light, 0.35 + 0.65 * part) : mix(dark, light, 0.55 * part) }, () => {
        pen.translate(px, py)
        pen.rotate(way + side * (1.05 - 0.45 * part))
        pen.beginPath()
        pen.moveTo(0, -length * 0.02)
        pen.quadraticCurveTo(size * 0.5, -length * 0.045, size, 0)
        pen.quadraticCurveTo(size * 0.5, length * 0.04, 0, length * 0.02)
        pen.fill()
      })
  }
}

/** A fern as large as a tree was in those days. */
function fern(pen: Pen, at: Point, size: number, light: string, dark: string, seed: number): void {
  const random = chance(seed)
  const fronds = Array.from({ length: 11 }, (_, i) => -Math.PI * (0.04 + (0.92 * (i + 0.3 * random())) / 10.5))
  for (const turn of fronds.sort((a, b) => Math.sin(b) - Math.sin(a)).reverse())
    frond(pen, at, size * (0.8 + 0.3 * random()), turn, light, dark)
}

/** Something with wings, far away. */
function flier(pen: Pen, x: number, y: number, size: number, colour: string): void {
  apart(pen, { fillStyle: colour }, () => {
    pen.translate(x, y)
    pen.rotate(-0.15)
    pen.beginPath()
    pen.moveTo(-size, -size * 0.34)
    pen.quadraticCurveTo(-size * 0.45, -size * 0.42, 0, 0)
    pen.quadraticCurveTo(size * 0.45, -size * 0.42, size, -size * 0.34)
    pen.quadraticCurveTo(size * 0.4, -size * 0.06, size * 0.1, size * 0.2)
    pen.lineTo(0, size * 0.42)
    pen.lineTo(-size * 0.1, size * 0.2)
    pen.quadraticCurveTo(-size * 0.4, -size * 0.06, -size, -size * 0.34)
    pen.fill()
    pen.beginPath()
    pen.moveTo(-size * 0.08, 0)
    pen.lineTo(size * 0.34, -size * 0.3)
    pen.lineTo(-size * 0.2, -size * 0.2)
    pen.fill()
  })
}

/** Heaps of smoke that drift out of the picture, lit by the sun or from below by the fire. */
function smoke(pen: Pen, [x, y]: Point, size: number, [light, dark]: readonly [string, string], lit: -1 | 1): void {
  const random = chance(8)
  const puffs = Array.from({ length: 46 }, (_, i) => {
    const part = i / 45
    const radius = size * (0.11 + 0.25 * part) * (0.75 + 0.5 * random())
    const off = size * (0.08 + 0.42 * part)
    return [
      x + size * 2.5 * part ** 1.5 + (random() - 0.5) * off,
      y - size * 0.95 * part ** 0.7 + (random() - 0.5) * off,
      radius,
    ] as const
  })
  for (const [px, py, radius] of puffs.reverse()) {
    pen.fillStyle = around(pen, [px - radius * 0.3, py + lit * radius * 0.45], radius * 1.5, [
      light,
      [0.5, mix(light, dark, 0.45)],
      dark,
    ])
    pen.beginPath()
    pen.arc(px, py, radius, 0, 7)
    pen.fill()
  }
}

const DAY = {
  sky: ['#1f8fb8', [0.3, '#6fd0cf'], [0.55, '#ffe7a0'], '#ffb45c'],
  far: ['#7fc4b4', '#3f9f8c'],
  near: ['#6cc04a', [0.4, '#2f8f3f'], '#0c4a34'],
  mountain: ['#9a7fc8', '#3a3f78'],
  fern: ['#b4ec4a', '#0f6a3a'],
  smoke: ['#fff4e0', '#b99aa8'],
  lava: 0.4,
} as const
const NIGHT = {
  sky: ['#12062a', [0.3, '#4a0f3a'], [0.55, '#c4301c'], '#ff9a2e'],
  far: ['#8a2a3a', '#4a1434'],
  near: ['#5a2440', [0.4, '#34122e'], '#12061a'],
  mountain: ['#6a3a8a', '#1c0a34'],
  fern: ['#a8405a', '#1c0a28'],
  smoke: ['#a8382a', '#2a0c22'],
  lava: 1,
} as const

/** The valley on a warm day, or in the night in which the mountain wakes. */
export async function valley(
  { format, width, height, aside, horizon, peak, herd }: Format,
  night = false,
): Promise<Picture> {
  const look = night ? NIGHT : DAY
  const [giant, walker] = await Promise.all([emoji('🦕', 256), emoji('🦖', 128)])
  const shape = silhouette(giant, night ? '#2a0c28' : '#2c7f6c')
  return scenery((pen) => {
    const all = width + 2 * aside
    sky(pen, all, height, look.sky)
    pen.translate(aside, 0)
    const shifted = (draw: () => void) =>
      apart(pen, {}, () => {
        pen.translate(-aside, 0)
        draw()
      })
    if (night) shifted(() => stars(pen, all, height * 0.3, 90, 4))
    else {
      rays(pen, [width * 0.2, horizon * 0.55], 800, '#fff2b0', { count: 22, strength: 0.3 })
      glow(pen, [width * 0.2, horizon * 0.55], 330, '#fff6c8', 0.9)
    }
    shifted(() =>
      ground(pen, all, height, ridge(horizon - 70, 120, 5), [look.far[0], look.far[1]], night ? '#ff9a5a' : '#e8ffd8'),
    )
    smoke(pen, [peak[0], peak[1] - 4], height * 0.2, look.smoke, night ? 1 : -1)
    glow(pen, peak, night ? 360 : 150, '#ff7a1a', night ? 1 : 0.6)
    if (night) fountain(pen, [peak[0], peak[1] + 2], 130, 170, 0.3, 9)
    volcano(pen, {
      top: peak,
      foot: horizon + 60,
      width: 940,
      crater: 92,
      colours: look.mountain,
      lava: look.lava,
    })
    shifted(() => mist(pen, all, horizon - 10, 170, night ? '#ff7a3a' : '#fff2c4', 0.5))
    // The herd at the lake
    const lake = horizon + 26
    pen.fillStyle = down(pen, lake - 20, lake + 60, night ? ['#ffb04a', '#8a1f2a'] : ['#e8fff4', '#3fb0b8'])
    pen.fillRect(-aside, lake - 14, all, 90)
    // Haze lies over the far shore.
    shifted(() => mist(pen, all, lake - 14, 56, night ? '#ffb04a' : '#e8fff4', 0.95))
    for (const [x, size, turned] of herd)
      pen.drawImage(turned ? mirrored(shape) : shape, x - size / 2, lake + 6 - size, size, size)
    shifted(() => ground(pen, all, height, ridge(horizon + 78, 60, 9), look.near, night ? '#ff8a4a' : '#d8ff8a'))
    // On an upright screen only his head would look out above the panel.
    if (width > height)
      pen.drawImage(silhouette(walker, night ? '#1c0820' : '#155a3c'), width * 0.93, horizon + 24, 74, 74)
    const wings = night ? '#1c0826' : '#3a6a7c'
    for (const [x, y, size] of [
      [0.3, 0.06, 26],
      [0.345, 0.115, 17],
      [0.06, 0.2, 30],
      [-0.08, 0.12, 22],
      [1.08, 0.3, 24],
    ] as const)
      flier(pen, x * width, y * height, size, wings)
    const [light, dark] = look.fern
    for (const [x, y, size, seed] of [
      [0.03, 0.9, 190, 1],
      [0.97, 0.9, 200, 2],
      [-0.1, 0.96, 240, 3],
      [1.1, 0.95, 240, 4],
      [0.14, 1.02, 180, 5],
      [0.86, 1.02, 180, 6],
      [0.3, 1.07, 150, 7],
      [0.7, 1.07, 150, 8],
      [0.5, 1.1, 150, 9],
    ] as const)
      fern(pen, [x * width, y * height], size, light, dark, seed)
    shifted(() =>
      fireflies(pen, [0, height * 0.3], all, height * 0.6, night ? 90 : 30, night ? '#ff9a3a' : '#fff2a0', 6),
    )
    shifted(() => vignette(pen, all, height, night ? '#0c0212' : '#02241f', 0.6))
  }, format)
}
