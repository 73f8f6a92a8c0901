/*
 * Paints a card letter as a stack of outlines, measured first so that each letter fills the same
 * space.
 */
import { apart, down, mix, type Picture, paint } from '../recipes/canvas'
import { relief } from '../recipes/light'

/** A card letter in stripes that run around it, one in the other. */
export function groovy(letter: string, [strong, warm]: readonly [string, string]): Picture {
  const [width, height] = [176, 152]
  const flat = paint(width, height, (pen) => {
    pen.font = '108px shrikhand'
    const ink = pen.measureText(letter)
    const [wide, high] = [
      ink.actualBoundingBoxLeft + ink.actualBoundingBoxRight,
      ink.actualBoundingBoxAscent + ink.actualBoundingBoxDescent,
    ]
    // The tighter limit wins: ink 80 high and 70 wide gives 1.2 and 1.6, so it grows by 1.2 to 96
    // by 84.
    const scale = Math.min(96 / high, 112 / wide)
    pen.translate(width / 2, height / 2)
    pen.scale(scale, scale)
    // Centres the ink itself, not the advance width, which may be lopsided.
    const x = (ink.actualBoundingBoxLeft - ink.actualBoundingBoxRight) / 2
    const y = (ink.actualBoundingBoxAscent - ink.actualBoundingBoxDescent) / 2
    const ring = (thick: number, colour: string) => {
      // Divided by the scale, so that rings are equally thick on all letters.
      pen.lineWidth = thick / scale
      pen.strokeStyle = colour
      pen.strokeText(letter, x, y)
    }
    apart(pen, { shadowColor: 'rgba(20,0,20,.7)', shadowBlur: 7, shadowOffsetY: 4 }, () =>
      ring(33, mix(strong, '#2b0a1c', 0.72)),
    )
    // From wide to narrow, as each ring covers the middle of the one before.
    ring(26, warm)
    ring(17, mix(strong, '#2b0a1c', 0.3))
    ring(8, '#fff6e2')
    pen.fillStyle = down(pen, y - high, y, [mix(strong, '#ffffff', 0.55), strong, mix(strong, '#2b0a1c', 0.25)])
    pen.fillText(letter, x, y)
  })
  return relief(flat, { depth: 4, strength: 0.45 })
}
