/*
 * Hands companyPoster the theme, three colours and a cast of four drawing functions and one emoji,
 * none drawn yet.
 */
import { companyPoster } from '../recipes/poster'
import { safe } from './safe'
import { painting, raccoon, ruby, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#5a3a9a', '#8a1a4a', '#1a0a24'],
  light: '#ffd0d8',
  cast: [() => raccoon(256), () => ruby(200), () => safe({ open: true }), '👑', () => painting(200)],
})
