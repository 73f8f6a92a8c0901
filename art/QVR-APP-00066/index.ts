/*
 * Assembles the game's art by matching the resource's picture names to the functions that paint
 * them, and adds the symbols, the theme and the settings for two number fonts.
 */
import { files } from '../../src/QVR-APP-00066/resource'
import { gameArt } from '../recipes/game'
import { MARKS } from '../recipes/number_font'
import { frame, hall, reels, vault, wall } from './museum'
import { logo, news } from './pages'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  sharp: 6,
  pictures: {
    bs_bg: hall,
    fs_bg: vault,
    reel_bg: reels,
    reel_frame: frame,
    logo,
    trans_bg: wall,
    ...news,
  },
  fonts: { bonus_p5_number: { marks: MARKS.prize, size: 54, weight: 0.8 }, check_win_number: { size: 116 } },
})
