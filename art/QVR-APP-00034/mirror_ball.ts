/*
 * Draws a mirror ball seen from the front, row by row from top to bottom. `drawBall` places each
 * mirror by its angles on the ball, colours it by its distance from a lamp at the upper left, then
 * shades the whole and adds sparkles. The same size and turn always give the same picture.
 */
import { apart, around, chance, fill, mix, oval, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'

const TINTS = ['#ff4f9f', '#ff9a2e', '#3fd4ff', '#ffdc5a', '#a86aff']
const ROWS = 11

/** A ball of little mirrors that catch all lights of the room; `turn` runs from 0 to 1 for once around. */
export function mirrorBall(size: number, turn = 0): Picture {
  return paint(size, size, (pen) => drawBall(pen, size, turn))
}

function drawBall(pen: Pen, size: number, turn: number): void {
  const radius = size * 0.47
  pen.translate(size / 2, size / 2)
  oval(pen, '#241a3a', [0, 0], radius)
  const bright: [number, number, number][] = []
  for (let row = 0; row < ROWS; row++) {
    // Angles from -90 to 90 degrees; stopping at 0.93 leaves a dark joint below each row.
    const [top, foot] = [row, row + 0.93].map((at) => Math.PI * (at / ROWS - 0.5)) as [number, number]
    // Rows near the poles are shorter and get fewer mirrors: 22 in the middle row, 6 in the first.
    const count = Math.max(6, Math.round(2 * ROWS * Math.cos((top + foot) / 2)))
    // Seeded by the row and not by the turn, so a mirror keeps its lustre and tint as it goes
    // around. For the same reason both are drawn before hidden mirrors are skipped.
    const random = chance(row * 77 + 5)
    for (let i = 0; i < count; i++) {
      const [lustre, tint] = [random(), TINTS[Math.floor(random() * TINTS.length)]!]
      const from = (((i / count + turn) % 1) - 0.5) * 2 * Math.PI
      const to = from + (0.93 * 2 * Math.PI) / count
      if (to < -Math.PI / 2 || from > Math.PI / 2) continue
      // Angles beyond the rim are held at it, so mirrors half out of sight become narrow instead
      // of folding back.
      const place = (across: number, up: number) =>
        [
          radius * Math.cos(up) * Math.sin(Math.min(Math.PI / 2, Math.max(-Math.PI / 2, across))),
          radius * Math.sin(up),
        ] as const
      const middle = place((from + to) / 2, (top + foot) / 2)
      // Mirrors that face the lamp are the brightest, others show a colour of the room.
      const facing = 1 - Math.hypot(middle[0] + radius * 0.3, middle[1] + radius * 0.36) / (radius * 1.5)
      const light = Math.max(0, Math.min(1, facing * 0.9 + (lustre - 0.4) * 0.55))
      fill(pen, mix(mix('#3d4a9a', '#ffffff', light), tint, lustre > 0.35 ? 0.95 - 0.5 * light : 0.15), () => {
        for (const corner of [place(from, top), place(to, top), place(to, foot), place(from, foot)])
          pen.lineTo(corner[0], corner[1])
      })
      if (light > 0.93) bright.push([middle[0], middle[1], lustre])
    }
  }
  apart(pen, { globalCompositeOperation: 'soft-light' }, () => {
    pen.fillStyle = around(pen, [-radius * 0.3, -radius * 0.36], radius * 1.5, [
      '#ffffff',
      [0.55, '#9a9aaa'],
      '#200838',
    ])
    pen.beginPath()
    pen.arc(0, 0, radius, 0, 7)
    pen.fill()
  })
  // At most four sparkle, the first found from the top.
  for (const [x, y, lustre] of bright.slice(0, 4)) sparkle(pen, [x, y], size * (0.08 + 0.1 * lustre), '#ffffff')
}
