import { apart, around, chance, mix, type Pen, type Picture, paint } from '../recipes/canvas'

export interface Foliage {
  heart: string
  main: string
  tip: string
}
export const SCARLET: Foliage = { heart: '#ffb347', main: '#f0421c', tip: '#a30f22' }
export const AMBER: Foliage = { heart: '#fff0a0', main: '#ffb01f', tip: '#e0600c' }
export const CRIMSON: Foliage = { heart: '#ff6a4a', main: '#c21836', tip: '#5e0626' }
/** The leaf that can turn into anything. */
export const MAGIC: Foliage = { heart: '#fff27a', main: '#ffb800', tip: '#f26a00' }
const AUTUMN = [SCARLET, AMBER, CRIMSON, SCARLET] as const

/** The lobes of a leaf from one side of the stalk to the other: where they point, in degrees, and how far. */
const LOBES = [
  [-116, 0.64],
  [-58, 0.94],
  [0, 1.04],
  [58, 0.94],
  [116, 0.64],
] as const

const towards = (degrees: number, reach: number): [number, number] => {
  const turn = ((degrees - 90) * Math.PI) / 180
  return [Math.cos(turn) * reach, Math.sin(turn) * reach]
}

/** A leaf of the Japanese maple around (0, 0), its tip upwards. */
export function mapleLeaf(pen: Pen, radius: number, { heart, main, tip }: Foliage = SCARLET): void {
  const edge = () => {
    pen.beginPath()
    pen.moveTo(...towards(180, radius * 0.12))
    for (const [i, [degrees, reach]] of LOBES.entries()) {
      const [x, y] = towards(degrees, reach * radius)
      pen.quadraticCurveTo(...towards(degrees - 24, reach * radius * 0.7), x, y)
      const next = LOBES[i + 1]
      const valley = next ? towards((degrees + next[0]) / 2, radius * 0.48) : towards(180, radius * 0.12)
      pen.quadraticCurveTo(...towards(degrees + 24, reach * radius * 0.7), ...valley)
    }
    pen.closePath()
  }
  apart(pen, { strokeStyle: mix(tip, '#2a0a00', 0.3), lineWidth: Math.max(1.2, radius * 0.06) }, () => {
    pen.beginPath()
    pen.moveTo(0, 0)
    pen.quadraticCurveTo(radius * 0.02, radius * 0.45, radius * 0.16, radius * 0.72)
    pen.stroke()
  })
  pen.fillStyle = around(pen, [0, 0], radius, [heart, [0.4, main], tip])
  edge()
  pen.fill()
  apart(
    pen,
    { strokeStyle: mix(heart, '#ffffff', 0.3), lineWidth: Math.max(0.7, radius * 0.03), globalAlpha: 0.6 },
    () => {
      for (const [degrees, reach] of LOBES) {
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(...towards(degrees, reach * radius * 0.82))
        pen.stroke()
      }
    },
  )
}

/** Puts a leaf somewhere, turned and seen from the side; `far` ones lie in the shade. */
export function fallen(
  pen: Pen,
  [x, y]: readonly [number, number],
  radius: number,
  { turn = 0, flat = 1, far = 0, foliage = SCARLET as Foliage } = {},
): void {
  const shade = (colour: string) => mix(colour, '#3a0a2a', far)
  apart(pen, {}, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    pen.scale(1, flat)
    mapleLeaf(pen, radius, { heart: shade(foliage.heart), main: shade(foliage.main), tip: shade(foliage.tip) })
  })
}

/** Leaves in a room, from the back to the front; `inside` says how dense they are at a place (0 to 1). */
export function heap(
  pen: Pen,
  width: number,
  height: number,
  {
    count,
    size,
    seed = 1,
    flat = 1,
    inside = () => 1,
  }: {
    count: number
    size: number
    seed?: number
    flat?: number
    inside?: (x: number, y: number) => number
  },
): void {
  const random = chance(seed)
  for (let i = 0; i < count; i++) {
    const [x, y, sure] = [random() * width, random() * height, random()]
    const [turn, grown, kind] = [random() * 7, 0.7 + random() * 0.6, random()]
    if (sure > inside(x, y)) continue
    const far = 0.5 * (1 - i / count)
    fallen(pen, [x, y], size * grown, { turn, flat, far, foliage: AUTUMN[Math.floor(kind * AUTUMN.length)] })
  }
}

/** A gust that hides what is behind it, with single leaves around it. */
export function gust(width: number, height: number, seed: number): Picture {
  const inside = (x: number, y: number) => {
    const edge = Math.min(x, width - x, y, height - y)
    return Math.min(1, Math.max(0, (edge - 74) / 40))
  }
  return paint(width, height, (pen) => {
    pen.shadowColor = 'rgba(40,0,20,.55)'
    pen.shadowBlur = 10
    pen.shadowOffsetY = 4
    heap(pen, width, height, { count: Math.round((width * height) / 800), size: 74, seed, inside })
  })
}

/** A branch that hangs into the picture, full of leaves. */
export function branch(
  pen: Pen,
  from: readonly [number, number],
  to: readonly [number, number],
  { size = 24, count = 60, spread = 60, seed = 1, far = 0 } = {},
): void {
  const random = chance(seed)
  const bend = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 - spread * 0.5] as const
  const at = (t: number): [number, number] => [
    (1 - t) ** 2 * from[0] + 2 * t * (1 - t) * bend[0] + t * t * to[0],
    (1 - t) ** 2 * from[1] + 2 * t * (1 - t) * bend[1] + t * t * to[1],
  ]
  apart(pen, { strokeStyle: mix('#4a1f1a', '#1a0a2e', far) }, () => {
    for (let i = 0; i < 24; i++) {
      pen.lineWidth = size * 0.5 * (1 - i / 26)
      pen.beginPath()
      pen.moveTo(...at(i / 24))
      pen.lineTo(...at((i + 1.2) / 24))
      pen.stroke()
    }
  })
  for (let i = 0; i < count; i++) {
    const [x, y] = at(0.1 + 0.95 * random() ** 0.8)
    const place = [x + (random() + random() - 1) * spread, y + (random() + random() - 0.8) * spread] as const
    fallen(pen, place, size * (0.7 + 0.6 * random()), {
      turn: Math.PI * (0.6 + 0.8 * random()),
      flat: 0.7 + 0.3 * random(),
      far: far + 0.45 * (1 - i / count),
      foliage: AUTUMN[Math.floor(random() * AUTUMN.length)],
    })
  }
}

/** A leaf by itself, in a square. */
export const singleLeaf = (size: number, foliage: Foliage): Picture =>
  paint(size, size, (pen) => fallen(pen, [size * 0.5, size * 0.52], size * 0.45, { turn: 0.15, foliage }))
