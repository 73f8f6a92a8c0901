/*
 * Draws two party decorations straight onto a given pen: a burst of fireworks and a string of cut
 * paper flags. The burst takes its variety from a seeded source, so a seed stands for one shape.
 * The flags hang on a curve that also gives each its place and slope. Each is cut out on a canvas
 * of its own before it is laid on the string.
 */
import { apart, chance, down, glow, mix, type Pen, type Point, paint, sparkle, starPath } from '../recipes/canvas'
import { TISSUE } from './pinata'

/** A burst of fireworks. */
export function burst(pen: Pen, [x, y]: Point, radius: number, colour: string, seed = 1): void {
  const random = chance(seed)
  glow(pen, [x, y], radius * 0.9, colour, 0.4)
  for (let ring = 1; ring <= 3; ring++)
    for (let i = 0; i < 18; i++) {
      // Rays of a ring stand 20 degrees apart, and each further ring is turned by a third of that,
      // so the rays of neighbouring rings don't line up.
      const turn = ((i + ring / 3) / 18) * 2 * Math.PI
      // Ring 1 starts at 0.12 of the radius and ring 3 at 0.52. Their ends begin at 0.3 and 0.9,
      // plus a random bit that makes the rim uneven.
      const [from, to] = [radius * (0.12 + 0.2 * (ring - 1)), radius * (0.3 * ring + 0.1 * random())]
      apart(
        pen,
        {
          globalCompositeOperation: 'lighter',
          strokeStyle: mix(colour, '#ffffff', 0.25 + 0.4 * random()),
          lineWidth: 1.4 + radius / 70,
        },
        () => {
          pen.beginPath()
          pen.moveTo(x + Math.cos(turn) * from, y + Math.sin(turn) * from)
          pen.lineTo(x + Math.cos(turn) * to, y + Math.sin(turn) * to)
          pen.stroke()
        },
      )
      if (ring === 3) sparkle(pen, [x + Math.cos(turn) * to, y + Math.sin(turn) * to], radius * 0.07, colour)
    }
}

/** A line of cut paper flags from one place to another. */
export function flags(pen: Pen, from: Point, to: Point, sag: number, size: number, first = 0): void {
  // Each flag gets 1.12 of its size, measured along the straight line: 448 pixels at size 40 take
  // 10 flags.
  const count = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / (size * 1.12))
  // A parabola: 4 * at * (1 - at) is 0 at both ends and 1 in the middle, so the string starts and
  // ends on its points and hangs lowest by exactly `sag`.
  const place = (at: number): Point => [
    from[0] + (to[0] - from[0]) * at,
    from[1] + (to[1] - from[1]) * at + sag * 4 * at * (1 - at),
  ]
  apart(pen, { strokeStyle: '#fff1c4', lineWidth: 2.5 }, () => {
    pen.beginPath()
    for (let i = 0; i <= 30; i++) pen.lineTo(...place(i / 30))
    pen.stroke()
  })
  for (let i = 0; i < count; i++) {
    const [x, y] = place((i + 0.5) / count)
    // The ends of the flag's own stretch of string give the slope it is turned to.
    const [before, after] = [place(i / count), place((i + 1) / count)]
    const colour = TISSUE[(i + first) % TISSUE.length]!
    const flag = paint(size + 8, size + 12, (on) => {
      on.translate(4, 2)
      on.fillStyle = down(on, 0, size, [mix(colour, '#ffffff', 0.3), colour, mix(colour, '#30002a', 0.2)])
      on.beginPath()
      on.moveTo(0, 0)
      on.lineTo(size, 0)
      on.lineTo(size, size * 0.8)
      // Runs back from right to left and cuts five teeth. The last point, at tip 0, is the left
      // side, from where the fill closes the shape.
      for (let tip = 4; tip >= 0; tip--) {
        on.lineTo(size * (tip + 0.5) * 0.2, size)
        on.lineTo(size * tip * 0.2, size * 0.8)
      }
      on.fill()
      // Erases what is already painted, so the holes show whatever hangs behind. Done directly on
      // `pen` it would punch through the scene, hence the separate canvas.
      on.globalCompositeOperation = 'destination-out'
      starPath(on, [size / 2, size * 0.42], size * 0.17, 8, 0.5)
      on.fill()
      for (const [dx, dy] of [
        [0.18, 0.2],
        [0.82, 0.2],
        [0.18, 0.64],
        [0.82, 0.64],
        [0.5, 0.74],
      ] as const) {
        on.beginPath()
        // An end angle of 7 is more than a full turn, so the circle closes.
        on.arc(size * dx, size * dy, size * 0.055, 0, 7)
        on.fill()
      }
    })
    apart(pen, { shadowColor: 'rgba(30,0,30,.35)', shadowBlur: 4, shadowOffsetY: 3 }, () => {
      pen.translate(x, y)
      pen.rotate(Math.atan2(after[1] - before[1], after[0] - before[0]))
      // Takes back the margin of 4 and 2 inside the flag's canvas, which puts the middle of its
      // upper edge on the string.
      pen.drawImage(flag, -size / 2 - 4, -2)
    })
  }
}
