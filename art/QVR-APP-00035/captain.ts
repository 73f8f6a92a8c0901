/*
 * Draws an octopus with a hat, and the hat by itself, in coordinates made for a picture 150 wide
 * that are scaled to the size asked for. Arms come first, then the body over their roots, then the
 * face and last the hat. The arm painter and the skin colour are exported so that other animations
 * can show matching arms.
 */
import { apart, around, down, fill, mix, oval, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { BRASS } from '../recipes/theme'

export const SKIN = '#f0417a'

type Bend = readonly [Point, Point, Point, Point]

/** An arm along a curve, thinner towards its tip, with suckers below; all of it, or what comes after a part. */
export function arm(pen: Pen, points: Bend, thick: number, colour: string, from = 0): void {
  // One coordinate of a cubic Bézier curve at t, where axis 0 is x and 1 is y. At t = 0 it gives
  // the first point and at t = 1 the last.
  const at = (t: number, axis: 0 | 1) => {
    const [a, b, c, d] = points.map((point) => point[axis]) as [number, number, number, number]
    const u = 1 - t
    return u * u * u * a + 3 * u * u * t * b + 3 * u * t * t * c + t * t * t * d
  }
  for (let i = 0; i <= 60; i++) {
    const t = i / 60
    // Skipping by t leaves position and radius as they are, so a partial arm lies exactly over a
    // full one. With from = 0.72 the first disc is i = 44 and the first sucker i = 9.
    if (t < from) continue
    // The arm is a row of 61 overlapping discs. A thickness of 12 shrinks from 12 at the root to
    // 4.56 at the tip.
    const radius = thick * (1 - 0.62 * t)
    pen.fillStyle = around(pen, [at(t, 0) - radius * 0.25, at(t, 1) - radius * 0.4], radius * 1.5, [
      mix(colour, '#ffffff', 0.3),
      colour,
      mix(colour, '#3a0640', 0.35),
    ])
    pen.beginPath()
    pen.arc(at(t, 0), at(t, 1), radius, 0, 7)
    pen.fill()
  }
  for (let i = 5; i <= 11; i++) {
    const t = i / 12
    if (t < from) continue
    const radius = thick * (1 - 0.62 * t)
    oval(pen, '#ffd0dc', [at(t, 0), at(t, 1) + radius * 0.45], radius * 0.3)
  }
}

function face(pen: Pen): void {
  const eye = (x: number, y: number) => {
    oval(pen, '#ffffff', [x, y], 12.5, 15)
    oval(pen, '#1c0a3a', [x - 2, y + 2], 7.5, 9.5)
    oval(pen, '#ffffff', [x - 4.5, y - 2.5], 3)
  }
  eye(56, 72)
  // A patch over the other one
  pen.strokeStyle = '#1b1330'
  pen.lineWidth = 3
  pen.beginPath()
  // The strap starts above the hat's lower edge, which is at about y = 37 here, so the hat covers
  // this end later.
  pen.moveTo(66, 34)
  pen.quadraticCurveTo(92, 58, 116, 72)
  pen.stroke()
  fill(pen, down(pen, 56, 90, ['#4a3d70', '#150d28']), () => {
    pen.moveTo(80, 58)
    pen.quadraticCurveTo(96, 54, 110, 66)
    pen.quadraticCurveTo(108, 90, 94, 90)
    pen.quadraticCurveTo(78, 88, 80, 58)
  })
  for (const x of [48, 105]) oval(pen, 'rgba(255,200,120,.55)', [x, 93], 6, 4)
  pen.strokeStyle = '#5a0a3a'
  pen.lineWidth = 3.4
  pen.beginPath()
  pen.moveTo(60, 94)
  pen.quadraticCurveTo(76, 110, 92, 95)
  pen.stroke()
}

/** It fills the upper third of a picture of 150. */
function hat(pen: Pen, skull: Picture): void {
  const brim = () => {
    pen.moveTo(14, 48)
    pen.quadraticCurveTo(24, 22, 50, 12)
    pen.quadraticCurveTo(75, -6, 100, 12)
    pen.quadraticCurveTo(126, 22, 136, 48)
    pen.quadraticCurveTo(75, 26, 14, 48)
    pen.closePath()
  }
  fill(pen, down(pen, 0, 48, ['#4b4a9a', [0.5, '#26235f'], '#120f38']), brim)
  border(pen, brim, { top: 0, bottom: 48, width: 4.5, metal: BRASS })
  pen.drawImage(skull, 60, 5, 30, 30)
}

/** The arms of one side: where each begins, two points that bend it, its tip, its thickness and colour. */
const ARMS = [
  [19, 104, [45, 96], [61, 112], [67, 88], 11, mix(SKIN, '#5a0a5a', 0.3)],
  [23, 108, [31, 140], [55, 146], [63, 124], 12, SKIN],
  [9, 112, [9, 140], [25, 148], [37, 138], 12, SKIN],
] as const

/** Inky, captain of all that swims: an octopus in a hat. */
export async function captain(size = 150): Promise<Picture> {
  // The skull must be loaded before painting, because the callback of paint cannot wait.
  const skull = await emoji('☠️', 128)
  const flat = paint(size, size, (pen) => {
    pen.scale(size / 150, size / 150)
    for (const [x, y, first, second, tip, thick, colour] of ARMS)
      for (const side of [-1, 1]) {
        // Mirrors a point about the middle line x = 75: an offset of 19 gives x = 56 or 94. Inside
        // this function `down` is the height and hides the imported gradient helper.
        const place = ([out, down]: Point): Point => [75 + side * out, down]
        arm(pen, [place([x, y]), place(first), place(second), place(tip)], thick, colour)
      }
    fill(pen, around(pen, [62, 50], 84, [mix(SKIN, '#ffffff', 0.5), [0.35, SKIN], mix(SKIN, '#4a0650', 0.45)]), () => {
      pen.moveTo(75, 14)
      pen.bezierCurveTo(118, 14, 128, 58, 114, 88)
      pen.bezierCurveTo(108, 118, 92, 122, 75, 122)
      pen.bezierCurveTo(58, 122, 42, 118, 36, 88)
      pen.bezierCurveTo(22, 58, 32, 14, 75, 14)
    })
    face(pen)
    apart(pen, { shadowColor: 'rgba(40,0,40,.6)', shadowBlur: 5, shadowOffsetY: 3 }, () => hat(pen, skull))
  })
  // The depth grows with the picture, 8 at a size of 256, so the relief keeps its proportion.
  return relief(flat, { depth: size / 32, strength: 0.45 })
}

/** His hat alone. */
export async function captainsHat(size: number): Promise<Picture> {
  const skull = await emoji('☠️', 128)
  return paint(size, size * 0.36, (pen) => {
    pen.scale(size / 150, size / 150)
    // The hat spans about y = 3 to 48. Shifted by 3 it sits in a strip 54 units high with room for
    // its border.
    pen.translate(0, 3)
    hat(pen, skull)
  })
}
