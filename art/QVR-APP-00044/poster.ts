import { companyPoster } from '../recipes/poster'
import { egg } from './eggs'
import { hen, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#2f9df0', '#ffe9a0', '#d88a1c'],
  light: '#fffbe0',
  cast: [() => hen(256), '🐮', () => egg(256), '🌻', '🐷'],
})
