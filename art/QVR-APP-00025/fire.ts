import { blaze, frames } from '../recipes/fire'
import type { Frames } from '../recipes/sheet'

/** How many frames the fire at the screen's edges takes to rise by its height. */
const LOOP = 45

/** Fire that climbs up the left edge of the screen; `cold` takes from its heat, by the height and the time. */
const edgeFire =
  (cold: (y: number, at: number) => number = () => 0) =>
  (prefix: string, count: number): Frames =>
    frames(prefix, count, (at) => {
      const fire = blaze({
        width: 80,
        height: 360,
        tongues: [3, 5],
        seed: 4,
        fuel: (x, y) => 0.95 - x * 1.15 - y * 0.35 - cold(y, at),
      })
      return { picture: fire(((at - 1) * count) / LOOP), zoom: 2 }
    })
export const burning = edgeFire()
export const flaring = edgeFire((y, at) => Math.max(0, y + 0.4 - at * 1.5) * 2.6)
export const dying = edgeFire((y, at) => at * (1.1 + y))

/** Fire along the edge of a board, whose line lies in the middle of the picture. */
const line = (high: number, heat: number) => (prefix: string, count: number) => {
  const fire = blaze({
    width: 297,
    height: high,
    tongues: [24, 2],
    seed: 9,
    fuel: (x, y) => heat - Math.abs(y - 0.42) * (y < 0.42 ? 4 : 2.3) - Math.max(0, Math.abs(x - 0.5) * 2 - 0.94) * 16,
  })
  return frames(prefix, count, (at) => ({ picture: fire(at), zoom: 3 }))
}
export const embers = line(10, 0.62)
export const flames = line(22, 0.98)
