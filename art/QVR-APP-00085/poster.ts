import { apart, around } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { poster } from '../recipes/poster'
import { curtain } from './land'
import { AURORA, moon, theme, wolf } from './theme'

export const pictures = poster({
  theme: { ...theme, letters: AURORA },
  size: 48,
  scene: async () => {
    const [head, full, fir] = [await wolf(), await moon(), await figure('🌲', 160)]
    return (pen) => {
      pen.fillStyle = around(pen, [160, 60], 200, ['#1b8f9a', '#0b4a6c', '#03121f'])
      pen.fillRect(0, 0, 320, 170)
      curtain(pen, [-40, 84], 400, 90, 3, undefined, 0.9)
      curtain(pen, [-40, 130], 420, 110, 8, undefined, 0.7)
      apart(pen, { globalAlpha: 0.95 }, () => pen.drawImage(full, 206, 8, 84, 78))
      for (const [x, size] of [
        [4, 92],
        [44, 70],
        [226, 74],
        [254, 96],
      ] as const)
        pen.drawImage(fir, x, 148 - size, size, size)
      pen.drawImage(head, 87, 2, 146, 138)
    }
  },
})
