import { files } from '../../src/QVR-APP-00085/resource'
import { reelGround } from '../recipes/frame'
import { gameArt } from '../recipes/game'
import { held } from '../recipes/sheet'
import { carving, frame, tile, trailBoard } from './frame'
import { burst } from './ice'
import { burningSky, land, lights } from './land'
import { auroraSmoke, carvingLight, multiplierSmoke, multiplierSparks, wolf } from './moving'
import { badge, helpTrail, logo, luckyLight, luckyWords, multiplier, news, startBoard } from './pages'
import { symbols, theme } from './theme'
import { spirit } from './wolf'

export const pictures = gameArt(files, {
  theme,
  symbols,
  pictures: {
    full_bg_png: land,
    fs_theme_max_png: burningSky,
    aurora: () => lights(),
    aurora_highlight: () => lights(true),
    blue_wolf: spirit,
    reel_bg_png: () => reelGround(theme),
    bs_theme_png: frame,
    sym_bg_png: tile,
    wolf_wood_up: carving,
    logo_png: logo,
    trans_box_png: startBoard,
    ...news,
    reel_light_png: luckyLight,
    lucky_you_png: luckyWords,
    multiple_bg_png: trailBoard,
    ...Object.fromEntries(
      [1, 2, 3, 5, 8, 10, 20].flatMap((value, i) => [
        [`multiple_num_${i + 1}`, () => multiplier(value, false)],
        [`multiple_num_${i + 1}_1`, () => multiplier(value, true)],
        ...(value > 1 ? [[`x${value}_png`, () => badge(value)] as const] : []),
      ]),
    ),
  },
  moving: {
    snow: (name, count) => held(name, count, 1, 0.6, burst),
    aurora_smoke: auroraSmoke,
    wood_wolf_light: carvingLight,
    smoke_multiple: multiplierSmoke,
    multiple_particular: multiplierSparks,
  },
  skeletons: { wolf_fx: wolf },
  help: { trail: helpTrail },
})
