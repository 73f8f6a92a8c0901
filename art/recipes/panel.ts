import { apart, around, down, fade, fill, mix, type Pen, type Picture, paint } from './canvas'
import { DUSK, type Metal, type Theme } from './theme'

/** A border of metal along a path: `border(pen, () => pen.roundRect(...), { top: 0, bottom: 80, width: 8 })`. */
export function border(
  pen: Pen,
  path: () => void,
  { top, bottom, width, metal = DUSK.metal }: { top: number; bottom: number; width: number; metal?: Metal },
): void {
  const stroke = (thick: number, colour: Pen['strokeStyle'], alpha = 1) =>
    apart(pen, { lineWidth: thick, strokeStyle: colour, globalAlpha: alpha }, () => {
      pen.beginPath()
      path()
      pen.stroke()
    })
  stroke(width + 3, metal.dark)
  stroke(width, down(pen, top, bottom, metal.shine))
  stroke(width * 0.42, metal.dark, 0.28)
  stroke(width * 0.2, metal.light, 0.75)
}

export interface Box {
  radius?: number
  /** Thickness of the metal around it; none with 0. */
  edge?: number
  theme?: Theme
  /** The inside, instead of the theme's main colour. */
  colour?: string
  /** Lighter towards the middle, as if lit from within. */
  lit?: number
}

/** A panel with a metal edge, drawn into a picture: `box(pen, 10, 10, 300, 120, { theme })`. */
export function box(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  height: number,
  { radius = Math.min(width, height) * 0.16, edge = 8, theme = DUSK, colour = theme.main, lit = 0.3 }: Box = {},
): void {
  const path = (inset: number) => () =>
    pen.roundRect(x + inset, y + inset, width - 2 * inset, height - 2 * inset, Math.max(2, radius - inset))
  const middle = [x + width / 2, y + height * 0.42] as const
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 14, shadowOffsetY: 5 }, () =>
    fill(pen, theme.deep, () => path(edge / 2)()),
  )
  pen.save()
  pen.beginPath()
  path(edge / 2)()
  pen.clip()
  pen.fillStyle = down(pen, y, y + height, [mix(colour, '#ffffff', 0.1), colour, mix(colour, theme.deep, 0.75)])
  pen.fillRect(x, y, width, height)
  if (lit) {
    pen.fillStyle = around(pen, middle, Math.max(width, height) * 0.55, [
      fade(mix(colour, theme.bright, 0.45), lit),
      fade(colour, 0),
    ])
    pen.fillRect(x, y, width, height)
  }
  pen.fillStyle = down(pen, y, y + height * 0.42, ['rgba(255,255,255,.20)', 'rgba(255,255,255,.03)'])
  pen.beginPath()
  pen.ellipse(x + width / 2, y, width * 0.62, height * 0.4, 0, 0, Math.PI * 2)
  pen.fill()
  pen.strokeStyle = 'rgba(0,0,0,.45)'
  pen.lineWidth = edge + 8
  pen.filter = 'blur(4px)'
  pen.beginPath()
  path(edge / 2)()
  pen.stroke()
  pen.restore()
  if (edge) border(pen, path(edge / 2 + 1.5), { top: y, bottom: y + height, width: edge, metal: theme.metal })
}

/** A panel as a picture of its own. */
export function panel(width: number, height: number, options: Box = {}): Picture {
  return paint(width, height, (pen) => box(pen, 4, 3, width - 8, height - 12, options))
}
