/*
 * Builds the four animated skeletons of the way in: a glowing ground with turning rays, a row of
 * flames, dishes that fly, and the cook with his sign between two woks. Each function first paints
 * or loads its still pictures, then describes bones, slots and keyed animations that refer to each
 * other by name. Keys hold a time in seconds, one or two values and sometimes an easing. Flames
 * and dishes have a begin and a loop animation, which meet at the same pose; the other two have a
 * single animation of INTRO seconds. Slots are listed from back to front.
 */
import type { Key1, Key2 } from '../../src/engine/formats'
import { rays } from '../recipes/backdrop'
import { apart, around, down, fill, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import type { SkeletonDrawing } from '../recipes/skeleton'
import { board, fire, panda, wok } from './kitchen'
import { SIGN, theme } from './theme'

/** Seconds in which everyone comes. Then all but dishes and flames stand still. */
const INTRO = 3

/** Behind everything: a red glow with rays that turn. */
export function glowing(): SkeletonDrawing {
  // Painted at half size and shown at zoom 2, which fills 1280 by 720; a soft gradient loses
  // nothing visible by it.
  const ground = paint(640, 360, (pen) => {
    pen.fillStyle = around(pen, [320, 200], 400, ['#ffb83a', [0.3, '#f2600f'], [0.65, '#a8190a'], '#2a0403'])
    pen.fillRect(0, 0, 640, 360)
  })
  // Zoomed by 2, the rays reach 760 from their bone. The farthest corner of a 1280 by 720 picture
  // is about 755 away from that bone at height 40, so no end of a ray turns into view.
  const light = paint(760, 760, (pen) => rays(pen, [380, 380], 380, '#fff0b0', { count: 18, strength: 0.5 }))
  return {
    frames: { ground: { picture: ground, zoom: 2 }, light: { picture: light, zoom: 2 } },
    bones: [{ name: 'root' }, { name: 'light', parent: 'root', y: 40 }],
    slots: [
      { name: 'ground', bone: 'root', picture: 'ground' },
      { name: 'light', bone: 'light', picture: 'light', glow: true },
    ],
    pictures: { ground: { frame: 'ground' }, light: { frame: 'light' } },
    animations: {
      info: {
        length: INTRO,
        bones: {
          light: {
            turn: [
              [0, 0, 'out'],
              [INTRO, 20],
            ],
          },
        },
      },
    },
  }
}

/** Flames that shoot up from below and go on dancing. */
export async function blaze(): Promise<SkeletonDrawing> {
  // Loading is over once the painter is there, so the two stills below can be painted at once, at
  // different moments of the same fire.
  const burn = await fire()
  const wall = (at: number) => paint(500, 330, (pen) => burn(pen, at, [250, 325], 490, 300, 5))
  // Pictures 500 wide stand 260 apart and so overlap into one wall. Odd places take the other
  // still, mirrored, to hide the repetition. Each flame starts 0.08 seconds after its neighbour
  // and peaks at 0.6 + 0.08 * i, which has to stay before the common key at 1.1: index 4 peaks at
  // 0.92, and index 7 would come too late.
  const places = [-520, -260, 0, 260, 520]
  // Bones, slots and both animations are tied together by this name, so it has to be built in one
  // place.
  const name = (i: number) => `flame${i}`
  // The picture is raised by 150 and the bone lies near its foot, so scaling the height lets the
  // flame grow upwards from the ground. Begin ends and loop starts at scale 1, so the change
  // between them is not seen.
  return {
    frames: { one: wall(0.1), other: wall(0.6) },
    bones: [
      { name: 'root' },
      ...places.map((x, i) => ({ name: name(i), parent: 'root', x, y: -380, scaleX: i % 2 ? -1 : 1 })),
    ],
    slots: places.map((_, i) => ({ name: name(i), bone: name(i), picture: i % 2 ? 'other' : 'one' })),
    pictures: { one: { frame: 'one', y: 150 }, other: { frame: 'other', y: 150 } },
    animations: {
      begin: {
        length: 2.8,
        bones: Object.fromEntries(
          places.map((_, i) => [
            name(i),
            {
              scale: [
                [0, 1, 0],
                [0.15 + 0.08 * i, 1, 0, 'out'],
                [0.6 + 0.08 * i, 1, 1.5, 'inOut'],
                [1.1, 1, 0.9, 'inOut'],
                [1.7, 1, 1.12, 'inOut'],
                [2.3, 1, 0.94, 'inOut'],
                [2.8, 1, 1],
              ] as Key2[],
            },
          ]),
        ),
      },
      loop: {
        length: 1.6,
        bones: Object.fromEntries(
          places.map((_, i) => [
            name(i),
            {
              scale: [
                [0, 1, 1, 'inOut'],
                [0.4, 1, i % 2 ? 1.14 : 0.9, 'inOut'],
                [0.8, 1, 1, 'inOut'],
                [1.2, 1, i % 2 ? 0.9 : 1.12, 'inOut'],
                [1.6, 1, 1],
              ] as Key2[],
            },
          ]),
        ),
      },
    },
  }
}

/** Dishes fly out of the kitchen and hang in the air. */
export async function flyingDishes(): Promise<SkeletonDrawing> {
  // Each row is a figure, its resting place x and y, and its size on the screen.
  const food = [
    ['🍜', -510, 30, 190],
    ['🥟', -390, 210, 130],
    ['🍤', -500, -190, 150],
    ['🦞', 505, 20, 190],
    ['🍲', 420, -150, 150],
    ['🥠', 390, 220, 120],
    ['🍚', -330, -60, 120],
    ['🌶️', 320, -50, 120],
  ] as const
  // Every figure is drawn at 200 and shown at size / 200, such as 0.95 for 190. A size above 200
  // would enlarge the picture and blur it.
  const drawn = await Promise.all(food.map(([who]) => figure(who, 200)))
  const name = (i: number) => `dish${i}`
  return {
    frames: Object.fromEntries(drawn.map((picture, i) => [name(i), { picture, zoom: food[i]![3] / 200 }])),
    bones: [{ name: 'root' }, ...food.map(([, x, y], i) => ({ name: name(i), parent: 'root', x, y }))],
    slots: food.map((_, i) => ({ name: name(i), bone: name(i), picture: name(i) })),
    pictures: Object.fromEntries(food.map((_, i) => [name(i), { frame: name(i) }])),
    animations: {
      begin: {
        length: 2.8,
        bones: Object.fromEntries(
          food.map(([, x, y], i) => {
            // Dishes leave 0.13 seconds apart. The last starts at 1.41 and rests at 2.41, before
            // the animation ends at 2.8. Moves are offsets from the resting place: for the first
            // dish, 357 and -590 added to -510 and 30 give -153 and -560, so it comes from below,
            // near the middle. It then overshoots by 50 and settles.
            const from = 0.5 + 0.13 * i
            return [
              name(i),
              {
                move: [
                  [0, -x * 0.7, -560 - y],
                  [from, -x * 0.7, -560 - y, 'out'],
                  [from + 0.6, 0, 50, 'inOut'],
                  [from + 1, 0, 0],
                ] as Key2[],
                turn: [
                  [0, 0],
                  [from, -300],
                  [from + 0.8, 0],
                ] as Key1[],
              },
            ]
          }),
        ),
      },
      loop: {
        length: 3,
        bones: Object.fromEntries(
          food.map((_, i) => {
            // Neighbours bob in opposite directions, by 10 in height and 6 in turn. The loop
            // starts and ends at 0, where begin leaves the dishes.
            const far = i % 2 ? 10 : -10
            return [
              name(i),
              {
                move: [
                  [0, 0, 0, 'inOut'],
                  [0.75, 0, far, 'inOut'],
                  [2.25, 0, -far, 'inOut'],
                  [3, 0, 0],
                ] as Key2[],
                turn: [
                  [0, 0, 'inOut'],
                  [0.75, far * 0.6, 'inOut'],
                  [2.25, -far * 0.6, 'inOut'],
                  [3, 0],
                ] as Key1[],
              },
            ]
          }),
        ),
      },
    },
  }
}

/** The sign with what was won, which the cook holds up. */
const wonSign = (): Picture =>
  paint(560, 300, (pen) => {
    board(pen, 14, 12, 532, 268, 26)
    // At three quarters of full alpha the red lets some of the board shine through.
    apart(pen, { globalAlpha: 0.75 }, () =>
      fill(pen, down(pen, 30, 262, ['#8a120a', '#c9260f', '#5a0705']), () => pen.roundRect(34, 32, 492, 228, 18)),
    )
    // Goes before the digit, so that the rays stand out behind it.
    rays(pen, [150, 146], 190, '#ffe08a', { count: 18, strength: 0.4 })
    write(pen, '7', 148, 222, { size: 210, face: 'titan', weight: 0.7 })
    write(pen, 'FREE', 376, 136, { size: 88, face: theme.face, material: SIGN, weight: 0.8, fit: 260 })
    write(pen, 'GAMES', 376, 226, { size: 88, face: theme.face, material: SIGN, weight: 0.8, fit: 270 })
  })

/**
 * The cook pops up first, then the sign, then the two woks, from 0.9, 1.3, 1.7 and 1.8 seconds on.
 * Each needs a key of scale 0 at its start time, or it would grow slowly from 0 instead of staying
 * hidden. The last is in place at 2.2, and the cook rocks on until INTRO. The sign comes last
 * among the slots and covers the lower part of the cook, who seems to hold it.
 */
export async function cookAndSign(): Promise<SkeletonDrawing> {
  // One wok picture serves both sides; the right bone carries the mirroring.
  const [cook, pan] = await Promise.all([panda(256), wok(256)])
  return {
    frames: { cook, pan, sign: wonSign() },
    bones: [
      { name: 'root' },
      { name: 'cook', parent: 'root', y: 110 },
      { name: 'sign', parent: 'root', y: -70 },
      { name: 'left', parent: 'root', x: -224, y: 128 },
      { name: 'right', parent: 'root', x: 224, y: 128, scaleX: -1 },
    ],
    slots: [
      { name: 'left', bone: 'left', picture: 'pan' },
      { name: 'right', bone: 'right', picture: 'pan' },
      { name: 'cook', bone: 'cook', picture: 'cook' },
      { name: 'sign', bone: 'sign', picture: 'sign' },
    ],
    pictures: {
      cook: { frame: 'cook', y: 60 },
      sign: { frame: 'sign' },
      pan: { frame: 'pan', scaleX: 0.66, scaleY: 0.66 },
    },
    animations: {
      info: {
        length: INTRO,
        bones: {
          cook: {
            scale: [
              [0, 0, 0],
              [0.9, 0, 0, 'backOut'],
              [1.4, 1, 1],
            ],
            turn: [
              [0, 0],
              [1.4, 0, 'inOut'],
              [1.8, -6, 'inOut'],
              [2.2, 6, 'inOut'],
              [2.6, -4, 'inOut'],
              [INTRO, 0],
            ],
          },
          sign: {
            scale: [
              [0, 0, 0],
              [1.3, 0, 0, 'backOut'],
              [1.8, 1, 1],
            ],
          },
          left: {
            scale: [
              [0, 0, 0],
              [1.7, 0, 0, 'backOut'],
              [2.1, 1, 1],
            ],
          },
          right: {
            scale: [
              [0, 0, 0],
              [1.8, 0, 0, 'backOut'],
              [2.2, 1, 1],
            ],
          },
        },
      },
    },
  }
}
