/*
 * Paints a vinyl record from the outside in: black disc, grooves, light, label and a bright rim.
 * All parts are circles around the moved origin.
 */
import { apart, around, oval, type Picture, paint } from '../recipes/canvas'

/** Her greatest hit, in black and pink. */
export function record(size: number): Picture {
  return paint(size, size, (pen) => {
    const half = size / 2
    pen.translate(half, half)
    const disc = (radius: number, colour: typeof pen.fillStyle) => oval(pen, colour, [0, 0], radius)
    disc(half - 2, around(pen, [0, 0], half, ['#3a2440', [0.7, '#1c1024'], '#3f2a4a']))
    pen.strokeStyle = 'rgba(255,220,240,.13)'
    pen.lineWidth = 1
    // Grooves begin at 0.45, just outside the label at 0.43, and stop short of the rim.
    for (let radius = half * 0.45; radius < half - 5; radius += 3.4) {
      pen.beginPath()
      pen.arc(0, 0, radius, 0, 7)
      pen.stroke()
    }
    // Light lies over the grooves in two wedges.
    const wedge = pen.createConicGradient(-0.5, 0, 0)
    // Only the second and fifth stops are lit, so light swells and fades from 0 to 0.2 and,
    // straight across, from 0.5 to 0.7.
    for (const [at, light] of [0, 0.1, 0.2, 0.5, 0.6, 0.7, 1].map((at, i) => [at, i % 3 === 1 ? 0.62 : 0] as const))
      wedge.addColorStop(at, `rgba(255,235,250,${light})`)
    disc(half - 3, wedge)
    // Largest first, so each leaves a ring of the last.
    for (const [part, colour] of [
      [0.43, '#fff0d2'],
      [0.39, '#f5701d'],
      [0.29, '#ffb52e'],
      [0.2, '#f4287c'],
      [0.07, '#2b0a1c'],
    ] as const)
      disc(half * part, colour)
    apart(pen, { strokeStyle: 'rgba(255,255,255,.5)', lineWidth: 2 }, () => {
      pen.beginPath()
      pen.arc(0, 0, half - 3, Math.PI * 0.95, Math.PI * 1.6)
      pen.stroke()
    })
  })
}
