import { companyPoster } from '../recipes/poster'
import { marshal, star, theme, wanted } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#4fb6e8', '#e8743a', '#4a1020'],
  light: '#ffe9a0',
  cast: [() => marshal(256), () => star(220), () => wanted(200, 234), '🚂', '🌵'],
})
