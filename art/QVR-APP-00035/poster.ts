/*
 * Makes the poster pictures from the game's theme, three colours, a light and five figures.
 */
import { companyPoster } from '../recipes/poster'
import { captain } from './captain'
import { chest } from './chest'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#5fd8f0', '#0f8fc0', '#0a2a5e'],
  light: '#ffe9a0',
  cast: [() => captain(256), '🦜', () => chest(), '🦀', '🧭'],
})
