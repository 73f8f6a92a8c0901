/*
 * Paints an evening street as pictures at three depths: the skyline, the row of houses opposite,
 * and the pavement with its lamps. A caller names a stretch by its start and width, and piece
 * shifts the pen so that the drawing code can work in street coordinates whatever stretch is asked
 * for. The houses come from a seeded walk that starts at the same place for each stretch, so the
 * order of random draws matters there. The lamps stand on a fixed grid instead.
 */
import { apart, chance, down, fade, fill, glow, mix, oval, type Pen, type Picture, paint } from '../../recipes/canvas'
import { figure } from '../../recipes/emoji'
import { FOOT, type House, house, roof } from './house'
import type { Mood } from './mood'
import { LOWEST, pavement } from './pavement'
import { skyline } from './skyline'

export const WIDE = 320
const HIGH = 720

/** A part of a layer. All parts draw the same street, each its own piece of it, and so continue each other. */
export type Layer = (mood: Mood, from: number, width?: number) => Promise<Picture>

const piece = (from: number, width: number, draw: (pen: Pen) => void, high = HIGH): Picture =>
  paint(width, high, (pen) => {
    // With from at 320, something drawn at street position 400 lands at 80 in the picture.
    pen.translate(-from, 0)
    draw(pen)
  })

export const far: Layer = async (mood, from, width = WIDE) =>
  piece(from, width, (pen) => skyline(pen, mood, from, from + width))

/** The opposite side of the street. */
export const middle: Layer = async (mood, from, width = WIDE) => {
  // The signs must be ready before painting starts, because the drawing callback cannot wait.
  // Houses share one picture per shop.
  const signs = await Promise.all(mood.shops.map((shop) => figure(shop, 96)))
  const random = chance(mood.seed * 7)
  const any = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)]!
  return piece(from, width, (pen) => {
    const houses: House[] = []
    let number = 0
    // The walk begins at -60 even for a distant piece. Each house spends four shared draws (width,
    // height, roof, gap) before the test that may drop it; skipping them early would move all
    // later houses.
    for (let x = -60; x < from + width + 60; number++) {
      // Seeded by house number, so however many draws one house takes, its neighbours stay the
      // same.
      const own = chance(mood.seed * 100 + number)
      const wide = 196 + random() * 84
      // The power favours low houses: a draw of 0.5 becomes about 0.41, which puts the eaves near
      // 243, where 0 would give 292.
      const high = random() ** 1.3
      const it = {
        x,
        width: wide,
        eaves: 292 - high * 120,
        wall: mood.walls[(number * 3) % mood.walls.length]!,
        roof: any(mood.roofs),
        awning: mood.awnings[number % mood.awnings.length]!,
        sign: signs[number % signs.length]!,
        random: own,
      }
      if (x + wide > from - 90) houses.push(it)
      x += wide + 4 + random() * 12
    }
    for (const one of houses) house(pen, one, mood)
    // A second pass, so that no wall of a later house covers the roof of an earlier one.
    for (const one of houses) roof(pen, one, mood)
    // Evening air, which thickens towards the ground
    apart(pen, { globalCompositeOperation: 'source-atop' }, () => {
      // Drawn atop what is already painted, the haze leaves the gaps between houses clear for the
      // layer behind.
      pen.fillStyle = down(pen, 80, FOOT, [fade(mood.haze, 0.3), [0.5, fade(mood.haze, 0.14)], fade('#ff9a5a', 0.1)])
      pen.fillRect(from, 0, width, HIGH)
    })
    pen.fillStyle = mix(mood.haze, '#1c0a48', 0.6)
    pen.fillRect(from, FOOT - 1, width, 40)
  })
}

/** From one lamp to the next; the games' houses stand between them. */
const LAMPS = 426
const FIRST_LAMP = 427

/** The pavement in front, with its lamps and the lights between them. */
export const near: Layer = async (mood, from, width = WIDE) =>
  piece(
    from,
    width,
    (pen) => {
      pavement(pen, mood, from, from + width)
      // Lamps fall at -425, 1, 427, 853 and so on. For from 640 and width 320 the first two are
      // skipped and 427, 853 and 1279 are drawn; the extra ones bring the garlands that reach into
      // the piece.
      for (let x = FIRST_LAMP - 2 * LAMPS; x < from + width + LAMPS; x += LAMPS) {
        if (x + LAMPS < from - 80) continue
        garland(pen, x, x + LAMPS, 116, mood)
        lamp(pen, x, mood)
      }
    },
    LOWEST,
  )

function garland(pen: Pen, from: number, to: number, y: number, mood: Mood): void {
  const sag = 34
  // A parabola that is zero at both ends and deepest in the middle: at part 0.5 it hangs 4 * 34 *
  // 0.25 = 34 below y.
  const at = (part: number) => [from + (to - from) * part, y + 4 * sag * part * (1 - part)] as const
  apart(pen, { strokeStyle: '#1c0a3c', lineWidth: 2 }, () => {
    pen.beginPath()
    for (let i = 0; i <= 24; i++) pen.lineTo(...at(i / 24))
    pen.stroke()
  })
  const count = 15
  // Fourteen bulbs, none at the ends, where the lamps are.
  for (let i = 1; i < count; i++) {
    const [x, top] = at(i / count)
    const colour = mood.garland[i % mood.garland.length]!
    glow(pen, [x, top + 9], 20, colour, 0.6)
    pen.fillStyle = '#1c0a3c'
    pen.fillRect(x - 2.5, top, 5, 5)
    oval(pen, down(pen, top + 3, top + 17, ['#ffffff', mix(colour, '#ffffff', 0.25)]), [x, top + 10], 4.6, 6.2)
  }
}

function lamp(pen: Pen, x: number, mood: Mood): void {
  // The lantern hangs from this height. The post runs from 146 to 560, and the wide glow has both
  // its centre and its radius at 126, so it just reaches y 0.
  const top = 106
  const iron = pen.createLinearGradient(x - 7, 0, x + 7, 0)
  for (const [at, colour] of [
    [0, '#1a0836'],
    [0.35, '#8a5ac0'],
    [0.55, '#4a2380'],
    [1, '#0e0324'],
  ] as const)
    iron.addColorStop(at, colour)
  pen.fillStyle = iron
  pen.fillRect(x - 4.5, top + 40, 9, 560 - top - 40)
  for (const [y, half, high] of [
    [556, 14, 22],
    [536, 10, 22],
    [300, 7.5, 7],
    [top + 42, 9, 7],
  ] as const) {
    pen.beginPath()
    pen.roundRect(x - half, y, half * 2, high, 4)
    pen.fill()
  }
  // No farther than the picture: above it high screens show the sky alone.
  glow(pen, [x, top + 20], top + 20, '#ff9f45', 0.6)
  glow(pen, [x, top + 20], 62, '#ffe09a', 0.85)
  pen.beginPath()
  pen.moveTo(x - 17, top + 2)
  pen.lineTo(x + 17, top + 2)
  pen.lineTo(x + 11, top + 42)
  pen.lineTo(x - 11, top + 42)
  pen.closePath()
  pen.fillStyle = down(pen, top, top + 42, ['#fffbe0', [0.5, '#ffe08a'], '#ffac42'])
  pen.fill()
  apart(pen, { strokeStyle: '#3a1860', lineWidth: 3 }, () => {
    // The lantern's outline is still the current path, so this stroke frames it; beginPath then
    // drops it before the middle bar.
    pen.stroke()
    pen.beginPath()
    pen.moveTo(x, top + 2)
    pen.lineTo(x, top + 42)
    pen.stroke()
  })
  fill(pen, mood.ground === 'snow' ? '#eef0ff' : down(pen, top - 22, top + 3, ['#a878d8', '#2a1050']), () => {
    pen.moveTo(x - 23, top + 3)
    pen.quadraticCurveTo(x - 8, top - 6, x, top - 22)
    pen.quadraticCurveTo(x + 8, top - 6, x + 23, top + 3)
    pen.closePath()
  })
}
