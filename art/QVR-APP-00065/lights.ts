import { apart, chance, fade, glow, type Pen, type Point, paint, sparkle } from '../recipes/canvas'
import { type Frames, sequence } from '../recipes/sheet'
import { tube } from './neon'
import { CELL } from './signs'
import { GAS } from './theme'

/** Room around a cell for what shines out of it. */
const ROOM = 20
const SIZE = [CELL[0] + 2 * ROOM, CELL[1] + 2 * ROOM] as const
const EDGE = { left: ROOM + 1, top: ROOM + 2, width: CELL[0] - 2, height: CELL[1] - 4, radius: 30 }

/** From the middle of the lower, or left, edge of a cell along one half of its outline to the middle of the other side. */
function half(from: 'below' | 'left', mirrored: boolean): Point[] {
  const { left, top, width, height, radius } = EDGE
  const [across, along] = from === 'below' ? [width / 2, height] : [height / 2, width]
  const points: Point[] = []
  const put = (x: number, y: number) => points.push([x, y])
  for (let x = 0; x < across - radius; x += 4) put(x, 0)
  for (let turn = 0; turn <= 8; turn++) {
    const angle = (turn * Math.PI) / 16
    put(across - radius + radius * Math.sin(angle), radius - radius * Math.cos(angle))
  }
  for (let y = radius; y < along - radius; y += 4) put(across, y)
  for (let turn = 0; turn <= 8; turn++) {
    const angle = (turn * Math.PI) / 16
    put(across - radius + radius * Math.cos(angle), along - radius + radius * Math.sin(angle))
  }
  for (let x = across - radius; x >= 0; x -= 4) put(x, along)
  const side = mirrored ? -1 : 1
  return points.map(([x, y]) =>
    from === 'below' ? [left + width / 2 + side * x, top + height - y] : [left + y, top + height / 2 + side * x],
  )
}

const trace = (pen: Pen, points: readonly Point[], from: number, to: number) => () => {
  const part = points.slice(Math.max(0, Math.floor(from * points.length)), Math.ceil(to * points.length))
  part.forEach(([x, y], i) => {
    if (i) pen.lineTo(x, y)
    else pen.moveTo(x, y)
  })
}

const frames = (name: string, count: number, draw: (pen: Pen, at: number) => void): Frames =>
  sequence(name, count, (at) => ({ picture: paint(SIZE[0], SIZE[1], (pen) => draw(pen, at)), stored: 0.7 }))

/** Current that comes in at an edge, runs around a cell both ways, and is gone. It brightens what it passes. */
export const current = (name: string, count: number, from: 'below' | 'left'): Frames =>
  frames(name, count, (pen, at) => {
    const halves = [half(from, false), half(from, true)]
    const head = at / 0.55
    const fading = at < 0.6 ? 1 : (1 - at) / 0.4
    pen.globalAlpha = fading
    for (const points of halves) {
      if (head <= 1.3) {
        tube(pen, trace(pen, points, head - 0.4, head), GAS.cyan, 6)
        const [x, y] = points[Math.min(points.length - 1, Math.floor(head * points.length))]!
        glow(pen, [x, y], 34, '#ffffff', 0.9 * fading)
        sparkle(pen, [x, y], 16 * fading, '#bff8ff', at * 9)
      } else glow(pen, points.at(-1)!, 46, GAS.cyan, fading)
    }
  })

/** The first sign is switched on: sparks fly, and the whole cell flashes. */
export const switchedOn = (name: string, count: number): Frames => {
  const random = chance(8)
  const sparks = Array.from({ length: 16 }, () => ({
    turn: random() * 7,
    reach: 40 + random() * 76,
    size: 6 + random() * 9,
  }))
  return frames(name, count, (pen, at) => {
    const flash = at < 0.12 ? at / 0.12 : Math.max(0, 1 - (at - 0.12) / 0.7)
    const flicker = at < 0.4 ? 0.65 + 0.35 * Math.cos(at * 75) : 1
    apart(pen, { globalAlpha: flash * flicker }, () => {
      for (const mirrored of [false, true]) tube(pen, trace(pen, half('left', mirrored), 0, 1), GAS.lime, 7)
    })
    glow(pen, [SIZE[0] / 2, SIZE[1] / 2], 105, GAS.lime, flash * flicker * 0.6)
    for (const { turn, reach, size } of sparks) {
      const far = reach * Math.min(1, at * 1.7) ** 0.6
      const place: Point = [SIZE[0] / 2 + Math.cos(turn) * far * 1.2, SIZE[1] / 2 + Math.sin(turn) * far * 0.8]
      sparkle(pen, place, size * Math.max(0, 1 - at * 1.3), '#eaffb0', turn)
    }
  })
}

/** The tube behind a cell, which fills from the edge where the current comes in, and stays alight. */
export const filled = (name: string, count: number, from: 'below' | 'left', colour: string = GAS.cyan): Frames =>
  frames(name, count, (pen, at) => {
    const full = Math.min(1, (at + 1 / count) * 1.6)
    const middle: Point = [SIZE[0] / 2, SIZE[1] / 2]
    glow(pen, middle, 118, colour, 0.5 * full)
    // The joint with the sign before
    const joint = half(from, false)[0]!
    tube(
      pen,
      () => {
        pen.moveTo(joint[0], joint[1])
        if (from === 'below') pen.lineTo(joint[0], joint[1] + ROOM - 6)
        else pen.lineTo(joint[0] - ROOM + 6, joint[1])
      },
      '#ffffff',
      9,
    )
    for (const mirrored of [false, true]) tube(pen, trace(pen, half(from, mirrored), 0, full), colour, 7)
  })

/** The light around a golden sign, which swells and falls. */
export const goldenGlow = (name: string, count: number): Frames =>
  frames(name, count, (pen, at) => {
    const strength = 0.75 - 0.25 * Math.cos(2 * Math.PI * at)
    glow(pen, [SIZE[0] / 2, SIZE[1] / 2], 120, GAS.amber, 0.9 * strength)
    for (const mirrored of [false, true])
      tube(pen, trace(pen, half('left', mirrored), 0, 1), GAS.amber, 5 + 3 * strength)
  })

/** Where and when it bursts, `when` running from 0 to 1. */
export type Burst = readonly [x: number, y: number, when: number, size: number, colour: string]

/** Fireworks over the roofs. */
export function fireworks(
  name: string,
  count: number,
  [width, height]: readonly [number, number],
  bursts: readonly Burst[],
): Frames {
  const random = chance(width + bursts.length)
  const rays = Array.from({ length: 26 }, () => [random() * 7, 0.55 + 0.45 * random()] as const)
  return sequence(name, count, (at) => {
    const picture = paint(width, height, (pen) => {
      for (const [x, y, when, size, colour] of bursts) {
        const age = (at - when) / 0.5
        if (age <= 0 || age >= 1) continue
        const open = 1 - (1 - age) ** 3
        glow(pen, [x, y], size * 0.9 * open, colour, 0.5 * (1 - age))
        for (const [turn, far] of rays) {
          const reach = size * open * far
          const end: Point = [x + Math.cos(turn) * reach, y + Math.sin(turn) * reach + 16 * age * age]
          apart(pen, { strokeStyle: fade(colour, 1 - age), lineWidth: 2.4 }, () => {
            pen.beginPath()
            pen.moveTo(x + Math.cos(turn) * reach * 0.62, y + Math.sin(turn) * reach * 0.62 + 9 * age * age)
            pen.lineTo(...end)
            pen.stroke()
          })
          sparkle(pen, end, 5.5 * (1 - age) + 1, colour, turn)
        }
      }
    })
    return { picture, stored: 0.6 }
  })
}
