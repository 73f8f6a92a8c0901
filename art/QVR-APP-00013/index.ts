/*
 * Gives the art recipe the theme, the symbols, a maker for each named picture and the settings of
 * the number fonts. The names are keys that other code looks up, and a later spread would replace
 * an earlier key of the same name.
 */
import { files } from '../../src/QVR-APP-00013/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { MARKS } from '../recipes/number_font'
import { day, eve, festival, frame, lintel, post } from './garden'
import { gust } from './leaves'
import { board, logo, news, offers, owedLanterns, wildsBadge } from './pages'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    logo,
    reel: () => reelGround(theme),
    base_bg: day,
    feature_bg: festival,
    reel_frame: frame,
    tile: eve,
    lintel,
    post,
    // Size and seed make the three gusts differ; at one try per 800 square pixels, this one gets
    // 1125.
    trans_00: () => gust(1500, 600, 3),
    trans_01: () => gust(980, 720, 5),
    trans_02: () => gust(1400, 760, 8),
    ...offers,
    checkwords: board,
    ...news,
    icon: owedLanterns,
    x: wildsBadge,
  },
  fonts: {
    fs_upper_feature_number_png: { marks: MARKS.times, size: 78 },
    fs_extra_round_number_png: { size: 56 },
    fs_check_number_png: { size: 142 },
  },
})
