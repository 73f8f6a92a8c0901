/*
 * Binds the drawings of this game to the names under which gameArt takes them, beside the list of
 * resource files. Most entries are functions handed over uncalled; small arrow functions fill in
 * text, size or material.
 */
import { files } from '../../src/QVR-APP-00005/resource'
import { gameArt } from '../recipes/game'
import { ASH, ICE } from '../recipes/lettering'
import { MARKS } from '../recipes/number_font'
import { meteor, smoke, sparks } from './moving'
import { board, candle, diamond, news, out, table, told } from './pick'
import * as reels from './reels'
import { evening, shower } from './scenery'
import { symbols, theme } from './theme'

const { words } = reels
const marks = MARKS.times

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: evening,
    fs_bg: shower,
    bs_bg_1: reels.ground,
    bs_reel_bg: reels.constellations,
    fs_reel_bg: reels.warmGround,
    reel_frame: reels.frame,
    reel_frame_1: reels.nameplate,
    game: reels.kind,
    op_bg: table,
    op_candle_up: candle,
    // The dark twin starts from a fresh call of the same function, so a change to the candle
    // reaches both states.
    op_candle_down: () => out(candle()),
    op_diamond_up: diamond,
    op_diamond_down: () => out(diamond()),
    choose_one: () => words('Choose one!', 52),
    free_spins: () => words('free games', 34),
    free_spins_down: () => words('free games', 34, ASH),
    board,
    freespins: () => words('Free games', 36),
    multiplier: () => words('Multiplier', 36),
    tile: news,
    ...told,
  },
  moving: {
    // The first argument is the prefix that meteor and smoke use; it is dropped here because
    // shiningName writes 'logo_' itself.
    logo: (_, frames) => reels.shiningName(frames),
    meteor,
    smoke,
    par: sparks,
  },
  fonts: {
    check_win_number: { marks },
    op_number_1: { marks },
    op_number_1_1: { marks, material: ASH },
    op_number_2: { marks, material: ICE },
    op_number_2_1: { marks, material: ASH },
  },
})
