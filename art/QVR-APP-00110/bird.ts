import { apart, down, fill, oval, type Picture, paint } from '../recipes/canvas'
import { held } from '../recipes/sheet'
import { between, type Draw } from './moving'
import { soft } from './theme'

interface Pose {
  /** Where its feet are in a step, and how far it bends down. */
  step?: number
  bend?: number
}

/** A robin of wool, 72 wide, that looks to the right. */
export function bird({ step = 0, bend = 0 }: Pose = {}): Picture {
  const body = paint(72, 72, (pen) => {
    pen.fillStyle = down(pen, 12, 60, ['#ffd24a', '#ff9a2e'])
    pen.beginPath()
    pen.ellipse(32, 40, 23, 19, 0, 0, 7)
    pen.ellipse(48, 24, 14, 13.5, 0, 0, 7)
    pen.fill()
    pen.beginPath()
    pen.moveTo(14, 34)
    pen.lineTo(0, 24)
    pen.lineTo(8, 46)
    pen.fill()
    oval(pen, '#ff5a5a', [47, 44], 11, 12, 0.4)
    oval(pen, '#e0762a', [26, 39], 13, 9, 0.35)
  })
  const wool = soft(body, 4)
  return paint(84, 74, (pen) => {
    for (const [i, x] of [30, 38].entries())
      apart(pen, { strokeStyle: '#a8502a', lineWidth: 3.4 }, () => {
        const ahead = 6 * Math.sin(step * 2 * Math.PI + i * Math.PI)
        pen.beginPath()
        pen.moveTo(x, 54)
        pen.lineTo(x + ahead, 69)
        pen.lineTo(x + ahead + 6, 69)
        pen.stroke()
      })
    pen.translate(34, 50)
    pen.rotate(bend * 0.85)
    pen.translate(-34, -50)
    fill(pen, '#ff8a2e', () => {
      pen.moveTo(60, 20)
      pen.lineTo(75, 26)
      pen.lineTo(60, 30)
    })
    pen.drawImage(wool, 0, 0)
    oval(pen, '#3a1030', [52, 21], 3.6)
    oval(pen, '#fff', [51, 20], 1.3)
  })
}
export const walking: Draw = (prefix, count) => held(prefix, count, 2, 1, (at) => bird({ step: 2 * at }))
export const pecking: Draw = (prefix, count) =>
  held(prefix, count, 2, 1, (at) => {
    const peck = at < 0.62 ? Math.sin(Math.PI * between(at, 0.08, 0.6)) ** 0.5 : 0
    return bird({ bend: peck * (1 + 0.12 * Math.sin(at * 60)) })
  })
