/*
 * Gives the palace's pictures, its one film and a font to `gameArt` under the names the game uses.
 * `news` and `spins` are spread in, so their keys must not repeat the ones above them.
 */
import { files } from '../../src/QVR-APP-00027/resource'
import { gameArt } from '../recipes/game'
import { card, dusk, logo, marches, news, spins } from './pages'
import { afternoon, evening, eveningReels, frame, reels } from './palace'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: afternoon,
    fs_bg: evening,
    reel_bg: reels,
    fs_reel_bg: eveningReels,
    reel_frame: frame,
    logo,
    trans: dusk,
    trans_title: card,
    ...news,
    ...spins,
  },
  moving: { exwild: marches },
  fonts: { check_number: { size: 140, weight: 0.7 } },
})
