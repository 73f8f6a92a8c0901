/*
 * Paints the moving pictures: flames, the flambé change and the hot plate. Each hands `held` a
 * function that draws one frame from the moment `at` alone, so frames share no changing state.
 * Whatever must be awaited or drawn by chance is prepared before that.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, chance, fade, glow, oval, type Point, paint, sparkle } from '../recipes/canvas'
import { type Frames, held } from '../recipes/sheet'
import { fire } from './kitchen'
import { theme } from './theme'

/** Flames over a wok. */
export async function flames(prefix: string, count: number): Promise<Frames> {
  const burn = await fire()
  return held(prefix, count, 2, 0.7, (at) =>
    paint(230, 250, (pen) => {
      glow(pen, [115, 150], 110, '#ff8a1f', 0.6)
      burn(pen, at, [115, 240], 170, 210)
    }),
  )
}

const CELL = [216, 206] as const
const MIDDLE: Point = [CELL[0] / 2, CELL[1] / 2]

/** Flames close over a dish; in a flash there is another, and sparks fly. */
export async function flambe(prefix: string, count: number): Promise<Frames> {
  const burn = await fire()
  const random = chance(12)
  // Drawn once for the whole run, so that each spark keeps its direction, reach and size from
  // frame to frame.
  const sparks = Array.from({ length: 26 }, () => ({ turn: random() * 7, far: 0.5 + random() * 0.5, size: random() }))
  // The moment of the flash as a share of the run: with a `count` of 60 it is 0.5. `before` and
  // `after` then each run from 0 to 1 on their side of it.
  const flash = 30 / count
  return held(prefix, count, 2, 0.75, (at) =>
    paint(...CELL, (pen) => {
      const before = Math.min(1, at / flash)
      const after = Math.max(0, (at - flash) / (1 - flash))
      // The flames are full after a third of the time before the flash, and gone a little past
      // half of the time after it.
      const alive = after ? Math.max(0, 1 - after * 1.9) : Math.min(1, before * 3)
      glow(pen, MIDDLE, 104, '#ff8a1f', alive)
      if (alive)
        apart(pen, { globalAlpha: alive }, () =>
          burn(pen, at * 3, [MIDDLE[0], 182], 168, 60 + 120 * Math.min(1, before * 1.6)),
        )
      // The burst is strongest at the flash and fades to nothing 0.14 away on either side, so it
      // overlaps the flames.
      const burst = Math.max(0, 1 - Math.abs(at - flash) / 0.14)
      if (burst) {
        rays(pen, MIDDLE, 108, '#fff3b8', { count: 14, strength: 0.8 * burst, turn: at * 3 })
        glow(pen, MIDDLE, 100, '#ffffff', burst)
      }
      if (!after) return
      for (const { turn, far, size } of sparks) {
        // The power of 0.6 makes sparks start fast and slow down: a quarter of the way through,
        // one with `far` at 1 is already 62 out of 104 from the middle.
        const reach = 30 + 74 * far * after ** 0.6
        const [x, y] = [MIDDLE[0] + Math.cos(turn) * reach, MIDDLE[1] + Math.sin(turn) * reach * 0.9 + after * 14]
        apart(pen, { globalAlpha: 1 - after }, () =>
          oval(pen, size > 0.5 ? '#fff2b0' : '#ff9a2e', [x, y], 1.5 + size * 3.5),
        )
      }
      // The sine gives the stars no size at both ends and 18 halfway, so they neither pop up nor
      // break off.
      for (let i = 0; i < 4; i++)
        sparkle(pen, [48 + i * 40, 50 + ((i * 67) % 110)], 18 * Math.sin(after * Math.PI), theme.bright, at * 4)
    }),
  )
}

/** A hot plate that lights up under the dish. */
export const hotPlate = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.75, (at) =>
    paint(172, 152, (pen) => {
      const grown = Math.min(1, at * 2.2)
      // The extra 1 keeps the radius of the colours above zero in a frame where nothing has grown
      // yet.
      pen.fillStyle = around(pen, [86, 76], 74 * grown + 1, [
        '#fff2b0',
        [0.4, '#ff9a1f'],
        [0.8, '#c9260a'],
        fade('#5a0a02', 0.2),
      ])
      pen.beginPath()
      pen.arc(86, 76, 72 * grown, 0, 7)
      pen.fill()
      apart(pen, { strokeStyle: fade('#ffe9a0', 0.9), lineWidth: 5, lineCap: 'round' }, () => {
        for (let i = 0; i < 3; i++) {
          pen.beginPath()
          // Each arc covers 4.4 of the 6.28 of a full turn, and the open part makes the turning
          // visible.
          pen.arc(86, 76, (24 + i * 18) * grown, at * 5 + i, at * 5 + i + 4.4)
          pen.stroke()
        }
      })
    }),
  )
