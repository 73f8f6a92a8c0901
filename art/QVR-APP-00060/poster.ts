/*
 * Composes the poster from the theme and a cast of five, four drawn at 256 and one plain emoji.
 */
import { companyPoster } from '../recipes/poster'
import { cat, crystalBall, fanOfCards, madame } from './company'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#ff9a3c', '#b01c5a', '#2a0430'],
  light: '#ffe2a0',
  cast: [() => madame(256), () => crystalBall(256), () => cat(256), () => fanOfCards(256), '🌜'],
})
