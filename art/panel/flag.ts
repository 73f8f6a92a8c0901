import { apart, down, fade, type Pen, type Picture, paint } from '../recipes/canvas'
import { silhouette } from '../recipes/light'
import { type Clan, head } from './clans'
import { fillBox, GILT } from './surface'

/** The clan's pennant at the upper left; the buttons hang on it one below the other. */
export function flag(clan: Clan): Picture {
  const [width, height] = [78, 284]
  const cloth = (pen: Pen, by: number) => {
    pen.beginPath()
    pen.moveTo(5 + by, 6)
    pen.lineTo(width - 5 - by, 6)
    pen.lineTo(width - 5 - by, height - 26 - by * 0.6)
    pen.lineTo(width / 2, height - 7 - by * 1.25)
    pen.lineTo(5 + by, height - 26 - by * 0.6)
    pen.closePath()
  }
  return paint(width, height, (pen) => {
    apart(pen, { shadowColor: 'rgba(4,0,16,.75)', shadowBlur: 7, shadowOffsetY: 3, fillStyle: '#4a1c00' }, () => {
      cloth(pen, 0)
      pen.fill()
    })
    cloth(pen, 1.2)
    pen.fillStyle = down(pen, 0, height, GILT)
    pen.fill()
    cloth(pen, 4.5)
    pen.fillStyle = down(pen, 0, height, clan.cloth)
    pen.fill()
    pen.save()
    cloth(pen, 4.5)
    pen.clip()
    // Folds
    const folds = pen.createLinearGradient(0, 0, width, 0)
    for (const [at, light] of [
      [0, 0.1],
      [0.16, -0.2],
      [0.36, 0.17],
      [0.55, -0.12],
      [0.74, 0.15],
      [0.9, -0.22],
      [1, 0],
    ] as const)
      folds.addColorStop(at, light > 0 ? fade('#ffffff', light) : fade('#06001e', -light))
    pen.fillStyle = folds
    pen.fillRect(0, 0, width, height)
    pen.globalAlpha = 0.16
    pen.drawImage(silhouette(head(clan, 60), '#ffffff'), width / 2 - 30, height - 74)
    pen.restore()
    fillBox(pen, { x: 1, y: 1, width: width - 2, height: 9, radius: 4.5 }, ['#5c2500', '#2c0d00'])
    fillBox(pen, { x: 2, y: 2, width: width - 4, height: 7, radius: 3.5 }, GILT)
  })
}
