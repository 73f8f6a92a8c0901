/*
 * Composes the poster from the theatre's velvet, a fan of feathers and the peacock, from back to
 * front.
 */
import { around, fade } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { poster } from '../recipes/poster'
import { feather, spreadFan } from './feathers'
import { theme, VELVET } from './theme'
import { drape, swag } from './velvet'

export const pictures = poster({
  theme,
  size: 46,
  // The bird is awaited first, because the painter that is returned draws without waiting. Its
  // picture then covers the foot of the fan.
  scene: async () => {
    const bird = await figure('🦚', 256)
    return (pen) => {
      drape(pen, { top: 0, bottom: 170, left: () => 0, right: () => 320, folds: 9, seed: 3 })
      pen.fillStyle = around(pen, [160, 74], 190, [
        fade('#ffdc9a', 0.6),
        [0.45, fade('#ff7a5a', 0.1)],
        'rgba(20,0,8,.6)',
      ])
      pen.fillRect(0, 0, 320, 170)
      spreadFan(pen, feather(118, 44), [160, 136], 11, 172)
      pen.drawImage(bird, 98, 4, 124, 124)
      for (const x of [-30, 210]) swag(pen, [x, -8], 140, 32, VELVET, x)
    }
  },
})
