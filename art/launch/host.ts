/*
 * Paints a clan's figure in three layers: coat, head, then bow tie. The coat and the bow are
 * exported by themselves as well, so that a head can be moved between them; whoever does that has
 * to keep the same order and the same 300 by 360 space. Colours come from the clan's cloth, except
 * for the bow, which tells only ELF from the rest.
 */
import { type Clan, ELF, head } from '../panel/clans'
import { GILT } from '../panel/surface'
import { along, apart, around, down, fade, fill, oval, type Pen, type Picture, paint } from '../recipes/canvas'
import { relief } from '../recipes/light'

/** One of the clan's own in a fine coat, from head to waist. */
export const host = (clan: Clan): Picture =>
  paint(300, 360, (pen) => {
    // The head covers the collar, and the bow goes over the head's lower edge.
    pen.drawImage(coat(clan), 0, 0)
    pen.drawImage(head(clan, 264), 18, 0)
    bow(pen, clan)
  })

/** The coat alone, for those who move their head. */
export function coat(clan: Clan): Picture {
  const [light, main, dark] = clan.cloth
  const cut = paint(300, 360, (pen) => {
    pen.beginPath()
    pen.moveTo(98, 212)
    pen.quadraticCurveTo(26, 228, 12, 360)
    pen.lineTo(288, 360)
    pen.quadraticCurveTo(274, 228, 202, 212)
    pen.closePath()
    pen.fillStyle = along(pen, [10, 0], [290, 0], [main, [0.3, light], [0.65, main], dark])
    pen.fill()
    pen.save()
    // Shirt and lapels start at y 206 and 200, above the collar line at 212. The clip trims them
    // there and keeps the gold seams inside the coat.
    pen.clip()
    // Shirt, lapels and buttons
    fill(pen, down(pen, 210, 360, ['#ffffff', '#e4d0f4']), () => {
      pen.moveTo(112, 206)
      pen.lineTo(188, 206)
      pen.lineTo(150, 350)
    })
    for (const side of [-1, 1]) {
      pen.beginPath()
      // Side mirrors the lapel about x 150: its upper corner lies at 110 on the left and at 190 on
      // the right.
      pen.moveTo(150 + side * 40, 200)
      pen.lineTo(150 + side * 78, 262)
      pen.lineTo(150 + side * 54, 270)
      pen.lineTo(150 + side * 2, 360)
      pen.lineTo(150 + side * 16, 290)
      pen.closePath()
      pen.fillStyle = dark
      pen.fill()
      apart(pen, { strokeStyle: '#f3b93c', lineWidth: 4 }, () => pen.stroke())
    }
    pen.restore()
    // The buttons sit at x 178, beside the middle, where the lapels leave no room for them.
    for (const y of [306, 338]) oval(pen, down(pen, y - 7, y + 7, GILT), [178, y], 7)
  })
  return relief(cut, { depth: 12, strength: 0.5 })
}

export function bow(pen: Pen, clan: Clan): void {
  const colour = clan === ELF ? ['#ffe27a', '#ff9a16'] : ['#8aff9a', '#1f9a4a']
  // The bow of ELF hangs 4 px higher; gradient, loops and knot all follow y.
  const y = clan === ELF ? 252 : 256
  apart(pen, { shadowColor: fade('#12042e', 0.7), shadowBlur: 7, shadowOffsetY: 3 }, () => {
    pen.fillStyle = around(pen, [150, y - 8], 50, colour)
    pen.beginPath()
    pen.moveTo(150, y)
    // Both loops leave the middle and come back to it, which makes one closed path. The knot then
    // covers the point where they meet.
    pen.quadraticCurveTo(108, y - 30, 106, y)
    pen.quadraticCurveTo(108, y + 30, 150, y)
    pen.quadraticCurveTo(192, y - 30, 194, y)
    pen.quadraticCurveTo(192, y + 30, 150, y)
    pen.fill()
    pen.beginPath()
    pen.roundRect(140, y - 10, 20, 20, 6)
    pen.fill()
  })
}
