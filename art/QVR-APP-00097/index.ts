/*
 * Collects the art of one game in a single gameArt call: still pictures by name, frames that move,
 * the symbols, the theme and the look of a number.
 */
import { files } from '../../src/QVR-APP-00097/resource'
import { gameArt } from '../recipes/game'
import { noon, sunset } from './grounds'
import { cheers, confetti, drops, net } from './moving'
import { letters, light, logo, meter, news } from './pages'
import { frame, reels } from './reels'
import { cup, town } from './stadium'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: noon,
    bs_reel_bg: () => reels(),
    reel_frame: frame,
    logo,
    fs_bg_0: sunset,
    fs_bg_1: town,
    fs_bg_2: cup,
    fs_reel_bg_0: () => reels('#3a8a3a'),
    fs_reel_bg_1: () => reels('#1a6a9a'),
    fs_reel_bg_2: () => reels('#8a2a8a'),
    // Five and eight holes agree with goals(5) and goals(8) in the news, so change them together.
    meter_0: () => meter(5),
    meter_1: () => meter(8),
    light,
    ...letters,
    ...news,
  },
  moving: { wild_drop: drops, wild_1x3: cheers, football: net, r3_confett: confetti },
  fonts: { check_win_number: { size: 110, weight: 0.7 } },
})
