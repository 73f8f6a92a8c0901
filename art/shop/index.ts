import { digits } from '../panel/numbers'
import { signboard } from '../panel/page'
import { slim } from '../panel/slim'
import { type Box, fillBox, GILT, GREEN, gloss, inset, plate, within } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import { apart, around, down, fade, fill, type Pen, type Picture, paint, type Stops, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Recipes } from '../recipes/files'
import { type Material, write } from '../recipes/lettering'
import { treasure } from './treasures'

const [WIDTH, HEIGHT] = [1124, 84]

/** One package lies on it: velvet, or lit in gold for those that stand out. */
const line = (marked: boolean): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    const box: Box = { x: 4, y: 3, width: WIDTH - 8, height: HEIGHT - 9, radius: 24 }
    if (marked) plate(pen, box, { rim: 6, body: ['#d8409a', [0.4, '#94207e'], '#4c0e5c'], shadow: 6 })
    else {
      fillBox(pen, box, ['#9a5ce0', '#4a1e90'])
      fillBox(pen, inset(box, 2), ['#6a34b4', [0.5, '#45208a'], '#2c1162'])
    }
    const bed = inset(box, marked ? 7 : 2)
    within(pen, bed, () => {
      const light = marked ? '#ffc86a' : '#c08aff'
      pen.fillStyle = around(pen, [640, 42], 330, [fade(light, 0.42), fade(light, 0)])
      pen.fillRect(0, 0, WIDTH, HEIGHT)
    })
    gloss(pen, bed, 0.13)
  })

/** Points from the coins of a package to what they grow to. */
const extra = (): Picture =>
  paint(138, 66, (pen) => {
    const path = (by: number) => {
      pen.beginPath()
      for (const [x, y] of [
        [6 + by, 6 + by],
        [100 - by * 0.4, 6 + by],
        [132 - by * 1.4, 32],
        [100 - by * 0.4, 58 - by],
        [6 + by, 58 - by],
        [20 + by, 32],
      ] as const)
        pen.lineTo(x, y)
      pen.closePath()
    }
    apart(pen, { shadowColor: 'rgba(4,0,20,.7)', shadowBlur: 5, shadowOffsetY: 2, fillStyle: '#5c2500' }, () => {
      path(0)
      pen.fill()
    })
    path(1)
    pen.fillStyle = down(pen, 6, 58, GILT)
    pen.fill()
    path(5)
    pen.fillStyle = down(pen, 10, 54, ['#ff8a5a', [0.45, '#ee2f4a'], '#9a0a3c'])
    pen.fill()
  })

/** Days of double experience that come along. */
async function boost(body: Stops): Promise<Picture> {
  const bolt = await figure('⚡', 96)
  return paint(120, 66, (pen) => {
    const box: Box = { x: 20, y: 6, width: 96, height: 52, radius: 16 }
    plate(pen, box, { rim: 5, body, shadow: 5 })
    gloss(pen, inset(box, 6), 0.25)
    apart(pen, { shadowColor: 'rgba(14,0,40,.8)', shadowBlur: 5, shadowOffsetY: 2 }, () =>
      pen.drawImage(bolt, -6, 4, 56, 56),
    )
  })
}

/** A ribbon across the corner of a package. */
const sale = (text: string, cloth: readonly [string, string, string], letters: Material): Picture =>
  paint(176, 46, (pen: Pen) => {
    const tail = (side: number) =>
      fill(pen, cloth[2], () => {
        const x = side < 0 ? 0 : 176
        for (const [dx, y] of [
          [0, 12],
          [26, 12],
          [26, 42],
          [0, 42],
          [9, 27],
        ] as const)
          pen.lineTo(x - side * dx, y)
        pen.closePath()
      })
    tail(-1)
    tail(1)
    const band: Box = { x: 13, y: 3, width: 150, height: 34, radius: 7 }
    apart(pen, { shadowColor: 'rgba(4,0,20,.7)', shadowBlur: 4, shadowOffsetY: 2 }, () => fillBox(pen, band, GILT))
    fillBox(pen, inset(band, 2.5), cloth)
    write(pen, text, 88, 28, { size: 22, material: letters, weight: 0.8, fit: 136 })
    sparkle(pen, [150, 9], 8)
  })
const WHITE: Material = { fill: ['#ffffff', '#fff0c0'], rim: '#5a1030', edge: '#3a0620' }

/** Who sells coins, and what. */
export const pictures: Recipes = {
  'board.webp': slim(() => signboard(1236, 712, 88), 66),
  'line_g.webp': slim(() => line(false), 72),
  'line_p.webp': slim(() => line(true), 72),
  'extra.webp': slim(extra),
  'xp_best.webp': slim(() => boost(['#ffb84a', [0.5, '#e06a10'], '#8a2a00'])),
  'xp_normal.webp': slim(() => boost(['#b07bff', [0.5, '#6a2fd0'], '#300a7a'])),
  'sale_best.webp': slim(() => sale('BEST VALUE', ['#ff7a6a', '#e0203f', '#8a0a34'], WHITE)),
  'sale_most.webp': slim(() =>
    sale('MOST BOUGHT', ['#5ab4ff', '#1f62e0', '#0c2a8a'], { ...WHITE, rim: '#0a1f66', edge: '#06123f' }),
  ),
  'btn_buy_up.webp': slim(() => wideButton(204, 76, GREEN, 'up')),
  'btn_buy_down.webp': slim(() => wideButton(204, 76, GREEN, 'down')),
  'num_coin.webp': slim(() =>
    digits({
      cell: [15, 54],
      fill: ['#fffbd0', [0.45, '#ffd23c'], [0.55, '#f5960a'], '#ffe887'],
      edge: '#3a0d00',
      size: 0.8,
    }),
  ),
  ...Object.fromEntries(
    [1, 2, 3, 4, 5, 6].map((index) => [`treasure_0${index}.webp`, slim(() => treasure(index), 76)]),
  ),
}
