import { rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  apart,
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
  scenery,
} from '../recipes/canvas'
import { reelFrame, reelGround, type Window, windowSize } from '../recipes/frame'
import { tube } from './neon'
import { GAS, theme } from './theme'

const WIDTH = 1280
const HEIGHT = 720
const WINDOW: Window = { cols: 4, rows: 3, cell: [200, 152], gap: 6 }

interface Row {
  /** Where the houses stand, how high they are, and how wide. */
  foot: number
  high: number
  wide: number
  wall: string
  /** The part of the windows in which there is light. */
  awake: number
  seed: number
}

/** A row of houses with lit windows. */
function houses(pen: Pen, { foot, high, wide, wall, awake, seed }: Row): void {
  const random = chance(seed)
  for (let x = -20; x < WIDTH; ) {
    const width = wide * (0.7 + random() * 0.7)
    const top = foot - high * (0.45 + random() * 0.55)
    pen.fillStyle = down(pen, top, foot, [mix(wall, '#8a5cff', 0.2), wall, mix(wall, '#000000', 0.35)])
    pen.fillRect(x, top, width - 3, foot + beyond(pen) - top)
    if (random() > 0.55) pen.fillRect(x + width * 0.42, top - high * 0.12, 3, high * 0.12)
    const step = wide / 6
    for (let at = x + step * 0.6; at < x + width - step; at += step)
      for (let y = top + step * 0.7; y < foot + beyond(pen) - step; y += step * 1.35) {
        if (random() > awake) continue
        pen.fillStyle = fade(['#ffd98a', '#7fe9ff', '#ff9ad0'][Math.floor(random() ** 2 * 3)]!, 0.35 + random() * 0.5)
        pen.fillRect(at, y, step * 0.46, step * 0.7)
      }
    x += width
  }
}

function skyline(pen: Pen, awake: number, air: readonly [string, string, string]): void {
  sky(pen, WIDTH, HEIGHT, air)
  stars(pen, WIDTH, 300, 90, 4)
  houses(pen, { foot: 720, high: 560, wide: 90, wall: mix(air[1], '#0a0522', 0.35), awake: awake * 0.5, seed: 3 })
  apart(pen, { globalAlpha: 0.45 }, () => {
    pen.fillStyle = down(pen, 200, 720, [fade(air[2], 0), air[2]])
    pen.fillRect(0, 200, WIDTH, HEIGHT)
  })
  houses(pen, { foot: 720, high: 430, wide: 130, wall: '#140a3a', awake, seed: 11 })
}

/** The city after closing time. */
export const asleep = (): Picture =>
  scenery((pen) => {
    skyline(pen, 0.4, ['#0b0630', '#2b1480', '#7a1f8c'])
    glow(pen, [640, 380], 620, '#6a35ff', 0.4)
    vignette(pen, WIDTH, HEIGHT, '#05021a', 0.6)
  })

/** The whole city is alight. */
export const alight = (): Picture =>
  scenery((pen) => {
    skyline(pen, 0.95, ['#1c0a5e', '#a0208c', '#ff5a8c'])
    rays(pen, [640, 360], 900, '#ffb0e0', { count: 22, strength: 0.22 })
    glow(pen, [640, 360], 640, '#ff4fb0', 0.5)
    vignette(pen, WIDTH, HEIGHT, '#1a0436', 0.35)
  })

export const ground = (): Picture => reelGround(theme, WINDOW, '#2c1a80')

/** The frame of the reels, with the plug from which the current comes. */
export function frame(): Picture {
  const [width, height] = windowSize(WINDOW)
  const plain = reelFrame(theme, { window: WINDOW, inlay: '#3a1d9c', thick: 22 }, (pen) => {
    tube(pen, () => pen.roundRect(-11, -11, width + 22, height + 22, 24), GAS.pink, 6)
    for (const [x, y] of [
      [-11, -11],
      [width + 11, -11],
      [-11, height + 11],
      [width + 11, height + 11],
    ] as const) {
      glow(pen, [x, y], 34, GAS.cyan, 0.7)
      apart(pen, { shadowBlur: 6, shadowColor: '#000' }, () =>
        oval(pen, down(pen, y - 15, y + 15, theme.metal.shine), [x, y], 15),
      )
      tube(pen, () => pen.arc(x, y, 8, 0, 7), GAS.cyan, 4)
    }
  })
  const pen = plain.getContext('2d')
  plug(pen, -4, height / 2)
  return plain
}

/** An arrow of light that points at the sign where every win begins. */
function plug(pen: Pen, x: number, y: number): void {
  apart(pen, { shadowColor: '#000', shadowBlur: 10 }, () =>
    fill(pen, '#12082e', () => pen.roundRect(x - 32, y - 34, 42, 68, 14)),
  )
  tube(pen, () => pen.roundRect(x - 30, y - 32, 38, 64, 13), GAS.lime, 4)
  tube(
    pen,
    () => {
      pen.moveTo(x - 18, y - 16)
      pen.lineTo(x - 2, y)
      pen.lineTo(x - 18, y + 16)
    },
    GAS.lime,
    6,
  )
}
