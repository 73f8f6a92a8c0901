/*
 * Paints the studio's logo: the upper half of a coin with rays, a golden horizon, and the name
 * below. Everything that belongs to the sun is drawn under a clip that ends at the horizon; the
 * clip is lifted before the line and the lettering.
 */
import { GILT } from '../panel/surface'
import { apart, around, down, fade, glow, oval, type Picture, paint, sparkle } from '../recipes/canvas'
import { write } from '../recipes/lettering'

/** Who made this: a coin that goes down like the sun. */
export function studio(): Picture {
  return paint(560, 240, (pen) => {
    const [x, y, radius] = [280, 128, 74]
    pen.save()
    pen.beginPath()
    pen.rect(0, 0, 560, y)
    pen.clip()
    glow(pen, [x, y], 126, '#ff8a3c', 0.8)
    apart(pen, { fillStyle: fade('#ffc86a', 0.85) }, () => {
      pen.translate(x, y)
      // Thirteen rays, 15 degrees apart, from the right over the top to the left. Even ones are
      // longer, so both outermost rays and the middle one are long.
      for (let i = 0; i <= 12; i++) {
        pen.save()
        pen.rotate((-Math.PI * i) / 12)
        pen.beginPath()
        pen.moveTo(radius + 10, -3)
        pen.lineTo(radius + (i % 2 ? 28 : 44), 0)
        pen.lineTo(radius + 10, 3)
        pen.fill()
        pen.restore()
      }
    })
    const disc = (size: number, fill: string | CanvasGradient) => oval(pen, fill, [x, y], size)
    // Each disc covers the one before except for its rim: 2 px dark, 9 px gilt, 2 px brown, then
    // the face.
    disc(radius, '#5c2500')
    disc(radius - 2, down(pen, y - radius, y, GILT))
    disc(radius - 11, '#9a5c10')
    disc(radius - 13, around(pen, [x - 16, y - 44], 90, ['#fff6c0', [0.4, '#ffc93c'], '#e0780a']))
    apart(pen, { strokeStyle: fade('#9a5206', 0.8), lineWidth: 5 }, () => {
      for (const half of [12, 30, 48]) {
        pen.beginPath()
        pen.arc(x, y, half, Math.PI, 0)
        pen.stroke()
      }
    })
    pen.restore()
    pen.fillStyle = down(pen, y - 2, y + 3, ['#fff6c0', '#d98e12'])
    pen.fillRect(96, y - 2, 368, 4)
    sparkle(pen, [322, 74], 16)
    write(pen, 'DUSK & DIME', 280, 194, { size: 58, face: 'lilita' })
    // Letter spacing also follows the last letter, which pulls centred text about 4.5 px to the
    // left; x 284 instead of 280 makes up for most of it.
    apart(pen, { font: '17px paytone', textAlign: 'center', fillStyle: '#d8c2f6', letterSpacing: '9px' }, () =>
      pen.fillText('GAMES', 284, 228),
    )
  })
}
