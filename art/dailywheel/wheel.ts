import { GILT } from '../panel/surface'
import { apart, around, chance, down, fade, mix, oval, type Pen, type Picture, sparkle } from '../recipes/canvas'
import { fine } from '../recipes/fine'

/** Where the wheel ends and its frame begins, and where that ends: design pixels from the hub. */
export const INNER = 254
const OUTER = 306
const SECTORS = 12
const WIDTH = (2 * Math.PI) / SECTORS

const ring = (pen: Pen, radius: number, width: number, colour: Pen['strokeStyle']) =>
  apart(pen, { lineWidth: width, strokeStyle: colour }, () => {
    pen.beginPath()
    pen.arc(0, 0, radius, 0, 7)
    pen.stroke()
  })

/** A sector's colours from the hub to the rim. */
export type Satin = readonly [deep: string, main: string, bright: string]

/** Twelve sectors of satin between golden spokes. `start` is where the first one begins, in radians. */
export function wheelBody(colours: readonly Satin[], start: number, dust = 0): Picture {
  const size = 2 * INNER + 8
  return fine(size, size, (pen) => {
    pen.translate(size / 2, size / 2)
    for (let i = 0; i < SECTORS; i++) {
      const [deep, main, bright] = colours[i % colours.length]!
      pen.save()
      pen.rotate(start + i * WIDTH)
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.arc(0, 0, INNER + 3, -0.005, WIDTH + 0.005)
      pen.closePath()
      pen.clip()
      oval(pen, around(pen, [0, 0], INNER, [[0.34, deep], [0.66, main], [0.93, bright], main]), [0, 0], INNER + 4)
      // Each sector is a pillow: lit on one side, in the shade on the other.
      pen.rotate(WIDTH / 2)
      const bow = INNER * Math.tan(WIDTH / 2)
      const side = pen.createLinearGradient(0, -bow, 0, bow)
      for (const [at, shade] of [
        [0, fade('#ffffff', 0.2)],
        [0.4, fade('#ffffff', 0)],
        [0.6, fade('#0a0020', 0)],
        [1, fade('#0a0020', 0.42)],
      ] as const)
        side.addColorStop(at, shade)
      oval(pen, side, [0, 0], INNER + 4)
      pen.restore()
    }
    const random = chance(4)
    for (let i = 0; i < dust; i++) {
      const [turn, reach] = [random() * 7, INNER * (0.45 + random() * 0.5)]
      sparkle(pen, [Math.cos(turn) * reach, Math.sin(turn) * reach], 2 + random() * 7, '#ffe9a8')
    }
    for (let i = 0; i < SECTORS; i++)
      apart(pen, {}, () => {
        pen.rotate(start + i * WIDTH)
        for (const [colour, thick] of [
          ['#4a1800', 7],
          ['#f5b431', 4.6],
          ['#fff6c8', 1.5],
        ] as const)
          apart(pen, { strokeStyle: colour, lineWidth: thick }, () => {
            pen.beginPath()
            pen.moveTo(60, 0)
            pen.lineTo(INNER, 0)
            pen.stroke()
          })
      })
    // The frame throws its shadow on the wheel.
    oval(pen, around(pen, [0, 0], INNER + 4, [[0.9, fade('#0a0018', 0)], fade('#0a0018', 0.72)]), [0, 0], INNER + 4)
    for (let i = 0; i < SECTORS; i++)
      apart(pen, {}, () => {
        pen.rotate(start + i * WIDTH)
        pen.translate(INNER - 13, 0)
        oval(pen, '#4a1800', [0, 0], 8.5)
        oval(pen, around(pen, [-2, -2], 9, ['#ffffff', [0.35, '#ffdf70'], '#a9650c']), [0, 0], 7)
      })
    for (const [radius, colour] of [
      [104, '#3a1400'],
      [101, around(pen, [0, 0], 101, [[0.86, '#a9650c'], [0.93, '#fff3bd'], '#d8921d'])],
    ] as const)
      oval(pen, colour, [0, 0], radius)
  })
}

/** A golden sector for the highest prize, and one of light for the one that is won. Its tip is the hub, at the right. */
export function wedge(kind: 'gold' | 'light'): Picture {
  const reach = INNER - 3
  const high = 2 * reach * Math.sin(WIDTH / 2)
  return fine(reach, high, (pen) => {
    pen.translate(reach, high / 2)
    const gap = kind === 'gold' ? 0.012 : 0
    pen.beginPath()
    pen.moveTo(-6, 0)
    pen.arc(0, 0, reach, Math.PI - WIDTH / 2 + gap, Math.PI + WIDTH / 2 - gap)
    pen.closePath()
    pen.clip()
    if (kind === 'light') {
      oval(pen, around(pen, [0, 0], reach, [[0.35, fade('#fff3b0', 0.1)], fade('#fff0a0', 0.75)]), [0, 0], reach)
      return
    }
    oval(
      pen,
      around(pen, [0, 0], reach, [[0.3, '#a04a00'], [0.6, '#ffab1a'], [0.86, '#fff0a0'], '#f0a020']),
      [0, 0],
      reach,
    )
    oval(
      pen,
      down(pen, -high / 2, high / 2, [fade('#ffffff', 0.45), [0.45, fade('#fff', 0)], fade('#7a2a00', 0.4)]),
      [0, 0],
      reach,
    )
    oval(pen, around(pen, [0, 0], reach, [[0.9, fade('#3a0d00', 0)], fade('#3a0d00', 0.6)]), [0, 0], reach)
  })
}

/** The frame: polished gold with a band of velvet, on which the lamps sit. */
export function wheelFrame([light, main, deep]: readonly [string, string, string], lamps: number): Picture {
  const size = 2 * OUTER + 6
  return fine(size, size, (pen) => {
    pen.translate(size / 2, size / 2)
    const gold = down(pen, -OUTER, OUTER, GILT)
    const band = (from: number, to: number, fill: Pen['strokeStyle']) => ring(pen, (from + to) / 2, to - from, fill)
    band(INNER - 2, OUTER + 1, '#3a1200')
    band(INNER, OUTER - 1, gold)
    ring(pen, OUTER - 3, 1.6, 'rgba(255,255,240,.9)')
    ring(pen, OUTER - 8.5, 1.6, 'rgba(110,50,0,.6)')
    ring(pen, INNER + 2.4, 1.4, 'rgba(255,255,235,.85)')
    ring(pen, INNER + 8, 1.4, 'rgba(110,50,0,.55)')
    band(INNER + 11, OUTER - 12, '#2c0414')
    band(INNER + 12.5, OUTER - 13.5, down(pen, -OUTER, OUTER, [light, [0.35, main], [0.75, deep], main]))
    ring(pen, OUTER - 15, 2.5, fade('#0a0010', 0.5))
    for (let i = 0; i < lamps; i++) {
      const turn = (i / lamps) * 2 * Math.PI
      apart(pen, {}, () => {
        pen.translate(Math.cos(turn) * LAMPS, Math.sin(turn) * LAMPS)
        oval(pen, '#3a1200', [0, 0], 9)
        // Not lit: the lights that run around it are the page's.
        oval(
          pen,
          around(pen, [-1.5, -2.5], 10, ['#fff0cc', [0.3, '#f0a840'], [0.7, '#b0600e'], '#6a2e00']),
          [0, 0],
          7.6,
        )
      })
    }
    // Jewels at the quarters hold it together.
    for (let i = 0; i < 4; i++)
      apart(pen, {}, () => {
        pen.rotate((i * Math.PI) / 2 + Math.PI / 4)
        pen.translate((INNER + OUTER) / 2, 0)
        pen.scale(1, 1.25)
        oval(pen, '#3a1200', [0, 0], 21)
        oval(pen, around(pen, [-4, -6], 30, ['#fffbe0', [0.4, '#ffcf4a'], '#9a5206']), [0, 0], 19.5)
        oval(pen, '#3a0014', [0, 0], 14)
        oval(pen, around(pen, [-3, -4], 18, [mix(light, '#ffffff', 0.7), [0.3, light], [0.75, main], deep]), [0, 0], 13)
        oval(pen, fade('#ffffff', 0.75), [-3, -5.5], 6, 3, -0.5)
      })
  })
}

/** How far from the hub the lamps are. */
export const LAMPS = (INNER + OUTER) / 2 - 0.5
