/*
 * Composes the game's poster from a background scene, a neon frame and the name. The scene loads
 * its gecko and signs first and then hands back a function that draws them without waiting.
 */
import { rays } from '../recipes/backdrop'
import { down, fade, glow } from '../recipes/canvas'
import { framed, poster } from '../recipes/poster'
import { neonSign, neonText, tube } from './neon'
import { GAS, theme } from './theme'
import { gecko } from './walls'

/** Signs of the city, and where they hang. */
const SIGNS = [
  ['🌴', GAS.pink, 14, 36],
  ['🍸', GAS.cyan, 66, 10],
  ['🎷', GAS.amber, 180, 10],
  ['🍒', GAS.lime, 228, 36],
] as const

export const pictures = poster({
  theme,
  scene: async () => {
    const hero = await gecko()
    // The results keep the order of `SIGNS`, which lets the drawing below pair them with their
    // places by index.
    const signs = await Promise.all(SIGNS.map(([what, colour]) => neonSign(what, 84, colour, { body: 0.25 })))
    return (pen) => {
      pen.fillStyle = down(pen, 0, 170, ['#12083c', '#4a1a9c', '#c02a8c'])
      pen.fillRect(0, 0, 320, 170)
      rays(pen, [160, 70], 220, '#8af2ff', { count: 18, strength: 0.3 })
      glow(pen, [160, 66], 110, GAS.lime, 0.6)
      for (const [i, [, , x, y]] of SIGNS.entries()) pen.drawImage(signs[i]!, x, y)
      // The turn must be undone before the shade, which is placed in the poster's own coordinates.
      pen.save()
      pen.translate(160, 66)
      pen.rotate(0.5)
      pen.drawImage(hero, -64, -64, 128, 128)
      pen.restore()
      // Darkens the foot of the scene so that the name, at 148, stands out.
      pen.fillStyle = down(pen, 90, 165, [fade('#10042e', 0), fade('#10042e', 0.85)])
      pen.fillRect(0, 90, 320, 80)
    }
  },
  frame: framed((pen, line) => tube(pen, line, GAS.cyan, 6)),
  title: async () => (pen) => neonText(pen, theme.name, 160, 148, { size: 48, colour: GAS.pink, fit: 284 }),
})
