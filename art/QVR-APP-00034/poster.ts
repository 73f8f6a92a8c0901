/*
 * Makes the game's poster from its three singers, a mirror ball and a roller skate, which is given
 * as a plain emoji.
 */
import { companyPoster } from '../recipes/poster'
import { mirrorBall } from './mirror_ball'
import { DOLLY, GOLDIE, portrait, ROXY } from './singers'
import { theme } from './theme'

export const pictures = companyPoster({
  theme,
  colours: ['#ffab2e', '#e8306e', '#3d0a3a'],
  light: '#ffe6b8',
  cast: [
    () => portrait(DOLLY, 256),
    () => portrait(ROXY, 256),
    () => portrait(GOLDIE, 256),
    () => mirrorBall(220),
    '🛼',
  ],
})
