/*
 * Ties the names of the game's pictures and skeletons to what draws them and hands all to gameArt.
 * The news entries come last, so they would win over an equal name.
 */
import { files } from '../../src/QVR-APP-00029/resource'
import { gameArt } from '../recipes/game'
import { logo, news } from './pages'
import { bees, comb, frame, hiveReels, meadow, meadowReels, pool, watcher, ways } from './stage'
import { hive, symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: meadow,
    fs_bg: comb,
    bs_bg_1: meadowReels,
    fs_bg_1: hiveReels,
    trans_bg: pool,
    reel_frame: frame,
    logo,
    game: ways,
    ...news,
  },
  skeletons: { bees, bear: watcher },
  helpTheme: hive,
  fonts: { fs_check_number_png: { material: theme.letters } },
})
