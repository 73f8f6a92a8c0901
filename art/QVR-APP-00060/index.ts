/*
 * Joins the drawings into the game's set of pictures by giving `gameArt` the resource files, the
 * theme, the symbols and the drawings under their names. Stills, moving pictures and layered
 * scenes are handed over as functions that draw when called.
 */
import { files } from '../../src/QVR-APP-00060/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { layers } from '../recipes/skeleton'
import { cardFrames, magic } from './cards'
import { helpCards, logo, news } from './pages'
import { candles, insideTheBall, reading, sparks, tent, turningBall } from './tent'
import { symbols, theme } from './theme'

/**
 * The five cards become `exp1` to `exp5`, the same names that `cardFrames` puts before its frames,
 * so both have to change together.
 */
export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: { reel_bg: () => reelGround(theme), logo, trans_bg: reading, ...news },
  moving: {
    ...Object.fromEntries([0, 1, 2, 3, 4].map((place) => [`exp${place + 1}`, () => cardFrames(place)])),
    introwild: magic,
    candles_r: candles,
    crystalball: turningBall,
    spark: sparks,
  },
  skeletons: {
    // The scene is awaited first, since `layers` takes a finished picture.
    bs_bg: async () => layers({ tent: await tent() }),
    fs_bg: async () => layers({ ball: await insideTheBall() }),
  },
  fonts: { check_win_number: { size: 152 } },
  help: { cards: helpCards },
})
