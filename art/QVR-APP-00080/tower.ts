import { apart, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { type Frames, held } from '../recipes/sheet'
import { blossom } from './bell'

/** Of a cell. */
const [WIDE, HIGH] = [172, 126]
export const PARTS = [0, 1, 2, 3]

/** From the top: each stands on the back of the next. */
const MUSICIANS = [
  { who: '🐓', size: 170, x: 6, foot: 202 },
  { who: '🐈', size: 160, x: 2, foot: 288 },
  { who: '🐐', size: 166, x: 0, foot: 386 },
  { who: '🐄', size: 172, x: 0, foot: 498 },
]

const SIGN = { fill: ['#fffbe0', '#ffd84a', '#ffb01f'], rim: '#a01020', edge: '#3a0410' } as const

type Draw = (moment?: { life?: number; at?: number }) => Picture

/** The four friends, as high as a reel; `life` makes them hop and sing. It wants to be drawn often. */
async function musicians(): Promise<Draw> {
  const figures = await Promise.all(MUSICIANS.map(({ who }) => figure(who, 200)))
  return ({ life = 0, at = 0 } = {}) =>
    paint(WIDE, 4 * HIGH, (pen) => {
      glow(pen, [WIDE / 2, 2 * HIGH], 250, '#ffd86a', 0.35 + 0.5 * life)
      pen.drawImage(ground(), 0, 0)
      MUSICIANS.map((one, i) => ({ ...one, picture: figures[i]!, i }))
        .reverse()
        .forEach(({ size, x, foot, picture, i }) => {
          const beat = Math.sin(6 * Math.PI * at + i * 0.9)
          const hop = Math.abs(beat) * (9 - i * 2.4) * life
          apart(pen, { shadowColor: 'rgba(20,0,30,.65)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
            pen.translate(WIDE / 2 + x, foot - hop)
            pen.rotate(beat * 0.06 * life)
            pen.drawImage(picture, -size / 2, -size * 0.965, size, size)
          })
        })
      for (const [x, size] of [
        [34, 17],
        [WIDE / 2, 21],
        [WIDE - 34, 17],
      ] as const)
        blossom(pen, x, 24, size)
      write(pen, 'WILD', WIDE / 2, 4 * HIGH - 8, {
        size: 36 + 4 * life,
        face: 'titan',
        material: SIGN,
        fit: 140,
        weight: 0.8,
      })
    })
}

/** Evening light behind them, with a golden line at its sides. */
const ground = (): Picture =>
  paint(WIDE, 4 * HIGH, (pen) => {
    const light = pen.createLinearGradient(0, 0, WIDE, 0)
    for (const [at, colour] of [
      [0, '#0c2a66'],
      [0.5, '#2f9ad8'],
      [1, '#0c2a66'],
    ] as const)
      light.addColorStop(at, colour)
    pen.fillStyle = light
    pen.beginPath()
    pen.roundRect(3, 2, WIDE - 6, 4 * HIGH - 4, 16)
    pen.fill()
    pen.lineWidth = 4
    pen.strokeStyle = '#ffd86a'
    pen.stroke()
  })

export const tower = async (): Promise<Picture> => (await musicians())()

/** One of the four, as the reels carry it by. */
export async function piece(part: number): Promise<Picture> {
  const whole = await tower()
  return paint(WIDE, HIGH, (pen) => pen.drawImage(whole, 0, -part * HIGH))
}

/** They hop and sing. */
export async function singing(prefix: string, count: number): Promise<Frames> {
  const draw = await musicians()
  return held(prefix, count, 3, 0.85, (at) => {
    const picture = draw({ life: Math.min(1, 6 * at, 6 * (1 - at)), at })
    const pen = picture.getContext('2d')
    for (let i = 0; i < 8; i++) {
      const when = (at * 2 + i / 8) % 1
      sparkle(pen, [12 + ((i * 67) % 150), 30 + ((i * 131) % 440)], 15 * Math.sin(Math.PI * when), '#fff0a0', when)
    }
    return picture
  })
}

/** A golden note; (x, y) is the middle of its head. */
function note(pen: Pen, x: number, y: number, size: number): void {
  apart(
    pen,
    { strokeStyle: '#fff6c0', fillStyle: '#ffd84a', lineWidth: size * 0.28, shadowColor: '#a01020', shadowBlur: 6 },
    () => {
      pen.beginPath()
      pen.moveTo(x + size * 0.8, y)
      pen.lineTo(x + size * 0.8, y - size * 3)
      pen.quadraticCurveTo(x + size * 1.1, y - size * 2.1, x + size * 1.8, y - size * 1.7)
      pen.stroke()
      pen.beginPath()
      pen.ellipse(x, y, size, size * 0.74, -0.35, 0, 7)
      pen.fill()
    },
  )
}

/** Notes and light fly up the reel while those come who are missing. */
export const calling = (prefix: string, count: number): Frames =>
  held(prefix, count, 3, 0.7, (at) =>
    paint(WIDE, 4 * HIGH, (pen) => {
      const strength = Math.sin(Math.PI * Math.min(1, at * 1.04))
      for (const side of [14, WIDE - 14]) glow(pen, [side, 2 * HIGH], 190, '#ffb83a', 0.55 * strength)
      for (let i = 0; i < 11; i++) {
        const way = (at * 1.6 + i / 11) % 1
        const x = WIDE / 2 + Math.sin(i * 2.4 + way * 5) * 64
        apart(pen, { globalAlpha: strength * Math.sin(Math.PI * way) }, () =>
          note(pen, x, 4 * HIGH * (1 - way), 15 + (i % 3) * 4),
        )
      }
    }),
  )
