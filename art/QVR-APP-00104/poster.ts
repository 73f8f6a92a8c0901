import { companyPoster } from '../recipes/poster'
import { egg, longNeck, mirrored, rex, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#3fb8c8', '#ffb45c', '#0c4a34'],
  light: '#fff2b0',
  cast: [() => rex(256), '🌋', () => longNeck(256), async () => mirrored(await egg(256)), '🦣'],
})
