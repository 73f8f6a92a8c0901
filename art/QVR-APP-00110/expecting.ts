import { apart, down, fill, glow, oval, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { type Frames, held } from '../recipes/sheet'
import { purl } from './sheep'
import { heart, soft, yarn } from './theme'

/** Where she stands in the lower right corner of the screen, beside the reels and above SPIN, and how large. */
const [SIZE, X, FLOOR, SCALE] = [400, 262, 224, 0.72]

/** What she is knitting, as long as it has become. */
function scarf(length: number): Picture {
  const flat = paint(90, 10 + length, (pen) => {
    for (let y = 0; y < length; y += 18) {
      pen.fillStyle = ['#ff4d7e', '#fff1e6', '#35c0d0', '#ffc83a'][(y / 18) % 4]!
      pen.fillRect(6, y, 78, 18)
    }
  })
  return soft(flat, 6)
}

function needles(pen: Pen, beat: number): void {
  for (const side of [-1, 1])
    apart(pen, { shadowColor: 'rgba(40,0,40,.5)', shadowBlur: 5 }, () => {
      pen.rotate(side * (0.95 + 0.16 * Math.sin(beat + side)))
      fill(pen, down(pen, -104, 30, ['#fff0d0', '#c98a4e']), () => pen.roundRect(-4.5, -100, 9, 118, 4))
      oval(pen, '#ff4d7e', [0, -100], 11)
    })
}

/** Nothing is seen below the floor. */
const corner = (draw: (pen: Pen) => void): Picture =>
  paint(SIZE, SIZE, (pen) => {
    pen.beginPath()
    pen.rect(0, 0, SIZE, FLOOR)
    pen.clip()
    pen.translate(X, FLOOR)
    pen.scale(SCALE, SCALE)
    pen.translate(-X, -FLOOR)
    draw(pen)
  })

/** Needles click, and a scarf grows out of them. */
export const clicks = (prefix: string, count: number): Frames => {
  const ball = yarn(74, 0, false)
  return held(prefix, count, 3, 0.7, (at) => {
    const come = Math.min(1, at * 7, (1 - at) * 9)
    const cloth = scarf(36 + Math.round(at * 3) * 18)
    return corner((pen) => {
      pen.translate(X, FLOOR + 150 * (1 - come))
      const high = cloth.height
      pen.drawImage(cloth, -45, -high)
      apart(pen, {}, () => {
        pen.translate(0, -high)
        needles(pen, at * 60)
      })
      apart(pen, {}, () => {
        pen.translate(62, -36)
        pen.rotate(at * 9)
        pen.drawImage(ball, -37, -37)
      })
    })
  })
}

const [RISEN, DOWN] = [-84, 96]

/** She rises with a heart that she has just made, and holds her breath. */
export async function rises(prefix: string, count: number): Promise<Frames> {
  const [face, love] = [purl(176), await heart(84)]
  return held(prefix, count, 3, 0.7, (at) => {
    const up = Math.min(1, at * 3)
    const y = DOWN + (RISEN - DOWN) * (1 - (1 - up) ** 3) - 12 * Math.sin(Math.PI * up)
    const lifted = Math.min(1, Math.max(0, at - 0.3) * 3)
    return corner((pen) => {
      pen.translate(X, FLOOR)
      apart(pen, {}, () => {
        pen.translate(0, -100 - 100 * lifted)
        glow(pen, [0, 0], 80 * lifted + 1, '#ff9ab8', 0.9)
        const beat = 1 + 0.1 * Math.sin(at * 40)
        pen.scale(beat, beat)
        if (lifted) pen.drawImage(love, -42, -42)
      })
      pen.drawImage(face, -88, y - 88)
    })
  })
}

/** No third heart: she is sorry, and goes. */
export const sinks = (prefix: string, count: number): Frames => {
  const face = purl(176, 'sad')
  return held(prefix, count, 3, 0.7, (at) =>
    corner((pen) => {
      pen.translate(
        X + 7 * Math.sin(at * 26) * (1 - at),
        FLOOR + RISEN + (DOWN + 10 - RISEN) * Math.max(0, at - 0.4) * 1.67,
      )
      pen.rotate(0.1 * Math.sin(at * 12))
      pen.drawImage(face, -88, -88)
    }),
  )
}

/** There it is: she leaps for joy. */
export async function leaps(prefix: string, count: number): Promise<Frames> {
  const [face, love] = [purl(176, 'laughs'), await heart(60)]
  return held(prefix, count, 3, 0.7, (at) =>
    corner((pen) => {
      pen.translate(X, FLOOR)
      for (let i = 0; i < 9; i++) {
        const part = (at * 1.6 + i / 9) % 1
        const [x, y] = [(i - 4) * 34 * part, -90 - 200 * Math.sin(part * 2)]
        apart(pen, { globalAlpha: 1 - part }, () => pen.drawImage(love, x - 20, y, 40, 40))
      }
      const gone = Math.max(0, at - 0.86) / 0.14
      const hop = Math.abs(Math.sin(at * Math.PI * 4))
      pen.translate(0, RISEN - 62 * hop * (1 - gone) + 190 * gone)
      pen.rotate(0.16 * Math.sin(at * Math.PI * 4))
      pen.drawImage(face, -88, -88)
      sparkle(pen, [-70, -50], 26 * hop, '#ffe9a8', at * 3)
      sparkle(pen, [76, -34], 22 * (1 - hop), '#ffe9a8', at * 2)
    }),
  )
}
