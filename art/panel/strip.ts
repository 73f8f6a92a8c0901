import { rays } from '../recipes/backdrop'
import { apart, down, fade, glow, type Pen, type Picture, paint } from '../recipes/canvas'
import type { Clan } from './clans'
import { GILT, plate } from './surface'

/** The ledge along the bottom of the screen on which credit, bet and buttons stand. */
export function strip({ cloth }: Clan, width = 1280, height = 104): Picture {
  return paint(width, height, (pen) => {
    const top = 7
    const hem = Math.min(470, width * 0.5)
    apart(pen, { shadowColor: 'rgba(3,0,14,.9)', shadowBlur: 10, fillStyle: '#12042e' }, () =>
      pen.fillRect(-20, top, width + 40, height),
    )
    pen.fillStyle = down(pen, top, height, ['#5d28a8', [0.25, '#3b1580'], '#190642'])
    pen.fillRect(0, top, width, height)
    quilt(pen, width, top, height)
    // The clan's cloth lies over both ends.
    for (const side of [0, 1]) {
      pen.save()
      if (side) {
        pen.translate(width, 0)
        pen.scale(-1, 1)
      }
      const fall = pen.createLinearGradient(0, 0, hem, 0)
      fall.addColorStop(0, fade(cloth[1], 0.9))
      fall.addColorStop(0.6, fade(cloth[1], 0.45))
      fall.addColorStop(1, fade(cloth[1], 0))
      pen.fillStyle = fall
      pen.fillRect(0, top, hem, height)
      pen.restore()
    }
    pen.fillStyle = down(pen, top, top + 34, ['rgba(255,255,255,.22)', 'rgba(255,255,255,0)'])
    pen.fillRect(0, top, width, 34)
    pen.fillStyle = down(pen, height - 30, height, ['rgba(6,0,24,0)', 'rgba(6,0,24,.6)'])
    pen.fillRect(0, height - 30, width, 30)
    ledge(pen, width, top)
  })
}

/** The same along the top, with the moulding below. */
export const pelmet = (clan: Clan, width = 1280, height = 66): Picture =>
  paint(width, height, (pen) => {
    pen.translate(0, height)
    pen.scale(1, -1)
    pen.drawImage(strip(clan, width), 0, 0)
  })

/**
 * The lower part of an upright screen, as wide as the widest: a line of text has a window of its own below the moulding.
 */
export const dashboard = (clan: Clan): Picture =>
  paint(960, 500, (pen) => {
    pen.drawImage(strip(clan, 960, 500), 0, 0)
    pen.translate(120, 0)
    // Light comes from behind the spin button.
    rays(pen, [360, 283], 420, '#a9c8ff', { count: 22, strength: 0.2 })
    glow(pen, [360, 283], 230, '#c58cff', 0.5)
    const glass = { x: 6, y: 11, width: 708, height: 42, radius: 18 }
    plate(pen, glass, { rim: 3, body: ['#0a0220', '#2e1266'], shadow: 3 })
  })

/** Stitched diamonds with a stud where the seams meet. */
function quilt(pen: Pen, width: number, top: number, height: number): void {
  const step = 32
  apart(pen, { lineWidth: 1.2 }, () => {
    for (const [colour, shift] of [
      ['rgba(8,0,34,.45)', 0],
      ['rgba(214,160,255,.13)', 1.4],
    ] as const) {
      pen.strokeStyle = colour
      pen.beginPath()
      for (let x = -height; x < width + height; x += step) {
        pen.moveTo(x, top + shift)
        pen.lineTo(x + height, top + height + shift)
        pen.moveTo(x + height, top + shift)
        pen.lineTo(x, top + height + shift)
      }
      pen.stroke()
    }
  })
}

/** The golden moulding along the upper edge. */
function ledge(pen: Pen, width: number, top: number): void {
  pen.fillStyle = '#2c0d00'
  pen.fillRect(0, top - 6, width, 9)
  pen.fillStyle = down(pen, top - 5, top + 2, GILT)
  pen.fillRect(0, top - 5, width, 7)
  pen.fillStyle = 'rgba(255,255,245,.8)'
  pen.fillRect(0, top - 4, width, 1.3)
  pen.fillStyle = 'rgba(4,0,20,.45)'
  pen.fillRect(0, top + 3, width, 3)
}
