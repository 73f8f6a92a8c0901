/*
 * Hands companyPoster the meadow's colours, a light and five figures.
 */
import { companyPoster } from '../recipes/poster'
import { bear, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#4ab8f5', '#6cc22f', '#14521f'],
  light: '#fff0a0',
  cast: [() => bear(256), '🐝', '🌻', '🍯', '🦋'],
})
