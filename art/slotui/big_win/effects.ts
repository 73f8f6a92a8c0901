/*
 * Builds the moving pictures around a great win: bolts of lightning, stars, a ring of light and
 * coins. Each drawing paints a few frames and spreads them over numbered bones and slots with
 * `crowd`, whose slots start at alpha 0, so a thing shows when a clip gives it alpha. `clipsFor`
 * asks for the clips once per tier: `intro` sets the length of the opening clip, and `force`
 * scales the flashes, the blow and the coins, but not the stars.
 */
import type { ClipData, SkeletonFile } from '../../../src/engine/formats'
import { apart, chance, fade, glow, type Picture, paint, sparkle } from '../../recipes/canvas'
import type { SkeletonDrawing } from '../../recipes/skeleton'
import { coin, GOLD_COIN, ROSE_COIN, SILVER_COIN } from '../coin'
import { clipsFor, LOOP, OUTRO, TIERS } from './tiers'

/** Many equal things, each on a bone of its own. */
function crowd(count: number, picture: (i: number) => string, glow: boolean): Pick<SkeletonFile, 'bones' | 'slots'> {
  // A bone and its slot share a name, and the clips below address both by `one` and a number. A
  // change here has to be made there too.
  const names = Array.from({ length: count }, (_, i) => `one${i}`)
  return {
    bones: [{ name: 'root', y: 60 }, ...names.map((name) => ({ name, parent: 'root' }))],
    slots: names.map((name, i) => ({ name, bone: name, picture: picture(i), alpha: 0, ...(glow && { glow }) })),
  }
}
const asFrames = (names: readonly string[]) => Object.fromEntries(names.map((frame) => [frame, { frame }]))
const gone: ClipData = { length: OUTRO }

/** A bolt that forks on its way down. */
function bolt(seed: number): Picture {
  const random = chance(seed)
  return paint(260, 640, (pen) => {
    const branch = (x: number, y: number, end: number, width: number) => {
      const points = [[x, y]]
      while (y < end) {
        x += (random() - 0.5) * 76
        y += 28 + random() * 40
        points.push([x, y])
      }
      for (const [wide, colour] of [
        [width * 5, fade('#7a5cff', 0.35)],
        [width * 2.4, fade('#9fd8ff', 0.7)],
        [width, '#ffffff'],
      ] as const) {
        pen.beginPath()
        // After `beginPath` the first `lineTo` just sets the starting point, so no `moveTo` is
        // needed.
        for (const [px, py] of points) pen.lineTo(px!, py!)
        pen.lineWidth = wide
        pen.strokeStyle = colour
        pen.stroke()
      }
      // The width bounds the recursion: the trunk has 5 and forks, its forks have 5 * 0.45 = 2.25
      // and stay single. A trunk of 7 would give forks of 3.15 that fork again.
      if (width > 3)
        for (const at of [2, 5, 8])
          if (points[at]) branch(points[at]![0]!, points[at]![1]!, points[at]![1]! + 130, width * 0.45)
    }
    apart(pen, { lineJoin: 'miter' }, () => branch(130, 0, 600, 5))
  })
}

/** Flashes on both sides, more of them for greater wins. */
export function lightning(): SkeletonDrawing {
  const names = ['bolt0', 'bolt1', 'bolt2']
  const places = [-470, 460, -300, 320]
  return {
    frames: Object.fromEntries(names.map((name, i) => [name, { picture: bolt(i + 4), stored: 0.5 }])),
    quality: 60,
    ...crowd(places.length, (i) => names[i % 3]!, true),
    pictures: asFrames(names),
    animations: clipsFor(TIERS, ({ intro, force }) => {
      // The number of flashes follows from `force`: 1 gives 2, 1.25 gives 3, and 1.5 gives 4,
      // which is the length of `places`.
      const flashes = (length: number): ClipData => ({
        length,
        bones: Object.fromEntries(places.map((x, i) => [`one${i}`, { move: [[0, x, 40]] }])),
        slots: Object.fromEntries(
          places.slice(0, Math.round(force * 4 - 2)).map((_, i) => {
            // Flashes start 0.43 seconds apart, at 0.35, 0.78, 1.21 and 1.64. Each flickers: up at
            // once, down to 0.2, up again to 0.9 and out after 0.3. The fourth is over at 1.94,
            // within the 2.2 seconds of `superwin`.
            const at = 0.35 + ((i * 0.43) % (length - 0.5))
            return [
              `one${i}`,
              {
                alpha: [
                  [at, 0],
                  [at + 0.04, 1],
                  [at + 0.1, 0.2],
                  [at + 0.15, 0.9],
                  [at + 0.3, 0],
                ],
              },
            ]
          }),
        ),
      })
      return { begin: flashes(intro), loop: flashes(LOOP), end: gone }
    }),
  }
}

/** Stars that fly from the middle towards whoever looks. */
export function flyingStars(): SkeletonDrawing {
  // The numbers are drawn once, before the clips are made, so a star keeps its direction and size
  // in begin and loop and for the three tiers.
  const random = chance(8)
  const count = 26
  const stars = Array.from({ length: count }, (_, i) => ({
    turn: (i * 2.4) % (2 * Math.PI),
    late: random(),
    size: 0.5 + random(),
  }))
  // `lap` is the time of one flight, and `first` picks how the starts are spread. One walk over
  // `stars` builds bones and slots alike, so the move and the alpha of a star share their `start`.
  const flight = (length: number, lap: number, first: boolean): ClipData => ({
    length,
    ...Object.fromEntries(
      (['bones', 'slots'] as const).map((part) => [
        part,
        Object.fromEntries(
          stars.map(({ turn, late, size }, i) => {
            // In the loop a star that is on its way at the end goes on from there at the beginning.
            const start = first ? 0.3 + late * (length - 0.3 - lap * 0.5) : late * (length - lap)
            // The goal lies on an ellipse that is wider than high. A flight begins at 12 percent
            // of the way: for `turn` 0 it runs from x 98.4 to 820.
            const [x, y] = [Math.cos(turn) * 820, Math.sin(turn) * 520]
            return [
              `one${i}`,
              part === 'bones'
                ? {
                    move: [
                      [start, x * 0.12, y * 0.12, 'in'],
                      [start + lap, x, y],
                    ],
                    scale: [
                      [start, 0.1, 0.1],
                      [start + lap, size, size],
                    ],
                    turn: [
                      [start, 0],
                      [start + lap, 200],
                    ],
                  }
                : {
                    alpha: [
                      [start, 0],
                      [start + lap * 0.25, 1],
                      [start + lap * 0.8, 1],
                      [start + lap, 0],
                    ],
                  },
            ]
          }),
        ),
      ]),
    ),
  })
  return {
    frames: {
      gold: { picture: paint(120, 120, (pen) => sparkle(pen, [60, 60], 54, '#ffd257')), stored: 0.6 },
      white: { picture: paint(120, 120, (pen) => sparkle(pen, [60, 60], 54, '#cfe4ff')), stored: 0.6 },
    },
    ...crowd(count, (i) => (i % 3 ? 'gold' : 'white'), true),
    pictures: asFrames(['gold', 'white']),
    animations: clipsFor(TIERS, ({ intro }) => ({
      begin: flight(intro, 1.1, true),
      loop: flight(LOOP, 1.6, false),
      end: gone,
    })),
  }
}

/** The blow with which the title lands: a ring of light that runs outwards. */
export function burst(): SkeletonDrawing {
  const ring = paint(600, 600, (pen) => {
    for (const [wide, alpha] of [
      [60, 0.18],
      [30, 0.4],
      [10, 1],
    ] as const) {
      pen.strokeStyle = fade('#fff0c0', alpha)
      pen.lineWidth = wide
      pen.beginPath()
      // An end angle of 7 is more than a full turn, about 6.28, and the canvas then draws the
      // whole circle.
      pen.arc(300, 300, 250, 0, 7)
      pen.stroke()
    }
  })
  const flash = paint(500, 500, (pen) => glow(pen, [250, 250], 250, '#fff3cf', 1))
  // `at` is when the blow starts and `reach` how far the ring `one0` grows in 0.4 seconds. The
  // flash `one1` grows 1.3 times as far but is gone after 0.3, so the ring is seen last.
  const blow = (length: number, at: number, reach: number): ClipData => ({
    length,
    bones: {
      one0: {
        scale: [
          [at, 0.2, 0.2, 'out'],
          [at + 0.4, reach, reach],
        ],
      },
      one1: {
        scale: [
          [at, 0.4, 0.4, 'out'],
          [at + 0.3, reach * 1.3, reach * 1.3],
        ],
      },
    },
    slots: {
      one0: {
        alpha: [
          [at, 0],
          [at + 0.03, 1],
          [at + 0.4, 0],
        ],
      },
      one1: {
        alpha: [
          [at, 0],
          [at + 0.03, 1],
          [at + 0.3, 0],
        ],
      },
    },
  })
  // The opening blow comes at 0.4, just before the words in `title` land at 0.42. The closing one
  // starts at 0, because its 0.4 seconds have to fit into `OUTRO`, which is 0.5.
  return {
    frames: { ring: { picture: ring, stored: 0.4 }, flash: { picture: flash, stored: 0.25 } },
    ...crowd(2, (i) => ['ring', 'flash'][i]!, true),
    pictures: asFrames(['ring', 'flash']),
    animations: clipsFor(TIERS, ({ intro, force }) => ({
      begin: blow(intro, 0.4, 2.4 * force),
      loop: { length: LOOP },
      end: blow(OUTRO, 0, 1.6 * force),
    })),
  }
}

/** Coins that burst out from behind the title and fall away. */
export function coins(): SkeletonDrawing {
  const random = chance(15)
  const count = 30
  const turns = [0, 0.08, 0.17, 0.33]
  const names = turns.flatMap((_, i) => [`gold${i}`, `other${i}`])
  const flights = Array.from({ length: count }, () => ({
    x: (random() - 0.5) * 1500,
    high: 140 + random() * 330,
    late: random() * 0.25,
    spin: (random() - 0.5) * 900,
    size: 0.6 + random() * 0.7,
  }))
  const fountain = (length: number, from: number, many: number): ClipData => ({
    length,
    bones: Object.fromEntries(
      flights.slice(0, many).map(({ x, high, late, spin, size }, i) => {
        const start = from + late
        // A flight lasts 1.3 seconds at most and is cut to what the clip has left, so the fall
        // ends within it. In `bigwin` a coin with `late` 0.25 starts at 0.65 and gets 1.8 - 0.65 =
        // 1.15 seconds.
        const time = Math.min(1.3, length - start)
        return [
          `one${i}`,
          {
            move: [
              [start, 0, 0, 'out'],
              [start + time * 0.4, x * 0.55, high, 'in'],
              [start + time, x, -520],
            ],
            turn: [
              [start, 0],
              [start + time, spin],
            ],
            scale: [
              [start, 0.2, 0.2, 'out'],
              [start + time * 0.4, size, size],
            ],
          },
        ]
      }),
    ),
    slots: Object.fromEntries(
      flights.slice(0, many).map(({ late }, i) => [
        `one${i}`,
        {
          alpha: [
            [from + late, 0],
            [from + late + 0.05, 1],
            [length - 0.02, 1],
            [length, 0],
          ],
        },
      ]),
    ),
  })
  return {
    frames: Object.fromEntries(
      turns.flatMap((turn, i) => [
        [`gold${i}`, coin(92, GOLD_COIN, turn)],
        [`other${i}`, coin(78, i % 2 ? SILVER_COIN : ROSE_COIN, turn)],
      ]),
    ),
    quality: 76,
    ...crowd(count, (i) => names[i % names.length]!, false),
    pictures: asFrames(names),
    animations: clipsFor(TIERS, ({ intro, force }) => {
      // `bigwin` gets 20 coins, `megawin` 25 and `superwin` the full 30. A `force` above 1.5 would
      // add none, since there are just 30 flights.
      const many = Math.round(count * (force / 1.5))
      return { begin: fountain(intro, 0.4, many), loop: fountain(LOOP, 1, many), end: gone }
    }),
  }
}
