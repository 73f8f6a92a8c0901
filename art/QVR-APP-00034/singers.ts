import {
  along,
  apart,
  around,
  chance,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  starPath,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { outlined, relief } from '../recipes/light'

/** Who sings, by her hair, her glasses and what she wears in her hair. */
export interface Singer {
  hair: readonly [dark: string, light: string]
  lens: 'star' | 'heart' | 'round'
  glass: string
  wears: string
}
export const DOLLY: Singer = { hair: ['#7a2a08', '#ff9a3a'], lens: 'star', glass: '#2a3fc4', wears: '🌺' }
export const ROXY: Singer = { hair: ['#3a1470', '#a86aff'], lens: 'heart', glass: '#e01f4f', wears: '⭐' }
export const GOLDIE: Singer = { hair: ['#b06a08', '#ffe27a'], lens: 'round', glass: '#0c8f8a', wears: '🎀' }

/** Measures are those of a bird 700 high; her hair needs room above. */
const [WIDTH, HEIGHT, ABOVE] = [700, 880, 170]
const HEAD: Point = [240, 86 + ABOVE]

/** A cloud of curls, lit from the upper left. */
function curls(pen: Pen, [x, y]: Point, radius: number, [dark, light]: Singer['hair'], seed: number): void {
  const random = chance(seed)
  const curl = (at: Point, size: number) =>
    oval(pen, around(pen, [at[0] - size * 0.35, at[1] - size * 0.4], size * 1.5, [light, dark]), at, size)
  curl([x, y], radius * 0.92)
  for (let i = 0; i < 120; i++) {
    const [turn, far] = [random() * 7, Math.sqrt(random()) * radius * 0.95]
    curl([x + Math.cos(turn) * far, y + Math.sin(turn) * far], radius * (0.1 + 0.08 * random()))
  }
}

function lens(pen: Pen, shape: Singer['lens'], [x, y]: Point, size: number): void {
  if (shape === 'star') return starPath(pen, [x, y], size * 1.25, 5, 0.55)
  pen.beginPath()
  if (shape === 'round') pen.arc(x, y, size, 0, 7)
  else {
    pen.moveTo(x, y + size * 1.1)
    pen.bezierCurveTo(x - size * 2, y - size * 0.3, x - size * 0.9, y - size * 1.6, x, y - size * 0.5)
    pen.bezierCurveTo(x + size * 0.9, y - size * 1.6, x + size * 2, y - size * 0.3, x, y + size * 1.1)
    pen.closePath()
  }
}

/** The bird in her measures, as she looks to the left. */
async function dressed({ hair, lens: shape, glass, wears }: Singer): Promise<Picture> {
  const [bird, jewel] = await Promise.all([figure('🦩', 256), figure(wears, 160)])
  return paint(WIDTH, HEIGHT, (pen) => {
    curls(pen, [HEAD[0] + 34, HEAD[1] - 26], 138, hair, 4)
    pen.drawImage(bird, 0, ABOVE, 700, 700)
    curls(pen, [HEAD[0] + 34, HEAD[1] - 64], 52, hair, 7)
    apart(pen, { strokeStyle: '#fff0d2', lineWidth: 9 }, () => {
      pen.beginPath()
      pen.moveTo(HEAD[0] + 20, HEAD[1] - 6)
      pen.lineTo(HEAD[0] + 78, HEAD[1] - 14)
      pen.stroke()
    })
    lens(pen, shape, [HEAD[0] + 4, HEAD[1] - 6], 44)
    pen.fillStyle = around(pen, [HEAD[0] - 10, HEAD[1] - 26], 72, ['#ffffff', [0.25, glass], glass])
    pen.fill()
    pen.strokeStyle = '#fff0d2'
    pen.lineWidth = 9
    pen.stroke()
    apart(pen, { shadowColor: 'rgba(40,0,20,.5)', shadowBlur: 8 }, () =>
      pen.drawImage(jewel, HEAD[0] + 62, HEAD[1] - 136, 104, 104),
    )
  })
}

/** Her face and her hair in a medallion, of which only the hair stands out. */
export async function portrait(who: Singer, size = 150): Promise<Picture> {
  const whole = await dressed(who)
  const flat = paint(size, size, (pen) => {
    const half = size / 2
    pen.beginPath()
    pen.arc(half, half, half * 0.86, 0, Math.PI)
    pen.lineTo(0, 0)
    pen.lineTo(size, 0)
    pen.closePath()
    pen.clip()
    pen.drawImage(whole, 44, 56, 520, 520, 0, 0, size, size)
  })
  return relief(flat, { depth: 3, strength: 0.25 })
}

/** A moment of her dance: how far she leans (-1 to 1), and how deep she is in her knees. */
export interface Step {
  lean: number
  dip: number
}

/** Draws her again and again, on roller skates behind her microphone; `height` counts from the floor to her hair. */
export async function dancer(
  who: Singer,
  height: number,
  looks: 'left' | 'right' = 'left',
): Promise<(step?: Step) => Picture> {
  const [bird, microphone, skate] = await Promise.all([dressed(who), figure('🎤', 256), figure('🛼', 256)])
  const scale = height / 940
  const whole = paint(WIDTH, HEIGHT + 30, (pen) => {
    pen.drawImage(bird, 0, 0)
    pen.translate(344, 812)
    pen.scale(-1, 1)
    pen.drawImage(skate, -74, -74, 148, 148)
  })
  return ({ lean, dip } = { lean: 0, dip: 0 }) => {
    const flat = paint(780 * scale, height, (pen) => {
      pen.scale(scale, scale)
      if (looks === 'right') {
        pen.translate(780, 0)
        pen.scale(-1, 1)
      }
      apart(pen, {}, () => {
        pen.translate(400, 920)
        pen.transform(1, 0, -0.12 * lean, 1 - 0.05 * dip, 12 * lean, 0)
        pen.drawImage(whole, -330, -890)
      })
      stand(pen, [74, 430], 920)
      apart(pen, { shadowColor: 'rgba(40,0,20,.6)', shadowBlur: 10 }, () => {
        pen.translate(84, 392)
        pen.rotate(-0.62)
        pen.drawImage(microphone, -80, -80, 160, 160)
      })
    })
    return outlined(relief(flat, { depth: 3, strength: 0.2 }), 1.5, '#3d0822')
  }
}

/** What the microphone stands on. */
function stand(pen: Pen, [x, y]: Point, floor: number): void {
  pen.fillStyle = along(pen, [x - 8, 0], [x + 8, 0], ['#8a6a5a', '#fff0d8', '#6a4a4a'])
  pen.fillRect(x - 6, y, 12, floor - y - 8)
  oval(pen, '#5a3444', [x, floor - 8], 62, 14)
  oval(pen, '#d8a890', [x, floor - 13], 58, 11)
}
