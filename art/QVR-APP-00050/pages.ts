/*
 * Draws the leaves of the doors, the board with its messages, and two sequences of frames, a river
 * and bursts of sparks. The doors and the board are skeletons: pictures hang on bones, and clips
 * move those bones by name, so a name changed in one place has to change in the other. The two
 * sequences roll their random numbers once, before the first frame, so that glints and sparks keep
 * their identity from frame to frame. The messages are sized to fit the inner field of the board.
 */
import type { ClipData, Key1, Key2 } from '../../src/engine/formats'
import { mist, rays } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { notices } from '../recipes/notices'
import { border, box } from '../recipes/panel'
import { type Frames, sequence } from '../recipes/sheet'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { BRASS } from '../recipes/theme'
import { boards, gold, stud } from './gate'
import { float } from './river'
import { otter, theme } from './theme'

/** The left leaf of the doors: red lacquer, rows of studs, a window of carved wood, and a ring to knock with. */
function leaf(): Picture {
  // Half the width of the 1280 stage and its full height. The bones and offsets in doors() and the
  // size of the shade rest on these numbers.
  const [width, height] = [640, 720]
  return paint(width, height, (pen) => {
    boards(pen, 0, 0, width, height, 8)
    // The light is centred on the right edge, where the leaves meet, so the mirrored leaf carries
    // the same glow on across the gap.
    pen.fillStyle = around(pen, [width, 330], 620, [
      fade('#ffb45a', 0.35),
      [0.6, fade('#ff7a3a', 0.08)],
      'rgba(20,0,0,.45)',
    ])
    pen.fillRect(0, 0, width, height)
    // The studs run from 56 to 56 + 6 * 84 = 560 across and from 48 to 48 + 8 * 76 = 656 down.
    for (let row = 0; row < 9; row++)
      for (let column = 0; column < 7; column++) stud(pen, 56 + column * 84, 48 + row * 76, 15)
    for (const y of [0, 352, 628]) {
      gold(pen, 0, y, width, 13)
      gold(pen, 0, y + 17, width, 4)
    }
    // This edge meets its mirror image, so the closed doors show one golden band of 15 + 15 = 30
    // in the middle.
    gold(pen, width - 15, 0, 15, height)
    gold(pen, width - 24, 0, 4, height)
    gold(pen, 0, 0, 12, height)
  })
}

/** What everything is written on, with the otter's medal on top. */
async function tablet(): Promise<Picture> {
  // The box starts 62 below the upper edge, which leaves room for the medal to stand out above it.
  const [width, height, top] = [1090, 440, 62]
  // Loaded before painting starts, because the drawing function below cannot wait.
  const medal = await otter(128)
  return paint(width, height, (pen) => {
    box(pen, 6, top, width - 12, height - top - 10, { theme, colour: '#07433f', edge: 16, radius: 44, lit: 0.55 })
    // The clip keeps rays and waves inside the rim. It has to be lifted again before the medal,
    // which lies mostly above the clipped field.
    pen.save()
    pen.beginPath()
    pen.roundRect(26, top + 18, width - 52, height - top - 46, 30)
    pen.clip()
    rays(pen, [width / 2, top + 170], 700, theme.bright, { count: 26, strength: 0.13 })
    waves(pen, width, height - 26)
    pen.restore()
    // An arc from 0 to 7 goes past a full turn of about 6.28 and so closes the circle. It spans 50
    // - 44 = 6 to 50 + 44 = 94, the top and bottom given to the border.
    const ring = () => pen.arc(width / 2, 50, 44, 0, 7)
    fill(pen, around(pen, [width / 2, 40], 50, ['#ff7a4d', '#c12a17', '#4a0806']), ring)
    pen.drawImage(medal, width / 2 - 38, 9, 78, 78)
    border(pen, ring, { top: 6, bottom: 94, width: 8, metal: BRASS })
  })
}

/** Waves as fans of rings, row behind row. */
function waves(pen: Pen, width: number, foot: number): void {
  // Odd rows are shifted by 42, half the distance between fans, and a later row covers the feet of
  // the one behind it. Within a fan the discs go from large to small, so that 46 under 41 leaves a
  // ring 5 wide.
  for (let row = 0; row < 3; row++)
    for (let x = (row % 2) * 42 - 42; x < width + 84; x += 84)
      for (const [size, tone] of [
        [46, '#7fe8b4'],
        [41, '#0a4f4a'],
        [30, '#7fe8b4'],
        [26, '#0a4f4a'],
        [14, '#7fe8b4'],
        [10, '#0a4f4a'],
      ] as const)
        oval(pen, mix(tone, '#07433f', 0.62), [x, foot + row * 21], size)
}

/** How the leaves turn on their hinges: their width, and how dark they are. */
const turning = (times: readonly [number, number], open: 0 | 1, ease: 'in' | 'out'): ClipData => {
  const [from, to] = times
  // The flag tells how the clip begins, not how it ends: 1 starts with the doors open, 0.02 wide,
  // and closes them to full width. That is why "start" passes 1 and "open" passes 0.
  const [first, last] = open ? [0.02, 1] : [1, 0.02]
  const scale: Key2[] = [
    [from, first, 1, ease],
    [to, last, 1],
  ]
  // The shade runs against the width: 0.7 on a leaf that is turned away, 0 on one that faces the
  // viewer.
  const alpha: Key1[] = [
    [from, open ? 0.7 : 0, ease],
    [to, open ? 0 : 0.7],
  ]
  return { length: to, bones: { left: { scale }, right: { scale } }, slots: { shadeL: { alpha }, shadeR: { alpha } } }
}

/** The temple's doors: "start" closes them, and "open" shows what is behind. */
export function doors(): SkeletonDrawing {
  // A plain colour needs few pixels: 8 by 9 at zoom 80 covers the 640 by 720 of a leaf.
  const shade = paint(8, 9, (pen) => {
    pen.fillStyle = '#140004'
    pen.fillRect(0, 0, 8, 9)
  })
  // The hinges sit at -640 and 640, the outer edges of the stage, and the pictures lie 320 inwards
  // from them. Closed, the leaves cover -640 to 0 and 0 to 640; when a bone narrows, its leaf
  // shrinks towards its own edge.
  return {
    quality: 84,
    frames: { leaf: leaf(), shade: { picture: shade, zoom: 80 } },
    bones: [{ name: 'root' }, { name: 'left', parent: 'root', x: -640 }, { name: 'right', parent: 'root', x: 640 }],
    slots: [
      { name: 'leafL', bone: 'left', picture: 'leafL' },
      { name: 'shadeL', bone: 'left', picture: 'shadeL', alpha: 0 },
      { name: 'leafR', bone: 'right', picture: 'leafR' },
      { name: 'shadeR', bone: 'right', picture: 'shadeR', alpha: 0 },
    ],
    pictures: {
      leafL: { frame: 'leaf', x: 320 },
      leafR: { frame: 'leaf', x: -320, scaleX: -1 },
      shadeL: { frame: 'shade', x: 320 },
      shadeR: { frame: 'shade', x: -320 },
    },
    animations: { start: turning([0, 0.42], 1, 'in'), open: turning([0, 0.5], 0, 'in') },
  }
}

/** The board before them: in "start" it comes forward, in "loop" it sways, and "open" draws it up. */
export async function board(): Promise<SkeletonDrawing> {
  const still = layers({ board: await tablet() })
  // Counts on the second bone being the board's, the one that the clips below move by name.
  still.bones[1]!.y = 62
  const clip = (length: number, bone: NonNullable<ClipData['bones']>[string]): ClipData => ({
    length,
    bones: { board: bone },
  })
  // The cords hang on the board's bone, so they sway and rise with it. A cord's lower end is 318 -
  // 170 = 148 above the bone, while the box begins 220 - 62 = 158 above the middle of its picture,
  // so the two overlap by 10.
  return {
    ...still,
    frames: { ...still.frames, cord: paint(8, 340, (pen) => gold(pen, 0, 0, 8, 340)) },
    slots: [...['left', 'right'].map((name) => ({ name, bone: 'board', picture: name })), ...still.slots],
    // Up to the edge of the highest screen, also while the board swings below its place.
    pictures: { ...still.pictures, left: { frame: 'cord', x: -355, y: 318 }, right: { frame: 'cord', x: 355, y: 318 } },
    quality: 84,
    animations: {
      start: clip(1, {
        scale: [
          [0, 0.94, 0.94, 'backOut'],
          [0.4, 1, 1],
        ],
      }),
      loop: clip(4, {
        turn: [
          [0, 0, 'inOut'],
          [1, 0.35, 'inOut'],
          [3, -0.35, 'inOut'],
          [4, 0],
        ],
      }),
      open: clip(0.5, {
        move: [
          [0.12, 0, 0, 'backIn'],
          [0.5, 0, 680],
        ],
      }),
    },
  }
}

/** The river at the foot of the doors, with lights that drift on it. */
export function river(): Frames {
  const [width, height] = [640, 100]
  // The seed is fixed and the numbers are taken in order, so a different count of glints also
  // moves the lights.
  const random = chance(17)
  const glints = Array.from(
    { length: 150 },
    () => [random() * width, 20 + random() ** 1.3 * 76, random(), random()] as const,
  )
  // A light stays within its own strip of 71, between a fifth and four fifths of it, so two of
  // them cannot start on the same spot. The last one lies at 625 at most, inside the width.
  const lights = Array.from(
    { length: 9 },
    (_, i) => [(i + 0.2 + random() * 0.6) * 71, 22 + random() * 12, random()] as const,
  )
  let last: Picture | undefined
  // Of 45 frames 15 are drawn, and the two after a drawn one return the same picture. This needs
  // the frames to be asked for in rising order.
  return sequence('riverloop_', 45, (_, i) => {
    if (i % 3 === 0 || !last) {
      const at = i / 45
      // One full turn over the 45 frames, so the frame after the last would equal the first and
      // the loop has no jump.
      const swing = (phase: number) => Math.sin(2 * Math.PI * (at + phase))
      last = paint(width, height, (pen) => {
        pen.fillStyle = down(pen, 6, height, [fade('#0f8f8a', 0), [0.22, fade('#0c7a7a', 0.85)], '#04484e'])
        pen.fillRect(0, 6, width, height)
        for (const [x, y, phase, long] of glints)
          apart(pen, { globalAlpha: 0.3 + 0.3 * swing(phase), fillStyle: long > 0.3 ? '#ffe2a0' : '#8ff5dc' }, () => {
            pen.beginPath()
            // The drift is a quarter turn ahead of the brightness. Glints grow longer towards the
            // viewer, and as y is at least 20, y - 14 stays positive, which an ellipse's radius
            // needs.
            pen.ellipse(x + 5 * swing(phase + 0.25), y, 4 + long * (y - 14) * 0.4, 0.6 + y * 0.008, 0, 0, 7)
            pen.fill()
          })
        mist(pen, width, 14, 30, '#c8fff0', 0.35)
        for (const [x, y, phase] of lights) float(pen, [x, y + 1.6 * swing(phase)], 15)
      })
    }
    return { picture: last, zoom: 2 }
  })
}

/**
 * Bursts pick their colour by index, and index 4 is mixed into them for about three sparks in ten,
 * so the order counts.
 */
const SPARKS = ['#ffd86b', '#ff7a4d', '#6bffc0', '#ffb0e0', '#fff3c0'] as const

/** Three bursts of sparks over the board. */
export function firework(): Frames {
  // Drawn at half size and shown at zoom 2, as 1000 by 340.
  const [width, height] = [500, 170]
  const random = chance(23)
  const bursts = [
    { x: 110, y: 74, from: 0, colour: 0 },
    { x: 400, y: 62, from: 0.16, colour: 2 },
    { x: 256, y: 56, from: 0.34, colour: 1 },
  ].map((burst) => ({
    ...burst,
    sparks: Array.from({ length: 80 }, () => {
      // The square root spreads the sparks evenly over the disc; without it they would crowd in
      // the middle.
      const [turn, speed] = [random() * 2 * Math.PI, 26 + 70 * Math.sqrt(random())]
      return {
        dx: Math.cos(turn) * speed,
        dy: Math.sin(turn) * speed * 0.8,
        tone: SPARKS[random() > 0.3 ? burst.colour : 4]!,
      }
    }),
  }))
  let last: Picture | undefined
  return sequence('firework_', 60, (_, i) => {
    if (i % 2 === 0 || !last) {
      last = paint(width, height, (pen) => {
        for (const { x, y, from, sparks } of bursts) {
          // A burst lasts 0.62 of the sequence. The last starts at 0.34 and is over at 0.96, so
          // the sequence begins and ends with an empty picture.
          const at = (i / 60 - from) / 0.62
          // Beyond 1 the fractional power of 1 - at below would give NaN.
          if (at <= 0 || at >= 1) continue
          // Fast at first, then slowing: halfway through its time a spark has gone 1 - 0.125 =
          // 0.875 of its way.
          const reach = 1 - (1 - at) ** 3
          if (at < 0.25) glow(pen, [x, y], 70 * (1 - at * 2), '#fff3c0', 1 - at * 4)
          for (const { dx, dy, tone } of sparks) {
            // The last term grows with the square of time and pulls the sparks down, by 26 at the
            // end.
            const [px, py] = [x + dx * reach, y + dy * reach + 26 * at * at]
            const size = 1.5 * (1 - at * 0.6)
            apart(pen, { globalAlpha: (1 - at) ** 0.7, strokeStyle: tone, lineWidth: size }, () => {
              pen.beginPath()
              pen.moveTo(px - dx * 0.09 * (1 - at), py - dy * 0.09 * (1 - at))
              pen.lineTo(px, py)
              pen.stroke()
            })
          }
          for (const { dx, dy, tone } of sparks.slice(0, 12))
            sparkle(pen, [x + dx * reach, y + dy * reach + 26 * at * at], 7 * (1 - at), tone, at)
        }
      })
    }
    return { picture: last, zoom: 2, stored: 0.8 }
  })
}

/** A light line would fill capitals as heavy as these. */
const letters = { ...theme.letters, rim: theme.letters.edge }
const { words, button } = notices({ ...theme, letters, metal: BRASS })
/**
 * Fits inside the clipped field of the tablet, which is 1038 by 332.
 */
const BOARD = [902, 330] as const

/** What is written on the board. */
export const news = {
  Transition_01: words(BOARD, [
    ['The temple opens its doors', 66, 44, 'plain'],
    ['FREE GAMES', 306, 76],
  ]),
  Transition_02: words(BOARD, [
    ['THE RIVER GAVE YOU', 72, 60],
    ['coins in free games', 300, 44, 'plain'],
  ]),
  Transition_04: words(BOARD, [
    ['HIGH WATER!', 74, 76],
    ['The river brings you', 182, 46, 'plain', 330],
    ['MORE FREE GAMES', 306, 66],
  ]),
  Transition_05: words(BOARD, [
    ['THE RIVER IS FULL!', 82, 76],
    ['999 free games are the most', 164, 42, 'plain'],
    ['that one night can bring.', 214, 42, 'plain'],
    ['ENJOY THEM ALL', 302, 60],
  ]),
  ...button(['transition_start_up', 'transition_start_down'], [240, 80], 'START', { look: 'plain' }),
}
