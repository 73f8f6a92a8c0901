import { apart, glow, oval, type Pen, type Picture, type Point, paint, sparkle } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { outlined, relief, toned } from '../recipes/light'
import type { DrawnSymbol } from '../recipes/symbol'

const SHELL = ['#8a3c00', [0.25, '#e08a08'], [0.55, '#ffc928'], [0.8, '#ffe878'], '#fffbe0'] as const
const EDGE = '#5a2404'

const golden = new Map<number, Promise<Picture>>()

/** A golden egg; it is drawn once for each size. */
export function egg(size = 256): Promise<Picture> {
  const drawn = golden.get(size) ?? layEgg(size)
  golden.set(size, drawn)
  return drawn
}

async function layEgg(size: number): Promise<Picture> {
  const plain = toned(await emoji('🥚', 256), SHELL)
  const lit = relief(plain, { depth: 9, light: '#fffbe0', dark: '#7a2c00', strength: 0.7 })
  const shone = paint(256, 256, (pen) => {
    pen.drawImage(lit, 0, 0)
    apart(pen, { globalCompositeOperation: 'source-atop', filter: 'blur(4px)' }, () =>
      oval(pen, 'rgba(255,255,255,.85)', [98, 84], 13, 30, 0.45),
    )
  })
  return paint(size, size, (pen) => pen.drawImage(outlined(shone, 3, EDGE), 0, 0, size, size))
}

/** Where the shell breaks, as parts of the egg's picture. */
const CRACK: readonly Point[] = [
  [0.1, 0.5],
  [0.24, 0.42],
  [0.34, 0.54],
  [0.45, 0.4],
  [0.55, 0.54],
  [0.66, 0.42],
  [0.76, 0.53],
  [0.9, 0.46],
]
const zigzag = (pen: Pen, size: number) => {
  for (const [x, y] of CRACK) pen.lineTo(x * size, y * size)
}

/** The upper or the lower part of a broken shell. */
export function half(whole: Picture, upper: boolean): Picture {
  const size = whole.width
  return paint(size, size, (pen) => {
    pen.beginPath()
    zigzag(pen, size)
    pen.lineTo(size, upper ? 0 : size)
    pen.lineTo(0, upper ? 0 : size)
    pen.clip()
    pen.drawImage(whole, 0, 0)
    crackLine(pen, size, size / 28, EDGE)
  })
}

function crackLine(pen: Pen, size: number, lineWidth: number, strokeStyle: string): void {
  apart(pen, { globalCompositeOperation: 'source-atop', lineWidth, strokeStyle }, () => {
    pen.beginPath()
    zigzag(pen, size)
    pen.stroke()
  })
}

/** An egg whose crack has run so far. */
export function cracked(whole: Picture, part: number): Picture {
  const size = whole.width
  return paint(size, size, (pen) => {
    pen.drawImage(whole, 0, 0)
    pen.beginPath()
    pen.rect(0, 0, size * (0.18 + 0.64 * part), size)
    pen.clip()
    crackLine(pen, size, size / 14, '#fffbe0')
    crackLine(pen, size, size / 36, EDGE)
  })
}

/** How a hat sits on a chick's head: its place and its size, as parts of the chick's. */
const HATS: Readonly<Record<string, readonly [x: number, y: number, size: number, turn: number]>> = {
  '👒': [0.5, 0, 0.5, -0.06],
  '🧢': [0.5, 0.01, 0.36, 0.06],
  '🎩': [0.51, -0.02, 0.34, 0.1],
  '👑': [0.5, 0, 0.36, -0.05],
}

/** A chick with a hat of its own, from the shell up. */
export async function chick(hat: string): Promise<Picture> {
  const [bird, worn] = await Promise.all([emoji('🐥', 256), emoji(hat, 256)])
  const [x, y, size, turn] = HATS[hat]!
  const dressed = paint(256, 320, (pen) => {
    pen.drawImage(bird, 0, 64)
    pen.translate(256 * x, 64 + 256 * y)
    pen.rotate(turn)
    pen.drawImage(worn, -128 * size, -128 * size, 256 * size, 256 * size)
  })
  return outlined(relief(dressed, { depth: 8, strength: 0.5 }), 3, '#5a2404')
}

const out = (part: number) => 1 - (1 - Math.min(1, Math.max(0, part))) ** 3

/** The shell's box and its foot, where it breaks, and how wide the chick is drawn. */
const [WIDE, HIGH, FOOT, RIM, BIRD] = [290, 245, 276, 148, 262]

/**
 * A chick in its shell. When it moves, the shell closes in a flash; it cracks, the lid flies off, and the chick jumps
 * out and settles as it sits on the reels.
 */
export function hatching(hat: string): DrawnSymbol {
  let parts: Promise<{ bird: Picture; upper: Picture; lower: Picture; whole: Picture }> | undefined
  const draw = async () => {
    const whole = await egg(256)
    return { bird: await chick(hat), upper: half(whole, true), lower: half(whole, false), whole }
  }
  return async ({ at, still }) => {
    parts ??= draw()
    const { bird, upper, lower, whole } = await parts
    return paint(344, 304, (pen) => {
      const opened = still ? 1 : out((at - 0.24) / 0.2)
      glow(pen, [172, 150], 170, '#ffd23a', 0.35 + (still ? 0 : 0.5 * Math.sin(Math.PI * at)))
      if (!opened) {
        apart(pen, {}, () => {
          pen.translate(172, FOOT)
          pen.rotate(Math.sin(at * 90) * 0.07)
          pen.drawImage(cracked(whole, at / 0.2), -WIDE / 2, -HIGH, WIDE, HIGH)
        })
        for (const size of [170, 110]) glow(pen, [172, 150], size, '#ffffff', Math.max(0, 1 - at / 0.13))
        return
      }
      const jump = at < 0.54 ? Math.max(0, Math.sin(((at - 0.24) / 0.3) * Math.PI)) * 15 : 0
      const sway = Math.sin((at - 0.5) * 8 * Math.PI) * 0.08 * Math.min(1, Math.max(0, (at - 0.5) * 8), (1 - at) * 3)
      apart(pen, {}, () => {
        // What is below the crack sits in the shell.
        pen.beginPath()
        pen.rect(0, 0, 344, RIM + 24)
        pen.clip()
        pen.translate(172, RIM + 60)
        pen.rotate(still ? 0 : sway)
        pen.drawImage(bird, -BIRD / 2, 140 * (1 - opened) - 226 - (still ? 0 : jump), BIRD, BIRD * 1.25)
      })
      pen.drawImage(lower, 172 - WIDE / 2, FOOT - HIGH, WIDE, HIGH)
      if (!still && at < 0.62) {
        const flight = (at - 0.24) / 0.38
        apart(pen, { globalAlpha: 1 - flight ** 2 }, () => {
          pen.translate(172 + 140 * flight, RIM - 22 - 60 * Math.sin(flight * 2.6))
          pen.rotate(flight * 2.6)
          pen.drawImage(upper, -WIDE / 2, -0.4 * HIGH, WIDE, HIGH)
        })
      }
      // Above the frame around a win
      write(pen, 'WILD', 172, 280, {
        size: 66,
        face: 'sansita',
        fit: 280,
        material: { fill: ['#ffffff', [0.5, '#ffe27a'], '#ffb01a'], rim: '#ffffff', edge: '#a81c10' },
      })
      if (!still)
        for (let i = 0; i < 6; i++) {
          const bright = Math.max(0, 1 - Math.abs(at - 0.34 - i * 0.09) / 0.12)
          sparkle(pen, [40 + ((i * 97) % 264), 40 + ((i * 61) % 170)], 30 * bright, '#fff6c0', at * 3)
        }
    })
  }
}
