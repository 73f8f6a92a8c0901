/*
 * Paints a round button from nested discs, each covering the middle of the one before, so what
 * stays visible of each is a ring. The ball is drawn around the current origin, so a caller must
 * move there first. The button does this, then scales the pen so that a sign's unit circle fits
 * the face, and draws the sign twice: a dark, thickened copy below and a white one on top.
 */
import { apart, around, down, fade, mix, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import type { Sign } from './signs'
import { type Candy, GILT } from './surface'

export type Look = 'up' | 'down'

/** A glass ball in a golden ring. Its middle is (0, 0). */
export function ball(pen: Pen, radius: number, { light, main, deep }: Candy, look: Look = 'up', rim = 0.13): void {
  const pressed = look === 'down'
  const ring = radius * rim
  apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: radius * 0.14, shadowOffsetY: radius * 0.07 }, () =>
    oval(pen, '#4a1c00', [0, 0], radius),
  )
  oval(pen, down(pen, -radius, radius, GILT), [0, 0], radius - 1.2)
  apart(pen, { strokeStyle: 'rgba(255,255,235,.8)', lineWidth: Math.max(0.8, ring * 0.14) }, () => {
    pen.beginPath()
    pen.arc(0, 0, radius - 1 - ring * 0.2, 0, 7)
    pen.stroke()
  })
  const inner = radius - ring
  oval(pen, down(pen, -inner, inner, ['#3a1400', '#9a5c10']), [0, 0], inner)
  // With radius 100 and rim 0.13, the ring is 13, the inner disc 87 and the face 84.4; at least 1
  // unit of dark groove stays on small balls.
  const face = inner - Math.max(1, ring * 0.2)
  const tone = (colour: string) => (pressed ? mix(colour, deep, 0.38) : colour)
  oval(
    pen,
    around(pen, [0, face * 0.5], face * 1.6, [
      tone(light),
      [0.3, tone(mix(light, main, 0.6))],
      [0.7, tone(main)],
      mix(main, deep, pressed ? 0.9 : 0.6),
    ]),
    [0, 0],
    face,
  )
  // A clip can only shrink, so the restore at the end is what frees the pen for the sign.
  pen.save()
  pen.beginPath()
  pen.arc(0, 0, face, 0, 7)
  pen.clip()
  apart(
    pen,
    {
      strokeStyle: fade(mix(deep, '#000000', 0.5), pressed ? 0.85 : 0.5),
      lineWidth: face * (pressed ? 0.22 : 0.08),
      filter: `blur(${face * 0.06}px)`,
    },
    () => {
      pen.beginPath()
      // The stroke is centred on the clipped edge, so only its inner part shows. Moved down, it is
      // thickest at the top, as in a hollow; moved up, at the bottom.
      pen.arc(0, pressed ? face * 0.06 : -face * 0.02, face, 0, 7)
      pen.stroke()
    },
  )
  pen.beginPath()
  pen.ellipse(0, -face * 0.5, face * 0.74, face * 0.42, 0, 0, 7)
  pen.fillStyle = down(pen, -face * 0.95, -face * 0.08, [fade('#ffffff', pressed ? 0.3 : 0.78), fade('#ffffff', 0.04)])
  pen.fill()
  pen.restore()
}

/** A round button with a white sign on it. */
export function roundButton(size: number, colours: Candy, sign: Sign, look: Look = 'up', part = 0.44): Picture {
  return paint(size, size, (pen) => {
    // At size 200 the middle is at y 97 and the radius 91: 6 units stay free above and 12 below,
    // where the shadow falls.
    pen.translate(size / 2, size / 2 - size * 0.015)
    const radius = size / 2 - size * 0.045
    ball(pen, radius, colours, look)
    pen.translate(0, look === 'down' ? size * 0.02 : 0)
    pen.scale(radius * part, radius * part)
    const edge = mix(colours.deep, '#000000', 0.35)
    apart(pen, { fillStyle: edge, strokeStyle: edge, lineWidth: 0.34 }, () => {
      pen.translate(0, 0.1)
      thick(pen, sign)
    })
    apart(pen, { fillStyle: '#ffffff', strokeStyle: '#ffffff' }, () => sign(pen))
  })
}

/** The sign with a margin, from copies around it. */
function thick(pen: Pen, sign: Sign): void {
  // Twelve copies about 30 degrees apart, as 12 * 0.52 = 6.24 ends the loop.
  for (let turn = 0; turn < 6.2; turn += 0.52)
    apart(pen, {}, () => {
      pen.translate(Math.cos(turn) * 0.13, Math.sin(turn) * 0.13)
      sign(pen)
    })
}
