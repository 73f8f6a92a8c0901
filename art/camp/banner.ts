/*
 * Paints the banner of a clan in layers: cloth, light and folds, the clan's host, then the pole
 * and the name sign. One outline function serves shadow, golden hem, coloured cloth and clip, so
 * they keep the same shape. Everything that must stay on the cloth is painted between one save and
 * its restore.
 */
import { host } from '../launch/host'
import { type Clan, head } from '../panel/clans'
import { bulbs, fillBox, GILT, plate } from '../panel/surface'
import { apart, around, down, fade, type Pen, type Picture, paint } from '../recipes/canvas'
import { type Material, write } from '../recipes/lettering'
import { silhouette } from '../recipes/light'

export const BANNER = { width: 430, height: 560 }

const ON_CLOTH: Material = {
  fill: ['#fffbd0', [0.5, '#ffd23c'], '#f5960a'],
  rim: '#4a1200',
  edge: '#2a0a12',
}

/**
 * Only lays the path; the caller fills it or clips to it. `by` draws the outline inwards. At 0 the
 * tips end at 548 and the notch at 504, at 10 they end at 538 and 498.
 */
function cloth(pen: Pen, by: number): void {
  const { width, height } = BANNER
  pen.beginPath()
  pen.moveTo(18 + by, 18)
  pen.lineTo(width - 18 - by, 18)
  pen.lineTo(width - 18 - by, height - 12 - by)
  pen.lineTo(width / 2, height - 56 - by * 0.6)
  pen.lineTo(18 + by, height - 12 - by)
  pen.closePath()
}

/** A clan's banner with one of its own: the name below, then room for what the clan has to offer. */
export function banner(clan: Clan, name: string): Picture {
  const { width, height } = BANNER
  return paint(width, height, (pen) => {
    apart(pen, { shadowColor: 'rgba(4,0,16,.8)', shadowBlur: 18, shadowOffsetY: 7, fillStyle: '#4a1c00' }, () => {
      cloth(pen, 0)
      pen.fill()
    })
    // The hem is what remains between the outlines at 1.5 and 10, so gold goes first.
    cloth(pen, 1.5)
    pen.fillStyle = down(pen, 0, height, GILT)
    pen.fill()
    cloth(pen, 10)
    pen.fillStyle = down(pen, 0, height, clan.cloth)
    pen.fill()
    pen.save()
    cloth(pen, 10)
    pen.clip()
    pen.fillStyle = around(pen, [width / 2, 170], 260, [
      fade('#fff0c0', 0.75),
      [0.5, fade('#ffc0f0', 0.22)],
      fade('#ffffff', 0),
    ])
    pen.fillRect(0, 0, width, height)
    const folds = pen.createLinearGradient(0, 0, width, 0)
    // Eleven stops alternate between dark and light. Even ones are dark, so both side edges, 0 and
    // 10, fall into shade.
    for (let i = 0; i <= 10; i++) folds.addColorStop(i / 10, i % 2 ? fade('#ffffff', 0.1) : fade('#06001e', 0.24))
    pen.fillStyle = folds
    pen.fillRect(0, 0, width, height)
    pen.globalAlpha = 0.1
    pen.drawImage(silhouette(head(clan, 240), '#ffffff'), width / 2 - 120, 330)
    pen.globalAlpha = 1
    apart(pen, { shadowColor: 'rgba(6,0,30,.6)', shadowBlur: 18, shadowOffsetY: 6 }, () =>
      pen.drawImage(host(clan), width / 2 - 145, 32, 290, 348),
    )
    // The host reaches down to 380. This passage to the darkest cloth colour hides the lower part
    // softly, and the fill from 330 leaves plain ground for what is put there.
    pen.fillStyle = down(pen, 250, 330, [fade(clan.cloth[2], 0), clan.cloth[2]])
    pen.fillRect(0, 250, width, 80)
    pen.fillStyle = down(pen, 330, height, [clan.cloth[2], clan.cloth[1]])
    pen.fillRect(0, 330, width, height)
    pen.restore()
    // The pole
    fillBox(pen, { x: 2, y: 6, width: width - 4, height: 22, radius: 11 }, ['#5c2500', '#2c0d00'])
    fillBox(pen, { x: 4, y: 8, width: width - 8, height: 18, radius: 9 }, GILT)
    // The sign covers 272 to 342 and so hides the place at 330 where the two fills meet.
    const sign = { x: 34, y: 272, width: width - 68, height: 70, radius: 35 }
    plate(pen, sign, { rim: 7, body: [clan.candy.main, clan.candy.deep], shadow: 10 })
    bulbs(pen, { x: 38, y: 276, width: width - 76, height: 62, radius: 31 }, 30, 2.2, ['#ffe27a', '#ffffff'])
    write(pen, name, width / 2, 322, { size: 42, material: ON_CLOTH, fit: 300, weight: 0.9 })
  })
}
