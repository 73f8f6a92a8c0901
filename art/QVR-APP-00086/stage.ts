import { mist, rays, sky, stars, vignette } from '../recipes/backdrop'
import {
  along,
  apart,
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
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window, windowSize } from '../recipes/frame'
import { dimmed } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { sign, star, theme } from './theme'

const [WIDTH, HEIGHT] = [1280, 720]
const WINDOW: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }
const [WIDE, HIGH] = windowSize(WINDOW)
/** How far the frame reaches beyond the reels' window. */
const MARGIN = 60
const THICK = 24

/** A rock with a flat top, in layers of red. */
function mesa(
  pen: Pen,
  x: number,
  foot: number,
  width: number,
  height: number,
  tones: readonly string[],
  seed: number,
) {
  const random = chance(seed)
  const edge = Array.from(
    { length: 9 },
    (_, i) => [i / 8, 0.1 * (1 - i / 8) * width + random() * width * 0.05] as const,
  )
  pen.save()
  pen.beginPath()
  for (const [at, out] of edge) pen.lineTo(x + width * 0.14 - width * 0.18 * at + out, foot - height * (1 - at))
  for (const [at, out] of [...edge].reverse())
    pen.lineTo(x + width * 0.86 + width * 0.18 * at - out, foot - height * (1 - at))
  pen.closePath()
  pen.clip()
  let y = foot - height
  while (y < foot) {
    const high = height * (0.04 + random() * 0.1)
    pen.fillStyle = tones[Math.floor(random() * tones.length)]!
    pen.fillRect(x - width, y, width * 3, high + 1)
    y += high
  }
  pen.fillStyle = along(
    pen,
    [x, 0],
    [x + width, 0],
    ['rgba(255,220,150,.5)', [0.35, 'rgba(255,180,120,.05)'], 'rgba(40,0,40,.55)'],
  )
  pen.fillRect(x - width, foot - height, width * 3, height)
  for (let i = 0; i < 7; i++) {
    pen.fillStyle = 'rgba(50,5,30,.22)'
    pen.fillRect(x + random() * width, foot - height, 3 + random() * 7, height * (0.3 + random() * 0.7))
  }
  pen.restore()
}

interface Light {
  wood: string
  dark: string
  window: string
  night: boolean
}
const DAY: Light = { wood: '#c8743a', dark: '#6b2c12', window: '#ffe9a8', night: false }
const NIGHT: Light = { wood: '#6a3a6e', dark: '#24103c', window: '#ffc65a', night: true }

function planks(pen: Pen, x: number, y: number, width: number, height: number, { wood, dark }: Light, seed = 1): void {
  const random = chance(seed)
  const high = 15
  for (let row = 0; row * high < height; row++) {
    pen.fillStyle = mix(wood, dark, 0.1 + random() * 0.35)
    pen.fillRect(x, y + row * high, width, Math.min(high, height - row * high))
    pen.fillStyle = fade(dark, 0.75)
    pen.fillRect(x, y + row * high, width, 2)
  }
}

/** A house of the main street: its front is higher than its roof. */
function house(pen: Pen, x: number, y: number, width: number, name: string, light: Light, seed: number): void {
  const foot = 640
  apart(pen, { shadowColor: 'rgba(30,0,20,.6)', shadowBlur: 18, fillStyle: light.dark }, () =>
    pen.fillRect(x, y, width, foot - y),
  )
  planks(pen, x, y, width, foot - y, light, seed)
  const beam = (top: number, high: number, out: number) => {
    pen.fillStyle = down(pen, top, top + high, [mix(light.wood, '#fff0c0', 0.45), light.wood, light.dark])
    pen.fillRect(x - out, top, width + 2 * out, high)
  }
  beam(y - 12, 16, 10)
  beam(y + 74, 9, 4)
  sign(pen, name, x + width / 2, y + 54, 34, width * 0.86)
  const lit = (left: number, top: number, wide: number, high: number) => {
    if (light.night) glow(pen, [left + wide / 2, top + high / 2], wide * 1.7, '#ffa63a', 0.7)
    pen.fillStyle = light.dark
    pen.fillRect(left - 5, top - 5, wide + 10, high + 10)
    pen.fillStyle = down(pen, top, top + high, [light.window, mix(light.window, '#e0701a', 0.55)])
    pen.fillRect(left, top, wide, high)
    pen.fillStyle = light.dark
    pen.fillRect(left + wide / 2 - 2, top, 4, high)
    pen.fillRect(left, top + high / 2 - 2, wide, 4)
  }
  for (const at of [0.27, 0.73]) lit(x + width * at - 19, y + 104, 38, 56)
  // The porch, and doors that swing
  beam(y + 190, 18, 12)
  for (const at of [0.02, 0.94]) {
    pen.fillStyle = mix(light.wood, '#fff0c0', 0.25)
    pen.fillRect(x + width * at, y + 206, 9, foot - y)
  }
  lit(x + width / 2 - 32, y + 232, 64, 120)
  for (const side of [-1, 1]) {
    pen.fillStyle = mix(light.wood, '#d9421c', 0.45)
    pen.beginPath()
    pen.roundRect(x + width / 2 + (side < 0 ? -33 : 2), y + 262, 31, 62, 6)
    pen.fill()
    for (let i = 0; i < 4; i++) {
      pen.fillStyle = fade(light.dark, 0.6)
      pen.fillRect(x + width / 2 + (side < 0 ? -28 : 7), y + 271 + i * 12, 21, 4)
    }
  }
}

/** Water for the steam engines. */
function tower(pen: Pen, x: number, y: number, light: Light): void {
  pen.strokeStyle = light.dark
  pen.lineWidth = 9
  for (const [top, foot] of [
    [-46, -66],
    [46, 66],
    [-14, -20],
    [14, 20],
  ] as const) {
    pen.beginPath()
    pen.moveTo(x + top, y + 100)
    pen.lineTo(x + foot, 640)
    pen.stroke()
  }
  pen.lineWidth = 5
  for (const [from, to] of [
    [y + 120, y + 230],
    [y + 230, y + 120],
  ] as const) {
    pen.beginPath()
    pen.moveTo(x - 52, from)
    pen.lineTo(x + 52, to)
    pen.stroke()
  }
  for (let i = 0; i < 9; i++) {
    pen.fillStyle = mix(light.wood, i < 3 ? '#fff0c0' : light.dark, Math.abs(i - 3) * 0.12)
    pen.fillRect(x - 63 + i * 14, y, 13, 108)
  }
  pen.fillStyle = light.dark
  for (const at of [14, 86]) pen.fillRect(x - 65, y + at, 130, 7)
  fill(pen, down(pen, y - 46, y + 4, [mix(light.wood, '#d9421c', 0.5), light.dark]), () => {
    pen.moveTo(x, y - 48)
    pen.lineTo(x + 76, y + 4)
    pen.lineTo(x - 76, y + 4)
  })
}

/** The bulbs on the frame by their places around the window, clockwise. */
const BULBS: readonly Point[] = (() => {
  const out = THICK / 2
  const row = (length: number) => {
    const count = Math.round(length / 46)
    return Array.from({ length: count }, (_, i) => ((i + 0.5) / count) * length)
  }
  return [
    ...row(WIDE).map((x): Point => [x, -out]),
    ...row(HIGH).map((y): Point => [WIDE + out, y]),
    ...row(WIDE).map((x): Point => [WIDE - x, HIGH + out]),
    ...row(HIGH).map((y): Point => [-out, HIGH - y]),
  ]
})()

/** What the symbols run on, in its frame with bulbs that are out. */
function framed(ground: Picture, inlay: string): Picture {
  const badge = star(76)
  const frame = reelFrame(theme, { window: WINDOW, margin: MARGIN, thick: THICK, inlay }, (pen, w, h) => {
    for (const [x, y] of BULBS) {
      oval(pen, '#7a3a10', [x, y], 7)
      oval(pen, '#ffd9a0', [x, y], 5)
    }
    for (const x of [-12, w + 12]) for (const y of [-12, h + 12]) pen.drawImage(badge, x - 38, y - 38)
  })
  return paint(frame.width, frame.height, (pen) => {
    pen.drawImage(ground, MARGIN, MARGIN)
    pen.drawImage(frame, 0, 0)
  })
}

export const reels = (): Picture => framed(reelGround(theme, WINDOW), '#a83a1c')
export const nightReels = (): Picture => framed(reelGround({ ...theme, deep: '#14061f' }, WINDOW, '#7a2a4a'), '#4a1f8a')

/** Every fifth bulb and the one before it are lit, and the light moves on. */
export const lights = (prefix: string, count: number): Frames =>
  held(prefix, count, count / 5, 0.5, (at) =>
    paint(WIDE + 2 * MARGIN, HIGH + 2 * MARGIN, (pen) => {
      pen.translate(MARGIN, MARGIN)
      const step = Math.round(at * 5)
      BULBS.forEach((bulb, i) => {
        const behind = (step - i + BULBS.length + 1) % 5
        if (behind > 1) return
        glow(pen, bulb, 26, '#ffb83a', behind ? 0.6 : 1)
        glow(pen, bulb, 9, '#fff6d0', behind ? 0.6 : 1)
      })
    }),
  )

const RED = ['#c4482a', '#d9643a', '#a83a2e', '#e88450', '#b8503a']
const VIOLET = ['#4a2470', '#5c2f86', '#3a1a5c', '#6b3a90', '#43206a']

const FAR_RED = RED.map((tone) => mix(tone, '#ffc890', 0.4))
const FAR_VIOLET = VIOLET.map((tone) => mix(tone, '#8a4aa0', 0.4))

/** High noon on the main street. */
export async function noon(): Promise<Picture> {
  const cactus = await figure('🌵', 256)
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#1478c4', [0.2, '#4fb4e0'], [0.5, '#ffe0a0'], '#ffb060'])
    rays(pen, [640, 90], 900, '#fff3c0', { count: 24, strength: 0.2 })
    glow(pen, [640, 90], 360, '#ffd88a', 0.4)
    for (const [x, width, height, seed] of [
      [150, 230, 500, 3],
      [880, 210, 526, 8],
    ] as const)
      mesa(pen, x, 560, width, height, FAR_RED, seed)
    mesa(pen, 1080, 600, 250, 430, RED, 6)
    mesa(pen, -60, 600, 220, 400, RED, 9)
    mist(pen, WIDTH, 520, 260, '#ffd9a0', 0.5)
    pen.fillStyle = down(pen, 540, HEIGHT, ['#f2b060', '#b8602a'])
    pen.fillRect(0, 560, WIDTH, HEIGHT)
    house(pen, 12, 268, 176, 'Saloon', DAY, 2)
    tower(pen, 1204, 330, DAY)
    pen.drawImage(cactus, 1096, 480, 120, 140)
    vignette(pen, WIDTH, HEIGHT, '#3a0a1e', 0.4)
  })
}

/** Night over the canyon: the bandits are out, and the saloon is lit. */
export async function night(): Promise<Picture> {
  const [moon, cactus, fire] = await Promise.all(['🌕', '🌵', '🔥'].map((one) => figure(one, 256)))
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0a0a3a', [0.3, '#2a1a72'], [0.62, '#8a2f86'], '#ff7a5a'])
    stars(pen, WIDTH, 420, 170, 7)
    glow(pen, [1051, 41], 220, '#ffe6a0', 0.7)
    pen.drawImage(moon!, 1012, 2, 78, 78)
    for (const [x, width, height, seed] of [
      [150, 230, 500, 3],
      [820, 170, 526, 8],
    ] as const)
      mesa(pen, x, 560, width, height, FAR_VIOLET, seed)
    mesa(pen, 1070, 600, 270, 400, VIOLET, 6)
    mesa(pen, -60, 600, 220, 400, VIOLET, 9)
    pen.fillStyle = down(pen, 540, HEIGHT, ['#5c2a6a', '#1c0a34'])
    pen.fillRect(0, 560, WIDTH, HEIGHT)
    house(pen, 12, 268, 176, 'Saloon', NIGHT, 2)
    pen.drawImage(dimmed(cactus!, 0.6, 0.9), 1174, 400, 104, 190)
    vignette(pen, WIDTH, HEIGHT, '#05021a', 0.5)
    glow(pen, [1160, 570], 170, '#ff8a2a', 0.9)
    pen.drawImage(fire!, 1118, 510, 84, 96)
  })
}
