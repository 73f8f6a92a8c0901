import {
  apart,
  chance,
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
import { type Frames, held, sequence } from '../recipes/sheet'
import { CELL } from './balls'
import { PAINT } from './theme'

// Lamps around the reels

type Colour = 'red' | 'blue' | 'gold'
const LAMP: Record<Colour, string> = { red: '#ff3b4e', blue: '#3fb8ff', gold: '#ffd23f' }
const [SEGMENT, BULBS] = [172, 7]

function bulb(pen: Pen, x: number, y: number, colour: string, lit: boolean, size = 5): void {
  if (lit) glow(pen, [x, y], size * 3, colour, 0.9)
  oval(pen, lit ? mix(colour, '#ffffff', 0.65) : mix(colour, '#0a0a30', 0.7), [x, y], size)
}

const row = (pen: Pen, colour: string, size: number, lit: (i: number) => boolean, left = 0) => {
  for (let i = 0; i < BULBS; i++) if (lit(i)) bulb(pen, left + ((i + 0.5) * SEGMENT) / BULBS, 15, colour, true, size)
}

/** Lamps above or below a reel that run: every third, or every second, is dark. */
export const lamps = (prefix: string, count: number, colour: Colour, phases: number): Frames =>
  sequence(prefix, count, (_, frame) => {
    const phase = Math.floor(frame / 5) % phases
    return paint(SEGMENT, 30, (pen) => row(pen, LAMP[colour], phases > 2 ? 5 : 4, (i) => (i + phase) % phases === 0))
  })

/** All lamps of the window's width. */
export const strip = (colour: Colour, size: number): Picture =>
  paint(876, 30, (pen) => {
    for (let reel = 0; reel < 5; reel++) row(pen, LAMP[colour], size, () => true, reel * 176)
  })

/** A light that runs along the upper edge of the frame. */
export const runningLight = (prefix: string, count: number): Frames =>
  held(prefix, count, 1, 0.6, (at) =>
    paint(920, 30, (pen) => {
      for (const side of [-1, 1])
        for (let i = 0; i < 9; i++) {
          const x = 460 + side * (at * 480 - i * 11)
          if (Math.abs(x - 460) < 455 && side * (x - 460) > 0) glow(pen, [x, 15], 15 - i, '#fff0a0', 0.95 - i * 0.1)
        }
    }),
  )

/** The lamps on both sides of the reels. */
export const sides = (lit: boolean): Picture =>
  paint(940, 504, (pen) => {
    for (const x of [17, 923]) for (let y = 21; y < 500; y += 42) bulb(pen, x, y, '#ffd23f', lit, 5)
  })

// The way of a win

const [WIDE, HIGH] = [CELL[0] + 40, CELL[1] + 60]
const MIDDLE: Point = [WIDE / 2, HIGH / 2]
const RADIUS = 61

const ring = (pen: Pen, from: number, to: number, colour: string, width: number) => {
  for (const [thick, shade, alpha] of [
    [width * 2.6, colour, 0.3],
    [width, colour, 1],
    [width * 0.4, '#ffffff', 0.95],
  ] as const)
    apart(pen, { lineWidth: thick, strokeStyle: shade, globalAlpha: pen.globalAlpha * alpha }, () => {
      pen.beginPath()
      pen.arc(...MIDDLE, RADIUS, from, to)
      pen.stroke()
    })
}

const frames = (prefix: string, count: number, draw: (pen: Pen, at: number) => void): Frames =>
  sequence(prefix, count, (at) => ({ picture: paint(WIDE, HIGH, (pen) => draw(pen, at)), stored: 0.6 }))

/** A jet of water that shoots in from the left, runs around a ball both ways, and splashes. */
export const jet = (prefix: string, count: number): Frames => {
  const random = chance(5)
  const drops = Array.from({ length: 14 }, () => [random() * 2 - 1, 20 + random() * 34, 2 + random() * 3] as const)
  return frames(prefix, count, (pen, at) => {
    const head = Math.min(1, at / 0.5)
    pen.globalAlpha = at < 0.6 ? 1 : (1 - at) / 0.4
    for (const side of [-1, 1]) {
      const [from, to] = [Math.PI + side * Math.max(0, head - 0.45) * Math.PI, Math.PI + side * head * Math.PI]
      ring(pen, Math.min(from, to), Math.max(from, to), PAINT.foam, 7)
    }
    if (at > 0.42)
      for (const [turn, far, size] of drops) {
        const reach = far * ((at - 0.42) / 0.58)
        apart(pen, { fillStyle: '#e8fbff' }, () => {
          pen.beginPath()
          pen.arc(MIDDLE[0] + RADIUS + Math.cos(turn) * reach - 6, MIDDLE[1] + Math.sin(turn) * reach, size, 0, 7)
          pen.fill()
        })
      }
  })
}

/** The light behind a ball, which fills from the side where the water comes in, and stays. */
export const filled = (prefix: string, count: number, from: 'left' | 'below', colour: string = PAINT.foam): Frames =>
  frames(prefix, count, (pen, at) => {
    const full = Math.min(1, (at + 1 / count) * 1.7)
    const start = from === 'left' ? Math.PI : Math.PI / 2
    glow(pen, MIDDLE, 92, colour, 0.75 * full)
    // The joint with the ball before
    const [x, y] = from === 'left' ? [MIDDLE[0] - CELL[0] / 2, MIDDLE[1]] : [MIDDLE[0], MIDDLE[1] + CELL[1] / 2]
    for (const [thick, shade] of [
      [16, colour],
      [7, '#ffffff'],
    ] as const)
      apart(pen, { lineWidth: thick, strokeStyle: shade, globalAlpha: 0.9 }, () => {
        pen.beginPath()
        pen.moveTo(x - (from === 'left' ? 30 : 0), y + (from === 'left' ? 0 : 14))
        pen.lineTo(MIDDLE[0] - (from === 'left' ? RADIUS : 0), MIDDLE[1] + (from === 'left' ? 0 : RADIUS))
        pen.stroke()
      })
    ring(pen, start - full * Math.PI, start + full * Math.PI, colour, 7)
  })

/** The light around a golden ball, which swells and falls. */
export const goldenGlow = (prefix: string, count: number): Frames =>
  frames(prefix, count, (pen, at) => {
    const strength = 0.75 - 0.25 * Math.cos(2 * Math.PI * at)
    glow(pen, MIDDLE, 94, PAINT.gold, 0.95 * strength)
    ring(pen, 0, 7, PAINT.gold, 4 + 4 * strength)
  })

/** Sparks that fly from the middle. */
export const burst = (prefix: string, count: number, colour: string, size: number): Frames => {
  const random = chance(count)
  const sparks = Array.from({ length: 18 }, () => [random() * 7, 0.45 + 0.55 * random(), 6 + random() * 10] as const)
  return frames(prefix, count, (pen, at) => {
    const fading = 1 - at
    glow(pen, MIDDLE, 90 * size, colour, Math.min(1, at * 12) * fading * 0.85)
    for (const [turn, far, star] of sparks) {
      const reach = 96 * size * far * (1 - (1 - at) ** 2.4)
      sparkle(
        pen,
        [MIDDLE[0] + Math.cos(turn) * reach, MIDDLE[1] + Math.sin(turn) * reach * 0.9],
        star * fading,
        colour,
        turn,
      )
    }
  })
}

/** Rings of light that grow, or are drawn in. */
export const rings = (prefix: string, count: number, colour: string, inwards = false): Frames =>
  frames(prefix, count, (pen, at) => {
    for (const delay of [0, 0.3]) {
      const age = (at - delay) / 0.7
      if (age <= 0 || age >= 1) continue
      const reach = RADIUS * (inwards ? 1.5 - 0.55 * age : 0.8 + 0.7 * age)
      apart(pen, { globalAlpha: Math.sin(Math.PI * age), lineWidth: 6, strokeStyle: colour }, () => {
        pen.shadowColor = colour
        pen.shadowBlur = 12
        pen.beginPath()
        pen.arc(...MIDDLE, reach, 0, 7)
        pen.stroke()
      })
    }
  })

// The show over the bay

/** A rocket bursts and its stars sink: a ball, a palm or a double ring. */
export const firework = (prefix: string, count: number, kind: 1 | 2 | 3): Frames => {
  const random = chance(kind * 31)
  const colours = [
    ['#ffe45c', '#ff5a4e'],
    ['#6fe0ff', '#ffffff'],
    ['#ff7ac8', '#ffd23f'],
  ][kind - 1]!
  const rays = Array.from(
    { length: 34 },
    (_, i) =>
      [
        (i / 34) * 2 * Math.PI + random() * 0.1,
        kind === 3 ? (i % 2 ? 1 : 0.58) : 0.6 + 0.4 * random(),
        colours[i % 2]!,
      ] as const,
  )
  return held(prefix, count, 3, 0.7, (at) =>
    paint(220, 220, (pen) => {
      const middle: Point = [110, 100]
      if (at < 0.12) {
        const y = 215 - (at / 0.12) * 115
        glow(pen, [110, y], 12, '#fff0a0')
        return
      }
      const age = (at - 0.12) / 0.88
      const open = 1 - (1 - Math.min(1, age * 1.3)) ** 3
      const fading = age < 0.45 ? 1 : (1 - age) / 0.55
      glow(pen, middle, 100 * open, colours[0]!, 0.45 * (1 - age) ** 2)
      for (const [turn, far, colour] of rays) {
        const at2 = (part: number): Point => [
          middle[0] + Math.cos(turn) * 96 * open * far * part,
          middle[1] + Math.sin(turn) * 92 * open * far * part + (kind === 2 ? 34 : 18) * age * age * part,
        ]
        apart(pen, { strokeStyle: fade(colour, 0.75 * fading), lineWidth: 2 }, () => {
          pen.beginPath()
          pen.moveTo(...at2(0.62))
          pen.lineTo(...at2(1))
          pen.stroke()
        })
        sparkle(pen, at2(1), 6 * fading + 0.5, colour, turn)
      }
    }),
  )
}

/** A jet of a fountain rises, stands, and falls; it is lit from below. */
export const fountain = (prefix: string, count: number): Frames => {
  const random = chance(77)
  const drops = Array.from({ length: 70 }, () => [random(), random() * 2 - 1, random()] as const)
  return held(prefix, count, 2, 0.8, (at) =>
    paint(80, 220, (pen) => {
      const high = 190 * Math.sin(Math.PI * Math.min(1, at * 1.05)) ** 0.7
      if (high < 3) return
      const top = 212 - high
      const colour = mix('#4fd0ff', '#c58aff', 0.5 + 0.5 * Math.sin(at * 6))
      glow(pen, [40, 212], 38, colour, 0.8)
      const light = pen.createLinearGradient(0, top, 0, 212)
      light.addColorStop(0, fade('#ffffff', 0.15))
      light.addColorStop(0.3, fade('#ffffff', 0.85))
      light.addColorStop(1, fade(colour, 0.9))
      fill(pen, light, () => {
        pen.moveTo(35, 212)
        pen.quadraticCurveTo(37, top + high * 0.3, 33, top + 8)
        pen.quadraticCurveTo(40, top - 6, 47, top + 8)
        pen.quadraticCurveTo(43, top + high * 0.3, 45, 212)
      })
      for (const [when, aside, size] of drops) {
        const age = (when + at * 3) % 1
        const x = 40 + aside * 32 * age
        const y = top + 6 + age * age * high * 0.8 - 10 * Math.sin(age * 3)
        oval(pen, fade('#eafcff', 0.85 * (1 - age)), [x, y], 1 + 2 * size)
      }
    }),
  )
}
