/*
 * Makes the poster by giving `companyPoster` the theme, its colours and a cast of four drawing
 * functions, asked for 256 pixels, and one emoji.
 */
import { companyPoster } from '../recipes/poster'
import { littleLantern } from './lanterns'
import { SCARLET, singleLeaf } from './leaves'
import { tanuki, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#ff9a5a', '#b8326a', '#2a0f4a'],
  light: '#ffe2a0',
  cast: [
    () => tanuki(256),
    () => littleLantern(256, '#ff4a2e'),
    () => singleLeaf(256, SCARLET),
    () => littleLantern(256, '#ffb32e'),
    '🦌',
  ],
})
