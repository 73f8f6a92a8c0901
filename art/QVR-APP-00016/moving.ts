/*
 * Describes two skeleton animations as plain data: a pair of llamas that enter, dance and leave,
 * and a sky of fireworks. Bones, slots and animation tracks are tied together by name, so all
 * three are built from the same small lists. Times are in seconds, and each list of keys must run
 * forward in time. The pictures are painted when the functions are called and are shared: both
 * llamas use one frame, and seven bursts use four.
 */
import type { Key2 } from '../../src/engine/formats'
import { paint } from '../recipes/canvas'
import type { SkeletonDrawing } from '../recipes/skeleton'
import { burst } from './fiesta'
import { pinata } from './pinata'

/** How far they go to leave the screen. */
const AWAY = -1350

/** Two paper llamas that hop in from the sides, dance, and hop away again. */
export function dancers(): SkeletonDrawing {
  // The sign does several jobs: it puts a llama at x -470 or 470, mirrors the left one so that the
  // two face each other, and makes their turns opposite. In `out` it is also the scale to reach,
  // so the left llama flips round while the right one stays as it is.
  const sides = [
    ['left', -1],
    ['right', 1],
  ] as const
  return {
    frames: { llama: pinata(270, 400, true) },
    quality: 84,
    bones: [
      { name: 'root' },
      ...sides.map(([name, side]) => ({ name, parent: 'root', x: side * 470, y: -190, scaleX: side })),
    ],
    slots: sides.map(([name]) => ({ name, bone: name, picture: 'llama' })),
    pictures: { llama: { frame: 'llama', y: 170 } },
    animations: {
      in: {
        length: 1.5,
        bones: Object.fromEntries(
          sides.map(([name, side]) => [
            name,
            {
              move: [0, 1, 2, 3, 4, 5].flatMap((hop): Key2[] => {
                // Distance still to go to the resting place, shrinking by 96 with each hop. For
                // the right llama it is 480, 384, 288, 192, 96 and 0.
                const far = side * 480 * (1 - hop / 5)
                // Hops start 0.28 apart, so the last landing is at 1.4, within the length of 1.5.
                const at = hop * 0.28
                // A hop has a key on the ground and one in the air half way on: from 480 the right
                // llama is at 432 and 60 high, then lands at 384. The sixth entry is just the
                // landing.
                return hop < 5
                  ? [
                      [at, far, 0, 'out'],
                      [at + 0.14, far - side * 48, 60, 'in'],
                    ]
                  : [[at, far, 0]]
              }),
              turn: [
                [0, 8 * side],
                [1.3, -6 * side, 'inOut'],
                [1.5, 0],
              ],
            },
          ]),
        ),
      },
      // They hop away to the left, one behind the other.
      out: {
        length: 2,
        bones: Object.fromEntries(
          sides.map(([name, side]) => [
            name,
            {
              scale: [
                [0, 1, 1, 'inOut'],
                [0.2, side, 1],
              ],
              move: [
                ...[0, 1, 2, 3, 4, 5, 6].flatMap((hop): Key2[] => [
                  [(hop / 7) * 2, (hop / 7) * AWAY, 0, 'out'],
                  [((hop + 0.5) / 7) * 2, ((hop + 0.5) / 7) * AWAY, 60, 'in'],
                ]),
                [2, AWAY, 0],
              ],
            },
          ]),
        ),
      },
      loop: {
        length: 1.2,
        bones: Object.fromEntries(
          sides.map(([name, side]) => [
            name,
            {
              move: [
                [0, 0, 0, 'out'],
                [0.15, 0, 34, 'in'],
                [0.3, 0, 0, 'out'],
                [0.45, 0, 34, 'in'],
                [0.6, 0, 0, 'out'],
                [0.75, 0, 34, 'in'],
                [0.9, 0, 0, 'out'],
                [1.05, 0, 34, 'in'],
                [1.2, 0, 0],
              ],
              turn: [
                [0, 0, 'inOut'],
                [0.3, 7 * side, 'inOut'],
                [0.9, -7 * side, 'inOut'],
                [1.2, 0],
              ],
            },
          ]),
        ),
      },
    },
  }
}

/** Rockets that burst over the whole sky, one after the other. */
export function fireworks(): SkeletonDrawing {
  // A colour serves as the name of its frame and its picture too, so the values must differ from
  // each other.
  const colours = ['#ff4fa0', '#ffd84a', '#3fe0ff', '#8aff6a']
  // Place and size of each burst, in the order they go off. Colours repeat after four, so the
  // fifth burst has the colour of the first.
  const places = [
    [-440, 190, 1],
    [420, 210, 1.1],
    [-180, 270, 0.8],
    [230, 260, 0.9],
    [-540, 20, 0.8],
    [550, 40, 0.85],
    [20, 290, 0.7],
  ] as const
  const length = 2.8
  // Bones, slots and both kinds of tracks are looked up by this name.
  const name = (i: number) => `burst${i}`
  // Each colour has its own seed, which gives it a different burst. A radius of 130 around 140
  // leaves 10 pixels free at the edges of the 280 pixel frame.
  return {
    frames: Object.fromEntries(
      colours.map((colour, i) => [colour, paint(280, 280, (pen) => burst(pen, [140, 140], 130, colour, i + 2))]),
    ),
    bones: [{ name: 'root' }, ...places.map(([x, y], i) => ({ name: name(i), parent: 'root', x, y }))],
    slots: places.map((_, i) => ({
      name: name(i),
      bone: name(i),
      picture: colours[i % colours.length]!,
      alpha: 0,
      glow: true,
    })),
    pictures: Object.fromEntries(colours.map((colour) => [colour, { frame: colour }])),
    animations: {
      tile: {
        length,
        bones: Object.fromEntries(
          places.map(([, , size], i) => {
            // Starts are 1.7 / 7, about 0.24, apart. The last is at about 1.46 and has faded by
            // 2.51, so the sky is dark before 2.8 and the animation can repeat without a jump.
            const at = (i * (length - 1.1)) / places.length
            return [
              name(i),
              {
                scale: [
                  [0, 0.1, 0.1, 'step'],
                  [at, 0.1 * size, 0.1 * size, 'out'],
                  [at + 1, 1.15 * size, 1.15 * size],
                ],
              },
            ]
          }),
        ),
        slots: Object.fromEntries(
          places.map((_, i) => {
            // Has to be the same start as for the scale, or a burst would show before it grows or
            // grow unseen.
            const at = (i * (length - 1.1)) / places.length
            // The step keeps the burst hidden until its start. It is in full light up to 0.5 after
            // that, then fades, and is gone 0.05 after it has stopped growing.
            return [
              name(i),
              {
                alpha: [
                  [0, 0, 'step'],
                  [at + 0.01, 1],
                  [at + 0.5, 1],
                  [at + 1.05, 0],
                ],
              },
            ]
          }),
        ),
      },
    },
  }
}
