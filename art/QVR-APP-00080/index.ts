/*
 * Hands gameArt the resource files, the theme and the symbols, and ties asset names to the
 * drawings from the files beside it.
 */
import { files } from '../../src/QVR-APP-00080/resource'
import { gameArt } from '../recipes/game'
import { evening, eveningReels, house, noon, oneReel, porch, reels } from './alp'
import { bells, lights, lines, logo, news, signs } from './pages'
import { symbols, theme } from './theme'
import { calling, singing, tower } from './tower'

/**
 * cell must stay the same as in WINDOW of alp.ts, or symbols no longer fit the reels.
 */
export const pictures = gameArt(files, {
  theme,
  symbols,
  sharp: 6,
  cell: { width: 172, height: 126 },
  pictures: {
    bs_bg: noon,
    fs_theme: evening,
    bs_reel_bg: reels,
    reel_frame: house,
    fs_reel_bg: eveningReels,
    bs_reel_bg_1: oneReel,
    sym_0: tower,
    trans_bg: porch,
    main_logo: logo,
    gametype: lines,
    ...signs,
    ...bells,
    ...news,
  },
  moving: { wild_1x4: singing, nudgewild: calling, ...lights },
  fonts: { check_win_number_png: { size: 128 } },
})
