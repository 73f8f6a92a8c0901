/*
 * Paints a peacock's feather in layers, barbs first, then shaft, then eye, and spreads copies of
 * it into fans. The fan painters take a finished feather as a picture and stamp it at several
 * angles, so its barbs are drawn once however many feathers a fan has. One of them makes a picture
 * of its own, the other draws straight onto a given pen.
 */
import { apart, chance, fade, mix, oval, type Pen, type Picture, paint } from '../recipes/canvas'

/** The eye of a feather, from the outside to its heart: how wide, how high, how far below the middle. */
const EYE = [
  ['#b9c94a', 1, 1.3, 0],
  ['#c9771d', 0.82, 1.08, 0.04],
  ['#27cdb4', 0.62, 0.82, 0.12],
  ['#1c49d6', 0.42, 0.54, 0.2],
  ['#0a0f4a', 0.27, 0.34, 0.26],
] as const

/** A peacock's feather, upright, its foot in the middle of the lower edge. */
export function feather(length: number, width = length * 0.4): Picture {
  const fine = width / 68
  const random = chance(7)
  return paint(width, length, (pen) => {
    const middle = width / 2
    const eye = width * 0.475
    const barb = (y: number, side: number, reach: number, rise: number) => {
      const colour = mix(mix('#0a5c46', '#35d08a', random()), '#d9b545', random() ** 3 * 0.7)
      apart(pen, { strokeStyle: colour, lineWidth: Math.max(0.8, fine), globalAlpha: 0.9 }, () => {
        pen.beginPath()
        pen.moveTo(middle, y)
        pen.quadraticCurveTo(middle + side * reach * 0.55, y - rise * 0.25, middle + side * reach, y - rise)
        pen.stroke()
      })
    }
    // One row of barbs for each 1.6 units of length, or wider apart when the strokes are thicker.
    // A feather of 136 by 46 gets 85 rows.
    const count = Math.round(length / Math.max(1.6, fine))
    for (let i = 0; i < count; i++) {
      const at = i / count
      const y = length - at * (length - eye * 1.5)
      // The reach grows from 0.08 to almost 0.48 of the width, so no barb passes the side. The
      // topmost start at 0.71 of the width and rise 0.6 at most, which keeps them below the upper
      // edge.
      const reach = width * (0.08 + 0.4 * at ** 1.6) * (0.85 + 0.15 * random())
      for (const side of [-1, 1]) barb(y, side, reach, reach * (0.75 + at * 0.5))
    }
    // Around the eye they stand like rays.
    for (let i = 0; i < count; i++) {
      const turn = Math.PI * (i / count)
      const reach = eye * (0.86 + 0.1 * random())
      apart(pen, { strokeStyle: mix('#118060', '#8fe06a', random()), lineWidth: Math.max(0.8, fine * 1.2) }, () => {
        pen.beginPath()
        pen.moveTo(middle, eye)
        pen.lineTo(middle + Math.cos(turn) * reach, eye - Math.sin(turn) * reach)
        pen.stroke()
      })
    }
    apart(pen, { strokeStyle: '#f4e2a0', lineWidth: Math.max(1, fine * 1.7) }, () => {
      pen.beginPath()
      pen.moveTo(middle, length)
      pen.lineTo(middle, eye * 1.4)
      pen.stroke()
    })
    // The ovals are painted from the largest to the smallest, each over the last. With a width of
    // 100 the size is 26.2, and the heart sits 0.26 × 26.2 = 6.8 lower.
    const size = width * 0.262
    for (const [colour, wide, high, low] of EYE) oval(pen, colour, [middle, eye + low * size], size * wide, size * high)
    oval(pen, fade('#ffffff', 0.35), [middle - size * 0.35, eye - size * 0.45], size * 0.28, size * 0.42, 0.5)
  })
}

/** Feathers spread from the middle of the lower edge, over so many degrees. */
export function fan(length: number, count: number, spread: number): Picture {
  const one = feather(length)
  // Past 90 degrees the sine would shrink again and make the picture too narrow.
  const half = Math.min(90, spread / 2)
  const width = 2 * length * Math.sin((half * Math.PI) / 180) + one.width * 0.8
  return paint(width, length * 1.02, (pen) => spreadFan(pen, one, [width / 2, length * 1.02], count, spread))
}

/** Draws feathers around a foot, the outer ones first. */
export function spreadFan(
  pen: Pen,
  one: Picture,
  foot: readonly [number, number],
  count: number,
  spread: number,
): void {
  // Five feathers over 100 degrees stand at -50, -25, 0, 25 and 50. A single one stands upright,
  // which also avoids dividing by zero.
  const turns = Array.from({ length: count }, (_, i) => (count > 1 ? i / (count - 1) - 0.5 : 0) * spread)
  for (const turn of turns.sort((a, b) => Math.abs(b) - Math.abs(a)))
    apart(pen, { shadowColor: 'rgba(0,0,0,.45)', shadowBlur: one.width * 0.08 }, () => {
      pen.translate(foot[0], foot[1])
      pen.rotate((turn * Math.PI) / 180)
      // The picture is hung with its foot on the origin, so the turn goes around the foot.
      pen.drawImage(one, -one.width / 2, -one.height)
    })
}
