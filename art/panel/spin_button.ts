/*
 * Draws the spin button from the back to the front: the ring of lamps, the ball over its middle,
 * then two arrows if wanted. Both the ring and the ball are drawn around the origin, which must be
 * moved to the middle first.
 */
import { apart, down, fade, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { ball, type Look } from './round_button'
import { bulb, GILT, GREEN } from './surface'

/**
 * The button that the whole panel is built around: a ring of lamps, and a green ball with arrows that chase each other.
 * A counter needs their place.
 */
export function spinButton(look: Look, arrows = true): Picture {
  const size = 176
  const pressed = look === 'down'
  return paint(size, size, (pen) => {
    pen.translate(size / 2, size / 2 - 2)
    // The radius is 81, so the ball ends at 62.4 and the gold begins at 75.7; the lamps sit
    // between them at 68.9.
    const radius = size / 2 - 7
    lampRing(pen, radius, pressed)
    ball(pen, radius * 0.77, GREEN, look, 0.09)
    if (!arrows) return
    pen.translate(0, pressed ? 2 : 0)
    // The arrows leave the middle to the caption.
    const reach = radius * 0.57
    for (const half of [0, Math.PI])
      for (const [colour, shift] of [
        [fade('#04380f', 0.6), 2.5],
        [fade('#fbffe0', pressed ? 0.55 : 0.92), 0],
      ] as const)
        apart(pen, { strokeStyle: colour, fillStyle: colour, lineWidth: 7, lineCap: 'butt' }, () => {
          // Shifting before turning keeps the dark copy below both arrows; after the half turn it
          // would move up.
          pen.translate(0, shift)
          pen.rotate(half)
          pen.beginPath()
          pen.arc(0, 0, reach, -2.55, -0.72)
          pen.stroke()
          // Now the x axis runs through the arc's end and y points onwards along it. The head
          // starts at -2 to overlap the line.
          pen.rotate(-0.72)
          pen.beginPath()
          pen.moveTo(reach - 11, -2)
          pen.lineTo(reach + 11, -2)
          pen.lineTo(reach, 14)
          pen.fill()
        })
  })
}

export function lampRing(pen: Pen, radius: number, pressed: boolean): void {
  const disc = (part: number, fill: Pen['fillStyle']) => oval(pen, fill, [0, 0], radius * part)
  const gold = down(pen, -radius, radius, GILT)
  apart(pen, { shadowColor: 'rgba(4,0,16,.85)', shadowBlur: 9, shadowOffsetY: 4 }, () => disc(1, '#4a1c00'))
  disc(0.985, gold)
  disc(0.935, '#4a0d18')
  disc(0.925, down(pen, -radius, radius, ['#7a0d3a', [0.5, '#c01a4a'], '#e8425a']))
  for (let i = 0; i < 18; i++) {
    const turn = (i * Math.PI) / 9
    bulb(pen, Math.cos(turn) * radius * 0.85, Math.sin(turn) * radius * 0.85, pressed ? 3 : 3.7, '#ffd24a')
  }
}
