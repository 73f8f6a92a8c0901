import { files } from '../../src/QVR-APP-00060/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { cardFrames, magic } from './cards'
import { helpCards, logo, news } from './pages'
import { candles, frame, hangings, insideTheBall, reading, seer, sparks, tent, turningBall } from './tent'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    bs_bg: tent,
    valance: hangings,
    fs_bg: insideTheBall,
    reel_frame: frame,
    reel_bg: () => reelGround(theme),
    logo,
    trans_bg: reading,
    seer,
    ...news,
  },
  moving: {
    ...Object.fromEntries([0, 1, 2, 3, 4].map((place) => [`exp${place + 1}`, () => cardFrames(place)])),
    introwild: magic,
    candles_r: candles,
    crystalball: turningBall,
    spark: sparks,
  },
  fonts: { check_win_number: { size: 152 } },
  help: { cards: helpCards },
})
