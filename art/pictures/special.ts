/*
 * Composes the offer on a signboard. The emoji are loaded first, since the drawing callback does
 * not wait; after that, the order of the calls decides what covers what.
 */
import { signboard } from '../panel/page'
import { apart, glow, type Picture, paint, sparkle } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { paragraph, write } from '../recipes/lettering'

/** Today's special: the present that waits on the street. */
export async function special(): Promise<Picture> {
  // Promise.all keeps the order of the list, so the names must follow the emoji.
  const [gift, coin, bag] = await Promise.all(['🎁', '🪙', '💰'].map((one) => figure(one, 256)))
  const board = signboard(860, 540, 100)
  return paint(860, 540, (pen) => {
    pen.drawImage(board, 0, 0)
    write(pen, "TODAY'S SPECIAL", 430, 82, { size: 50 })
    glow(pen, [430, 250], 240, '#ffb04a', 0.7)
    // The place is the picture's middle, and it turns around that point.
    const put = (one: Picture, x: number, y: number, size: number, turn: number) =>
      apart(pen, { shadowColor: 'rgba(14,0,40,.75)', shadowBlur: 16, shadowOffsetY: 8 }, () => {
        pen.translate(x, y)
        pen.rotate(turn)
        pen.drawImage(one, -size / 2, -size / 2, size, size)
      })
    // Bags come first, then coins, then the gift. The left bag reaches to about x 343 and the gift
    // begins at 321, so the gift overlaps it.
    put(bag!, 268, 262, 150, -0.12)
    put(bag!, 592, 262, 150, 0.12)
    for (const [x, y, size, turn] of [
      [170, 190, 62, -0.5],
      [690, 190, 62, 0.4],
      [196, 322, 74, 0.3],
      [664, 322, 74, -0.3],
      [326, 170, 46, 0.2],
      [540, 168, 46, -0.4],
    ] as const)
      put(coin!, x, y, size, turn)
    put(gift!, 430, 248, 218, 0)
    for (const [x, y, size] of [
      [350, 170, 22],
      [520, 210, 16],
      [250, 200, 12],
      [622, 214, 15],
    ] as const)
      sparkle(pen, [x, y], size)
    write(pen, 'FREE COINS', 430, 422, { size: 62 })
    paragraph(pen, 'Look for the present below the street.', 430, 468, {
      size: 23,
      colour: '#f6e9ff',
      width: 640,
    })
  })
}
