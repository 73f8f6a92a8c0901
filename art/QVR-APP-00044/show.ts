import { rays } from '../recipes/backdrop'
import {
  apart,
  around,
  chance,
  down,
  fade,
  fill,
  glow,
  mix,
  type Pen,
  type Picture,
  paint,
  sparkle,
} from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { outlined, relief } from '../recipes/light'
import { type Frames, held } from '../recipes/sheet'
import { chick, cracked, egg, half } from './eggs'
import { hen } from './theme'

// The show of the golden egg

const out = (part: number) => 1 - (1 - Math.min(1, Math.max(0, part))) ** 3

/** Inside the barn; light comes from where the egg will lie. */
export const barnInside = (width: number, height: number): Picture =>
  paint(width, height, (pen) => {
    const middle = [width / 2, height * 0.47] as const
    pen.fillStyle = down(pen, 0, height, ['#3a0f10', '#8a2a1a', '#4a160f'])
    pen.fillRect(0, 0, width, height)
    const random = chance(6)
    for (let x = 0; x < width; x += 64) {
      pen.fillStyle = fade(random() > 0.5 ? '#ff8a4a' : '#1c0408', 0.05 + 0.1 * random())
      pen.fillRect(x, 0, 64, height)
      pen.fillStyle = 'rgba(20,2,6,.7)'
      pen.fillRect(x, 0, 3, height)
    }
    rays(pen, middle, 1000, '#ffd45c', { count: 22, strength: 0.42 })
    glow(pen, middle, 460, '#ffc83a', 0.85)
    // Straw on the floor
    for (let i = 0; i < 900; i++) {
      const [x, part] = [random() * width, random()]
      const [y, way] = [height * 0.8 + part * height * 0.22, (random() - 0.5) * 1.4]
      apart(
        pen,
        { strokeStyle: mix('#8f5410', '#ffe27a', random() * (0.4 + 0.6 * part)), lineWidth: 3 + 2 * part },
        () => {
          pen.beginPath()
          pen.moveTo(x, y)
          pen.lineTo(x + Math.cos(way) * 46, y + Math.sin(way) * 46)
          pen.stroke()
        },
      )
    }
  })

/** The egg trembles, and its crack runs round it. */
export async function trembling(prefix: string, count: number): Promise<Frames> {
  const whole = await egg(256)
  return held(prefix, count, 1, 0.8, (at) =>
    paint(420, 400, (pen) => {
      glow(pen, [210, 210], 110 + 100 * at, '#fff0a0', 0.5 + 0.5 * at)
      pen.translate(210, 380)
      pen.rotate(Math.sin(at * 34) * (0.04 + 0.12 * at))
      const size = 330 * (1 + 0.08 * at)
      pen.drawImage(at < 0.25 ? whole : cracked(whole, (at - 0.25) / 0.65), -size / 2, -size, size, size)
    }),
  )
}

/** Beside it another one opens, and a chick looks on. */
const hatches =
  (hat: string, side: number) =>
  async (prefix: string, count: number): Promise<Frames> => {
    const [whole, bird] = await Promise.all([egg(256), chick(hat)])
    const [upper, lower] = [half(whole, true), half(whole, false)]
    return held(prefix, count, 1, 0.85, (at) =>
      paint(460, 300, (pen) => {
        const part = (at + 1 / count) / 0.9
        const risen = out((part - 0.35) / 0.5)
        // It rolls in from the side.
        pen.globalAlpha = Math.min(1, part / 0.15)
        glow(pen, [230, 190], 120, '#ffe27a', 0.6 * Math.min(1, part / 0.35))
        pen.translate(230, 290)
        pen.translate(side * 90 * (1 - out(part / 0.35)), 0)
        pen.rotate(side * 1.2 * (1 - out(part / 0.35)))
        if (part < 0.35) {
          pen.drawImage(whole, -100, -190, 200, 190)
          return
        }
        apart(pen, {}, () => {
          pen.beginPath()
          pen.rect(-130, -290, 260, 290 - 84)
          pen.clip()
          pen.drawImage(bird, -88, -258 + 110 * (1 - risen), 176, 220)
        })
        pen.drawImage(lower, -100, -190, 200, 190)
        if (risen < 1)
          apart(pen, { globalAlpha: 1 - risen ** 2 }, () => {
            pen.translate(side * 70 * risen, -120 - 110 * risen)
            pen.rotate(side * 2 * risen)
            pen.drawImage(upper, -100, -76, 200, 190)
          })
      }),
    )
  }
export const leftHatches = hatches('🧢', -1)
export const rightHatches = hatches('👑', 1)

function feather(pen: Pen, x: number, y: number, size: number, turn: number): void {
  apart(pen, { fillStyle: '#ffffff', strokeStyle: '#c8b8e0', lineWidth: 1.5 }, () => {
    pen.translate(x, y)
    pen.rotate(turn)
    pen.beginPath()
    pen.moveTo(-size, 0)
    pen.quadraticCurveTo(0, -size * 0.6, size, 0)
    pen.quadraticCurveTo(0, size * 0.35, -size, 0)
    pen.fill()
    pen.stroke()
  })
}

/** Harvest Hen bursts out of the golden egg, with wings spread. */
export async function bursting(prefix: string, count: number): Promise<Frames> {
  const [whole, head, plain] = await Promise.all([egg(256), hen(256), emoji('🪽', 256)])
  const [upper, lower] = [half(whole, true), half(whole, false)]
  const hero = outlined(
    paint(272, 272, (pen) => pen.drawImage(head, 8, 8)),
    3,
    '#6a2440',
  )
  const wing = relief(
    paint(256, 256, (pen) => {
      pen.filter = 'brightness(1.22)'
      pen.drawImage(plain, 0, 0)
    }),
    { depth: 7, light: '#ffffff', strength: 0.6 },
  )
  const random = chance(9)
  const feathers = Array.from({ length: 16 }, () => ({ way: random() * 7, far: 0.5 + random(), turn: random() * 7 }))
  return held(prefix, count, 2, 0.56, (at) => {
    const seconds = (at * count) / 30
    const risen = out(seconds / 0.4)
    return paint(640, 470, (pen) => {
      const middle = [320, 230] as const
      // No farther than its picture
      rays(pen, middle, 228 * risen, '#fff0a0', { count: 16, strength: 0.7, turn: seconds * 0.4 })
      glow(pen, middle, 60 + 168 * risen, '#ffffff', Math.max(0.15, 1 - seconds * 1.4))
      const flap = Math.sin(seconds * 11) * 0.32 * Math.max(0.25, 1 - seconds / 2.2)
      const y = 300 - 92 * risen - 22 * Math.abs(Math.sin(seconds * 5.5)) * Math.max(0, 1 - seconds / 2.2)
      for (const side of [-1, 1])
        apart(pen, { shadowColor: 'rgba(90,30,0,.5)', shadowBlur: 8 }, () => {
          pen.translate(320 + side * 74, y + 40)
          pen.scale(side * risen, risen)
          pen.rotate(0.12 + flap)
          pen.drawImage(wing, -34, -150, 200, 200)
        })
      pen.drawImage(hero, 320 - 118, y - 110, 236, 236)
      apart(pen, { shadowColor: 'rgba(60,20,0,.7)', shadowBlur: 10, shadowOffsetY: 4 }, () =>
        pen.drawImage(lower, 320 - 200, 470 - 330, 400, 330),
      )
      if (seconds < 0.9)
        apart(pen, { globalAlpha: 1 - (seconds / 0.9) ** 2 }, () => {
          pen.translate(320 + 190 * seconds, 250 - 90 * Math.sin(seconds * 2.4))
          pen.rotate(seconds * 3)
          pen.drawImage(upper, -170, -130, 340, 300)
        })
      for (const { way, far, turn } of feathers) {
        const gone = Math.min(1, seconds / 2.1)
        apart(pen, { globalAlpha: Math.min(1, (1 - gone) * 3) }, () =>
          feather(
            pen,
            320 + Math.cos(way) * far * 210 * out(gone * 2),
            210 + Math.sin(way) * far * 130 * out(gone * 2) + 90 * gone * gone,
            17,
            turn + 4 * gone,
          ),
        )
      }
      for (let i = 0; i < 7; i++)
        sparkle(
          pen,
          [80 + ((i * 211) % 480), 50 + ((i * 97) % 300)],
          30 * Math.max(0, Math.sin(seconds * 5 + i * 1.7)),
          '#fffbe0',
          seconds,
        )
    })
  })
}

/** Stars over the name, now and then. */
export const twinkling = (prefix: string, count: number): Frames =>
  held(prefix, count, 2, 0.8, (at) =>
    paint(560, 120, (pen) => {
      for (let i = 0; i < 9; i++) {
        const bright = Math.max(0, 1 - Math.abs(at - 0.12 - i * 0.09) / 0.13)
        sparkle(pen, [40 + i * 60, 30 + ((i * 37) % 60)], 30 * bright, '#fffbe0', at * 2)
      }
    }),
  )

/** The gate of the barn, on which everything is told. */
export const [BOARD_WIDE, BOARD_HIGH] = [920, 500]
export const gate = (): Picture =>
  paint(BOARD_WIDE, BOARD_HIGH, (pen) => {
    const [w, h] = [BOARD_WIDE, BOARD_HIGH]
    apart(pen, { shadowColor: 'rgba(0,0,0,.8)', shadowBlur: 18, shadowOffsetY: 7 }, () =>
      fill(pen, down(pen, 0, h, ['#e8492c', '#b82c1a', '#8a1c14']), () => pen.roundRect(18, 14, w - 36, h - 36, 16)),
    )
    apart(pen, { strokeStyle: 'rgba(70,6,4,.5)', lineWidth: 3 }, () => {
      for (let x = 66; x < w - 30; x += 48) {
        pen.beginPath()
        pen.moveTo(x, 20)
        pen.lineTo(x, h - 28)
        pen.stroke()
      }
    })
    const boards = (lineWidth: number, strokeStyle: Pen['strokeStyle']) =>
      apart(pen, { strokeStyle, lineWidth, shadowColor: 'rgba(40,0,0,.5)', shadowBlur: 5, shadowOffsetY: 3 }, () => {
        for (const [fromX, fromY, toX, toY] of [
          [36, 32, w - 36, h - 40],
          [w - 36, 32, 36, h - 40],
        ] as const) {
          pen.beginPath()
          pen.moveTo(fromX, fromY)
          pen.lineTo(toX, toY)
          pen.stroke()
        }
        pen.strokeRect(36, 32, w - 72, h - 72)
      })
    boards(30, '#8f7a5c')
    boards(25, down(pen, 0, h, ['#ffffff', '#f0e4cc', '#d8c6a4']))
    pen.fillStyle = around(pen, [w / 2, h / 2], 420, [fade('#ffe27a', 0.5), fade('#ffe27a', 0)])
    pen.fillRect(30, 26, w - 60, h - 60)
  })
