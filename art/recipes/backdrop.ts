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
  type Point,
  type Stops,
  sparkle,
} from './canvas'

/**
 * Painted scenery, from the back to the front. All take a seed, so that a picture stays the same. Their colours run over
 * the frame; sky, stars and ground go on to the edges of a picture that is higher.
 */

export function sky(pen: Pen, width: number, height: number, stops: Stops): void {
  pen.fillStyle = down(pen, 0, height, stops)
  const more = beyond(pen)
  pen.fillRect(0, -more, width, height + 2 * more)
}

/** Clouds of light: many soft spots along a line. */
export function nebula(pen: Pen, from: Point, to: Point, spread: number, colours: readonly string[], seed = 1): void {
  const random = chance(seed)
  for (let i = 0; i < 70; i++) {
    const at = random()
    const off = (random() + random() - 1) * spread
    const radius = spread * (0.25 + random() * 0.75)
    const x = from[0] + (to[0] - from[0]) * at + off * 0.4
    const y = from[1] + (to[1] - from[1]) * at + off
    glow(pen, [x, y], radius, colours[Math.floor(random() * colours.length)]!, 0.05 + random() * 0.09)
  }
}

export function stars(pen: Pen, width: number, height: number, count: number, seed = 2): void {
  const random = chance(seed)
  const above = beyond(pen)
  const more = Math.round((1.5 * count * above) / height)
  for (let i = 0; i < count + more; i++) {
    const [x, y] = [random() * width, i < count ? random() ** 1.4 * height : -random() * above]
    const size = random() ** 6
    if (size > 0.55) sparkle(pen, [x, y], 4 + size * 8, '#bcd4ff', random())
    else
      apart(pen, { globalAlpha: 0.35 + random() * 0.65 }, () =>
        oval(pen, random() > 0.7 ? '#ffe9c4' : '#dfe9ff', [x, y], 0.5 + size * 2 + random() * 0.7),
      )
  }
}

/** A line of hills; answers its height at a place, for what stands on it. */
export function ridge(base: number, rise: number, seed: number): (x: number) => number {
  const random = chance(seed)
  const waves = [1, 2.3, 4.1, 9].map((pace) => [pace, random() * 7, rise / pace ** 0.9] as const)
  return (x) => waves.reduce((y, [pace, shift, high]) => y - Math.sin((x / 420) * pace + shift) * high * 0.5, base)
}

/** Fills the ground below a line, lit along its edge. */
export function ground(
  pen: Pen,
  width: number,
  height: number,
  line: (x: number) => number,
  stops: Stops,
  rim?: string,
): void {
  const trace = () => {
    pen.beginPath()
    for (let x = -8; x <= width + 8; x += 4) pen.lineTo(x, line(x))
  }
  trace()
  const foot = height + beyond(pen)
  pen.lineTo(width + 8, foot)
  pen.lineTo(-8, foot)
  let top = height
  for (let x = 0; x <= width; x += 20) top = Math.min(top, line(x))
  pen.fillStyle = down(pen, top, height, stops)
  pen.fill()
  if (!rim) return
  apart(pen, { strokeStyle: rim, lineWidth: 2.5, globalAlpha: 0.5 }, () => {
    trace()
    pen.stroke()
  })
}

/** Firs on a line. */
export function firs(
  pen: Pen,
  width: number,
  line: (x: number) => number,
  { count, size, colour, light, seed }: { count: number; size: number; colour: string; light: string; seed: number },
): void {
  const random = chance(seed)
  for (let i = 0; i < count; i++) {
    const x = (i + random()) * (width / count)
    const high = size * (0.6 + random() * 0.7)
    const foot = line(x) + 6
    const wide = high * 0.36
    for (let tier = 0; tier < 5; tier++) {
      const top = foot - high + tier * high * 0.17
      const half = wide * (0.28 + tier * 0.18)
      const bottom = top + high * 0.3
      fill(pen, down(pen, top, bottom, [mix(colour, light, 0.42), colour]), () => {
        pen.moveTo(x, top)
        pen.quadraticCurveTo(x + half * 0.35, bottom - high * 0.08, x + half, bottom)
        pen.quadraticCurveTo(x, bottom - high * 0.05, x - half, bottom)
        pen.quadraticCurveTo(x - half * 0.35, bottom - high * 0.08, x, top)
      })
    }
  }
}

/** A bank of mist across the picture. */
export function mist(pen: Pen, width: number, y: number, height: number, colour: string, strength = 0.4): void {
  apart(pen, { globalAlpha: strength }, () => {
    pen.fillStyle = down(pen, y - height / 2, y + height / 2, [fade(colour, 0), colour, fade(colour, 0)])
    pen.fillRect(0, y - height / 2, width, height)
  })
}

/** Rays from a point. */
export function rays(
  pen: Pen,
  at: Point,
  reach: number,
  colour: string,
  { count = 20, strength = 0.14, turn = 0 } = {},
): void {
  apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: strength }, () => {
    pen.translate(at[0], at[1])
    pen.rotate(turn)
    pen.fillStyle = around(pen, [0, 0], reach, [colour, fade(colour, 0)])
    for (let i = 0; i < count; i++) {
      pen.rotate((2 * Math.PI) / count)
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(reach, -reach * (1.4 / count))
      pen.lineTo(reach, reach * (1.4 / count))
      pen.fill()
    }
  })
}

/** Small warm lights in the air. */
export function fireflies(
  pen: Pen,
  [x, y]: Point,
  width: number,
  height: number,
  count: number,
  colour = '#ffd86b',
  seed = 3,
): void {
  const random = chance(seed)
  for (let i = 0; i < count; i++) {
    const at: Point = [x + random() * width, y + random() * height]
    const size = 1 + random() * 2.2
    glow(pen, at, size * 6, colour, 0.8)
    oval(pen, '#fffbe0', at, size * 0.7)
  }
}

/** Darkens the edges, so that the eye stays in the middle. */
export function vignette(pen: Pen, width: number, height: number, colour = '#05020f', strength = 0.7): void {
  pen.save()
  pen.translate(width / 2, height / 2)
  pen.scale(1, height / width)
  pen.fillStyle = around(pen, [0, 0], width * 0.68, [fade(colour, 0), [0.6, fade(colour, 0)], fade(colour, strength)])
  pen.fillRect(-width, -width, 2 * width, 2 * width)
  pen.restore()
}
