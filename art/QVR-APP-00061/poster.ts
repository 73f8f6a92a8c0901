import { companyPoster } from '../recipes/poster'
import { corgi } from './corgi'
import { clock, inSquare, phoneBox, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#4aa8f0', '#2a4ab0', '#12103c'],
  light: '#fff0c0',
  cast: [() => corgi(256), () => clock(256), () => inSquare(phoneBox(130)), '🫖', '👑'],
})
