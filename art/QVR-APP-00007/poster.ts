import { rays } from '../recipes/backdrop'
import { apart, down, fade, glow } from '../recipes/canvas'
import { poster } from '../recipes/poster'
import { garland, palm } from './jungle'
import { fan, PLUMES } from './plumes'
import { flamingo, monkey, theme, tiger } from './theme'

export const pictures = poster({
  theme: { ...theme, name: theme.name.toUpperCase() },
  scene: async () => {
    const [hero, left, right] = [await tiger(300), await monkey(240), await flamingo(240)]
    return (pen) => {
      pen.fillStyle = down(pen, 0, 170, ['#5a1678', [0.35, '#e23a62'], [0.62, '#ff9a3a'], '#6a1f3f'])
      pen.fillRect(0, 0, 320, 170)
      rays(pen, [160, 76], 260, '#ffe9a0', { count: 20, strength: 0.5 })
      glow(pen, [160, 74], 130, '#ffe08a', 0.9)
      palm(pen, [22, 170], 150, 18, { seed: 2 })
      palm(pen, [298, 170], 150, -18, { seed: 4 })
      garland(pen, [-8, 4], [328, 4], 16, PLUMES, { size: 15, lit: true })
      fan(pen, [160, 128], 116, { count: 11, spread: 190 })
      for (const [one, x, size, flip] of [
        [left, 64, 88, 1],
        [right, 256, 92, -1],
      ] as const)
        apart(pen, { shadowColor: 'rgba(20,0,30,.7)', shadowBlur: 9 }, () => {
          pen.translate(x, 84)
          pen.scale(flip, 1)
          pen.drawImage(one, -size / 2, -size / 2, size, size)
        })
      apart(pen, { shadowColor: 'rgba(20,0,30,.7)', shadowBlur: 12 }, () => pen.drawImage(hero, 98, 2, 124, 124))
      pen.fillStyle = down(pen, 96, 164, [fade('#2a0430', 0), fade('#2a0430', 0.85)])
      pen.fillRect(0, 96, 320, 70)
    }
  },
})
