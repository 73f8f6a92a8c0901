import { apart, around, down, fill, type Pen, type Picture, type Point, paint, starPath } from '../recipes/canvas'
import { relief } from '../recipes/light'

const NAVY = ['#3d5fb8', '#1d3478', '#0b1740'] as const
const FUR = ['#ffc47a', '#f0923a', '#b9571a'] as const
const GILT = ['#fff6c2', '#f0b43a', '#8a5208'] as const

/** What his face does. */
export interface Mood {
  /** The left eye is shut. */
  winks?: boolean
  /** How far his ears go up, in parts of a whole. */
  ears?: number
}

/** The conductor: a corgi in a peaked cap. */
export function corgi(size = 256, { winks = false, ears = 0 }: Mood = {}): Picture {
  const drawn = paint(256, 256, (pen) => {
    for (const side of [-1, 1] as const) ear(pen, side, ears)
    head(pen)
    eye(pen, 88, winks)
    eye(pen, 168, false)
    snout(pen)
    cap(pen)
  })
  return paint(size, size, (pen) => pen.drawImage(relief(drawn, { depth: 5, strength: 0.35 }), 0, 0, size, size))
}

const shape = (pen: Pen, colour: Pen['fillStyle'], draw: () => void, shadow = 0) =>
  apart(pen, { shadowColor: 'rgba(60,15,0,.5)', shadowBlur: shadow, shadowOffsetY: shadow / 2 }, () =>
    fill(pen, colour, draw),
  )

function ear(pen: Pen, side: 1 | -1, up: number): void {
  apart(pen, {}, () => {
    pen.translate(128 + side * 66, 104)
    pen.rotate(side * (0.42 - 0.14 * up))
    pen.scale(side, 1 + 0.06 * up)
    const leaf = (wide: number, high: number) => () => {
      pen.moveTo(-wide, 12)
      pen.bezierCurveTo(-wide, -high * 0.5, -wide * 0.3, -high, 4, -high)
      pen.bezierCurveTo(wide * 0.5, -high, wide, -high * 0.4, wide, 12)
    }
    shape(pen, down(pen, -92, 12, FUR), leaf(36, 92), 5)
    shape(pen, down(pen, -70, 12, ['#ffd9cc', '#f09a86', '#b85a48']), leaf(20, 68))
  })
}

function head(pen: Pen): void {
  const outline = () => {
    pen.moveTo(128, 58)
    pen.bezierCurveTo(178, 56, 206, 92, 210, 134)
    pen.bezierCurveTo(222, 150, 232, 160, 234, 176)
    pen.bezierCurveTo(214, 178, 212, 190, 206, 200)
    pen.bezierCurveTo(182, 234, 152, 242, 128, 242)
    pen.bezierCurveTo(104, 242, 74, 234, 50, 200)
    pen.bezierCurveTo(44, 190, 42, 178, 22, 176)
    pen.bezierCurveTo(24, 160, 34, 150, 46, 134)
    pen.bezierCurveTo(50, 92, 78, 56, 128, 58)
  }
  shape(pen, around(pen, [112, 104], 140, FUR), outline, 8)
  pen.save()
  pen.beginPath()
  outline()
  pen.clip()
  // white from the brow down to the chin and over the cheeks
  shape(pen, around(pen, [122, 160], 108, ['#ffffff', [0.6, '#fff4e6'], '#e2c4a6']), () => {
    pen.moveTo(128, 60)
    pen.bezierCurveTo(150, 92, 140, 116, 160, 142)
    pen.bezierCurveTo(182, 160, 216, 164, 240, 196)
    pen.lineTo(200, 256)
    pen.lineTo(56, 256)
    pen.lineTo(16, 196)
    pen.bezierCurveTo(40, 164, 74, 160, 96, 142)
    pen.bezierCurveTo(116, 116, 106, 92, 128, 60)
  })
  pen.restore()
}

function eye(pen: Pen, x: number, shut: boolean): void {
  if (shut) {
    apart(pen, { strokeStyle: '#3a1a0c', lineWidth: 7 }, () => {
      pen.beginPath()
      pen.arc(x, 138, 14, Math.PI * 1.12, Math.PI * 1.88)
      pen.stroke()
    })
    return
  }
  shape(pen, around(pen, [x - 3, 122], 22, ['#7a4526', '#2c1208', '#140602']), () =>
    pen.ellipse(x, 128, 14, 16.5, 0, 0, 7),
  )
  shape(pen, '#ffffff', () => pen.arc(x - 5, 121, 5.4, 0, 7))
  shape(pen, 'rgba(255,255,255,.7)', () => pen.arc(x + 5, 135, 2.6, 0, 7))
}

function snout(pen: Pen): void {
  // tongue, mouth, nose
  shape(pen, down(pen, 188, 226, ['#d9405a', '#ff8a9c', '#f0607a']), () => {
    pen.moveTo(112, 192)
    pen.lineTo(144, 192)
    pen.bezierCurveTo(150, 232, 106, 232, 112, 192)
  })
  apart(pen, { strokeStyle: '#4a2214', lineWidth: 6 }, () => {
    pen.beginPath()
    pen.moveTo(90, 182)
    pen.quadraticCurveTo(108, 206, 128, 188)
    pen.quadraticCurveTo(148, 206, 166, 182)
    pen.moveTo(128, 170)
    pen.lineTo(128, 188)
    pen.stroke()
  })
  shape(pen, around(pen, [122, 150], 30, ['#6b5a58', '#231416', '#0c0506']), () => {
    pen.moveTo(104, 154)
    pen.bezierCurveTo(106, 142, 150, 142, 152, 154)
    pen.bezierCurveTo(150, 170, 136, 176, 128, 176)
    pen.bezierCurveTo(120, 176, 106, 170, 104, 154)
  })
  shape(pen, 'rgba(255,255,255,.75)', () => pen.ellipse(121, 152, 8, 3.6, -0.2, 0, 7))
}

function cap(pen: Pen): void {
  const cloth = down(pen, 4, 70, NAVY)
  shape(
    pen,
    cloth,
    () => {
      pen.moveTo(70, 66)
      pen.bezierCurveTo(40, 40, 52, 12, 128, 8)
      pen.bezierCurveTo(204, 12, 216, 40, 186, 66)
      pen.quadraticCurveTo(128, 48, 70, 66)
    },
    8,
  )
  shape(pen, down(pen, 46, 78, ['#ff6a5e', '#d0202c', '#7c0a18']), () => {
    pen.moveTo(68, 62)
    pen.quadraticCurveTo(128, 40, 188, 62)
    pen.lineTo(186, 80)
    pen.quadraticCurveTo(128, 58, 70, 80)
  })
  shape(
    pen,
    down(pen, 66, 98, ['#6a7aa8', [0.3, '#182040'], '#050818']),
    () => {
      pen.moveTo(68, 80)
      pen.quadraticCurveTo(128, 56, 188, 80)
      pen.quadraticCurveTo(180, 100, 128, 96)
      pen.quadraticCurveTo(76, 100, 68, 80)
    },
    6,
  )
  badge(pen, [128, 38], 17)
}

function badge(pen: Pen, at: Point, size: number): void {
  shape(pen, '#5e0a18', () => pen.arc(...at, size, 0, 7), 4)
  apart(pen, { fillStyle: down(pen, at[1] - size, at[1] + size, GILT) }, () => {
    starPath(pen, at, size * 0.94)
    pen.fill()
  })
}
