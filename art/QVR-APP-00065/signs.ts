/*
 * Paints the symbols of the reels, each into a cell of one fixed size. Closed bars are still
 * pictures, while the others are redrawn for a moment given by `at`, the place in the cycle, and
 * `life`, how excited the sign is. Most of those start with a shared board of glass and metal,
 * then add tubes, bulbs, rays or a figure on top. Shapes are passed as functions that only add to
 * the current path, so one outline can be filled, clipped and stroked in turn.
 */
import { rays } from '../recipes/backdrop'
import {
  apart,
  around,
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
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { outlined, relief, shine, toned } from '../recipes/light'
import { border } from '../recipes/panel'
import type { Moment } from '../recipes/symbol'
import { BRASS } from '../recipes/theme'
import { neonSign, neonText, tube } from './neon'
import { GAS, theme } from './theme'
import { gecko } from './walls'

/** A cell of the reels. */
export const CELL = [200, 152] as const
const [WIDTH, HEIGHT] = CELL
const MIDDLE: Point = [WIDTH / 2, HEIGHT / 2]

/** The signs of bars that are closed. */
const CLOSED = [
  ['🍸', GAS.pink],
  ['🎷', GAS.amber],
  ['🍒', GAS.lime],
  ['🎸', GAS.violet],
] as const

/**
 * Returns a function, so nothing is painted until it is called. `index` must be from 0 to 3, since
 * taking apart a missing entry throws.
 */
export const closedSign = (index: number) => async (): Promise<Picture> => {
  const [what, colour] = CLOSED[index]!
  const sign = await neonSign(what, 140, colour, { lit: 0.72, body: 0.55 })
  // Centred: (200 - 140) / 2 is 30 and (152 - 140) / 2 is 6.
  return paint(WIDTH, HEIGHT, (pen) => pen.drawImage(sign, 30, 6))
}

/** The board of a sign: glass in metal, dark towards its edge. */
function board(
  pen: Pen,
  path: () => void,
  colour: string,
  life: number,
  { metal = theme.metal, dark = theme.deep } = {},
): void {
  // The shadow comes before the clip, which would cut off all of it that falls outside the board.
  apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 9, shadowOffsetY: 4 }, () => fill(pen, '#000', path))
  pen.save()
  pen.beginPath()
  path()
  pen.clip()
  // `life` brightens the glass: at 0 its middle has no white mixed in, at 1 it has 30%.
  pen.fillStyle = around(pen, MIDDLE, WIDTH * 0.56, [
    mix(mix(dark, colour, 0.62), '#ffffff', life * 0.3),
    [0.55, mix(dark, colour, 0.36 + life * 0.2)],
    mix(dark, colour, 0.1),
  ])
  pen.fillRect(0, 0, WIDTH, HEIGHT)
  pen.fillStyle = down(pen, 0, HEIGHT * 0.5, ['rgba(255,255,255,.26)', 'rgba(255,255,255,.02)'])
  pen.beginPath()
  // The ellipse is centred on the upper edge, so only its lower half shows, as a gloss. An end
  // angle of 7 is more than a full turn and closes it.
  pen.ellipse(WIDTH / 2, 0, WIDTH * 0.55, HEIGHT * 0.46, 0, 0, 7)
  pen.fill()
  pen.restore()
  // Drawn after the clip is lifted, so the metal keeps its full width.
  border(pen, path, { top: 6, bottom: HEIGHT - 6, width: 7, metal })
}

/** Bulbs around a sign; every third is dark, and they run. */
function bulbs(pen: Pen, count: number, place: (part: number) => Point, colour: string, at: number): void {
  // Fifteen steps while `at` goes from 0 to 1. As 15 divides by three, the pattern at the end
  // equals the one at the start; `count` must divide by three too, or the pattern breaks where the
  // ring closes.
  const step = Math.floor(at * 15)
  for (let i = 0; i < count; i++) {
    const [x, y] = place(i / count)
    const on = (i + step) % 3 > 0
    if (on) glow(pen, [x, y], 9, colour, 0.75)
    oval(pen, on ? '#fffbe6' : mix(colour, '#1a0d2a', 0.6), [x, y], 3.1)
  }
}

/**
 * The sides stand in 6 pixels more than top and bottom: an inset of 12 gives x 18, y 12 and a size
 * of 164 by 128.
 */
const rect = (pen: Pen, inset: number, radius: number) => () =>
  pen.roundRect(inset + 6, inset, WIDTH - 12 - 2 * inset, HEIGHT - 2 * inset, radius)

/** A sign of small worth: one blue tube. */
export function blueSign({ at, life }: Moment): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    // Comes first, because everything drawn later inherits the scaling.
    grown(pen, life)
    board(pen, rect(pen, 12, 26), '#1370ff', life)
    // Four whole waves between 0 and 1, so the light, from 0.7 to 1, ends where it began.
    tube(pen, rect(pen, 22, 18), GAS.cyan, 5 + life, 0.85 + 0.15 * Math.cos(at * 8 * Math.PI))
  })
}

/** One of more: cut like a stone, with two pink tubes. */
export function redSign({ at, life }: Moment): Picture {
  const cut = (pen: Pen, inset: number) => () => {
    const [left, right, top, bottom] = [3 + inset, WIDTH - 3 - inset, 6 + inset, HEIGHT - 6 - inset]
    // Corners shrink with the inset, from 28.4 at 4 to 20.4 at 24, which keeps the nested outlines
    // looking parallel.
    const corner = 30 - inset * 0.4
    pen.moveTo(left + corner, top)
    for (const [x, y] of [
      [right - corner, top],
      [right, top + corner],
      [right, bottom - corner],
      [right - corner, bottom],
      [left + corner, bottom],
      [left, bottom - corner],
      [left, top + corner],
    ] as const)
      pen.lineTo(x, y)
    pen.closePath()
  }
  return paint(WIDTH, HEIGHT, (pen) => {
    grown(pen, life)
    board(pen, cut(pen, 4), '#ff1648', life, { metal: BRASS })
    tube(pen, cut(pen, 14), GAS.pink, 5 + life)
    tube(pen, cut(pen, 24), GAS.amber, 3, 0.8 + 0.2 * Math.sin(at * 8 * Math.PI))
  })
}

/**
 * Scales about the middle of the cell, by up to 5% for a `life` of 1. The second shift takes the
 * origin back, so callers go on using cell coordinates.
 */
function grown(pen: Pen, life: number): void {
  const scale = 1 + 0.05 * life
  pen.translate(MIDDLE[0], MIDDLE[1])
  pen.scale(scale, scale)
  pen.translate(-MIDDLE[0], -MIDDLE[1])
}

async function goldDiamond(): Promise<Picture> {
  const plain = await figure('💎', 256)
  const gold = toned(plain, ['#7a3200', [0.3, '#e08a00'], [0.55, '#ffc930'], [0.8, '#fff0a0'], '#ffffff'])
  // A margin of 8 pixels gives the outline of 4 room to lie outside the stone.
  const roomy = paint(272, 272, (pen) => pen.drawImage(gold, 8, 8))
  return relief(outlined(roomy, 4, '#4a1a00'), { depth: 7, strength: 0.5 })
}

/** The dearest signs: a golden diamond among bulbs. `open` (0 to 1) makes room for what it is worth. */
export async function goldenSign({ at, life }: Moment, open = 0): Promise<Picture> {
  const diamond = await goldDiamond()
  return paint(WIDTH, HEIGHT, (pen) => {
    const path = rect(pen, 5, 30)
    board(pen, path, '#ffb300', 0.3 + life * 0.5, { metal: BRASS, dark: '#9a3a00' })
    pen.save()
    pen.beginPath()
    path()
    pen.clip()
    // Fourteen rays stand π/7 apart, and one cycle turns them by just that much, so the last
    // moment runs into the first.
    rays(pen, [100, 70], 130, '#fff0a0', { count: 14, strength: 0.35 + 0.4 * life, turn: (at * Math.PI) / 7 })
    pen.restore()
    bulbs(pen, 30, alongEdge, GAS.amber, at)
    apart(pen, { filter: 'blur(3px)' }, () =>
      fill(pen, fade('#3a0f00', 0.6 * open), () => pen.roundRect(28, 92, 144, 44, 20)),
    )
    // Fully open and at rest the diamond measures 84 instead of 140, and it also moves up by 24,
    // clear of the dark strip that fades in below.
    const size = 140 * (1 - 0.4 * open) * (1 + 0.07 * life)
    apart(pen, { shadowColor: 'rgba(40,10,0,.7)', shadowBlur: 9, shadowOffsetY: 4 }, () =>
      pen.drawImage(shine(diamond, (at * 1.6) % 1.6), 100 - size / 2, 76 - 24 * open - size / 2, size, size),
    )
    sparkle(pen, [132 - 12 * open, 46 - 10 * open], 11 + 9 * life, '#fff3b0', at * 3)
    sparkle(pen, [66 + 10 * open, 60 - 12 * open], 7 + 7 * life, '#fff3b0', -at * 3)
  })
}

/** A place along the inside of the golden sign's edge. */
function alongEdge(part: number): Point {
  const [left, top, width, height] = [21, 15, WIDTH - 42, HEIGHT - 30]
  // The way round is 2 * (158 + 122) = 560 long, clockwise from the upper left. A `part` of 0.5
  // gives 280, the lower right corner.
  const along = part * 2 * (width + height)
  const x = along < width ? along : along < width + height ? width : Math.max(0, 2 * width + height - along)
  const y =
    along < width
      ? 0
      : along < width + height
        ? along - width
        : along < 2 * width + height
          ? height
          : 2 * (width + height) - along
  // Bent at the corners
  const bend = (value: number, size: number) => Math.max(0, 16 - Math.min(value, size - value))
  // Non-zero only within 16 pixels of both sides at once. Right in a corner it is 16 * 0.45 = 7.2,
  // which rounds the path of the bulbs.
  const inwards = Math.min(bend(x, width), bend(y, height)) * 0.45
  return [left + x + (x < width / 2 ? inwards : -inwards), top + y + (y < height / 2 ? inwards : -inwards)]
}

/** The gecko in its ring. Three of them open the free games. */
export async function geckoSign({ at, life }: Moment): Promise<Picture> {
  const body = await gecko()
  return paint(WIDTH, HEIGHT, (pen) => {
    const ring = (radius: number) => () => pen.ellipse(100, 72, radius * 1.12, radius, 0, 0, 7)
    glow(pen, [100, 72], 100, GAS.lime, 0.35 + 0.5 * life)
    board(pen, ring(66), '#7a2cff', 0.25 + life * 0.6, { metal: BRASS })
    tube(pen, ring(57), GAS.lime, 5 + 1.5 * life)
    apart(pen, { shadowColor: 'rgba(0,20,10,.8)', shadowBlur: 8, shadowOffsetY: 4 }, () => {
      pen.translate(100, 66 - 4 * life)
      // The sway is multiplied by `life`, so at 0 the gecko rests at its fixed slant.
      pen.rotate(0.5 + 0.22 * Math.sin(at * 4 * Math.PI) * life)
      const size = 128 * (1 + 0.14 * life)
      pen.drawImage(shine(body, (at - 0.15) / 0.5), -size / 2, -size / 2, size, size)
    })
    neonText(pen, 'BONUS', 100, 143, { size: 40 + 4 * life, colour: GAS.pink, fit: 150 })
    sparkle(pen, [40, 30], 16 * life, '#ffffff', at * 3)
  })
}
