import { companyPoster } from '../recipes/poster'
import { cowbell } from './bell'
import { cowbelle, rescuer, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#4ab8f8', '#5ac04a', '#0c4a2a'],
  light: '#fff6c0',
  cast: [() => cowbelle(256), () => cowbell(256), () => rescuer(256), '🐐', '🐓'],
})
