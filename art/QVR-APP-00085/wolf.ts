import { apart, chance, down, fade, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { halo, relief } from '../recipes/light'

/**
 * A wolf that lifts its head and howls: nose, mouth, throat and chest, then up its back to the ears and the forehead.
 * Two points are a line, four a bow with its bend first.
 */
const OUTLINE: readonly (readonly number[])[] = [
  [338, 58],
  [350, 42, 364, 58],
  [358, 76, 354, 90],
  [346, 118, 328, 142],
  [344, 132, 362, 108],
  [376, 96, 382, 114],
  [386, 172, 360, 230],
  [354, 290, 382, 332],
  [370, 340],
  [394, 376, 400, 412],
  [384, 418],
  [412, 458, 416, 502],
  [400, 508],
  [430, 556, 438, 620],
  [36, 620],
  [50, 540, 94, 486],
  [72, 490],
  [98, 430, 136, 396],
  [110, 402],
  [138, 340, 170, 312],
  [146, 316],
  [170, 262, 198, 236],
  [166, 218, 134, 178],
  [176, 172, 208, 186],
  [192, 152, 192, 116],
  [224, 130, 244, 160],
  [262, 150, 274, 130],
  [298, 92, 338, 58],
]

function trace(pen: Pen): void {
  pen.beginPath()
  for (const [x, y, toX, toY] of OUTLINE)
    if (toX === undefined) pen.lineTo(x!, y!)
    else pen.quadraticCurveTo(x!, y!, toX, toY!)
  pen.closePath()
}

/** Its figure against the light of the sky, 480 x 620. */
export function howling(colour: string, light: string): Picture {
  const flat = paint(480, 620, (pen) => {
    trace(pen)
    pen.fillStyle = down(pen, 0, 620, [colour, colour, '#041524'])
    pen.fill()
    pen.lineWidth = 5
    pen.strokeStyle = colour
    pen.stroke()
    fur(pen, light, 0.35)
    apart(pen, { strokeStyle: light, lineWidth: 5 }, () => {
      pen.beginPath()
      pen.moveTo(262, 172)
      pen.quadraticCurveTo(282, 172, 290, 154)
      pen.stroke()
    })
  })
  return relief(flat, { depth: 9, light, dark: '#020a14', strength: 0.9 })
}

/** Strokes of fur down neck and chest. */
function fur(pen: Pen, colour: string, strength: number): void {
  const random = chance(12)
  pen.save()
  trace(pen)
  pen.clip()
  for (let i = 0; i < 120; i++) {
    const y = 220 + random() * 390
    const x = 60 + random() * 370
    apart(pen, { strokeStyle: colour, lineWidth: 2 + random() * 2.5, globalAlpha: strength * random() }, () => {
      pen.beginPath()
      pen.moveTo(x, y)
      pen.quadraticCurveTo(x - 4, y + 22, x - 18 + random() * 10, y + 34 + random() * 18)
      pen.stroke()
    })
  }
  pen.restore()
}

/** The wolf's spirit, made of the light itself. */
export function spirit(): Picture {
  const shape = paint(560, 700, (pen) => {
    pen.translate(40, 50)
    trace(pen)
    pen.fillStyle = down(pen, 0, 620, [
      fade('#d8fff4', 0.95),
      [0.3, fade('#4dffc8', 0.8)],
      [0.65, fade('#38b8ff', 0.6)],
      fade('#6a4dff', 0),
    ])
    pen.fill()
    fur(pen, '#ffffff', 0.9)
    const random = chance(3)
    for (let i = 0; i < 26; i++)
      sparkle(pen, [80 + random() * 330, 150 + random() * 380], 5 + random() * 12, '#e8fffa', random())
    glow(pen, [276, 164], 26, '#ffffff', 1)
  })
  return halo(shape, 16, '#3dffc4', 0.8)
}
