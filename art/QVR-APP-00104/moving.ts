import type { ClipData } from '../../src/engine/formats'
import { apart, fade, fill, type Picture, paint, sparkle } from '../recipes/canvas'
import { blaze, frames } from '../recipes/fire'
import { lettering } from '../recipes/lettering'
import { outlined } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { longNeck, mirrored, rex, theme } from './theme'
import { wildReel } from './volcano'

// Reels that turn wild

const out = (part: number) => 1 - (1 - Math.min(1, Math.max(0, part))) ** 3
export const growing = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.85, (at) =>
    wildReel({ risen: out((at - 0.06) / 0.5), fire: out((at - 0.42) / 0.5), at: (at - 1 + 1 / count) % 1 }),
  )
export const erupting = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.85, (at) => wildReel({ risen: 1, fire: 1, at }))

// Fire. It rises by its height in as many frames as its loop has.

const LOOP = 46
type Cold = (x: number, y: number, at: number) => number
const never: Cold = () => 0
/** It burns high and dies away. */
const once: Cold = (_x, y, at) => (1 - Math.sin(Math.PI * Math.min(1, at * 1.06)) ** 0.6) * 2.2 + y * 0.1

/** Flames that climb along a border. */
const beside =
  (cold: Cold, whole = 1) =>
  (prefix: string, count: number): Frames =>
    frames(prefix, count, (at) => {
      const fire = blaze({
        width: 34,
        height: 172,
        tongues: [2, 7],
        seed: 7,
        fuel: (x, y) =>
          1.08 - Math.abs(x - 0.5) * 2.7 - Math.max(0, y - 0.93) * 12 - Math.max(0, 0.03 - y) * 30 - cold(x, y, at),
      })
      return { picture: fire(((at - whole) * count) / LOOP), zoom: 3 }
    })
export const besideOpens = beside((_x, y, at) => Math.max(0, y + 0.35 - at * 1.45) * 3)
export const besideBurns = beside(never, 0)
export const besideOnce = beside(once)

/** Flames that stand on the left half of the frame; they come from its middle. */
const onTop =
  (cold: Cold, whole = 1) =>
  (prefix: string, count: number): Frames =>
    frames(prefix, count, (at) => {
      const fire = blaze({
        width: 150,
        height: 32,
        tongues: [11, 2],
        seed: 3,
        fuel: (x, y) => 1.02 - y * 1.5 - Math.max(0, 0.05 - x) * 18 - Math.max(0, 0.04 - y) * 12 - cold(x, y, at),
      })
      return { picture: fire(((at - whole) * count) / LOOP), zoom: 3 }
    })
export const topOpens = onTop((x, _y, at) => Math.max(0, 1 - x + 0.35 - at * 1.45) * 3)
export const topBurns = onTop(never, 0)
export const topOnce = onTop(once)

/** The fire behind the number that Rex stamps out. */
const pyre =
  (width: number, height: number, zoom: number, heat: (at: number) => number) =>
  (prefix: string, count: number): Frames =>
    frames(prefix, count, (at) => {
      const fire = blaze({
        width,
        height,
        tongues: [5, 3],
        seed: 11,
        fuel: (x, y) => heat(at) - Math.abs(x - 0.5) * (2.1 + y) - y * 0.95 - Math.max(0, 0.05 - y) * 10,
      })
      return { picture: fire(at), zoom }
    })
/** Both begin and end with embers, which glow for as long as nothing is won. */
const flare = (by: number) => (at: number) => 0.5 + by * Math.sin(Math.PI * at) ** 0.8
export const smallFire = pyre(84, 44, 3, flare(0.56))
export const bigFire = pyre(110, 52, 3.4, flare(0.76))

// Who stands on the frame

const [STAGE, ROOM] = [520, 150]
type Pose = { up: number; turn: number; squash: number }

async function company(draw: (at: number) => readonly [Pose, Pose], dust: (at: number, who: 0 | 1) => number) {
  const [left, right] = [mirrored(await rex(200)), await longNeck(200)]
  return (at: number): Picture =>
    paint(STAGE, ROOM, (pen) => {
      draw(at).forEach(({ up, turn, squash }, i) => {
        const x = i ? STAGE - 84 : 84
        const size = 112
        apart(pen, { shadowColor: 'rgba(20,0,10,.6)', shadowBlur: 7 }, () => {
          pen.translate(x, ROOM + 4 - up)
          pen.rotate(turn)
          pen.scale(1 + squash * 0.5, 1 - squash)
          pen.drawImage(i ? right : left, -size / 2, -size, size, size)
        })
        const cloud = dust(at, i ? 1 : 0)
        if (cloud > 0)
          for (let puff = 0; puff < 7; puff++)
            apart(pen, { fillStyle: fade('#ffe2b0', 0.5 * (1 - cloud)) }, () => {
              pen.beginPath()
              pen.arc(x + (puff - 3) * (10 + 14 * cloud), ROOM - 6 - (puff % 3) * 7 * cloud, 5 + 9 * cloud, 0, 7)
              pen.fill()
            })
      })
    })
}

/** They jump up one after the other, and the valley shakes when they land. */
export async function stamping(prefix: string, count: number): Promise<Frames> {
  const LANDS = [0.32, 0.64] as const
  const pose = (at: number, lands: number): Pose => {
    const crouch = Math.max(0, 1 - Math.abs(at - lands + 0.3) / 0.07)
    const flight = Math.min(1, Math.max(0, (at - lands + 0.27) / 0.27))
    const landed = Math.min(1, Math.max(0, (at - lands) / 0.16))
    return {
      up: 36 * Math.sin(Math.PI * flight),
      turn: 0,
      squash: 0.12 * crouch + 0.2 * Math.sin(Math.PI * landed),
    }
  }
  const draw = await company(
    (at) => [pose(at, LANDS[0]), pose(at, LANDS[1])],
    (at, who) => (at > LANDS[who] && at < LANDS[who] + 0.32 ? (at - LANDS[who]) / 0.32 : 0),
  )
  return held(prefix, count, 2, 0.9, draw)
}

/** They dance when a large number wins. */
export async function dancing(prefix: string, count: number): Promise<Frames> {
  const pose = (at: number): Pose => {
    const beat = Math.sin(2 * Math.PI * 2 * at)
    return {
      up: Math.abs(beat) * 20,
      turn: Math.sin(2 * Math.PI * at) * 0.16,
      squash: Math.max(0, 0.1 - Math.abs(beat) * 0.3),
    }
  }
  const draw = await company(
    (at) => [pose(at), pose((at + 0.5) % 1)],
    () => 0,
  )
  return held(prefix, count, 2, 0.9, draw)
}

// The show for a large win

export async function roar(): Promise<SkeletonDrawing> {
  const hero = await rex(256)
  const lined = outlined(
    paint(276, 276, (pen) => pen.drawImage(hero, 10, 10)),
    4,
    '#3a1206',
  )
  const night = paint(221, 115, (pen) => {
    const dark = pen.createRadialGradient(110, 58, 20, 110, 58, 120)
    dark.addColorStop(0, 'rgba(30,4,10,.86)')
    dark.addColorStop(1, 'rgba(30,4,10,.5)')
    pen.fillStyle = dark
    pen.fillRect(0, 0, 221, 115)
  })
  const rays = paint(400, 400, (pen) => {
    pen.translate(200, 200)
    for (let i = 0; i < 18; i++) {
      pen.rotate(Math.PI / 9)
      const light = pen.createRadialGradient(0, 0, 10, 0, 0, 200)
      light.addColorStop(0, 'rgba(255,230,130,.95)')
      light.addColorStop(1, 'rgba(255,110,20,0)')
      fill(pen, light, () => {
        pen.moveTo(0, 0)
        pen.lineTo(200, -17)
        pen.lineTo(200, 17)
      })
    }
  })
  const words = lettering('BIG WIN!', { size: 132, face: theme.face, material: theme.letters })
  const star = paint(60, 60, (pen) => sparkle(pen, [30, 30], 28, '#ffe27a'))
  const stamps = [0.4, 1.1, 1.8, 2.5, 3.2, 3.9]
  const animation: ClipData = {
    length: 4.5,
    slots: {
      night: {
        alpha: [
          [0, 0],
          [0.4, 1],
        ],
      },
    },
    bones: {
      night: { scale: [[0, 4, 4]] },
      rays: {
        turn: [
          [0, 0],
          [4.5, 200],
        ],
        scale: [
          [0, 0, 0, 'out'],
          [0.5, 2.3, 2.3],
          [4.5, 2.5, 2.5],
        ],
      },
      rex: {
        move: [
          [0, 0, -420, 'out'],
          ...stamps.flatMap((at): [number, number, number, 'out' | 'in'][] => [
            [at, 0, 78, 'in'],
            [at + 0.2, 0, 40, 'out'],
          ]),
        ],
        scale: [
          [0, 1.1, 1.1],
          ...stamps.flatMap((at): [number, number, number][] => [
            [at, 1.12, 1.18],
            [at + 0.2, 1.26, 1.02],
            [at + 0.36, 1.12, 1.14],
          ]),
        ],
      },
      words: {
        move: [[0, 0, -128]],
        scale: [
          [0, 0, 0],
          [0.55, 0, 0, 'backOut'],
          [0.95, 1, 1],
          ...stamps.slice(1).flatMap((at): [number, number, number][] => [
            [at + 0.16, 1, 1],
            [at + 0.22, 1.1, 1.1],
            [at + 0.42, 1, 1],
          ]),
        ],
      },
      ...Object.fromEntries(
        [0, 1, 2, 3].map((i) => [
          `star_${i}`,
          {
            move: [[0, [-330, 320, -250, 270][i]!, [70, 90, -200, -210][i]!]] as [number, number, number][],
            scale: [0, 1, 2, 3].flatMap((turn): [number, number, number][] => [
              [0.6 + i * 0.2 + turn * 0.9, 0, 0],
              [0.8 + i * 0.2 + turn * 0.9, 1.3, 1.3],
              [1.1 + i * 0.2 + turn * 0.9, 0, 0],
            ]),
          },
        ]),
      ),
    },
  }
  return layers(
    { night, rays, rex: lined, words, ...Object.fromEntries([0, 1, 2, 3].map((i) => [`star_${i}`, star])) },
    { animation },
    ['rays'],
  )
}
