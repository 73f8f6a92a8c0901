/*
 * Draws the button into one new picture from back to front: its side with a shadow, the clipped
 * glossy face, a metal rim, then the word and the sign. The look shifts, recolours or dims these
 * same steps. All measures come from the height and width first, so the button and its shadow
 * share the given size.
 */
import { apart, around, down, fade, mix, type Pen, type Picture, paint } from './canvas'
import { ASH, type Face, type Material, SILVER, write } from './lettering'
import { dimmed } from './light'
import { border } from './panel'
import { DUSK, type Theme } from './theme'

export type Look = 'normal' | 'pressed' | 'disabled'

export interface ButtonArt {
  width: number
  height: number
  theme?: Theme
  /** Instead of the theme's accent. */
  colour?: string
  /** Written on it. */
  word?: string
  face?: Face
  /** Height of its letters. */
  size?: number
  letters?: Material
  /** Drawn on it; (0, 0) is the middle. */
  sign?: (pen: Pen) => void
  /** As round as it is high when left out. */
  radius?: number
}

/** A glossy button in one of its three looks: `button({ width: 250, height: 84, word: 'OK' }, 'pressed')`. */
export function button(art: ButtonArt, look: Look = 'normal'): Picture {
  const { width, height, theme = DUSK, word, face: type, letters = SILVER, sign } = art
  // Disabled grey wins over the art's own colour too. A colour must be hex, as `mix` and `fade`
  // read its digits.
  const colour = look === 'disabled' ? '#5d5870' : (art.colour ?? theme.accent)
  const pressed = look === 'pressed'
  const edge = Math.max(3, Math.min(width, height) * 0.07)
  const depth = Math.max(3, height * 0.07)
  const [x, y] = [edge / 2 + 3, edge / 2 + 2 + (pressed ? depth * 0.6 : 0)]
  // At 250 by 84 edge and depth are 5.88, which leaves a face of 238.12 by 66.24. Height must
  // exceed 12, or nothing is left for the face.
  const [w, h] = [width - 2 * x, height - edge - depth - 6]
  const radius = art.radius ?? h / 2
  const path = (inset = 0, dy = 0) => {
    pen.beginPath()
    pen.roundRect(x + inset, y + inset + dy, w - 2 * inset, h - 2 * inset, Math.max(1, radius - inset))
  }
  // `path` draws with this pen, so it may only be called once `paint` has handed it over.
  let pen!: Pen
  const face = paint(width, height, (it) => {
    pen = it
    // its side, seen from slightly above
    apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 6, shadowOffsetY: 2, fillStyle: theme.metal.dark }, () => {
      // Pressed, the face sinks by 0.6 of the depth and the side shows only 0.3, so the foot stays
      // almost where it was.
      path(-edge / 2, pressed ? depth * 0.3 : depth)
      pen.fill()
    })
    // Keeps the gloss inside the face; the clip must end before the rim and the sign.
    pen.save()
    path()
    pen.clip()
    pen.fillStyle = down(pen, y, y + h, [
      mix(colour, '#ffffff', 0.38),
      [0.45, colour],
      [0.55, mix(colour, '#000000', 0.16)],
      mix(colour, '#000000', 0.42),
    ])
    pen.fillRect(x, y, w, h)
    pen.fillStyle = around(pen, [x + w / 2, y + h], w * 0.5, [fade(mix(colour, '#ffffaa', 0.5), 0.8), fade(colour, 0)])
    pen.fillRect(x, y, w, h)
    pen.fillStyle = down(pen, y, y + h * 0.5, ['rgba(255,255,255,.72)', 'rgba(255,255,255,.08)'])
    pen.beginPath()
    pen.roundRect(x + w * 0.045, y + h * 0.06, w * 0.91, h * 0.4, Math.min(radius, h * 0.2))
    pen.fill()
    pen.restore()
    border(pen, () => pen.roundRect(x, y, w, h, radius), { top: y, bottom: y + h, width: edge, metal: theme.metal })
    // Moves the origin to the middle of the face, for the word and the sign alike.
    pen.translate(x + w / 2, y + h / 2)
    if (word) {
      const size = art.size ?? Math.min(h * 0.56, 60)
      write(pen, word, 0, size * 0.36, {
        size,
        face: type,
        material: look === 'disabled' ? ASH : letters,
        fit: w * 0.82,
        weight: 0.9,
      })
    }
    sign?.(pen)
  })
  return pressed ? dimmed(face, 0.82, 1) : face
}
