/*
 * Joins the game's painters to the names they are delivered under: still pictures, clips, symbols
 * and fonts go to gameArt in one object. Painters such as court and tomb are passed uncalled, so
 * gameArt decides when they run.
 */
import { files } from '../../src/QVR-APP-00019/resource'
import { gameArt } from '../recipes/game'
import { change, doorLeaf, letters, logo, outlineLoops, outlineOpens } from './moving'
import { news, scroll } from './pages'
import { court, frame, reels, tomb, ways } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: court,
    fs_bg: tomb,
    reel_bg: reels,
    reel_frame: frame,
    logo: letters,
    game: ways,
    trans_bg: scroll,
    ...news,
  },
  moving: { logo, trans: doorLeaf, change, outline_open: outlineOpens, outline_loop: outlineLoops },
  fonts: { check_number: { size: 104, weight: 0.7 } },
})
