/*
 * Paints the game's poster: the dragon between two sevens, before rays and a fire. The scene first
 * waits for the dragon and reckons the fire, then returns a function that draws it all without
 * waiting, from back to front.
 */
import { rays } from '../recipes/backdrop'
import { around, paint } from '../recipes/canvas'
import { blaze } from '../recipes/fire'
import { GOLD, write } from '../recipes/lettering'
import { outlined } from '../recipes/light'
import { poster } from '../recipes/poster'
import { dragon, theme } from './theme'

export const pictures = poster({
  theme: { ...theme, name: theme.name.toUpperCase() },
  size: 42,
  scene: async () => {
    const master = await dragon(256)
    const fire = blaze({ width: 80, height: 42, tongues: [5, 2], seed: 12, fuel: (_x, y) => 0.9 - y * 0.95 })(0.2)
    return (pen) => {
      pen.fillStyle = around(pen, [160, 70], 210, ['#ff9a2a', [0.45, '#b52a08'], '#2a0703'])
      pen.fillRect(0, 0, 320, 170)
      rays(pen, [160, 76], 220, '#ffd27a', { count: 18, strength: 0.3 })
      pen.drawImage(fire, 0, 26, 320, 140)
      const seven = { size: 84, face: 'titan', material: GOLD, weight: 0.8 } as const
      write(pen, '7', 62, 98, seven)
      write(pen, '7', 258, 98, seven)
      // The margin of 8 around the dragon leaves room for the outline of 3, which the picture's
      // edge would otherwise cut.
      const large = paint(150, 150, (pen) => pen.drawImage(master, 8, 8, 134, 134))
      pen.drawImage(outlined(large, 3, '#fff0c0'), 85, -6)
    }
  },
})
