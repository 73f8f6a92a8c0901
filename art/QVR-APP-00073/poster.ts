/*
 * Gives the poster recipe its theme, colours, light and a cast of drawing functions and emoji.
 */
import { companyPoster } from '../recipes/poster'
import { couple } from './dancers'
import { mint } from './sweets'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#7fe6c4', '#1d9a78', '#4a0a34'],
  light: '#ffe2b0',
  cast: [() => couple(256), () => mint(256), '🩰', '🧸', '🎄'],
})
