import { apart, chance, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

interface Thing {
  what: string
  x: number
  y: number
  size: number
  turn?: number
}

/** What a package holds, from the largest to the smallest: how many coins, and what lies among them. */
const TREASURES: readonly { coins: number; things: readonly Thing[] }[] = [
  {
    coins: 54,
    things: [
      { what: '💰', x: 44, y: 44, size: 76, turn: -0.1 },
      { what: '💰', x: 112, y: 44, size: 76, turn: 0.1 },
      { what: '👑', x: 78, y: 62, size: 58 },
      { what: '💎', x: 122, y: 78, size: 34, turn: 0.2 },
    ],
  },
  {
    coins: 44,
    things: [
      { what: '💰', x: 56, y: 42, size: 78, turn: -0.08 },
      { what: '💎', x: 106, y: 50, size: 54, turn: 0.15 },
    ],
  },
  {
    coins: 34,
    things: [
      { what: '💰', x: 78, y: 42, size: 78 },
      { what: '💍', x: 116, y: 70, size: 38, turn: 0.3 },
    ],
  },
  { coins: 28, things: [{ what: '👛', x: 78, y: 46, size: 72 }] },
  { coins: 20, things: [] },
  { coins: 8, things: [] },
]

export async function treasure(index: number): Promise<Picture> {
  const { coins, things } = TREASURES[index - 1]!
  const drawn = await Promise.all(things.map(({ what }) => figure(what, 160)))
  const random = chance(20 + index)
  const wide = 40 + coins * 0.9
  const heap = Array.from({ length: coins }, () => {
    const x = (random() + random() - 1) * wide
    const high = (1 - (Math.abs(x) / wide) ** 1.5) * (12 + coins * 0.55)
    return { x: 78 + x * 0.8, y: 88 - random() * high, turn: random() * 2 - 1, tilt: random() * 0.19 }
  })
  return paint(156, 104, (pen) => {
    const put = (small: boolean) => {
      for (const [i, { x, y, size, turn = 0 }] of things.entries())
        if (size < 60 === small)
          apart(pen, { shadowColor: 'rgba(14,0,40,.7)', shadowBlur: 7, shadowOffsetY: 3 }, () => {
            pen.translate(x, y)
            pen.rotate(turn)
            pen.drawImage(drawn[i]!, -size / 2, -size / 2, size, size)
          })
    }
    put(false)
    for (const { x, y, turn, tilt } of heap.sort((a, b) => a.y - b.y))
      apart(pen, { shadowColor: 'rgba(60,20,0,.6)', shadowBlur: 2.5, shadowOffsetY: 1.5 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        drawCoin(pen, 13.5, GOLD_COIN, tilt)
      })
    put(true)
    sparkle(pen, [52, 60], 10)
    sparkle(pen, [104, 80], 8)
  })
}
