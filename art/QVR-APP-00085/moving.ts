import type { Key1, Key2 } from '../../src/engine/formats'
import { apart, around, chance, fade, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Frame, type Frames, sequence } from '../recipes/sheet'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { carving } from './frame'
import { howling } from './wolf'

/** Frames of which each picture stands for several: mist and sparks don't need one each. */
function held(prefix: string, count: number, each: number, draw: (at: number) => Picture, zoom = 1): Frames {
  let last: Frame | undefined
  return sequence(prefix, count, (at, i) => {
    if (i % each === 0 || !last) last = { picture: draw(at), zoom }
    return last
  })
}

/** Frost and mist drive across the whole screen. */
export const auroraSmoke = (): Frames =>
  held(
    'aurora_smoke_',
    70,
    4,
    (at) => {
      const random = chance(17)
      const here = Math.sin(Math.PI * at)
      return paint(320, 180, (pen) => {
        for (let i = 0; i < 34; i++) {
          const x = ((random() * 1.6 + at * (0.5 + random() * 0.7)) % 1.6) * 320 - 90
          const colour = ['#e4fffa', '#8ff5e6', '#8fd0ff'][i % 3]!
          glow(pen, [x, random() * 180], 40 + random() * 55, colour, here * 0.5)
        }
        for (let i = 0; i < 26; i++)
          sparkle(
            pen,
            [(random() * 320 + at * 160) % 320, random() * 180],
            (2 + random() * 6) * here,
            '#ffffff',
            at * 3,
          )
      })
    },
    4,
  )

/** Light runs over the carved wolves. */
export async function carvingLight(): Promise<Frames> {
  const wolf = await carving()
  return held('wood_wolf_light_', 42, 3, (at) =>
    paint(wolf.width, wolf.height, (pen) => {
      const bright = Math.sin(Math.PI * at)
      apart(pen, { globalAlpha: bright * 0.55 }, () => pen.drawImage(wolf, 0, 0))
      pen.globalCompositeOperation = 'source-in'
      pen.fillStyle = around(pen, [wolf.width / 2, wolf.height * (1 - at)], wolf.width * 0.8, [
        '#a8ffe6',
        '#26d6a4',
        '#0a5a80',
      ])
      pen.fillRect(0, 0, wolf.width, wolf.height)
    }),
  )
}

/** Steam where a multiplier lights up. */
export const multiplierSmoke = (): Frames =>
  held('smoke_multiple_', 45, 3, (at) => {
    const random = chance(5)
    return paint(300, 150, (pen) => {
      for (let i = 0; i < 26; i++) {
        const turn = random() * 6.28
        const reach = 14 + 52 * at ** 0.6 * random()
        const place = [150 + Math.cos(turn) * reach * 2, 75 + Math.sin(turn) * reach * 0.6 - 24 * at] as const
        const size = 14 + 26 * at
        apart(pen, { globalAlpha: 0.5 * (1 - at) ** 1.3 }, () => {
          pen.fillStyle = around(pen, place, size, ['#f0fffc', [0.5, fade('#9ff3e4', 0.5)], fade('#9ff3e4', 0)])
          pen.fillRect(0, 0, 300, 150)
        })
      }
    })
  })

export const multiplierSparks = (): Frames =>
  held('multiple_particular_', 31, 2, (at) => {
    const random = chance(8)
    const left = 1 - at
    return paint(180, 180, (pen) => {
      glow(pen, [90, 90], 80 * left + 8, '#8affdc', left)
      for (let i = 0; i < 22; i++) {
        const turn = random() * 6.28
        const reach = (18 + 66 * random()) * at ** 0.5
        const place = [90 + Math.cos(turn) * reach, 90 + Math.sin(turn) * reach + 14 * at * at] as const
        sparkle(pen, place, (6 + 10 * random()) * left, i % 2 ? '#fff2b0' : '#b0fff0', turn + at)
      }
    })
  })

/** A wave of the howl. */
const ring = (): Picture =>
  paint(200, 200, (pen) => {
    pen.fillStyle = around(pen, [100, 100], 98, [
      fade('#7dffe0', 0),
      [0.72, fade('#7dffe0', 0)],
      [0.88, fade('#c8fff2', 0.75)],
      fade('#7dffe0', 0),
    ])
    pen.fillRect(0, 0, 200, 200)
  })

const RINGS = ['ring1', 'ring2', 'ring3', 'ring4'] as const
/** Where the howling wolf stands on the screen, and its nose from there. */
const [STANDS, NOSE] = [
  [1010, 262],
  [-104, 240],
] as const

/** The wolf comes up before the sky and howls; in the end it sinks away. */
export function wolf(): SkeletonDrawing {
  const drawing = layers({ wolf: howling('#0a2c42', '#7dffe0'), ring: ring() }, {}, [])
  const [root] = drawing.bones
  const below = -640
  const grows = (at: number): Key2[] => [
    [0, 0.1, 0.1, 'step'],
    [at, 0.1, 0.1, 'out'],
    [at + 1.5, 5.5, 5.5],
  ]
  const fades = (at: number): Key1[] => [
    [0, 0, 'step'],
    [at, 0.9],
    [at + 1.5, 0],
  ]
  const starts = RINGS.map((_, i) => 2.3 + 0.55 * i + (i > 1 ? 1.1 : 0))
  return {
    ...drawing,
    bones: [
      root!,
      { name: 'wolf', parent: 'root', x: STANDS[0], y: STANDS[1] },
      ...RINGS.map((name) => ({ name, parent: 'root', x: STANDS[0] + NOSE[0], y: STANDS[1] + NOSE[1] })),
    ],
    pictures: { ...drawing.pictures, wolf: { frame: 'wolf', scaleX: -1 } },
    slots: [
      ...RINGS.map((name) => ({ name, bone: name, picture: 'ring', alpha: 0, glow: true })),
      { name: 'wolf', bone: 'wolf', picture: 'wolf' },
    ],
    animations: {
      start: {
        length: 6.6,
        bones: {
          wolf: {
            move: [
              [0, 0, below, 'step'],
              [0.9, 0, below, 'out'],
              [1.9, 0, 0],
            ],
            turn: [
              [0, 6, 'step'],
              [1.7, 6, 'inOut'],
              [2.4, -2, 'inOut'],
              [4, 0, 'inOut'],
              [5.2, -2, 'inOut'],
              [6.6, 0],
            ],
          },
          ...Object.fromEntries(RINGS.map((name, i) => [name, { scale: grows(starts[i]!) }])),
        },
        slots: Object.fromEntries(RINGS.map((name, i) => [name, { alpha: fades(starts[i]!) }])),
      },
      end: {
        length: 1,
        bones: {
          wolf: {
            move: [
              [0, 0, 0, 'in'],
              [1, 0, below],
            ],
          },
        },
      },
    },
  }
}
