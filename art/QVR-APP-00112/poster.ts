import { rays } from '../recipes/backdrop'
import { apart, down, fade, glow } from '../recipes/canvas'
import { poster } from '../recipes/poster'
import { BLUE, drawBall, GOLD, RED } from './balls'
import { day } from './scenery'
import { PAINT, seal, theme } from './theme'

export const pictures = poster({
  theme,
  size: 42,
  scene: async () => {
    const artist = await seal(256)
    const harbour = day()
    return (pen) => {
      const ball = (x: number, y: number, size: number, art: typeof BLUE, turn: number) =>
        apart(pen, {}, () => {
          pen.translate(x, y)
          drawBall(pen, size, art, turn, 0)
        })
      pen.drawImage(harbour, 0, 180, 1280, 660, 0, 0, 320, 166)
      rays(pen, [160, 74], 230, '#fff6c0', { count: 20, strength: 0.4 })
      glow(pen, [160, 70], 100, '#ffffff', 0.4)
      ball(48, 62, 30, BLUE, 10)
      ball(270, 60, 31, RED, 36)
      apart(pen, { shadowColor: 'rgba(4,8,60,.8)', shadowBlur: 9, shadowOffsetY: 4 }, () => {
        pen.translate(160, 74)
        pen.scale(-1, 1)
        pen.drawImage(artist, -60, -52, 120, 120)
      })
      ball(190, 28, 19, GOLD, 20)
      pen.fillStyle = down(pen, 96, 165, [fade(PAINT.navy, 0), fade(PAINT.navy, 0.85)])
      pen.fillRect(0, 96, 320, 74)
    }
  },
})
