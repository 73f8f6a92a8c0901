/*
 * Joins the game's theme, symbols, scenes and notices under the names of its picture files and
 * hands them to the common recipe.
 */
import { files } from '../../src/QVR-APP-00022/resource'
import { scaled } from '../recipes/files'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { curtain, logo, news, spins, winBoard } from './pages'
import { frame, house, show } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    logo,
    bs_bg: house,
    fs_bg: show,
    // Both games share one frame and differ in the inlay, so the colour is bound here.
    bs_reel_frame: () => frame('#7a0d2a'),
    fs_reel_frame: () => frame('#2b1a86'),
    reel_bg: () => reelGround(theme),
    // It is seen only while it falls, so half its size will do.
    trans_early: () => scaled(curtain('early'), 0.5),
    trans_late: () => curtain('late'),
    win_bg: winBoard,
    ...news,
    ...spins,
  },
})
