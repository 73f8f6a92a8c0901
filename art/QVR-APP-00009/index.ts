/*
 * Ties the painters of this game to the names their pictures go by, and hands them to gameArt
 * together with the list of files, the theme, the symbols and a font.
 */
import { files } from '../../src/QVR-APP-00009/resource'
import { gameArt } from '../recipes/game'
import { croak, fog, lights, name } from './logo'
import { cellFrame, cloud, outlineLoops, outlineOpens, spell, swarm } from './magic'
import { news, tile } from './pages'
import { frame, reels, ways } from './stage'
import { midnight, moonrise } from './swamp'
import { symbols, theme } from './theme'

/**
 * Painters are passed uncalled. The news are spread last, so a key among them that equals an
 * earlier one would replace that picture.
 */
export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: moonrise,
    fs_bg: midnight,
    reel_bg: reels,
    reel_frame: frame,
    logo: name,
    game: ways,
    cloud,
    tile,
    ...news,
  },
  moving: {
    logo_cloud_loop: fog,
    logo_frame: croak,
    logo: lights,
    bugfly_bs: swarm(['#d8ff3a', '#ffd23a']),
    bugfly_fs: swarm(['#5affa8', '#ff7ae0']),
    line: cellFrame,
    change: spell,
    outline_open: outlineOpens,
    outline_loop: outlineLoops,
  },
  fonts: { check_number: { size: 112, weight: 0.7 } },
})
