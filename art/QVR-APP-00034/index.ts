/*
 * Gathers the drawings of the game under the names of its resources and hands them to `gameArt`,
 * mostly as functions to be called later.
 */
import { files } from '../../src/QVR-APP-00034/resource'
import { gameArt } from '../recipes/game'
import { balls, reels, showtime, singers, stage, sunset, visitors } from './club'
import { dance, opening } from './moving'
import { logo, news } from './pages'
import { DOLLY, GOLDIE, ROXY } from './singers'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: { reel_bg: reels, logo_corvela: logo, trans_bg: stage, ...news },
  moving: {
    wildopen: opening,
    // The last number shifts only the lean, in radians: the three sway one after the other but
    // bend their knees together.
    transgirl1: (prefix) => dance(prefix, DOLLY, 'right', 0),
    transgirl2: (prefix) => dance(prefix, ROXY, 'right', 0.8),
    transgirl3: (prefix) => dance(prefix, GOLDIE, 'left', 0.4),
  },
  skeletons: { bs_bg: sunset, fs_bg: showtime, balls, visitors, singers },
  fonts: { win_number: { material: theme.letters } },
})
