import { apart, fade, glow, type Picture, paint } from '../recipes/canvas'
import type { SkeletonDrawing } from '../recipes/skeleton'

/** Seconds after which everything is where it was. */
const LENGTH = 6
/** What shines brighter and weaker, from the middle of the screen: both lamps, the moon, and some windows. */
const LIGHTS = [
  [-281, 310, 2.6],
  [281, 310, 2.6],
  [370, 266, 1.9],
  [-544, 136, 0.9],
  [-544, 20, 0.9],
  [540, 18, 0.9],
  [540, 136, 0.9],
  [350, 55, 0.7],
] as const

/** One of those who can't leave a lamp alone. */
const moth = (): Picture =>
  paint(26, 20, (pen) => {
    glow(pen, [13, 10], 12, '#ffe9b0', 0.5)
    for (const side of [-1, 1])
      apart(pen, { fillStyle: '#fff3d0', strokeStyle: fade('#6a3a10', 0.6) }, () => {
        pen.translate(13, 10)
        pen.scale(side, 1)
        pen.beginPath()
        pen.ellipse(4.6, -2, 5, 3.2, -0.6, 0, 7)
        pen.ellipse(3.4, 3, 3, 2.1, 0.7, 0, 7)
        pen.fill()
        pen.stroke()
      })
    pen.fillStyle = '#5a3410'
    pen.fillRect(12, 5, 2, 10)
  })

/** What moves in the street by night: lights breathe, and moths circle the lamps. */
export function nightLights(): SkeletonDrawing {
  const light = paint(128, 128, (pen) => glow(pen, [64, 64], 64, '#ffb45a', 0.9))
  const moths = [0, 1, 2, 3].map((i) => ({ name: `moth${i}`, lamp: LIGHTS[i % 2]![0], far: 36 + i * 9 }))
  return {
    frames: { light, moth: moth() },
    quality: 80,
    bones: [
      { name: 'root' },
      ...LIGHTS.map(([x, y, size], i) => ({ name: `light${i}`, parent: 'root', x, y, scaleX: size, scaleY: size })),
      // Circles seen from the side
      ...moths.flatMap(({ name, lamp, far }) => [
        { name: `path ${name}`, parent: 'root', x: lamp, y: 306, scaleY: 0.45 },
        { name: `round ${name}`, parent: `path ${name}` },
        { name, parent: `round ${name}`, x: far },
      ]),
    ],
    slots: [
      ...LIGHTS.map((_, i) => ({ name: `light${i}`, bone: `light${i}`, picture: 'light', glow: true })),
      ...moths.map(({ name }) => ({ name, bone: name, picture: 'moth' })),
    ],
    pictures: { light: { frame: 'light' }, moth: { frame: 'moth' } },
    animations: {
      loop: {
        length: LENGTH,
        bones: Object.fromEntries(
          moths.map(({ name }, i) => {
            const turns = 360 * (i % 2 ? -2 : 3)
            return [`round ${name}`, { turn: [[0, i * 70] as [number, number], [LENGTH, i * 70 + turns]] }]
          }),
        ),
        slots: Object.fromEntries(
          LIGHTS.map((_, i) => {
            const breath = (beat: number): [number, number, 'inOut'] => [beat, (beat + i) % 2 ? 0.55 : 0.1, 'inOut']
            return [`light${i}`, { alpha: [0, 1, 2, 3, 4, 5, LENGTH].map(breath) }]
          }),
        ),
      },
    },
  }
}
