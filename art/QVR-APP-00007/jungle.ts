/*
 * Draws plants and festive strings straight onto a given pen: single leaves, tufts of them, palms
 * and garlands. Sizes follow from one length or height, so a plant keeps its shape at any scale.
 * `tuft` only spreads calls of `leaf`, while `palm` builds its own fronds from a curved spine.
 * Light and dark sides are mixed from a base colour, so a caller can fit them to the hour of the
 * day.
 */
import { apart, chance, down, fade, fill, glow, mix, oval, type Pen, type Point } from '../recipes/canvas'

/** A broad leaf that grows from a point; `turn` is 0 when it stands upright. */
export function leaf(
  pen: Pen,
  [x, y]: Point,
  length: number,
  turn: number,
  { colour = '#1d8a4a', width = 0.42, dark = '#06281f' } = {},
): void {
  apart(pen, { shadowColor: 'rgba(8,0,20,.6)', shadowBlur: length * 0.06 }, () => {
    // The foot becomes the origin and the tip lies at (0, -length), so the outline needs no
    // angles. `turn` is in degrees and canvas wants radians.
    pen.translate(x, y)
    pen.rotate((turn * Math.PI) / 180)
    const half = length * width * 0.5
    const outline = () => {
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.bezierCurveTo(-half * 1.5, -length * 0.25, -half * 1.1, -length * 0.7, 0, -length)
      pen.bezierCurveTo(half * 1.1, -length * 0.7, half * 1.5, -length * 0.25, 0, 0)
    }
    outline()
    pen.fillStyle = down(pen, -length, 0, [mix(colour, '#ffe08a', 0.35), colour, mix(colour, dark, 0.7)])
    pen.fill()
    // The shadow belongs to the whole leaf alone; left on, the dark half and the veins would cast
    // one too.
    pen.shadowColor = 'transparent'
    // Uses the outline that is still the current path. Shade and veins below are drawn too wide on
    // purpose and are cut to the leaf.
    pen.clip()
    pen.fillStyle = fade(dark, 0.28)
    pen.fillRect(0, -length, half * 2, length)
    pen.strokeStyle = mix(colour, '#f4ffb0', 0.45)
    pen.lineWidth = Math.max(1.2, length * 0.014)
    pen.beginPath()
    pen.moveTo(0, 0)
    pen.lineTo(0, -length * 0.96)
    for (let i = 1; i < 8; i++)
      for (const side of [-1, 1]) {
        // Seven pairs of veins leave the middle at 1/9 to 7/9 of the length, which keeps the tip
        // free.
        const foot = -length * (i / 9)
        pen.moveTo(0, foot)
        pen.quadraticCurveTo(side * half * 0.5, foot - length * 0.06, side * half * 1.3, foot - length * 0.17)
      }
    pen.stroke()
  })
}

/** Leaves in a tuft. */
export function tuft(pen: Pen, at: Point, length: number, turns: readonly number[], colours: readonly string[]): void {
  turns.forEach((turn, i) => {
    // Lengths swing between 0.64 and 1 of the given one: the first leaf is full, the second about
    // 0.73. Colours repeat when there are more leaves than colours; with an empty list `leaf`
    // falls back to its own green.
    leaf(pen, at, length * (0.82 + 0.18 * Math.cos(i * 2.1)), turn, { colour: colours[i % colours.length]! })
  })
}

/** A palm: its foot, how high it is, and how far it leans. */
export function palm(
  pen: Pen,
  [x, y]: Point,
  height: number,
  lean: number,
  { trunk = '#5a2340', fronds = '#14694a', light = '#ffb84a', seed = 1 } = {},
): void {
  const random = chance(seed)
  const [topX, topY] = [x + lean, y - height]
  const wide = height * 0.045
  // The trunk is 3 * wide across at the foot and 1 * wide at the top; `lean` moves only the top
  // and pulls the bend a little after it.
  fill(pen, down(pen, topY, y, [mix(trunk, light, 0.35), trunk, mix(trunk, '#10041a', 0.5)]), () => {
    pen.moveTo(x - wide * 1.5, y)
    pen.quadraticCurveTo(x - wide * 0.4 + lean * 0.2, y - height * 0.55, topX - wide * 0.5, topY)
    pen.lineTo(topX + wide * 0.5, topY)
    pen.quadraticCurveTo(x + wide * 1.4 + lean * 0.2, y - height * 0.55, x + wide * 1.5, y)
  })
  const reach = height * 0.5
  // Eleven directions from just below the right horizon, over the top, to just below the left.
  // They lie about 0.35 apart and shift by at most 0.07, so neighbours cannot change places.
  const places = Array.from({ length: 11 }, (_, i) => -Math.PI * (-0.06 + (1.12 * i) / 10) + (random() - 0.5) * 0.14)
  // The upright ones stand behind the drooping ones.
  for (const turn of places.sort((a, b) => Math.sin(a) - Math.sin(b))) {
    const [across, up] = [Math.cos(turn), Math.sin(turn)]
    // Gives the point on a frond's middle line, from the crown at 0 to the tip at 1. The squared
    // part lets it droop, more the flatter it lies. With a reach of 200 a level frond ends 186 out
    // and 124 below the crown, an upright one about 67 above it.
    const spine = (at: number): Point => [
      topX + across * reach * at * (1.05 - 0.12 * at),
      topY + up * reach * at * (1 - 0.45 * at) + reach * 0.62 * at * at * (0.35 + 0.65 * Math.abs(across)),
    ]
    const teeth = 15
    pen.beginPath()
    // The first lineTo on an empty path only sets the starting point, so no moveTo is needed.
    for (let i = 0; i <= teeth; i++) pen.lineTo(...spine(i / teeth))
    // Back from tip to crown along the lower edge. Each step sets a long tooth and, half a step
    // on, a short notch, which makes the fringe.
    for (let i = teeth; i > 0; i--) {
      const at = i / teeth
      const [x1, y1] = spine(at)
      const [x2, y2] = spine(at - 0.5 / teeth)
      // Teeth are longest near the middle and short at the tip, and chance varies each by up to 15
      // percent.
      const deep = reach * 0.27 * Math.sin(Math.PI * (0.1 + 0.86 * at)) * (0.85 + 0.3 * random())
      pen.lineTo(x1 + across * deep * 0.28, y1 + deep)
      pen.lineTo(x2 + across * deep * 0.1, y2 + deep * 0.28)
    }
    pen.closePath()
    // `up` is negative for fronds that point to the sky, so only those catch extra light, up to
    // 0.4.
    const shine = Math.max(0, -up) * 0.4
    pen.fillStyle = down(pen, topY - reach * 0.6, topY + reach * 0.6, [
      mix(fronds, light, 0.25 + shine),
      fronds,
      mix(fronds, '#10041a', 0.45),
    ])
    pen.fill()
    pen.strokeStyle = mix(fronds, light, 0.5)
    pen.lineWidth = Math.max(1, reach * 0.012)
    pen.beginPath()
    for (let i = 0; i <= teeth; i++) pen.lineTo(...spine(i / teeth))
    pen.stroke()
  }
  // Offsets are shares of the height, so the cluster stays under the crown at any size. It comes
  // last and covers the roots of the fronds.
  for (const [dx, dy] of [
    [-0.035, 0.03],
    [0.035, 0.035],
    [0, 0.055],
  ] as const)
    oval(pen, '#4a1f22', [topX + dx * height, topY + dy * height], height * 0.026)
}

/** A string of paper flags and lamps between two points. */
export function garland(
  pen: Pen,
  from: Point,
  to: Point,
  sag: number,
  colours: readonly string[],
  { lit = false, size = 26 } = {},
): void {
  // Straight from end to end, plus a curve that is 0 at both ends and exactly `sag` in the middle:
  // 4 * 0.5 * 0.5 = 1.
  const place = (at: number): Point => [
    from[0] + (to[0] - from[0]) * at,
    from[1] + (to[1] - from[1]) * at + sag * 4 * at * (1 - at),
  ]
  apart(pen, { strokeStyle: '#2c0a24', lineWidth: 2.5 }, () => {
    pen.beginPath()
    // Adding 0.05 twenty times may land a hair above 1; the margin keeps the last piece of the
    // string.
    for (let at = 0; at <= 1.001; at += 0.05) pen.lineTo(...place(at))
    pen.stroke()
  })
  // Counts along the straight distance, not the hanging string: 500 apart at size 26 gives 500 /
  // 32.5, rounded to 15. Ends very close together give 0 and a bare string.
  const count = Math.round(Math.hypot(to[0] - from[0], to[1] - from[1]) / (size * 1.25))
  for (let i = 0; i < count; i++) {
    // The half step keeps the first and last piece away from the ends.
    const [x, y] = place((i + 0.5) / count)
    const colour = colours[i % colours.length]!
    // Every third piece is a lamp. It uses up its turn in the colours as well, so the flag after
    // it takes the colour after next.
    if (i % 3 === 2) {
      glow(pen, [x, y + size * 0.4], size * (lit ? 2.2 : 1.4), '#ffd98a', lit ? 0.9 : 0.55)
      oval(pen, '#fffbe2', [x, y + size * 0.36], size * 0.24)
      continue
    }
    apart(pen, { shadowColor: 'rgba(10,0,20,.5)', shadowBlur: 4, shadowOffsetY: 3 }, () =>
      fill(pen, down(pen, y, y + size, [mix(colour, '#ffffff', 0.25), mix(colour, '#200420', 0.18)]), () => {
        pen.moveTo(x - size * 0.46, y)
        pen.lineTo(x + size * 0.46, y)
        pen.lineTo(x, y + size)
      }),
    )
  }
}
