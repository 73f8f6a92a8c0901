import { paint } from '../recipes/canvas'
import { type Frames, sequence } from '../recipes/sheet'
import { drawCoin, GOLD_COIN } from '../slotui/coin'

/** A coin that turns; both of its sides are the same. */
export const turningCoin = (size: number, count: number): Frames =>
  sequence('coin', count, (at) =>
    paint(size, size, (pen) => {
      pen.translate(size / 2, size / 2)
      drawCoin(pen, size / 2 - 5, GOLD_COIN, at / 2)
    }),
  )
