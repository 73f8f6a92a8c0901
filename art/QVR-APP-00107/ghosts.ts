/*
 * Renders the ghost and light effects as numbered frames. Each function loads its figures once,
 * then gives a painter to held, which calls it with at, the progress through the effect.
 * Everything in a frame is worked out from at alone, so frames do not depend on each other, and
 * random values are drawn before the first one. The lit cell is shared: swirl opens it, mist goes
 * on from there, and goldenLight uses it in other colours.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, chance, glow, type Pen, type Picture, type Point, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { toned } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { bat } from './apples'
import { GLOW } from './theme'

/** From one cell to the next. */
const STEP = { right: [-206, 0], up: [0, 152], down: [0, -152], start: [-90, 0] } as const
const ROUND = 2 * Math.PI

/** A ghost floats in from the cell before, spins around the apple, and dives into it. */
export async function floating(prefix: string, count: number, way: keyof typeof STEP): Promise<Frames> {
  const ghost = await figure('👻', 128)
  // This is where the ghost starts, seen from the apple, with y growing downwards: for right it
  // starts 206 to the left, for up 152 below.
  const [dx, dy] = STEP[way]
  // Grows on both sides by the step, though only one is needed, so the apple stays in the middle
  // of the picture. For right that gives 632 by 190.
  const [width, height] = [220 + 2 * Math.abs(dx), 190 + 2 * Math.abs(dy)]
  const middle: Point = [width / 2, height / 2]
  return held(prefix, count, 2, 0.7, (at) =>
    paint(width, height, (pen) => {
      // The ghost has arrived at 0.55 and dives from 0.6 on, so it hovers for a moment in between.
      const come = Math.min(1, at / 0.55)
      const gone = Math.max(0, (at - 0.6) / 0.4)
      const eased = 1 - (1 - come) ** 2
      // Part runs from 0 at the start to 1 at the apple. The sway is added only across the
      // direction of travel, so it never makes the ghost go backwards.
      const place = (part: number): Point => [
        middle[0] + dx * (1 - part) + (dy ? Math.sin(part * 6) * 14 : 0),
        middle[1] + dy * (1 - part) + (dx ? Math.sin(part * 6) * 12 : 0) - 8 * come,
      ]
      // From the farthest glow to the nearest, each 0.07 of the way behind the next, larger and
      // brighter towards the ghost. Places before the start are left out.
      for (let tail = 7; tail > 0; tail--) {
        const part = eased - tail * 0.07
        if (part > 0 && gone < 1) glow(pen, place(part), 34 - 3 * tail, GLOW.slime, 0.4 * (1 - tail / 8) * (1 - gone))
      }
      glow(pen, place(eased), 78, gone ? GLOW.slime : GLOW.ghost, 0.4 * (1 - gone))
      apart(pen, { globalAlpha: Math.min(1, at * 8) * (1 - gone) }, () => {
        pen.translate(...place(eased))
        pen.rotate(Math.sin(at * 9) * 0.18)
        // Shrinks from 104 to 93.6 on the way and swells to 145.6 while it fades.
        const size = 104 * (1 - 0.1 * come + 0.5 * gone)
        pen.drawImage(ghost, -size / 2, -size / 2, size, size)
      })
      if (gone)
        for (let i = 0; i < 9; i++) {
          const turn = (i * ROUND) / 9 + gone
          // The ring widens from 40 to 92. Stretched by 1.2 it ends at about 110, just the half of
          // the 220 that the canvas has at least.
          const reach = 40 + 52 * gone
          sparkle(
            pen,
            [middle[0] + Math.cos(turn) * reach * 1.2, middle[1] + Math.sin(turn) * reach * 0.8],
            13 * (1 - gone),
            GLOW.slime,
            turn,
          )
        }
    }),
  )
}

/** The cell of an apple that pays: light fills it from its middle, and mist turns in it. */
function litCell(pen: Pen, open: number, turn: number, [edge, light, dark]: readonly [string, string, string]): void {
  const middle: Point = [120, 96]
  const [width, height] = [198 * open, 148 * open]
  // Filling, clipping and stroking all need the same outline, and beginPath clears the one before.
  const path = () => {
    pen.beginPath()
    pen.roundRect(middle[0] - width / 2, middle[1] - height / 2, width, height, 20 * open)
  }
  apart(pen, { shadowColor: edge, shadowBlur: 16, fillStyle: around(pen, middle, 120, [light, dark]) }, () => {
    path()
    pen.fill()
  })
  // A clip can only be taken back by restore. Without it, the edge drawn below would lose its
  // outer half.
  pen.save()
  path()
  pen.clip()
  // With nine rays, a turn of a ninth of a round looks the same as none. That is how mist and
  // goldenLight close their loops after so small a turn.
  rays(pen, middle, 130, edge, { count: 9, strength: 0.45, turn })
  pen.restore()
  apart(pen, { strokeStyle: edge, lineWidth: 5 }, () => {
    path()
    pen.stroke()
  })
}

/**
 * In the order litCell takes them: edge, light, dark.
 */
const SLIMY = [GLOW.slime, '#62c01c', '#123a1c'] as const

export const swirl = (prefix: string, count: number): Frames =>
  held(prefix, count, 1, 0.6, (at) =>
    paint(240, 192, (pen) => {
      // Adding 1 / count keeps the first frame from being empty: with 12 frames the cell already
      // starts about 0.35 open. It opens fast and slows down at the end.
      const open = 1 - (1 - Math.min(1, (at + 1 / count) * 1.6)) ** 3
      // The turn nears 1 at the end, the angle at which mist starts.
      litCell(pen, open, at, SLIMY)
    }),
  )

/** It turns on where that has ended, the same after a round. */
export const mist = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.6, (at) => paint(240, 192, (pen) => litCell(pen, 1, 1 + (at * ROUND) / 9, SLIMY)))

/** The light around a golden apple, the same after a round. */
export const goldenLight = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.6, (at) =>
    paint(240, 192, (pen) => litCell(pen, 1, (at * ROUND) / 9, [GLOW.candle, '#ff9a1c', '#7a1c3a'])),
  )

/** A ghost teases a pumpkin, and somebody reaches for it from the ground. */
export async function ghostAndHand(prefix: string, count: number): Promise<Frames> {
  const [ghost, palm] = await Promise.all([figure('👻', 128), figure('🖐️', 128)])
  const hand = toned(palm, ['#0c2a14', [0.35, '#2f7a2a'], [0.7, '#7fd04a'], '#e6ffb0'])
  const [width, height] = [360, 300]
  return held(prefix, count, 2, 0.7, (at) =>
    paint(width, height, (pen) => {
      // Fades in over the first fifth and out over the last.
      const there = Math.min(1, at * 5, (1 - at) * 5)
      const turn = -2.6 + 4.4 * at
      apart(pen, { globalAlpha: there }, () => {
        pen.translate(width / 2 + Math.cos(turn) * 122, 118 + Math.sin(turn) * 58)
        pen.rotate(Math.sin(at * 16) * 0.2)
        pen.drawImage(ghost, -42, -42, 84, 84)
      })
      // Up and down again in one arch; the power of 0.6 keeps the hand up for longer. The limit of
      // 1 matters, since beyond it the sine turns negative and its fractional power would be NaN.
      const up = Math.sin(Math.min(1, at * 1.05) * Math.PI) ** 0.6
      pen.beginPath()
      // The ground line at 232 hides what is below it. It is set before the pen moves and turns,
      // so it stays level while the arm sways, and after the ghost, which it must not cut.
      pen.rect(0, 0, width, 232)
      pen.clip()
      pen.translate(width / 2 + 8, 252 + 70 * (1 - up))
      pen.rotate(Math.sin(at * 20) * 0.18)
      apart(pen, { fillStyle: '#3d8a32' }, () => {
        pen.beginPath()
        pen.roundRect(-17, -34, 34, 120, 12)
        pen.fill()
      })
      // Covers the upper 20 of the arm, so that no seam shows at the wrist.
      pen.drawImage(hand, -48, -110, 96, 96)
    }),
  )
}

/** Slime light breaks out of a pumpkin, and ghosts with it. */
export async function burst(prefix: string, count: number): Promise<Frames> {
  const [ghost, flyer] = await Promise.all([figure('👻', 128), bat(128)])
  const random = chance(31)
  // Chosen once for all frames, so that each flyer keeps its direction, reach and size. They are
  // spread evenly, 0.63 radians apart, and shifted by less than 0.4, so they never swap places.
  const flyers = Array.from({ length: 10 }, (_, i): { who: Picture; turn: number; far: number; size: number } => ({
    who: i % 2 ? flyer : ghost,
    turn: (i * ROUND) / 10 + random() * 0.4,
    far: 0.75 + random() * 0.4,
    size: 52 + random() * 26,
  }))
  const [width, height] = [720, 520]
  const middle: Point = [width / 2, height / 2]
  return held(prefix, count, 3, 0.42, (at) =>
    paint(width, height, (pen) => {
      // Up to 0.3 only the light swells; after that, out runs from 0 to 1 and carries the flyers
      // away while left falls to 0.
      const out = Math.max(0, (at - 0.3) / 0.7)
      const swell = Math.min(1, at / 0.3)
      const left = 1 - out ** 2
      glow(pen, middle, 110 + 150 * swell * (1 - 0.3 * out), GLOW.pumpkin, 0.8 * swell * left)
      rays(pen, middle, 130 + 190 * out, GLOW.slime, { count: 16, strength: 0.75 * swell * left, turn: at * 1.5 })
      // Keeps the flyers from showing in a heap at the middle before the pumpkin breaks open.
      if (!out) return
      for (const { who, turn, far, size } of flyers) {
        // The power of 0.7 throws them out quickly and lets them slow down; the farthest gets no
        // more than 333.5 from the middle.
        const reach = 290 * far * out ** 0.7
        // Stays at full alpha until left drops below 0.625, at an out of about 0.61, and reaches 0
        // at the very end.
        apart(pen, { globalAlpha: Math.min(1, left * 1.6) }, () => {
          pen.translate(middle[0] + Math.cos(turn + out) * reach, middle[1] + Math.sin(turn + out) * reach * 0.68)
          pen.rotate(Math.sin(at * 22 + turn) * 0.25)
          pen.drawImage(who, -size / 2, -size / 2, size, size)
        })
      }
    }),
  )
}
