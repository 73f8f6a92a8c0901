/*
 * Cuts the painted piggy into pieces and describes a skeleton that first breathes and blinks, then
 * bursts. The pieces are cut from the same picture that stands there whole, and each gets a frame,
 * a bone and a slot under one shared name. At the start of the break they lie where they were cut,
 * so the whole can vanish in the same moment. Places are measured on the picture with y downwards,
 * while bones count y upwards from the middle, so they are converted on the way.
 */
import type { ClipData, Key2 } from '../../src/engine/formats'
import { apart, chance, type Picture, type Point, paint } from '../recipes/canvas'
import type { SkeletonDrawing } from '../recipes/skeleton'
import { HEIGHT, lids, piggy, WIDTH } from './piggy'

/** Where the hammer meets it, and the rings of pieces around that place. */
const HIT: Point = [270, 120]
/**
 * The bounds of the rings, one more than there are entries in PIECES: ring 1 has 8 pieces between
 * 120 and 235.
 */
const RINGS = [0, 120, 235, 460]
const PIECES = [5, 8, 10]

/** The pieces that it breaks into, each with its middle. */
function shards(whole: Picture): { picture: Picture; at: Point }[] {
  const random = chance(11)
  // Each corner moves by at most 0.3 of its slot, so the corners stay in order. With 5 pieces a
  // slot is 72° and the shift is below 21.6°.
  const corners = PIECES.map((count) =>
    Array.from({ length: count }, (_, i) => ((i + 0.3 * random()) * 2 * Math.PI) / count),
  )
  return PIECES.flatMap((count, ring) =>
    corners[ring]!.map((from, i) => {
      // The last piece ends at the first corner, one turn later. Without the added turn its middle
      // would fall on the opposite side.
      const to = i + 1 < count ? corners[ring]![i + 1]! : corners[ring]![0]! + 2 * Math.PI
      const point = (turn: number, far: number): Point => [HIT[0] + Math.cos(turn) * far, HIT[1] + Math.sin(turn) * far]
      const [near, far] = [RINGS[ring]!, RINGS[ring + 1]!]
      const middle = (from + to) / 2
      // Neighbours in a ring share the corners `from` and `to`, so they meet without a gap. The
      // outer edge has a point 12% beyond the ring, which reaches under the next one.
      const edge = [point(from, near), point(from, far), point(middle, far * 1.12), point(to, far), point(to, near)]
      // The outermost ring runs far past the body, so it counts only up to 330: 235 + 95 * 0.55 =
      // 287 instead of 359.
      const at = point(middle, near + (Math.min(far, 330) - near) * 0.55)
      const size = 250
      return {
        at,
        picture: paint(size, size, (pen) => {
          // Puts `at` in the middle of the small canvas, so that a bone placed at `at` shows the
          // piece where it was cut.
          pen.translate(size / 2 - at[0], size / 2 - at[1])
          const outline = () => {
            pen.beginPath()
            for (const [x, y] of edge) pen.lineTo(x, y)
            pen.closePath()
          }
          // The clip ends before the edge is stroked. From there on source-atop keeps the line on
          // painted clay, so none appears where the piece is empty.
          pen.save()
          outline()
          pen.clip()
          pen.drawImage(whole, 0, 0)
          pen.restore()
          // The broken edge shows the pale clay.
          apart(pen, { globalCompositeOperation: 'source-atop', strokeStyle: '#ffe9dc', lineWidth: 9 }, () => {
            outline()
            pen.stroke()
          })
        }),
      }
    }),
  )
}

const BREAK = 2.8

/** Stands and blinks, until it is broken. */
export function livingPiggy(): SkeletonDrawing {
  const whole = piggy()
  const pieces = shards(whole)
  const random = chance(4)
  const names = pieces.map((_, i) => `shard${i}`)
  // The point 270, 120 becomes -10, 115.
  const place = ([x, y]: Point) => ({ x: x - WIDTH / 2, y: HEIGHT / 2 - y })
  const fly: NonNullable<ClipData['bones']> = {}
  for (const [i, { at }] of pieces.entries()) {
    const [dx, dy] = [at[0] - HIT[0], HIT[1] - at[1]]
    // Guards the division below against a piece that lies exactly on HIT.
    const far = Math.hypot(dx, dy) || 1
    const speed = 520 + 420 * random()
    // Flies away from the hit, flattened to 0.6 in height, with an upward push of 420 to 720 for
    // all pieces.
    const [vx, vy] = [(dx / far) * speed, (dy / far) * speed * 0.6 + 420 + 300 * random()]
    const move = Array.from({ length: 17 }, (_, step): Key2 => {
      const t = step * 0.08
      // A throw with gravity, relative to the bone's place. With vy at 600 a piece rises about 82
      // and is 1034 below its start at 1.28, the last step, which is also when its alpha reaches
      // 0.
      return [t, vx * t, vy * t - 1100 * t * t]
    })
    fly[names[i]!] = {
      move,
      turn: [
        [0, 0],
        [1.3, (random() - 0.5) * 900],
      ],
    }
  }
  const breathe = (x: number, y: number, at: number): Key2 => [at, x, y, 'inOut']
  // The body's bone sits at the lower edge and its pictures are raised by the same half height, so
  // breathing and swaying pivot on the ground. The standby ends on the values it began with and
  // can repeat without a jump.
  return {
    frames: {
      whole,
      lids: lids(),
      ...Object.fromEntries(pieces.map(({ picture }, i) => [names[i]!, { picture, stored: 0.8 }])),
    },
    quality: 80,
    bones: [
      { name: 'root' },
      { name: 'body', parent: 'root', y: -HEIGHT / 2 },
      ...pieces.map(({ at }, i) => ({ name: names[i]!, parent: 'root', ...place(at) })),
    ],
    slots: [
      { name: 'whole', bone: 'body', picture: 'whole' },
      { name: 'lids', bone: 'body', picture: 'lids', alpha: 0 },
      ...names.map((name) => ({ name, bone: name, picture: name, alpha: 0 })),
    ],
    pictures: {
      whole: { frame: 'whole', y: HEIGHT / 2 },
      lids: { frame: 'lids', y: HEIGHT / 2 },
      ...Object.fromEntries(names.map((name) => [name, { frame: name }])),
    },
    animations: {
      piggy_standby: {
        length: 3.2,
        bones: {
          body: {
            scale: [
              breathe(1, 1, 0),
              breathe(1.015, 0.975, 0.8),
              breathe(1, 1, 1.6),
              breathe(1.015, 0.975, 2.4),
              [3.2, 1, 1],
            ],
            turn: [
              [0, -0.8, 'inOut'],
              [1.6, 0.8, 'inOut'],
              [3.2, -0.8],
            ],
          },
        },
        slots: {
          lids: {
            alpha: [
              [0, 0, 'step'],
              [1.1, 1, 'step'],
              [1.24, 0, 'step'],
              [2.7, 1, 'step'],
              [2.82, 0],
            ],
          },
        },
      },
      piggy_body_buy: {
        length: BREAK,
        bones: fly,
        slots: {
          whole: { alpha: [[0, 0]] },
          ...Object.fromEntries(
            names.map((name) => [
              name,
              {
                alpha: [
                  [0, 1, 'step'],
                  [1, 1],
                  [1.28, 0],
                ],
              },
            ]),
          ),
        },
      },
    },
  }
}
