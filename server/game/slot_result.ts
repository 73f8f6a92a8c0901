import { create } from '@bufbuild/protobuf'
import { byRow, NONE } from '../../src/slotgame/math/cells'
import type { Outcome } from '../../src/slotgame/math/game_math'
import type { PickMode, Win } from '../../src/slotgame/math/game_rules'
import type { PickOutcome, Round } from '../../src/slotgame/math/round'
import { OPTION_MODE, type SlotResult, SlotResultSchema } from '../../src/slotgame/protocol/game_pb'

/** Picks as requests number them. */
export const PICK_MODES: Readonly<Record<number, PickMode>> = {
  [OPTION_MODE.eGetSpins]: 'spins',
  [OPTION_MODE.eGetMultiplier]: 'multiplier',
  [OPTION_MODE.eGetLockPattern]: 'cell',
  [OPTION_MODE.eGetJp414Option]: 'prize',
  [OPTION_MODE.eGetSelectGameOption]: 'game',
}

const winLine = ({ type, line, symbol, cells, credit, multiplier }: Win) => ({
  winLineType: type,
  lineNo: line,
  symbolId: symbol,
  pos: cells,
  credit: Math.min(credit, 0x7fffffff),
  creditLong: BigInt(credit),
  multiplier,
})

/** A spin's outcome as the protocol tells it. */
export function slotResult({ module, total, stops, wins, awards, cascades, fields }: Outcome): SlotResult {
  const { respinCosts = [], ...others } = fields
  return create(SlotResultSchema, {
    ...others,
    respinCosts: respinCosts.map(BigInt),
    moduleId: module,
    credit: BigInt(total),
    rng: stops,
    winLineGroup: wins.map(winLine),
    winBonusGroup: awards.map(({ module = '', times }) => ({ moduleId: module, times })),
    cascadeResult: cascades.map((cascade) => ({
      winLineGroup: cascade.wins.map(winLine),
      // Older pages don't work it out.
      randomSybPattern: cascade.symbols,
    })),
  })
}

/** What lies behind the items of a pick, as its answer tells it. */
export function hidden({ mode, values, spins }: PickOutcome, { locked }: Round) {
  const locks: number[] = Array(20).fill(NONE)
  for (const cell of locked) locks[byRow(cell)] = 0
  return {
    multiplier: mode === 'multiplier' ? values : [],
    earnTimes: mode === 'spins' ? values : (spins ?? []),
    lockPattern: mode === 'cell' ? locks : [],
    jp414Option: mode === 'prize' ? values : [],
  }
}
