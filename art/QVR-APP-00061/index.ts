import { files } from '../../src/QVR-APP-00061/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { stillBus } from './bus'
import { arrival, dance, logoLight } from './moving'
import { helpBus, logo, news } from './pages'
import { runningStreet } from './slide'
import { symbols, theme } from './theme'
import { busStop, frame, midnight, morning } from './town'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: morning,
    fs_bg: midnight,
    reel_frame: () => frame('#d81e26'),
    fs_reel_frame: () => frame('#234a8c'),
    bs_reel_bg: () => reelGround(theme),
    fs_reel_bg: () => reelGround(theme, undefined, '#3a2a8c'),
    symbol_12: stillBus,
    slidingbg: runningStreet,
    closelight: () => busStop(false),
    trans_bg: () => busStop(true),
    logo,
    ...news,
  },
  moving: { slidinganim: dance, carlapse: arrival, logolight: logoLight },
  fonts: { check_win_number: { size: 140 } },
  help: { bus: helpBus },
})
