import { apart, chance, down, fade, fill, glow, mix, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'

/** A shard of ice with its foot in (0, 0), lit from the left. */
export function shard(pen: Pen, high: number, wide: number, colour: string): void {
  const side = (reach: number, light: string, dark: string) =>
    fill(pen, down(pen, -high, 0, [light, dark]), () => {
      pen.moveTo(0, 0)
      pen.lineTo(reach, -high * 0.12)
      pen.lineTo(reach * 0.9, -high * 0.72)
      pen.lineTo(0, -high)
    })
  side(-wide / 2, mix(colour, '#ffffff', 0.7), colour)
  side(wide / 2, mix(colour, '#ffffff', 0.2), mix(colour, '#02142a', 0.5))
  apart(pen, { strokeStyle: fade('#ffffff', 0.8), lineWidth: Math.max(0.8, wide * 0.04) }, () => {
    pen.beginPath()
    pen.moveTo(0, -high * 0.06)
    pen.lineTo(0, -high)
    pen.stroke()
  })
}

/** A fan of crystals that grows from the middle of the lower edge. */
export function crystals(width: number, height: number, colour: string, count = 7): Picture {
  return paint(width, height, (pen) => {
    const turns = Array.from({ length: count }, (_, i) => (i / (count - 1)) * 2 - 1)
    for (const turn of turns.sort((a, b) => Math.abs(b) - Math.abs(a)))
      apart(pen, {}, () => {
        pen.translate(width / 2 + turn * width * 0.16, height)
        pen.rotate(turn * 0.95)
        // None reaches over the edge.
        const side = Math.abs(turn)
        const room = (width * (0.42 - 0.16 * side)) / Math.max(0.01, Math.sin(side * 0.95))
        shard(pen, Math.min(height * (0.97 - 0.24 * side), room), width * 0.15, colour)
      })
  })
}

/** Snow that lies along an edge from (0, 0) to the right. */
export function snowCap(pen: Pen, width: number, seed: number, thick = 13): void {
  const random = chance(seed)
  pen.beginPath()
  pen.moveTo(-4, 6)
  for (let x = 0; x < width; ) {
    const step = 22 + random() * 34
    pen.quadraticCurveTo(x + step / 2, -thick * (0.8 + random()), Math.min(width, x + step), -thick * 0.35 * random())
    x += step
  }
  pen.lineTo(width + 4, 6)
  for (let x = width; x > 0; ) {
    const step = 14 + random() * 26
    pen.quadraticCurveTo(x - step / 2, 8 + random() * 15, Math.max(0, x - step), 5)
    x -= step
  }
  apart(pen, { shadowColor: 'rgba(0,20,50,.6)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
    pen.fillStyle = down(pen, -thick, 16, ['#ffffff', '#e2f8ff', '#8fc9e8'])
    pen.fill()
  })
}

/** A symbol freezes over and bursts; `at` runs from 0 to 1, and half-way nothing is left of it. */
export function burst(at: number): Picture {
  const random = chance(85)
  const [width, height] = [320, 290]
  return paint(width, height, (pen) => {
    pen.translate(width / 2, height / 2)
    if (at < 0.5) {
      const part = at / 0.5
      apart(pen, { globalAlpha: 0.92 * part ** 0.7 }, () =>
        fill(pen, down(pen, -76, 76, ['#ffffff', '#9fefff', '#4bb8e8']), () => pen.roundRect(-80, -70, 160, 140, 22)),
      )
      apart(pen, { strokeStyle: '#ffffff', lineWidth: 2.5, globalAlpha: part }, () => {
        for (let i = 0; i < 9; i++) {
          let [x, y] = [0, 0]
          const turn = (i / 9) * 6.28 + random()
          pen.beginPath()
          pen.moveTo(x, y)
          for (let leg = 0; leg < 3; leg++) {
            x += Math.cos(turn + random() - 0.5) * 27 * part
            y += Math.sin(turn + random() - 0.5) * 24 * part
            pen.lineTo(x, y)
          }
          pen.stroke()
        }
      })
      glow(pen, [0, 0], 130 * part, '#9ffff0', part * 0.8)
      return
    }
    const part = (at - 0.5) / 0.5
    const left = 1 - part
    glow(pen, [0, 0], 60 + 110 * part, '#8ffff0', left * 0.9)
    for (let i = 0; i < 18; i++) {
      const turn = random() * 6.28
      const reach = (26 + 120 * random()) * part ** 0.6
      const size = (16 + random() * 30) * (0.45 + 0.55 * left)
      apart(pen, { globalAlpha: Math.min(1, left * 2) }, () => {
        pen.translate(Math.cos(turn) * reach, Math.sin(turn) * reach * 0.85 + 46 * part ** 2)
        pen.rotate(turn + part * 4 * (random() - 0.5))
        shard(pen, size, size * 0.5, random() > 0.5 ? '#4fd8ff' : '#46f0bd')
      })
    }
    for (let i = 0; i < 12; i++) {
      const turn = random() * 6.28
      const reach = (40 + 100 * random()) * part ** 0.5
      sparkle(pen, [Math.cos(turn) * reach, Math.sin(turn) * reach * 0.9], (5 + 11 * random()) * left, '#dffffa', turn)
    }
  })
}
