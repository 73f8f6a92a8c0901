/*
 * Paints a volcano, the lava thrown from its crater, and a whole reel on which both appear.
 * `wildReel` turns `risen` into the height of the crater and `fire` into the strength of lava,
 * fountain and word, then paints from back to front, since later shapes cover earlier ones.
 * Irregular details come from `chance`, seeded afresh on each call, so a mountain or fountain
 * keeps its look from frame to frame as long as the draws stay in the same number and order.
 */
import {
  apart,
  chance,
  down,
  fade,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
} from '../recipes/canvas'
import { write } from '../recipes/lettering'
import { theme } from './theme'

interface Mountain {
  /** The middle of its crater. */
  top: Point
  /** Where it stands, and how wide it is there. */
  foot: number
  width: number
  crater: number
  colours: readonly [light: string, dark: string]
  /** How much lava runs down, 0 to 1. */
  lava: number
}

/** A mountain of fire, lit from the left. */
export function volcano(pen: Pen, { top: [x, y], foot, width, crater, colours, lava }: Mountain): void {
  const high = foot - y
  // Adds one flank from the current point down to the foot, so the pen must already stand at the
  // crater's rim. `shape` needs the right flank upwards and therefore writes the same control
  // points in reverse; change both together or the mountain becomes lopsided.
  const side = (sign: -1 | 1) => {
    pen.bezierCurveTo(
      x + sign * (crater * 0.5 + width * 0.08),
      y + high * 0.42,
      x + sign * width * 0.28,
      y + high * 0.76,
      x + (sign * width) / 2,
      foot,
    )
  }
  const shape = () => {
    pen.beginPath()
    pen.moveTo(x - crater / 2, y)
    side(-1)
    pen.lineTo(x + width / 2, foot)
    pen.bezierCurveTo(
      x + width * 0.28,
      y + high * 0.76,
      x + crater * 0.5 + width * 0.08,
      y + high * 0.42,
      x + crater / 2,
      y,
    )
    pen.closePath()
  }
  pen.save()
  shape()
  pen.fillStyle = down(pen, y, foot, [colours[0], [0.5, mix(colours[0], colours[1], 0.6)], colours[1]])
  pen.fill()
  // The clip holds until `restore`, because ridges, shade and lava streams are all painted past
  // the outline.
  pen.clip()
  // Ridges
  const random = chance(Math.round(width))
  for (let i = 0; i < 16; i++) {
    // One ridge falls in each sixteenth of the width: `part` begins at -0.5 and stays below 0.5.
    // Those left of the middle are lightened, the others take the dark colour.
    const part = (i + random()) / 16 - 0.5
    apart(
      pen,
      { globalAlpha: 0.2 + 0.2 * random(), fillStyle: part < 0 ? mix(colours[0], '#ffffff', 0.25) : colours[1] },
      () => {
        pen.beginPath()
        pen.moveTo(x + part * crater, y)
        pen.quadraticCurveTo(x + part * width * 0.4, y + high * 0.5, x + part * width * 1.05, foot)
        pen.lineTo(x + part * width * 1.05 + width * 0.05, foot)
        pen.fill()
      },
    )
  }
  pen.fillStyle = fade(colours[1], 0.45)
  pen.fillRect(x + crater * 0.2, y, width, high)
  if (lava > 0)
    for (const [part, length, thick] of [
      [-0.34, 0.62, 0.2],
      [0.02, 0.9, 0.28],
      [0.36, 0.5, 0.2],
    ] as const) {
      // A fully risen reel with `fire` at 0 has a mountain 242 high and `lava` at 0.35, so the
      // middle stream runs 242 * 0.9 * 0.35, about 76, and `wide` is 62 * 0.28, about 17.
      const [end, wide] = [y + high * length * lava, crater * thick]
      const way = () => {
        pen.beginPath()
        // Starting 4 above the rim lets the clip cut the stream level with the crater.
        pen.moveTo(x + part * crater, y - 4)
        pen.quadraticCurveTo(x + part * crater * 1.3, y + (end - y) * 0.6, x + part * crater * 2.1, end)
        pen.stroke()
      }
      apart(pen, { strokeStyle: '#d92a06', lineWidth: wide * 1.5, shadowColor: '#ff7a1a', shadowBlur: wide }, way)
      apart(pen, { strokeStyle: '#ff9a1f', lineWidth: wide * 0.95 }, way)
      apart(pen, { strokeStyle: '#ffe87a', lineWidth: wide * 0.36 }, way)
    }
  // The clip must end here, for the glowing oval stands half above the rim and would lose its
  // upper half.
  pen.restore()
  if (lava > 0)
    apart(pen, { shadowColor: '#ff6a10', shadowBlur: crater * 0.4 }, () =>
      oval(pen, '#ffd24a', [x, y], crater / 2, crater * 0.1),
    )
}

/** Lava that shoots out of a crater and falls back, in a loop. */
export function fountain(pen: Pen, [x, y]: Point, high: number, spread: number, at: number, seed = 5): void {
  const random = chance(seed)
  apart(pen, { globalCompositeOperation: 'lighter' }, () => {
    for (let i = 0; i < 5; i++) {
      const sway = Math.sin(2 * Math.PI * (at + i / 5)) * spread * 0.1
      // `at` is multiplied by whole numbers, here and in the sway, so 0 and 1 give the same
      // picture. The reach swings between 0.32 and 0.92 of `high`.
      const reach = high * (0.62 + 0.3 * Math.sin(2 * Math.PI * (2 * at + i / 5)))
      pen.fillStyle = down(pen, y - reach, y, [fade('#ff4a10', 0), [0.45, fade('#ff7a1a', 0.5)], fade('#ffd24a', 0.85)])
      pen.beginPath()
      pen.moveTo(x - spread * 0.16, y)
      pen.quadraticCurveTo(x - spread * 0.1 + sway, y - reach * 0.6, x + (i - 2) * spread * 0.09 + sway, y - reach)
      pen.quadraticCurveTo(x + spread * 0.1 + sway, y - reach * 0.6, x + spread * 0.16, y)
      pen.fill()
    }
  })
  for (let i = 0; i < 26; i++) {
    const [side, power, start, size] = [random() * 2 - 1, 0.6 + 0.4 * random(), random(), 3 + 6 * random()]
    // Every third drop flies two rounds per loop, the others one. With `start` 0.7 and `at` 0.5, a
    // slow drop is at 1.2 % 1 = 0.2 of its flight.
    const time = (at * (i % 3 ? 1 : 2) + start) % 1
    // 4 * time * (1 - time) is 0 at both ends and 1 halfway, so `power` is the share of `high`
    // that the drop reaches.
    const [bx, by] = [x + side * spread * 0.62 * time, y - high * power * 4 * time * (1 - time)]
    if (by > y + 6) continue
    glow(pen, [bx, by], size * 3, '#ff7a1a', 0.7)
    oval(pen, mix('#fff2a0', '#ff5a10', time), [bx, by], size * (1 - 0.4 * time))
  }
}

export const [WIDE, HIGH] = [172, 456]

/** A reel that has turned wild. `risen` and `fire` run from 0 to 1 while it grows; `at` is the moment of its eruption. */
export function wildReel({ risen, fire, at }: { risen: number; fire: number; at: number }): Picture {
  return paint(WIDE, HIGH, (pen) => {
    const crater: Point = [WIDE / 2, HIGH - 236 * risen]
    pen.beginPath()
    pen.roundRect(1, 1, WIDE - 2, HIGH - 2, 12)
    // The mountain is 300 wide on a reel of 172, so its flanks have to be cut off at the rounded
    // edge.
    pen.clip()
    if (risen > 0) {
      apart(pen, { globalAlpha: Math.min(1, risen * 1.6) }, () => {
        pen.fillStyle = down(pen, 0, HIGH, ['#2c0718', [0.35, '#7a1420'], [0.6, '#ff6a1a'], '#5a1020'])
        pen.fillRect(0, 0, WIDE, HIGH)
      })
      glow(pen, crater, 170, '#ff8a2a', 0.8 * fire)
      // Painted before the volcano, so that the crater's glowing oval, 31 to each side, covers the
      // fountain's foot, 24 to each side.
      if (fire > 0) fountain(pen, crater, 232 * fire, 150, at)
      volcano(pen, {
        top: crater,
        foot: HIGH + 6,
        width: 300,
        crater: 62,
        colours: ['#7c5ad8', '#1c0c3c'],
        lava: 0.35 + 0.65 * fire,
      })
      // While it grows the word shoots a little past its size: `fire` 0.8 gives about 54, and 1
      // gives 52. From then on it pulses twice per loop of `at`.
      const size = 52 * (fire < 1 ? fire * (1 + 0.5 * Math.sin(Math.PI * fire)) : 1 + 0.07 * Math.sin(4 * Math.PI * at))
      if (size > 4)
        write(pen, 'WILD', WIDE / 2, HIGH - 22, { size, face: theme.face, material: theme.letters, fit: 150 })
    }
    // The ground cracks around the reel before the mountain comes.
    const edge = Math.min(1, 0.35 + 2 * risen)
    apart(pen, { strokeStyle: fade('#ffb02e', edge), lineWidth: 5, shadowColor: '#ff5a10', shadowBlur: 14 }, () => {
      pen.beginPath()
      pen.roundRect(3, 3, WIDE - 6, HIGH - 6, 11)
      pen.stroke()
    })
  })
}
