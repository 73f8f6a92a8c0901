import { type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Material } from '../recipes/lettering'
import type { Metal, Theme } from '../recipes/theme'

/** Iron that has been in the fire. */
const FORGED: Metal = {
  shine: [
    '#ffe9b8',
    [0.16, '#ffae3b'],
    [0.34, '#9c3a0c'],
    [0.5, '#ffd27a'],
    [0.68, '#d9661a'],
    [0.86, '#6d1f08'],
    '#ffb44a',
  ],
  light: '#fff6d2',
  dark: '#1c0704',
}

/** Letters cast from what flows out of the furnace. */
export const MOLTEN: Material = {
  fill: ['#fffbd6', [0.36, '#ffd84a'], [0.56, '#ff8a12'], [0.8, '#f0390a'], '#ffb347'],
  rim: '#fff0b0',
  edge: '#3d0a02',
}

/** The forge of a young dragon, who blows the fire himself. */
export const theme: Theme = {
  name: 'Ember Dragon',
  deep: '#120604',
  main: '#4a1a10',
  bright: '#ffb347',
  accent: '#e2380d',
  metal: FORGED,
  face: 'luckiest',
  letters: MOLTEN,
}

/** A dragon is green until he has swallowed his first ember: his scales turn red then, and his mane is fire. */
async function reddened(character: string, size: number): Promise<Picture> {
  const green = await figure(character, size)
  return paint(size, size, (pen) => {
    pen.drawImage(green, 0, 0)
    const image = pen.getImageData(0, 0, size, size)
    const { data } = image
    const part = (value: number) => Math.min(1, Math.max(0, value / 40))
    for (let i = 0; i < data.length; i += 4) {
      const [r, g, b] = [data[i]!, data[i + 1]!, data[i + 2]!]
      const [scales, mane] = [part(g - r), part(Math.min(r, b) - g)]
      const turned = (from: number, red: number, fire: number) => from + (red - from) * scales + (fire - from) * mane
      data[i] = turned(r, g * 1.18, r * 1.1)
      data[i + 1] = turned(g, b * 0.34, r * 0.62)
      data[i + 2] = turned(b, r * 0.35, b * 0.12)
    }
    pen.putImageData(image, 0, 0)
  })
}
export const dragon = (size: number) => reddened('🐉', size)
export const dragonHead = (size: number) => reddened('🐲', size)
