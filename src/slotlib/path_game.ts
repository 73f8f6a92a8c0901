import { SHARED_DIGITS } from '../lib/number_cells'
import type { GameDef } from '../slotgame/definition'
import type { GameRules } from '../slotgame/math/game_rules'
import { LINES_50 } from '../slotgame/math/pay_lines'
import type { FontDef } from '../slotgame/stage/scenery'
import { climbToTheEnd, slowInTurbo, standard } from './standard'

/** The first symbol that shows a value. */
const VALUED = 2

export interface PathSymbols {
  /** Those that show values from 250 on, from 100 on, and lower ones. */
  looks: readonly [golden: number, red: number, blue: number]
  /** The font of their numbers, and how wide these may be. */
  font: FontDef
  fit: number
}

/** Four reels of three cells, for games that are only played lying. */
export const GRID_4X3 = { cols: 4, rows: 3, cell: [200, 152], gap: [6, 0], centre: [640, 340] } as const

/** Before the first spin the window is full of large values, whatever the strips hold. */
export const welcome = (values: readonly number[]): GameDef['opening'] => {
  const window = values.map((value) => (value ? VALUED : 0))
  return ({ session }) => (session.lastBaseResult ? undefined : { window, values })
}

/** What games have in common whose symbols carry values and pay along a path. */
export const pathGame = ({ path }: GameRules, { looks: [golden, red, blue], font, fit }: PathSymbols) =>
  ({
    ...standard,
    grid: { landscape: GRID_4X3, portrait: GRID_4X3 },
    values: {
      field: 'payOfPos',
      weights: (symbol) => path?.[symbol],
      looks: [
        { from: 250, look: golden },
        { from: 100, look: red },
        { from: 1, look: blue },
      ],
      font: { ...font, cells: SHARED_DIGITS },
      fit,
    },
    wayColors: LINES_50.slice(0, 8).map(({ color }) => color),
    stills: { blink: false },
    nearWin: [{ role: 'scatter', need: 3 }],
    cap: 200,
    blink: { base: 0.5, free: 0.4 },
    // What has opened tells its value until the reels turn again, or the total covers it.
    movesOn: ['ENDGAME', 'SHOWJP', 'IDLE', 'F_CHEKRESULT'],
    fastStop: () => 'early',
    slowSound: slowInTurbo,
    frame: 'none',
    climb: climbToTheEnd,
  }) satisfies Partial<GameDef>
