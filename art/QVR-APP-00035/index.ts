/*
 * Gathers the game's still pictures, moving sequences and skeletons under their names and hands
 * them to gameArt together with the file list. The notices are spread in, so their keys become
 * picture names beside the others.
 */
import { files } from '../../src/QVR-APP-00035/resource'
import { gameArt } from '../recipes/game'
import { chestFrames, nameFrames } from './moving'
import { hold, news } from './pages'
import { lagoon, seaFloor, splash } from './sea'
import { abyssReels, company, depths, dive, frame, glare, lagoonReels, ways } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: lagoon,
    fs_bg: seaFloor,
    bs_bg_1: lagoonReels,
    fs_bg_1: abyssReels,
    reel_frame: frame,
    game: ways,
    tran_bg: splash,
    tran_light: glare,
    tile: hold,
    ...news,
  },
  moving: { logo: nameFrames, wild2: chestFrames },
  skeletons: { company, depths, tran: dive },
})
