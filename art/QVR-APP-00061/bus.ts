import { along, apart, around, down, fade, fill, glow, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { corgi } from './corgi'

const CREAM = ['#fffdf0', '#f6dfae', '#b98a4c'] as const
const CHROME = ['#ffffff', '#aeb8cc', '#4a546e', '#dfe6f4'] as const
const RUBBER = '#17121c'

/** Letters of little lamps. */
const LAMPS = { fill: ['#fffbe0', '#ffd84a', '#ffb01f'], rim: '#5a2c00', edge: '#1a0c00' } as const

const INK = { fill: ['#2a0a14', '#2a0a14'], rim: '#fffdf0', edge: '#fffdf0' } as const

const shape = (pen: Pen, colour: Pen['fillStyle'], draw: () => void, shadow = 0) =>
  apart(pen, { shadowColor: 'rgba(10,0,15,.6)', shadowBlur: shadow, shadowOffsetY: shadow / 3 }, () =>
    fill(pen, colour, draw),
  )

/** A window with its light, and who looks out of it. */
function pane(pen: Pen, x: number, y: number, width: number, height: number, inside?: () => void): void {
  shape(pen, '#3a0610', () => pen.roundRect(x - 3, y - 3, width + 6, height + 6, 11))
  pen.save()
  pen.beginPath()
  pen.roundRect(x, y, width, height, 8)
  pen.clip()
  pen.fillStyle = down(pen, y, y + height, ['#ffe9a8', [0.5, '#f8bd62'], '#9c5a2a'])
  pen.fillRect(x, y, width, height)
  inside?.()
  pen.fillStyle = along(
    pen,
    [x, y],
    [x + width, y + height],
    ['rgba(255,255,255,.5)', [0.24, 'rgba(255,255,255,.1)'], [0.25, 'rgba(255,255,255,0)'], 'rgba(255,255,255,0)'],
  )
  pen.fillRect(x, y, width, height)
  pen.restore()
}

/** How the bus looks at a moment of its dance; all from 0 to 1. */
export interface Dance {
  /** How wildly it rocks, and where it is in that. */
  life?: number
  at?: number
}
export type Bus = (dance?: Dance) => Picture

/** The red bus from the front, as high as a reel, with the conductor at the wheel. It wants to be drawn often. */
export async function busFront(): Promise<Bus> {
  const guests = await Promise.all(['🐭', '🐱', '🐰'].map((who) => figure(who, 128)))
  const faces = [corgi(200), corgi(200, { ears: 1 }), corgi(200, { ears: 1, winks: true })]
  return ({ life = 0, at = 0 } = {}) =>
    paint(172, 456, (pen) => {
      const beat = Math.sin(8 * Math.PI * at) * life
      const hop = Math.abs(beat) * 7
      shape(pen, around(pen, [86, 443], 86, ['rgba(0,0,0,.75)', [0.6, 'rgba(0,0,0,.5)'], 'rgba(0,0,0,0)']), () =>
        pen.ellipse(86, 444, 84, 11, 0, 0, 7),
      )
      for (const x of [20, 120]) shape(pen, RUBBER, () => pen.roundRect(x, 404, 32, 42, 9))
      pen.translate(86, 440 - hop)
      pen.rotate(beat * 0.012)
      pen.translate(-86, -440)
      body(pen)
      // upstairs
      pane(pen, 20, 40, 132, 48, () => {
        guests.forEach((guest, i) => {
          const leap = Math.abs(Math.sin(8 * Math.PI * at + i * 1.1)) * 7 * life
          pen.drawImage(guest, 17 + i * 45, 46 - leap, 48, 48)
        })
      })
      sign(pen, life, at)
      // the cab
      pane(pen, 15, 166, 142, 126, () => {
        const face = life > 0.5 ? faces[at > 0.42 && at < 0.62 ? 2 : 1]! : faces[0]!
        pen.drawImage(face, 20, 163 + hop * 0.7, 132, 132)
      })
      apart(pen, { strokeStyle: RUBBER, lineWidth: 7 }, () => {
        pen.beginPath()
        pen.ellipse(86, 303, 44, 16, 0, 1.12 * Math.PI, 1.88 * Math.PI)
        pen.stroke()
      })
      front(pen, life)
    })
}

function body(pen: Pen): void {
  const red = along(
    pen,
    [4, 0],
    [168, 0],
    ['#8a0a16', [0.12, '#f04038'], [0.5, '#e0252b'], [0.86, '#c01822'], '#5e0410'],
  )
  shape(pen, red, () => pen.roundRect(5, 14, 162, 414, [40, 40, 14, 14]), 8)
  shape(pen, down(pen, 8, 44, CREAM), () => {
    pen.moveTo(14, 42)
    pen.bezierCurveTo(20, 2, 152, 2, 158, 42)
    pen.quadraticCurveTo(86, 30, 14, 42)
  })
  for (const y of [151, 303]) shape(pen, down(pen, y, y + 7, CREAM), () => pen.rect(6, y, 160, 7))
}

/** Where it goes: WILD. */
function sign(pen: Pen, life: number, at: number): void {
  shape(pen, down(pen, 94, 150, CHROME), () => pen.roundRect(11, 96, 150, 51, 10), 5)
  shape(pen, '#140c10', () => pen.roundRect(15, 100, 142, 43, 7))
  const lit = life ? 0.55 + 0.45 * Math.sin(16 * Math.PI * at) : 0.4
  glow(pen, [86, 122], 66, '#ffb01f', lit * 0.7)
  write(pen, 'WILD', 86, 138, { size: 44, face: 'titan', material: LAMPS, weight: 0.5, fit: 132 })
}

function front(pen: Pen, life: number): void {
  shape(pen, down(pen, 318, 404, CHROME), () => pen.roundRect(46, 318, 80, 86, 14), 5)
  shape(pen, '#241a2c', () => pen.roundRect(51, 323, 70, 76, 10))
  for (let x = 56; x < 118; x += 10) shape(pen, along(pen, [x, 0], [x + 5, 0], CHROME), () => pen.rect(x, 325, 5, 72))
  shape(pen, down(pen, 342, 380, ['#fffdf0', '#ffe9a8']), () => pen.roundRect(56, 344, 60, 34, 6), 4)
  write(pen, '61', 86, 371, { size: 29, face: 'titan', material: INK, weight: 0.2 })
  for (const x of [25, 147]) {
    shape(pen, down(pen, 340, 384, CHROME), () => pen.arc(x, 362, 19, 0, 7), 5)
    shape(pen, around(pen, [x - 3, 358], 18, ['#ffffff', [0.4, '#fff3b8'], '#f0b43a']), () =>
      pen.arc(x, 362, 14.5, 0, 7),
    )
    glow(pen, [x, 362], 30 + 34 * life, '#fff0b0', 0.45 + 0.55 * life)
  }
  shape(pen, down(pen, 408, 426, CHROME), () => pen.roundRect(1, 408, 170, 17, 8), 5)
}

/** The same bus from its side, driving to the left, 400 wide. */
export async function busSide(): Promise<Picture> {
  const guests = await Promise.all(['🐭', '🐱', '🐰', '🐻', '🐸'].map((who) => figure(who, 128)))
  return paint(420, 300, (pen) => {
    const red = down(pen, 10, 262, ['#ff6a56', [0.3, '#e0252b'], '#8a0a16'])
    shape(pen, around(pen, [210, 284], 200, ['rgba(0,0,0,.7)', 'rgba(0,0,0,0)']), () =>
      pen.ellipse(210, 284, 200, 11, 0, 0, 7),
    )
    shape(pen, red, () => pen.roundRect(14, 14, 392, 250, [34, 26, 12, 12]), 10)
    shape(pen, down(pen, 8, 34, CREAM), () => pen.roundRect(24, 10, 374, 22, [22, 16, 4, 4]))
    for (const y of [112, 232]) shape(pen, down(pen, y, y + 8, CREAM), () => pen.rect(14, y, 392, 8))
    guests.forEach((guest, i) => {
      pane(pen, 30 + i * 74, 44, 64, 60, () => pen.drawImage(guest, 35 + i * 74, 52, 54, 54))
    })
    pane(pen, 22, 136, 62, 76, () => pen.drawImage(corgi(160), 16, 138, 76, 76))
    for (let i = 0; i < 3; i++) pane(pen, 104 + i * 74, 136, 64, 62)
    // the open platform at the back
    shape(pen, down(pen, 130, 258, ['#ffe9a8', '#c8783a']), () => pen.roundRect(336, 130, 56, 128, 8))
    shape(pen, along(pen, [388, 0], [394, 0], CHROME), () => pen.rect(352, 130, 6, 128))
    write(pen, '61', 222, 227, { size: 24, face: 'titan', material: LAMPS, weight: 0.6 })
    for (const x of [84, 300]) {
      shape(pen, '#3a0610', () => pen.arc(x, 262, 36, Math.PI, 0))
      shape(pen, RUBBER, () => pen.arc(x, 262, 28, 0, 7), 5)
      shape(pen, around(pen, [x - 4, 256], 18, CHROME), () => pen.arc(x, 262, 14, 0, 7))
    }
    glow(pen, [16, 236], 34, '#fff0b0', 1)
    shape(pen, fade('#ffffff', 0.95), () => pen.ellipse(18, 236, 5, 10, 0, 0, 7))
  })
}

export const stillBus = async (): Promise<Picture> => (await busFront())()
