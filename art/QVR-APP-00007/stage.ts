import type { ClipData, Key2 } from '../../src/engine/formats'
import { ground, mist, rays, ridge, sky, stars, vignette } from '../recipes/backdrop'
import {
  ABOVE,
  apart,
  around,
  chance,
  fade,
  glow,
  mix,
  oval,
  type Pen,
  type Picture,
  type Point,
  paint,
  scenery,
  sparkle,
} from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround, type Window } from '../recipes/frame'
import { layers, type SkeletonDrawing } from '../recipes/skeleton'
import { garland, leaf, palm, tuft } from './jungle'
import { fan, PLUMES } from './plumes'
import { elephant, flamingo, frog, monkey, theme } from './theme'

const WIDTH = 1280
const HEIGHT = 720
export const REELS: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }
/** The light of an hour, and the seconds from one beat of its music to the next. */
const EVENING = { light: '#ffcf5c', beat: 60 / 112 }
const NIGHT = { light: '#ff6ad0', beat: 60 / 128 }
const GREENS = ['#1f9a52', '#0f7a55', '#3fae3a', '#0c6a5c'] as const

interface Dancer {
  /** The feet from the middle of the screen. */
  at: Point
  size: number
  light: string
  beat: number
  flip?: boolean
}

/** Somebody who dances beside the reels to the beat of the music. */
const dances =
  (draw: (size: number) => Promise<Picture>, { at: [x, y], size, light, beat, flip }: Dancer) =>
  async (): Promise<SkeletonDrawing> => {
    const picture = await draw(300)
    const guest = paint(size + 40, size + 40, (pen) => {
      const middle = size / 2 + 20
      glow(pen, [middle, middle], middle, light, 0.4)
      apart(pen, { shadowColor: 'rgba(16,0,24,.75)', shadowBlur: 12, shadowOffsetY: 5 }, () => {
        pen.translate(middle, middle)
        if (flip) pen.scale(-1, 1)
        pen.drawImage(picture, -size / 2, -size / 2, size, size)
      })
    })
    const lean = x < 0 ? 5 : -5
    const whole = layers({ guest })
    Object.assign(whole.bones[1]!, { x, y })
    whole.pictures.guest!.y = size / 2
    const bones: ClipData['bones'] = {
      guest: {
        turn: [
          [0, lean, 'inOut'],
          [beat, -lean, 'inOut'],
          [2 * beat, lean],
        ],
        scale: [0, 1, 2, 3, 4].map(
          (half): Key2 => [half * 0.5 * beat, half % 2 ? 0.98 : 1.03, half % 2 ? 1.04 : 0.96, 'inOut'],
        ),
      },
    }
    return { ...whole, animations: { dance: { length: 2 * beat, bones } }, quality: 84 }
  }

export const dancers = {
  monkey: dances(monkey, { at: [-556, -228], size: 158, ...EVENING }),
  flamingo: dances(flamingo, { at: [534, -218], size: 146, flip: true, ...EVENING }),
  elephant: dances(elephant, { at: [-556, -174], size: 164, ...NIGHT }),
  frog: dances(frog, { at: [560, -192], size: 150, ...NIGHT }),
}

/** The undergrowth at both sides, which the reels and the panel stand in. High screens see it between them, too. */
function undergrowth(pen: Pen, shade: string): void {
  const greens = GREENS.map((green) => mix(green, shade, 0.35))
  const far = GREENS.map((green) => mix(green, shade, 0.6))
  for (let i = 0; i < 8; i++) tuft(pen, [290 + 100 * i, 770], 125, [-52, 44, -24, 20, 0], i % 2 ? far : greens)
  for (const side of [0, 1])
    apart(pen, {}, () => {
      if (side) {
        pen.translate(WIDTH, 0)
        pen.scale(-1, 1)
      }
      tuft(pen, [-16, 650], 190, [8, 34, 62, 22], greens)
      tuft(pen, [168, 690], 150, [-42, 18, -12], [...greens].reverse())
    })
}

/** Strings of flags from tree to tree, and more of them above. */
function garlands(pen: Pen, lit = false): void {
  for (const [from, to, sag] of [
    [[210, -ABOVE - 10], [1070, -ABOVE - 10], 60],
    [[-20, -60], [430, -8], 30],
    [[1300, -60], [850, -8], 30],
    [[430, -8], [850, -8], 10],
    [[-20, 4], [430, -8], 44],
    [[850, -8], [1300, 4], 44],
  ] as const)
    garland(pen, from, to, sag, PLUMES, { size: 28, lit })
}

/** The jungle in the last light, and who has come so far. */
export async function sunset(): Promise<Picture> {
  const bird = await figure('🦜', 200)
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, [
      '#3a1270',
      [0.2, '#8d1f7e'],
      [0.42, '#ee3f5c'],
      [0.6, '#ff8a34'],
      [0.74, '#ffd05a'],
      '#7a2a3a',
    ])
    const sun: Point = [1176, 330]
    rays(pen, sun, 1300, '#ffe08a', { count: 30, strength: 0.3 })
    glow(pen, sun, 420, '#ffb347', 0.8)
    oval(pen, around(pen, sun, 112, ['#fffbe0', [0.55, '#ffe98a'], [0.94, '#ffb93a'], fade('#ff9a2a', 0)]), sun, 112)
    ground(pen, WIDTH, HEIGHT, ridge(430, 46, 3), ['#b5365a', '#5d1a4e'], '#ffd27a')
    mist(pen, WIDTH, 470, 90, '#ff9a5c', 0.5)
    ground(pen, WIDTH, HEIGHT, ridge(520, 40, 8), ['#3f1a4e', '#1a0a26'], '#ff8a4a')
    palm(pen, [54, 600], 330, 46, { trunk: '#5a2340', fronds: '#1b7a4c', seed: 2 })
    palm(pen, [1268, 610], 300, -40, { trunk: '#5a2340', fronds: '#1b7a4c', seed: 5 })
    palm(pen, [300, 560], 440, -60, { trunk: '#4a1a44', fronds: '#5a2358', light: '#ff7a4a', seed: 7 })
    palm(pen, [960, 560], 450, 60, { trunk: '#4a1a44', fronds: '#5a2358', light: '#ff7a4a', seed: 9 })
    undergrowth(pen, '#1a0a2a')
    apart(pen, { shadowColor: 'rgba(16,0,24,.7)', shadowBlur: 10 }, () => pen.drawImage(bird, 1108, 190, 80, 80))
    garlands(pen)
    vignette(pen, WIDTH, HEIGHT, '#12031c', 0.5)
  })
}

/** Night: the carnival is in full swing. */
export function carnival(): Picture {
  const random = chance(4)
  return scenery((pen) => {
    sky(pen, WIDTH, HEIGHT, ['#0d0638', [0.35, '#3a0f78'], [0.62, '#a11a8a'], [0.8, '#e0306e'], '#2a0a3a'])
    stars(pen, WIDTH, 420, 170, 5)
    rays(pen, [640, 640], 1000, '#ff6ad0', { count: 22, strength: 0.22 })
    for (const [x, y, size, colour] of [
      [176, 330, 92, '#ffd23a'],
      [1120, 250, 104, '#19e0d0'],
      [360, 60, 70, '#ff5aa8'],
      [1216, 100, 76, '#ffb03a'],
      [900, 50, 80, '#b86aff'],
    ] as const)
      firework(pen, [x, y], size, colour)
    ground(pen, WIDTH, HEIGHT, ridge(500, 50, 8), ['#2a0f52', '#12061f'], '#ff5aa8')
    palm(pen, [44, 600], 350, 40, { trunk: '#3a1a5a', fronds: '#12606a', light: '#ff6ad0', seed: 2 })
    palm(pen, [1262, 610], 340, -36, { trunk: '#3a1a5a', fronds: '#12606a', light: '#ff6ad0', seed: 5 })
    undergrowth(pen, '#240a52')
    garlands(pen, true)
    for (let i = 0; i < 110; i++)
      apart(pen, { fillStyle: PLUMES[i % PLUMES.length]!, globalAlpha: 0.9 }, () => {
        pen.translate(random() * WIDTH, random() * (HEIGHT + ABOVE) - ABOVE)
        pen.rotate(random() * 7)
        pen.fillRect(-4, -2, 8 + random() * 5, 4)
      })
    vignette(pen, WIDTH, HEIGHT, '#0a0218', 0.5)
  })
}

function firework(pen: Pen, [x, y]: Point, size: number, colour: string): void {
  glow(pen, [x, y], size * 1.3, colour, 0.4)
  apart(pen, { globalCompositeOperation: 'lighter', lineCap: 'round' }, () => {
    for (let i = 0; i < 22; i++) {
      const turn = (i * Math.PI) / 11
      const far = size * (i % 2 ? 1 : 0.72)
      const line = pen.createLinearGradient(x, y, x + Math.cos(turn) * far, y + Math.sin(turn) * far)
      line.addColorStop(0.2, fade(colour, 0))
      line.addColorStop(1, mix(colour, '#ffffff', 0.4))
      pen.strokeStyle = line
      pen.lineWidth = 2.6
      pen.beginPath()
      pen.moveTo(x, y)
      pen.lineTo(x + Math.cos(turn) * far, y + Math.sin(turn) * far)
      pen.stroke()
      sparkle(pen, [x + Math.cos(turn) * far, y + Math.sin(turn) * far], size * 0.06, colour)
    }
  })
}

export const reels = (colour: string) => reelGround(theme, REELS, colour)

/** Copper around the reels, overgrown at its corners. */
export async function frame(inlay: string): Promise<Picture> {
  const flower = await figure('🌺', 128)
  return reelFrame(theme, { window: REELS, margin: 84, thick: 20, inlay }, (pen, w, h) => {
    for (const [x, y, turn] of [
      [-10, -10, -45],
      [w + 10, -10, 45],
      [-10, h + 4, -135],
      [w + 10, h + 4, 135],
    ] as const) {
      const upper = y < 0
      for (const [off, length, green] of [
        [-62, 62, 1],
        [62, 62, 3],
        [-30, 72, 0],
        [30, 72, 2],
      ] as const)
        leaf(pen, [x, y], length, turn + off, { colour: GREENS[green]! })
      if (upper) fan(pen, [x, y], 72, { count: 3, spread: 44, turn, colours: ['#ffd23a', '#ff2f8e'] })
      apart(pen, { shadowColor: 'rgba(16,0,24,.6)', shadowBlur: 7 }, () => {
        pen.translate(x, y)
        pen.rotate((turn * Math.PI) / 180)
        pen.drawImage(flower, -29, -29, 58, 58)
      })
    }
  })
}
