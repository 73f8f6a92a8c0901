import { formatNumber } from '../../lib/lib_func'
import type { ReelPhysics } from '../../slotgame/reels/ctrlor_reel'

/** The machine's reels, in design pixels. */
export const REEL_CONFIG = {
  REEL_COL: 3,
  REEL_ROW: 3,
  REEL_SYMBOL_W: 272,
  REEL_SYMBOL_H: 180,
  REEL_GAP_X: 26,
  REEL_GAP_Y: 10,
  /** The middle of the upper left symbol. */
  REEL_LEFT_TOP_X: 342,
  REEL_LEFT_TOP_Y: 543,
} as const

export const REEL_PHYSIC: ReelPhysics = {
  speedUp: 100,
  cruise: 2.2,
  lower: 2.2,
  last: 1.2,
  swing: 0.25,
  slowMotion: 0.5,
  swingHeight: 60,
  wrap: 2 / 3,
}
/** Symbols that pass before a reel stops. */
export const PASSES = 9

/** Pictures of the symbols by their numbers: days, coins and price, and the same for the best offers. */
export const SYMBOL_INFO = [
  'symbol01_nomal',
  'symbol02_nomal',
  'symbol03_nomal',
  'symbol01_best',
  'symbol02_best',
  'symbol03_best',
] as const

type Pay = number | string

/** What a column offers: its number on a symbol, how it is written, and the word below it. */
export const COLUMNS = [
  {
    font: 'lb_num_daysxp',
    cell: [29, 82],
    write: String,
    word: (pay: Pay) => `${Number(pay) === 1 ? 'DAY' : 'DAYS'} OF DOUBLE XP`,
  },
  { font: 'lb_num_coin', cell: [12, 52], write: (pay: Pay) => String(formatNumber(pay)), word: () => 'COINS' },
  { font: 'lb_num_cost', cell: [18, 64], write: (pay: Pay) => `$${pay}`, word: () => 'PRICE' },
] as const
