/*
 * Gives the shared poster recipe the theme, its colours and a cast of drawing functions, not
 * finished pictures.
 */
import { companyPoster } from '../recipes/poster'
import { purl } from './sheep'
import { heart, jumper, mittens, theme, yarn } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#ff9ac0', '#c8408c', '#3a0f52'],
  light: '#fff0c8',
  cast: [() => purl(256), () => yarn(220), () => jumper(220), () => heart(200), () => mittens(200)],
})
