import { apart, around, chance, down, fill, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { reelFrame } from '../recipes/frame'
import { relief, toned } from '../recipes/light'
import { border, box } from '../recipes/panel'
import { crystals, shard, snowCap } from './ice'
import { theme } from './theme'

/** Frosty steel around the reels: snow lies on it, ice hangs from it, and crystals grow in its corners. */
export const frame = (): Picture =>
  reelFrame(theme, { inlay: '#128a8f' }, (pen, width, height) => {
    const random = chance(22)
    for (let x = 26; x < width - 20; x += 17 + random() * 26)
      apart(pen, {}, () => {
        pen.translate(x, height + 27)
        pen.rotate(Math.PI)
        shard(pen, 9 + random() * 19, 9, '#7fdcf5')
      })
    for (const [x, turn] of [
      [-18, -0.5],
      [width + 18, 0.5],
    ] as const)
      apart(pen, {}, () => {
        pen.translate(x, height + 26)
        pen.rotate(turn)
        pen.drawImage(crystals(74, 62, turn < 0 ? '#20d9a0' : '#2fa8ff', 5), -37, -62)
      })
    apart(pen, {}, () => {
      pen.translate(-20, -25)
      snowCap(pen, width + 40, 7)
    })
  })

/** A tile of ice behind a winning cell. */
export const tile = (): Picture =>
  paint(172, 152, (pen) => {
    pen.beginPath()
    pen.roundRect(4, 4, 164, 144, 16)
    pen.fillStyle = around(pen, [86, 76], 110, ['rgba(150,255,235,.42)', 'rgba(40,160,190,.3)', 'rgba(5,40,70,.35)'])
    pen.fill()
    pen.lineWidth = 2
    pen.strokeStyle = 'rgba(210,255,248,.55)'
    pen.stroke()
  })

/** A wolf's head carved in ice, beside the logo. */
export async function carving(): Promise<Picture> {
  const head = toned(await figure('🐺', 256), ['#06283f', [0.4, '#1c86a8'], [0.75, '#8ff0ee'], '#ffffff'])
  return paint(104, 118, (pen) => {
    pen.drawImage(crystals(104, 80, '#1fb7d0', 5), 0, 38)
    pen.drawImage(relief(head, { depth: 8 }), 8, 6, 92, 92)
  })
}

/** What the multipliers stand on. */
export const trailBoard = (): Picture =>
  paint(282, 76, (pen) => {
    const inside = () => pen.roundRect(6, 12, 270, 54, 27)
    fill(pen, down(pen, 12, 66, ['#04263c', '#0b5a70', '#04263c']), inside)
    border(pen, inside, { top: 12, bottom: 66, width: 5, metal: theme.metal })
    apart(pen, {}, () => {
      pen.translate(28, 11)
      snowCap(pen, 226, 3, 5)
    })
    sparkle(pen, [20, 17], 7, theme.bright)
  })

/** What notices stand on, with a wolf's forest of crystals at its sides. */
export function board(width: number, height: number): Picture {
  return paint(width, height, (pen) => {
    box(pen, 2, 22, width - 4, height - 24, { theme, colour: '#0c4c74', edge: 13, radius: 24, lit: 0.5 })
    for (const [x, colour] of [
      [0, '#20d9a0'],
      [width - 150, '#2fa8ff'],
    ] as const)
      pen.drawImage(crystals(150, 130, colour), x, height - 134)
    apart(pen, {}, () => {
      pen.translate(20, 22)
      snowCap(pen, width - 40, 11, 17)
    })
  })
}
