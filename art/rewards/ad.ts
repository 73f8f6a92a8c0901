/*
 * Paints a small cinema stage on a fixed canvas, and separate pieces to go with it. The stage is
 * built from back to front, so the order of calls decides what covers what: screen and beams,
 * curtains, the pelmet over their tops, and the bulbs last. Curtains and pelmet take their
 * measures from one shared box inside the frame.
 */
import { type Box, bulbs, inset, plate, within } from '../panel/surface'
import { along, apart, around, down, fade, fill, type Pen, type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'

const [WIDTH, HEIGHT] = [820, 500]

/** A little cinema: a lit screen between red curtains. */
export function screen(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    const frame: Box = { x: 14, y: 8, width: WIDTH - 28, height: HEIGHT - 32, radius: 40 }
    plate(pen, frame, { rim: 18, body: ['#240a52', '#0c0326'], shadow: 18 })
    const bed = inset(frame, 20)
    within(pen, bed, () => {
      pen.fillStyle = around(pen, [WIDTH / 2, HEIGHT * 0.5], 380, [
        '#f3e6ff',
        [0.35, '#b98cf5'],
        [0.75, '#5a2ab0'],
        '#240a52',
      ])
      pen.fillRect(0, 0, WIDTH, HEIGHT)
      // Light falls from the projector.
      for (const [from, wide] of [
        [-0.5, 0.16],
        [-0.12, 0.2],
        [0.28, 0.14],
      ] as const)
        fill(pen, fade('#ffffff', 0.1), () => {
          pen.moveTo(WIDTH / 2, -60)
          // The first beam lands from 410 - 450 = -40 to 410 - 306 = 104.
          pen.lineTo(WIDTH / 2 + from * 900, HEIGHT)
          pen.lineTo(WIDTH / 2 + (from + wide) * 900, HEIGHT)
        })
      // The right curtain is the left one mirrored about the canvas. This fits because the frame
      // leaves 14 free on both sides; off centre, the right curtain would miss its edge.
      for (const side of [0, 1]) {
        pen.save()
        if (side) {
          pen.translate(WIDTH, 0)
          pen.scale(-1, 1)
        }
        curtain(pen, bed)
        pen.restore()
      }
      pelmet(pen, bed)
    })
    bulbs(pen, inset(frame, 9.5), 60, 3.6, ['#ffe27a', '#ff9d4a'])
  })
}

function curtain(pen: Pen, { x, y, height }: Box): void {
  const folds = 6
  // Inner folds come first, so each one nearer the edge overlaps its neighbour. Right edges are 26
  // apart at the top but 14 at the bottom, which gathers the cloth sideways.
  for (let i = folds - 1; i >= 0; i--) {
    const left = x + i * 26
    pen.beginPath()
    pen.moveTo(left - 4, y)
    pen.lineTo(left + 40, y)
    pen.bezierCurveTo(
      left + 44,
      y + height * 0.45,
      left + 10 - i * 9,
      y + height * 0.62,
      left + 24 - i * 12,
      y + height,
    )
    pen.lineTo(left - 24 - i * 10, y + height)
    pen.closePath()
    pen.fillStyle = along(
      pen,
      [left - 8, 0],
      [left + 38, 0],
      ['#7a0626', [0.45, '#f0365a'], [0.6, '#d01c44'], '#6a0420'],
    )
    pen.fill()
  }
  // A cord holds it back.
  const cord = () => {
    pen.beginPath()
    pen.moveTo(x - 8, y + height * 0.7)
    pen.quadraticCurveTo(x + 76, y + height * 0.71, x + 119, y + height * 0.6)
    pen.stroke()
  }
  apart(pen, { lineCap: 'round', strokeStyle: '#5a2300', lineWidth: 17, shadowColor: '#2a0010', shadowBlur: 10 }, cord)
  apart(pen, { lineCap: 'round', strokeStyle: '#e09a1c', lineWidth: 12 }, cord)
  apart(pen, { lineCap: 'round', strokeStyle: '#ffe48a', lineWidth: 4 }, cord)
}

function pelmet(pen: Pen, { x, y, width }: Box): void {
  const scallops = 8
  const wide = width / scallops
  pen.beginPath()
  pen.moveTo(x, y)
  pen.lineTo(x + width, y)
  pen.lineTo(x + width, y + 50)
  // Runs from right to left, each bow starting where the last ended. A control point at 92 pulls
  // its middle down to 71.
  for (let i = scallops; i > 0; i--) pen.quadraticCurveTo(x + (i - 0.5) * wide, y + 92, x + (i - 1) * wide, y + 50)
  pen.closePath()
  apart(pen, { shadowColor: 'rgba(4,0,20,.8)', shadowBlur: 14, shadowOffsetY: 5 }, () => {
    pen.fillStyle = down(pen, y, y + 80, ['#ff5a7a', [0.5, '#c8163e'], '#7a0626'])
    pen.fill()
  })
  apart(pen, { strokeStyle: '#f3b93c', lineWidth: 6 }, () => pen.stroke())
  apart(pen, { strokeStyle: '#fff3bd', lineWidth: 2 }, () => pen.stroke())
}

/** Points to the film. */
export const play = (pen: Pen): void => {
  // Measured in units, outline included, so the caller scales the pen and sets both colours.
  // Filling last hides the inner half of the outline.
  pen.beginPath()
  pen.moveTo(-0.5, -0.85)
  pen.lineTo(0.95, 0)
  pen.lineTo(-0.5, 0.85)
  pen.closePath()
  pen.lineWidth = 0.3
  pen.stroke()
  pen.fill()
}

/** Something that belongs into a cinema. */
export async function prop(thing: string): Promise<Picture> {
  const one = await figure(thing, 230)
  return paint(250, 250, (pen) =>
    apart(pen, { shadowColor: 'rgba(4,0,20,.7)', shadowBlur: 12, shadowOffsetY: 6 }, () => pen.drawImage(one, 10, 6)),
  )
}
