import { type Recipes, still } from '../recipes/files'
import { reelGround } from '../recipes/frame'
import { MARKS, numberFont } from '../recipes/number_font'
import { sheet } from '../recipes/sheet'
import { symbolFrames, symbolStills } from '../recipes/symbol'
import { day, festival, gate } from './garden'
import { pages } from './help'
import { gust } from './leaves'
import { board, checkWords, logo, type Offer, offer, owedLanterns, retriggerWords, wildsBadge } from './pages'
import { symbols, theme } from './theme'

const two = (number: number) => String(number).padStart(2, '0')

const OFFERS: readonly Offer[] = [
  { spins: 25, wilds: [2, 3, 5], colour: '#18a88a' },
  { spins: 20, wilds: [3, 5, 8], colour: '#2a7ae0' },
  { spins: 15, wilds: [5, 8, 10], colour: '#8a3ad8' },
  { spins: 13, wilds: [8, 10, 15], colour: '#e0358a' },
  { spins: 10, wilds: [10, 15, 30], colour: '#e8321c' },
]

export const pictures: Recipes = {
  ...symbolStills(symbols, { theme }),
  'anm/wild.sheet.json': sheet(() => symbolFrames('wild_', symbols[0]!, { theme }), 74),
  'anm/bonus.sheet.json': sheet(() => symbolFrames('bonus_', symbols[1]!, { theme }), 74),
  'pic/logo.webp': still(logo),
  'pic/reel.webp': still(() => reelGround(theme)),
  'pic/base_bg.webp': still(day, 84),
  'pic/feature_bg.webp': still(festival, 84),
  'pic/tile.webp': still(gate, 82),
  'pic/trans_00.webp': still(() => gust(1500, 600, 3), 70),
  'pic/trans_01.webp': still(() => gust(980, 720, 5), 70),
  'pic/trans_02.webp': still(() => gust(980, 720, 8), 70),
  ...Object.fromEntries(
    OFFERS.flatMap((one, i) => [
      [`pic/opt${i + 1}.webp`, still(() => offer(one, false))],
      [`pic/opt${i + 1}_1.webp`, still(() => offer(one, true))],
    ]),
  ),
  'pic/checkwords.webp': still(board),
  'pic/check_words.webp': still(checkWords),
  'pic/retrigger_words.webp': still(retriggerWords),
  'pic/icon.webp': still(owedLanterns),
  'pic/x.webp': still(wildsBadge),
  'num/upper_feature_number.webp': still(() => numberFont({ cell: [28, 127], marks: MARKS.times, size: 78 })),
  'num/extra_round_number.webp': still(() => numberFont({ cell: [25, 108], size: 70 })),
  'num/check_win_number.webp': still(() => numberFont({ cell: [52, 180], size: 142 })),
  ...Object.fromEntries(
    pages.map((draw, i) => [`pic/help/help_${two(Math.floor(i / 2) + 1)}-${(i % 2) + 1}.webp`, still(draw)]),
  ),
}
