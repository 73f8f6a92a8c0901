/*
 * Casts the poster: four players as functions that draw at 256 when called, and the cactus as a
 * bare emoji.
 */
import { companyPoster } from '../recipes/poster'
import { pinata } from './pinata'
import { llama, parrot, taco, theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#2fc4d6', '#ff9f1c', '#b3125f'],
  light: '#fff2a8',
  cast: [() => llama(256), () => pinata(256, 256), () => parrot(256), () => taco(256), '🌵'],
})
