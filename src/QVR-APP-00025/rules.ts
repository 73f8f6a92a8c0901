import { code } from '../slotgame/math/cells'
import { type GameRules, PAY, type Spin } from '../slotgame/math/game_rules'
import { strips } from '../slotgame/math/spread'

const [WILD, SEVENS, BARS] = [0, 1, [6, 7, 8]]
const LINE = [1, 1, 1]

/** What three sevens pay for one coin, two and three. */
export const JACKPOTS = [777, 1554, 3000]
/** What bars of different kinds pay for them. */
export const MIXED_BARS = [3, 6, 9]

/** The wins that depend on more than three equal symbols. */
function payLine({ window, stake, wins }: Spin): void {
  const symbols = window.map((column, reel) => column[LINE[reel]!]!).filter((symbol) => symbol !== WILD)
  const kinds = new Set(symbols)
  const pay = (symbol: number, credits: readonly number[]) =>
    wins.push({
      type: PAY.bet,
      line: 1,
      symbol,
      cells: LINE.map((row, reel) => code(reel, row)),
      credit: credits[stake.total / stake.bet - 1]! * stake.bet,
      multiplier: 1,
    })
  if (kinds.size === 1 && kinds.has(SEVENS)) pay(SEVENS, JACKPOTS)
  if (kinds.size > 1 && symbols.every((symbol) => BARS.includes(symbol))) pay(symbols[0]!, MIXED_BARS)
}

export const rules: GameRules = {
  id: 'QVR-APP-00025',
  cols: 3,
  rows: 3,
  lines: [LINE],
  lineCount: 1,
  lineCounts: [1, 2, 3],
  bets: [10, 40, 100, 400, 1000],
  wild: WILD,
  pays: [[], [], [0, 0, 500], [0, 0, 200], [0, 0, 100], [], [0, 0, 50], [0, 0, 20], [0, 0, 10]],
  totalBetPays: [2, 3, 4, 6, 7, 8],
  scatters: [{ symbol: 5, pays: [0, 0, 7], spins: [0, 0, 7], inSequence: true }],
  // The last symbol is an empty cell.
  strips: {
    BS: strips({ 1: 1, 2: 1, 3: 1, 4: 2, 5: [2, 3, 2], 6: 3, 7: 5, 8: 9, 9: [8, 10, 10] }),
    FS: strips({ 0: [0, 8, 4], 1: 1, 2: 1, 3: 1, 4: 2, 5: 2, 6: 3, 7: 5, 8: 9, 9: [8, 6, 7] }),
  },
  cap: 777,
  picks: [],
  amend: payLine,
}
