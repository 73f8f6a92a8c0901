/*
 * Paints cloth and its golden trimmings. One function tells how bright a fold is at a place,
 * another turns that into a colour, and both hanging drapes and swags are built from narrow pieces
 * coloured this way. Swags finish with a fringe, and the tied curtain joins two drapes with a rope
 * and a tassel. The seed only shifts the waves, so the same numbers give the same folds.
 */
import { apart, chance, down, fill, mix, type Pen, type Point } from '../recipes/canvas'
import type { Metal } from '../recipes/theme'
import { theme, VELVET } from './theme'

type Cloth = { readonly deep: string; readonly main: string; readonly light: string }

/** How bright a fold is at a place across the cloth, 0 to 1. */
function foldAt(at: number, folds: number, seed: number): number {
  // Two small waves push the place aside by at most 0.029, so the folds are not all equally wide.
  const bent = at + 0.018 * Math.sin(at * 21 + seed) + 0.011 * Math.sin(at * 47 + seed * 3)
  const wave = 0.5 + 0.5 * Math.sin(bent * folds * 2 * Math.PI + seed)
  // The power makes the bright ridges narrower than the dark valleys, and the factor, from 0.56 to
  // 1, lets some folds shine less. The result stays between 0 and 1.
  return wave ** 1.5 * (0.78 + 0.22 * Math.sin(at * 9 + seed * 2))
}

/**
 * Both branches meet in the main colour at 0.55, so there is no jump. A brightness of 0.8 goes
 * 0.29 of the way to the light colour, and even 1 goes only 0.52.
 */
const shade = (cloth: Cloth, bright: number): string =>
  bright < 0.55 ? mix(cloth.deep, cloth.main, bright / 0.55) : mix(cloth.main, cloth.light, (bright - 0.55) * 1.15)

export interface Drape {
  top: number
  bottom: number
  /** Where the cloth begins and ends at a height. */
  left: (y: number) => number
  right: (y: number) => number
  /**
   * Counted over the whole width, so narrower cloth with the same number has tighter folds.
   */
  folds: number
  cloth?: Cloth
  seed?: number
}

/** Cloth that hangs in folds between two lines. */
export function drape(pen: Pen, { top, bottom, left, right, folds, cloth = VELVET, seed = 1 }: Drape): void {
  // About 22 strips make a fold smooth: 6 folds give 132 strips, 30 give 660.
  const strips = Math.max(30, Math.round(folds * 22))
  // The edges are followed in steps of at most 24. The bottom must lie below the top, as equal
  // heights would give no steps to divide by.
  const steps = Math.ceil((bottom - top) / 24)
  const heights = Array.from({ length: steps + 1 }, (_, i) => top + ((bottom - top) * i) / steps)
  const x = (at: number, y: number) => left(y) + (right(y) - left(y)) * at
  for (let i = 0; i < strips; i++)
    fill(pen, shade(cloth, foldAt((i + 0.5) / strips, folds, seed)), () => {
      // Down one side and up the other. Each strip is 0.4 wider on both sides, or fine seams would
      // show between neighbours.
      for (const y of heights) pen.lineTo(x(i / strips, y) - 0.4, y)
      for (const y of [...heights].reverse()) pen.lineTo(x((i + 1) / strips, y) + 0.4, y)
    })
}

/** A garland of cloth between two points of the same height, with a golden fringe. */
export function swag(pen: Pen, [x, y]: Point, width: number, depth: number, cloth: Cloth = VELVET, seed = 1): void {
  const rows = 34
  // A curve of this kind goes only half way to its control point, hence the double depth. With its
  // ends at 0.18 the swag hangs 1.09 times the depth in the middle, 65.4 for a depth of 60.
  const low = (at: number) => y + at * depth * 2
  const hang = (at: number) => {
    pen.beginPath()
    pen.moveTo(x, y + at * depth * 0.18)
    pen.quadraticCurveTo(x + width / 2, low(at), x + width, y + at * depth * 0.18)
  }
  // The dark shape casts the shadow once. The strokes over it have none, or each would darken the
  // one before.
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 16, shadowOffsetY: 9, fillStyle: cloth.deep }, () => {
    hang(1)
    pen.lineTo(x + width, y)
    pen.lineTo(x, y)
    pen.fill()
  })
  for (let i = 0; i <= rows; i++) {
    const at = i / rows
    // The folds run along the garland, so the brightness follows the row. Strokes are 2.4 rows
    // thick and overlap.
    apart(
      pen,
      { strokeStyle: shade(cloth, foldAt(at, 4.5, seed + 1)), lineWidth: (depth / rows) * 2.4, lineCap: 'butt' },
      () => {
        hang(at)
        pen.stroke()
      },
    )
  }
  fringe(
    pen,
    (at) => {
      // The same curve as the lowest stroke, written out: 0.18 of the depth at the ends, 1.09 in
      // the middle. Change both together.
      const rise = 4 * at * (1 - at)
      return [x + width * at, y + depth * 0.18 + rise * (depth - depth * 0.09)]
    },
    width,
  )
}

/** Golden threads that hang from a line. */
export function fringe(
  pen: Pen,
  line: (at: number) => Point,
  width: number,
  length = 15,
  metal: Metal = theme.metal,
): void {
  const random = chance(5)
  // The width only sets how many threads there are, 377 for 1280, while the line sets where they
  // hang. It must be at least 1.7, or the count is 0 and the first place has no value.
  const count = Math.round(width / 3.4)
  for (let i = 0; i <= count; i++) {
    const [x, y] = line(i / count)
    const tone = random()
    apart(pen, { strokeStyle: mix('#8a4b08', '#ffe07a', tone), lineWidth: 2.6 }, () => {
      pen.beginPath()
      pen.moveTo(x, y)
      pen.lineTo(x + (random() - 0.5) * 2, y + length * (0.85 + random() * 0.2))
      pen.stroke()
    })
  }
  // The cord is laid over the roots of the threads, from the thick dark stroke to the thin light
  // one.
  for (const [thick, colour] of [
    [8, metal.dark],
    [6, '#d8921d'],
    [2.4, '#fff0b0'],
  ] as const)
    apart(pen, { strokeStyle: colour, lineWidth: thick }, () => {
      pen.beginPath()
      for (let i = 0; i <= 40; i++) pen.lineTo(...line(i / 40))
      pen.stroke()
    })
}

/** A golden tassel that hangs from a point. */
export function tassel(pen: Pen, [x, y]: Point, size: number): void {
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 4, fillStyle: '#b06c12' }, () => {
    pen.beginPath()
    pen.moveTo(x - size * 0.2, y + size * 0.34)
    pen.lineTo(x + size * 0.2, y + size * 0.34)
    pen.lineTo(x + size * 0.32, y + size * 1.3)
    pen.lineTo(x - size * 0.32, y + size * 1.3)
    pen.fill()
  })
  // Thirteen threads open from 0.18 of the size at the top to 0.31 at the foot, just inside the
  // body.
  for (let i = -6; i <= 6; i++)
    apart(
      pen,
      { strokeStyle: mix('#9a5a0c', '#ffe58c', 0.5 + 0.5 * Math.sin(i * 2.1)), lineWidth: size * 0.055 },
      () => {
        pen.beginPath()
        pen.moveTo(x + i * size * 0.03, y + size * 0.32)
        pen.lineTo(x + i * size * 0.052, y + size * 1.3)
        pen.stroke()
      },
    )
  // Head and collar come last to hide where the threads begin.
  apart(pen, { fillStyle: down(pen, y, y + size * 0.4, ['#fff3bd', '#e59f25', '#8a4b08']) }, () => {
    pen.beginPath()
    pen.arc(x, y + size * 0.18, size * 0.22, 0, 7)
    pen.fill()
    pen.beginPath()
    pen.roundRect(x - size * 0.23, y + size * 0.34, size * 0.46, size * 0.12, 4)
    pen.fill()
  })
}

/** A curtain drawn aside and tied with a golden rope. `side` is 1 at the left edge of a picture, -1 at the right. */
export function tiedCurtain(
  pen: Pen,
  edge: number,
  side: 1 | -1,
  { width = 190, waist = 76, tie = 400, height = 720, seed = 2, cloth = VELVET as Cloth } = {},
): void {
  const inner = (y: number) => {
    const part = y < tie ? y / tie : (y - tie) / (height - tie)
    // The reach shrinks to the waist at the tie and widens again to 0.72 of the width. With width
    // 150, waist 56 and tie 430 it is 150 at the top, about 130 at 215, 56 at the tie and 108 at
    // the foot. The height must be greater than the tie.
    const reach = y < tie ? width - (width - waist) * part ** 2.2 : waist + (width * 0.72 - waist) * part ** 0.7
    return edge + side * reach
  }
  const outer = () => edge - side * 6
  apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 24, shadowOffsetX: side * 8, fillStyle: cloth.deep }, () => {
    pen.beginPath()
    pen.moveTo(outer(), 0)
    for (let y = 0; y <= height; y += 12) pen.lineTo(inner(y), y)
    pen.lineTo(outer(), height)
    pen.fill()
  })
  // At the right edge the inner side lies left. Unswapped, the overlap of the strips would turn
  // into gaps.
  const [left, right] = side > 0 ? [outer, inner] : [inner, outer]
  // Two drapes, so that both have an edge exactly at the tie and the waist keeps its sharp bend.
  drape(pen, { top: 0, bottom: tie, left, right, folds: 6, seed, cloth })
  drape(pen, { top: tie, bottom: height, left, right, folds: 6, seed, cloth })
  const knot: Point = [inner(tie) - side * 4, tie]
  for (const [thick, colour] of [
    [19, '#5c2c04'],
    [15, '#d8921d'],
    [5, '#ffe795'],
  ] as const)
    apart(pen, { strokeStyle: colour, lineWidth: thick }, () => {
      pen.beginPath()
      pen.moveTo(outer(), tie - 22)
      pen.quadraticCurveTo(edge + side * waist * 0.5, tie + 12, ...knot)
      pen.stroke()
    })
  tassel(pen, [knot[0] - side * 8, tie + 4], 46)
}
