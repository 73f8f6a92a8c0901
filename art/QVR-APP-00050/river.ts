/*
 * Holds the parts of the river scenes: hills, water, lotus leaves, lanterns, candles, bamboo and a
 * boat. They paint straight onto the pen they are given, so the caller's order decides what covers
 * what. What looks random comes from seeds, fixed here or passed in, which keeps a scene the same
 * when it is drawn again. The lantern differs from the rest: it must first be awaited, and then
 * gives a function that can hang many lanterns from one loaded figure.
 */
import { ground, mist } from '../recipes/backdrop'
import {
  apart,
  around,
  beyond,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  type Stops,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'

/** A row of steep hills with round tops; answers their height at a place. */
function towers(base: number, width: number, count: number, high: number, seed: number): (x: number) => number {
  const random = chance(seed)
  // The width is divided into strips with one hill in each, set between a fifth and four fifths of
  // its strip. A hill reaches 0.34 to 0.68 of a strip to either side, so neighbours can run into
  // each other.
  const hills = Array.from({ length: count }, (_, i) => ({
    at: ((i + 0.2 + random() * 0.6) * width) / count,
    half: (width / count) * (0.34 + random() * 0.34),
    high: high * (0.45 + random() * 0.55),
    lean: (random() - 0.5) * 0.5,
  }))
  return (x) => {
    let top = 0
    for (const { at, half, high, lean } of hills) {
      const off = (x - at) / half
      // The highest hill at a place wins. The check on off also keeps the fractional power from a
      // negative number, which would give NaN.
      if (Math.abs(off) < 1) top = Math.max(top, high * (1 - Math.abs(off) ** 3.2) ** 0.7 * (1 + lean * off * 0.3))
    }
    // y grows downwards, so height is taken off the base. The two sines shift the line by up to
    // 7.5, so that ground between hills is not flat.
    return base - top - 5 * Math.sin(x * 0.05 + seed) - 2.5 * Math.sin(x * 0.17 + seed * 2)
  }
}

/** Hills behind hills, each nearer and darker, with mist between them. */
export function hills(
  pen: Pen,
  {
    width,
    foot,
    rise,
    far,
    near,
    haze,
    light,
  }: { width: number; foot: number; rise: number; far: string; near: string; haze: string; light: string },
): void {
  const rows = 4
  // From the farthest row to the nearest, since each paints over the one before. The base sinks by
  // 34 on the way, the hills drop from 11 to 8 in number and to half their rise, and the colour
  // goes from far to near.
  for (let row = 0; row < rows; row++) {
    const part = row / (rows - 1)
    const base = foot - (1 - part) * 34
    const colour = mix(far, near, part)
    const line = towers(base, width, 11 - row, rise * (1 - part * 0.5), 11 + row * 7)
    ground(
      pen,
      width,
      foot,
      line,
      [mix(colour, light, 0.3), [0.35, colour], [0.85, mix(colour, haze, 0.6)], haze],
      light,
    )
    // Bushes on the ridges
    const random = chance(row + 40)
    for (let i = 0; i < 700; i++) {
      const x = random() * width
      // Squaring the random number keeps most bushes close to the ridge; the lowest sit 26 under
      // it.
      const y = line(x) + random() ** 2 * 26
      // No bushes in the low ground near the base, where the mist will lie.
      if (y > base - 24) continue
      const size = 1 + (1 + part) * 1.7 * random()
      oval(pen, mix(colour, random() > 0.5 ? light : near, 0.25), [x, y + size * 0.3], size)
    }
    // Laid before the next row is drawn, so the mist stays behind the nearer hills.
    mist(pen, width, base - 6, rise * 0.34, haze, 0.6)
  }
}

/** A river that lies still, with light on it. */
export function water(
  pen: Pen,
  width: number,
  top: number,
  height: number,
  stops: Stops,
  light: string,
  lightAt = width / 2,
): void {
  pen.fillStyle = down(pen, top, top + height, stops)
  // Extra depth below the given height. The gradient has ended by then, so this strip takes its
  // last colour.
  const more = beyond(pen)
  pen.fillRect(0, top, width, height + more)
  const random = chance(31)
  for (let i = 0; i < 520; i++) {
    // Leans towards 0, so more streaks lie far off. Near ones may be longer: up to 14 at the top
    // edge, up to 134 at full depth.
    const depth = random() ** 1.3
    const y = top + depth * (height + more / 2)
    const long = 14 + depth * 120 * random()
    const x = random() * width
    // A bell curve around the light: 1 right under it, about 0.37 at 0.16 of the width away. It
    // turns scattered streaks into a path of light.
    const near = Math.exp(-(((x - lightAt) / (width * 0.16)) ** 2))
    apart(pen, { globalAlpha: 0.1 + 0.55 * near * random() + 0.12 * random() }, () =>
      oval(pen, random() > 0.3 ? light : '#001a1c', [x, y], long / 2, 0.7 + depth * 2),
    )
  }
}

/** A leaf of the lotus, flat on the water. */
export function pad(pen: Pen, [x, y]: Point, size: number): void {
  apart(pen, { shadowColor: 'rgba(0,20,20,.6)', shadowBlur: size * 0.2, shadowOffsetY: size * 0.1 }, () =>
    fill(pen, around(pen, [x, y - size * 0.1], size, ['#b9ee6e', [0.5, '#3fae55'], '#0c5a3c']), () => {
      pen.moveTo(x, y)
      // The sweep from 0.5 to 6.4 is 5.9, less than a full turn of 6.28. Closed through the
      // middle, it leaves the notch of a lotus leaf.
      pen.ellipse(x, y, size, size * 0.42, 0, 0.5, 6.4)
      pen.closePath()
    }),
  )
  apart(pen, { strokeStyle: '#d7ff9a', lineWidth: size * 0.02, globalAlpha: 0.5 }, () => {
    for (let i = 0; i < 9; i++) {
      // The veins run from 0.7 to 0.7 + 8 * 0.62 = 5.66, inside the sweep, so none crosses the
      // notch.
      const turn = 0.7 + i * 0.62
      pen.beginPath()
      pen.moveTo(x, y)
      pen.lineTo(x + Math.cos(turn) * size * 0.86, y + Math.sin(turn) * size * 0.36)
      pen.stroke()
    }
  })
}

/** A lantern with its light around it, hanging from a cord. */
export async function lantern(): Promise<(pen: Pen, at: Point, size: number, cord?: number) => void> {
  const one = await figure('🏮', 200)
  return (pen, [x, y], size, cord = 0) => {
    if (cord)
      apart(pen, { strokeStyle: '#2a0c04', lineWidth: 3 }, () => {
        pen.beginPath()
        // The cord begins cord above the lantern's upper edge and ends a little inside it, where
        // the figure drawn next hides the end.
        pen.moveTo(x, y - size / 2 - cord)
        pen.lineTo(x, y - size * 0.4)
        pen.stroke()
      })
    glow(pen, [x, y], size * 1.15, '#ff9a3c', 0.75)
    pen.drawImage(one, x - size / 2, y - size / 2, size, size)
    // A second, smaller glow over the figure makes it seem lit from within.
    glow(pen, [x, y], size * 0.55, '#ffd27a', 0.55)
  }
}

/** A candle in paper that drifts on the water. */
export function float(pen: Pen, [x, y]: Point, size: number): void {
  glow(pen, [x, y + size * 0.2], size * 2.1, '#ff9a3c', 0.5)
  // The reflection comes before the paper, which covers its upper part.
  apart(pen, { globalAlpha: 0.5 }, () => oval(pen, '#ffb45a', [x, y + size * 0.95], size * 0.34, size * 0.42))
  fill(pen, down(pen, y - size * 0.5, y + size * 0.4, ['#ff8a3a', [0.5, '#ffd98a'], '#ff7a26']), () => {
    pen.moveTo(x - size * 0.34, y - size * 0.45)
    pen.lineTo(x + size * 0.34, y - size * 0.45)
    pen.lineTo(x + size * 0.42, y + size * 0.38)
    pen.lineTo(x - size * 0.42, y + size * 0.38)
  })
  pen.fillStyle = '#7a1d0a'
  pen.fillRect(x - size * 0.48, y + size * 0.34, size * 0.96, size * 0.12)
  glow(pen, [x, y], size * 0.6, '#fff0b0', 0.9)
}

/** Bamboo that leans into the picture from below. */
export function bamboo(
  pen: Pen,
  x: number,
  foot: number,
  high: number,
  lean: number,
  colour: string,
  seed: number,
): void {
  const random = chance(seed)
  const thick = high * 0.026
  // A point on the stem, 0 at the foot and 1 at the tip. The power keeps the lower part nearly
  // upright and bends the upper part more.
  const at = (part: number): Point => [x + lean * part ** 1.8, foot - high * part]
  const joints = 9
  for (let i = 0; i < joints; i++) {
    // A section stops at 0.97 of its length, and the gap that is left reads as a joint.
    const [from, to] = [at(i / joints), at((i + 0.97) / joints)]
    // Three strokes on top of each other, dark and wide to light and narrow, make the stem look
    // round.
    for (const [wide, tone] of [
      [1, mix(colour, '#00120e', 0.55)],
      [0.72, colour],
      [0.24, mix(colour, '#f4ffc0', 0.6)],
    ] as const)
      apart(pen, { strokeStyle: tone, lineWidth: thick * wide * (1 - i * 0.05), lineCap: 'butt' }, () => {
        pen.beginPath()
        pen.moveTo(...from)
        pen.lineTo(...to)
        pen.stroke()
      })
    // The lowest three sections stay bare; the six above get five leaves each.
    if (i < 3) continue
    for (let leaf = 0; leaf < 5; leaf++) {
      const side = random() > 0.5 ? 1 : -1
      // A quarter turn points straight down on a canvas, so leaves hang to the left or right of
      // that by 0.4 to 1.3.
      const turn = side * (0.4 + random() * 0.9) + Math.PI / 2
      const long = high * (0.07 + random() * 0.06)
      apart(pen, { fillStyle: mix(colour, random() > 0.5 ? '#eaff9a' : '#00352a', 0.35) }, () => {
        pen.translate(...to)
        pen.rotate(turn)
        pen.beginPath()
        pen.moveTo(0, 0)
        pen.quadraticCurveTo(long * 0.4, -long * 0.16, long, 0)
        pen.quadraticCurveTo(long * 0.4, long * 0.16, 0, 0)
        pen.fill()
      })
    }
  }
}

/** A flat boat with its ferryman. (0, 0) is where it touches the water, in the middle. */
export function boat(pen: Pen, ferryman: Picture, width: number): void {
  const w = width / 2
  // Drawn before the hull, which then hides the figure's lower part so that it sits in the boat.
  pen.drawImage(ferryman, -w * 0.66, -w * 1.3, w * 1.3, w * 1.3)
  apart(pen, { shadowColor: 'rgba(0,20,20,.7)', shadowBlur: 12, shadowOffsetY: 6 }, () =>
    fill(pen, down(pen, -w * 0.3, w * 0.16, ['#f2b064', [0.3, '#b5602a'], '#4a1d0a']), () => {
      pen.moveTo(-w * 1.04, -w * 0.4)
      pen.quadraticCurveTo(-w * 0.5, -w * 0.12, 0, -w * 0.12)
      pen.quadraticCurveTo(w * 0.5, -w * 0.12, w * 1.04, -w * 0.4)
      pen.quadraticCurveTo(w * 0.82, w * 0.16, w * 0.5, w * 0.17)
      pen.lineTo(-w * 0.5, w * 0.17)
      pen.quadraticCurveTo(-w * 0.82, w * 0.16, -w * 1.04, -w * 0.4)
    }),
  )
  apart(pen, { strokeStyle: '#ffdb9c', lineWidth: w * 0.03, globalAlpha: 0.8 }, () => {
    pen.beginPath()
    pen.moveTo(-w * 1.0, -w * 0.37)
    pen.quadraticCurveTo(-w * 0.5, -w * 0.09, 0, -w * 0.09)
    pen.quadraticCurveTo(w * 0.5, -w * 0.09, w * 1.0, -w * 0.37)
    pen.stroke()
  })
  oval(pen, fade('#c8fff0', 0.35), [0, w * 0.2], w * 0.9, w * 0.06)
}
