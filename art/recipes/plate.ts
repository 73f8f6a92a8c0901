import { apart, around, fade, fill, mix, oval, type Pen, type Picture, paint } from './canvas'
import { border } from './panel'
import { DUSK, type Theme } from './theme'

export type PlateShape = 'square' | 'round' | 'arch' | 'hexagon' | 'shield' | 'tablet' | 'pylon'

/** The outline of a plate around (0, 0). */
function outline(pen: Pen, shape: PlateShape, width: number, height: number): void {
  const [w, h] = [width / 2, height / 2]
  if (shape === 'round') {
    pen.ellipse(0, 0, w, h, 0, 0, 7)
    return
  }
  if (shape === 'arch') {
    pen.moveTo(-w, h)
    pen.lineTo(-w, -h * 0.2)
    pen.bezierCurveTo(-w, -h * 0.75, -w * 0.45, -h, 0, -h)
    pen.bezierCurveTo(w * 0.45, -h, w, -h * 0.75, w, -h * 0.2)
    pen.lineTo(w, h)
  } else if (shape === 'hexagon') {
    const cut = w * 0.32
    for (const [x, y] of [
      [-w + cut, -h],
      [w - cut, -h],
      [w, 0],
      [w - cut, h],
      [-w + cut, h],
      [-w, 0],
    ] as const)
      pen.lineTo(x, y)
  } else if (shape === 'pylon') {
    // A temple's gate: its walls lean, and the cornice stands out.
    for (const [x, y] of [
      [-0.96, -1],
      [0.96, -1],
      [0.85, -0.76],
      [1, 1],
      [-1, 1],
      [-0.85, -0.76],
    ] as const)
      pen.lineTo(x * w, y * h)
  } else if (shape === 'shield') {
    pen.moveTo(-w, -h * 0.82)
    pen.quadraticCurveTo(-w * 0.4, -h * 0.78, 0, -h)
    pen.quadraticCurveTo(w * 0.4, -h * 0.78, w, -h * 0.82)
    pen.bezierCurveTo(w, h * 0.3, w * 0.55, h * 0.75, 0, h)
    pen.bezierCurveTo(-w * 0.55, h * 0.75, -w, h * 0.3, -w, -h * 0.82)
  } else if (shape === 'tablet') {
    // Its corners are cut out in a bow.
    const cut = Math.min(w, h) * 0.26
    const corner = (x: number, y: number, from: number) => pen.arc(x, y, cut, from, from - Math.PI / 2, true)
    corner(-w, -h, Math.PI / 2)
    corner(w, -h, Math.PI)
    corner(w, h, -Math.PI / 2)
    corner(-w, h, 0)
  } else {
    // It is closed by itself; closing it once more would leave a dot in its corner.
    pen.roundRect(-w, -h, width, height, Math.min(w, h) * 0.28)
    return
  }
  pen.closePath()
}

/**
 * What a valuable symbol stands on: coloured glass in a metal edge, with rays behind the figure.
 * `turn` (degrees) moves the rays, `lit` (0 to 1) brightens the glass.
 */
export function plate(
  width: number,
  height: number,
  colour: string,
  { shape = 'square' as PlateShape, theme = DUSK as Theme, turn = 0, lit = 0.35, edge = 7 } = {},
): Picture {
  return paint(width, height, (pen) => {
    const [w, h] = [width - edge - 8, height - edge - 10]
    const path = () => outline(pen, shape, w, h)
    pen.translate(width / 2, height / 2 - 1)
    apart(pen, { shadowColor: 'rgba(0,0,0,.65)', shadowBlur: 7, shadowOffsetY: 4 }, () => fill(pen, '#000', path))
    pen.save()
    pen.beginPath()
    path()
    pen.clip()
    pen.fillStyle = around(pen, [0, -h * 0.05], h * 0.78, [
      mix(colour, '#ffffff', 0.3 + lit * 0.5),
      [0.45, colour],
      mix(colour, theme.deep, 0.82),
    ])
    pen.fillRect(-w, -h, 2 * w, 2 * h)
    apart(pen, { globalAlpha: 0.16 + lit * 0.3, fillStyle: mix(colour, '#ffffff', 0.75) }, () => {
      pen.rotate((turn * Math.PI) / 180)
      for (let i = 0; i < 14; i++) {
        pen.rotate((2 * Math.PI) / 14)
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.lineTo(w, -w * 0.1)
        pen.lineTo(w, w * 0.1)
        pen.fill()
      }
    })
    oval(pen, fade('#ffffff', 0.16), [0, -h * 0.52], w * 0.6, h * 0.3)
    apart(pen, { filter: 'blur(4px)', strokeStyle: fade(theme.deep, 0.85), lineWidth: edge + 9 }, () => {
      pen.beginPath()
      path()
      pen.stroke()
    })
    pen.restore()
    border(pen, path, { top: -h / 2, bottom: h / 2, width: edge, metal: theme.metal })
  })
}
