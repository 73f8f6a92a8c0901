/*
 * Makes the poster from the theme, three colours, a light and five figures, handed over as
 * functions.
 */
import { companyPoster } from '../recipes/poster'
import { batMoon, cauldron, magician, rabbitHat, snail } from './company'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#5fb85a', '#5a2fb0', '#16063a'],
  light: '#e6ff7a',
  cast: [() => magician(256), () => cauldron(256), () => rabbitHat(256), () => batMoon(256), () => snail(256)],
})
