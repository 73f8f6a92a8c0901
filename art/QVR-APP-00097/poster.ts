/*
 * Hands companyPoster the theme, its colours and light, and a cast of five.
 */
import { companyPoster } from '../recipes/poster'
import { goat } from './goat'
import { fireball, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#5ac8ff', '#2f9a3a', '#06310f'],
  light: '#fff6c8',
  cast: [() => goat(256, { cheers: 0.8 }), '🏆', () => fireball(256), '🐮', '🐷'],
})
