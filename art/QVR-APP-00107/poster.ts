import { rays } from '../recipes/backdrop'
import { around, down, fade, oval } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import { write } from '../recipes/lettering'
import { poster } from '../recipes/poster'
import { bat } from './apples'
import { theme } from './theme'

export const pictures = poster({
  theme,
  scene: async () => {
    const [hero, ghost] = [await bat(), await figure('👻', 128)]
    return (pen) => {
      pen.fillStyle = around(pen, [160, 70], 200, ['#ffe08a', [0.28, '#ff9a2a'], [0.6, '#8a2a8a'], '#240a4a'])
      pen.fillRect(0, 0, 320, 170)
      rays(pen, [160, 66], 220, '#fff0a0', { count: 16, strength: 0.35 })
      oval(pen, around(pen, [160, 66], 60, ['#fffbe0', '#ffd77a']), [160, 66], 56)
      pen.drawImage(ghost, 22, 26, 70, 70)
      pen.drawImage(ghost, 228, 26, 70, 70)
      pen.drawImage(hero, 92, -4, 136, 136)
      pen.fillStyle = down(pen, 90, 165, [fade('#1a0630', 0), fade('#1a0630', 0.9)])
      pen.fillRect(0, 90, 320, 80)
    }
  },
  // A pumpkin is the O
  title: async () => {
    const pumpkin = await figure('🎃', 256)
    const letters = { size: 40, face: theme.face, material: theme.letters } as const
    return (pen) => {
      write(pen, 'Bat', 84, 143, { ...letters, align: 'right' })
      write(pen, "'Lantern", 134, 143, { ...letters, align: 'left' })
      pen.drawImage(pumpkin, 91, 107, 44, 44)
    }
  },
})
