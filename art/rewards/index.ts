import { slim } from '../panel/slim'
import { GREEN } from '../panel/surface'
import { wideButton } from '../panel/wide_button'
import type { Recipes } from '../recipes/files'
import { GOLD } from '../recipes/lettering'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { turningCoin } from './coins'
import { banner, gain, medal, tickBox } from './level_up'
import { sunburst } from './light'

/** Pages that give something away: the new level, the piggy bank, the calendar, ads that pay. */
export const pictures: Recipes = {
  'coin.sheet.json': sheet(() => turningCoin(84, 10), 82),
  'rays.webp': slim(() => sunburst(420, '#ffc24a'), 60),
  // Amounts, two cells of 30 x 96 a digit
  'numbers.webp': slim(() => numberFont({ cell: [30, 96], size: 80, marks: MARKS.page, material: GOLD }), 82),
  'collect_up.webp': slim(() => wideButton(280, 92, GREEN, 'up')),
  'collect_down.webp': slim(() => wideButton(280, 92, GREEN, 'down')),

  'level_up/medal.webp': slim(() => medal(380), 80),
  'level_up/banner.webp': slim(() => banner('LEVEL UP!'), 82),
  'level_up/bonus.webp': slim(() => gain('BONUS')),
  'level_up/max_bet.webp': slim(() => gain('MAX BET')),
  'level_up/contribution.webp': slim(() => gain('CLAN POINTS')),
  'level_up/auto_off.webp': slim(() => tickBox(false)),
  'level_up/auto_on.webp': slim(() => tickBox(true)),
}
