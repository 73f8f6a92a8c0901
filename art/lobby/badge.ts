/*
 * Paints an empty badge in the colours of the given cloth: a gilt-edged shield, a crown, a ring
 * and a ribbon. The layers go from back to front, and no face or amount is drawn here.
 */
import { ring } from '../panel/cards'
import { fillBox, GILT, sunk } from '../panel/surface'
import { apart, down, fade, fill, type Picture, paint, type Stops } from '../recipes/canvas'

/** A record holder's badge: the face in the ring above, the amount on the ribbon below. */
export function badge(cloth: Stops): Picture {
  return paint(96, 140, (pen) => {
    // A larger value draws the shield further in. With 5 the left side moves from 13 to 18 and the
    // tip from 130 to 124, so shadow, gilt and cloth nest within each other.
    const shield = (by: number) => {
      pen.beginPath()
      pen.moveTo(13 + by, 26 + by)
      pen.quadraticCurveTo(48, 8 + by, 83 - by, 26 + by)
      pen.lineTo(83 - by, 108 - by * 0.4)
      pen.lineTo(48, 130 - by * 1.2)
      pen.lineTo(13 + by, 108 - by * 0.4)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 7, shadowOffsetY: 3, fillStyle: '#4a1c00' }, () => {
      shield(0)
      pen.fill()
    })
    shield(1)
    pen.fillStyle = down(pen, 12, 130, GILT)
    pen.fill()
    shield(5)
    pen.fillStyle = down(pen, 16, 126, cloth)
    pen.fill()
    pen.save()
    // The shield of cloth is still the current path, so the slanted gleam stays inside it.
    pen.clip()
    fill(pen, fade('#ffffff', 0.12), () => {
      pen.moveTo(13, 16)
      pen.lineTo(46, 16)
      pen.lineTo(20, 126)
      pen.lineTo(13, 126)
    })
    pen.restore()
    // A little crown for the day's best
    pen.beginPath()
    // On an empty path the first lineTo only sets the starting point.
    for (const [x, y] of [
      [30, 20],
      [27, 4],
      [39, 11],
      [48, 1],
      [57, 11],
      [69, 4],
      [66, 20],
    ] as const)
      pen.lineTo(x, y)
    pen.closePath()
    // Stroked before the filling, which then hides the inner half of the line and leaves 1.5 px
    // outside.
    apart(pen, { strokeStyle: '#5c2500', lineWidth: 3 }, () => pen.stroke())
    pen.fillStyle = down(pen, 1, 20, GILT)
    pen.fill()
    ring(pen, 48, 53, 34, 5)
    const tape = { x: 4, y: 99, width: 88, height: 27, radius: 8 }
    apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 4, shadowOffsetY: 2 }, () => fillBox(pen, tape, GILT))
    // Lies 2.5 px inside the ribbon on all sides, which leaves a gilt border.
    const bed = { x: 6.5, y: 101.5, width: 83, height: 22, radius: 6 }
    fillBox(pen, bed, ['#14062e', '#3a1478'])
    sunk(pen, bed, 5)
  })
}
