import { files } from '../../src/QVR-APP-00078/resource'
import { gameArt } from '../recipes/game'
import { MARKS } from '../recipes/number_font'
import { fireColumn, waterColumn } from './columns'
import { frame, freeReels, reels } from './frame'
import { movingFirebird, movingTurtle } from './heroes'
import { both, day, fire, water } from './island'
import { poleHalf } from './masks'
import { banner, news, ofKind, shade, sign, ways } from './pages'
import { symbols, theme } from './theme'

export const pictures = gameArt(files, {
  theme,
  symbols: [...symbols, poleHalf(0), poleHalf(1)],
  cell: { width: 172, height: 126 },
  pictures: {
    bs_bg: day,
    bs_reel_bg: reels,
    frame,
    logo: sign,
    ways,
    fs_bg_0: water,
    fs_bg_1: fire,
    fs_bg_2: both,
    ...Object.fromEntries([0, 1, 2].map((kind) => [`fs_reel_bg_${kind}`, () => freeReels(kind)])),
    ...ofKind(0),
    ...ofKind(1),
    ...ofKind(2),
    shade,
    ...news,
  },
  moving: { column_water: waterColumn, column_fire: fireColumn },
  skeletons: { turtle: movingTurtle, firebird: movingFirebird, banner },
  fonts: { bonus_add_number: { marks: MARKS.times } },
})
