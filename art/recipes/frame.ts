/*
 * Paints the two layers of a reel window: the ground that symbols run on, and the frame around it.
 * Both take their measures from `windowSize`, but the frame's picture is larger by `margin` on
 * each side, so it lies at minus `margin` from the ground's corner to fit. Each layer is built
 * from back to front, and later strokes cover parts of earlier ones.
 */
import { apart, down, fade, mix, oval, type Pen, type Picture, paint } from './canvas'
import { border } from './panel'
import { DUSK, type Theme } from './theme'

/** The reels' window: columns, rows, the size of a cell and the gap between reels. */
export interface Window {
  cols: number
  rows: number
  cell: readonly [width: number, height: number]
  gap: number
}
export const FIVE_BY_THREE: Window = { cols: 5, rows: 3, cell: [172, 152], gap: 4 }

/**
 * Gaps count only between reels: five of 172 with four gaps of 4 make 876, and three rows of 152
 * make 456.
 */
export const windowSize = ({ cols, rows, cell, gap }: Window): [number, number] => [
  cols * cell[0] + (cols - 1) * gap,
  rows * cell[1],
]

/** What the symbols run on: rounded columns, lit in their middle, dark towards top and bottom. */
export function reelGround(theme: Theme = DUSK, window = FIVE_BY_THREE, colour = theme.main): Picture {
  const [width, height] = windowSize(window)
  return paint(width, height, (pen) => {
    pen.fillStyle = theme.deep
    pen.fillRect(0, 0, width, height)
    for (let reel = 0; reel < window.cols; reel++) {
      const x = reel * (window.cell[0] + window.gap)
      const wide = window.cell[0]
      // The shade at both sides of a column, 72% of the way to the theme's deep colour, makes it
      // look round.
      const dark = mix(colour, theme.deep, 0.72)
      const strip = pen.createLinearGradient(x, 0, x + wide, 0)
      for (const [at, shade] of [
        [0, dark],
        [0.22, mix(dark, colour, 0.7)],
        [0.5, mix(colour, '#ffffff', 0.1)],
        [0.78, mix(dark, colour, 0.7)],
        [1, dark],
      ] as const)
        strip.addColorStop(at, shade)
      pen.fillStyle = strip
      pen.fillRect(x, 0, wide, height)
      // Starts at 1, so lines lie only between rows, 14 short of the column's sides.
      for (let row = 1; row < window.rows; row++) {
        pen.fillStyle = fade(theme.bright, 0.1)
        pen.fillRect(x + 14, row * window.cell[1] - 1, wide - 28, 1.5)
      }
      // The first reel has no gap before it. For the second, x is 176 and the line covers 173 to
      // 175, the middle of the gap.
      if (reel) {
        pen.fillStyle = down(pen, 0, height, [
          mix(theme.bright, theme.deep, 0.7),
          mix(theme.bright, theme.deep, 0.35),
          mix(theme.bright, theme.deep, 0.7),
        ])
        pen.fillRect(x - window.gap / 2 - 1, 0, 2, height)
      }
    }
    // Laid over columns and lines together, so that all of them darken alike; the middle from 12%
    // to 88% stays clear.
    pen.fillStyle = down(pen, 0, height, [
      fade(theme.deep, 0.85),
      [0.12, fade(theme.deep, 0)],
      [0.88, fade(theme.deep, 0)],
      fade(theme.deep, 0.85),
    ])
    pen.fillRect(0, 0, width, height)
  })
}

/**
 * The frame around the reels, open in its middle; `margin` is how far the picture reaches beyond the window.
 * Ornaments are the game's own: draw them over it.
 */
export function reelFrame(
  theme: Theme = DUSK,
  { window = FIVE_BY_THREE, margin = 60, thick = 24, inlay = theme.main } = {},
  ornaments?: (pen: Pen, width: number, height: number) => void,
): Picture {
  const [w, h] = windowSize(window)
  return paint(w + 2 * margin, h + 2 * margin, (pen) => {
    // From here (0, 0) is the window's upper-left corner, and the frame lies at negative places or
    // beyond w and h.
    pen.translate(margin, margin)
    // Only adds the outline, `out` beyond the window; whoever calls it begins the path and strokes
    // it.
    const rim = (out: number, radius: number) => () => pen.roundRect(-out, -out, w + 2 * out, h + 2 * out, radius)
    const ring = (out: number, width: number, colour: Pen['strokeStyle']) => {
      pen.beginPath()
      rim(out, 14 + out)()
      pen.lineWidth = width
      pen.strokeStyle = colour
      pen.stroke()
    }
    // shadow outwards and into the window
    apart(pen, { shadowColor: 'rgba(0,0,0,.75)', shadowBlur: 22, shadowOffsetY: 8 }, () =>
      ring(thick / 2 + 2, thick, theme.deep),
    )
    // Must come before the inlay, which covers the outer half of this blurred line and leaves the
    // inner half as shade in the window.
    apart(pen, { filter: 'blur(5px)', globalAlpha: 0.75 }, () => ring(0, 8, '#000'))
    ring(
      thick / 2,
      thick,
      down(pen, 0, h, [mix(inlay, '#ffffff', 0.35), inlay, mix(inlay, theme.deep, 0.5), mix(inlay, '#ffffff', 0.12)]),
    )
    // studs of light on the inlay
    const bulbs = (length: number, place: (at: number) => [number, number]) => {
      // A width of 876 gets 19 studs, about 46 apart. They start half a step from the corner, so
      // sides that meet don't put two studs there.
      const count = Math.round(length / 46)
      for (let i = 0; i < count; i++) {
        const [x, y] = place(((i + 0.5) / count) * length)
        apart(pen, { shadowColor: theme.bright, shadowBlur: 8 }, () =>
          oval(pen, mix(theme.bright, '#ffffff', 0.55), [x, y], 3),
        )
      }
    }
    const middle = thick / 2
    bulbs(w, (at) => [at, -middle])
    bulbs(w, (at) => [at, h + middle])
    bulbs(h, (at) => [-middle, at])
    bulbs(h, (at) => [w + middle, at])
    // The two metal borders come after the inlay and lie over its inner and outer edge.
    border(pen, rim(2, 12), { top: 0, bottom: h, width: 6, metal: theme.metal })
    border(pen, rim(thick, 14 + thick), { top: -thick, bottom: h + thick, width: 9, metal: theme.metal })
    // Ornaments come last, on top, with the origin still at the window's corner; they get the
    // window's size without the margin.
    ornaments?.(pen, w, h)
  })
}
