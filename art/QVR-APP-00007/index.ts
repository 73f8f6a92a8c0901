/*
 * Binds this game's pictures, dancers and number fonts to the names under which gameArt takes
 * them.
 */
import { files } from '../../src/QVR-APP-00007/resource'
import { gameArt } from '../recipes/game'
import { added, counter, logo, news, tile } from './pages'
import { carnival, dancers, frame, reels, sunset } from './stage'
import { symbols, theme } from './theme'

/**
 * Renamed so that both fonts can take it by shorthand; numbers and theme lettering thus share one
 * material.
 */
const { letters: material } = theme

export const pictures = gameArt(files, {
  theme,
  symbols,
  // A little lower than a cell, so that a frame fits around it.
  cell: { width: 172, height: 113, room: 22 },
  pictures: {
    Base_BG: sunset,
    Free_BG: carnival,
    // Base and free games use the same drawing and differ only in the colour passed in.
    reel_bs: () => reels(theme.main),
    reel_fs: () => reels('#54157c'),
    frame_bs: () => frame('#0b6a5a'),
    frame_fs: () => frame('#b3176e'),
    logo,
    fs_extra_added: added,
    counter,
    transition_bg: tile,
    ...news,
  },
  skeletons: dancers,
  fonts: {
    fs_upper_feature_number: { size: 88, material },
    fs_check_number_png: { size: 142, material },
  },
})
