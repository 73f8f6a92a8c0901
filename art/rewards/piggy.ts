/*
 * Paints the piggy bank and, apart from it, its closed eyes. The body parts are first gathered on
 * one canvas, so that the relief treats them as a single lump of clay; the face, the slot and the
 * highlights are painted over the result. Both pictures have the same size and take their places
 * from the same middle, which lets the lids lie over the eyes without any offset. The helpers draw
 * straight onto the pen they are given, so the order of the calls decides what is in front.
 */
import { type Box, boxPath, fillBox, GILT, inset } from '../panel/surface'
import { apart, around, down, oval, type Pen, type Picture, type Point, paint, type Stops } from '../recipes/canvas'
import { relief } from '../recipes/light'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

export const [WIDTH, HEIGHT] = [560, 470]
/**
 * The middle of the body, not of the canvas, which would be 280, 235.
 */
const MIDDLE: Point = [270, 250]

const SKIN: Stops = ['#ffe3ef', [0.22, '#ffb0d2'], [0.55, '#ff6fae'], [0.82, '#d93584'], '#92125a']

/** The piggy bank: glazed, well fed, and without a care. */
export function piggy(): Picture {
  const clay = paint(WIDTH, HEIGHT, (pen) => {
    // Everything before the body oval is partly hidden by it: the root of the tail, the hind feet
    // and the lower ears. The front feet follow after it and stand before the belly.
    tail(pen)
    for (const [x, y] of [
      [142, 396],
      [398, 396],
    ] as const)
      foot(pen, x, y, 0.9)
    for (const side of [-1, 1]) ear(pen, side)
    oval(pen, around(pen, [196, 152], 330, SKIN), MIDDLE, 212, 178)
    for (const [x, y] of [
      [190, 410],
      [350, 410],
    ] as const)
      foot(pen, x, y, 1)
  })
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(relief(clay, { depth: 10, light: '#fff0fa', dark: '#7a0a5e', strength: 0.5 }), 0, 0)
    face(pen)
    slot(pen)
    // Light on the glaze
    apart(pen, { filter: 'blur(5px)' }, () => oval(pen, 'rgba(255,255,255,.75)', [160, 150], 62, 30, -0.6))
    oval(pen, 'rgba(255,255,255,.75)', [118, 214], 9, 15, 0.35)
    apart(pen, { filter: 'blur(7px)' }, () => oval(pen, 'rgba(255,190,240,.4)', [400, 330], 24, 60, 0.7))
  })
}

function foot(pen: Pen, x: number, y: number, size: number): void {
  // `size` changes only the width: at 0.9 a foot is 61.2 wide and still 88 high.
  const box: Box = { x: x - 34 * size, y: y - 50, width: 68 * size, height: 88, radius: 26 }
  fillBox(pen, box, ['#ff7fb6', [0.6, '#e2458f'], '#9c155e'])
  // The hoof ends at y + 38, exactly where the foot does (y - 50 + 88).
  fillBox(pen, { ...box, y: y + 14, height: 24, radius: 12 }, ['#a3175f', '#5e0838'])
}

function ear(pen: Pen, side: number): void {
  apart(pen, {}, () => {
    pen.translate(MIDDLE[0] + side * 132, 106)
    // Mirroring comes before the turn, so that the turn is mirrored as well and both ears lean
    // away from the head.
    pen.scale(side, 1)
    pen.rotate(0.32)
    const flap = (grow: number) => {
      pen.beginPath()
      pen.moveTo(-52 * grow, 44 * grow)
      pen.quadraticCurveTo(-46 * grow, -66 * grow, 34 * grow, -80 * grow)
      pen.quadraticCurveTo(66 * grow, -20 * grow, 46 * grow, 52 * grow)
      pen.closePath()
    }
    flap(1)
    pen.fillStyle = down(pen, -80, 50, ['#ffa5cd', '#f0559f', '#b81f70'])
    pen.fill()
    // Shrinks around the origin of the ear, which leaves a rim of the outer flap all round.
    flap(0.62)
    pen.fillStyle = down(pen, -50, 40, ['#c92a7c', '#ff86bd'])
    pen.fill()
  })
}

function tail(pen: Pen): void {
  const curl = () => {
    pen.beginPath()
    pen.moveTo(462, 262)
    pen.bezierCurveTo(520, 262, 536, 210, 506, 204)
    pen.bezierCurveTo(476, 200, 480, 248, 516, 240)
    pen.bezierCurveTo(540, 234, 546, 206, 540, 186)
    pen.stroke()
  }
  // One curve in two widths: 23 under 15 leaves a dark edge of 4 on both sides.
  apart(pen, { strokeStyle: '#a3175f', lineWidth: 23 }, curl)
  apart(pen, { strokeStyle: '#ff8dc0', lineWidth: 15 }, curl)
}

function face(pen: Pen): void {
  for (const side of [-1, 1]) {
    const x = MIDDLE[0] + side * 82
    apart(pen, { filter: 'blur(6px)' }, () => oval(pen, 'rgba(255,60,120,.55)', [x + side * 34, 286], 32, 19))
    oval(pen, '#2a0620', [x, 222], 25, 32)
    oval(pen, around(pen, [x, 244], 26, ['#a04bd8', '#4a1278', '#22061c']), [x, 228], 20, 24)
    // Not multiplied by `side`: both eyes catch the light at their left, as if from one lamp.
    oval(pen, '#ffffff', [x - 7, 210], 9.5, 11)
    oval(pen, 'rgba(255,255,255,.85)', [x + 8, 236], 4.5, 5)
    apart(pen, { strokeStyle: '#9c155e', lineWidth: 7 }, () => {
      pen.beginPath()
      // The brow is centred on the top of its circle and shifted by 0.15 outwards, so the two tilt
      // in opposite directions.
      pen.arc(x, 206, 36, -Math.PI / 2 - 0.62 + side * 0.15, -Math.PI / 2 + 0.62 + side * 0.15)
      pen.stroke()
    })
  }
  apart(pen, { strokeStyle: '#8c0f52', lineWidth: 8 }, () => {
    pen.beginPath()
    // Angles grow clockwise on a canvas, so this arc runs through the bottom of the circle and
    // makes a smile.
    pen.arc(MIDDLE[0], 316, 56, 0.45, Math.PI - 0.45)
    pen.stroke()
  })
  apart(pen, { shadowColor: 'rgba(110,5,70,.7)', shadowBlur: 12, shadowOffsetY: 7 }, () =>
    oval(pen, '#d43b86', [MIDDLE[0], 290], 66, 48),
  )
  oval(pen, around(pen, [MIDDLE[0] - 22, 266], 92, ['#ffe9f3', [0.45, '#ffb3d4'], '#f5679f']), [MIDDLE[0], 287], 64, 45)
  for (const side of [-1, 1]) {
    oval(pen, '#7d0a48', [MIDDLE[0] + side * 24, 290], 11, 16)
    oval(pen, '#b01f69', [MIDDLE[0] + side * 24, 294], 8, 11)
  }
  apart(pen, { filter: 'blur(2px)' }, () => oval(pen, 'rgba(255,255,255,.8)', [MIDDLE[0] - 16, 257], 30, 7, -0.12))
}

/** The slot in its back, in gold, and a coin that wants in. */
function slot(pen: Pen): void {
  apart(pen, {}, () => {
    // The coin is drawn twice in the same place. This one lies behind the rim; the second covers
    // the rim again, but only down to 91, the middle of the rim. So the coin seems to stand in the
    // slot, and both drawings must keep the same place, scale and tilt.
    pen.translate(MIDDLE[0], 62)
    pen.scale(1, 0.92)
    drawCoin(pen, 46, GOLD_COIN, 0.03)
  })
  const rim: Box = { x: MIDDLE[0] - 78, y: 74, width: 156, height: 34, radius: 17 }
  fillBox(pen, rim, GILT)
  fillBox(pen, inset(rim, 7), ['#2c0618', '#7a1048'])
  apart(pen, {}, () => {
    // The clip is set before the pen moves, so its box is measured on the canvas and not from the
    // coin.
    boxPath(pen, { x: rim.x, y: 40, width: rim.width, height: 51, radius: 0 })
    pen.clip()
    pen.translate(MIDDLE[0], 62)
    pen.scale(1, 0.92)
    drawCoin(pen, 46, GOLD_COIN, 0.03)
  })
}

/** Its eyes while they are closed. */
export function lids(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    for (const side of [-1, 1]) {
      const x = MIDDLE[0] + side * 82
      // Reaches 3 beyond the eye on every side (28 by 35 over 25 by 32), at the same 82 from the
      // middle as in face(). If an eye moves, its lid has to move too.
      oval(pen, around(pen, [x - 10, 200], 60, ['#ff9cc8', '#f4649f']), [x, 222], 28, 35)
      apart(pen, { strokeStyle: '#7d0a48', lineWidth: 7 }, () => {
        pen.beginPath()
        pen.arc(x, 212, 24, 0.35, Math.PI - 0.35)
        pen.stroke()
      })
    }
  })
}
