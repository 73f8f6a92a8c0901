/*
 * Paints the magic that moves over the reels: dancing lights, a frame for a winning cell, the
 * smoke in which a symbol changes, and fire along an outline, besides one still bank of fog. The
 * moving ones are functions of a prefix and a count; they deal their random values once, or again
 * from the same seed, and then work out each frame from its time alone. Time is turned into whole
 * waves where a clip has to run in a loop. Glows and sparks are laid over the shapes, so the order
 * of painting matters.
 */
import { rays } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  fade,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  sparkle,
  starPath,
} from '../recipes/canvas'
import { HALF_ROUND, halfRound, onRound } from '../recipes/round'
import { type Frames, held } from '../recipes/sheet'

/**
 * A full turn in radians. A whole number of these over a clip brings a wave back to its start.
 */
const ROUND = 2 * Math.PI

/** Lights that dance around each other; the last frame goes over into the first. */
export const swarm =
  (colours: readonly [string, string]) =>
  (prefix: string, count: number): Frames => {
    const random = chance(12)
    // Odd lights take the second colour and circle the other way.
    const flies = Array.from({ length: 6 }, (_, i) => ({
      middle: [70 + random() * 80, 70 + random() * 80] as const,
      reach: 18 + random() * 32,
      phase: random() * 7,
      way: i % 2 ? 1 : -1,
      size: 15 + random() * 15,
      colour: colours[i % 2]!,
    }))
    return held(prefix, count, 1, 0.5, (at) =>
      paint(220, 220, (pen) => {
        // The tail is counted down to 0, so that the head is painted last, over its own tail.
        for (const { middle, reach, phase, way, size, colour } of flies)
          for (let tail = 5; tail >= 0; tail--) {
            // A step of the tail shows the light 0.011 of the clip earlier. The direction
            // multiplies the tail too, so it trails behind whichever way the light circles.
            const turn = (at - tail * 0.011) * ROUND * way + phase
            // Height swings twice while width swings once, which draws a lying eight.
            const place: Point = [middle[0] + Math.cos(turn) * reach, middle[1] + Math.sin(2 * turn) * reach * 0.5]
            // The beat lies between 0.3 and 1; the end of the tail has a ninth of it, as 1 + 5 *
            // 1.6 is 9.
            const strength = (0.65 + 0.35 * Math.sin(at * ROUND * 2 + phase)) / (1 + tail * 1.6)
            glow(pen, place, size / (1 + tail * 0.2), colour, strength)
            // The white core belongs to the head.
            if (tail) continue
            oval(pen, '#fffff0', place, size * 0.14)
          }
      }),
    )
  }

/** A vine of light around a winning cell, with a spark that runs along it. */
export function cellFrame(prefix: string, count: number): Frames {
  const [width, height, edge] = [196, 176, 15]
  const [w, h] = [width - 2 * edge, height - 2 * edge]
  // Turns a part of the way round into a point, clockwise from the upper left corner, and hides
  // the imported around within this function. The way is 2 * (166 + 146) = 624 long: 0.25 gives
  // 156, a point on the upper edge at [171, 15], and 0.5 gives 312, the lower right corner.
  const around = (part: number): Point => {
    // Adding 1 brings a negative part back into the range: the tail asks for -0.084 at the start,
    // which becomes 0.916.
    const way = (((part % 1) + 1) % 1) * 2 * (w + h)
    if (way < w) return [edge + way, edge]
    if (way < w + h) return [edge + w, edge + way - w]
    if (way < 2 * w + h) return [edge + 2 * w + h - way, edge + h]
    return [edge, edge + 2 * (w + h) - way]
  }
  return held(prefix, count, 2, 0.75, (at) =>
    paint(width, height, (pen) => {
      // Two beats in a clip, between 0.5 and 1. They dim just the blurred outer line.
      const pulse = 0.75 + 0.25 * Math.sin(at * ROUND * 2)
      for (const [lineWidth, strokeStyle, globalAlpha, blur] of [
        [13, '#8cff2a', 0.55 * pulse, 5],
        [8, '#1c3a06', 1, 0],
        [5, '#b8f02a', 1, 0],
        [2, '#ffffd8', 1, 0],
      ] as const)
        apart(pen, { lineWidth, strokeStyle, globalAlpha, filter: `blur(${blur}px)` }, () => {
          pen.beginPath()
          // The same path for all four lines: the widest comes first, and the narrower ones leave
          // its edges showing.
          pen.roundRect(edge, edge, w, h, 16)
          pen.stroke()
        })
      // Two sparks, half the way round from each other.
      for (const start of [0, 0.5])
        for (let tail = 7; tail >= 0; tail--) {
          const place = around(at + start - tail * 0.012)
          // From the head to the last of the tail the size falls from 17 to 7.2 and the strength
          // from 0.9 to 0.2.
          glow(pen, place, 17 - tail * 1.4, '#f0ff8a', 0.9 - tail * 0.1)
          if (!tail) sparkle(pen, place, 14, '#ffffb0', at * 3)
        }
    }),
  )
}

/** The moment of the change in its clip. */
const FLASH = 0.957 / 1.5

/** Green smoke swirls up around a symbol, stars whirl into it, and in a flash there is another. */
export function spell(prefix: string, count: number): Frames {
  const [width, height] = [220, 200]
  const middle: Point = [width / 2, height / 2]
  const random = chance(23)
  // A power below 1 pushes the puffs outwards: 0.5 becomes about 0.62.
  const puffs = Array.from({ length: 34 }, (_, i) => ({
    turn: random() * 7,
    far: random() ** 0.7,
    size: 26 + random() * 26,
    colour: ['#4fb01a', '#8ae02a', '#7a35e0'][i % 3]!,
  }))
  // Squaring keeps many stars small: 0.5 gives a size of 6, and just those above 6 get a glow
  // further down.
  const stars = Array.from({ length: 18 }, () => ({
    turn: random() * 7,
    far: 0.25 + random() * 0.85,
    size: 3 + random() ** 2 * 12,
    spin: random() * 7,
  }))
  return held(prefix, count, 2, 0.75, (at) => {
    // Goes from 0 to 1 up to the flash and then stays at 1, while after stays at 0 until the flash
    // and then goes to 1. What is built from the two has no jump between the halves.
    const before = Math.min(1, at / FLASH)
    const after = Math.max(0, (at - FLASH) / (1 - FLASH))
    // The smoke is at its thickest once before reaches 1 / 2.2, when at is about 0.29, and clears
    // after the flash. At 0.5, before is about 0.78, the smoke is full and light is about 0.28.
    const thick = after ? (1 - after) ** 1.6 : Math.min(1, before * 2.2)
    const light = before ** 4 * 0.75
    return paint(width, height, (pen) => {
      for (const { turn, far, size, colour } of puffs) {
        const angle = turn + before * 6 + after
        // The ring draws in from 1.1 to 0.8 of its reach, then spreads by 10 more.
        const reach = 70 * far * (1.1 - 0.3 * before) + after * 10
        const place: Point = [middle[0] + Math.cos(angle) * reach, middle[1] + Math.sin(angle) * reach * 0.85]
        const shade = mix(colour, '#f4ffd0', light)
        const radius = size * (0.55 + 0.45 * before - 0.1 * after)
        pen.fillStyle = around(pen, place, radius, [
          fade(mix(shade, '#ffffff', 0.25), 0.9 * thick),
          [0.6, fade(shade, 0.62 * thick)],
          fade(shade, 0),
        ])
        pen.fillRect(place[0] - radius, place[1] - radius, 2 * radius, 2 * radius)
      }
      // 1 at the flash and 0 from 0.14 away on, so it shines from about 0.5 to 0.78 and covers the
      // moment of the change.
      const burst = Math.max(0, 1 - Math.abs(at - FLASH) / 0.14)
      if (burst) {
        rays(pen, middle, 96, '#f0ffb0', { count: 14, strength: 0.85 * burst, turn: at * 3 })
        glow(pen, middle, 94, '#f8ffe0', burst)
      }
      for (const { turn, far, size, spin } of stars) {
        // Against the turn of the smoke, and faster.
        const angle = turn - before * 8 - after * 0.6
        // The stars fall in to 0.35 of their reach and are flung out by 70 after the flash.
        const reach = 86 * far * (1 - 0.65 * before ** 2) + after * 70
        const place: Point = [middle[0] + Math.cos(angle) * reach, middle[1] + Math.sin(angle) * reach * 0.85]
        apart(pen, { globalAlpha: after ? 1 - after : Math.min(1, before * 4), fillStyle: '#ffe86a' }, () => {
          pen.translate(...place)
          pen.rotate(spin + at * 6)
          starPath(pen, [0, 0], size)
          pen.fill()
        })
        if (size > 6) glow(pen, place, size * 2, '#fff0a0', (1 - after) * 0.5)
      }
    })
  })
}

/** Witch-fire that burns along the frame, so far, with sparks above it. */
function witchfire(pen: Pen, length: number, at: number): void {
  // Begun anew with the same seed on each call, so that a flame keeps its phase from frame to
  // frame.
  const random = chance(4)
  for (let way = 0; way <= length; way += 9) {
    const phase = random() * 7
    const flicker = 0.7 + 0.3 * Math.sin(at * ROUND + phase)
    // The same wave as in the line below, so the glow stays on the line.
    const place = onRound(way, Math.sin(at * ROUND + way / 15) * 2.5)
    // The steps are 9 long, so each third flame, at 0, 27, 54 and so on, is violet.
    glow(pen, place, 15 * flicker + 5, way % 27 ? '#5fff2a' : '#b04aff', 0.75)
  }
  apart(pen, { strokeStyle: '#f4ffb0', lineWidth: 3 }, () => {
    pen.beginPath()
    // On an empty path the first lineTo just sets the start, so no moveTo is needed.
    for (let way = 0; way <= length; way += 4) pen.lineTo(...onRound(way, Math.sin(at * ROUND + way / 15) * 2.5))
    pen.stroke()
  })
  for (let way = 14; way <= length; way += 46) {
    const phase = random()
    // Rises from 0 to 1 and starts over. The size is 0 at both ends, so the leap back down is not
    // seen.
    const up = (at + phase) % 1
    sparkle(pen, onRound(way, -4 - up * 20), 8 * Math.sin(up * Math.PI), '#ffe86a', up * 2)
  }
}

/**
 * The fire grows from 16 to the full length, reached when at is about 0.95, with a spark at its
 * tip. Its time runs twice through, so at 1 it stands as outlineLoops does at 0, and the loop can
 * follow without a jump.
 */
export const outlineOpens = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 1, (at) =>
    halfRound((pen) => {
      const length = 16 + (HALF_ROUND - 16) * Math.min(1, at * 1.05) ** 0.8
      witchfire(pen, length, at * 2)
      sparkle(pen, onRound(length), 24, '#ffffb0', at * 5)
    }),
  )

export const outlineLoops = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 1, (at) => halfRound((pen) => witchfire(pen, HALF_ROUND, at)))

/** A bank of fog that drifts over the whole scene: the moon lights its heaps from above. */
export const cloud = (): Picture =>
  paint(640, 280, (pen) => {
    const random = chance(9)
    const heaps = Array.from({ length: 90 }, () => {
      // Two random numbers together fall near 0 more often than near -1 or 1, so the heaps crowd
      // in the middle.
      const aside = random() + random() - 1
      // The height of a half circle over aside: 1 in the middle, 0 at the ends. It makes the bank
      // high and its heaps large in the middle, low and small at the sides.
      const flat = Math.sqrt(1 - aside ** 2)
      return { x: 320 + aside * 250, y: 190 - random() * 110 * flat, size: 22 + random() * 32 * flat }
    })
    // From the top down, so that lower heaps lie in front.
    for (const { x, y, size } of heaps.sort((a, b) => a.y - b.y)) {
      // The colour is drawn after the sorting, so another order would also deal other colours.
      // Lower heaps turn darker: 0 down to a height of 90, about 0.77 at 190.
      const shade = mix(mix('#b48cff', '#a8f07a', random()), '#4a2a9c', Math.max(0, (y - 90) / 130))
      const light: Point = [x - size * 0.25, y - size * 0.45]
      pen.save()
      pen.beginPath()
      // 7 is more than a full turn, which closes the circle.
      pen.arc(x, y, size, 0, 7)
      pen.filter = 'blur(7px)'
      pen.fillStyle = around(pen, light, size * 1.5, [
        fade('#ffffff', 0.95),
        [0.4, fade(mix(shade, '#ffffff', 0.55), 0.9)],
        [0.75, fade(shade, 0.85)],
        fade(shade, 0.6),
      ])
      pen.fill()
      pen.restore()
    }
  })
