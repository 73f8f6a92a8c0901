/*
 * Gives companyPoster the theme, its colours and a cast of four deferred drawings and one emoji,
 * and exports the result.
 */
import { companyPoster } from '../recipes/poster'
import { firebird, turtle } from './heroes'
import { mask } from './masks'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#19a8e0', '#ff9a5a', '#7a1f5a'],
  light: '#fff0a8',
  cast: [() => turtle(256, false), () => firebird(256, false), () => mask('wave', 256), '🌋', () => mask('flame', 256)],
})
