/*
 * Paints what stands still around the reels: their ground, the overgrown frame and a phial that
 * shows the number of ways. The ground and the body of the frame come from shared recipes, and the
 * frame adds its growth in a callback that gets the width and the height. There the vines go first
 * and the toadstools and flowers on top of them.
 */
import { apart, around, chance, down, fill, type Pen, type Picture, type Point, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame, reelGround } from '../recipes/frame'
import { paragraph, write } from '../recipes/lettering'
import { relief } from '../recipes/light'
import { border } from '../recipes/panel'
import { theme } from './theme'

export const reels = () => reelGround(theme)

/** A twig with leaves that winds along a side of the frame. */
function vine(pen: Pen, from: Point, to: Point, seed: number): void {
  const random = chance(seed)
  // The twig is drawn along a straight axis and then turned into place, so the wave and the leaves
  // need to know no direction.
  const length = Math.hypot(to[0] - from[0], to[1] - from[1])
  apart(pen, {}, () => {
    pen.translate(from[0], from[1])
    pen.rotate(Math.atan2(to[1] - from[1], to[0] - from[0]))
    // 9 to either side, with a whole wave about 163 long. It is 0 at the start, so the twig begins
    // exactly at its corner.
    const wave = (x: number) => Math.sin(x / 26) * 9
    for (const [lineWidth, strokeStyle] of [
      [9, '#0c2a12'],
      [6, '#3f9c2a'],
      [2, '#b8f05a'],
    ] as const)
      apart(pen, { lineWidth, strokeStyle }, () => {
        pen.beginPath()
        for (let x = 0; x <= length; x += 3) pen.lineTo(x, wave(x))
        pen.stroke()
      })
    // The first leaf sits at 10, the next ones 20 to 34 further on.
    for (let x = 10; x < length; x += 20 + random() * 14)
      apart(pen, { shadowColor: 'rgba(0,0,0,.5)', shadowBlur: 3 }, () => {
        const size = 8 + random() * 7
        // Moves to the twig itself: the same wave places the leaves and bends the line.
        pen.translate(x, wave(x))
        // To one side or the other, by 0.7 to 1.6, so that no leaf lies along the twig.
        pen.rotate((random() > 0.5 ? 1 : -1) * (0.7 + random() * 0.9))
        // The gradient is made after the move and the turn, so it runs across the leaf, whichever
        // way that points.
        fill(pen, down(pen, -size, size, ['#d4ff6a', '#4fb02a', '#0f5a24']), () => {
          pen.moveTo(0, 0)
          pen.quadraticCurveTo(size, -size * 0.9, size * 2.1, 0)
          pen.quadraticCurveTo(size, size * 0.9, 0, 0)
        })
      })
  })
}

/** Vines grow over the corners of the frame, and toadstools on them. */
export async function frame(): Promise<Picture> {
  // Fetched first, because the callback below paints without waiting.
  const [cap, lotus] = await Promise.all([figure('🍄', 128), figure('🪷', 128)])
  return reelFrame(theme, { inlay: '#6a2fc0' }, (pen, width, height) => {
    for (const [x, side] of [
      [-13, 1],
      [width + 13, -1],
    ] as const)
      for (const [y, up] of [
        [-13, 1],
        [height + 13, -1],
      ] as const) {
        // From each corner, 13 outside the frame, one twig runs 230 inwards and one 150 up or down
        // the side. The seed comes from the corner, and 900 and 950 keep its two twigs from
        // looking alike.
        vine(pen, [x, y], [x + side * 230, y], x + y + 900)
        vine(pen, [x, y], [x, y + up * 150], x + y + 950)
      }
    for (const [picture, x, y, size, turn] of [
      [cap, -12, -16, 58, -0.3],
      [cap, 22, -20, 36, 0.15],
      [cap, width + 12, -16, 58, 0.3],
      [cap, width - 22, -20, 36, -0.15],
      [lotus, -14, height - 4, 54, -0.2],
      [lotus, width + 14, height - 4, 54, 0.2],
    ] as const)
      apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 6, shadowOffsetY: 3 }, () => {
        // Moved, then turned, then drawn around 0, so each figure turns about its own middle.
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(picture, -size / 2, -size / 2, size, size)
      })
  })
}

/** A phial with the number of ways, beside the reels. */
export function ways(): Picture {
  const [width, height] = [74, 244]
  const flat = paint(width, height, (pen) => {
    // The cork reaches down to 34 and the glass begins at 26, so the glass has to come later to
    // cover its foot.
    fill(pen, down(pen, 4, 30, ['#f0b878', '#a8642a', '#6a3a14']), () => pen.roundRect(21, 4, 32, 30, 7))
    const glass = () => pen.roundRect(10, 26, width - 20, height - 36, 27)
    // This fill is there for its shadow; the next one covers it with the colour of the brew.
    apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: 8, shadowOffsetY: 3 }, () => fill(pen, theme.deep, glass))
    fill(pen, around(pen, [width * 0.4, 110], 130, ['#d06aff', '#7a1fc4', '#2c0860']), glass)
    border(pen, glass, { top: 26, bottom: height - 10, width: 7, metal: theme.metal })
    // The digits stand one below the other, at 82, 126 and 170, and the word follows at 202.
    for (const [i, digit] of [...'243'].entries())
      write(pen, digit, width / 2, 82 + i * 44, { size: 45, face: 'titan', weight: 0.75 })
    paragraph(pen, 'WAYS', width / 2, 202, { size: 15, colour: '#f6ffd6' })
  })
  // Applied to the finished picture, so cork, glass and digits are raised together.
  return relief(flat, { depth: 2, strength: 0.25 })
}
