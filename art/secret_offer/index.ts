import type { ClipData, EaseName, Key1 } from '../../src/engine/formats'
import { rays } from '../collect/treasure'
import { slim } from '../panel/slim'
import { type Box, bulbs, GREEN, GREY, inset, plate, sunk } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import { type Picture, paint, sparkle } from '../recipes/canvas'
import type { Recipes } from '../recipes/files'
import { write } from '../recipes/lettering'
import { gleam, relief } from '../recipes/light'
import { MARKS, numberFont } from '../recipes/number_font'
import { type SkeletonDrawing, skeleton } from '../recipes/skeleton'
import { ball, witch } from './witch'

const words = (): Picture =>
  relief(
    paint(740, 150, (pen) => write(pen, 'SECRET OFFER', 370, 106, { size: 100, face: 'titan', fit: 690 })),
    { depth: 5, strength: 0.5 },
  )

/** What the number of coins stands on. */
const shelf = (): Picture =>
  paint(760, 150, (pen) => {
    const box: Box = { x: 10, y: 8, width: 740, height: 128, radius: 44 }
    plate(pen, box, { rim: 16, body: ['#12042c', '#3a1478'], shadow: 14 })
    sunk(pen, inset(box, 17), 12)
    bulbs(pen, inset(box, 8.5), 46, 3.4, ['#ffe27a', '#e08aff'])
  })

/** Seconds until the offer stands, and of one round of what is repeated. */
const [BEGIN, LOOP] = [1, 4]
const GLEAMS = [0.2, 0.35, 0.5, 0.65, 0.8]
const STARS = [
  [-330, 150],
  [322, 186],
  [-250, -30],
  [272, 10],
  [-120, 236],
  [150, 252],
] as const

/** Up and down, `much` in all. */
const sway = (much: number, ease: EaseName = 'inOut'): [number, number, number, EaseName?][] => [
  [0, 0, 0, ease],
  [LOOP / 2, 0, much, ease],
  [LOOP, 0, 0],
]

const twinkle = (late: number): Key1[] => [
  [0, 0],
  [late, 0],
  [late + 0.4, 1],
  [late + 0.8, 0],
  [LOOP, 0],
]

function loop(): ClipData {
  return {
    length: LOOP,
    bones: {
      rays: {
        turn: [
          [0, 0],
          [LOOP, 45],
        ],
      },
      witch: {
        move: sway(9),
        turn: [
          [0, 0, 'inOut'],
          [1, 1.6, 'inOut'],
          [3, -1.6, 'inOut'],
          [LOOP, 0],
        ],
      },
      ball: { move: sway(-6) },
      title: {
        scale: [
          [0, 1, 1, 'inOut'],
          [LOOP / 2, 1.04, 1.04, 'inOut'],
          [LOOP, 1, 1],
        ],
      },
    },
    slots: {
      shine: {
        alpha: [
          [0, 0.25, 'inOut'],
          [1, 0.7, 'inOut'],
          [2, 0.25, 'inOut'],
          [3, 0.7, 'inOut'],
          [LOOP, 0.25],
        ],
      },
      gleam: { picture: [[0, ''], ...GLEAMS.map((_, i): [number, string] => [1 + i * 0.07, `gleam${i}`]), [1.35, '']] },
      ...Object.fromEntries(STARS.map((_, i) => [`star${i}`, { alpha: twinkle((i * 1.3) % 3.1) }])),
    },
  }
}

function begin(): ClipData {
  const appear = (at: number): { alpha: Key1[] } => ({
    alpha: [
      [0, 0],
      [at, 0],
      [at + 0.12, 1],
    ],
  })
  return {
    length: BEGIN,
    bones: {
      rays: {
        scale: [
          [0, 0.1, 0.1, 'out'],
          [0.7, 1, 1],
        ],
      },
      witch: {
        move: [
          [0, -760, 180, 'out'],
          [0.5, 0, 30, 'inOut'],
          [0.7, 0, 0],
        ],
        turn: [
          [0, -28, 'out'],
          [0.55, 5, 'inOut'],
          [0.75, 0],
        ],
      },
      ball: {
        scale: [
          [0.45, 0.1, 0.1, 'backOut'],
          [0.8, 1, 1],
        ],
      },
      title: {
        scale: [
          [0.5, 2.6, 2.6, 'in'],
          [0.72, 0.94, 0.94, 'out'],
          [0.86, 1, 1],
        ],
      },
      shelf: {
        scale: [
          [0.65, 0.1, 0.6, 'backOut'],
          [BEGIN, 1, 1],
        ],
      },
    },
    slots: {
      witch: appear(0),
      ball: appear(0.45),
      shine: {
        alpha: [
          [0.4, 0],
          [0.6, 1],
          [BEGIN, 0.25],
        ],
      },
      title: appear(0.5),
      shelf: appear(0.65),
    },
  }
}

/** The fortune teller flies in, and her crystal ball shows coins. */
function offer(): SkeletonDrawing {
  const title = words()
  const crystal = ball()
  const gleams = Object.fromEntries(GLEAMS.map((at, i) => [`gleam${i}`, { picture: gleam(title, at), stored: 0.4 }]))
  const frames = {
    rays: { picture: rays(), stored: 0.8, zoom: 2.6 },
    witch: witch(),
    ball: crystal,
    shine: { picture: paint(340, 350, (pen) => sparkle(pen, [170, 158], 150, '#ff9af0')), stored: 0.5 },
    title,
    ...gleams,
    shelf: shelf(),
    star: { picture: paint(80, 80, (pen) => sparkle(pen, [40, 40], 36, '#ffd0ff')), stored: 0.8 },
  }
  const places: Record<string, readonly [number, number]> = {
    rays: [0, 60],
    witch: [-164, 28],
    ball: [176, 34],
    title: [0, 282],
    shelf: [0, -160],
  }
  const slots = ['rays', 'witch', 'ball', 'shine', 'shelf', 'title'] as const
  return {
    frames,
    quality: 76,
    bones: [
      { name: 'root' },
      ...Object.entries(places).map(([name, [x, y]]) => ({ name, parent: 'root', x, y })),
      ...STARS.map(([x, y], i) => ({ name: `star${i}`, parent: 'root', x, y })),
    ],
    slots: [
      ...slots.map((name) => ({
        name,
        bone: name === 'shine' ? 'ball' : name,
        picture: name,
        ...((name === 'rays' || name === 'shine') && { glow: true }),
      })),
      { name: 'gleam', bone: 'title', glow: true },
      ...STARS.map((_, i) => ({ name: `star${i}`, bone: `star${i}`, picture: 'star', alpha: 0, glow: true })),
    ],
    pictures: Object.fromEntries(Object.keys(frames).map((frame) => [frame, { frame }])),
    animations: { begin: begin(), loop: loop() },
  }
}

/** The offer for whoever runs out of coins. */
export const pictures: Recipes = {
  'offer.skel.json': skeleton(offer),
  'num_coins.webp': slim(() => numberFont({ cell: [33, 104], size: 83, marks: MARKS.panel })),
  'btn_buy_up.webp': slim(() => wideButton(320, 104, GREEN, 'up')),
  'btn_buy_down.webp': slim(() => wideButton(320, 104, GREEN, 'down')),
  'btn_buy_non.webp': slim(() => wideButton(320, 104, GREY, 'up')),
}
