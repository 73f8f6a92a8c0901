import { apart, around, down, fade, oval, type Pen, type Picture, paint, type Stops, starPath } from '../recipes/canvas'
import { type Box, boxPath, fillBox, GILT, gloss, inset, plate, within } from './surface'

const box = (x: number, y: number, width: number, height: number, radius: number): Box => ({
  x,
  y,
  width,
  height,
  radius,
})

/** A dark window for a number, lighter towards its foot. */
export function numberBox(width: number, height: number, dark = '#1c0a45', light = '#3a1a78'): Picture {
  return paint(width, height, (pen) => {
    const frame = box(3, 3, width - 6, height - 8, (height - 8) / 2)
    plate(pen, frame, { rim: 5.5, body: ['#0a0220', [0.55, dark], light], shadow: 5 })
    const glass = inset(frame, 8)
    within(pen, glass, () =>
      fillBox(pen, box(glass.x + 6, glass.y + 1, glass.width - 12, glass.height * 0.34, glass.height * 0.17), [
        'rgba(255,255,255,.22)',
        'rgba(255,255,255,.03)',
      ]),
    )
  })
}

/** A record holder's card: the face stands in the ring on the left. */
export function holderCard(cloth: Stops): Picture {
  return paint(290, 84, (pen) => {
    const card = box(16, 8, 268, 66, 18)
    plate(pen, card, { rim: 5, body: cloth, shadow: 6 })
    const bed = inset(card, 7)
    gloss(pen, bed, 0.2)
    fillBox(pen, box(148, 41, 124, 25, 12.5), ['rgba(8,0,30,.62)', 'rgba(8,0,30,.36)'])
    ring(pen, 36, 42, 34, 5)
  })
}

/** Hangs on the card of a record holder. */
export const firstBadge = (): Picture =>
  paint(68, 28, (pen) => {
    fillBox(pen, box(1, 1, 66, 26, 13), ['#4a1c00', '#4a1c00'])
    fillBox(pen, box(3, 3, 62, 22, 11), GILT)
    apart(pen, { font: '19px titan', textAlign: 'center', fillStyle: '#5a1a00' }, () => pen.fillText('No. 1', 34, 20.5))
  })

/** A golden ring around a dark disc. */
export function ring(pen: Pen, x: number, y: number, radius: number, thick: number): void {
  const disc = (by: number, fill: Pen['fillStyle']) => oval(pen, fill, [x, y], radius - by)
  apart(pen, { shadowColor: 'rgba(4,0,16,.7)', shadowBlur: 5, shadowOffsetY: 2 }, () => disc(0, '#4a1c00'))
  disc(1.2, down(pen, y - radius, y + radius, GILT))
  disc(thick, '#4a1c00')
  disc(thick + 1, around(pen, [x, y - radius * 0.3], radius, ['#5d2fa8', '#1a0742']))
}

/** The star on which the player's level is written. */
export function levelStar(size: number): Picture {
  return paint(size, size, (pen) => {
    const at = [size / 2, size / 2 + 1] as const
    const star = (radius: number, fill: Pen['fillStyle'], round: number) =>
      apart(pen, { fillStyle: fill, strokeStyle: fill, lineWidth: round }, () => {
        starPath(pen, at, radius, 5, 0.62)
        pen.stroke()
        pen.fill()
      })
    apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 4, shadowOffsetY: 2 }, () =>
      star(size * 0.4, '#5c2500', 9),
    )
    star(size * 0.4, down(pen, 2, size - 4, GILT), 6)
    star(size * 0.33, '#8a3d00', 4)
    star(size * 0.32, around(pen, [size * 0.42, size * 0.34], size * 0.5, ['#ffd65c', '#ff9a12', '#c24a00']), 3)
    pen.save()
    starPath(pen, at, size * 0.34, 5, 0.62)
    pen.clip()
    oval(pen, 'rgba(255,255,255,.5)', [size * 0.45, size * 0.26], size * 0.3, size * 0.17, -0.3)
    pen.restore()
  })
}

/** A groove for a bar, and what fills it. */
export function groove(width: number, height: number, rim = 3, foot = '#2a1060'): Picture {
  return paint(width, height, (pen) =>
    plate(pen, box(1.5, 1.5, width - 3, height - 4, (height - 4) / 2), {
      rim,
      body: ['#08011c', foot],
      shadow: 2,
    }),
  )
}

export function filling(width: number, height: number, stops: Stops): Picture {
  return paint(width, height, (pen) => {
    const bar = box(0, 0, width, height, height / 2)
    fillBox(pen, bar, stops)
    within(pen, bar, () => {
      // Slanted stripes like those of a sugar cane
      pen.fillStyle = 'rgba(255,255,255,.14)'
      for (let x = -height; x < width; x += height * 1.7) {
        pen.beginPath()
        pen.moveTo(x, height)
        pen.lineTo(x + height, 0)
        pen.lineTo(x + height * 1.8, 0)
        pen.lineTo(x + height * 0.8, height)
        pen.fill()
      }
      fillBox(pen, box(height * 0.3, height * 0.12, width - height * 0.6, height * 0.3, height * 0.15), [
        'rgba(255,255,255,.85)',
        'rgba(255,255,255,.2)',
      ])
    })
  })
}

/** The ribbon on which news run through. */
export function ribbon(width: number, height: number): Picture {
  return paint(width, height, (pen) => {
    const tail = (side: 1 | -1) => {
      pen.save()
      if (side < 0) {
        pen.translate(width, 0)
        pen.scale(-1, 1)
      }
      pen.beginPath()
      pen.moveTo(2, 11)
      pen.lineTo(46, 11)
      pen.lineTo(46, height - 2)
      pen.lineTo(2, height - 2)
      pen.lineTo(14, height / 2 + 5)
      pen.closePath()
      pen.fillStyle = down(pen, 8, height, ['#8f1a66', '#4b0a44'])
      pen.strokeStyle = '#e8a21d'
      pen.lineWidth = 2
      pen.fill()
      pen.stroke()
      pen.restore()
    }
    tail(1)
    tail(-1)
    const band = box(24, 2, width - 48, height - 9, 9)
    plate(pen, band, { rim: 4, body: ['#3a1180', [0.5, '#240a58'], '#4a1a98'], shadow: 5 })
    boxPath(pen, inset(band, 6))
    pen.strokeStyle = fade('#ffffff', 0.12)
    pen.lineWidth = 1
    pen.stroke()
  })
}
