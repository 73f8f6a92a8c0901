/*
 * Hands the game's drawings to gameArt under the names of its resources, mostly as functions that
 * draw when they are called.
 */
import { files } from '../../src/QVR-APP-00050/resource'
import { gameArt } from '../recipes/game'
import { board, doors, firework, news, river } from './pages'
import { morning, night, nightReels, reels, temple } from './stage'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  cell: { width: 172, height: 126 },
  pictures: { bs_bg: morning, fs_bg: night, reel_bg: reels, reel_fs: nightReels, ...news },
  moving: { riverloop: river, firework },
  skeletons: {
    // Wrapped in a function because temple needs to be told day or night.
    bs_temple: () => temple(false),
    fs_temple: () => temple(true),
    doors,
    tile: board,
  },
})
