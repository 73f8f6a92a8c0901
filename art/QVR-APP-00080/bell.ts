/*
 * Draws a cowbell as a picture, and the flower that adorns it. cowbell paints on a fixed sheet of
 * 200 by 200, raises it with relief and only then scales it, so bells of different sizes keep the
 * same proportions. blossom draws on the caller's pen instead, so it also serves for frames and
 * beams.
 */
import { along, apart, around, down, fill, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { relief } from '../recipes/light'

const BRONZE = ['#fff6c0', '#f4bf46', '#b5690f', '#ffdf80', '#8a4a08'] as const

/** A cowbell of bronze: narrow shoulders, a wide mouth, a painted flower or room for a number. */
export function cowbell(size = 190, { flower = true, handle = true } = {}): Picture {
  const drawn = paint(200, 200, (pen) => {
    // Drawn first, so the body hides its lower end.
    if (handle)
      apart(pen, { strokeStyle: along(pen, [70, 0], [130, 0], BRONZE), lineWidth: 13 }, () => {
        pen.beginPath()
        pen.roundRect(70, 8, 60, 44, 16)
        pen.stroke()
      })
    // what shows of its inside
    oval(pen, '#2a1204', [100, 182], 86, 13)
    // One outline for two uses, the fill and the clip. Its lower edge reaches 185 in the middle
    // and the dark oval 195, so ten units of the inside show.
    const side = () => {
      pen.moveTo(56, 34)
      pen.quadraticCurveTo(100, 22, 144, 34)
      pen.bezierCurveTo(158, 44, 164, 120, 190, 174)
      pen.quadraticCurveTo(100, 196, 10, 174)
      pen.bezierCurveTo(36, 120, 42, 44, 56, 34)
    }
    fill(
      pen,
      along(pen, [14, 0], [186, 0], ['#8a4a08', [0.2, '#f0b43a'], [0.38, '#fff2b0'], [0.6, '#f0a828'], '#6a3206']),
      side,
    )
    // The bands run from -10 to 210, past the body, and the clip trims them to it.
    pen.save()
    pen.beginPath()
    side()
    pen.clip()
    for (const [y, high] of [
      [150, 15],
      [44, 9],
    ] as const) {
      pen.strokeStyle = down(pen, y, y + high, ['#7a1020', '#e83a48', '#7a1020'])
      pen.lineWidth = high
      pen.beginPath()
      pen.moveTo(-10, y)
      pen.quadraticCurveTo(100, y + 26, 210, y)
      pen.stroke()
    }
    pen.restore()
    if (flower) blossom(pen, 100, 106, 34)
  })
  return paint(size, size, (pen) => pen.drawImage(relief(drawn, { depth: 6, strength: 0.45 }), 0, 0, size, size))
}

/** An edelweiss. */
export function blossom(pen: Pen, x: number, y: number, size: number): void {
  apart(pen, { shadowColor: 'rgba(40,10,0,.5)', shadowBlur: size * 0.15 }, () => {
    pen.translate(x, y)
    for (let i = 0; i < 8; i++) {
      // Turns add up; eight of 45 degrees make a full round, which leaves the inner ring unturned.
      pen.rotate(Math.PI / 4)
      oval(
        pen,
        down(pen, -size, 0, ['#ffffff', i % 2 ? '#dfeee0' : '#f4fff0']),
        [0, -size * 0.58],
        size * 0.2,
        size * (i % 2 ? 0.36 : 0.44),
      )
    }
    for (let i = 0; i < 6; i++) {
      pen.rotate(Math.PI / 3)
      oval(pen, around(pen, [0, -size * 0.18], size * 0.15, ['#fff6a0', '#e0a818']), [0, -size * 0.18], size * 0.12)
    }
    oval(pen, '#ffe060', [0, 0], size * 0.12)
  })
}
