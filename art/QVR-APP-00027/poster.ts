/*
 * Hands companyPoster the palace theme, three colours, a light and five figures.
 */
import { companyPoster } from '../recipes/poster'
import { puppy, tea, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#9ad0ff', '#3a5ac8', '#101440'],
  light: '#fff0c0',
  cast: [() => puppy(256), '💂', '🏰', () => tea(256), '🦢'],
})
