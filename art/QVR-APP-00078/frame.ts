import { along, apart, down, fill, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { emoji } from '../recipes/emoji'
import { reelGround, type Window, windowSize } from '../recipes/frame'
import { BAMBOO, theme } from './theme'

const WINDOW: Window = { cols: 5, rows: 4, cell: [172, 126], gap: 4 }
const [WIDE, HIGH] = windowSize(WINDOW)

/** What the symbols run on: by day, and in the free games of water, of fire and of both. */
export const reels = (): Picture => reelGround(theme, WINDOW, '#0f7480')
export const freeReels = (kind: number): Picture => {
  const [deep, main] = (
    [
      ['#031a4a', '#1560b8'],
      ['#2a0608', '#8f2418'],
      ['#160a3a', '#55308f'],
    ] as const
  )[kind]!
  return reelGround({ ...theme, deep }, WINDOW, main)
}

/** A cane of bamboo between two points. */
function cane(pen: Pen, from: Point, to: Point, thick: number): void {
  const long = Math.hypot(to[0] - from[0], to[1] - from[1])
  apart(pen, {}, () => {
    pen.translate(...from)
    pen.rotate(Math.atan2(to[1] - from[1], to[0] - from[0]))
    apart(pen, { shadowColor: 'rgba(0,10,14,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () =>
      fill(pen, BAMBOO.dark, () => pen.roundRect(0, -thick / 2 - 1.5, long, thick + 3, thick * 0.4)),
    )
    pen.fillStyle = down(pen, -thick / 2, thick / 2, [
      '#8d8a2c',
      [0.16, '#d8d060'],
      [0.34, '#fbf8b4'],
      [0.55, '#c6bb4c'],
      '#5d5414',
    ])
    pen.beginPath()
    pen.roundRect(0, -thick / 2, long, thick, thick * 0.4)
    pen.fill()
    const joints = Math.max(2, Math.round(long / 118))
    for (let i = 1; i < joints; i++) {
      const x = (i * long) / joints
      pen.fillStyle = 'rgba(60,50,6,.75)'
      pen.fillRect(x - 1.5, -thick / 2, 3, thick)
      pen.fillStyle = 'rgba(255,255,214,.8)'
      pen.fillRect(x + 2, -thick / 2 + 1, 3, thick - 2)
    }
  })
}

/** Rope around the place where canes cross. */
function lashing(pen: Pen, x: number, y: number, size: number): void {
  for (const turn of [-0.785, 0.785])
    for (let i = -2; i <= 2; i++)
      apart(
        pen,
        {
          strokeStyle: along(pen, [x - size, y], [x + size, y], ['#6b3a12', '#f0c27a', '#7a4518']),
          lineWidth: size * 0.2,
        },
        () => {
          pen.translate(x, y)
          pen.rotate(turn)
          pen.beginPath()
          pen.moveTo(-size, i * size * 0.23)
          pen.lineTo(size, i * size * 0.23)
          pen.stroke()
        },
      )
}

/** How far the frame reaches beyond the reels. */
const MARGIN = 44

/** Canes around the reels, tied at their corners, with flowers. */
export async function frame(): Promise<Picture> {
  const [flower, leaf] = [await emoji('🌺', 96), await emoji('🌿', 96)]
  return paint(WIDE + 2 * MARGIN, HIGH + 2 * MARGIN, (pen) => {
    pen.translate(MARGIN, MARGIN)
    apart(pen, { filter: 'blur(5px)', strokeStyle: 'rgba(0,12,20,.8)', lineWidth: 12 }, () =>
      pen.strokeRect(0, 0, WIDE, HIGH),
    )
    for (const [out, thick] of [
      [23, 15],
      [9, 18],
    ] as const) {
      for (const x of [-out, WIDE + out]) cane(pen, [x, -34], [x, HIGH + 34], thick)
      for (const y of [-out, HIGH + out]) cane(pen, [-36, y], [WIDE + 36, y], thick)
    }
    for (const x of [-15, WIDE + 15]) for (const y of [-15, HIGH + 15]) lashing(pen, x, y, 19)
    for (const side of [-1, 1])
      apart(pen, { shadowColor: 'rgba(0,10,14,.7)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
        pen.translate(WIDE / 2 + side * (WIDE / 2 + 10), -12)
        pen.scale(-side, 1)
        pen.drawImage(leaf, 2, -24, 44, 44)
        pen.drawImage(flower, -28, -30, 58, 58)
        pen.drawImage(flower, 18, -14, 32, 32)
      })
  })
}
