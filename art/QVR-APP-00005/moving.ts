import { apart, around, chance, fade, paint, sparkle } from '../recipes/canvas'
import { type Frames, held, sequence } from '../recipes/sheet'
import { fallingStar } from './scenery'

/** Glows and smoke have no edges, so half of their pixels do. */
const stored = 0.5

/** A star falls, flares up and is gone. */
export function meteor(prefix: string, frames: number): Frames {
  return sequence(prefix, frames, (at) => ({
    stored,
    picture: paint(420, 260, (pen) => {
      const [x, y] = [380 - at * 330, 20 + at * 200]
      apart(pen, { globalAlpha: Math.min(1, at * 8, (1 - at) * 3.5) }, () =>
        fallingStar(pen, [x, y], 60 + 190 * Math.sin(Math.PI * at), '#a9dcff', 2.6),
      )
    }),
  }))
}

/** Sparks that sink without end: the last frame goes over into the first. */
export function sparks(prefix: string, frames: number): Frames {
  const random = chance(11)
  const all = Array.from({ length: 26 }, () => ({
    x: 20 + random() * 360,
    from: random(),
    size: 5 + random() * 13,
    colour: random() > 0.5 ? '#ffd27a' : '#ff8fb0',
  }))
  return sequence(prefix, frames, (at) => ({
    stored,
    picture: paint(400, 330, (pen) => {
      for (const { x, from, size, colour } of all) {
        const way = (at + from) % 1
        sparkle(
          pen,
          [x + Math.sin(way * 6 + from * 9) * 12, 10 + way * 300],
          size * Math.sin(Math.PI * way),
          colour,
          way * 2,
        )
      }
    }),
  }))
}

/** A puff of smoke that swells, hides what is behind it, and thins out to nothing. */
export function smoke(prefix: string, frames: number): Frames {
  const random = chance(5)
  const balls = Array.from({ length: 15 }, () => ({
    x: random() - 0.5,
    y: random(),
    size: 0.5 + random() * 0.5,
    late: random() * 0.18,
  }))
  return held(prefix, frames, 2, 0.4, (at) =>
    paint(320, 320, (pen) => {
      const strength = Math.min(1, at * 7) * Math.min(1, Math.max(0, (0.96 - at) * 2.6))
      for (const { x, y, size, late } of balls) {
        const grown = Math.min(1, Math.max(0, (at - late) * 3.2))
        const radius = 86 * size * grown
        if (radius < 1) continue
        const place = [160 + x * 190 * grown, 300 - radius * 0.7 - y * 190 * grown] as const
        pen.fillStyle = around(pen, place, radius, [
          fade('#ffffff', 0.95 * strength),
          [0.55, fade('#e3dcf5', 0.75 * strength)],
          fade('#b8a8dc', 0),
        ])
        pen.fillRect(place[0] - radius, place[1] - radius, 2 * radius, 2 * radius)
      }
    }),
  )
}
