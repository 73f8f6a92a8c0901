import { type Canvas, createCanvas, type SKRSContext2D } from '@napi-rs/canvas'

/** A drawn picture. Places in it are measured from its upper-left corner, y downwards. */
export type Picture = Canvas
export type Pen = SKRSContext2D
export type Point = readonly [x: number, y: number]
/** Colours from the first to the last place, evenly spread unless they say where they stand (0 to 1). */
export type Stops = readonly (string | readonly [at: number, colour: string])[]

/**
 * A new picture: `paint(64, 64, (pen) => pen.fillRect(0, 0, 64, 64))`.
 * What is 1280 wide counts as scenery, and goes on at its sides as in a mirror, unless it is 720 high.
 */
export function paint(width: number, height: number, draw: (pen: Pen) => void): Picture {
  const picture = createCanvas(Math.max(1, Math.round(width)), Math.max(1, Math.round(height)))
  const pen = picture.getContext('2d')
  pen.imageSmoothingQuality = 'high'
  pen.lineJoin = 'round'
  pen.lineCap = 'round'
  draw(pen)
  return picture
}

/** So much of lying scenery lies above the frame of its scene, and as much below. */
export const ABOVE = 120
/** How large scenery is painted, and how much of that lies above the frame. */
const SCENERY = { lying: { width: 1280, height: 960, above: ABOVE }, upright: { width: 960, height: 1680, above: 200 } }

/**
 * Scenery, painted as high as the highest screen. The pen stands at the upper edge of the frame: what lies above 0 and
 * below its foot is seen on tablets and on phones in the hand. Upright the frame's 720 are the middle of 960.
 */
export function scenery(draw: (pen: Pen) => void, format: keyof typeof SCENERY = 'lying'): Picture {
  const { width, height, above } = SCENERY[format]
  return paint(width, height, (pen) => {
    pen.translate(0, above)
    draw(pen)
  })
}

/** How far a picture goes on above and below its frame. */
export function beyond({ canvas: { width, height } }: Pen): number {
  return Object.values(SCENERY).find((one) => one.width === width && one.height === height)?.above ?? 0
}

/** Fills the whole picture, above and below its frame too. */
export function fillAll(pen: Pen): void {
  const { width, height } = pen.canvas
  pen.fillRect(-width, -height, 3 * width, 3 * height)
}

/** Colours along a line. */
export function along(pen: Pen, from: Point, to: Point, stops: Stops) {
  return withStops(pen.createLinearGradient(from[0], from[1], to[0], to[1]), stops)
}

/** Colours from the top to the bottom. */
export function down(pen: Pen, top: number, bottom: number, stops: Stops) {
  return along(pen, [0, top], [0, bottom], stops)
}

/** Colours from a middle outwards. */
export function around(pen: Pen, [x, y]: Point, radius: number, stops: Stops) {
  return withStops(pen.createRadialGradient(x, y, 0, x, y, radius), stops)
}

function withStops(gradient: CanvasGradient, stops: Stops): CanvasGradient {
  for (const [i, stop] of stops.entries()) {
    const [at, colour] = typeof stop === 'string' ? [i / Math.max(1, stops.length - 1), stop] : stop
    gradient.addColorStop(at, colour)
  }
  return gradient
}

/** Draws with settings that end with it. */
export function apart(pen: Pen, settings: Partial<Pen>, draw: () => void): void {
  pen.save()
  Object.assign(pen, settings)
  draw()
  pen.restore()
}

/** Fills a shape: `fill(pen, '#fff', () => pen.roundRect(0, 0, 64, 32, 8))`. The pen keeps the colour. */
export function fill(pen: Pen, colour: Pen['fillStyle'], shape: () => void): void {
  pen.fillStyle = colour
  pen.beginPath()
  shape()
  pen.fill()
}

/** Fills a circle, or an oval that reaches `wide` and `high` from its middle. */
export function oval(pen: Pen, colour: Pen['fillStyle'], [x, y]: Point, wide: number, high = wide, turn = 0): void {
  fill(pen, colour, () => pen.ellipse(x, y, wide, high, turn, 0, 7))
}

/** A soft light. */
export function glow(pen: Pen, at: Point, radius: number, colour: string, strength = 1): void {
  apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: strength }, () => {
    pen.fillStyle = around(pen, at, radius, [colour, [0.35, fade(colour, 0.35)], fade(colour, 0)])
    pen.fillRect(at[0] - radius, at[1] - radius, 2 * radius, 2 * radius)
  })
}

/** A star of light with four rays. */
export function sparkle(pen: Pen, [x, y]: Point, size: number, colour = '#fff', turn = 0): void {
  if (size <= 0) return
  glow(pen, [x, y], size * 0.7, colour, 0.7)
  apart(pen, { fillStyle: '#fff' }, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    pen.beginPath()
    for (let i = 0; i < 8; i++) {
      const reach = i % 2 ? size * 0.09 : size
      pen.lineTo(Math.cos((i * Math.PI) / 4) * reach, Math.sin((i * Math.PI) / 4) * reach)
    }
    pen.fill()
  })
}

/** A five-pointed star as a path. */
export function starPath(pen: Pen, [x, y]: Point, radius: number, points = 5, waist = 0.48): void {
  pen.beginPath()
  for (let i = 0; i < 2 * points; i++) {
    const reach = i % 2 ? radius * waist : radius
    const turn = (i * Math.PI) / points - Math.PI / 2
    pen.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach)
  }
  pen.closePath()
}

/** A colour `#rgb` or `#rrggbb` that lets light through. */
export function fade(colour: string, alpha: number): string {
  const [r, g, b] = channels(colour)
  return `rgba(${r},${g},${b},${alpha})`
}

/** A colour between two. */
export function mix(from: string, to: string, part: number): string {
  const [a, b] = [channels(from), channels(to)]
  return `#${a.map((value, i) => toHex(value + (b[i]! - value) * part)).join('')}`
}

/** How light a colour is, from 0 to 1. */
export function brightness(colour: string): number {
  const [r, g, b] = channels(colour) as [number, number, number]
  return (0.3 * r + 0.59 * g + 0.11 * b) / 255
}

const toHex = (value: number) =>
  Math.round(Math.min(255, Math.max(0, value)))
    .toString(16)
    .padStart(2, '0')

function channels(colour: string): number[] {
  const digits = colour.length < 7 ? [...colour.slice(1)].map((digit) => digit + digit) : colour.slice(1).match(/../g)!
  return digits.slice(0, 3).map((pair) => Number.parseInt(pair, 16))
}

/** Numbers from 0 to 1 that are the same each time, so that a picture is. */
export function chance(seed: number): () => number {
  let state = seed
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let t = Math.imul(state ^ (state >>> 15), 1 | state)
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}
