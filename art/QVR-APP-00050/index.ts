import { type Recipes, still } from '../recipes/files'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { layers, skeleton } from '../recipes/skeleton'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { pages } from './help'
import { doors, firework, fullWords, retriggerWords, river, startButton, startWords, totalWords } from './pages'
import { morning, night, nightReels, reels } from './stage'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')
/** Win animations of the first symbols, by id. */
const MOVING = ['wild', 'scatter', 'bonus', 'p1', 'p2', 'p3', 'p4', 'p5']
const CELL = { theme, width: 172, height: 126, stored: 1 }

export const pictures: Recipes = {
  'anm/bs_bg.skel.json': skeleton(async () => ({ ...layers({ morning: await morning() }), quality: 86 })),
  'anm/fr_bg.skel.json': skeleton(async () => ({ ...layers({ night: await night() }), quality: 86 })),
  'pic/reel_bg.webp': still(reels),
  'pic/reel_fr.webp': still(nightReels),

  ...symbolStills(symbols, CELL),
  ...Object.fromEntries(
    MOVING.map((name, id) => [`anm/${name}.sheet.json`, sheet(() => symbolFrames(`${name}_`, symbols[id]!, CELL), 72)]),
  ),

  'anm/tile.skel.json': skeleton(doors),
  'anm/riverloop.sheet.json': sheet(river, 70),
  'anm/firework.sheet.json': sheet(firework, 70),
  'num/win_number.webp': still(() => numberFont({ cell: [49, 166], marks: MARKS.amount }), 84),
  'pic/Transition_01.webp': still(startWords),
  'pic/Transition_02.webp': still(totalWords),
  'pic/Transition_04.webp': still(retriggerWords),
  'pic/Transition_05.webp': still(fullWords),
  'pic/transition_start_up.webp': still(() => startButton('normal')),
  'pic/transition_start_down.webp': still(() => startButton('pressed')),

  ...Object.fromEntries(
    pages.map((page, i) => [`pic/help/help${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(page, 82)]),
  ),
}
