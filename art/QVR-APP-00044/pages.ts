import { type Picture, paint } from '../recipes/canvas'
import { notices } from '../recipes/notices'
import { box } from '../recipes/panel'
import { chick, egg } from './eggs'
import { denim } from './stage'
import { hen, theme } from './theme'

const { words } = notices(theme)

const SIZE = [760, 360] as const

/** A patch of denim, sewn on with golden thread. */
export const tile = (): Picture =>
  paint(...SIZE, (pen) => {
    const [width, height] = SIZE
    box(pen, 6, 4, width - 12, height - 18, { theme, radius: 34, edge: 10, lit: 0.4 })
    pen.save()
    pen.beginPath()
    pen.roundRect(18, 16, width - 36, height - 42, 24)
    pen.clip()
    denim(pen, width, height)
    pen.restore()
    pen.setLineDash([15, 9])
    pen.strokeStyle = '#f0a93a'
    pen.lineWidth = 3.5
    pen.beginPath()
    pen.roundRect(28, 26, width - 56, height - 62, 20)
    pen.stroke()
  })

export const news = {
  /** Below the hen. */
  transition_01: words(
    [1100, 150],
    [
      ['10 Free Games', 70, 78],
      ['Pick two eggs: their chicks stay WILD!', 134, 42, 'plain'],
    ],
  ),
  choose: words([700, 100], [['Pick two eggs!', 74, 70]]),
  transition_02: words(
    SIZE,
    [
      ['Harvest home!', 102, 66],
      ['coins won in free games', 304, 36, 'plain'],
    ],
    [
      { draw: () => hen(256), x: 44, y: 34, width: 86 },
      { draw: () => egg(256), x: 636, y: 34, width: 80 },
    ],
  ),
  more: words(
    SIZE,
    [
      ['More eggs!', 102, 66],
      ['more free games', 304, 42, 'plain'],
    ],
    [{ draw: () => egg(256), x: [70, 590], y: 128, width: 100 }],
  ),
  most: words(
    SIZE,
    [
      ['The barn is full!', 112, 64],
      ['No more than', 268, 36, 'plain'],
      ['300 free games', 312, 42, 'plain'],
    ],
    [{ draw: () => chick('👒'), x: [250, 336, 422], y: 122, width: 88 }],
  ),
}
