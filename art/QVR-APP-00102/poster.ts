/*
 * Hands the poster recipe the game's theme, colours and cast, with the balloon and biplane fitted
 * by inSquare first.
 */
import { companyPoster } from '../recipes/poster'
import { balloon, biplane, CREAM, inSquare, POPPY, pilot } from './company'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#2fa0ea', '#8fdcff', '#123f7c'],
  light: '#fff3c0',
  cast: [() => pilot(256), () => inSquare(balloon(256, [POPPY, CREAM])), () => inSquare(biplane(256)), '🪁', '🚁'],
})
