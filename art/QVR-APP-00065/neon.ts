/*
 * Draws glowing gas tubes on a canvas, from a path, from an emoji or from a line of text. Each
 * lays wide, blurred halos as added light before the narrower, sharper layers and the pale core.
 * The emoji route first reduces the picture to white contour lines, which are then recoloured for
 * every layer.
 */
import { apart, down, mix, type Pen, type Picture, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import type { Face } from '../recipes/lettering'
import { silhouette } from '../recipes/light'

/** A glass tube along a path; `lit` from 0, switched off, to 1. */
export function tube(pen: Pen, path: () => void, colour: string, width: number, lit = 1): void {
  // The alpha multiplies what the pen already has, so a tube drawn by a faded pen fades with it.
  const stroke = (thick: number, style: string, alpha: number, blur = 0) =>
    apart(
      pen,
      { lineWidth: thick, strokeStyle: style, globalAlpha: pen.globalAlpha * alpha, filter: `blur(${blur}px)` },
      () => {
        pen.beginPath()
        path()
        pen.stroke()
      },
    )
  if (lit) {
    apart(pen, { globalCompositeOperation: 'lighter' }, () => {
      stroke(width * 3.4, colour, 0.38 * lit, width * 1.8)
      stroke(width * 1.7, colour, 0.6 * lit, width * 0.7)
    })
  }
  // These three layers stay when `lit` is 0, which leaves a dull tube without a halo. At 1 the
  // middle one is the pure colour and the core is 95% white.
  stroke(width * 1.15, mix('#0a0418', colour, 0.25 + 0.25 * lit), 1)
  stroke(width * 0.85, mix(mix('#1a1230', colour, 0.35), colour, lit), 1)
  stroke(width * 0.36, mix(mix('#4a3f6a', colour, 0.3), '#ffffff', 0.15 + 0.8 * lit), 0.95)
}

/** Where a picture's colours and edges change, as white lines. */
function contours(source: Picture, size: number): Picture {
  const soft = paint(size, size, (pen) => {
    pen.filter = 'blur(2.4px)'
    pen.drawImage(source, size * 0.055, size * 0.055, size * 0.89, size * 0.89)
  })
  const { data } = soft.getContext('2d').getImageData(0, 0, size, size)
  // Four bytes make a pixel, so 8 bytes are two pixels and `8 * size` two rows. The loops below
  // keep two pixels from the edge so that these reads stay inside the picture.
  const change = (at: number) => {
    const [left, right, above, below] = [at - 8, at + 8, at - 8 * size, at + 8 * size]
    let most = 1.6 * Math.hypot(data[right + 3]! - data[left + 3]!, data[below + 3]! - data[above + 3]!)
    // Weighted by alpha, because the colour stored in a nearly clear pixel must not count as an
    // edge.
    const light = (place: number, channel: number) => (data[place + channel]! * data[place + 3]!) / 255
    for (let channel = 0; channel < 3; channel++) {
      const across = light(right, channel) - light(left, channel)
      most = Math.max(most, 0.9 * Math.hypot(across, light(below, channel) - light(above, channel)))
    }
    return most
  }
  return paint(size, size, (pen) => {
    const image = pen.createImageData(size, size)
    for (let y = 2; y < size - 2; y++)
      for (let x = 2; x < size - 2; x++) {
        const at = 4 * (y * size + x)
        image.data.fill(255, at, at + 3)
        // Changes up to 62 vanish and those from about 123 are opaque; 92 gives an alpha of 126.
        image.data[at + 3] = Math.min(255, Math.max(0, (change(at) - 62) * 4.2))
      }
    pen.putImageData(image, 0, 0)
  })
}

/** A little sculpture, named by its character, bent from a glass tube. `body` is how much of the sculpture shows in it. */
export async function neonSign(character: string, size: number, colour: string, { lit = 1, body = 0 } = {}) {
  const source = await emoji(character, 256)
  const lines = contours(source, 256)
  // The contours are found at 256 pixels whatever the size, so blurs shrink or grow with the sign:
  // 14 becomes 7 at size 128.
  const scale = size / 256
  return paint(size, size, (pen) => {
    if (body)
      apart(pen, { globalAlpha: body, filter: 'saturate(1.3) brightness(0.75)' }, () =>
        pen.drawImage(source, size * 0.055, size * 0.055, size * 0.89, size * 0.89),
      )
    const draw = (style: string, alpha: number, blur: number) =>
      apart(pen, { globalAlpha: alpha, filter: `blur(${blur * scale}px)` }, () =>
        pen.drawImage(silhouette(lines, style), 0, 0, size, size),
      )
    apart(pen, { globalCompositeOperation: 'lighter' }, () => {
      draw(colour, 0.5 * lit, 14)
      draw(colour, 0.75 * lit, 5)
    })
    draw(mix('#2a2046', colour, 0.2 + 0.8 * lit), 1, 0.6)
    draw('#ffffff', 0.12 + 0.3 * lit, 0)
  })
}

/** Letters of light. `y` is their foot. */
export function neonText(
  pen: Pen,
  text: string,
  x: number,
  y: number,
  { size, colour, face = 'sansita', fit, core = '#ffffff' }: NeonLetters,
): void {
  apart(pen, { font: `${size}px ${face}`, textAlign: 'center', lineJoin: 'round' }, () => {
    const { width } = pen.measureText(text)
    pen.translate(x, y)
    // Only the width is squeezed, and only when the text is too wide: 500 against a `fit` of 400
    // scales by 0.8.
    if (fit && width > fit) pen.scale(fit / width, 1)
    const stroke = (thick: number, strokeStyle: string, globalAlpha = 1, blur = 0) =>
      apart(pen, { lineWidth: thick, strokeStyle, globalAlpha, filter: `blur(${blur}px)` }, () =>
        pen.strokeText(text, 0, 0),
      )
    stroke(size * 0.3, '#07021a', 0.9, size * 0.03)
    apart(pen, { globalCompositeOperation: 'lighter' }, () => {
      stroke(size * 0.34, colour, 0.45, size * 0.2)
      stroke(size * 0.2, colour, 0.7, size * 0.07)
    })
    stroke(size * 0.15, mix(colour, '#07021a', 0.25))
    stroke(size * 0.1, colour)
    // The origin is now the foot of the letters, so the gradient runs from above it to just below.
    pen.fillStyle = down(pen, -size * 0.74, size * 0.05, [core, [0.5, mix(core, colour, 0.12)], mix(core, colour, 0.5)])
    pen.fillText(text, 0, 0)
  })
}

export interface NeonLetters {
  size: number
  colour: string
  face?: Face
  fit?: number
  core?: string
}
