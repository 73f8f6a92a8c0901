/*
 * Hands the theme, its colours and a cast of drawn pictures and emoji to the poster recipe.
 */
import { companyPoster } from '../recipes/poster'
import { panda, wok } from './kitchen'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#ffc24a', '#e0481c', '#0a3f3a'],
  light: '#fff0b0',
  cast: [() => panda(256), () => wok(256), '🐲', '🍜', '🐯'],
})
