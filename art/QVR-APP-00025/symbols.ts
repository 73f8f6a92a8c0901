/*
 * Draws the symbols of the reels, at rest or at a moment of their animation. Most are painted on a
 * sheet of `WIDTH` by `HEIGHT`, larger than the cell; `anyBars` and `ember` are painted at the
 * cell's own size. Those that burn lay `burning` down first and what stands in it on top, and
 * `sevens` and `breath` pass one `Moment` to both, so fire and figure swell together. The place in
 * `symbols` is the symbol's id, so its order must not change.
 */
import { along, apart, down, fill, glow, type Pen, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { blaze } from '../recipes/fire'
import { GOLD, type Material, SILVER, write } from '../recipes/lettering'
import { outlined, shine } from '../recipes/light'
import { border } from '../recipes/panel'
import type { SymbolArt } from '../recipes/symbol'
import { BRASS, COPPER, type Metal, STEEL } from '../recipes/theme'
import { dragonHead, MOLTEN } from './theme'

/** Symbols lie: their cells are three times as wide as high. */
export const CELL = { width: 272, height: 90 } as const
const [WIDTH, HEIGHT] = [430, 138]

/** A moment of an animation: its part from 0 to 1, and how lively it is just then. */
export interface Moment {
  at: number
  life: number
}
/**
 * With no life nothing grows, leaps or nods, and at 0 the running light stands at -0.3, before its
 * start.
 */
const REST: Moment = { at: 0, life: 0 }

/** A fire that burns behind a symbol, highest in its middle. */
const burning = (seed: number, { at, life }: Moment, strength = 1) =>
  blaze({
    width: 108,
    height: 46,
    tongues: [7, 2],
    seed,
    // Fuel by place: `aside` is 0 in the middle and 1 at the sides, `foot` thins the lowest sixth,
    // and `top` starves the highest quarter, so that flames end before the picture does. In the
    // middle at rest, with strength 1, a `y` of 0.2 gives 0.76, a `y` of 0 gives 0.03 and a `y` of
    // 1 gives -0.92. Life adds up to 0.3 in the middle and nothing at the sides.
    fuel: (x, y) => {
      const [aside, foot, top] = [Math.abs(x - 0.5) * 2, Math.max(0, 1 - y * 6), Math.max(0, y - 0.75)]
      return (1.05 - aside ** 2.4 - y * 0.85 - 0.9 * foot) * strength - 0.12 + 0.3 * life * (1 - aside ** 4) - 4 * top
    },
  })(0.3 + at)

/** A figure between two smaller ones. */
async function trio(middle: string, beside = middle): Promise<Picture> {
  const [large, small] = await Promise.all([figure(middle, 256), figure(beside, 256)])
  return paint(WIDTH, HEIGHT, (pen) => {
    // The small ones stand at 46 and 284, mirrored. The large one reaches from 147 to 283 and just
    // fits between them.
    for (const x of [46, WIDTH - 46 - 100]) pen.drawImage(small, x, 32, 100, 100)
    apart(pen, { shadowColor: 'rgba(20,4,0,.8)', shadowBlur: 12 }, () =>
      pen.drawImage(large, (WIDTH - 136) / 2, 1, 136, 136),
    )
  })
}

/** Draws what stands in a fire, larger while it is lively, with a light that runs over it. */
function inFire(pen: Pen, { at, life }: Moment, draw: (pen: Pen) => void): void {
  // The figure gets a sheet of its own, so the light runs over it and not over the fire behind.
  // The light sets out when `at` is 0.15 and is across at 0.65.
  const body = shine(paint(WIDTH, HEIGHT, draw), (at - 0.15) / 0.5)
  const grown = 1 + 0.07 * life
  // Grows about the middle: at full life the width is 460.1, so it starts at -15.05. Whatever
  // passes the edge of the sheet is cut off.
  pen.drawImage(body, (WIDTH * (1 - grown)) / 2, (HEIGHT * (1 - grown)) / 2, WIDTH * grown, HEIGHT * grown)
}

/** Sevens fresh from the furnace; in turn they leap. */
export const sevens = (moment = REST): Picture =>
  paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(burning(3, moment), 0, 0, WIDTH, HEIGHT)
    inFire(pen, moment, (pen) => {
      // The middle seven comes last, to lie over its neighbours.
      for (const [i, x, size] of [
        [0, 92, 118],
        [2, 338, 118],
        [1, 215, 136],
      ] as const) {
        // Half a turn lies between one `i` and the next, so the outer two leap together and the
        // middle one while they are down. `Math.max` keeps them on the ground for the other half
        // of each turn; there are three turns, and a leap is 9 high at most.
        const leap = Math.max(0, Math.sin((moment.at * 3 - i * 0.5) * Math.PI * 2)) * 9 * moment.life
        write(pen, '7', x, 122 - leap, { size, face: 'titan', material: MOLTEN, weight: 0.85 })
      }
      sparkle(pen, [268, 28], 20 + 10 * moment.life, '#ffe9a8', moment.at * 3)
    })
  })

/** The dragon opens the free games; he nods while he blows. */
export async function breath(moment = REST): Promise<Picture> {
  const drawn = await dragonHead(256)
  // Two outlines, 3 and 2.5 wide, need 5.5 around the head; the margin of 10 holds them.
  const head = outlined(
    outlined(
      paint(160, 160, (pen) => pen.drawImage(drawn, 10, 10, 140, 140)),
      3,
      '#fff3c4',
    ),
    2.5,
    '#3d0a02',
  )
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(burning(8, moment, 1.15), 0, 0, WIDTH, HEIGHT)
    glow(pen, [96, 70], 90, '#ffd76a', 0.8)
    inFire(pen, moment, (pen) => {
      apart(pen, {}, () => {
        // The shift comes before the turn, so that he nods about this point and not about the
        // corner of the sheet. He swings three times, by 0.14 of a radian at most.
        pen.translate(92, 72)
        pen.rotate(Math.sin(moment.at * 6 * Math.PI) * 0.14 * moment.life)
        pen.drawImage(head, -78, -82, 156, 156)
      })
      write(pen, 'BONUS', 288, 102, { size: 82, face: 'luckiest', material: GOLD, weight: 0.9, fit: 236 })
    })
  })
}

function wild(): Picture {
  return paint(WIDTH, HEIGHT, (pen) => {
    pen.drawImage(burning(14, REST, 1.1), 0, 0, WIDTH, HEIGHT)
    write(pen, 'WILD', WIDTH / 2, 116, { size: 116, face: 'luckiest', material: GOLD, weight: 0.9, fit: 350 })
  })
}

interface Ingot {
  metal: Metal
  colours: readonly [light: string, main: string, dark: string]
  letters: Material
}
const IRON: Ingot = { metal: STEEL, colours: ['#7d93b8', '#3b4d74', '#131b33'], letters: SILVER }
const BRONZE: Ingot = { metal: COPPER, colours: ['#ff8a5c', '#b3260f', '#3d0703'], letters: SILVER }
const GOLDEN: Ingot = { metal: BRASS, colours: ['#ffe07a', '#d97a06', '#5c2402'], letters: GOLD }

/** Bars of metal, one upon the other. */
function bars(count: number, { metal, colours, letters }: Ingot): Picture {
  // Sizes for one, two and three bars. Another `count` finds no row, and taking it apart throws.
  const [wide, high, gap] = (
    [
      [350, 108, 0],
      [330, 64, 4],
      [312, 45, 1.5],
    ] as const
  )[count - 1]!
  return paint(WIDTH, HEIGHT, (pen) => {
    // Centres the pile: three bars take 135 and their gaps 3, which fills the 138 and leaves `top`
    // at 0; two bars start at 3, a single one at 15.
    const top = (HEIGHT - count * high - (count - 1) * gap) / 2
    for (let i = 0; i < count; i++) {
      const y = top + i * (high + gap)
      const x = (WIDTH - wide) / 2
      const body = () => pen.roundRect(x + 5, y + 4, wide - 10, high - 8, high * 0.2)
      apart(pen, { shadowColor: 'rgba(0,0,0,.7)', shadowBlur: 8, shadowOffsetY: 4 }, () =>
        fill(pen, down(pen, y, y + high, [colours[0], [0.5, colours[1]], colours[2]]), body),
      )
      // The edge is 9.18 wide on a single bar; on three it would be 3.8, so the least width of 5
      // holds.
      border(pen, body, { top: y, bottom: y + high, width: Math.max(5, high * 0.085), metal })
      const size = high * (count === 1 ? 0.78 : 0.86)
      // Text stands on its foot line, so it is lowered by 0.355 of its size to bring the middle of
      // the letters to the middle of the bar.
      write(pen, 'BAR', WIDTH / 2, y + high * 0.5 + size * 0.355, {
        size,
        face: 'titan',
        material: letters,
        weight: count === 1 ? 0.7 : 0.8,
        fit: wide * 0.7,
      })
    }
  })
}

/** By symbol id, without the empty cell. */
export const symbols: readonly SymbolArt[] = [
  { figure: wild, colour: '#ff7a1a', size: 0.98 },
  { figure: () => sevens(), colour: '#ff5a10', size: 0.98 },
  { figure: () => trio('👑', '🪙'), colour: '#ffb429', size: 0.96 },
  { figure: () => trio('💎'), colour: '#2a9dff', size: 0.94 },
  { figure: () => trio('🔔'), colour: '#ffc24a', size: 0.92 },
  { figure: () => breath(), colour: '#ff3a10', size: 0.98 },
  { figure: () => bars(3, GOLDEN), colour: '#ff9a1a', size: 0.96 },
  { figure: () => bars(2, BRONZE), colour: '#e2380d', size: 0.96 },
  { figure: () => bars(1, IRON), colour: '#5c7fc4', size: 0.92 },
]

/** Bars of any kind. */
export const anyBars = (): Picture =>
  paint(CELL.width, CELL.height, (pen) => {
    const body = () => pen.roundRect(32, 14, 208, 62, 12)
    // Each metal's main colour stands twice in a row, so it stays even for a stretch before it
    // runs into the next.
    pen.fillStyle = along(
      pen,
      [32, 0],
      [240, 0],
      [GOLDEN, GOLDEN, BRONZE, BRONZE, IRON, IRON].map(({ colours }) => colours[1]),
    )
    pen.beginPath()
    body()
    pen.fill()
    border(pen, body, { top: 14, bottom: 76, width: 6, metal: STEEL })
    write(pen, 'ANY BAR', 136, 58, { size: 38, face: 'titan', material: SILVER, weight: 0.7, fit: 180 })
  })

/** An empty cell: a last ember in the ash. */
export const ember = (): Picture =>
  paint(CELL.width, CELL.height, (pen) => {
    const middle = [CELL.width / 2, CELL.height / 2] as const
    glow(pen, middle, 40, '#ff6a1a', 0.2)
    apart(pen, { globalAlpha: 0.5 }, () => sparkle(pen, middle, 11, '#ff9a3c'))
  })
