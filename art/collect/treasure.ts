/*
 * Paints the two treasure pictures, each by moving and turning the pen before it draws. The heap
 * is layered from back to front: gift, coins, crown, gem, sparkles. The rays are one wedge
 * repeated around the middle.
 */
import { apart, chance, fill, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

const [WIDTH, HEIGHT] = [460, 250]

/** A heap of coins with the best of the treasure on top. */
export async function heap(): Promise<Picture> {
  const [gem, crown, gift] = await Promise.all(['💎', '👑', '🎁'].map((one) => figure(one, 200)))
  const random = chance(8)
  const coins = Array.from({ length: 130 }, () => {
    const x = random()
    // The outline of the heap at x, from 0 at the left to 1 at the right: about 28 pixels high at
    // the left edge, some 125 near x = 0.35, then down to 0. Without the Math.min the sine would
    // go on falling and flatten the right slope sooner.
    const top = Math.sin(Math.min(1, x * 1.5 + 0.22) * Math.PI * 0.62) ** 2 * 165 * (1 - x) ** 0.6
    return {
      x: x * WIDTH,
      y: HEIGHT + 12 - random() * top - 12 * (1 - x),
      turn: (random() - 0.5) * 2.4,
      tilt: random() * 0.2,
    }
  })
  return paint(WIDTH, HEIGHT, (pen) => {
    const put = (one: Picture, x: number, y: number, size: number, turn: number) =>
      apart(pen, { shadowColor: 'rgba(20,0,40,.7)', shadowBlur: 10, shadowOffsetY: 5 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(one, -size / 2, -size / 2, size, size)
      })
    put(gift!, 58, 118, 116, -0.12)
    // Lower coins count as nearer, so sorting by y lets them cover those behind.
    for (const { x, y, turn, tilt } of coins.sort((a, b) => a.y - b.y))
      apart(pen, { shadowColor: 'rgba(60,20,0,.6)', shadowBlur: 3, shadowOffsetY: 2 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        drawCoin(pen, 21, GOLD_COIN, tilt)
      })
    put(crown!, 170, 178, 92, -0.14)
    put(gem!, 282, 200, 66, 0.2)
    for (const [x, y, size] of [
      [60, 160, 20],
      [196, 150, 16],
      [300, 180, 15],
      [372, 222, 12],
    ] as const)
      sparkle(pen, [x, y], size)
  })
}

/** Light that turns behind it all. */
export const rays = (): Picture =>
  paint(420, 420, (pen) => {
    pen.translate(210, 210)
    for (let i = 0; i < 16; i++) {
      // The turns add up, as nothing restores the pen: 16 times an eighth of π is one full circle.
      pen.rotate(Math.PI / 8)
      const light = pen.createRadialGradient(0, 0, 0, 0, 0, 208)
      light.addColorStop(0, 'rgba(255,236,170,.85)')
      light.addColorStop(0.45, i % 2 ? 'rgba(255,170,60,.4)' : 'rgba(220,110,255,.4)')
      light.addColorStop(1, 'rgba(255,120,200,0)')
      fill(pen, light, () => {
        pen.moveTo(0, 0)
        // The wedge runs past the picture's edge, but its light has faded out at 208, inside the
        // 210 from middle to side.
        pen.lineTo(420, -46)
        pen.lineTo(420, 46)
      })
    }
    glow(pen, [0, 0], 150, '#fff0c0', 0.8)
  })
