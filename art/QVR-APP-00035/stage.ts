import type { ClipData, Key2 } from '../../src/engine/formats'
import {
  apart,
  around,
  down,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { FIVE_BY_THREE, reelFrame, reelGround, windowSize } from '../recipes/frame'
import { GOLD, write } from '../recipes/lettering'
import { border } from '../recipes/panel'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import type { Theme } from '../recipes/theme'
import { captain } from './captain'
import { bubble, HEIGHT, WIDTH } from './sea'
import { abyss, theme } from './theme'

/** What the symbols run on: waves behind darkened glass. */
function reels(look: Theme): Picture {
  const [width, height] = windowSize(FIVE_BY_THREE)
  const plain = reelGround(look)
  return paint(width, height, (pen) => {
    pen.drawImage(plain, 0, 0)
    apart(pen, { globalCompositeOperation: 'soft-light', strokeStyle: '#ffffff', globalAlpha: 0.42 }, () => {
      const radius = 36
      for (let row = 0; row * 18 < height + radius; row++)
        for (let x = row % 2 ? radius : 0; x < width + radius; x += 2 * radius)
          for (const ring of [1, 0.66, 0.33]) {
            pen.lineWidth = 2.4
            pen.beginPath()
            pen.arc(x, row * 18 + 10, radius * ring, Math.PI * 1.17, Math.PI * 1.83)
            pen.stroke()
          }
    })
  })
}
export const lagoonReels = () => reels(theme)
export const abyssReels = () => reels(abyss)

/** A twisted rope from one point to another, level or upright. */
function rope(pen: Pen, [x, y]: Point, [toX, toY]: Point, thick: number): void {
  const length = Math.hypot(toX - x, toY - y)
  apart(pen, {}, () => {
    pen.translate(x, y)
    pen.rotate(Math.atan2(toY - y, toX - x))
    apart(pen, { shadowColor: 'rgba(20,6,0,.7)', shadowBlur: 5, shadowOffsetY: 2 }, () =>
      fill(pen, '#5a3310', () => pen.roundRect(-thick / 2, -thick / 2, length + thick, thick, thick / 2)),
    )
    for (let at = 0; at <= length; at += thick * 0.62) {
      pen.fillStyle = down(pen, -thick / 2, thick / 2, ['#fff0c4', [0.45, '#e0b068'], '#8a5520'])
      pen.beginPath()
      pen.ellipse(at, 0, thick * 0.3, thick * 0.58, 0.6, 0, 7)
      pen.fill()
    }
  })
}

/** The planks of the ship with a rope around them. */
export function frame(): Picture {
  const wheel = helm(84)
  return reelFrame(theme, { inlay: '#a3561c' }, (pen, w, h) => {
    const [out, corner] = [12, 16]
    rope(pen, [corner, -out], [w - corner, -out], 13)
    rope(pen, [corner, h + out], [w - corner, h + out], 13)
    rope(pen, [-out, corner], [-out, h - corner], 13)
    rope(pen, [w + out, corner], [w + out, h - corner], 13)
    for (const x of [-12, w + 12]) pen.drawImage(wheel, x - 34, -46, 68, 68)
  })
}

/** A ship's wheel. */
function helm(size: number): Picture {
  return paint(size, size, (pen) => {
    pen.scale(size / 100, size / 100)
    pen.translate(50, 50)
    apart(pen, { shadowColor: 'rgba(20,6,0,.7)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
      for (let i = 0; i < 8; i++) {
        pen.rotate(Math.PI / 4)
        fill(pen, '#8a4718', () => pen.roundRect(-3.5, -46, 7, 46, 3))
        oval(pen, '#e09a4a', [0, -41], 4.5, 7)
      }
    })
    const ring = (radius: number, width: number) =>
      border(pen, () => pen.arc(0, 0, radius, 0, 7), { top: -radius, bottom: radius, width, metal: theme.metal })
    ring(27, 9)
    oval(pen, around(pen, [-3, -4], 14, ['#fff3b0', '#d8921d', '#7a3f04']), [0, 0], 11)
  })
}

/** How wins count, behind the glass of a porthole. */
export function ways(): Picture {
  return paint(150, 150, (pen) => {
    apart(pen, { shadowColor: 'rgba(0,12,40,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () =>
      oval(pen, theme.metal.dark, [75, 73], 66),
    )
    oval(pen, around(pen, [62, 52], 84, ['#5fe8f0', [0.5, theme.main], theme.deep]), [75, 73], 60)
    border(pen, () => pen.arc(75, 73, 60, 0, 7), { top: 10, bottom: 136, width: 14, metal: theme.metal })
    for (let i = 0; i < 8; i++) {
      const turn = (i * Math.PI) / 4 + Math.PI / 8
      oval(pen, '#7a3f04', [75 + Math.cos(turn) * 60, 73 + Math.sin(turn) * 60], 3)
    }
    write(pen, '243', 75, 84, { size: 46, face: 'titan', material: GOLD, weight: 0.8 })
    write(pen, 'WAYS', 75, 108, { size: 25, face: 'titan', material: GOLD, weight: 0.6 })
  })
}

const keys = (length: number, pace: number, at: (turn: number) => readonly [x: number, y: number]): Key2[] =>
  Array.from({ length: length / pace + 1 }, (_, turn) => [turn * pace, ...at(turn), 'inOut'])

const ball = (radius: number): Picture =>
  paint(2 * radius + 4, 2 * radius + 4, (pen) => bubble(pen, [radius + 2, radius + 2], radius))

/** The captain keeps watch beside the reels, and his parrot sits on the frame. */
export async function company(): Promise<SkeletonDrawing> {
  const [octopus, parrot] = await Promise.all([captain(200), figure('🦜', 128)])
  const whole = layers({ parrot, captain: octopus })
  const [, bird, hero] = whole.bones
  Object.assign(bird!, { x: 478, y: 250, scaleX: 0.56, scaleY: 0.56 })
  Object.assign(hero!, { x: 554, y: -166, scaleX: 0.8, scaleY: 0.8 })
  const bones: ClipData['bones'] = {
    captain: {
      scale: keys(6, 1, (turn) => (turn % 2 ? [1.03, 0.96] : [1, 1])),
      turn: [
        [0, -3, 'inOut'],
        [3, 4, 'inOut'],
        [6, -3, 'inOut'],
      ],
    },
    parrot: {
      move: keys(6, 1.5, (turn) => (turn % 2 ? [0, 7] : [0, 0])),
      turn: [
        [0, 0, 'inOut'],
        [1.5, -7, 'inOut'],
        [3, 4, 'inOut'],
        [6, 0, 'inOut'],
      ],
    },
  }
  return { ...whole, animations: { watch: { length: 6, bones } }, quality: 86 }
}

/** Bubbles that rise from the floor of the sea beside the reels, each with its place, size and seconds. */
const RISING = [
  [-596, 13, 6],
  [-520, 8, 4],
  [-478, 17, 8],
  [486, 10, 6],
  [540, 18, 8],
  [604, 9, 4],
] as const

/** The captain at the wreck, among bubbles. */
export async function depths(): Promise<SkeletonDrawing> {
  const octopus = await captain(200)
  const whole = layers({
    captain: octopus,
    ...Object.fromEntries(RISING.map(([, radius], i) => [`bubble${i}`, ball(radius)])),
  })
  const [, hero, ...rising] = whole.bones
  Object.assign(hero!, { x: 556, y: -160, scaleX: 0.82, scaleY: 0.82 })
  const bones: ClipData['bones'] = {
    captain: {
      move: keys(24, 2, (turn) => (turn % 2 ? [-6, 22] : [0, 0])),
      scale: keys(24, 1, (turn) => (turn % 2 ? [0.95, 1.05] : [1.03, 0.97])),
    },
  }
  for (const [i, [x, , seconds]] of RISING.entries()) {
    Object.assign(rising[i]!, { x, y: -300 })
    const climbs = Array.from({ length: 24 / seconds }, (_, turn): Key2[] => [
      [turn * seconds, 0, 0],
      [(turn + 0.5) * seconds, i % 2 ? 16 : -16, 340],
      [(turn + 1) * seconds - 0.01, 0, 700],
    ])
    bones[`bubble${i}`] = { move: climbs.flat() }
  }
  return { ...whole, animations: { dive: { length: 24, bones } }, quality: 86 }
}

const [DIVE, SWARM] = [1.485, 42]

/** The light around the captain while he dives, at a quarter of its size. */
export const glare = (): Picture =>
  paint(WIDTH / 4, HEIGHT / 4, (pen) => glow(pen, [WIDTH / 8, HEIGHT / 8], 155, mix(theme.main, '#ffffff', 0.5), 0.8))

/** The captain dives past in a swarm of bubbles, which is as wide as the widest screens. */
export async function dive(): Promise<SkeletonDrawing> {
  const octopus = await captain(420)
  const whole = layers({
    captain: octopus,
    ...Object.fromEntries(Array.from({ length: SWARM }, (_, i) => [`bubble${i}`, ball(12 + ((i * 7) % 5) * 9)])),
  })
  const bones: ClipData['bones'] = {
    captain: {
      move: [
        [0, 0, 620, 'out'],
        [0.75, 0, 10, 'inOut'],
        [DIVE, 0, -40],
      ],
      scale: [
        [0, 0.7, 1.2, 'inOut'],
        [0.75, 1.06, 0.94, 'inOut'],
        [1.1, 0.97, 1.03, 'inOut'],
        [DIVE, 1, 1],
      ],
      turn: [
        [0, -16, 'out'],
        [0.75, 6, 'inOut'],
        [DIVE, 0],
      ],
    },
  }
  for (let i = 0; i < SWARM; i++) {
    const x = (((i * 0.618) % 1) - 0.5) * (WIDTH + 300)
    const late = ((i * 0.7549) % 1) * 0.5
    bones[`bubble${i}`] = {
      move: [
        [0, x, -480],
        [late, x, -480],
        [late + 0.95, x + (i % 2 ? 40 : -40), 480],
      ],
    }
  }
  return { ...whole, animations: { animation: { length: DIVE, bones } }, quality: 84 }
}
