/*
 * Draws the head of a sheep in one of four moods, on a fixed square of 256 that is scaled to the
 * wanted size at the end. Later parts cover earlier ones, so the order from wool to pompon matters
 * as much as the shapes. The hat and its pompon can also be drawn without the head; they share the
 * coordinates of the same square and have to be moved together.
 */
import { apart, around, down, fade, fill, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { relief } from '../recipes/light'
import { knitted } from './knit'

export type Mood = 'smiles' | 'laughs' | 'sad' | 'winks'

function ball(pen: Pen, [x, y]: Point, radius: number, light: string, dark: string): void {
  // The gradient starts up and to the left of the middle and keeps the light colour for 0.45 of
  // its way. The far rim is about 1.57 radii from that point and the gradient ends at 1.5, so the
  // dark colour is just reached at the lower right.
  pen.fillStyle = around(pen, [x - radius * 0.35, y - radius * 0.45], radius * 1.5, [light, [0.45, light], dark])
  pen.beginPath()
  pen.arc(x, y, radius, 0, 7)
  pen.fill()
}

/** Striped, and too large for anyone but her. */
export const hat = (): Picture =>
  paint(256, 256, (pen) => {
    pen.beginPath()
    pen.moveTo(68, 92)
    pen.bezierCurveTo(66, 30, 100, 14, 128, 14)
    pen.bezierCurveTo(156, 14, 190, 30, 188, 92)
    pen.closePath()
    pen.save()
    pen.clip()
    // Each band is 90 high and covers the lower part of the one before, so the order from top to
    // bottom is needed. The yellow one starts at 34 and shows for 12 pixels, until the next begins
    // at 46.
    for (const [y, colour] of [
      [10, '#ff4d7e'],
      [34, '#ffd24a'],
      [46, '#ff4d7e'],
      [60, '#35d0c0'],
      [72, '#ff4d7e'],
    ] as const) {
      pen.fillStyle = colour
      pen.fillRect(0, y, 256, 90)
    }
    pen.fillStyle = around(pen, [108, 34], 110, ['rgba(255,255,255,.35)', 'rgba(255,255,255,0)', 'rgba(90,0,60,.45)'])
    pen.fillRect(0, 0, 256, 110)
    // The brim reaches from 58 to 198 and is wider than the crown, so the clip has to go before it
    // is drawn.
    pen.restore()
    fill(pen, down(pen, 74, 108, ['#ffffff', '#ffd9e6']), () => pen.roundRect(58, 74, 140, 32, 15))
  })

/** The ball of wool on top of it. */
export function pompon(pen: Pen): void {
  // Nine balls in steps of 0.7 go almost once around an oval, and the larger one after the loop
  // covers the gap in their middle.
  for (let i = 0; i < 9; i++)
    ball(pen, [128 + 13 * Math.cos(i * 0.7), 20 + 10 * Math.sin(i * 0.7)], 10, '#ffffff', '#ffc2d6')
  ball(pen, [126, 18], 14, '#ffffff', '#ffd0e0')
}

/** Purl, the sheep who knits. */
export function purl(size = 256, mood: Mood = 'smiles'): Picture {
  const plain = paint(256, 256, (pen) => {
    // Wool
    const curls: Point[] = [
      [66, 110],
      [52, 146],
      [62, 184],
      [92, 212],
      [128, 220],
      [164, 212],
      [194, 184],
      [204, 146],
      [190, 110],
      [128, 100],
    ]
    for (const at of curls) ball(pen, at, 34, '#ffffff', '#b9a4dc')
    // Fills the hollow that the ring of curls leaves open.
    oval(pen, '#fbf6ff', [128, 156], 72, 62)
    // Ears
    for (const side of [-1, 1])
      apart(pen, {}, () => {
        // Shift, turn and offsets are all multiplied by `side`, so the second ear mirrors the
        // first.
        pen.translate(128 + side * 66, 138)
        pen.rotate(side * 0.42)
        oval(pen, around(pen, [0, -8], 50, ['#ffdcc2', '#e39a86']), [side * 24, 0], 38, 18)
        oval(pen, '#ff9db0', [side * 26, 3], 24, 9)
      })
    // Face
    fill(pen, around(pen, [112, 132], 96, ['#fff0dc', [0.5, '#ffdcc0'], '#e8a688']), () => {
      pen.moveTo(74, 132)
      pen.bezierCurveTo(74, 92, 182, 92, 182, 132)
      pen.bezierCurveTo(182, 182, 164, 214, 128, 214)
      pen.bezierCurveTo(92, 214, 74, 182, 74, 132)
    })
    for (const side of [-1, 1]) {
      pen.fillStyle = around(pen, [128 + side * 40, 174], 17, [fade('#ff6f91', 0.75), fade('#ff6f91', 0)])
      pen.fillRect(128 + side * 40 - 18, 156, 36, 36)
    }
    // Eyes
    for (const side of [-1, 1]) {
      const [x, y] = [128 + side * 28, 152]
      // A wink shuts the eye on the right of the picture; laughter shuts both.
      const closed = mood === 'laughs' || (mood === 'winks' && side > 0)
      if (closed)
        apart(pen, { strokeStyle: '#3a1a3c', lineWidth: 6.5 }, () => {
          pen.beginPath()
          // Angles run clockwise on a canvas, so this arc passes over the top of its circle and
          // the shut eye arches upwards. The sad mouth is made in the same way.
          pen.arc(x, y + 6, 12, Math.PI * 1.12, Math.PI * 1.88)
          pen.stroke()
        })
      else {
        oval(pen, down(pen, y - 17, y + 17, ['#2c0f38', '#7a3a86']), [x, y], 15, 18)
        for (const [dx, dy, radius] of [
          [-4, -6, 5.5],
          [5, 6, 2.8],
        ] as const)
          oval(pen, '#fff', [x + dx, y + dy], radius)
      }
      if (mood === 'sad')
        apart(pen, { strokeStyle: '#8a5048', lineWidth: 5 }, () => {
          pen.beginPath()
          // Multiplying by `side` puts the higher end of either brow towards the nose, 6 above the
          // outer end, which gives the worried look.
          pen.moveTo(x - side * 12, y - 27)
          pen.lineTo(x + side * 12, y - 21)
          pen.stroke()
        })
    }
    // Nose and mouth
    fill(pen, '#e0617e', () => {
      pen.moveTo(116, 174)
      pen.quadraticCurveTo(128, 169, 140, 174)
      pen.quadraticCurveTo(137, 185, 128, 187)
      pen.quadraticCurveTo(119, 185, 116, 174)
    })
    if (mood === 'laughs')
      fill(pen, '#8a1f44', () => {
        pen.moveTo(110, 189)
        pen.quadraticCurveTo(128, 195, 146, 189)
        pen.quadraticCurveTo(143, 209, 128, 209)
        pen.quadraticCurveTo(113, 209, 110, 189)
      })
    else
      apart(pen, { strokeStyle: '#9a4258', lineWidth: 4.5 }, () => {
        pen.beginPath()
        if (mood === 'sad') pen.arc(128, 207, 10, Math.PI * 1.15, Math.PI * 1.85)
        else {
          // Two curves start at the tip of the nose, one to each side. A winking face smiles too,
          // as it has no mouth of its own.
          pen.moveTo(128, 187)
          pen.quadraticCurveTo(124, 203, 106, 194)
          pen.moveTo(128, 187)
          pen.quadraticCurveTo(132, 203, 150, 194)
        }
        pen.stroke()
      })
    // Fringe, hat and pompon
    for (const [x, y, radius] of [
      [86, 110, 16],
      [106, 114, 16],
      [128, 116, 16],
      [150, 114, 16],
      [170, 110, 16],
    ] as const)
      ball(pen, [x, y], radius, '#ffffff', '#c9b6e6')
    // The hat has the same square of 256, so it needs no shift. It comes after the fringe, whose
    // upper part disappears under the brim; the pompon is added afterwards and so stays unknitted.
    pen.drawImage(knitted(hat(), { stitch: 7 }), 0, 0)
    pompon(pen)
  })
  const scaled = paint(size, size, (pen) => pen.drawImage(plain, 0, 0, size, size))
  // The relief is made after scaling, with a depth that follows the size, about 7.5 at 256, so
  // small and large sheep look equally thick.
  return relief(scaled, { depth: size / 34, strength: 0.4, dark: '#3a1050' })
}
