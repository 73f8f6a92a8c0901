/*
 * Hands theme, colours and a cast of five to the shared poster recipe.
 */
import { companyPoster } from '../recipes/poster'
import { fox, owl, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#3a49b8', '#26307f', '#0a0b32'],
  light: '#ffd27a',
  cast: [() => fox(256), '🔭', () => owl(256), '🌛', '☄️'],
})
