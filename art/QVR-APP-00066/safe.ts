/*
 * Paints a safe from plain shapes, layer upon layer: glow, body, feet, inside, frame, and then
 * either sparkles or a door with its wheel. Open and shut share the body and part ways after it.
 * The ingot and the wheel can be used alone: one is placed by the middle of its foot, the other by
 * moving the pen to its hub first.
 */
import { rays } from '../recipes/backdrop'
import { apart, around, down, fill, glow, oval, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { border } from '../recipes/panel'
import { BRASS, STEEL } from '../recipes/theme'

/** A bar of gold that stands on its longer side, half as wide as told. */
export function ingot(pen: Pen, x: number, y: number, half: number): void {
  // Both follow from the half width: a half of 19 gives a foot of 38, a top of about 27 and a
  // height of about 20. As y is the foot, ingots of any size stand on one line.
  const [top, high] = [half * 0.72, half * 1.04]
  pen.fillStyle = down(pen, y - high, y, ['#fff6b8', '#ffc52e', '#b8690a'])
  pen.strokeStyle = '#6a3202'
  pen.lineWidth = half * 0.1
  pen.beginPath()
  pen.moveTo(x - half, y)
  pen.lineTo(x - top, y - high)
  pen.lineTo(x + top, y - high)
  pen.lineTo(x + half, y)
  pen.closePath()
  pen.fill()
  pen.stroke()
}

interface SafeLook {
  open?: boolean
  /** Of its wheel, in radians. */
  turn?: number
  /** 0 to 1 */
  light?: number
}

/** Spokes with knobs around a hub; (0, 0) is the middle. */
export function wheel(pen: Pen, radius: number, spokes: number, turn: number): void {
  // All dark spokes with their shadows come before any gold. In a single pass the shadow of each
  // spoke would fall on its golden neighbour.
  apart(pen, { shadowColor: 'rgba(0,0,0,.6)', shadowBlur: radius * 0.15, shadowOffsetY: radius * 0.08 }, () => {
    pen.rotate(turn)
    pen.strokeStyle = '#6a3a04'
    pen.lineWidth = radius * 0.2
    for (let i = 0; i < spokes; i++) {
      // The turns add up, 72 degrees each for five spokes, and end where they began.
      pen.rotate((2 * Math.PI) / spokes)
      pen.beginPath()
      pen.moveTo(0, 0)
      pen.lineTo(0, -radius)
      pen.stroke()
    }
  })
  apart(pen, {}, () => {
    pen.rotate(turn)
    for (let i = 0; i < spokes; i++) {
      pen.rotate((2 * Math.PI) / spokes)
      pen.fillStyle = down(pen, -radius, 0, ['#fff0a8', '#e09a1e', '#a8620c'])
      pen.fillRect(-radius * 0.07, -radius, radius * 0.14, radius)
      pen.fillStyle = around(pen, [-radius * 0.05, -radius * 1.05], radius * 0.22, ['#fff6cc', '#f0a41c', '#8a4a06'])
      pen.beginPath()
      // Seven radians is more than a full turn, which the canvas draws as one whole circle.
      pen.arc(0, -radius, radius * 0.17, 0, 7)
      pen.fill()
    }
  })
  // Painted last to cover the place where the spokes meet, and outside the turning, so its
  // highlight stays at the upper left.
  pen.fillStyle = around(pen, [-radius * 0.1, -radius * 0.12], radius * 0.45, ['#fff6cc', '#f0a41c', '#7a3a02'])
  pen.beginPath()
  pen.arc(0, 0, radius * 0.34, 0, 7)
  pen.fill()
}

/** A steel safe as large as a cell. Its door is shut, or stands open before the light of gold. */
export const safe = ({ open = false, turn = 0, light = 0 }: SafeLook = {}): Picture =>
  paint(172, 152, (pen) => {
    if (light) glow(pen, [86, 76], 88, '#ffd23a', light * 0.9)
    const body = () => pen.roundRect(20, 11, 132, 124, 14)
    // The shadow needs this plain body, since what follows is clipped to the same outline and
    // could cast none outside it.
    apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 9, shadowOffsetY: 5 }, () => fill(pen, '#0e1220', body))
    for (const x of [34, 118]) {
      pen.fillStyle = '#1c2236'
      pen.fillRect(x, 132, 22, 11)
    }
    pen.save()
    pen.beginPath()
    body()
    pen.clip()
    if (open) {
      // It is lined with dark velvet, before which an amount can be read.
      pen.fillStyle = around(pen, [86, 140], 130, ['#e0781e', [0.22, '#9a1238'], [0.6, '#4a0420'], '#1c0210'])
      pen.fillRect(0, 0, 172, 152)
      rays(pen, [86, 136], 120, '#ff9a4a', { count: 16, strength: 0.22 })
      // The feet are 38 wide and 38 apart, so the three bars touch: 29 to 67, 67 to 105, 105 to
      // 143.
      for (const side of [-1, 0, 1]) ingot(pen, 86 + side * 38, 128, 19)
    } else {
      pen.fillStyle = down(pen, 11, 135, ['#aab6d0', [0.5, '#5f6d92'], '#2c3552'])
      pen.fillRect(0, 0, 172, 152)
    }
    // The clip must end here, or it would cut off whatever part of the frame lies outside the
    // body.
    pen.restore()
    border(pen, body, { top: 11, bottom: 135, width: 8, metal: STEEL })
    if (open) {
      for (const [x, y] of [
        [44, 34],
        [128, 30],
        [136, 84],
      ] as const)
        sparkle(pen, [x, y], 11, '#fff6b0')
      // An open safe has no door to draw, so turn changes nothing on it.
      return
    }
    const face = () => pen.roundRect(36, 27, 100, 92, 10)
    fill(pen, around(pen, [70, 50], 100, ['#c8d2e6', '#7b89ac', '#414c6c']), face)
    border(pen, face, { top: 27, bottom: 119, width: 4, metal: BRASS })
    for (const [x, y] of [
      [46, 37],
      [126, 37],
      [46, 109],
      [126, 109],
    ] as const)
      oval(pen, around(pen, [x - 1, y - 1], 5, ['#ffffff', '#6a7696']), [x, y], 3.6)
    // The wheel draws around (0, 0), so the origin moves to the middle of the body: 20 + 66 and 11
    // + 62.
    pen.translate(86, 73)
    wheel(pen, 30, 5, turn)
  })
