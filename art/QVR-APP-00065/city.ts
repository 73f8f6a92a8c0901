import { rays, sky, stars, vignette } from '../recipes/backdrop'
import { apart, around, chance, down, fade, glow, mix, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window, windowSize } from '../recipes/frame'
import { outlined } from '../recipes/light'
import { neonSign, neonText, tube } from './neon'
import { GAS, theme } from './theme'

export const WIDTH = 1280
export const HEIGHT = 720
export const WINDOW: Window = { cols: 4, rows: 3, cell: [200, 152], gap: 6 }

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
    pen.fillRect(x, top, width - 3, foot - top)
    if (random() > 0.55) pen.fillRect(x + width * 0.42, top - high * 0.12, 3, high * 0.12)
    const step = wide / 6
    for (let at = x + step * 0.6; at < x + width - step; at += step)
      for (let y = top + step * 0.7; y < foot - step; y += step * 1.35) {
        if (random() > awake) continue
        pen.fillStyle = fade(['#ffd98a', '#7fe9ff', '#ff9ad0'][Math.floor(random() ** 2 * 3)]!, 0.35 + random() * 0.5)
        pen.fillRect(at, y, step * 0.46, step * 0.7)
      }
    x += width
  }
}

/** A sign that hangs from a wall: letters one below the other. */
function upright(pen: Pen, text: string, x: number, top: number, colour: string, size = 44): void {
  const height = text.length * size * 0.95 + 26
  const path = () => pen.roundRect(x - size * 0.62, top, size * 1.24, height, 18)
  apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 16, fillStyle: mix(theme.deep, colour, 0.14) }, () => {
    pen.beginPath()
    path()
    pen.fill()
  })
  tube(pen, path, colour, 5)
  for (const [i, letter] of [...text].entries())
    neonText(pen, letter, x, top + 14 + (i + 0.82) * size * 0.95, {
      size,
      colour: mix(colour, '#ffffff', 0.15),
      face: 'lilita',
    })
}

async function hang(pen: Pen, what: string, x: number, y: number, size: number, colour: string): Promise<void> {
  const sign = await neonSign(what, size, colour, { body: 0.3 })
  // Behind the tubes nothing of the houses shows.
  apart(
    pen,
    { fillStyle: around(pen, [x, y], size * 0.66, [theme.deep, [0.6, fade(theme.deep, 0.85)], fade(theme.deep, 0)]) },
    () => pen.fillRect(x - size, y - size, 2 * size, 2 * size),
  )
  pen.drawImage(sign, x - size / 2, y - size / 2)
}

/** The keeper of the lights, who climbs the walls. */
async function gecko(pen: Pen, x: number, y: number, size: number, turn: number): Promise<void> {
  const body = await figure('🦎', 256)
  const lined = outlined(
    paint(272, 272, (it) => it.drawImage(body, 8, 8)),
    4,
    '#04301c',
  )
  glow(pen, [x, y], size * 0.75, GAS.lime, 0.5)
  apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 16, shadowOffsetY: 10 }, () => {
    pen.translate(x, y)
    pen.rotate((turn * Math.PI) / 180)
    pen.drawImage(lined, -size / 2, -size / 2, size, size)
  })
}

function skyline(pen: Pen, awake: number, air: readonly [string, string, string]): void {
  sky(pen, WIDTH, HEIGHT, air)
  stars(pen, WIDTH, 300, 90, 4)
  houses(pen, { foot: 720, high: 560, wide: 90, wall: mix(air[1], '#0a0522', 0.35), awake: awake * 0.5, seed: 3 })
  apart(pen, { globalAlpha: 0.45 }, () => {
    pen.fillStyle = down(pen, 200, 720, [fade(air[2], 0), air[2]])
    pen.fillRect(0, 200, WIDTH, 520)
  })
  houses(pen, { foot: 720, high: 430, wide: 130, wall: '#140a3a', awake, seed: 11 })
}

/** The city after closing time: some signs burn, and the gecko is on its way. */
export async function night(): Promise<Picture> {
  const picture = paint(WIDTH, HEIGHT, (pen) => {
    skyline(pen, 0.4, ['#0b0630', '#2b1480', '#7a1f8c'])
    glow(pen, [640, 380], 620, '#6a35ff', 0.4)
  })
  const pen = picture.getContext('2d')
  upright(pen, 'HOTEL', 148, 128, GAS.pink, 46)
  await gecko(pen, 112, 486, 226, 28)
  await hang(pen, '🌴', 1128, 182, 132, GAS.lime)
  upright(pen, 'JAZZ', 1122, 262, GAS.cyan, 46)
  await hang(pen, '🍔', 1128, 546, 136, GAS.amber)
  vignette(pen, WIDTH, HEIGHT, '#05021a', 0.6)
  return picture
}

/** The free games: the whole city is alight. */
export async function alight(): Promise<Picture> {
  const picture = paint(WIDTH, HEIGHT, (pen) => {
    skyline(pen, 0.95, ['#1c0a5e', '#a0208c', '#ff5a8c'])
    rays(pen, [640, 360], 900, '#ffb0e0', { count: 22, strength: 0.22 })
    glow(pen, [640, 360], 640, '#ff4fb0', 0.5)
  })
  const pen = picture.getContext('2d')
  upright(pen, 'PARTY', 148, 128, GAS.lime, 46)
  await gecko(pen, 112, 486, 226, 28)
  await hang(pen, '🎧', 1128, 182, 132, GAS.cyan)
  upright(pen, 'DANCE', 1122, 256, GAS.amber, 44)
  await hang(pen, '🍹', 1128, 562, 128, GAS.lime)
  vignette(pen, WIDTH, HEIGHT, '#1a0436', 0.35)
  return picture
}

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
      apart(
        pen,
        { fillStyle: down(pen, y - 15, y + 15, theme.metal.shine), shadowBlur: 6, shadowColor: '#000' },
        () => {
          pen.beginPath()
          pen.arc(x, y, 15, 0, 7)
          pen.fill()
        },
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
  apart(pen, { shadowColor: '#000', shadowBlur: 10, fillStyle: '#12082e' }, () => {
    pen.beginPath()
    pen.roundRect(x - 32, y - 34, 42, 68, 14)
    pen.fill()
  })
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
