import { apart, chance, down, mix, type Pen, type Picture, type Point, paint } from '../recipes/canvas'

/** The colours of the carnival. */
export const PLUMES = ['#ff2f8e', '#ff9a1f', '#19c7c0', '#ffd23a', '#a23bff'] as const

/** An ostrich feather that stands on its quill, soft and a little bent. */
export function plume(length: number, colour: string, { width = length * 0.42, bend = 0.1, seed = 1 } = {}): Picture {
  const random = chance(seed)
  const [light, dark] = [mix(colour, '#fff3c4', 0.5), mix(colour, '#2a0636', 0.4)]
  const middle = width * 0.75
  const quill = (at: number): Point => [middle + Math.sin(at * 1.7) * bend * length, length * (1 - at * 0.86)]
  return paint(width * 1.5, length, (pen) => {
    const barbs = Math.round(length * 0.9)
    for (let layer = 0; layer < 3; layer++)
      for (let i = 0; i < barbs; i++) {
        const at = 0.16 + (0.84 * i) / barbs
        const [x, y] = quill(at)
        const reach = width * 0.5 * Math.sin(Math.PI * Math.min(1, at * 0.72 + 0.2)) ** 0.7 * (0.72 + random() * 0.3)
        for (const side of [-1, 1]) {
          const lift = length * (0.1 + 0.05 * random())
          pen.strokeStyle = mix(layer === 0 ? dark : colour, light, layer * 0.16 + random() * 0.24)
          pen.lineWidth = Math.max(0.8, length * (0.014 - layer * 0.003))
          pen.beginPath()
          pen.moveTo(x, y)
          pen.quadraticCurveTo(
            x + side * reach * 0.62,
            y - lift,
            x + side * reach * (1 - layer * 0.1),
            y - lift * 0.25 + random() * length * 0.03,
          )
          pen.stroke()
        }
      }
    pen.strokeStyle = down(pen, 0, length, [light, '#fff6d8', mix(colour, '#fff6d8', 0.5)])
    pen.lineWidth = Math.max(1, length * 0.016)
    pen.beginPath()
    for (let at = 0; at <= 0.95; at += 0.05) pen.lineTo(...quill(at))
    pen.stroke()
  })
}

/** A fan of plumes around the point on which they stand; `spread` is its angle in degrees. */
export function fan(
  pen: Pen,
  [x, y]: Point,
  length: number,
  { count = 7, spread = 120, colours = PLUMES as readonly string[], turn = 0, seed = 1 } = {},
): void {
  const drawn = colours.map((colour, i) => plume(length, colour, { bend: 0, seed: seed + i }))
  // The outer ones first, so that the middle lies in front
  const order = Array.from({ length: count }, (_, i) => i).sort(
    (a, b) => Math.abs(b - (count - 1) / 2) - Math.abs(a - (count - 1) / 2),
  )
  for (const i of order) {
    const one = drawn[Math.round(Math.abs(i - (count - 1) / 2)) % drawn.length]!
    const far = count > 1 ? (2 * i) / (count - 1) - 1 : 0
    apart(pen, { shadowColor: 'rgba(20,0,30,.55)', shadowBlur: length * 0.05 }, () => {
      pen.translate(x, y)
      pen.rotate(((turn + (far * spread) / 2) * Math.PI) / 180)
      const size = 1 - 0.14 * far * far
      pen.drawImage(one, (-one.width * size) / 2, -one.height * size, one.width * size, one.height * size)
    })
  }
}
