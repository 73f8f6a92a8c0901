import { apart, fill, glow, paint, sparkle } from '../recipes/canvas'
import { type Frames, held } from '../recipes/sheet'
import { symbolStill } from '../recipes/symbol'
import { mirrorBall } from './mirror_ball'
import { dancer, type Singer } from './singers'
import { symbols, theme } from './theme'

/** Two seconds of her dance, to be repeated; `late` is by how much of a sway she is behind the others. */
export async function dance(prefix: string, who: Singer, looks: 'left' | 'right', late: number): Promise<Frames> {
  const draw = await dancer(who, 300, looks)
  return held(prefix, 60, 2, 1, (at) =>
    draw({ lean: Math.sin(4 * Math.PI * at + late), dip: Math.sin(4 * Math.PI * at) ** 2 }),
  )
}

/** Room around the cell: the ball comes from above. */
const ROOM = 80
const WIDTH = 172 + 2 * ROOM
const HEIGHT = 152 + 2 * ROOM
const COLOURS = ['#ff6ab0', '#ffb52e', '#6ae0ff', '#ffe9a0']

/** A mirror ball is let down, flashes, and is a wild. The last frame is the symbol itself. */
export async function opening(prefix: string, count: number): Promise<Frames> {
  const wild = await symbolStill(symbols[0]!, { theme })
  const middle = [WIDTH / 2, HEIGHT / 2] as const
  return held(prefix, count, 2, 1, (part) => {
    const at = part * (count / (count - 1))
    const sinks = Math.min(1, at / 0.34)
    const y = middle[1] - 100 * (1 - sinks) ** 2
    const opens = Math.min(1, Math.max(0, (at - 0.36) / 0.26))
    const flash = Math.max(0, 1 - Math.abs(at - 0.42) / 0.22)
    return paint(WIDTH, HEIGHT, (pen) => {
      glow(pen, middle, 150, '#fff0d8', flash)
      apart(pen, { globalCompositeOperation: 'lighter', globalAlpha: Math.min(1, flash * 1.2) }, () => {
        pen.translate(...middle)
        pen.rotate(at * 3)
        for (let i = 0; i < 12; i++) {
          pen.rotate(Math.PI / 6)
          fill(pen, COLOURS[i % COLOURS.length]!, () => {
            pen.moveTo(30, 0)
            pen.lineTo(60 + 90 * flash, -9)
            pen.lineTo(60 + 90 * flash, 9)
          })
        }
      })
      if (opens < 1)
        apart(pen, { globalAlpha: Math.min(1, at * 10) * (1 - opens) }, () => {
          pen.fillStyle = '#ffe9c4'
          pen.fillRect(middle[0] - 1, 0, 2, y - 50)
          pen.drawImage(mirrorBall(116, at * 1.2), middle[0] - 58, y - 58)
        })
      if (opens > 0)
        apart(pen, { globalAlpha: Math.min(1, opens * 2) }, () => {
          // It swings a little beyond its size and back.
          const size = 1 + 0.55 * Math.cos(Math.PI * opens * 1.5) * (1 - opens)
          pen.translate(...middle)
          pen.scale(size, size)
          pen.drawImage(wild, -wild.width / 2, -wild.height / 2)
        })
      for (let i = 0; i < 8; i++) {
        const far = 40 + 70 * Math.min(1, Math.max(0, (at - 0.36) * 2.4))
        const bright = Math.max(0, 1 - Math.abs(at - 0.58 - (i % 3) * 0.06) / 0.2)
        const turn = (i * Math.PI) / 4 + 0.3
        const place = [middle[0] + Math.cos(turn) * far * 1.15, middle[1] + Math.sin(turn) * far] as const
        sparkle(pen, place, 16 * bright, COLOURS[i % COLOURS.length], at * 3)
      }
    })
  })
}
