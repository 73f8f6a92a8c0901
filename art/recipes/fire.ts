import { chance, type Picture, paint } from './canvas'
import { type Frame, type Frames, sequence } from './sheet'

/** Heat by its colour: red, green, blue and how much it hides. */
const HEAT = [
  [0, [60, 4, 0, 0]],
  [0.2, [150, 18, 2, 0.45]],
  [0.42, [236, 66, 6, 0.85]],
  [0.64, [255, 142, 20, 0.95]],
  [0.84, [255, 214, 84, 1]],
  [1, [255, 250, 214, 1]],
] as const

function colourOf(heat: number): readonly number[] {
  const next = HEAT.findIndex(([at]) => at >= heat)
  if (next <= 0) return HEAT[next < 0 ? HEAT.length - 1 : 0]![1]
  const [[from, low], [to, high]] = [HEAT[next - 1]!, HEAT[next]!]
  const part = (heat - from) / (to - from)
  return low.map((one, i) => one + (high[i]! - one) * part)
}

/** Soft random hills that repeat after so many columns and rows. */
function hills(cols: number, rows: number, seed: number): (x: number, y: number) => number {
  const random = chance(seed)
  const heights = Array.from({ length: cols * rows }, random)
  const wrap = (value: number, length: number) => ((value % length) + length) % length
  const smooth = (part: number) => part * part * (3 - 2 * part)
  return (x, y) => {
    const [left, low] = [Math.floor(x), Math.floor(y)]
    const at = (dx: number, dy: number) => heights[wrap(low + dy, rows) * cols + wrap(left + dx, cols)]!
    const [across, up] = [smooth(x - left), smooth(y - low)]
    const row = (dy: number) => at(0, dy) + (at(1, dy) - at(0, dy)) * across
    return row(0) + (row(1) - row(0)) * up
  }
}

export interface Blaze {
  width: number
  height: number
  /** How many tongues stand side by side, and one above the other. */
  tongues: readonly [across: number, up: number]
  seed?: number
  /** How hot it is at a place, from the left and from the foot, each 0 to 1; below 0 nothing burns. */
  fuel: (x: number, y: number) => number
}

/**
 * Draws fire at a moment of its loop, 0 to 1, in which the flames rise by the picture's height. It has no edges, so
 * a small picture is enough.
 */
export function blaze({ width, height, tongues: [across, up], seed = 1, fuel }: Blaze): (at: number) => Picture {
  const large = hills(across, up, seed)
  const small = hills(across * 2, up * 2, seed + 1)
  const fine = hills(across * 4, up * 4, seed + 2)
  return (at) =>
    paint(width, height, (pen) => {
      const image = pen.createImageData(width, height)
      for (let row = 0; row < height; row++)
        for (let column = 0; column < width; column++) {
          const [x, y] = [(column + 0.5) / width, 1 - (row + 0.5) / height]
          const rise = (y - at) * up
          const sway = 0.35 * large(x * across + 0.5, rise + 0.5)
          const flicker =
            0.5 * large(x * across + sway, rise) +
            0.32 * small(x * across * 2 + sway * 2, rise * 2) +
            0.18 * fine(x * across * 4, rise * 4)
          const heat = fuel(x, y) + (flicker - 0.5) * 1.7
          const [r, g, b, a] = colourOf(Math.min(1, Math.max(0, heat)))
          image.data.set([r!, g!, b!, a! * 255], (row * width + column) * 4)
        }
      pen.putImageData(image, 0, 0)
    })
}

/** The frames of an animation; each picture is shown for two of them. */
export function frames(prefix: string, count: number, draw: (at: number) => Frame): Frames {
  const pictures = Array.from({ length: Math.ceil(count / 2) }, (_, i) => draw((2 * i) / count))
  return sequence(prefix, count, (_, i) => pictures[Math.floor(i / 2)]!)
}
