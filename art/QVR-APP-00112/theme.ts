import { type Picture, paint } from '../recipes/canvas'
import { figure } from '../recipes/emoji'
import type { Material } from '../recipes/lettering'
import { outlined } from '../recipes/light'
import { BRASS, type Theme } from '../recipes/theme'

/** Toys, sails and bunting share a few colours. */
export const PAINT = {
  blue: '#1478ff',
  red: '#f0182e',
  gold: '#ffb800',
  navy: '#0a1c66',
  cream: '#fff6df',
  foam: '#9fe8ff',
} as const

const LEMON: Material = {
  fill: ['#fff6a0', [0.4, '#ffd21a'], [0.54, '#ff9200'], [0.8, '#ffb000'], '#ffe45c'],
  rim: '#fffdf0',
  edge: '#b00a22',
}

/** What a ball is worth, on a band of any colour. */
export const CHALK: Material = { fill: ['#ffffff', '#fffbe6', '#ffe9a8'], rim: '#ffffff', edge: '#10134a' }

/** A harbour where a seal shows what can be done with balls, fountains and fireworks. */
export const theme: Theme = {
  name: 'Seal of Fortune',
  deep: '#07124a',
  main: '#1746b8',
  bright: '#ffe98a',
  accent: '#e6152c',
  metal: BRASS,
  face: 'luckiest',
  letters: LEMON,
}

/** The artist. */
export async function seal(size = 256): Promise<Picture> {
  const body = await figure('🦭', size - 16)
  return outlined(
    paint(size, size, (pen) => pen.drawImage(body, 8, 8)),
    size / 70,
    '#0a1440',
  )
}
