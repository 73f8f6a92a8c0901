/*
 * Paints a wheel of fading rays around the middle of a square and then a round glow over the place
 * where they meet.
 */
import { apart, around, fade, fill, type Picture, paint } from '../recipes/canvas'

/** Rays that lie behind something great. It is soft, so it is drawn small and shown large. */
export const sunburst = (size: number, colour: string, count = 14): Picture =>
  paint(size, size, (pen) => {
    const middle = size / 2
    pen.translate(middle, middle)
    for (let i = 0; i < count; i++) {
      // Half the angle of a ray. With 14 rays it is 8° or 5.4° by turns, in steps of 25.7°, so
      // about 12° stay open between neighbours. An odd count puts two wide rays side by side.
      const wide = (Math.PI / count) * (i % 2 ? 0.42 : 0.62)
      apart(pen, {}, () => {
        pen.rotate((i * 2 * Math.PI) / count)
        fill(pen, around(pen, [0, 0], middle, [fade(colour, 0.85), [0.45, fade(colour, 0.4)], fade(colour, 0)]), () => {
          pen.moveTo(0, 0)
          pen.lineTo(middle * Math.cos(wide), -middle * Math.sin(wide))
          pen.lineTo(middle * Math.cos(wide), middle * Math.sin(wide))
        })
      })
    }
    pen.fillStyle = around(pen, [0, 0], middle * 0.62, [
      fade('#fff6d0', 0.9),
      [0.4, fade(colour, 0.5)],
      fade(colour, 0),
    ])
    pen.fillRect(-middle, -middle, size, size)
  })
