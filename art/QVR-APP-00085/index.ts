import { type Recipes, still } from '../recipes/files'
import { reelGround } from '../recipes/frame'
import { numberFont } from '../recipes/number_font'
import { sequence, sheet } from '../recipes/sheet'
import { skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { carving, frame, tile, trailBoard } from './frame'
import { pages } from './help'
import { burst } from './ice'
import { burningSky, land, lights } from './land'
import { auroraSmoke, carvingLight, multiplierSmoke, multiplierSparks, wolf } from './moving'
import {
  checkWords,
  complete,
  logo,
  luckyLight,
  luckyWords,
  multiplier,
  retriggerInfo,
  retriggerMax,
  startBoard,
  startButton,
  triggerInfo,
} from './pages'
import { symbols, theme } from './theme'
import { spirit } from './wolf'

const two = (number: number) => String(number).padStart(2, '0')

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  'anm/wild.sheet.json': sheet(() => symbolFrames('wild_', symbols[0]!, { theme, count: 46 }), 74),
  'anm/bonus.sheet.json': sheet(() => symbolFrames('bonus_', symbols[1]!, { theme, count: 46 }), 74),
  'anm/snow.sheet.json': sheet(() => sequence('snow_', 31, (at) => ({ picture: burst(at), stored: 0.6 })), 74),
  'anm/aurora_smoke.sheet.json': sheet(auroraSmoke, 70),
  'anm/wood_wolf_light.sheet.json': sheet(carvingLight, 74),
  'anm/smoke_multiple.sheet.json': sheet(multiplierSmoke, 70),
  'anm/multiple_particular.sheet.json': sheet(multiplierSparks, 74),
  'anm/wolf_fx.skel.json': skeleton(wolf),

  'pic/full_bg_png.webp': still(land, 82),
  'pic/fs_theme_max_png.webp': still(burningSky, 80),
  'pic/aurora.webp': still(() => lights(), 78),
  'pic/aurora_highlight.webp': still(() => lights(true), 78),
  'pic/blue_wolf.webp': still(spirit, 82),
  'pic/reel_bg_png.webp': still(() => reelGround(theme)),
  'pic/bs_theme_png.webp': still(frame),
  'pic/sym_bg_png.webp': still(tile),
  'pic/wolf_wood_up.webp': still(carving),
  'pic/logo_png.webp': still(logo),

  'pic/trans_box_png.webp': still(startBoard),
  'pic/trigger_info.webp': still(triggerInfo),
  'pic/ts_button_up.webp': still(() => startButton('normal')),
  'pic/ts_button_down.webp': still(() => startButton('pressed')),
  'pic/fs_check_number_png.webp': still(() => numberFont({ cell: [50, 190] })),
  'pic/check_words.webp': still(checkWords),
  'pic/fs_bonunscomplete_png.webp': still(complete),
  'pic/retrigger_info.webp': still(retriggerInfo),
  'pic/retrigger_max.webp': still(retriggerMax),
  'pic/reel_light_png.webp': still(luckyLight, 80),
  'pic/lucky_you_png.webp': still(luckyWords),
  'pic/multiple_bg_png.webp': still(trailBoard),
  ...Object.fromEntries(
    [1, 2, 3, 5, 8, 10, 20].flatMap((value, i) => [
      [`pic/multiple_num_${i + 1}.webp`, still(() => multiplier(value, false))],
      [`pic/multiple_num_${i + 1}_1.webp`, still(() => multiplier(value, true))],
    ]),
  ),
  ...Object.fromEntries(pages.map((draw, i) => [`pic/help/help${two(i + 1)}.webp`, still(draw)])),
}
