/*
 * Builds a paper llama, with or without a hat, from simple shapes, and shares its tissue colours
 * and fringe with other drawings. The llama passes through three canvases: a white silhouette, the
 * same shape covered with fringe and shade, and a last one where the face and hat go on after
 * relief and outline. Its measures are in units of 1/150 of the width, counted from the top for
 * the head and from the feet for the body, so extra height goes into the neck.
 */
import {
  apart,
  around,
  chance,
  down,
  fill,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
} from '../recipes/canvas'
import { outlined, relief } from '../recipes/light'

/** Tissue paper in the colours of a fiesta. */
export const TISSUE = ['#ff2f86', '#ff7a1a', '#ffcf1a', '#4fc92f', '#14b5d8', '#8740e6'] as const

/** Rows of cut paper, each over the one below. */
export function fringe(pen: Pen, [x, y]: Point, width: number, height: number, row: number, first = 0): void {
  // Seeded by the measures and `first`, so the same call gives the same fringe again.
  const random = chance(Math.round(width + height) + first)
  // Rounded up, so a last row that fits just in part is still drawn: 222 units in rows of 11.5
  // take 20 rows.
  const rows = Math.ceil(height / row)
  // From the bottom up, because each row has to hang over the top of the one below it.
  for (let i = rows - 1; i >= 0; i--) {
    const colour = TISSUE[(i + first) % TISSUE.length]!
    const top = y + i * row
    // Strips are 0.32 of a row wide but 0.3 apart, and this small overlap keeps gaps from showing.
    for (let at = x; at < x + width; at += row * 0.3) {
      // Never shorter than 1.25 rows, so the uneven ends still cover the start of the next row.
      const long = row * (1.25 + 0.3 * random())
      const shade = mix(colour, random() > 0.5 ? '#ffffff' : '#30002a', 0.14 * random())
      pen.fillStyle = down(pen, top, top + long, [mix(shade, '#ffffff', 0.22), shade, mix(shade, '#30002a', 0.34)])
      pen.beginPath()
      pen.roundRect(at, top, row * 0.32, long, [0, 0, row * 0.14, row * 0.14])
      pen.fill()
    }
  }
}

/** A hat as wide as that. */
export function sombrero(width: number): Picture {
  const height = width * 0.56
  const straw = ['#fff0a8', '#ffc53a', '#d9820f'] as const
  const flat = paint(width, height, (pen) => {
    const brim = (y: number, colour: Pen['fillStyle']) =>
      oval(pen, colour, [width / 2, height * y], width * 0.485, height * 0.25)
    // The dark brim lies a little lower than the straw one and shows below it as its underside.
    brim(0.73, '#b3121f')
    brim(0.69, down(pen, height * 0.45, height * 0.95, straw))
    apart(pen, { strokeStyle: '#e0246e', lineWidth: width * 0.03 }, () => {
      pen.beginPath()
      pen.ellipse(width / 2, height * 0.69, width * 0.41, height * 0.185, 0, 0, 7)
      pen.stroke()
    })
    fill(pen, down(pen, 0, height * 0.75, straw), () => {
      pen.moveTo(width * 0.29, height * 0.66)
      pen.bezierCurveTo(width * 0.33, height * 0.1, width * 0.38, height * 0.02, width * 0.5, height * 0.02)
      pen.bezierCurveTo(width * 0.62, height * 0.02, width * 0.67, height * 0.1, width * 0.71, height * 0.66)
      pen.quadraticCurveTo(width * 0.5, height * 0.82, width * 0.29, height * 0.66)
    })
    for (const [i, colour] of ['#e0246e', '#12a89c', '#e0246e'].entries())
      apart(pen, { strokeStyle: colour, lineWidth: height * 0.055 }, () => {
        pen.beginPath()
        // Each band sits lower and reaches wider than the one before, as the crown does: half
        // widths are 0.18, 0.189 and 0.198 of the hat.
        const [y, half] = [height * (0.45 + i * 0.06), width * (0.18 + i * 0.009)]
        pen.moveTo(width / 2 - half, y)
        pen.quadraticCurveTo(width / 2, y + height * 0.14, width / 2 + half, y)
        pen.stroke()
      })
  })
  return relief(flat, { depth: width / 40, strength: 0.5 })
}

/** A llama of tissue paper that looks to the left. The higher the picture, the longer its neck. */
export function pinata(width: number, height: number, hat = false): Picture {
  // A picture of 270 by 400 has a unit of 1.8 and is about 222 units tall, so its feet are near
  // 218 and its body starts near 140.
  const unit = width / 150
  const tall = height / unit
  // The hat is drawn 42 above the head, so the head moves down to 42 and the hat starts at 0,
  // inside the picture.
  const top = hat ? 42 : 28
  // A long neck is a strong one.
  const neck = tall > 250 ? 48 : 32
  const foot = tall - 4
  // The body reaches to 28 above the feet and the legs start at 40, so they overlap by 12 and no
  // gap opens.
  const body = foot - 78
  const shape = paint(width, height, (pen) => {
    pen.scale(unit, unit)
    // The colour is covered later; what counts is where the silhouette is opaque.
    pen.fillStyle = '#fff'
    const part = (x: number, y: number, w: number, h: number, r: number) => {
      pen.beginPath()
      pen.roundRect(x, y, w, h, r)
      pen.fill()
    }
    for (const x of [44, 62, 98, 116]) part(x, foot - 40, 16, 40, 4)
    part(40, body, 94, 50, 14)
    part(40, top, neck, body - top + 40, 12)
    part(10, top, 30 + neck, 34, 13)
    part(126, body - 8, 16, 30, 7)
    for (const [x, lean] of [
      [48, -4],
      [61, 3],
    ] as const) {
      pen.beginPath()
      pen.moveTo(x - 6, top + 8)
      pen.quadraticCurveTo(x + lean - 4, top - 22, x + lean + 2, top - 24)
      pen.quadraticCurveTo(x + lean + 8, top - 12, x + 7, top + 8)
      pen.fill()
    }
  })
  const flat = paint(width, height, (pen) => {
    // Laid down before the scaling, since the silhouette already has its full size in pixels.
    pen.drawImage(shape, 0, 0)
    // From here on paint sticks only where the silhouette is, which trims the fringe and the shade
    // to the llama.
    pen.globalCompositeOperation = 'source-atop'
    pen.scale(unit, unit)
    fringe(pen, [0, 0], 150, tall, 11.5)
    // What lies in the shade
    pen.fillStyle = down(pen, foot - 44, foot, ['rgba(60,0,60,.3)', 'rgba(60,0,60,.05)'])
    // Darkens two of the four legs, so that they seem to stand behind the others.
    pen.fillRect(62, foot - 40, 16, 40)
    pen.fillRect(98, foot - 40, 18, 40)
    pen.fillStyle = around(pen, [18, top + 22], 22, ['#fff6e0', [0.7, '#ffe3b0'], 'rgba(255,227,176,0)'])
    pen.fillRect(0, top + 2, 40, 34)
  })
  // Depth and outline grow with the unit, so a large llama looks like a small one. The outline
  // comes after the relief and stays flat.
  const lit = outlined(relief(flat, { depth: 5 * unit, strength: 0.6 }), 1.6 * unit, '#4a0736')
  // Eyes and mouth go on a fresh canvas, so they get neither relief nor outline.
  return paint(width, height, (pen) => {
    pen.drawImage(lit, 0, 0)
    pen.scale(unit, unit)
    oval(pen, '#fff', [43, top + 13], 7.5)
    fill(pen, '#2a0620', () => {
      pen.arc(41.5, top + 13.5, 4.8, 0, 7)
      pen.arc(15, top + 14, 2, 0, 7)
    })
    oval(pen, '#fff', [40, top + 11.5], 1.8)
    apart(pen, { strokeStyle: '#8a1240', lineWidth: 2.2 }, () => {
      pen.beginPath()
      pen.moveTo(13, top + 22)
      pen.quadraticCurveTo(22, top + 30, 31, top + 22)
      pen.stroke()
    })
    // Last of all, so that the hat covers the ears. It is drawn larger and shrunk to 92 by 51,
    // which keeps its shape, as 92 * 0.56 is about 51.5.
    if (hat) pen.drawImage(sombrero(260), 6, top - 42, 92, 51)
  })
}
