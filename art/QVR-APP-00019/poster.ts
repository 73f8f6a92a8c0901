/*
 * Gives companyPoster the theme, its colours and a cast whose court figures are functions, not
 * finished pictures.
 */
import { companyPoster } from '../recipes/poster'
import { falcon, pharaoh, scarab, templeCat } from './court'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#3fc2c4', '#f2a03c', '#5a2206'],
  light: '#fff0b0',
  cast: [() => pharaoh(256), () => templeCat(256), () => scarab(256), () => falcon(256), '🌴'],
})
